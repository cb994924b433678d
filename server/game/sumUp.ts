/** Joins the entries of the same item, and leaves out those with no pieces. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { Item } from '../../tables/data/items.ts'
import { Refusal } from '../Refusal.ts'
import type { Items } from './Inventory.ts'

/** Lists may come straight from a request, so one that makes no sense is refused rather than logged. */
export function sumUp(items: Items): Proto.Common.Item[] {
  const sums = new Map<number, number>()
  for (const { itemNo, itemNum } of items) {
    if (!Object.hasOwn(Item, itemNo) || !Number.isSafeInteger(itemNum) || itemNum < 0) throw new Refusal()
    if (itemNum > 0) sums.set(itemNo, (sums.get(itemNo) ?? 0) + itemNum)
  }
  return [...sums].map(([itemNo, itemNum]) => ({ itemNo, itemNum }))
}
