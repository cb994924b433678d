/** The registration of the tutorial. The lessons that come after it are in `guideAdvise/`. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { GuideCtrl } from './GuideCtrl.ts'
import { GuideData } from './GuideData.ts'

export const initGuide = feature({
  views: { package: 'Guide', binder: () => import('../../ui/Guide/GuideBinder.ts') },
  windows: {
    GuideTalk: { stack: WinStack.Guide, full: true, load: () => import('./GuideWin.ts') },
    GuideMask: { stack: WinStack.Guide, full: true, load: () => import('./GuideMask.ts') },
  },
  services: [GuideCtrl, GuideData],
})
