/** The part of `friendData` that holds other players: friends, applicants, blocked ones and candidates, as they came. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { CardLending } from './CardLending.ts'

/**
 * Holds other players in five maps by role id and moves them between the lists as friendships
 * change. The `reset...` methods empty a list before filling it, whereas the `update...` methods
 * add to what is there. Changes that can alter a red point call the abstract `updateRedPoint`,
 * which the subclass supplies. An accepted applicant passes through `change2Friend` from one list
 * to the other, and an invited candidate stays a candidate and is noted in `_hasInviteList` as
 * well.
 */
type Friend = Proto.Friend.FriendData
export type FriendChange = Pick<Friend, 'roleId'> & Partial<Friend>

export abstract class FriendLists extends CardLending {
  protected readonly _friendList = new Map<number, Friend>()
  private readonly _applyList = new Map<number, Friend>()
  private readonly _blackList = new Map<number, Friend>()
  private readonly _inviteList = new Map<number, Friend>()
  private readonly _hasInviteList = new Map<number, Friend>()

  abstract updateRedPoint(): void

  override init() {
    super.init()
    // A new list has to be added here too, or its players would survive the next `init`.
    const lists = [this._friendList, this._applyList, this._blackList, this._inviteList, this._hasInviteList]
    for (const list of lists) list.clear()
  }

  resetFriendData(list: readonly Friend[]) {
    // Without this, friends missing from the new list would stay, since the update only adds and
    // merges.
    this._friendList.clear()
    this.updateFriendData(list)
  }

  /** A known friend keeps the fields that the change leaves out. */
  updateFriendData(list: readonly FriendChange[]) {
    for (const change of list) {
      const known = this._friendList.get(change.roleId)
      // The known object is changed in place, so whoever holds it sees the new values. Only null
      // and undefined are dropped; 0, false and empty strings are copied. A change of { roleId: 7,
      // lastOnline: 0, nickName: undefined } sets friend 7 online and keeps the name.
      if (known) Object.assign(known, Object.fromEntries(Object.entries(change).filter(([, value]) => value != null)))
      else this._friendList.set(change.roleId, change as Friend)
    }
    this.updateRedPoint()
  }

  resetApplyData(list: readonly Friend[]) {
    this._applyList.clear()
    this.updateApplyData(list)
  }

  updateApplyData(list: readonly Friend[]) {
    for (const record of list) this._applyList.set(record.roleId, record)
    this.updateRedPoint()
  }

  resetBlackData(list: readonly Friend[]) {
    this._blackList.clear()
    for (const record of list) this.change2Black(record)
  }

  resetInviteList(list: readonly Friend[]) {
    this._inviteList.clear()
    // The notes of who was invited belong to the former candidates, so fresh ones start without
    // any.
    this._hasInviteList.clear()
    for (const record of list) this._inviteList.set(record.roleId, record)
  }

  getFriendIDs() {
    // A copy in order of arrival: the caller may sort it or delete friends while walking through
    // it.
    return [...this._friendList.keys()]
  }

  getApplyIDs() {
    return [...this._applyList.keys()]
  }

  getBlackIDs() {
    return [...this._blackList.keys()]
  }

  getInviteIDs() {
    return [...this._inviteList.keys()]
  }

  getFriendDataByID(id: number) {
    return this._friendList.get(id)
  }

  getApplyDataByID(id: number) {
    return this._applyList.get(id)
  }

  getBlackDataByID(id: number) {
    return this._blackList.get(id)
  }

  getInviteDataByID(id: number) {
    return this._inviteList.get(id)
  }

  isFriend(id: number) {
    return this._friendList.has(id)
  }

  isInBlackList(id: number) {
    return this._blackList.has(id)
  }

  delApplyDataByID(id: number) {
    this._applyList.delete(id)
    this.updateRedPoint()
  }

  delFriendDataByID(id: number) {
    this._friendList.delete(id)
  }

  delBlackDataByID(id: number) {
    this._blackList.delete(id)
  }

  inviteAddFriend(id: number) {
    const candidate = this._inviteList.get(id)
    // Someone who is no current candidate is not noted, and `hasInvite` stays false for that id.
    if (candidate) this._hasInviteList.set(id, candidate)
  }

  hasInvite(id: number) {
    return this._hasInviteList.has(id)
  }

  change2Friend(id: number) {
    const applicant = this._applyList.get(id)
    // The record is taken over before the application is deleted, as it is the source of the
    // friend's data. An id without an application adds no friend, but the deletion and the red
    // point update still run.
    if (applicant) this.updateFriendData([applicant])
    this.delApplyDataByID(id)
  }

  /** Whether a friendship ends with it is the server's to say. */
  change2Black(record?: Friend | null) {
    if (record) this._blackList.set(record.roleId, record)
  }

  isOnline(record?: Pick<Friend, 'lastOnline'> | null) {
    // `lastOnline` serves two purposes: 0 or less means online now, a positive value is the time
    // the player was last seen. No record counts as offline.
    return !!record && record.lastOnline <= 0
  }

  isFriendOnline(id: number) {
    return this.isOnline(this._friendList.get(id))
  }
}
