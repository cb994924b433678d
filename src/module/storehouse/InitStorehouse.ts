/** The registration of the storehouse. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { StorehouseCrtl } from './StorehouseCrtl.ts'
import { StorehouseData } from './StorehouseData.ts'

export const InitStorehouse = feature({
  views: { package: 'Storehouse', binder: () => import('../../ui/Storehouse/StorehouseBinder.ts') },
  windows: {
    Storehouse: { stack: WinStack.Win, load: () => import('./StorehouseWin.ts') },
    StoreHouseAdWin: { stack: WinStack.Tip, load: () => import('./StoreHouseAdWin.ts') },
    StorehouseSpecialTips: { stack: WinStack.Win2, load: () => import('./StorehouseSpecialTips.ts') },
  },
  services: [StorehouseData, StorehouseCrtl],
})
