/** The chat: the world on one page, friends and blocked players on two others. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { RedPointType, type WinType } from '../../core/Define.ts'
import { UI_ChatWin } from '../../ui/Chat/UI_ChatWin.ts'
import { friendCtrl } from '../friend/friendCtrl.ts'
import { ChatFriendType, ChatTab } from './ChatDefine.ts'

export class ChatWin extends BaseWindow<WinType.ChatWin, UI_ChatWin> {
  protected override doInitRes() {
    this.initRes(UI_ChatWin.URL)
  }

  protected override doInit() {
    const view = UI_ChatWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_ctrlPage.onChange = () => this.showPage()
    view.m_btnFriend.m_redPoint.initRedPoint(RedPointType.Chat)
  }

  protected override doShown() {
    const { index = ChatTab.World, data } = this.params ?? {}
    friendCtrl.reqFriendData()
    if (this.comesBack) return this.showPage()
    this.contentPane.m_ctrlPage.selectedIndex = index
    this.showPage(data)
  }

  private showPage(friendId?: number) {
    const { m_ctrlPage, m_chatFriend } = this.contentPane
    if (m_ctrlPage.selectedIndex === ChatTab.Forbidden) m_chatFriend.type = ChatFriendType.Forbidden
    else if (m_ctrlPage.selectedIndex === ChatTab.Friend) {
      if (friendId) m_chatFriend.open(friendId)
      else m_chatFriend.type = ChatFriendType.Friend
    }
  }
}
