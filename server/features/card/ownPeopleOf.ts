/** The people on a player's own cards: rows of `People`. */
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { ownCardsOf } from './cards.ts'

export function ownPeopleOf(player: Player): Set<number> {
  return new Set(ownCardsOf(player).map(card => tables.Card[card.cardId].people))
}
