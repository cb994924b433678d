/** What the client remembers on the device. Change the fields of `game` or `user`, then save: nothing saves by itself. */
import type { Proto } from '../../proto/generated/Proto.ts'
import type { RedPointType } from './Define.ts'
import { ChatHistory } from './records/ChatHistory.ts'
import { LocalGameRecord } from './records/LocalGameRecord.ts'
import { LocalUserRecord } from './records/LocalUserRecord.ts'
import { StoredRecord } from './records/StoredRecord.ts'
import { Vault } from './records/Vault.ts'
import type { RedPointId, RedPointsById, StoredRedPoint } from './redPoints/RedPointValue.ts'
import { listRedPoints } from './redPoints/RedPointValue.ts'

type RoleId = number | string

const GAME_KEY = 'gameData'

class LocalRecords {
  game = new LocalGameRecord()
  /** The defaults until `initUser`; after a logout the last role's, until the next login. */
  user = new LocalUserRecord()
  private storedGame?: StoredRecord<LocalGameRecord>
  private storedUser?: StoredRecord<LocalUserRecord>
  private roleId = ''

  init() {
    const isFirstStart = !Vault.has(GAME_KEY)
    if (isFirstStart) this.game = new LocalGameRecord()
    this.storedGame = new StoredRecord(GAME_KEY, this.game)
    if (isFirstStart) this.saveGame()
  }

  /** Loads the role's record and counts the login. */
  initUser(roleId: RoleId) {
    this.roleId = String(roleId)
    this.user = new LocalUserRecord()
    this.storedUser = new StoredRecord(`user${roleId}`, this.user)
    this.user.loginCount++
    this.saveUser()
  }

  saveGame() {
    this.storedGame?.save()
  }

  saveUser() {
    this.storedUser?.save()
  }

  /** True if anything changed: then call `saveUser`. */
  setRedPoint(type: RedPointType, value: boolean | Omit<StoredRedPoint, 'ty'> | RedPointsById) {
    let hasChanged = false
    for (const { id, rp, data } of listRedPoints(value)) {
      const entry = this.user.redPoint.find(entry => entry.ty === type && hasId(entry, id))
      if (entry?.rp === rp && entry.data === data) continue
      if (entry) Object.assign(entry, { rp, data })
      else this.user.redPoint.push({ ty: type, id, rp, data })
      hasChanged = true
    }
    return hasChanged
  }

  /** The record's own entries: a change to one is stored by `saveUser`. */
  getRedPoint(type: RedPointType) {
    return this.user.redPoint.filter(entry => entry.ty === type)
  }

  /** Removes one id or the whole channel. True if anything was there: then call `saveUser`. */
  delRedPoint(type: RedPointType, id?: RedPointId) {
    const { redPoint } = this.user
    const removed = this.getRedPoint(type).filter(entry => id === undefined || hasId(entry, id))
    for (const entry of removed) redPoint.splice(redPoint.indexOf(entry), 1)
    return removed.length > 0
  }

  getFriendChatMsgs(friendId: RoleId) {
    return this.chatWith(friendId).read()
  }

  /** Stored at once, like the two below; the last twenty are kept. */
  addFriendChatMsg(friendId: RoleId, message: Proto.Chat.ChatData) {
    this.chatWith(friendId).add(message)
  }

  /** Keeps the first twenty. */
  resetFriendChatMsgs(friendId: RoleId, messages: readonly Proto.Chat.ChatData[]) {
    this.chatWith(friendId).replace(messages)
  }

  removeFriendChatMsg(friendId: RoleId) {
    this.chatWith(friendId).replace([])
  }

  private chatWith(friendId: RoleId) {
    return new ChatHistory(friendId, this.roleId)
  }
}

const hasId = (entry: StoredRedPoint, id?: RedPointId) => String(entry.id ?? '') === String(id ?? '')

export const LocalData = new LocalRecords()
