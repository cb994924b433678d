/** The registration of the limited packs. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { PurchaseLimitsCtrl } from './PurchaseLimitsCtrl.ts'
import { PurchaseLimitsData } from './PurchaseLimitsData.ts'

/**
 * Ties the windows, views and services of the packs into one feature. The binder, the item and the
 * window stand behind import functions, so their code is fetched when these are called.
 */
export const PurchaseLimits = feature({
  views: {
    package: 'PurchaseLimits',
    binder: () => import('../../ui/PurchaseLimits/PurchaseLimitsBinder.ts'),
    extensions: [() => import('./PurchaseLimitsItem.ts')],
  },
  windows: {
    PurchaseLimitsWin: { stack: WinStack.Win, load: () => import('./PurchaseLimitsWin.ts') },
  },
  services: [PurchaseLimitsCtrl, PurchaseLimitsData],
})
