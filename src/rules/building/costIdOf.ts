/** Which `BuildingCost` row prices the step from a level row: each further time that it is made costs more. */
import type { BuildingRow } from '../../../tables/generated/Tables.ts'

/** `times` is how often work towards its `next_level` was begun. 0 for a row without prices. */
export function costIdOf({ cost }: Pick<BuildingRow, 'cost'>, times: number): number {
  return (cost.find(entry => entry.num > times) ?? cost.at(-1))?.cost ?? 0
}
