/** The world channel: what everybody says, and the box that switches channels. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_ChatWorld } from '../../ui/Chat/UI_ChatWorld.ts'
import { toast } from '../common/toast.ts'
import { loginData } from '../login/loginData.ts'
import { ChatCtrl } from './ChatCtrl.ts'
import { ChatData } from './ChatData.ts'
import { ItemType, WORLD } from './ChatDefine.ts'
import { componentFor } from './ChatLines.ts'
import { mayBeSaid } from './mayBeSaid.ts'

/** What testers type to see the debug controls. */
const DEBUG_ACCESS = import.meta.env.VITE_DEBUG_ACCESS || '#debug'

export class ChatWorld extends BaseComp(UI_ChatWorld) {
  protected override doInit() {
    const { m_inputChat, m_listChat, m_boxChannel, m_btnSend } = this
    m_inputChat.maxLength = ChatData.getMaxInputLimit()
    m_inputChat.onChange = () => this.keepDraft()
    m_inputChat.onSubmit = () => this.send()
    m_btnSend.onTap = () => this.send()
    m_boxChannel.onChange = () => this.pickChannel()
    m_listChat.kindOf = index => componentFor(ChatData.worldChatMsg[index], ItemType.World)
    m_listChat.renderItem = (index, item) => {
      const line = ChatData.worldChatMsg[index]
      const isOwn = line.roleId === loginData.roleId
      item.onTap = isOwn ? undefined : () => UIManager.openWin(WinType.RoleInfoWin, { roleID: line.roleId })
      item.setData(line, ItemType.World)
    }
  }

  protected override doShown() {
    EventManager.regEvent(EventType.AddWorldMsg, this.showLines, this)
    EventManager.regEvent(EventType.UpdateWorldChatChannel, this.showChannels, this)
    EventManager.regEvent(EventType.SwitchWorldChannel, this.onSwitched, this)
    ChatCtrl.requestChatData()
    this.showLines()
    this.m_listChat.scrollToEnd()
  }

  /** Who reads earlier lines is not pulled away from them. */
  private showLines() {
    const { m_listChat, m_txtEmpty } = this
    const { atEnd } = m_listChat
    m_listChat.numItems = ChatData.worldChatMsg.length
    m_txtEmpty.visible = ChatData.worldChatMsg.length === 0
    if (atEnd) m_listChat.scrollToEnd()
    ChatData.talkIn(WORLD).showDraft(this.m_inputChat)
  }

  private showChannels() {
    this.m_boxChannel.choices = ChatData.channelArr.map(({ channelId }) => CommonText.Chat.channel + channelId)
    this.m_boxChannel.values = ChatData.channelArr.map(({ channelId }) => String(channelId))
    this.showCurrentChannel()
    this.showLines()
  }

  private showCurrentChannel() {
    this.m_boxChannel.value = String(ChatData.curChannelId)
  }

  /** The box shows the new channel only when the server has agreed. */
  private pickChannel() {
    const picked = Number(this.m_boxChannel.value)
    this.showCurrentChannel()
    if (picked !== ChatData.curChannelId) ChatCtrl.requestCutChannl(picked)
  }

  private onSwitched({ channelId }: Proto.Chat.G2C_CutChannel) {
    toast(CommonText.Chat.switchSucces.format(channelId))
    this.showCurrentChannel()
    this.showLines()
  }

  private send() {
    const { text } = this.m_inputChat
    if (text.trim() === DEBUG_ACCESS && ChatCtrl.isDebug()) return EventManager.sendEvent(EventType.OpenGM)
    if (!ChatData.canSend) return toast(CommonText.Chat.timeLimit)
    if (!mayBeSaid(text)) return
    ChatCtrl.sendChannelChat(text)
    ChatData.canSend = false
    this.m_inputChat.text = ''
    this.keepDraft()
  }

  private keepDraft() {
    ChatData.talkIn(WORLD).draft = this.m_inputChat.text
  }
}
