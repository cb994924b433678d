/** The player's circle: other players, the day's coins and likes, lent cards, and the red points of it all. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { LENDING_PLACES, ROBOT_ROLE_ID } from '../../../rules/friend.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { CardData } from '../card/CardData.ts'
import { getTemplateCardList } from '../card/cardTables.ts'
import { FriendMark, FriendTabIndex } from './FriendDefine.ts'

/**
 * Holds the state that the friend windows draw from, mostly in maps keyed by player, place or card
 * kind, and derives the red points from it. Methods that replace a list clear the map and fill it
 * again; the ID getters return new arrays, so callers can keep them while the maps change.
 * Friends, applicants and the count of collected coins feed updateRedPoint, while the lending mark
 * has its own update. Apart from changes to single offers, events are left to the caller.
 */
type Friend = Proto.Friend.FriendData
/**
 * A change has to name its player; any other field may be absent.
 */
export type FriendChange = Pick<Friend, 'roleId'> & Partial<Friend>

/** With fewer cards nobody is urged to lend. */
const CARDS_TO_SPARE = 10

class FriendModel {
  /**
   * Maps keep the order of insertion, which is also the order in which IDs are handed out and rows
   * are drawn.
   */
  private readonly friends = new Map<number, Friend>()
  private readonly applicants = new Map<number, Friend>()
  private readonly blocked = new Map<number, Friend>()
  private readonly candidates = new Map<number, Friend>()
  /** The candidates who have been asked. */
  private readonly invited = new Set<number>()
  private giveCount = 0
  private getCount = 0
  private liked: number[] = []
  private shareIds: number[] = []
  /** The player's own offers, by lending place. */
  private readonly offers = new Map<number, Proto.Friend.FriendCardData>()
  /** The friends' offers, by card kind. */
  private readonly friendsOffers = new Map<number, Proto.Friend.TargetCardData[]>()
  /** By the lent card's `onlyId`. */
  private readonly loans = new Map<number, Proto.Friend.RecordData>()

  init() {
    const { friends, applicants, blocked, candidates, invited, offers, friendsOffers, loans } = this
    // Maps and the sets among these share clear(), so one loop does for both.
    for (const list of [friends, applicants, blocked, candidates, invited, offers, friendsOffers, loans]) list.clear()
    this.liked = []
  }

  // Friends

  get maxFriendNum() {
    return setting('mostFriends')
  }

  resetFriendData(list: readonly Friend[]) {
    this.friends.clear()
    // With the map empty, the records go in as new friends, and the red points are worked out once
    // at the end.
    this.updateFriendData(list)
  }

  /** A known friend keeps the fields that the change leaves out. A new one need not be asked any more. */
  updateFriendData(list: readonly FriendChange[]) {
    for (const change of list) {
      const known = this.friends.get(change.roleId)
      if (known) {
        // Only null and undefined are left out here; 0, false and an empty text do overwrite. A
        // change with intimacy 0 and no icon thus sets the intimacy and keeps the icon. The record
        // is altered in place, so references to it see the new values.
        Object.assign(known, Object.fromEntries(Object.entries(change).filter(([, value]) => value != null)))
      } else {
        this.friends.set(change.roleId, change as Friend)
        this.candidates.delete(change.roleId)
      }
    }
    this.updateRedPoint()
  }

  getFriendIDs() {
    return [...this.friends.keys()]
  }

  getFriendDataByID(id: number) {
    return this.friends.get(id)
  }

  isFriend(id: number) {
    return this.friends.has(id)
  }

  isOnline(record?: Pick<Friend, 'lastOnline'> | null) {
    // A value of 0 or less means online. Without a record the answer is false.
    return !!record && record.lastOnline <= 0
  }

  isFriendOnline(id: number) {
    return this.isOnline(this.friends.get(id))
  }

  /** The coins that waited are gone, and their red point with them; and nothing of his can be borrowed any more. */
  delFriendDataByID(id: number) {
    this.friends.delete(id)
    // Flattens the offers into a new array before the map is cleared, then groups the rest again.
    // If friends 1 and 2 offer a kind and 1 leaves, the offer of 2 remains; a kind without offers
    // loses its key, which is what getBorrowCardList tests.
    this.updateTargetCardList([...this.friendsOffers.values()].flat().filter(offer => offer.roleId !== id))
    this.updateRedPoint()
  }

