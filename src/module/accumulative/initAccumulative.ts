/** The registration of the rewards for what was spent. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { AccumulativeCtrl } from './AccumulativeCtrl.ts'
import { accumulativeData } from './accumulativeData.ts'

/**
 * Hands `feature` the UI package, the window and the two services. Binder, item and window are
 * dynamic imports, so their code is fetched when the functions run, while controller and data are
 * imported at once.
 */
export const initAccumulative = feature({
  views: {
    package: 'AccumulativeGift',
    binder: () => import('../../ui/AccumulativeGift/AccumulativeGiftBinder.ts'),
    extensions: [() => import('./accumulativeItem.ts')],
  },
  windows: {
    AccumulativeGiftWin: { stack: WinStack.Win, full: true, load: () => import('./accumulativeGiftWin.ts') },
  },
  services: [AccumulativeCtrl, accumulativeData],
})
