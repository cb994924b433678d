/** Lists of items, and the room for them. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { ItemPackType, storehouseCapacity } from '../../rules/items.ts'
import { Item } from '../../tables/data/items.ts'
import { setting } from '../../tables/setting.ts'
import type { Amount } from '../../tables/table.ts'
import { tables } from '../../tables/tables.ts'
import { Refusal } from '../Refusal.ts'
import type { Items } from './Inventory.ts'
import type { Player } from './Player.ts'

const [, TEMPORARY_SLOTS] = setting('storehouseAdExtension')

/** Turns a reward or a cost of the tables into what `give`, `take` and the messages use. */
export function itemsOf(amounts: readonly Amount[]): Proto.Common.Item[] {
  return amounts.map(({ id, num }) => ({ itemNo: id, itemNum: num }))
}

/** Lists may come straight from a request, so one that makes no sense is refused rather than logged. */
export function sumUp(items: Items): Proto.Common.Item[] {
  const sums = new Map<number, number>()
  for (const { itemNo, itemNum } of items) {
    if (!Object.hasOwn(Item, itemNo) || !Number.isSafeInteger(itemNum) || itemNum < 0) throw new Refusal()
    if (itemNum > 0) sums.set(itemNo, (sums.get(itemNo) ?? 0) + itemNum)
  }
  return [...sums].map(([itemNo, itemNum]) => ({ itemNo, itemNum }))
}

/** How many more goods fit into a player's storehouse now, with both extensions. `give` doesn't ask: its caller does. */
export function freeRoom({ role: { record }, stacks, now }: Player): number {
  // Not from `tmpBankNum`, which misses what the storehouse has gained since.
  const room = storehouseCapacity(tables.Global, record) + (now < record.tmpBankTime ? TEMPORARY_SLOTS : 0)
  const used = stacks(ItemPackType.Storehouse).reduce((sum, stack) => sum + stack.itemNum, 0)
  return Math.max(0, room - used)
}
