/** The registration of the room inside the main house. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { HouseDressCtrl } from './HouseDressCtrl.ts'
import { HouseDressData } from './HouseDressData.ts'

export const HouseDress = feature({
  views: {
    package: 'HouseDress',
    binder: () => import('../../ui/HouseDress/HouseDressBinder.ts'),
    extensions: [
      () => import('./HouseDressLayoutItem.ts'),
      () => import('./HouseDressPlanItem.ts'),
      () => import('./HouseDressStoreItem.ts'),
    ],
  },
  windows: {
    HouseDressMain: { stack: WinStack.Main_2, full: true, load: () => import('./HouseDressMain.ts') },
    HouseDressAddtionDetailsWin: { stack: WinStack.Win, load: () => import('./HouseDressAddtionDetailsWin.ts') },
    HouseDressRuleDescWin: { stack: WinStack.Win, load: () => import('./HouseDressRuleDesWin.ts') },
    HouseDressLayoutWin: { stack: WinStack.Win, full: true, load: () => import('./HouseDressLayoutWin.ts') },
    HouseDressPlanWin: { stack: WinStack.Win, full: true, load: () => import('./HouseDressPlanWin.ts') },
    HouseDressStoreWin: { stack: WinStack.Win, full: true, load: () => import('./HouseDressStoreWin.ts') },
    HouseDressVisitWin: { stack: WinStack.Win, load: () => import('./HouseDressVisitWin.ts') },
  },
  services: [HouseDressCtrl, HouseDressData],
})
