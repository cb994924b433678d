/** What is said in the player's world channel and with each friend, and whose lines are unread. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ChatType, chatTypeOf, readCardShare, readProposal } from '../../../rules/chat.ts'
import { setting } from '../../core/ConfigManager.ts'
import { RedPointType } from '../../core/Define.ts'
import { LocalData } from '../../core/LocalData.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { getCardConf } from '../card/cardTables.ts'
import { friendData } from '../friend/friendData.ts'
import { loginData } from '../login/loginData.ts'
import { LoveData } from '../love/LoveData.ts'
import { mainData } from '../main/mainData.ts'
import { MAX_CACHE_COUNT, WORLD } from './ChatDefine.ts'

type Line = Proto.Chat.ChatData

class ChatModel {
  /** -1 until the server has told it. */
  curChannelId = -1
  channelArr: readonly Proto.Chat.Channel[] = []
  /** Typed lines that have not arrived, by the role id of the friend or `WORLD`. They wait for an empty field. */
  readonly unsent = new Map<number, string>()
  private worldLines: Line[] = []
  /** By the other one's role id, in the order in which they began. */
  private readonly conversations = new Map<number, Line[]>()
  private isRested = true

  init() {
    this.curChannelId = -1
    this.channelArr = []
    this.worldLines = []
    this.conversations.clear()
    this.unsent.clear()
    this.isRested = true
  }

  countOwnLines(targetId: number, text: string) {
    const lines = targetId === WORLD ? this.worldLines : (this.conversations.get(targetId) ?? [])
    return lines.filter(line => line.roleId === loginData.roleId && line.text === text).length
  }

  /** An unsent line returns to the field in which it was typed, unless the player is writing another there. */
  returnUnsent(targetId: number, field: { text: string }) {
    const text = this.unsent.get(targetId)
    if (!text || field.text) return
    field.text = text
    this.unsent.delete(targetId)
  }

  // The world channel

  get worldChatMsg(): readonly Line[] {
    return this.worldLines
  }
  set worldChatMsg(lines: readonly Line[]) {
    this.worldLines = [...lines].sort(byTime)
  }

  initChannelList(list: readonly Proto.Chat.Channel[]) {
    this.channelArr = list
  }

  updateWorldChatList(line: Line) {
    if (friendData.isInBlackList(line.roleId)) return
    this.worldLines.push(line)
    if (this.worldLines.length > this.getMaxWorldMsgCount()) this.worldLines.shift()
  }

  /** Whether a typed line may go to the world. False lasts for the cool-down. */
  get canSend() {
    return this.isRested
  }
  set canSend(canSend) {
    this.isRested = canSend
    if (canSend) return
    TimerManager.scheduleOnce(() => (this.isRested = true), this, this.getWorldChatTimeLimit())
  }

  // Conversations

  updateFriendChatList(roleId: number, line: Line) {
    const lines = this.getFriendChatData(roleId)
    lines.push(line)
    lines.sort(byTime)
    if (lines.length > MAX_CACHE_COUNT)
      lines.splice(
        lines.findIndex(each => !isOpenProposal(each)),
        1,
      )
  }

  /** The player's own line, which the server doesn't send back to be shown. */
  addMyChatOnPrivateChat(roleId: number, text: string) {
    const { iconFrame, nickName, level, icon } = mainData.playerInfo
    this.updateFriendChatList(roleId, {
      roleId: loginData.roleId,
      targetId: roleId,
      text,
      time: TimeManager.serverTime,
      nickName: nickName.value,
      level: level.value,
      icon: icon.value,
      iconFrame: iconFrame.value,
    })
  }

  clearFriendChatList() {
    this.conversations.clear()
  }

  /** Begins the conversation if there is none. */
  getFriendChatData(roleId: number) {
    const lines = this.conversations.get(roleId) ?? []
    this.conversations.set(roleId, lines)
    return lines
  }

  getFriendChatDataCount(roleId: number) {
    return this.conversations.get(roleId)?.length ?? 0
  }

  removeFriendChatData(roleId: number) {
    this.conversations.delete(roleId)
    if (LocalData.delRedPoint(RedPointType.Chat, roleId)) LocalData.saveUser()
    RedPointManager.update(RedPointType.Chat, false, roleId)
  }

  /** With whom the player has talked. */
  getFriendShowChatList() {
    return [...this.conversations.keys()].filter(id => friendData.isFriend(id) && !friendData.isInBlackList(id))
  }

  // Unread lines

  /** The device remembers them from one login to the next. */
  initRedPoint() {
    RedPointManager.reset(RedPointType.Chat)
    const marks = LocalData.getRedPoint(RedPointType.Chat).map(({ id, rp }) => [id, rp])
    if (marks.length > 0) RedPointManager.setRedPoint(RedPointType.Chat, Object.fromEntries(marks))
  }

  /** Who has parted while the player was away is in no list in which his lines could be read. */
  dropStrangers() {
    const marked = LocalData.getRedPoint(RedPointType.Chat).map(mark => Number(mark.id))
    for (const roleId of marked) if (!friendData.isFriend(roleId)) this.removeFriendChatData(roleId)
  }

  setHaveRead(roleId: number, read: boolean) {
    if (LocalData.setRedPoint(RedPointType.Chat, { id: roleId, rp: !read })) LocalData.saveUser()
    RedPointManager.update(RedPointType.Chat, !read, roleId)
  }

  // Rules

  /** A share of a card that the game doesn't have is an ordinary line. */
  getChatType(text: string) {
    const shared = readCardShare(text)
    return shared && !getCardConf(shared.cardId) ? ChatType.Normal : chatTypeOf(text)
  }

  getWorldChatTimeLimit() {
    return setting('chatPause')
  }

  getMaxWorldMsgCount() {
    return setting('chatMostLines')
  }

  getMaxInputLimit() {
    return setting('chatMostCharacters')
  }
}

/** It can only be answered through its line, so that one stays. */
const isOpenProposal = ({ roleId, text }: Line) => LoveData.getInviteData(roleId)?.time === readProposal(text)

const byTime = (a: Line, b: Line) => a.time - b.time

export const ChatData = new ChatModel()
