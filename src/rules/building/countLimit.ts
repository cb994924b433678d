/** How many buildings of a kind a player may own, on the map and in the store together. */
import type { BuildingRow } from '../../../tables/generated/Tables.ts'

/** From the kind's first row; 0 where the table names no limit. */
export function countLimit({ limit }: Pick<BuildingRow, 'limit'>, houseLevel: number): number {
  return limit.findLast(entry => entry.level <= houseLevel)?.limit ?? 0
}
