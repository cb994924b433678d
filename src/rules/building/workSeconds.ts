/** How long the construction, upgrade or repair that starts from a row takes, with the newcomers' bonus. */
import type { BuildingRow, Tables } from '../../../tables/generated/Tables.ts'
import { newcomerCut } from './newcomerCut.ts'

const WHOLE = 10000

/** `mainHouseNo` is the row on which the main house stands when the work begins. */
export function workSeconds(tables: Pick<Tables, 'MainHouse' | 'Buff'>, row: BuildingRow, mainHouseNo: number): number {
  const saved = newcomerCut(tables, mainHouseNo)
  return Math.ceil((row.time * (WHOLE - saved)) / WHOLE)
}
