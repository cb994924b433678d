/** The highest star among the copies of each card, by card id. */
import type { CardRank } from './CardTables.ts'

export function highestStars(cards: Iterable<CardRank>): Map<number, number> {
  const stars = new Map<number, number>()
  for (const { cardId, cardStar } of cards) if (cardStar > (stars.get(cardId) ?? 0)) stars.set(cardId, cardStar)
  return stars
}
