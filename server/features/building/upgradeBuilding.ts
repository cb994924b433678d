/** Begins an upgrade or a repair. The building stays on its row until the work is confirmed. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { type UpgradeObstacle, upgradeObstacle } from '../../../rules/building.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { isProducing } from '../production/isProducing.ts'
import { beginWork } from './beginWork.ts'
import { standingOf } from './standingOf.ts'
import { findBuilding, isUnderWork, rowOf } from './village.ts'

/**
 * Starts the next stage of work on a standing building. The building must exist and be idle, the
 * shared rules must find no obstacle, and only then does `beginWork` create the queue entry that
 * goes back with the building.
 */
const CODE = { noBuilding: 1, busy: 3 }
/**
 * The `Record` type demands a number for each reason the rules can give. Three different unmet
 * building conditions share 6.
 */
const CODE_OF: Record<UpgradeObstacle['reason'], number> = {
  top: 2,
  workers: 4,
  level: 5,
  noBuilding: 6,
  buildingLevel: 6,
  buildingCount: 6,
  money: 7,
  materials: 8,
}

export function upgradeBuilding(player: Player, { buildId }: Proto.Building.C2G_BuildLevelUp) {
  const buildData = findBuilding(player, buildId)
  if (!buildData) throw new Refusal(CODE.noBuilding)
  // Finished work that awaits confirmation still counts as busy, so it can't be begun twice.
  if (isUnderWork(player, buildId) || isProducing(player, buildId)) throw new Refusal(CODE.busy)
  // The rules name one obstacle or none, judged from the current row.
  const obstacle = upgradeObstacle(tables, rowOf(buildData), standingOf(player))
  if (obstacle) throw new Refusal(CODE_OF[obstacle.reason])
  return { buildData, buildQueueData: beginWork(player, buildData) }
}
