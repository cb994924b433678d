/** The registration of the settings; so far, of the notice. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'

export const initOptions = feature({
  views: {
    package: 'Options',
    binder: () => import('../../ui/Options/OptionsBinder.ts'),
    extensions: [() => import('./NoticeContent.ts')],
  },
  windows: {
    Notice: { stack: WinStack.Win, load: () => import('./NoticeWin.ts') },
  },
})
