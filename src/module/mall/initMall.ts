/** The registration of the shop. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { mallCtrl } from './mallCtrl.ts'
import { mallData } from './mallData.ts'

export const initMall = feature({
  views: {
    package: 'Mall',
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
  },
  services: [mallCtrl, mallData],
})