  // Applicants

  resetApplyData(list: readonly Friend[]) {
    this.applicants.clear()
    this.updateApplyData(list)
  }

  updateApplyData(list: readonly Friend[]) {
    // A second application from the same player replaces the record instead of adding a row.
    for (const record of list) this.applicants.set(record.roleId, record)
    this.updateRedPoint()
  }

  getApplyIDs() {
    return [...this.applicants.keys()]
  }

  getApplyDataByID(id: number) {
    return this.applicants.get(id)
  }

  change2Friend(id: number) {
    const applicant = this.applicants.get(id)
    // An unknown ID adds no friend, for there is no record to add. The deletion below still runs
    // and has no effect on the map.
    if (applicant) this.updateFriendData([applicant])
    this.delApplyDataByID(id)
  }

  delApplyDataByID(id: number) {
    this.applicants.delete(id)
    this.updateRedPoint()
  }

  // The black list

  resetBlackData(list: readonly Friend[]) {
    this.blocked.clear()
    for (const record of list) this.change2Black(record)
  }

  /** Whether a friendship ends with it is the server's to say. */
  change2Black(record?: Friend | null) {
    // Does not touch the friends. Leaves the black list alone too when the reply had no record.
    if (record) this.blocked.set(record.roleId, record)
  }

  getBlackIDs() {
    return [...this.blocked.keys()]
  }

  getBlackDataByID(id: number) {
    return this.blocked.get(id)
  }

  isInBlackList(id: number) {
    return this.blocked.has(id)
  }

  delBlackDataByID(id: number) {
    this.blocked.delete(id)
  }

  // Candidates

  /** Seconds between two batches of candidates. */
  get changeCDLenght() {
    return setting('friendCandidatesPause')
  }

  resetInviteList(list: readonly Friend[]) {
    this.candidates.clear()
    // The marks belong to one batch, so they go together with its candidates.
    this.invited.clear()
    for (const record of list) this.candidates.set(record.roleId, record)
  }

  getInviteIDs() {
    return [...this.candidates.keys()]
  }

  getInviteDataByID(id: number) {
    return this.candidates.get(id)
  }

  inviteAddFriend(id: number) {
    // Players outside the current batch are not marked, so hasInvite stays false for them.
    if (this.candidates.has(id)) this.invited.add(id)
  }

  hasInvite(id: number) {
    return this.invited.has(id)
  }

  // The robot's village

  get RobotHeadIcon() {
    return setting('robotHead')
  }

  getRobotIDs() {
    return [ROBOT_ROLE_ID]
  }

  isRobot(id: number) {
    return id === ROBOT_ROLE_ID
  }

  // Coins, presents and likes

  get intimacyItemNos() {
    return setting('friendPresents')
  }

  updateIntimacyGiveCount(count: number) {
    this.giveCount = count
  }

  updateIntimacyGetCount(count: number) {
    this.getCount = count
  }

  isLimitCoinGive() {
    // The setting is a pair, collecting first and giving second. With [20, 30], for example,
    // giving ends when the count reaches 30 and collecting when it reaches 20.
    const [, most] = setting('coinGiftsADay')
    return this.giveCount >= most
  }

  isLimitCoinGet() {
    const [most] = setting('coinGiftsADay')
    return this.getCount >= most
  }

  resetLikeList(list: readonly number[]) {
    this.liked = [...list]
  }

  addLikeList(id: number) {
    this.liked.push(id)
  }

  canGiveLike(id: number) {
    return !this.liked.includes(id)
  }

  // Whom to share with

  initShareFriendList() {
    this.shareIds = []
  }

  setShareFriendList(selected: boolean, id: number) {
    // Ticking twice adds the ID once, and unticking an absent one changes nothing, so repeated
    // calls from a redrawn row do no harm.
    if (!selected) this.shareIds = this.shareIds.filter(each => each !== id)
    else if (!this.shareIds.includes(id)) this.shareIds.push(id)
    Log.log('shareFriendIdList', this.shareIds)
  }

  getShareFriendList() {
    // Filters on reading, so a ticked friend who has since been removed is not returned.
    return this.shareIds.filter(id => this.isFriend(id))
  }

  // Lent and borrowed cards

