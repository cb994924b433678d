/** Visits to other villages, and the gifts that a visitor finds there. */
import { ROBOT_ROLE_ID } from '../../../rules/friend.ts'
import { setting } from '../../../tables/setting.ts'
import { tables } from '../../../tables/tables.ts'
import type { Feature } from '../../game/Feature.ts'
import { itemsOf } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'
import { Refusal } from '../../Refusal.ts'
import { areasOf } from '../area.ts'
import { villageOf } from '../building/village.ts'
import { areApart } from '../friend/circle.ts'
import { likesOf } from '../friend/likes.ts'
import { findVillager } from '../friend/villagers.ts'
import { finishedGoodsOf, linesOf } from '../production/lines.ts'
import { ROBOT_VILLAGE } from './robotVillage.ts'

/** In so many players' villages a day there are gifts; the neighbour's always has some. */
const VILLAGES_WITH_GIFTS = setting('mostVillageGifts')
/** Out of 10000. */
const CERTAIN = 10_000

/** The villages of today, each with the gifts that still lie there. */
export const visitsOf = rolePart('visits', () => ({
  today: [] as { roleId: number; gifts: number[]; taken: boolean }[],
}))

export const visit: Feature = {
  newDay(player) {
    visitsOf(player).today = []
  },

  handlers: {
    GameRoleData(player, { roleId }) {
      const obstacle = obstacleTo(player, roleId)
      if (obstacle) throw new Refusal(obstacle)
      const village = roleId === ROBOT_ROLE_ID ? ROBOT_VILLAGE : shownOf(player.player(roleId)!)
      return { roleId, ...village, likeValue: likesOf(player, roleId) }
    },

    /** A village that may not be entered has no gifts: the visit itself has been refused already. */
    GameVisitData: (player, { roleId }) => ({ awardList: obstacleTo(player, roleId) ? [] : giftsAt(player, roleId) }),

    GameVisitDraw(player, { roleId, awardId }) {
      const visited = visitsOf(player).today.find(each => each.roleId === roleId)
      if (!visited?.gifts.includes(awardId)) throw new Refusal('gone')
      if (obstacleTo(player, roleId)) throw new Refusal('notWelcome')
      visited.gifts = visited.gifts.filter(id => id !== awardId)
      visited.taken = true
      const itemData = itemsOf([player.dice.pick(tables.Interactivegifts[awardId].reward, each => each.weight)])
      player.give(itemData)
      return { awardId, itemData }
    },

    GameVisitCount: player => ({ awardCount: visitsOf(player).today.filter(each => each.taken).length }),
  },
}

function obstacleTo(player: Player, roleId: number) {
  if (roleId === ROBOT_ROLE_ID) return undefined
  if (roleId === player.role.id) return 'ownVillage'
  if (!findVillager(player, roleId)) return 'noVillage'
  return areApart(player, player.role.id, roleId) ? 'notWelcome' : undefined
}

/** What a visitor sees, and nothing else of the role. */
function shownOf(host: Player) {
  const { nickName, icon, level } = host.role.record
  const { buildings, work } = villageOf(host)
  return {
    roleData: { nickName: { value: nickName }, icon: { value: icon }, level: { value: level } },
    buildData: buildings,
    buildQueueData: work,
    finishQueueData: linesOf(host).flatMap(finishedGoodsOf),
    areaDataList: areasOf(host),
  }
}

/** Drawn at the day's first visit, so that coming again brings no others. */
function giftsAt(player: Player, roleId: number) {
  const { today } = visitsOf(player)
  const known = today.find(each => each.roleId === roleId)
  if (known) return known.gifts
  const isRobot = roleId === ROBOT_ROLE_ID
  if (!isRobot && today.filter(each => each.roleId !== ROBOT_ROLE_ID).length >= VILLAGES_WITH_GIFTS) return []
  const rows = Object.values(tables.Interactivegifts)
  const gifts = rows.filter(row => player.dice.between(1, CERTAIN) <= row.probability).map(row => row.id)
  today.push({ roleId, gifts, taken: false })
  return gifts
}
