/** The friends' page: with whom the player talks, one conversation, and the blocked players. */
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_ChatFriend } from '../../ui/Chat/UI_ChatFriend.ts'
import { FriendTabIndex } from '../friend/FriendDefine.ts'
import { friendCtrl } from '../friend/friendCtrl.ts'
import { friendData } from '../friend/friendData.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { JumpType } from '../main/mainDefine.ts'
import { ChatCtrl } from './ChatCtrl.ts'
import { ChatData } from './ChatData.ts'
import { ChatFriendType, ItemType } from './ChatDefine.ts'
import type { ChatInfoItem } from './ChatInfoItem.ts'
import { componentFor } from './ChatLines.ts'
import { mayBeSaid } from './mayBeSaid.ts'
import type { Line } from './Talk.ts'

const NOBODY = -1

export class ChatFriend extends BaseComp(UI_ChatFriend) {
  private mode = ChatFriendType.Friend
  private friendId = NOBODY
  private people: number[] = []
  private lines: readonly Line[] = []

  protected override doInit() {
    const { m_inputChat, m_btnSend, m_btnBack, m_txtJump, m_listPeople, m_listChat } = this
    m_inputChat.maxLength = ChatData.getMaxInputLimit()
    m_inputChat.onChange = () => {
      ChatData.talkIn(this.friendId).draft = m_inputChat.text
    }
    m_inputChat.onSubmit = () => this.send()
    m_btnSend.onTap = () => this.send()
    m_btnBack.onTap = () => {
      this.type = ChatFriendType.Friend
    }
    m_txtJump.onLink = () => jumptoCtrl.jumpToByType(JumpType.Friend, FriendTabIndex.add)
    m_listPeople.renderItem = (index, row) => this.showPerson(row, this.people[index])
    m_listChat.kindOf = index => componentFor(this.lines[index], ItemType.Private)
    m_listChat.renderItem = (index, item) => item.setData(this.lines[index], ItemType.Private)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.AddFriendMsg, this.refresh, this)
    EventManager.regEvent(EventType.UpdateForbidden, this.refresh, this)
    // Names, online marks and history come with these.
    EventManager.regEvent(EventType.RefreshFriendView, this.onFriendsChange, this)
    EventManager.regEvent(EventType.UpdateWorldChatChannel, this.refresh, this)
    this.refresh()
  }

  protected override doHide() {
    this.friendId = NOBODY
  }

  get type() {
    return this.mode
  }
  set type(type) {
    this.mode = type
    if (type !== ChatFriendType.PrivateChat) this.friendId = NOBODY
    this.refresh()
  }

  open(friendId: number) {
    this.friendId = friendId
    this.type = ChatFriendType.PrivateChat
    this.m_listChat.scrollToEnd()
  }

  /** The other one may have ended the friendship in the middle of the talk. */
  private onFriendsChange() {
    if (!friendData.isFriend(this.friendId)) this.friendId = NOBODY
    this.refresh()
  }

  private refresh() {
    const isTalk = this.mode === ChatFriendType.PrivateChat && this.friendId !== NOBODY
    this.m_ctrlType.selectedIndex = Number(isTalk)
    if (isTalk) this.showTalk()
    else this.showPeople()
  }

  private showPeople() {
    const isBlackList = this.mode === ChatFriendType.Forbidden
    const { BottomForbiddenTips, BottomFriendTips } = CommonText.Chat
    this.people = isBlackList ? friendData.getBlackIDs() : ChatData.getFriendShowChatList()
    this.m_listPeople.numItems = this.people.length
    this.m_ctrlJump.selectedPage = !isBlackList && this.people.length === 0 ? 'show' : 'hide'
    this.m_txtNobody.visible = isBlackList && this.people.length === 0
    this.m_txtBottomTips.text = isBlackList ? BottomForbiddenTips : BottomFriendTips
  }

  private showPerson(row: ChatInfoItem, id: number) {
    if (this.mode === ChatFriendType.Forbidden)
      row.setData(friendData.getBlackDataByID(id), this.mode, roleId => friendCtrl.reqRemoveBlack(roleId))
    else row.setData(friendData.getFriendDataByID(id), ChatFriendType.Friend, roleId => this.open(roleId))
  }

  private showTalk() {
    const { m_listChat, m_txtName, m_txtEmpty } = this
    const { atEnd } = m_listChat
    this.lines = ChatData.getFriendChatData(this.friendId)
    m_txtName.text = friendData.getFriendDataByID(this.friendId)?.nickName ?? ''
    m_listChat.numItems = this.lines.length
    m_txtEmpty.visible = this.lines.length === 0
    if (atEnd) m_listChat.scrollToEnd()
    ChatData.talkIn(this.friendId).showDraft(this.m_inputChat)
    if (this.shown) ChatData.setHaveRead(this.friendId, true)
  }

  private send() {
    const { text } = this.m_inputChat
    if (this.friendId === NOBODY || !mayBeSaid(text)) return
    ChatCtrl.sendFriendChat(this.friendId, text)
    ChatData.talkIn(this.friendId).draft = ''
    this.refresh()
  }
}
