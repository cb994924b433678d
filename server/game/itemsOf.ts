/** Turns a reward or a cost of the tables into what `give`, `take` and the messages use. */
import type { Proto } from '../../proto/generated/Proto.ts'
import type { Amount } from '../../tables/table.ts'

export function itemsOf(amounts: readonly Amount[]): Proto.Common.Item[] {
  return amounts.map(({ id, num }) => ({ itemNo: id, itemNum: num }))
}
