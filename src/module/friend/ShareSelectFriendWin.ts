/** Shares a card or the room with chosen friends. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ChatType } from '../../../rules/chat.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UI_ShareSelectFriendWin } from '../../ui/Friend/UI_ShareSelectFriendWin.ts'
import type { UI_shareFriendItem } from '../../ui/Friend/UI_shareFriendItem.ts'
import { ChatCtrl } from '../chat/ChatCtrl.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { friendData } from './friendData.ts'

/**
 * Lets the player tick friends and sends each of them a chat share, either of the card in params
 * or of the home. The ticks live in friendData, not in the rows, so a redraw restores them. They
 * are cleared on showing, before the first draw, and read once more when the share button is
 * tapped.
 */
export class ShareSelectFriendWin extends BaseWindow<WinType.ShareSelectFriendWin, UI_ShareSelectFriendWin> {
  protected override doInitRes() {
    this.initRes(UI_ShareSelectFriendWin.URL)
  }

  protected override doInit() {
    const view = UI_ShareSelectFriendWin.create()
    this.contentPane = view
    this.addBlackBg()
    // The friend is looked up again at drawing time, so a row follows the list as it stands then.
    view.m_friendList.renderItem = (index, row: UI_shareFriendItem) =>
      showFriend(row, friendData.getFriendDataByID(friendData.getFriendIDs()[index]))
    view.m_shareBtn.onTap = singleTap(this, () => this.share())
  }

  protected override doShown() {
    EventManager.regEvent(EventType.RefreshFriendView, this.doRefresh, this)
    friendData.initShareFriendList()
    this.doRefresh()
  }

  protected override doRefresh() {
    const { m_friendList, m_nobody, m_shareBtn } = this.contentPane
    const count = friendData.getFriendIDs().length
    m_friendList.numItems = count
    m_nobody.visible = count === 0
    m_shareBtn.visible = count > 0
  }

  private share() {
    // Friends who were removed after being ticked are already filtered out here.
    const chosen = friendData.getShareFriendList()
    for (const id of chosen) {
      // A chat type other than ShareCard counts as a share of the home.
      if (this.params.chat === ChatType.ShareCard) ChatCtrl.sendCardShare(this.params.card, id)
      else ChatCtrl.sendHomeShare(id)
    }
    // The message does not wait for any reply. With nobody ticked the window just closes.
    if (chosen.length > 0) toast(CommonText.Chat.shareSuccess)
    this.hide()
  }
}

function showFriend(row: UI_shareFriendItem, friend?: Proto.Friend.FriendData) {
  if (!friend) return
  const { roleId, icon, nickName } = friend
  const picture = mainData.getHeadIcon(icon)
  if (!picture) Log.log('没有该头像配置:', icon)
  // An icon without a picture is logged, and the empty address takes the place of whatever the row
  // had before.
  row.m_loaderIcon.url = picture ?? ''
  row.m_nickName.text = nickName
  row.m_shareSelectBtn.selected = friendData.getShareFriendList().includes(roleId)
  // Assigned on each draw, so the tick is stored under the friend the row now shows.
  row.m_shareSelectBtn.onChange = () => friendData.setShareFriendList(row.m_shareSelectBtn.selected, roleId)
}
