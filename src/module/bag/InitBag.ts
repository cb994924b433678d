/** The registration of the bag. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { BagCtrl } from './BagCtrl.ts'
import { BagData } from './BagData.ts'

/**
 * Hands the bag's package, window and two services to `feature`; binder and window are imported
 * only when their functions are called.
 */
export const InitBag = feature({
  views: { package: 'Bag', binder: () => import('../../ui/Bag/BagBinder.ts') },
  windows: { Bag: { stack: WinStack.Win, load: () => import('./BagWin.ts') } },
  services: [BagData, BagCtrl],
})
