/** A building as the place where a product is made at some moment: its row, its card, and what that card brings. */
import type { Player } from '../../game/Player.ts'
import { findBuilding, rowOf } from '../building/village.ts'
import { cardBonus } from '../card/cardBonus.ts'
import { cardInBuilding } from '../card/cards.ts'

export function workshopOf(player: Player, { buildId, productNo }: { buildId: number; productNo: number }, at: number) {
  const row = rowOf(findBuilding(player, buildId)!)
  const card = cardInBuilding(player, buildId, at)
  return { row, card, bonus: cardBonus(player, card, { kind: row.building, productNo }) }
}
