/** The registration of the cards. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { CardCtrl } from './CardCtrl.ts'
import { CardData } from './CardData.ts'

export const initCard = feature({
  views: {
    package: 'Card',
    binder: () => import('../../ui/Card/CardBinder.ts'),
    extensions: [() => import('./CardItem.ts')],
  },
  windows: {
    CardListWin: { stack: WinStack.WinFull, full: true, load: () => import('./CardListView.ts') },
  },
  services: [CardData, CardCtrl],
})
