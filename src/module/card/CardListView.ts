/** All cards of the player, by trade and in three orders, and what they have learnt lately. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { UI_CardListWin } from '../../ui/Card/UI_CardListWin.ts'
import type { UI_expRecordItem } from '../../ui/Card/UI_expRecordItem.ts'
import { CardCtrl } from './CardCtrl.ts'
import { CardData } from './CardData.ts'
import type { CardItem } from './CardItem.ts'
import { type Card, CardState, CardType, SortType } from './cardDefine.ts'
import { getCardConf } from './cardTables.ts'

/**
 * The tabs from first to last. A tapped position is looked up here, and the value is also the page
 * that the tab shows.
 */
const TYPES = [CardType.All, CardType.Trade, CardType.Farming, CardType.Make]
/**
 * After any of these a card may belong elsewhere in the order, so the whole list is fetched again.
 */
const CHANGES = [EventType.cardUpGrade, EventType.cardUpStar, EventType.AddCard] as const

/**
 * Trade and order are the whole state, and `cards` is what follows from them. `choose` changes the
 * two and `doRefresh` fetches and draws. The cells, the details and the number of items go by that
 * one array, so a position means the same card in each of them.
 */
export class CardListView extends BaseWindow<WinType.CardListWin, UI_CardListWin> {
  private type = CardType.All
  private order = SortType.Quality
  private cards: Card[] = []

  protected override doInitRes() {
    this.initRes(UI_CardListWin.URL)
  }

  protected override doInit() {
    const view = UI_CardListWin.create()
    this.contentPane = view
    view.m_typeList.renderItem = (index, tab) => {
      tab.m_type.selectedIndex = TYPES[index]
      tab.m_select.selectedIndex = Number(TYPES[index] === this.type)
    }
    view.m_typeList.onItemTap = (_tab, index) => this.choose(TYPES[index], this.order)
    // Looks into `this.cards` at the time of drawing, so the array must be replaced before the
    // number of items is set.
    view.m_cardList.renderItem = (index, cell) => showCard(cell, this.cards[index])
    view.m_cardList.onItemTap = (_cell, index) => this.showDetails(index)
    view.m_sortList.renderItem = (index, entry) => {
      entry.title = CommonText.Card.orders[this.otherOrders[index]]
    }
    view.m_sortList.onItemTap = (_entry, index) => this.choose(this.type, this.otherOrders[index])
    // Page 0 is the closed menu, so the same button opens and closes it.
    view.m_sortBtn.onTap = () => this.showOrders(view.m_showSortTab.selectedIndex === 0)
    view.m_expRecordBtn.onTap = () => this.showRecords()
    view.m_expCloseBtn.onTap = view.m_recordsShade.onTap = () => {
      view.m_showExpRecord.selectedIndex = 0
    }
    view.m_backBtn.onTap = () => this.hide()
    view.m_expRecordBtn.m_redPoint.initRedPoint(RedPointType.Card)
  }

  protected override doShown() {
    for (const event of CHANGES) EventManager.regEvent(event, this.doRefresh, this)
    this.contentPane.m_showExpRecord.selectedIndex = 0
    // Back from a card's details the trade and the order are kept; a new visit starts with all
    // cards by quality.
    if (this.comesBack) this.doRefresh()
    else this.choose(CardType.All, SortType.Quality)
  }

  protected override doRefresh() {
    const { m_cardList, m_cardNums, m_empty } = this.contentPane
    this.cards = CardData.getCardListByType(this.type, this.order)
    // Counts all own cards whatever the tab: with 40 cards, 12 of them traders, it says 40 on the
    // traders' tab too.
    m_cardNums.text = CommonText.Card.haveNums.format(CardData.getCardNums())
    m_empty.visible = this.cards.length === 0
    m_cardList.numItems = this.cards.length
  }

  private choose(type: CardType, order: SortType) {
    const { m_typeList, m_sortType, m_sortBtn, m_cardList } = this.contentPane
    // Both are set before anything is drawn, since the tabs, the menu and `doRefresh` read them.
    this.type = type
    this.order = m_sortType.selectedIndex = order
    // The number never changes; setting it has the tabs drawn anew, which moves the mark to the
    // chosen one.
    m_typeList.numItems = TYPES.length
    m_sortBtn.title = CommonText.Card.orders[order]
    this.showOrders(false)
    this.doRefresh()
    // A new choice begins at the top, whereas a refresh by an event doesn't move the list under
    // the player's finger.
    m_cardList.scrollTo(0)
  }

  private get otherOrders() {
    // Drawing and tapping both use this list, so positions agree. Sorted by level, it holds
    // quality and stars, and a tap on position 1 chooses stars.
    return [SortType.Quality, SortType.Level, SortType.StarLv].filter(order => order !== this.order)
  }

  private showOrders(shown: boolean) {
    const { m_showSortTab, m_sortList } = this.contentPane
    m_showSortTab.selectedIndex = Number(shown)
    // Filled at each opening, as the entries depend on the present order.
    if (shown) m_sortList.numItems = this.otherOrders.length
  }

  private showDetails(index: number) {
    // Hands over the array itself. That is harmless to the details, because `doRefresh` puts a new
    // array in its place and doesn't change this one.
    UIManager.openWin(WinType.CardInfoWin, { index, cardList: this.cards })
  }

  /** Asked for at each look, since cards go on learning while the window is open. */
  private showRecords() {
    const { m_showExpRecord, m_expRecordList, m_noRecords } = this.contentPane
    const fill = () => {
      // Read anew at each call, since an answer replaces the array in CardData.
      const records = CardData.getExpRecordList()
      m_expRecordList.renderItem = (index, cell) => showRecord(cell, records[index])
      m_expRecordList.numItems = records.length
      m_noRecords.visible = records.length === 0
    }
    // Opening the records counts as having seen them, so the point goes out before the answer
    // arrives.
    RedPointManager.update(RedPointType.Card, false)
    m_showExpRecord.selectedIndex = 1
    // Shows at once what is known already; the same function is then handed to the request to fill
    // the list again with the newer records.
    fill()
    CardCtrl.CardRecordList(fill)
  }
}

function showCard(cell: CardItem, card: Card) {
  cell.setData(card)
  cell.setState(Number(card.state !== CardState.Free))
}

function showRecord(cell: UI_expRecordItem, record: Proto.Card.CardRecord) {
  // A card without a row still gets its line, with an empty name and quality 0.
  const row = getCardConf(record.cardId)
  cell.m_cardName.text = row?.name ?? ''
  cell.m_quality.selectedIndex = row?.quality ?? 0
  cell.m_cardLv.text = `Lv.${record.cardLv}`
  cell.m_star.selectedIndex = record.cardStar
  cell.m_exp.text = record.addExp
  cell.m_build.text = placeOf(record)
}

/** Where a card has learnt: `addType` 1 is a building, 2 the tea booth, all else a truck. */
function placeOf({ addType, buildId }: Proto.Card.CardRecord) {
  // The building's id means something only for this kind of record; one without a row gives an
  // empty place.
  if (addType === 1) return buildData.getBuildingConf(buildId)?.name ?? ''
  return addType === 2 ? CommonText.Card.stall : CommonText.Card.transport
}
