/** Reclaiming land: the states of an area, and what keeps a player from taking it. */
import type { AreaCostRow, InitAreaRow } from '../tables/generated/Tables.ts'
import type { Standing } from './building.ts'
import { GOLD_ITEM_ID } from './items.ts'

/** Why land can't be reclaimed yet, in the order of the tests. The numbers are also the codes of the refusal. */
export enum AreaLimitCode {
  none = 0,
  levelLimit = 1,
  goldLimit = 2,
  humanLimit = 3,
}

/** How far an area is. One that is still locked usually has no record at all. */
export enum AreaStatus {
  lock = 0,
  unlocking = 1,
  finish = 2,
}

/** Whether an area is on offer: nobody has touched it, and one of those that lead to it is reclaimed. */
export function canReclaim(
  area: Pick<InitAreaRow, 'id' | 'pre_click'>,
  recordOf: (areaId: number) => { status: number } | null | undefined,
): boolean {
  return !recordOf(area.id) && area.pre_click.some(areaId => recordOf(areaId)?.status === AreaStatus.finish)
}

/** What a player lacks for more land. `price` is the row whose id is the number of the player's area records. */
export function reclaimObstacle(
  price: AreaCostRow,
  standing: Pick<Standing, 'houseLevel' | 'freeWorkers' | 'count'>,
): AreaLimitCode {
  if (standing.houseLevel < price.level) return AreaLimitCode.levelLimit
  if (standing.count(GOLD_ITEM_ID) < price.cost) return AreaLimitCode.goldLimit
  if (standing.freeWorkers < price.human) return AreaLimitCode.humanLimit
  return AreaLimitCode.none
}
