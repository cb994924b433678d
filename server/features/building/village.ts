/** A role's buildings as they are stored, and the questions that other features ask about them. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { MAIN_HOUSE } from '../../../tables/ids.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'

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
