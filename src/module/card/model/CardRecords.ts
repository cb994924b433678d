/** The part of `CardData` that holds the records, own and borrowed, as the very objects that the server sent. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { isBorrowed } from '../../../../rules/card.ts'
import { buildData } from '../../../map/build/buildData.ts'
import type { Card } from '../cardDefine.ts'
import { CardLookups } from './CardLookups.ts'

/**
 * Keeps the player's own cards and the borrowed ones in two maps by `onlyId`, and finds them by
 * id, as lists, or by the building they work in. The maps hold the card objects themselves, so a
 * change to a card fetched here shows wherever it is read. The card lists are new arrays, so
 * sorting or filtering one leaves the maps untouched.
 */
const TRUCK_STATION_ROW = 20110012

export class CardRecords extends CardLookups {
  private readonly own = new Map<number, Card>()
  private readonly borrowed = new Map<number, Card>()
  private expRecords: Proto.Card.CardRecord[] = []

  init() {
    this.own.clear()
    this.borrowed.clear()
  }

  /** Replaces the borrowed cards; own ones that the list lacks stay. */
  updataCardData(cards: readonly Card[]) {
    this.borrowed.clear()
    for (const card of cards) (isBorrowed(card) ? this.borrowed : this.own).set(card.onlyId, card)
  }

  addCard(card: Card) {
    this.own.set(card.onlyId, card)
  }

  deleteCardById(onlyId: number) {
    this.own.delete(onlyId)
  }

  setBorrowCard(card: Card) {
    this.borrowed.set(card.onlyId, card)
  }

  getBorrowCard(onlyId: number) {
    return this.borrowed.get(onlyId)
  }

  delectBorrowCard(onlyId: number) {
    this.borrowed.delete(onlyId)
  }

  /**
   * Looks among the borrowed cards first, so a borrowed card wins if both maps know the id.
   */
  getCardData(onlyId: number) {
    return this.borrowed.get(onlyId) ?? this.own.get(onlyId)
  }

  getCardIDs() {
    return [...this.own.keys()]
  }

  getCardList() {
    return [...this.own.values()]
  }

  getBorrowCardList() {
    return [...this.borrowed.values()]
  }

  getCardNums() {
    return this.own.size
  }

  getCardByBuildId(buildId: number) {
    // Own cards come before borrowed ones here, the reverse of `getCardData`; a building where
    // nobody works gives null.
    return [...this.own.values(), ...this.borrowed.values()].find(card => card.buildId === buildId) ?? null
  }

  getCurBuildingSkills(buildId: number, triggerPoint?: number) {
    const card = this.getCardByBuildId(buildId)
    // Without a `triggerPoint` all skills at the card's star are returned, and an empty building
    // gives an empty list.
    return card ? this.getCardSkills(card.cardId, card.cardStar, triggerPoint) : []
  }

  getCurBuildingSkillEffects(buildId: number, triggerPoint?: number) {
    return this.getCurBuildingSkills(buildId, triggerPoint).flatMap(skill => skill.effect)
  }

  /** The building id of the repaired truck station. */
  getTruckOnlyId() {
    return buildData.getBuildList().find(id => buildData.getBuildData(id)?.buildNo === TRUCK_STATION_ROW)
  }

  setExpRecordList(records: Proto.Card.CardRecord[]) {
    this.expRecords = records
  }

  getExpRecordList() {
    return this.expRecords
  }
}
