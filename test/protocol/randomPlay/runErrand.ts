/** Some steps with one aim: the long ways that chance alone would hardly ever go to their end. */

import type { Random } from '../../../map/random.ts'
import { ItemPackType } from '../../../rules/items.ts'
import { LoveDivorceType, LoveInviteType } from '../../../rules/love.ts'
import { MaterialSource, offeredProducts } from '../../../rules/production.ts'
import { UseType } from '../../../rules/speedUp.ts'
import { TaskGoal, TaskState, TaskTimeLimitType } from '../../../rules/task.ts'
import { TruckEventState, TruckState } from '../../../rules/truck.ts'
import { buildingsOf, isUnderWork, rowOf } from '../../../server/features/building/village.ts'
import { circleOf, FRIEND_RULES } from '../../../server/features/friend/circle.ts'
import { heartOf } from '../../../server/features/love/hearts.ts'
import { boothOf } from '../../../server/features/pedlar/boothOf.ts'
import { findLine } from '../../../server/features/production/lines.ts'
import { tasksOf } from '../../../server/features/task/tasksOf.ts'
import { HELP_STATUS, helpOf } from '../../../server/features/timetask.ts'
import { trucksOf } from '../../../server/features/truck/crew.ts'
import { destinationsOf } from '../../../server/features/truck/destinations.ts'
import { freeRoom } from '../../../server/game/items.ts'
import type { Player } from '../../../server/game/Player.ts'
import { tables } from '../../../tables/tables.ts'
import type { Match } from './Match.ts'
import type { Move } from './Move.ts'

const MOST_STEPS = 24
const DIAMONDS = { type: UseType.Diamond }

type Errand = (player: Player, dice: Random) => Move | undefined

const ERRANDS: Errand[] = [
  player => nextForDelivery(player, destinationsOf(player).at(-1)?.id ?? 0),
  nextForHelp,
  nextForHelp,
  nextForChapter,
  nextForLove,
  nextForLove,
]

export async function runErrand(match: Match, seat: number) {
  const errand = match.dice.pick(ERRANDS)
  for (let steps = 0; steps < MOST_STEPS; steps++) {
    const move = errand(match.copies[seat], match.dice)
    if (!move) return
    // Help is asked of those who stay online.
    if (move.name === 'SystemTime') match.clock.time += 115
    await match.step([{ ...move, seat }])
    if (match.ledger.entries.length === 0) return
  }
}

function nextForHelp(player: Player): Move | undefined {
  const { task } = helpOf(player)
  if (task?.taskStatus === HELP_STATUS.finished) return { name: 'TimeLimitTaskDraw', body: {} }
  if (!task || task.taskTime <= player.now) return { name: 'SystemTime', body: {} }
  const { type, params } = tables.Helptaskcontent[task.taskId]
  if (type === TaskTimeLimitType.truck) return nextForDelivery(player, params[0])
  return type === TaskTimeLimitType.product ? nextForProduct(player, params[0]) : undefined
}

function nextForChapter(player: Player): Move | undefined {
  const task = tasksOf(player).mainTaskList.find(each => each.status !== TaskState.rewarded)
  if (!task) return { name: 'TaskPartReward', body: {} }
  if (task.status === TaskState.finished) return { name: 'TaskMainReward', body: { taskNo: task.taskNo } }
  const { type, params } = tables.Task[task.taskNo]
  if (type === TaskGoal.productions) return nextForProduct(player, params[0])
  return type === TaskGoal.pedlarDeals ? nextForDeal(player) : undefined
}

/** Answers before asking, and parts only from a lover. */
function nextForLove(player: Player, dice: Random): Move | undefined {
  const { id } = player.role
  const { sex, loverId, suitors, proposal } = heartOf(player, id)
  if (loverId) return { name: 'LoveDivorce', body: { type: LoveDivorceType.force } }
  if (suitors.length > 0) {
    return { name: dice.pick(['LoveAgreeInvite', 'LoveRefuseInvite']), body: { roleId: suitors[0] } }
  }
  if (sex !== 1 + (id % 2)) return { name: 'LoveSetSex', body: { sex: 1 + (id % 2) } }
  const friend = circleOf(player, id).friends.find(each => heartOf(player, each.roleId).sex === 3 - sex)
  if (!friend || proposal) return
  const { roleId, intimacy } = friend
  if (intimacy >= 50) return { name: 'LoveInvite', body: { roleId, type: LoveInviteType.normal } }
  return { name: 'GiveItemFriend', body: { roleId, itemList: [{ itemNo: FRIEND_RULES.presents[2], itemNum: 3 }] } }
}

function nextForDeal(player: Player): Move | undefined {
  const [pedlar] = boothOf(player).pedlarList
  if (!pedlar) return
  const missing = pedlar.itemList.find(({ itemNo, itemNum }) => player.count(itemNo) < itemNum)
  return missing ? { name: 'PackBuyItem', body: missing } : { name: 'PedlarDeal', body: { id: pedlar.id } }
}

function nextForDelivery(player: Player, mapId: number): Move | undefined {
  const orders = destinationsOf(player).find(place => place.id === mapId)?.orders ?? []
  const order = orders.find(each => each.trip) ?? orders[0]
  if (!order) return
  const at = { mapId, orderId: order.id }
  const event = order.trip?.events.find(each => each.state === TruckEventState.Open)
  if (order.trip?.isBack && event) return { name: 'TruckSubmit', body: { ...at, index: event.id, opt: 0 } }
  if (order.trip?.isBack) return { name: 'TruckGetPrize', body: at }
  if (order.trip) return { name: 'TruckAccelerate', body: { ...at, ...DIAMONDS } }
  const slot = order.goods.findIndex((_, i) => !order.loaded?.includes(i))
  if (slot >= 0) return { name: 'TruckPutIn', body: { ...at, index: slot + 1, diamonds: 1e6 } }
  if (order.truckId) return { name: 'TruckStart', body: at }
  const truck = trucksOf(player).find(each => each.state === TruckState.Free)
  return truck && { name: 'TruckAssign', body: { ...at, truckId: truck.id } }
}

function nextForProduct(player: Player, productNo: number): Move | undefined {
  const workshop = buildingsOf(player).find(
    each =>
      !isUnderWork(player, each.buildId) &&
      offeredProducts(tables.Product, rowOf(each), player.role.record.level).some(({ id }) => id === productNo),
  )
  if (!workshop) return
  const { buildId } = workshop
  const line = findLine(player, buildId)
  if (line?.box.length && freeRoom(player) < line.box[0].goods[0].itemNum) return sellMost(player)
  if (line?.box.length) return { name: 'BuildCollectProduct', body: { buildId, slot: line.box[0].slot } }
  if (line) return { name: 'BuildAccelerateProduct', body: { buildId, ...DIAMONDS } }
  return { name: 'AddProductToQueue', body: { buildId, productNo, type: MaterialSource.Diamonds } }
}

function sellMost(player: Player): Move {
  const [{ itemId, itemNum }] = player.stacks(ItemPackType.Storehouse).sort((a, b) => b.itemNum - a.itemNum)
  return { name: 'PackSellItem', body: { packType: ItemPackType.Storehouse, itemId, itemNum } }
}
