/** What a card gains from its set: the level is the lowest star among itself and the player's best own partners. */
import type { CardRank, CardTables } from './CardTables.ts'
import { setLevelId } from './cardRows.ts'

/** `ownStars` comes from `highestStars`. Null while a partner is missing. */
export function setBonus(tables: CardTables, card: CardRank, ownStars: ReadonlyMap<number, number>) {
  const set = Object.values(tables.CardPartner).find(row => row.card.includes(card.cardId))
  if (!set) return null
  const level = Math.min(...set.card.map(id => (id === card.cardId ? card.cardStar : (ownStars.get(id) ?? 0))))
  return tables.CardPartnerUpgrade[setLevelId(set.id, level)]?.attrs ?? null
}
