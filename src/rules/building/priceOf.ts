/** What the step from a level row costs a player now. */
import type { BuildingRow, Tables } from '../../../tables/generated/Tables.ts'
import { costIdOf } from './costIdOf.ts'
import type { Standing } from './Standing.ts'

export function priceOf(tables: Pick<Tables, 'BuildingCost'>, row: BuildingRow, { times }: Pick<Standing, 'times'>) {
  return tables.BuildingCost[costIdOf(row, times(row.next_level))]?.cost ?? []
}
