/** The products that the buildings on a player's map offer, each once. */
import { offeredProducts } from '../../../rules/production.ts'
import type { ProductRow } from '../../../tables/generated/Tables.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { buildingsOf } from '../building/village.ts'

export function villageProducts(player: Player): ProductRow[] {
  const rows = new Set(buildingsOf(player).map(({ buildNo }) => tables.Building[buildNo]))
  return [...new Set([...rows].flatMap(row => offeredProducts(tables.Product, row, player.role.record.level)))]
}
