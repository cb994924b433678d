/** Land, and reclaiming more of it: that is paid for, takes its time, and ends when the player confirms it. */
import { INIT_AREA } from '../../map/areas/table.ts'
import type { Proto } from '../../proto/generated/Proto.ts'
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { AreaLimitCode, AreaStatus, canReclaim, reclaimObstacle } from '../../rules/area.ts'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { AccelerateType } from '../../rules/speedUp.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import type { Player } from '../game/Player.ts'
import { paySpeedUp } from '../game/paySpeedUp.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'
import { occupyWorkers, releaseWorkers, standingOf } from './building/village.ts'

/**
 * Holds each player's area records and carries one from absence through unlocking to finished. A
 * record is created when reclaiming is paid for, so its presence means begun, not owned; the
 * status tells the two apart. The handlers change the stored record itself and push it before they
 * reply. Workers occupied at the start stay occupied until the confirming request, which also
 * emits the event declared here.
 */
declare module '../game/Happenings.ts' {
  interface Happenings {
    areaReclaimed: { areaId: number }
  }
}

/**
 * AreaLimitCode.none has no entry, so a caller must rule it out before looking up a refusal name.
 */
const OBSTACLES = {
  [AreaLimitCode.levelLimit]: 'houseLevel',
  [AreaLimitCode.goldLimit]: 'coins',
  [AreaLimitCode.humanLimit]: 'workers',
} as const

/**
 * A new role starts with its areas already finished. Their areaNo of 0 names no price they paid,
 * and it isn't used for a lookup because finished records are refused before the cost table is
 * read.
 */
const landOf = rolePart<{ areas: Proto.Game.AreaData[] }>('land', () => ({
  areas: setting('startAreas').map(areaId => ({
    areaId,
    status: AreaStatus.finish,
    unlockEnd: 0,
    areaNo: 0,
  })),
}))

/** Changed in place. */
export const areasOf = (player: Player) => landOf(player).areas

/**
 * Gives the stored record, not a copy, so what a handler writes to it is kept. It is undefined for
 * land on which nothing was begun.
 */
const findArea = (player: Player, areaId: number) => areasOf(player).find(each => each.areaId === areaId)

/** The replies carry no record: the client reads it from this push, which goes first. */
function tell(player: Player, changed: Proto.Game.AreaData) {
  player.push(SCProtos.UpdateAreaList, { areaDataList: [changed] })
}

export const area: Feature = {
  handlers: {
    AreaList: player => ({ areaDataList: areasOf(player) }),

    UnlockArea(player, { areaId }) {
      if (findArea(player, areaId)) throw new Refusal('reclaimed')
      const row = INIT_AREA[areaId]
      // The rule gets whole records through the lookup, so it can also see neighbours that are
      // still being unlocked.
      if (!row || !canReclaim(row, id => findArea(player, id))) throw new Refusal('tooFar')
      // The price depends on how many records exist, start areas and unfinished ones included:
      // with 4 records the row is AreaCost[4], and a second area begun meanwhile pays AreaCost[5].
      const price = tables.AreaCost[areasOf(player).length]
      const obstacle = reclaimObstacle(price, standingOf(player))
      if (obstacle !== AreaLimitCode.none) throw new Refusal(OBSTACLES[obstacle])

      player.take([{ itemNo: GOLD_ITEM_ID, itemNum: price.cost }])
      occupyWorkers(player, price.human)
      // The row's id is stored because the number of records has grown by the time the work ends,
      // and the same number of workers must be released. With now at 1000 and a time of 600,
      // unlockEnd is 1600.
      const begun = { areaId, status: AreaStatus.unlocking, unlockEnd: player.now + price.time, areaNo: price.id }
      areasOf(player).push(begun)
      tell(player, begun)
      return {}
    },

    UnlockAreaFinish(player, { areaId }) {
      const record = findArea(player, areaId)
      if (!record) throw new Refusal('notBegun')
      // Keeps a repeated confirmation from releasing the workers and emitting the event twice.
      // Start areas stop here too, as their unlockEnd of 0 would pass the time check.
      if (record.status === AreaStatus.finish) throw new Refusal('done')
      if (player.now < record.unlockEnd) throw new Refusal('tooEarly')

      record.status = AreaStatus.finish
      tell(player, record)
      releaseWorkers(player, tables.AreaCost[record.areaNo].human)
      player.emit('areaReclaimed', { areaId })
      return {}
    },

    UnlockAreaAccelerate(player, request) {
      const record = findArea(player, request.areaId)
      if (!record) throw new Refusal('notBegun')
      const secondsLeft = record.unlockEnd - player.now
      if (record.status === AreaStatus.finish || secondsLeft <= 0) throw new Refusal('done')

      const target = { secondsLeft, subtype: AccelerateType.Building }
      // Only the end moves: with unlockEnd 1600 and 200 seconds gained it becomes 1400. The status
      // stays as it is, so even an area with no time left needs UnlockAreaFinish.
      record.unlockEnd -= paySpeedUp(player, request, target)
      tell(player, record)
      return {}
    },
  },
}

/** The ids of those that are reclaimed, the start areas included. */
export const ownedAreas = (player: Player): number[] =>
  areasOf(player)
    .filter(area => area.status === AreaStatus.finish)
    .map(area => area.areaId)
