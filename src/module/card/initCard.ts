/** The registration of the cards. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { CardCtrl } from './CardCtrl.ts'
import { CardData } from './CardData.ts'

/**
 * Describes the card feature as data for `feature`: its views, its windows with the stack each
 * belongs to, and its services. Views and windows are given as functions around `import()`, so
 * their code is fetched when one of these is called. `CardData` and `CardCtrl` are imported
 * directly and load together with this module. A new window needs an entry here under the name by
 * which it is opened.
 */
export const initCard = feature({
  views: {
    package: 'Card',
    // The binder and the extensions are separate modules, so a view class that extends a generated
    // one has to be listed beside it.
    binder: () => import('../../ui/Card/CardBinder.ts'),
    extensions: [() => import('./CardItem.ts'), () => import('./CardCurrency.ts'), () => import('./skillAniItem.ts')],
  },
  windows: {
    CardListWin: { stack: WinStack.WinFull, full: true, load: () => import('./CardListView.ts') },
    CardDrawWin: { stack: WinStack.WinFull, full: true, load: () => import('./CardDrawWin.ts') },
    DrawOneResult: { stack: WinStack.WinFull, full: true, load: () => import('./DrawOneResult.ts') },
    DrawTenResult: { stack: WinStack.WinFull, full: true, load: () => import('./DrawTenResult.ts') },
    PreviewCardList: { stack: WinStack.Win4, load: () => import('./PreviewCardList.ts') },
    DrawCardAni: { stack: WinStack.Win5, load: () => import('./DrawCardAni.ts') },
    LackDrawItemTips: { stack: WinStack.Win5, load: () => import('./LackDrawItemTips.ts') },
    newCardAniWin: { stack: WinStack.Win4, full: true, load: () => import('./newCardAniWin.ts') },
    skillAniWin: { stack: WinStack.Win5, full: true, load: () => import('./skillAniWin.ts') },
    CardInfoWin: { stack: WinStack.Win5, load: () => import('./CardInfoView.ts') },
    LvUpInfo: { stack: WinStack.Tip, load: () => import('./LvUpInfo.ts') },
    UpStarResultWin: { stack: WinStack.Win5, load: () => import('./UpStarResultWin.ts') },
    cardAttrDesc: { stack: WinStack.Win5, load: () => import('./cardAttrDesc.ts') },
    cardEnlargeWin: { stack: WinStack.Tip, full: true, load: () => import('./cardEnlargeWin.ts') },
  },
  services: [CardData, CardCtrl],
})
