/** Sends what the player says, and takes in what the others do. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { cardShare, friendNotice, HOME_SHARE, type SharedCard } from '../../../rules/chat.ts'
import { ask, hear } from '../../core/ask.ts'
import { BridgeMgr } from '../../core/BridgeMgr.ts'
import { CommonText } from '../../core/CommonText.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { toast } from '../common/toast.ts'
import { loginData } from '../login/loginData.ts'
import { ChatData, placeOf } from './ChatData.ts'
import { WORLD } from './ChatDefine.ts'
import type { Line } from './Talk.ts'

/**
 * Carries chat between the server and `ChatData`: what arrives is stored there first, then an
 * event tells the listeners to read it anew. `init` must run once to hear incoming lines and to
 * await `AccessGame`, which restores the unread marks and asks for the kept lines. A line the
 * player sends enters its talk at once, and `fateOf` settles it or gives it back when the outcome
 * is known.
 */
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
    // Back to the unknown channel until the reply to the request names the current one.
    ChatData.curChannelId = -1
    this.requestChatData()
  }

  isDebug() {
    // The bridge is asked only once, since `??=` keeps an answer of false as well.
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
    // Does not wait for the first reply; each of the two stores its own part and sends its own
    // event.
    this.requestChatRecord()
  }

  requestChatRecord() {
    const accepted = ({ worldList, friendList }: Proto.Chat.G2C_ChatRecord) => {
      // World and private lines go in as one list, which `ChatData` sorts by `placeOf`.
      ChatData.resetLines([...worldList, ...friendList])
      EventManager.sendEvent(EventType.UpdateWorldChatChannel)
    }
    ask(CSProtos.ChatRecord, {}, { accepted })
  }

  requestCutChannl(channelId: number) {
    const accepted = (reply: Proto.Chat.G2C_CutChannel) => {
      ChatData.curChannelId = reply.channelId
      // The lines of the channel just left are dropped before the event, so listeners find an
      // empty talk.
      ChatData.worldChatMsg = []
      EventManager.sendEvent(EventType.SwitchWorldChannel, reply)
    }
    ask(CSProtos.CutChannel, { channelId }, { accepted })
  }

  sendChannelChat(text: string) {
    const own = ChatData.talkIn(WORLD).say(text)
    ask(
      CSProtos.SendChannelChat,
      { text },
      fateOf(own, WORLD, line => this.backChannelChat(line)),
    )
  }

  sendFriendChat(targetId: number, text: string) {
    const own = ChatData.addMyChatOnPrivateChat(targetId, text)
    ask(
      CSProtos.SendFriendChat,
      { targetId, text },
      fateOf(own, targetId, line => this.backFriendChat(line)),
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
    // With 5 ids the random number is stretched to 0 up to 4 and rounded, so the index stays
    // within the list.
    this.sendChannelChat(friendNotice(ids[Math.round(Math.random() * (ids.length - 1))]))
  }

  private share(text: string, target: number) {
    // A target of 0 means the world. Only that way leads on to the toast, which appears on
    // sending, without waiting for the reply.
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
    // The server's copy of the player's own line comes through here too and must not count as
    // unread.
    if (line.roleId !== loginData.roleId) ChatData.setHaveRead(line.roleId, false)
    // Filed under the other person: a line to friend 7 and a line from friend 7 both land in talk
    // 7.
    ChatData.updateFriendChatList(placeOf(line), line)
    EventManager.sendEvent(EventType.AddFriendMsg, line.roleId)
  }
}

/** The player's line stays in its talk, or what he has typed comes back into its field. */
function fateOf(own: Line, place: number, take: (line: Proto.Chat.G2C_SendFriendChat) => void) {
  const talk = ChatData.talkIn(place)
  const giveBack = () => {
    talk.giveBack(own)
    EventManager.sendEvent(EventType.UpdateWorldChatChannel)
  }
  return {
    // The lines of others come by the same id.
    isAnswer: (line: Proto.Chat.G2C_SendFriendChat) =>
      line.roleId === loginData.roleId && line.targetId === place && line.text === own.text,
    accepted: (line: Proto.Chat.G2C_SendFriendChat) => {
      // The waiting line is settled before `take` stores the server's copy, so that the talk does
      // not hold it as both waiting and said.
      talk.settle(own)
      take(line)
    },
    refused: giveBack,
    renewed: giveBack,
    mayRepeat: true,
  }
}

export const ChatCtrl = new ChatController()
