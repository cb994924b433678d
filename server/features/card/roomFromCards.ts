/** The part of the storehouse's room that the skills of own cards bring. */
import { storehouseShares } from '../../../rules/card.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { ownCardsOf } from './cards.ts'

export function roomFromCards(player: Player): number {
  return storehouseShares(tables, ownCardsOf(player)).reduce((sum, share) => sum + share.capcity, 0)
}
