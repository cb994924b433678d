/** Offers the player's cards to friends, and borrows theirs. */
import { LENDING_PLACES, MOST_BORROWED_CARDS } from '../../../rules/friend.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_LendCardWin } from '../../ui/Friend/UI_LendCardWin.ts'
import { CardData, sortByQuality } from '../card/CardData.ts'
import { toast } from '../common/toast.ts'
import { FriendMark } from './FriendDefine.ts'
import { friendCtrl } from './friendCtrl.ts'
import { friendData } from './friendData.ts'
import type { friendCardItem, lendCardItem } from './lendingItems.ts'

/**
 * Runs two pages in one window: on the lend page the player puts own cards into numbered places,
 * on the borrow page the player picks a kind of card that friends may offer. The selected page
 * decides what both lists draw and what a tap on them does. doRefresh takes fresh copies of the
 * two card lists into fields, and drawing and tapping then use the same index into them. Changes
 * go through friendCtrl, and the events registered on showing bring the redraw.
 */
const PLACES = Array.from({ length: LENDING_PLACES }, (_, pos) => pos)

export class LendCardWin extends BaseWindow<WinType.LendCardWin, UI_LendCardWin> {
  private own: ReturnType<typeof CardData.getCardList> = []
  private kinds: ReturnType<typeof friendData.getBorrowCardList> = []

  /**
   * The view's page is the one record of the mode; any other page than 'lend' is treated as
   * borrowing.
   */
  private get isLending() {
    return this.contentPane.m_page.selectedPage === 'lend'
  }

  protected override doInitRes() {
    this.initRes(UI_LendCardWin.URL)
  }

  protected override doInit() {
    const view = UI_LendCardWin.create()
    this.contentPane = view
    view.m_redPoint.initRedPoint(RedPointType.Friend, FriendMark.lend)
    view.m_lendCardList.renderItem = (pos, place) => this.drawPlace(place, pos)
    view.m_cardList.renderItem = (index, cell) => this.drawCard(cell, index)
    view.m_lendCardList.onItemTap = place => this.takeBack(view.m_lendCardList.indexOf(place))
    view.m_cardList.onItemTap = cell => {
      // The index is valid for own or kinds because doRefresh sets the number of cells from the
      // list of the current page.
      const index = view.m_cardList.indexOf(cell)
      if (this.isLending) this.offer(this.own[index].onlyId)
      else this.askFriends(this.kinds[index].card.id)
    }
    view.m_lendBackBtn.onTap = () => this.hide()
    view.m_lendRecordBtn.onTap = () => UIManager.openWin(WinType.LendCardRecordListWin)
    view.m_lendBtn.onTap = () => this.turnTo('lend')
    view.m_borrowBtn.onTap = () => this.turnTo('borrow')
    view.m_lendShowTipsBtn.onTap = () => this.showRules(true)
    view.m_ruleClose.onTap = view.m_rulesShade.onTap = () => this.showRules(false)
  }

  protected override doShown() {
    for (const event of [EventType.UpdateFriendCard, EventType.UpdateBorrowCard, EventType.RefreshFriendView])
      EventManager.regEvent(event, this.doRefresh, this)
    const rules = CommonText.Friend.lendCardRule.format(setting('intimacyPerLoan'), setting('coinsPerLoan'))
    this.contentPane.m_ruleTxt.text = rules
    this.showRules(false)
    // A window that comes back stays on the page it was left on.
    if (!this.comesBack) this.contentPane.m_page.selectedPage = 'lend'
    friendCtrl.reqFriendCardList()
    this.doRefresh()
  }

  protected override doRefresh() {
    const { m_lendBtn, m_borrowBtn, m_cardList, m_noCards, m_lendCardList } = this.contentPane
    m_lendBtn.m_select.selectedIndex = Number(this.isLending)
    m_borrowBtn.m_select.selectedIndex = Number(!this.isLending)
    this.own = CardData.getCardList().sort(sortByQuality)
    this.kinds = friendData.getBorrowCardList()
    // Both fields are filled before this line, since drawCard reads them by index.
    m_cardList.numItems = this.isLending ? this.own.length : this.kinds.length
    m_noCards.visible = m_cardList.numItems === 0
    // The number of places is fixed, so empty ones are drawn too, with no data for their position.
    m_lendCardList.numItems = LENDING_PLACES
  }

  private showRules(shown: boolean) {
    this.contentPane.m_ruleShow.selectedIndex = Number(shown)
  }

  private turnTo(page: 'lend' | 'borrow') {
    // Tapping the button of the current page changes nothing, so the redraw is spared.
    if (page === this.contentPane.m_page.selectedPage) return
    this.contentPane.m_page.selectedPage = page
    this.doRefresh()
  }

  /**
   * When lending, a place is looked up by its number and may be empty between two filled ones.
   * When borrowing, pos is merely an index into the borrowed cards, which therefore fill up from
   * the front.
   */
  private drawPlace(place: lendCardItem, pos: number) {
    if (this.isLending) place.setData(friendData.getFriendCardByPos(pos))
    else place.setBorrowCardData(CardData.getBorrowCardList()[pos])
  }

  private drawCard(cell: friendCardItem, index: number) {
    if (this.isLending) {
      const { onlyId } = this.own[index]
      cell.setData(onlyId)
      cell.setTemplate(false)
      cell.setLend(friendData.checkIsLendByOnlyId(onlyId) ? 'lent' : 'free')
    } else {
      const { canBorrow, card } = this.kinds[index]
      cell.setTemplateCardData(card.id)
      // A kind that is already borrowed shows as 'lent' even if friends still offer it; 'nobody'
      // is left for kinds without an offer.
      cell.setLend(friendData.checkIsBorrowByCardId(card.id) ? 'lent' : canBorrow ? 'free' : 'nobody')
    }
  }

  private takeBack(pos: number) {
    // On the borrow page this is false and in an empty place undefined, so in both cases the tap
    // does nothing.
    const offer = this.isLending && friendData.getFriendCardByPos(pos)
    if (offer) once(this, () => friendCtrl.reqFriendTakeOffCard(offer.onlyId))
  }

  /** Goes into the first free place. */
  private offer(onlyId: number) {
    const free = PLACES.find(pos => !friendData.getFriendCardByPos(pos))
    // Place 0 is a valid result, hence the comparison with undefined. With places 0 and 2 taken
    // the card goes to 1. A card that is already on offer is not offered twice.
    if (free === undefined || friendData.checkIsLendByOnlyId(onlyId)) return
    once(this, () => friendCtrl.reqFriendTakeCard(onlyId, free))
  }

  private askFriends(cardId: number) {
    // The check for this kind comes before the limit, so tapping a borrowed kind stays silent even
    // when the limit is reached.
    if (friendData.checkIsBorrowByCardId(cardId)) return
    if (CardData.getBorrowCardList().length >= MOST_BORROWED_CARDS) return toast(CommonText.Friend.borrowCardMax)
    UIManager.openWin(WinType.BorrowCardListWin, friendData.getTargetCardList(cardId))
  }
}
