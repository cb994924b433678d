/** The price of a building's next queue slot; nothing when it has them all. */
import type { BuildingRow } from '../../../tables/generated/Tables.ts'

export function nextSlotCost(row: BuildingRow, queueLimit: number) {
  return queueLimit < row.queue_limit ? row.queue_cost.find(({ slot }) => slot === queueLimit + 1) : undefined
}
