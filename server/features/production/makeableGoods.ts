/** The goods that a village can make from the seed up: only these are ever asked of it. */
import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import type { Player } from '../../game/Player.ts'
import { villageProducts } from './villageProducts.ts'

/** Item numbers. */
export function makeableGoods(player: Player): Set<number> {
  const products = villageProducts(player)
  const goods = new Set<number>()
  for (let before = -1; before < goods.size; ) {
    before = goods.size
    for (const { cost, products: made } of products) {
      if (cost.every(({ id }) => id === GOLD_ITEM_ID || goods.has(id))) goods.add(made[0].id)
    }
  }
  return goods
}
