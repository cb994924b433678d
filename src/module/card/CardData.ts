/** The player's cards and every question about them, with the state of the drawing screens. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { AD_POOL, type CardRank, cardAttributes, highestStars, isBorrowed, setBonus } from '../../../rules/card.ts'
import { RedPointType, WinType } from '../../core/Define.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { TRUCK_YARD_ROW } from '../../map/build/buildDefine.ts'
import { BagData } from '../bag/BagData.ts'
import { type Card, CardState, CardType, DRAW_CARD_ITEM_ID, DrawType, PageType, SortType } from './cardDefine.ts'
import { cardTables, getCardConf, getCardNumsLimit, getCardRollConf, getCardSkills, isOfType } from './cardTables.ts'

class CardModel {
  /** The attribute that `sortBySkillList` orders by: that of the latest `getCardListByBuild`. */
  attrId: number = CardType.Trade
  curPage = PageType.Info
  /** True during the pause after a draw for an advertisement. */
  advDrawRefresh = false
  /** The day's featured pool. */
  todayCardUp = 3
  /** The pool that the draw window has chosen; 0 before its first visit. */
  curDrawType = 0
  isJumpAni = false
  /** The new cards of the last draw whose welcome is still to be shown. */
  newCardIdList: number[] = []
  /** All new cards of the last draw. Results are marked by this: when they show, the album may know the cards already. */
  firstGetIds: readonly number[] = []

  private readonly own = new Map<number, Card>()
  private readonly borrowed = new Map<number, Card>()
  private expRecords: Proto.Card.CardRecord[] = []
  /** Only the latest grouping, whoever made it: to read about all own cards, group them first. */
  private readonly copies = new Map<number, Card[]>()
  private freeCount = 0
  private hasFreeDraw = false
  private showsAdPoint = true

  init() {
    this.own.clear()
    this.borrowed.clear()
    this.copies.clear()
    this.newCardIdList = []
    this.firstGetIds = []
    this.expRecords = []
    this.todayCardUp = 3
    this.freeCount = 0
    this.hasFreeDraw = false
    this.showsAdPoint = true
    // The timer that would end the pause is gone after a logout.
    this.advDrawRefresh = false
  }

  // The cards, own and borrowed

  /** Replaces all cards. */
  updataCardData(cards: readonly Card[]) {
    this.own.clear()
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

  setExpRecordList(records: Proto.Card.CardRecord[]) {
    this.expRecords = records
  }

  getExpRecordList() {
    return this.expRecords
  }

  // At work

  getCardByBuildId(buildId: number) {
    return [...this.own.values(), ...this.borrowed.values()].find(card => card.buildId === buildId) ?? null
  }

  getCurBuildingSkills(buildId: number, triggerPoint?: number) {
    const card = this.getCardByBuildId(buildId)
    return card ? getCardSkills(card.cardId, card.cardStar, triggerPoint) : []
  }

  getCurBuildingSkillEffects(buildId: number, triggerPoint?: number) {
    return this.getCurBuildingSkills(buildId, triggerPoint).flatMap(skill => skill.effect)
  }

  /** The building id of the repaired truck station. */
  getTruckOnlyId() {
    return buildData.getBuildList().find(id => buildData.getBuildData(id)?.buildNo === TRUCK_YARD_ROW)
  }

  // The copies of a card, and what follows from the best of them

  setSameCardMap(cards: readonly Card[]) {
    this.copies.clear()
    for (const card of cards) {
      const copies = this.copies.get(card.cardId)
      if (copies) copies.push(card)
      else this.copies.set(card.cardId, [card])
    }
  }

  getSameCardList(cardId: number) {
    return this.copies.get(cardId) ?? []
  }

  getSameCardKeys() {
    return [...this.copies.keys()]
  }

  getSameCardMaxCount() {
    return Math.max(0, ...[...this.copies.values()].map(copies => copies.length))
  }

  /** The highest star of each own card. Like all that ask for it, it leaves all own cards grouped. */
  getOwnStars() {
    const cards = this.getCardList()
    this.setSameCardMap(cards)
    return highestStars(cards)
  }

  getMaxStarByCardId(cardId: number) {
    return this.getOwnStars().get(cardId) ?? 0
  }

  /** Trade, farming and making; zeros for an id that is not held. */
  getFinalAttrByCard(cardOrId: CardRank | number) {
    const card = typeof cardOrId === 'number' ? this.getCardData(cardOrId) : cardOrId
    return card ? cardAttributes(cardTables(), card, this.getOwnStars()) : [0, 0, 0]
  }

  getFetterAttrs(card: CardRank) {
    return setBonus(cardTables(), card, this.getOwnStars())
  }

  // Lists: the best copy of each card first, the spare ones behind

  getCardListByType(type: CardType, sort: SortType) {
    const cards = this.getCardList().filter(({ cardId }) => isOfType(cardId, type))
    return this.bestAndSpare(cards).flatMap(part => part.sort(ORDERS[sort]))
  }

  /** Who can be put to work. One copy at work rules out all copies, unless it is in the allowed state. */
  getCardListByBuild(skillIds: readonly number[], attrId: number, allowedState?: CardState) {
    this.attrId = attrId
    const [own, borrowed] = [this.getCardList(), this.getBorrowCardList()]
    const isBusy = ({ state }: Card) => (state ?? CardState.Free) !== CardState.Free && state !== allowedState
    const busy = new Set([...own, ...borrowed].filter(isBusy).map(card => card.cardId))
    const isAvailable = (card: Card) => !busy.has(card.cardId)
    return [
      ...borrowed.filter(isAvailable),
      ...this.bestAndSpare(own.filter(isAvailable)).flatMap(part => this.sortBySkillList(part, skillIds)),
    ]
  }

  /** Those with one of the skills first; each part by the attribute. */
  sortBySkillList(cards: readonly Card[], skillIds: readonly number[]) {
    const hasSkill = ({ cardId, cardStar }: Card) =>
      getCardSkills(cardId, cardStar).some(skill => skillIds.includes(skill.skill_id))
    return [cards.filter(hasSkill), cards.filter(card => !hasSkill(card))].flatMap(part => this.sortByAttribute(part))
  }

  /** Each value is worked out once, not in every comparison: a player may hold a thousand cards. */
  private sortByAttribute(cards: Card[]) {
    if (cards.length < 2) return cards
    const [tables, stars] = [cardTables(), this.getOwnStars()]
    return cards
      .map(card => ({ card, value: cardAttributes(tables, card, stars)[this.attrId - 1] ?? 0 }))
      .sort((a, b) => b.value - a.value)
      .map(({ card }) => card)
  }

  private bestAndSpare(cards: readonly Card[]) {
    this.setSameCardMap(cards)
    const groups = [...this.copies.values()].map(copies => copies.sort(sortByStarThenLv))
    return [groups.map(([best]) => best), groups.flatMap(copies => copies.slice(1))]
  }

  // Drawing

  setFreeCount(count: number) {
    this.freeCount = count
  }

  /** The draws for an advertisement that were used today. */
  getFreeCount() {
    return this.freeCount
  }

  hasRoomFor(count: number) {
    return this.getCardNums() + count <= getCardNumsLimit()
  }

  hasAdDrawsLeft() {
    return (getCardRollConf(AD_POOL)?.limit ?? 0) > this.freeCount
  }

  set freeCountRedPoint(isOn: boolean) {
    this.hasFreeDraw = isOn
    this.updateCardDrawRedPoint()
    this.updateAdvPedPoint()
  }

  get advRedPoint() {
    return this.showsAdPoint
  }

  set advRedPoint(isOn: boolean) {
    this.showsAdPoint = isOn
    this.updateAdvPedPoint()
  }

  /** Under an entry of its own, so that the channel counts it beside the advertisement's. */
  updateCardDrawRedPoint() {
    const canDraw = this.hasFreeDraw || BagData.getItemCountByItemNo(DRAW_CARD_ITEM_ID) > 0
    RedPointManager.update(RedPointType.CardDraw, canDraw, DrawType.Normal)
  }

  updateAdvPedPoint() {
    RedPointManager.update(RedPointType.CardDraw, this.hasAdDrawsLeft() && this.showsAdPoint, DrawType.Advert)
  }

  /** The cards of a draw that the album had never seen before it. */
  checkNewCard(firstGetIds: readonly number[]) {
    this.firstGetIds = firstGetIds
    this.newCardIdList = [...firstGetIds]
  }

  /** Welcomes a new card of a draw of ten, once. */
  showNewCardAni(cardId: number) {
    const index = this.newCardIdList.indexOf(cardId)
    if (index < 0) return false
    this.newCardIdList.splice(index, 1)
    UIManager.openWin(WinType.newCardAniWin, { cardId, isTen: true })
    return true
  }
}

const qualityOf = ({ cardId }: CardRank) => getCardConf(cardId)?.quality ?? 0
const byQuality = (a: CardRank, b: CardRank) => qualityOf(b) - qualityOf(a)
const byLevel = (a: CardRank, b: CardRank) => b.cardLv - a.cardLv
const byStar = (a: CardRank, b: CardRank) => b.cardStar - a.cardStar

export const sortByQuality = (a: CardRank, b: CardRank) => byQuality(a, b) || byLevel(a, b) || byStar(a, b)
export const sortByLv = (a: CardRank, b: CardRank) => byLevel(a, b) || byQuality(a, b) || byStar(a, b)
export const sortByStar = (a: CardRank, b: CardRank) => byStar(a, b) || byQuality(a, b) || byLevel(a, b)
export const sortByStarThenLv = (a: CardRank, b: CardRank) => byStar(a, b) || byLevel(a, b)

const ORDERS = { [SortType.Quality]: sortByQuality, [SortType.Level]: sortByLv, [SortType.StarLv]: sortByStar }

export const CardData = new CardModel()
