/** Acts on a player inside a server, by a debug command of its own: for tests, pictures and measurements. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { MAIN_HOUSE, TUTORIAL_DONE } from '../../rules/ids.ts'
import { buildingsOfKind, mainHouseOf, refreshCapacities, villageOf } from '../../server/features/building/village.ts'
import { giveCards } from '../../server/features/card/giveCards.ts'
import { debug } from '../../server/features/debug.ts'
import { leaveOnly } from '../../server/features/guide.ts'
import type { Feature } from '../../server/game/Feature.ts'
import type { Handlers } from '../../server/game/Handlers.ts'
import type { Player } from '../../server/game/Player.ts'
import { rowId } from '../../tables/data/buildings.ts'
import { tables } from '../../tables/tables.ts'
import type { Door, Login } from './Door.ts'
import type { TestClient } from './TestClient.ts'

export type Act = (player: Player) => void

const acts = new Map<string, Act>()

type Command = NonNullable<Handlers['GmCommand']>

/** Every other command goes on to `next`. */
export const withActs =
  (next: Command): Command =>
  (turn, request) => {
    const act = acts.get(request.text)
    if (!act) return next(turn, request)
    act(turn)
    return {}
  }

/** For the `features` of a server in the same process. */
export const staging: Feature = { handlers: { GmCommand: withActs(debug.handlers!.GmCommand!) } }

/** The debug command that stands for the act. */
export function commandFor(act: Act) {
  const command = `act ${acts.size}`
  acts.set(command, act)
  return command
}

export async function stage(client: TestClient, act: Act) {
  const { errorCode } = await client.request(CSProtos.GmCommand, { text: commandFor(act) })
  if (errorCode !== 0) throw new Error(`The act was refused with code ${errorCode}`)
}

export interface VillagePlan {
  /** Of the player and of the main house. */
  level?: number
  /** How many the player owns, by item number. Without a line the newcomer's stock stays. */
  items?: Record<number, number>
  cards?: number[]
  /** Finished ones, with the ids 101, 102 … in this order. */
  buildings?: (Pick<Proto.Building.BuildData, 'buildNo'> & Partial<Proto.Building.BuildData>)[]
  /** The stages of the guide that are still to come; by default none, so that it points at nothing. */
  guides?: number[]
  /** The tutorial's step: 0 for its beginning. By default it is over. */
  tutorial?: number
  /** Whatever else, once the rest stands. */
  arrange?: Act
}

const villageAfter =
  ({
    level,
    items = {},
    cards = [],
    buildings = [],
    guides = [],
    tutorial = TUTORIAL_DONE,
    arrange,
  }: VillagePlan): Act =>
  player => {
    const village = villageOf(player)
    if (level) {
      player.role.record.level = level
      mainHouseOf(player).buildNo = rowId(MAIN_HOUSE, level)
    }
    const place = { posX: 0, posY: 0, direction: 0, queueLimit: 2 }
    village.buildings.push(...buildings.map((each, i) => ({ ...place, buildId: 101 + i, ...each })))
    village.lastBuildId = Math.max(...village.buildings.map(each => each.buildId))
    refreshCapacities(player)
    giveCards(player, cards)
    for (const [itemNo, count] of Object.entries(items)) {
      const change = count - player.count(Number(itemNo))
      if (change > 0) player.give([{ itemNo: Number(itemNo), itemNum: change }])
      if (change < 0) player.take([{ itemNo: Number(itemNo), itemNum: -change }])
    }
    leaveOnly(player, guides)
    player.role.record.guideStep = tutorial
    arrange?.(player)
  }

/** A new player with such a village, who may enter it with the result. The server has the feature `staging`. */
export async function settle(door: Door, plan: VillagePlan, account = 'anna'): Promise<Login> {
  const { client, login } = await door.play(account)
  await stage(client, villageAfter(plan))
  await client.close()
  return login
}

export function raiseMainHouse(player: Player, level: number) {
  const [house] = buildingsOfKind(player, MAIN_HOUSE)
  house.buildNo = Object.values(tables.Building).find(row => row.building === MAIN_HOUSE && row.level === level)!.id
  player.emit('buildingFinished', { buildId: house.buildId, kind: MAIN_HOUSE, level })
}

/** Arranges finished buildings by their rows of the `Building` table; they take no room. */
export const standing =
  (...rows: number[]): Act =>
  player => {
    const village = villageOf(player)
    for (const buildNo of rows) {
      village.buildings.push({ ...village.buildings[0], buildId: ++village.lastBuildId, buildNo })
    }
  }
