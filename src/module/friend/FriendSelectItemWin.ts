/** Chooses presents for a friend. */
import { intimacyOfPresents } from '../../../rules/friend.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UI_FriendSelectItemWin } from '../../ui/Friend/UI_FriendSelectItemWin.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { friendCtrl } from './friendCtrl.ts'
import { friendData } from './friendData.ts'

/**
 * Gathers a count for each kind of present, shows the intimacy they would bring and sends them to
 * the friend in the params. The cells write their counts into _selectItem, from which presents and
 * the gain are worked out anew. Before sending, give notes the holdings in heldBefore; then either
 * FriendGiveItem starts the choice anew, or doRefresh finds out from the holdings that the
 * presents have gone.
 */
export class FriendSelectItemWin extends BaseWindow<WinType.FriendSelectItemWin, UI_FriendSelectItemWin> {
  /** How many of each are chosen. */
  private readonly _selectItem = new Map<number, number>()
  /** What was held when the presents were given, until they have arrived. */
  private heldBefore = new Map<number, number>()

  private get presents() {
    return [...this._selectItem].map(([itemNo, itemNum]) => ({ itemNo, itemNum }))
  }

  protected override doInitRes() {
    this.initRes(UI_FriendSelectItemWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_FriendSelectItemWin.create()
    this.addBlackBg()
    this.contentPane.m_sure.onTap = singleTap(this, () => this.give())
    this.contentPane.m_item_list.renderItem = (index, cell) => {
      // An index can stand for a kind because a Map keeps the order of insertion, and setting a
      // key it already has does not move it.
      const [itemNo, count] = [...this._selectItem][index]
      cell.initItemInfo(itemNo, count, (no, chosen) => {
        this._selectItem.set(no, chosen)
        this.showGain()
      })
    }
  }

  protected override doShown() {
    EventManager.regEvent(EventType.FriendGiveItem, this.startAnew, this)
    EventManager.regEvent(EventType.RefreshFriendView, this.stayWithFriend, this)
    this.startAnew()
  }

  /** If the presents have gone, they were given, and only the answer was lost. */
  protected override doRefresh() {
    // If 5 were held when giving and 3 are held now, the choice starts anew. Before anything was
    // given heldBefore is empty, and this test is false.
    if ([...this.heldBefore].some(([itemNo, held]) => mainData.getMyItemCount(itemNo) < held)) return this.startAnew()
    for (const [itemNo, count] of this._selectItem) {
      // Lowers a choice to what is still held: 4 chosen with 3 left becomes 3. The key exists
      // already, so writing it during the loop adds no further round.
      this._selectItem.set(itemNo, Math.min(count, mainData.getMyItemCount(itemNo)))
    }
    this.showChoice()
  }

  /** Nothing can be given to somebody who has ended the friendship. */
  private stayWithFriend() {
    if (!friendData.isFriend(this.params.roleID)) this.hide(true)
  }

  private startAnew() {
    this._selectItem.clear()
    // Old holdings must go as well, or a later refresh would compare with them and throw away a
    // new choice.
    this.heldBefore.clear()
    // Kinds of which the player holds none are entered too, so each has its cell, with a count of
    // 0.
    for (const itemNo of friendData.intimacyItemNos) this._selectItem.set(itemNo, 0)
    this.showChoice()
  }

  private showChoice() {
    this.contentPane.m_item_list.numItems = this._selectItem.size
    this.showGain()
  }

  private showGain() {
    const gain = intimacyOfPresents(ConfigManager.getConfig('Item') ?? {}, this.presents)
    this.contentPane.m_add_num.text = `+${gain}`
  }

  private give() {
    const { presents } = this
    // Used for the empty check and for heldBefore; the request below carries the full list, with
    // the zeros.
    const chosen = presents.filter(({ itemNum }) => itemNum > 0)
    if (chosen.length === 0) return toast(CommonText.Friend.noSelectItem)
    // Noted before the request, because the old holdings cannot be read once the presents are
    // gone.
    this.heldBefore = new Map(chosen.map(({ itemNo }) => [itemNo, mainData.getMyItemCount(itemNo)]))
    friendCtrl.reqGiveItemFriend(this.params.roleID, presents)
  }
}
