/** The registration of the shop. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { mallCtrl } from './mallCtrl.ts'
import { mallData } from './mallData.ts'

/**
 * Declares the shop's views, windows and services for `feature` to register. The three card gift
 * windows load one module, which exports a class under each of their names.
 */
export const initMall = feature({
  views: {
    package: 'Mall',
    // Wrapped in functions, like the extensions and windows below, so that a module is imported
    // when its function is called.
    binder: () => import('../../ui/Mall/MallBinder.ts'),
    extensions: [
      () => import('./mallCurrency.ts'),
      () => import('./mallChargeItem.ts'),
      () => import('./WeekGiftItem.ts'),
      () => import('./mallGoodsItem.ts'),
    ],
  },
  windows: {
    MallWin: { stack: WinStack.WinFull, full: true, load: () => import('./MallWin.ts') },
    FirstChargeWin: { stack: WinStack.Win, load: () => import('./FirstChargeWin.ts') },
    CardGiftWin: { stack: WinStack.Win, load: () => import('./CardGiftWin.ts') },
    CardGiftWin2: { stack: WinStack.Win, load: () => import('./CardGiftWin.ts') },
    CardGiftWin3: { stack: WinStack.Win, load: () => import('./CardGiftWin.ts') },
  },
  services: [mallCtrl, mallData],
})
