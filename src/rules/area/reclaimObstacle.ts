/** What a player lacks for the next piece of land. */
import type { AreaCostRow } from '../../../tables/generated/Tables.ts'
import type { Standing } from '../building/Standing.ts'
import { GOLD_ITEM_ID } from '../itemIds.ts'
import { AreaLimitCode } from './AreaLimitCode.ts'

/** `price` is the row whose id is the number of the player's area records. */
export function reclaimObstacle(
  price: AreaCostRow,
  standing: Pick<Standing, 'houseLevel' | 'freeWorkers' | 'count'>,
): AreaLimitCode {
  if (standing.houseLevel < price.level) return AreaLimitCode.levelLimit
  if (standing.count(GOLD_ITEM_ID) < price.cost) return AreaLimitCode.goldLimit
  if (standing.freeWorkers < price.human) return AreaLimitCode.humanLimit
  return AreaLimitCode.none
}
