/** Sends what the player says, and takes in what the others do. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ChatType, cardShare, chatTypeOf, friendNotice, HOME_SHARE, type SharedCard } from '../../../rules/chat.ts'
import { ask, hear } from '../../core/ask.ts'
import { BridgeMgr } from '../../core/BridgeMgr.ts'
import { CommonText } from '../../core/CommonText.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { toast } from '../common/toast.ts'
import { loginData } from '../login/loginData.ts'
import { ChatData } from './ChatData.ts'
import { WORLD } from './ChatDefine.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.SwitchWorldChannel]: Proto.Chat.G2C_CutChannel
  }
}

const MAN = 1

class ChatController {
  private isDebugBuild?: boolean

  init() {
    hear(SCProtos.SendChannelChat, { accepted: line => this.backChannelChat(line) })
    hear(SCProtos.SendFriendChat, { accepted: line => this.backFriendChat(line) })
    EventManager.regEvent(EventType.AccessGame, this.onEventAccessGame, this)
  }

  reload() {
    ChatData.curChannelId = -1
    this.requestChatData()
  }

  isDebug() {
    this.isDebugBuild ??= BridgeMgr.isDebug()
    return this.isDebugBuild
  }

  /** Also brings what was said. */
  requestChatData() {
    const accepted = ({ channelId, channel }: Proto.Chat.G2C_ChatData) => {
      ChatData.curChannelId = channelId
      ChatData.initChannelList(channel)
      EventManager.sendEvent(EventType.UpdateWorldChatChannel)
    }
    ask(CSProtos.ChatData, {}, { accepted })
    this.requestChatRecord()
  }

  requestChatRecord(done?: () => void) {
    const accepted = ({ worldList, friendList }: Proto.Chat.G2C_ChatRecord) => {
      ChatData.clearFriendChatList()
      ChatData.worldChatMsg = worldList
      for (const line of friendList) {
        ChatData.updateFriendChatList(line.roleId === loginData.roleId ? line.targetId : line.roleId, line)
      }
      EventManager.sendEvent(EventType.UpdateWorldChatChannel)
      done?.()
    }
    ask(CSProtos.ChatRecord, {}, { accepted })
  }

  requestCutChannl(channelId: number) {
    const accepted = (reply: Proto.Chat.G2C_CutChannel) => {
      ChatData.curChannelId = reply.channelId
      ChatData.worldChatMsg = []
      EventManager.sendEvent(EventType.SwitchWorldChannel, reply)
    }
    ask(CSProtos.CutChannel, { channelId }, { accepted })
  }

  sendChannelChat(text: string) {
    const accepted = (line: Proto.Chat.G2C_SendChannelChat) => this.backChannelChat(line)
    const { giveBack } = watchLine(WORLD, text)
    ask(CSProtos.SendChannelChat, { text }, { accepted, refused: giveBack, renewed: giveBack })
  }

  /** The window shows the line at once, so one that didn't arrive has to leave it again. */
  sendFriendChat(targetId: number, text: string) {
    const { isThere, giveBack } = watchLine(targetId, text)
    const accepted = (line: Proto.Chat.G2C_SendFriendChat) => {
      // No window has shown a share, and a record that was on its way has replaced what one has shown.
      if (line.roleId === loginData.roleId && !isThere()) ChatData.updateFriendChatList(targetId, line)
      this.backFriendChat(line)
    }
    ask(
      CSProtos.SendFriendChat,
      { targetId, text },
      { accepted, refused: () => this.requestChatRecord(giveBack), renewed: giveBack },
    )
  }

  /** To one friend, or to the world. */
  sendCardShare(card: SharedCard, target = 0) {
    this.share(cardShare(card), target)
  }

  sendHomeShare(target = 0) {
    this.share(HOME_SHARE, target)
  }

  /** Tells the world in one of the game's own sentences that the player looks for company. */
  sendAddFriendChat(sex: number) {
    const ids = setting(sex === MAN ? 'friendNoticesOfMen' : 'friendNoticesOfOthers')
    this.sendChannelChat(friendNotice(ids[Math.round(Math.random() * (ids.length - 1))]))
  }

  private share(text: string, target: number) {
    if (target) return this.sendFriendChat(target, text)
    this.sendChannelChat(text)
    toast(CommonText.Chat.shareSuccess)
  }

  private onEventAccessGame() {
    ChatData.initRedPoint()
    this.requestChatRecord()
  }

  private backChannelChat(line: Proto.Chat.G2C_SendChannelChat) {
    ChatData.updateWorldChatList(line)
    EventManager.sendEvent(EventType.AddWorldMsg)
  }

  private backFriendChat(line: Proto.Chat.G2C_SendFriendChat) {
    if (line.roleId !== loginData.roleId) {
      ChatData.setHaveRead(line.roleId, false)
      ChatData.updateFriendChatList(line.roleId, line)
    } else if (isOfLovers(line.text)) ChatData.updateFriendChatList(line.targetId, line)
    EventManager.sendEvent(EventType.AddFriendMsg, line.roleId)
  }
}

/** Whether a line that is being sent is in the chat. If it did not arrive, `giveBack` returns it to its field. */
function watchLine(targetId: number, text: string) {
  const before = ChatData.countOwnLines(targetId, text)
  const isThere = () => ChatData.countOwnLines(targetId, text) > before
  const giveBack = () => {
    if (chatTypeOf(text) !== ChatType.Normal || isThere()) return
    ChatData.unsent.set(targetId, text)
    EventManager.sendEvent(EventType.UpdateWorldChatChannel)
  }
  return { isThere, giveBack }
}

/** The game writes these in the player's name, so no window has shown them yet. */
const isOfLovers = (text: string) =>
  [ChatType.Invitation, ChatType.Agree, ChatType.Refuse, ChatType.Relieve].includes(chatTypeOf(text))

export const ChatCtrl = new ChatController()
