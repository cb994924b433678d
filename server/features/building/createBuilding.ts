/** Begins a new building from the catalogue. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { type BuildObstacle, buildObstacle } from '../../../rules/building.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { beginWork } from './beginWork.ts'
import { fits } from './fits.ts'
import { standingOf } from './standingOf.ts'
import { villageOf } from './village.ts'

/**
 * Checks a request against the catalogue, the building rules and the map, in that order, then adds
 * the building and starts its work. Payment happens in beginWork, after the place has been
 * accepted.
 */
const CODE = { unknown: 1, place: 6 }
const CODE_OF: Partial<Record<BuildObstacle['reason'], number>> = {
  house: 2,
  count: 3,
  workers: 4,
  money: 5,
  materials: 5,
  level: 7,
}
const FREE_SLOTS = 2

export function createBuilding(player: Player, { buildNo, posX, posY, direction }: Proto.Building.C2G_BuildCreate) {
  const row = tables.Building[buildNo]
  const kind = tables.BuildingDesc[row?.building]
  // An unknown number leaves row and kind undefined and is refused here. The second test admits
  // only the row whose number equals its kind's own, so a later level can't be built directly.
  if (!kind?.is_show || kind.building !== buildNo) throw new Refusal(CODE.unknown)
  const obstacle = buildObstacle(tables, row, standingOf(player))
  if (obstacle) throw new Refusal(CODE_OF[obstacle.reason])

  const village = villageOf(player)
  // The counter is raised before use, so after a last id of 7 the new building gets 8.
  const buildData = { buildId: ++village.lastBuildId, buildNo, posX, posY, direction, queueLimit: FREE_SLOTS }
  if (!fits(player, buildData)) throw new Refusal(CODE.place)
  village.buildings.push(buildData)
  return { buildData, buildQueueData: beginWork(player, buildData) }
}
