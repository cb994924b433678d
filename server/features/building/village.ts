/** A role's buildings as they are stored, the questions that other features ask about them, and the workers. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { Standing } from '../../../rules/building.ts'
import { EFFECT, grantOf, timeCut, workersOf } from '../../../rules/building.ts'
import { MAIN_HOUSE } from '../../../rules/ids.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'
import { roomFromCards } from '../card/cards.ts'
import { loverIdOf } from '../love/hearts.ts'
import { roomFromMonthlyCards } from '../recharge/monthlyCards.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** More are free than before: a job has ended, or new ones have moved in. */
    workersFreed: Record<string, never>
  }
}

export type Building = Proto.Building.BuildData

interface Village {
  buildings: Building[]
  stored: Proto.Building.BuildStoreData[]
  /** Construction, upgrades and repairs, until the player confirms them. */
  work: Proto.Building.BuildQueueData[]
  /** How often work towards a row was begun, by that row. */
  times: Record<number, number>
  lastBuildId: number
}

export const villageOf = rolePart<Village>('village', () => {
  const buildings = Object.values(tables.InitBuilding).map(({ id, building, posX, posY, direction, queueLimit }) => ({
    buildId: id,
    buildNo: building,
    posX,
    posY,
    direction,
    queueLimit,
  }))
  return { buildings, stored: [], work: [], times: {}, lastBuildId: Math.max(...buildings.map(each => each.buildId)) }
})

export const rowOf = ({ buildNo }: { buildNo: number }) => tables.Building[buildNo]

/** Those on the map. */
export const buildingsOf = (player: Player) => villageOf(player).buildings

export const findBuilding = (player: Player, buildId: number) =>
  buildingsOf(player).find(each => each.buildId === buildId)

export const buildingsOfKind = (player: Player, kind: number) =>
  buildingsOf(player).filter(each => rowOf(each).building === kind)

export const workAt = (player: Player, buildId: number) => villageOf(player).work.find(each => each.buildId === buildId)

/** Also when the time is up and the player has not yet confirmed it. */
export const isUnderWork = (player: Player, buildId: number) => workAt(player, buildId) !== undefined

/** Its row's id is the key of `MainHouse`. */
export const mainHouseOf = (player: Player) => buildingsOf(player).find(each => rowOf(each).building === MAIN_HOUSE)!

export const mainHouseLevel = (player: Player) => rowOf(mainHouseOf(player)).level

/** See `timeCut`. */
export const timeCutOf = (player: Player) =>
  timeCut(tables, { mainHouseNo: mainHouseOf(player).buildNo, hasLover: loverIdOf(player, player.role.id) > 0 })

/** A player as the shared rules for building and reclaiming see one. */
export function standingOf(player: Player): Standing {
  const { buildings, stored, times } = villageOf(player)
  return {
    level: player.role.record.level,
    houseLevel: mainHouseLevel(player),
    freeWorkers: freeWorkers(player),
    rows: buildings.map(rowOf),
    storedRows: stored.map(rowOf),
    times: buildNo => times[buildNo] ?? 0,
    count: player.count,
  }
}

/** The village's workers: `humanLimit` of them live there, and `curHuman` are busy. */
export const freeWorkers = ({ role: { record } }: Player) => Math.max(0, record.humanLimit - record.curHuman)

/** The caller has asked `freeWorkers`. */
export function occupyWorkers({ role: { record } }: Player, count: number) {
  record.curHuman += count
}

export function releaseWorkers({ role: { record }, emit }: Player, count: number) {
  if (count === 0) return
  record.curHuman = Math.max(0, record.curHuman - count)
  emit('workersFreed', {})
}

/** Works out anew how many workers live in the village and how much its storehouse holds. */
export function refreshCapacities(player: Player) {
  const { record } = player.role
  const rows = buildingsOf(player).map(rowOf)
  const workersBefore = record.humanLimit
  record.bank = grantOf(rows, EFFECT.room) + roomFromCards(player) + roomFromMonthlyCards(player)
  record.humanLimit = rows.reduce((sum, row) => sum + workersOf(tables, row), 0)
  if (record.humanLimit > workersBefore) player.emit('workersFreed', {})
}
