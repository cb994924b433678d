/** The registration of the main house: the window of a new level, and the village's profile. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { MainBuildingData } from './MainBuildingData.ts'

export const MainBuilding = feature({
  views: {
    package: 'MainBuilding',
    binder: () => import('../../ui/MainBuilding/MainBuildingBinder.ts'),
    extensions: [() => import('./MainBuildingLvItem.ts')],
  },
  windows: {
    MainBuildingWin: { stack: WinStack.Win4, load: () => import('./MainBuildingWin.ts') },
    MainBuildingLvTipsWin: { stack: WinStack.Notify, load: () => import('./MainBuildingLvTips.ts') },
  },
  services: [MainBuildingData],
})
