/** New buildings, upgrades and repairs: each is paid for, takes its time, and ends when the player confirms it. */

import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import {
  type BuildObstacle,
  BuildQueueType,
  buildObstacle,
  priceOf,
  type UpgradeObstacle,
  upgradeObstacle,
  workSeconds,
} from '../../../rules/building.ts'
import { EXP_ITEM_ID } from '../../../rules/items.ts'
import { FREE_SLOTS } from '../../../rules/production.ts'
import { AccelerateType, adTypeOfWork } from '../../../rules/speedUp.ts'
import type { RefusalName } from '../../../tables/generated/Refusals.ts'
import { tables } from '../../../tables/tables.ts'
import type { Turn } from '../../game/Handlers.ts'
import { itemsOf } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { paySpeedUp } from '../../game/paySpeedUp.ts'
import { Refusal } from '../../Refusal.ts'
import { isProducing } from '../production/lines.ts'
import { fits } from './layout.ts'
import {
  type Building,
  findBuilding,
  isUnderWork,
  occupyWorkers,
  refreshCapacities,
  releaseWorkers,
  rowOf,
  standingOf,
  timeCutOf,
  villageOf,
  workAt,
} from './village.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** Kind and level are the new ones: a repaired ruin is of another kind than before. */
    buildingFinished: { buildId: number; kind: number; level: number }
  }
}

const CREATE_OBSTACLE: Partial<Record<BuildObstacle['reason'], RefusalName>> = {
  house: 'houseLevel',
  count: 'limit',
  workers: 'workers',
  money: 'cost',
  materials: 'cost',
  level: 'level',
}
const UPGRADE_OBSTACLE: Record<UpgradeObstacle['reason'], RefusalName> = {
  top: 'topLevel',
  workers: 'workers',
  level: 'level',
  noBuilding: 'otherBuildings',
  buildingLevel: 'otherBuildings',
  buildingCount: 'otherBuildings',
  money: 'money',
  materials: 'materials',
}

/** Begins a new building from the catalogue. */
export function createBuilding(player: Player, { buildNo, posX, posY, direction }: Proto.Building.C2G_BuildCreate) {
  const row = tables.Building[buildNo]
  const kind = tables.BuildingDesc[row?.building]
  if (!kind?.is_show || kind.building !== buildNo) throw new Refusal('noSuchBuilding')
  const obstacle = buildObstacle(tables, row, standingOf(player))
  if (obstacle) throw new Refusal(CREATE_OBSTACLE[obstacle.reason])

  const village = villageOf(player)
  const buildData = { buildId: ++village.lastBuildId, buildNo, posX, posY, direction, queueLimit: FREE_SLOTS }
  if (!fits(player, buildData)) throw new Refusal('noRoom')
  village.buildings.push(buildData)
  return { buildData, buildQueueData: beginWork(player, buildData) }
}

/** Begins an upgrade or a repair. The building stays on its row until the work is confirmed. */
export function upgradeBuilding(player: Player, { buildId }: Proto.Building.C2G_BuildLevelUp) {
  const buildData = findBuilding(player, buildId)
  if (!buildData) throw new Refusal('noBuilding')
  if (isUnderWork(player, buildId) || isProducing(player, buildId)) throw new Refusal('busy')
  const obstacle = upgradeObstacle(tables, rowOf(buildData), standingOf(player))
  if (obstacle) throw new Refusal(UPGRADE_OBSTACLE[obstacle.reason])
  return { buildData, buildQueueData: beginWork(player, buildData) }
}

/** Pays for the step from a building's row to its next, and sets the workers to it. The caller has asked the rules. */
export function beginWork(player: Player, building: Building): Proto.Building.BuildQueueData {
  const village = villageOf(player)
  const row = rowOf(building)
  const times = village.times[row.next_level] ?? 0
  player.take(itemsOf(priceOf(tables, row, { times: () => times })))
  occupyWorkers(player, row.human)

  // Counted now, so that a second building begun at once already pays the next price.
  village.times[row.next_level] = times + 1
  player.push(SCProtos.BuildUpdateTimes, { buildTimes: { buildNo: row.next_level, times: times + 1 } })

  const work = {
    buildId: building.buildId,
    queueType: row.level === 0 ? BuildQueueType.Building : BuildQueueType.Upgrading,
    startTime: player.now,
    endTime: player.now + workSeconds(row, timeCutOf(player)),
    accelerateTime: 0,
  }
  village.work.push(work)
  return work
}

/** Shortens a construction, an upgrade or a repair, for items, diamonds or an advertisement. */
export function speedUpWork(player: Turn, request: Proto.Building.C2G_BuildAccelerate) {
  const { buildData, work } = findWork(player, request.buildId)
  const secondsLeft = work.endTime - player.now
  if (secondsLeft <= 0) throw new Refusal('done')
  if (player.ad && player.ad.type !== adTypeOfWork(work.queueType)) throw new Refusal('wrongItem')
  const gained = paySpeedUp(player, request, { secondsLeft, subtype: AccelerateType.Building })
  work.endTime -= gained
  work.accelerateTime += gained
  return { buildData, buildQueueData: work }
}

/** Confirms a construction, an upgrade or a repair whose time is up: the building moves on to its next row. */
export function finishWork(player: Player, { buildId }: Proto.Building.C2G_BuildCreateOrLevelUpFinish) {
  const { buildData, work } = findWork(player, buildId)
  if (player.now < work.endTime) throw new Refusal('tooEarly')

  const village = villageOf(player)
  const step = rowOf(buildData)
  village.work = village.work.filter(each => each !== work)
  buildData.buildNo = step.next_level
  releaseWorkers(player, step.human)
  refreshCapacities(player)
  player.give([{ itemNo: EXP_ITEM_ID, itemNum: step.exp }])

  const { building: kind, level } = rowOf(buildData)
  player.emit('buildingFinished', { buildId, kind, level })
  return { buildData }
}

/** The building that a request names, and the work on it. */
export function findWork(player: Player, buildId: number) {
  const buildData = findBuilding(player, buildId)
  if (!buildData) throw new Refusal('noBuilding')
  const work = workAt(player, buildId)
  if (!work) throw new Refusal('noWork')
  return { buildData, work }
}
