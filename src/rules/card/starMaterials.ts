/** Which cards the next star uses up. */
import type { CardRank, CardTables } from './CardTables.ts'
import { starRow } from './cardRows.ts'

export interface StarSlot {
  num: number
  fits(material: CardRank): boolean
}

const BEST_QUALITY = 5

/** Copies of the card itself, then other cards, of which the best quality is never asked for. No card fits two. */
export function starMaterials(tables: CardTables, { cardId, cardStar }: CardRank): StarSlot[] {
  const { same_cost, other_cost } = starRow(tables, cardId, cardStar)
  const slots = (costs: typeof same_cost, isWanted: (id: number) => boolean) =>
    costs.map(({ num, star }) => ({ num, fits: (card: CardRank) => card.cardStar === star && isWanted(card.cardId) }))
  return [
    ...slots(same_cost, id => id === cardId),
    ...slots(other_cost, id => id !== cardId && tables.Card[id].quality !== BEST_QUALITY),
  ]
}
