/** The part of `CardData` that groups the copies of a card, and what follows from the best of them. */
import type { CardRank } from '../../../../rules/card.ts'
import { cardAttributes, highestStars, setBonus } from '../../../../rules/card.ts'
import type { Card } from '../cardDefine.ts'
import { cardTables } from '../cardTables.ts'
import { CardRecords } from './CardRecords.ts'

export class CardGroups extends CardRecords {
  /** Only the latest grouping, whoever made it: to read about all own cards, group them first. */
  private readonly _sameCardMap = new Map<number, Card[]>()

  override init() {
    super.init()
    this._sameCardMap.clear()
  }

  setSameCardMap(cards: readonly Card[]) {
    this._sameCardMap.clear()
    for (const card of cards) {
      const copies = this._sameCardMap.get(card.cardId)
      if (copies) copies.push(card)
      else this._sameCardMap.set(card.cardId, [card])
    }
  }

  getSameCardList(cardId: number) {
    return this._sameCardMap.get(cardId) ?? []
  }

  getSameCardKeys() {
    return [...this._sameCardMap.keys()]
  }

  getSameCardMaxCount() {
    return Math.max(0, ...[...this._sameCardMap.values()].map(copies => copies.length))
  }

  /** The highest star of each own card. Like all below, it leaves all own cards grouped. */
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
}
