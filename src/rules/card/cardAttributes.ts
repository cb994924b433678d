/** A card's trade, farming and making values: level, star and set together. */
import type { CardRank, CardTables } from './CardTables.ts'
import { levelRow, starRow } from './cardRows.ts'
import { setBonus } from './setBonus.ts'

/** A value of v raises what it applies to by v / 2000. */
export const ATTRIBUTE_UNIT = 2000

/** `ownStars` comes from `highestStars`. Attribute number n is element n - 1. */
export function cardAttributes(tables: CardTables, card: CardRank, ownStars: ReadonlyMap<number, number>): number[] {
  const ofLevel = levelRow(tables, card.cardId, card.cardLv)?.attrs
  const ofStar = starRow(tables, card.cardId, card.cardStar)?.attrs
  const values = [0, 1, 2].map(i => (ofLevel?.[i] ?? 0) + (ofStar?.[i] ?? 0))
  for (const { attr, value } of setBonus(tables, card, ownStars) ?? []) values[attr - 1] += value
  return values
}
