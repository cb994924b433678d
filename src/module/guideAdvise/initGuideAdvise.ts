/** The registration of the guide, which follows the tutorial in `guide/`. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { GuideAdviseCtrl } from './GuideAdviseCtrl.ts'
import { GuideAdviseData } from './GuideAdviseData.ts'

export const initGuideAdvise = feature({
  views: {
    package: 'GuideAdvise',
    binder: () => import('../../ui/GuideAdvise/GuideAdviseBinder.ts'),
    extensions: [() => import('./GuideExTalk.ts')],
  },
  windows: { GuideExWin: { stack: WinStack.Guide, full: true, load: () => import('./GuideExWin.ts') } },
  services: [GuideAdviseData, GuideAdviseCtrl],
})
