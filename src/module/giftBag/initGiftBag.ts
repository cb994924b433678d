/** The registration of the gift bags. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { GiftBagCtrl } from './GiftBagCtrl.ts'
import { GiftBagData } from './GiftBagData.ts'

export const initGiftBag = feature({
  views: {
    package: 'GiftBag',
    binder: () => import('../../ui/GiftBag/GiftBagBinder.ts'),
    extensions: [() => import('./boxItem.ts')],
  },
  windows: { GiftBagWin: { stack: WinStack.WinFull, full: true, load: () => import('./GiftBagWin.ts') } },
  services: [GiftBagCtrl, GiftBagData],
})
