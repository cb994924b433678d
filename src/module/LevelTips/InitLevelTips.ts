/** The registration of the window that celebrates a new level. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'

export const LevelTips = feature({
  views: {
    package: 'LevelTips',
    binder: () => import('../../ui/LevelTips/LevelTipsBinder.ts'),
    extensions: [() => import('./LevelTipsItem.ts')],
  },
  windows: {
    LevelTipsWin: { stack: WinStack.Notify, load: () => import('./LevelTipsWin.ts') },
  },
})
