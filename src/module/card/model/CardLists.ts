/** The part of `CardData` that orders cards for the lists: the best copy of each first, the spare ones behind. */
import type { CardRank } from '../../../../rules/card.ts'
import { cardAttributes } from '../../../../rules/card.ts'
import { type Card, CardState, CardType, SortType } from '../cardDefine.ts'
import { cardTables } from '../cardTables.ts'
import { CardGroups } from './CardGroups.ts'

const qualityOf = ({ cardId }: CardRank) => cardTables().Card[cardId]?.quality ?? 0
const byQuality = (a: CardRank, b: CardRank) => qualityOf(b) - qualityOf(a)
const byLevel = (a: CardRank, b: CardRank) => b.cardLv - a.cardLv
const byStar = (a: CardRank, b: CardRank) => b.cardStar - a.cardStar

export class CardLists extends CardGroups {
  /** The attribute that `sortBySkillList` orders by: that of the latest `getCardListByBuild`. */
  attrId: number = CardType.Trade

  readonly sortByQuality = (a: CardRank, b: CardRank) => byQuality(a, b) || byLevel(a, b) || byStar(a, b)
  readonly sortByLv = (a: CardRank, b: CardRank) => byLevel(a, b) || byQuality(a, b) || byStar(a, b)
  readonly sortByStar = (a: CardRank, b: CardRank) => byStar(a, b) || byQuality(a, b) || byLevel(a, b)
  readonly sortByStarThenLv = (a: CardRank, b: CardRank) => byStar(a, b) || byLevel(a, b)

  getCardListByType(type: CardType, sort: SortType) {
    const cards = this.getCardList().filter(
      ({ cardId }) => type === CardType.All || this.getCardConf(cardId)?.type === type,
    )
    return this.bestAndSpare(cards).flatMap(part => part.sort(this.orderOf(sort)))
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
      this.getCardSkills(cardId, cardStar).some(skill => skillIds.includes(skill.skill_id))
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

  private orderOf(sort: SortType) {
    if (sort === SortType.Quality) return this.sortByQuality
    return sort === SortType.Level ? this.sortByLv : this.sortByStar
  }

  private bestAndSpare(cards: readonly Card[]) {
    this.setSameCardMap(cards)
    const groups = this.getSameCardKeys().map(cardId => this.getSameCardList(cardId).sort(this.sortByStarThenLv))
    return [groups.map(([best]) => best), groups.flatMap(copies => copies.slice(1))]
  }
}
