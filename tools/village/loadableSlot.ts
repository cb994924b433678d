/** The first slot of an order, from 1, that can be loaded without paying diamonds; 0 for none. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { tables } from '../../tables/tables.ts'
import type { Sight } from './Sight.ts'

export function loadableSlot({ count }: Sight, slots: Proto.Truck.OrderItem[]) {
  // The timetables of the very first orders cost nothing.
  const isFree = (itemNo: number) => tables.Item[itemNo].diamond[1] === 0
  return 1 + slots.findIndex(({ state, itemNo, itemNum }) => !state && (count(itemNo) >= itemNum || isFree(itemNo)))
}
