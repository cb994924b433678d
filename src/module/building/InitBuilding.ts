/** The registration of the building window, production and upgrades. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { BuildingCtrl } from './BuildingCtrl.ts'
import { BuildingData } from './BuildingData.ts'

export const Building = feature({
  views: {
    package: 'Building',
    binder: () => import('../../ui/Building/BuildingBinder.ts'),
    extensions: [
      () => import('./BuildingWin.ts'),
      () => import('./BuildingUpNeedItem.ts'),
      () => import('./BuildingUpComp.ts'),
      () => import('./BuildingProduceComp.ts'),
      () => import('./BuildingHouseDressComp.ts'),
    ],
  },
  windows: {
    BuildingWin: { stack: WinStack.WinFull, full: true, load: () => import('./BuildingWin.ts') },
    UnlockProductSlotWin: { stack: WinStack.Win5, load: () => import('./BuildingUnlockProductSlotWin.ts') },
    LackMaterialWin: { stack: WinStack.Tip, load: () => import('./BuildingLackMaterialWin.ts') },
    BuildingUnlockProductTipsWin: { stack: WinStack.Win5, load: () => import('./BuildingUnlockProductTipsWin.ts') },
    SelectCardList: { stack: WinStack.Win4, load: () => import('./BuildingSelectCardList.ts') },
  },
  services: [BuildingCtrl, BuildingData],
})
