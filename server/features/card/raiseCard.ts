/** The one way in which a card gains experience, by books or by work. */
import { isBorrowed, withExp } from '../../../rules/card.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import type { Card } from './cards.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** An own card has risen to `level`. */
    cardLevelled: { level: number }
  }
}

/** False when the card can take nothing in. */
export function raiseCard(player: Player, card: Card, exp: number): boolean {
  if (!tables.Card[card.cardId].upgrade) return false
  const { cardLv: before, cardExp } = card
  Object.assign(card, withExp(tables, card, exp))
  if (card.cardLv > before && !isBorrowed(card)) player.emit('cardLevelled', { level: card.cardLv })
  return card.cardLv > before || card.cardExp > cardExp
}
