/** What is said in the player's world channel and with each friend, and whose lines are unread. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ChatType, chatTypeOf, readCardShare, readProposal } from '../../../rules/chat.ts'
import { setting } from '../../core/ConfigManager.ts'
import { RedPointType } from '../../core/Define.ts'
import { LocalData } from '../../core/LocalData.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { getCardConf } from '../card/cardTables.ts'
import { friendData } from '../friend/friendData.ts'
import { loginData } from '../login/loginData.ts'
import { LoveData } from '../love/LoveData.ts'
import { MAX_CACHE_COUNT, WORLD } from './ChatDefine.ts'
import { type Line, Talk } from './Talk.ts'

class ChatModel {
  /** -1 until the server has told it. */
  curChannelId = -1
  channelArr: readonly Proto.Chat.Channel[] = []
  /** By the other one's role id or `WORLD`, in the order in which they began. */
  private readonly talks = new Map<number, Talk>()
  private isRested = true

  init() {
    this.curChannelId = -1
    this.channelArr = []
    this.talks.clear()
    this.isRested = true
  }

  /** Begins the talk if there is none. */
  talkIn(place: number) {
    const talk = this.talks.get(place) ?? new Talk()
    this.talks.set(place, talk)
    return talk
  }

  /** All that the server has kept. */
  resetLines(record: readonly Line[]) {
    for (const line of record) this.talkIn(placeOf(line))
    for (const [place, talk] of this.talks) talk.reset(record.filter(line => placeOf(line) === place))
  }

  // The world channel

  get worldChatMsg() {
    return this.talkIn(WORLD).lines
  }
  set worldChatMsg(lines) {
    this.talkIn(WORLD).reset(lines)
  }

  initChannelList(list: readonly Proto.Chat.Channel[]) {
    this.channelArr = list
  }

  updateWorldChatList(line: Line) {
    if (friendData.isInBlackList(line.roleId)) return
    const talk = this.talkIn(WORLD)
    talk.add(line)
    talk.lines = talk.lines.slice(-this.getMaxWorldMsgCount())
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
    const talk = this.talkIn(roleId)
    talk.add(line)
    talk.lines = latest(talk.lines)
  }

  /** The player's own lines stand there at once, the last of all until the server has told their time. */
  getFriendChatData(roleId: number) {
    const { lines, onTheirWay } = this.talkIn(roleId)
    return latest([...lines, ...onTheirWay])
  }

  getFriendChatDataCount(roleId: number) {
    return this.talks.has(roleId) ? this.getFriendChatData(roleId).length : 0
  }

  /** The player's own line, which is on its way. */
  addMyChatOnPrivateChat(roleId: number, text: string) {
    return this.talkIn(roleId).say(text)
  }

  clearFriendChatList() {
    for (const place of this.talks.keys()) if (place !== WORLD) this.talks.delete(place)
  }

  removeFriendChatData(roleId: number) {
    this.talks.delete(roleId)
    if (LocalData.delRedPoint(RedPointType.Chat, roleId)) LocalData.saveUser()
    RedPointManager.update(RedPointType.Chat, false, roleId)
  }

  /** With whom the player has talked. */
  getFriendShowChatList() {
    return [...this.talks.keys()].filter(id => friendData.isFriend(id) && !friendData.isInBlackList(id))
  }

  // Unread lines

  /** The device remembers them from one login to the next. */
  initRedPoint() {
    RedPointManager.reset(RedPointType.Chat)
    const marks = LocalData.getRedPoint(RedPointType.Chat).map(({ id, rp }) => [id, rp])
    if (marks.length > 0) RedPointManager.setRedPoint(RedPointType.Chat, Object.fromEntries(marks))
  }

  /** Somebody may have parted while the player was away. */
  dropStrangers() {
    const marked = LocalData.getRedPoint(RedPointType.Chat).map(mark => Number(mark.id))
    for (const place of [...marked, ...this.talks.keys()])
      if (place !== WORLD && !friendData.isFriend(place)) this.removeFriendChatData(place)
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

/** Who is in the talk beside the player, or `WORLD`: only a private line has a target. */
export const placeOf = ({ roleId, targetId }: Line) => (targetId && roleId !== loginData.roleId ? roleId : targetId)

function latest(lines: readonly Line[]) {
  const surplus = Math.max(0, lines.length - MAX_CACHE_COUNT)
  const dropped = lines.filter(line => !isOpenProposal(line)).slice(0, surplus)
  return lines.filter(line => !dropped.includes(line))
}

/** It can only be answered through its line, so that one stays. */
const isOpenProposal = ({ roleId, text }: Line) => LoveData.getInviteData(roleId)?.time === readProposal(text)

export const ChatData = new ChatModel()
