/** Whether the player's own cards reach a level of a set: every member at that star or higher. */
import type { CardPartnerRow } from '../../../tables/generated/Tables.ts'

/** `ownStars` comes from `highestStars`. */
export function reachesSetLevel(set: CardPartnerRow, level: number, ownStars: ReadonlyMap<number, number>): boolean {
  return set.card.every(cardId => (ownStars.get(cardId) ?? 0) >= level)
}
