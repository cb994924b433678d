/** Whether an area is on offer: nobody has touched it, and one of those that lead to it is reclaimed. */
import type { InitAreaRow } from '../../../tables/generated/Tables.ts'
import { AreaStatus } from './AreaStatus.ts'

export function canReclaim(
  area: Pick<InitAreaRow, 'id' | 'pre_click'>,
  recordOf: (areaId: number) => { status: number } | null | undefined,
): boolean {
  return !recordOf(area.id) && area.pre_click.some(areaId => recordOf(areaId)?.status === AreaStatus.finish)
}
