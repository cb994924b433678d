/** The friends who lend a card of one kind. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_BorrowCardListWin } from '../../ui/Friend/UI_BorrowCardListWin.ts'
import { friendData } from './friendData.ts'

/**
 * Lists the offers passed as params, without those from people who are no longer friends. doShown
 * and every RefreshFriendView run the same doRefresh, so an offer leaves the open list as soon as
 * the friendship has ended.
 */
export class BorrowCardListWin extends BaseWindow<WinType.BorrowCardListWin, UI_BorrowCardListWin> {
  private offers: NonNullable<typeof this.params> = []

  protected override doInitRes() {
    this.initRes(UI_BorrowCardListWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_BorrowCardListWin.create()
    this.addBlackBg()
    this.contentPane.m_cardList.renderItem = (index, row) => row.setData(this.offers[index])
  }

  protected override doShown() {
    EventManager.regEvent(EventType.RefreshFriendView, this.doRefresh, this)
    this.doRefresh()
  }

  protected override doRefresh() {
    // Filters the params and not the previous result, and leaves the params as they were. The
    // offers must be in place before the count is set, because the renderer reads them by index.
    this.offers = (this.params ?? []).filter(offer => friendData.isFriend(offer.roleId))
    // An empty list gives Number(true), page 1 of the controller; otherwise it is page 0.
    this.contentPane.m_isNull.selectedIndex = Number(this.offers.length === 0)
    this.contentPane.m_cardList.numItems = this.offers.length
  }
}