  updateFriendCardList(list: readonly Proto.Friend.FriendCardData[]) {
    this.offers.clear()
    for (const offer of list) this.offers.set(offer.pos, offer)
    this.updateFriendCardRedPoint()
  }

  getFriendCardByPos(pos: number) {
    return this.offers.get(pos)
  }

  getLendCardCount() {
    return this.offers.size
  }

  setFriendCard(offer: Proto.Friend.FriendCardData) {
    // Keyed by place: an offer for a place already taken replaces the one there.
    this.offers.set(offer.pos, offer)
    EventManager.sendEvent(EventType.UpdateFriendCard)
    this.updateFriendCardRedPoint()
  }

  deleteFriendCard(onlyId: number) {
    const offer = this.offerOf(onlyId)
    if (offer) {
      this.offers.delete(offer.pos)
      EventManager.sendEvent(EventType.UpdateFriendCard)
    }
    // Runs even if no such offer was found; the event, by contrast, is sent only after a real
    // change.
    this.updateFriendCardRedPoint()
  }

  checkIsLendByOnlyId(onlyId: number) {
    return this.offerOf(onlyId) !== undefined
  }

  checkIsBorrowByCardId(cardId: number) {
    return CardData.getBorrowCardList().some(card => card.cardId === cardId)
  }

  updateTargetCardList(list: readonly Proto.Friend.TargetCardData[]) {
    this.friendsOffers.clear()
    for (const offer of list) {
      // Adds the offer to those already grouped under its kind, so two friends offering kind 5
      // give one key with a list of two.
      this.friendsOffers.set(offer.cardId, [...(this.getTargetCardList(offer.cardId) ?? []), offer])
    }
  }

  getTargetCardList(cardId: number) {
    return this.friendsOffers.get(cardId)
  }

  updateLendCardRecord(list: readonly Proto.Friend.RecordData[]) {
    this.loans.clear()
    // A later record for the same key replaces the earlier one, so a card appears once in the
    // list.
    for (const record of list) this.loans.set(record.cardId, record)
  }

  getLendCardRecordList() {
    return [...this.loans.values()]
  }

  /** Every kind of card, those that a friend offers first. */
  getBorrowCardList() {
    return getTemplateCardList()
      .map(card => ({ canBorrow: this.friendsOffers.has(card.id), card }))
      .sort((a, b) => Number(b.canBorrow) - Number(a.canBorrow))
  }

  // Red points

  updateFriendCardRedPoint() {
    // Urges the player to lend only if a place is free and the number of cards has reached the
    // threshold; with 9 cards there is no mark, with 10 there is.
    const couldLend = this.getLendCardCount() < LENDING_PLACES && CardData.getCardNums() >= CARDS_TO_SPARE
    RedPointManager.update(RedPointType.Friend, couldLend, FriendMark.lend)
  }

  updateRedPoint() {
    const { Friend } = RedPointType
    // Once the day's collecting is used up, waiting coins no longer count, though the friends
    // still hold them.
    const givers = this.isLimitCoinGet() ? [] : this.friendsWithCoins()
    const marked = [...this.getApplyIDs(), ...givers]
    // The reset below wipes the lending mark, which this method does not work out itself, so its
    // state is read first and put back afterwards.
    const couldLend = RedPointManager.getRedPoint(Friend, FriendMark.lend) > 0
    RedPointManager.reset(Friend)
    RedPointManager.setRedPoint(Friend, couldLend, FriendMark.lend)
    RedPointManager.setGroup(Friend, FriendTabIndex.friend, marked)
    // A player who stands in both lists gives a single key here, because equal keys fall together.
    RedPointManager.update(Friend, Object.fromEntries(marked.map(id => [id, true])))
    RedPointManager.update(Friend, givers.length > 0, FriendMark.collectAll)
  }

  private friendsWithCoins() {
    // A record without intimacyCoin counts as having 0 coins.
    return [...this.friends.values()].filter(each => (each.intimacyCoin?.value ?? 0) > 0).map(each => each.roleId)
  }

  private offerOf(onlyId: number) {
    // Offers are keyed by place, so finding one by its card means searching the values. The result
    // is undefined if the card is not on offer.
    return [...this.offers.values()].find(offer => offer.onlyId === onlyId)
  }
}

export const friendData = new FriendModel()
