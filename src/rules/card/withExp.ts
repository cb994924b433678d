/** Where experience takes a card. A level needs more than its bar holds; at the star's limit the bar stays full. */
import type { CardRank, CardTables } from './CardTables.ts'
import { levelRow, starRow } from './cardRows.ts'

export function withExp(tables: CardTables, card: CardRank & { cardExp: number }, exp: number) {
  const limit = starRow(tables, card.cardId, card.cardStar).level_limit
  const bar = (level: number) => levelRow(tables, card.cardId, level).exp
  let { cardLv } = card
  let cardExp = card.cardExp + exp
  while (cardLv < limit && cardExp > bar(cardLv)) cardExp -= bar(cardLv++)
  return { cardLv, cardExp: Math.min(cardExp, bar(cardLv)) }
}
