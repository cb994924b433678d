/** The part of `friendData` that knows which cards the player offers, which the friends offer, and who has borrowed. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { LENDING_PLACES } from '../../../../rules/friend.ts'
import { EventType, RedPointType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { RedPointManager } from '../../../core/RedPointManager.ts'
import { CardData } from '../../card/CardData.ts'
import { getTemplateCardList } from '../../card/cardTables.ts'
import { FriendMark } from './FriendMark.ts'

/** With fewer cards nobody is urged to lend. */
const CARDS_TO_SPARE = 10

/**
 * Keeps three maps filled from lists: the player's own offers by place, the friends' offers by
 * kind, and the lending record by card. The `update...` methods for lists replace the former
 * content, while `setFriendCard` and `deleteFriendCard` change one offer and announce it with an
 * event. Whatever changes the own offers ends by working out the lending red point again, because
 * it depends on how many places are taken. Borrowed cards are not held here but asked of
 * `CardData`.
 */
export class CardLending {
  /** By lending place. */
  private readonly _friendCardList = new Map<number, Proto.Friend.FriendCardData>()
  /** By card kind. */
  private readonly _targetCardList = new Map<number, Proto.Friend.TargetCardData[]>()
  /** By the lent card's `onlyId`. */
  private readonly _lendCardRecord = new Map<number, Proto.Friend.RecordData>()

  init() {
    this._friendCardList.clear()
    this._targetCardList.clear()
    this._lendCardRecord.clear()
  }

  updateFriendCardList(list: readonly Proto.Friend.FriendCardData[]) {
    this._friendCardList.clear()
    for (const offer of list) this._friendCardList.set(offer.pos, offer)
    this.updateFriendCardRedPoint()
  }

  getFriendCardByPos(pos: number) {
    return this._friendCardList.get(pos)
  }

  getLendCardCount() {
    return this._friendCardList.size
  }

  setFriendCard(offer: Proto.Friend.FriendCardData) {
    // An offer for a place already taken replaces the one there, so the number of entries stays
    // the number of places in use.
    this._friendCardList.set(offer.pos, offer)
    EventManager.sendEvent(EventType.UpdateFriendCard)
    this.updateFriendCardRedPoint()
  }

  deleteFriendCard(onlyId: number) {
    // The map is keyed by place, so the offer has to be found by its card first. An unknown card
    // sends no event.
    const offer = this.offerOf(onlyId)
    if (offer) {
      this._friendCardList.delete(offer.pos)
      EventManager.sendEvent(EventType.UpdateFriendCard)
    }
    this.updateFriendCardRedPoint()
  }

  checkIsLendByOnlyId(onlyId: number) {
    return this.offerOf(onlyId) !== undefined
  }

  checkIsBorrowByCardId(cardId: number) {
    // Compares kinds, not single cards: one borrowed card of a kind is enough.
    return CardData.getBorrowCardList().some(card => card.cardId === cardId)
  }

  updateTargetCardList(list: readonly Proto.Friend.TargetCardData[]) {
    this._targetCardList.clear()
    for (const offer of list) {
      // Groups the offers by kind in the order they came: kinds 7, 9, 7 give two offers under 7
      // and one under 9. A kind without offers has no entry, which `getBorrowCardList` uses as its
      // test.
      this._targetCardList.set(offer.cardId, [...(this.getTargetCardList(offer.cardId) ?? []), offer])
    }
  }

  getTargetCardList(cardId: number) {
    return this._targetCardList.get(cardId)
  }

  updateLendCardRecord(list: readonly Proto.Friend.RecordData[]) {
    this._lendCardRecord.clear()
    // Two records of the same card leave the later one.
    for (const record of list) this._lendCardRecord.set(record.cardId, record)
  }

  getLendCardRecordList() {
    return [...this._lendCardRecord.values()]
  }

  updateFriendCardRedPoint() {
    // Both conditions must hold: with a free place, 10 cards light the mark and 9 do not; with all
    // places taken it stays dark however many cards there are.
    const couldLend = this.getLendCardCount() < LENDING_PLACES && CardData.getCardNums() >= CARDS_TO_SPARE
    RedPointManager.update(RedPointType.Friend, couldLend, FriendMark.lend)
  }

  /** Every kind of card, those that a friend offers first. */
  getBorrowCardList() {
    // `map` builds a new array, so sorting leaves the table's list as it is. The sort is stable,
    // and within both groups the kinds keep the table's order.
    return getTemplateCardList()
      .map(card => ({ canBorrow: this._targetCardList.has(card.id), card }))
      .sort((a, b) => Number(b.canBorrow) - Number(a.canBorrow))
  }

  private offerOf(onlyId: number) {
    return [...this._friendCardList.values()].find(offer => offer.onlyId === onlyId)
  }
}
