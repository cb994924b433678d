/** The tiles that a kind of building covers along x and y. */
import type { BuildingDescRow } from '../../../../tables/generated/Tables.ts'
import { BuildDirection } from '../buildDefine.ts'

export function footprintSize({ width, length }: BuildingDescRow, direction: BuildDirection) {
  return direction === BuildDirection.flip ? { width: length, height: width } : { width, height: length }
}
