/** The registration of the trucks and their windows. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { TruckCtrl } from './TruckCtrl.ts'
import { TruckData } from './TruckData.ts'

/**
 * Hands `feature` one description of the trucks: their views, windows and services. View
 * extensions and windows are given as functions around a dynamic import, so reading this file
 * loads none of them, while TruckData and TruckCtrl are imported above and are evaluated with it.
 * A window's key and its file name need not agree: TruckLogisticsInfoWin comes from
 * TruckLogisticInfoWin.ts and TruckOrderInfoWin from TruckOrderInfo.ts.
 */
export const Truck = feature({
  views: {
    package: 'Truck',
    // A function and not a promise: the import starts when it is called, not when this object is
    // built.
    binder: () => import('../../ui/Truck/TruckBinder.ts'),
    extensions: [
      () => import('./TruckMap.ts'),
      () => import('./TruckMapItem.ts'),
      () => import('./TruckAllOrderComp.ts'),
      () => import('./TruckAllOrderItem.ts'),
      () => import('./TruckOrderItem.ts'),
      () => import('./TruckNeedItem.ts'),
      () => import('./TruckListItem.ts'),
      () => import('./TruckLvUpItem.ts'),
      () => import('./TalentListItem2.ts'),
    ],
  },
  windows: {
    TruckWin: { stack: WinStack.WinFull, full: true, load: () => import('./TruckWin.ts') },
    TruckLogisticsInfoWin: { stack: WinStack.Win4, load: () => import('./TruckLogisticInfoWin.ts') },
    TruckLvUpWin: { stack: WinStack.Win5, load: () => import('./TruckLvUpWin.ts') },
    TruckLevelTipsWin: { stack: WinStack.Win5, load: () => import('./TruckLevelTipsWin.ts') },
    TruckListWin: { stack: WinStack.Win5, load: () => import('./TruckListWin.ts') },
    TruckOrderInfoWin: { stack: WinStack.Win5, load: () => import('./TruckOrderInfo.ts') },
    TruckEventWin: { stack: WinStack.Win5, load: () => import('./TruckEventWin.ts') },
    TalentListWin: { stack: WinStack.Win5, load: () => import('./TalentListWin.ts') },
    TruckSelectCardWin: { stack: WinStack.Tip, load: () => import('./TruckSelectCardWin.ts') },
    TruckUnlockWin: { stack: WinStack.Tip, load: () => import('./TruckUnlockWin.ts') },
  },
  services: [TruckData, TruckCtrl],
})
