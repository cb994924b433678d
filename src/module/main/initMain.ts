/** The registration of the main screen and the player's model. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { mainCtrl } from './mainCtrl.ts'
import { mainData } from './mainData.ts'

/**
 * Describes the main screen to the core: its view package, five windows and two services. Views
 * and windows are given as functions that import their module when called, so listing them here
 * does not load them, while the model and the controller are imported at once.
 */
export const initMain = feature({
  views: {
    package: 'Main',
    binder: () => import('../../ui/Main/MainBinder.ts'),
    extensions: [() => import('./RoleInfoComp.ts'), () => import('./giftBagBtn.ts')],
  },
  windows: {
    MainWin: { stack: WinStack.Main, full: true, load: () => import('./MainView.ts') },
    ManorMainWin: { stack: WinStack.Main, full: true, load: () => import('./ManorMainView.ts') },
    MainEffectView: { stack: WinStack.MainEffect, full: true, load: () => import('./MainEffectView.ts') },
    UnlockProduceWin: { stack: WinStack.Win, load: () => import('./UnlockProduceWin.ts') },
    RookieWin: { stack: WinStack.Win, load: () => import('./RookieWin.ts') },
  },
  services: [mainData, mainCtrl],
})
