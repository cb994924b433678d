/** What traders can ask of a village: only goods that it can make from the seed up. */
import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import { villageProducts } from '../../../rules/production.ts'
import { BATCH } from '../../../tables/economy.ts'
import type { ProductRow } from '../../../tables/generated/Tables.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { buildingsOf, rowOf } from '../building/village.ts'

/** Item numbers. */
export function makeableGoods(player: Player): Set<number> {
  const products = ownProducts(player)
  const goods = new Set<number>()
  for (let before = -1; before < goods.size; ) {
    before = goods.size
    for (const { cost, products: made } of products) {
      if (cost.every(({ id }) => id === GOLD_ITEM_ID || goods.has(id))) goods.add(made[0].id)
    }
  }
  return goods
}

export const ownProducts = (player: Player): ProductRow[] =>
  villageProducts(tables.Product, buildingsOf(player).map(rowOf), player.role.record.level)

/** Those of the highest level reached that it can make; a village that lags behind gets those of an earlier level. */
export function askableRows<Row extends { level: number }>(
  rows: readonly Row[],
  houseLevel: number,
  canMake: (row: Row) => boolean,
): Row[] {
  const possible = rows.filter(row => row.level <= houseLevel && canMake(row))
  const highest = Math.max(...possible.map(row => row.level))
  return possible.filter(row => row.level === highest)
}

/** Rounds the pieces that an order asks for to whole jobs, at least one. */
export const wholeTens = (pieces: number) => Math.max(1, Math.round(pieces / BATCH)) * BATCH
