/** Lists everybody whom the chosen pool can bring, with the chances. */
import { NORMAL_POOL } from '../../../rules/card.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_PreviewCardList } from '../../ui/Card/UI_PreviewCardList.ts'
import type { UI_previewTabItem } from '../../ui/Card/UI_previewTabItem.ts'
import { CardData } from './CardData.ts'
import { CardType } from './cardDefine.ts'
import { getPreCardList } from './cardTables.ts'

export class PreviewCardList extends BaseWindow<WinType.PreviewCardList, UI_PreviewCardList> {
  private tab = CardType.All
  private cards: ReturnType<typeof getPreCardList> = []

  protected override doInitRes() {
    this.initRes(UI_PreviewCardList.URL)
  }

  protected override doInit() {
    const view = UI_PreviewCardList.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_backBtn.onTap = () => this.hide()
    view.m_tabList.renderItem = (index, tab: UI_previewTabItem) => {
      tab.m_tab.selectedIndex = index
      tab.m_select.selectedIndex = Number(index === this.tab)
    }
    view.m_tabList.onItemTap = (_tab, index) => index !== this.tab && this.choose(index)
    view.m_cardList.renderItem = (index, cell) => {
      const { id, ratio } = this.cards[index]
      cell.setCard(id)
      cell.m_showWeight.selectedIndex = 1
      cell.m_weight.text = `${ratio / 100}%`
    }
    view.m_cardList.onItemTap = (_cell, index) => {
      const best = { cardId: this.cards[index].id, cardLv: 100, cardStar: 5 }
      UIManager.openWin(WinType.CardInfoWin, { index: 0, cardList: [best], isStamp: true })
    }
  }

  protected override doShown() {
    if (!this.comesBack) this.choose(CardType.All)
  }

  private choose(tab: CardType) {
    const { m_tabList, m_cardList } = this.contentPane
    this.tab = tab
    this.cards = getPreCardList(CardData.curDrawType, tab)
    m_tabList.numItems = CardData.curDrawType <= NORMAL_POOL ? 4 : 1
    m_cardList.numItems = this.cards.length
    m_cardList.scrollTo(0)
  }
}
