/** What the rules for building and reclaiming need to know of a player. */
import type { BuildingRow } from '../../../tables/generated/Tables.ts'

export interface Standing {
  level: number
  houseLevel: number
  freeWorkers: number
  /** One for each building on the map, those under construction included. */
  rows: readonly BuildingRow[]
  /** One for each building in the store. */
  storedRows: readonly BuildingRow[]
  /** How often work towards this row was begun. */
  times(buildNo: number): number
  count(itemNo: number): number
}
