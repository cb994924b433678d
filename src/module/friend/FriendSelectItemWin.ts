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
import { friendCtrl } from './friendCtrl.ts'
import { friendData } from './friendData.ts'

export class FriendSelectItemWin extends BaseWindow<WinType.FriendSelectItemWin, UI_FriendSelectItemWin> {
  /** How many of each are chosen. */
  private readonly _selectItem = new Map<number, number>()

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

  protected override doRefresh() {
    this.startAnew()
  }

  /** Nothing can be given to somebody who has ended the friendship. */
  private stayWithFriend() {
    if (!friendData.isFriend(this.params.roleID)) this.hide(true)
  }

  private startAnew() {
    this._selectItem.clear()
    for (const itemNo of friendData.intimacyItemNos) this._selectItem.set(itemNo, 0)
    this.contentPane.m_item_list.numItems = this._selectItem.size
    this.showGain()
  }

  private showGain() {
    const gain = intimacyOfPresents(ConfigManager.getConfig('Item') ?? {}, this.presents)
    this.contentPane.m_add_num.text = `+${gain}`
  }

  private give() {
    const { presents } = this
    if (presents.some(({ itemNum }) => itemNum > 0)) friendCtrl.reqGiveItemFriend(this.params.roleID, presents)
    else toast(CommonText.Friend.noSelectItem)
  }
}
