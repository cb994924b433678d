/** How many more goods fit into a player's storehouse now, with both extensions. `give` doesn't ask: its caller does. */
import { ItemPackType, storehouseCapacity } from '../../rules/items.ts'
import { tables } from '../../tables/tables.ts'
import type { Player } from './Player.ts'

const [, TEMPORARY_SLOTS] = tables.Global[55].param2

export function freeRoom({ role: { record }, stacks, now }: Player): number {
  // Not from `tmpBankNum`, which misses what the storehouse has gained since.
  const room = storehouseCapacity(tables.Global, record) + (now < record.tmpBankTime ? TEMPORARY_SLOTS : 0)
  const used = stacks(ItemPackType.Storehouse).reduce((sum, stack) => sum + stack.itemNum, 0)
  return Math.max(0, room - used)
}
