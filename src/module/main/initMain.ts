/** The registration of the main screen and the player's model. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { mainCtrl } from './mainCtrl.ts'
import { mainData } from './mainData.ts'

export const initMain = feature({
  views: { package: 'Main', binder: () => import('../../ui/Main/MainBinder.ts') },
  windows: {
    MainWin: { stack: WinStack.Main, full: true, load: () => import('./HomePage.ts') },
  },
  services: [mainData, mainCtrl],
})
