/** The very first order, which the guide walks through. Its goods cost nothing, so they never reach the storehouse. */
import { tables } from '../../../tables/tables.ts'
import type { Order } from './destinationsOf.ts'

export function guidedOrder(): Order {
  const [itemNo, itemNum, time, prizeNo, prizeNum] = tables.Global[60].param2
  return { id: 1, goods: [[itemNo, itemNum]], prize: [prizeNo, prizeNum], time }
}

export const isGuided = (order: Order) => order.goods[0][0] === tables.Global[60].param2[0]
