/** The long ways that chance alone would hardly ever go to their end, each under the request at which it ends. */

import type { Random } from '../../../map/random.ts'
import { ItemPackType } from '../../../rules/items.ts'
import { LoveDivorceType, LoveInviteType } from '../../../rules/love.ts'
import { MaterialSource, offeredProducts } from '../../../rules/production.ts'
import { RankPointType } from '../../../rules/rank.ts'
import { UseType } from '../../../rules/speedUp.ts'
import { TaskGoal, TaskState, TaskTimeLimitType } from '../../../rules/task.ts'
import { OrderState, TrainState } from '../../../rules/train.ts'
import { TruckEventState, TruckState } from '../../../rules/truck.ts'
import { buildingsOf, isUnderWork, rowOf, villageOf } from '../../../server/features/building/village.ts'
import { circleOf, FRIEND_RULES } from '../../../server/features/friend/circle.ts'
import { HELP_STATUS, helpOf } from '../../../server/features/helpTask.ts'
import { heartOf } from '../../../server/features/love/hearts.ts'
import { boothOf } from '../../../server/features/pedlar/boothOf.ts'
import { findLine } from '../../../server/features/production/lines.ts'
import { rankingOf } from '../../../server/features/rank.ts'
import { tasksOf } from '../../../server/features/task/tasksOf.ts'
import { railwayOf } from '../../../server/features/train/railway.ts'
import { trucksOf } from '../../../server/features/truck/crew.ts'
import { destinationsOf } from '../../../server/features/truck/destinations.ts'
import { freeRoom } from '../../../server/game/items.ts'
import type { Player } from '../../../server/game/Player.ts'
import { tables } from '../../../tables/tables.ts'
import { workToBegin } from './growVillages.ts'
import type { Match } from './Match.ts'
import type { Move, Name } from './Move.ts'

/**
 * A bound on the requests of one errand, so that a way that makes no progress comes to an end.
 */
const MOST_STEPS = 24
const DAY = 86400
const DIAMONDS = { type: UseType.Diamond }

/**
 * One request on the way, with what the loop in runErrand must arrange before sending it.
 */
interface Step extends Move {
  /**
   * Sends the request from the partner's seat; the body must then be written from the partner's
   * point of view.
   */
  isPartners?: boolean
  /** Seconds that pass before. */
  after?: number
}

/** What the player, or another with his help, does next. */
type Errand = (player: Player, partner: Player, dice: Random) => Step | undefined

/**
 * The key is the request that ends the errand, and the function finds the next step towards it.
 * LoveDivorce uses the way to an accepted proposal: once the two are lovers, the next obstacle
 * found is the lover, and its removal is the divorce.
 */
const ERRANDS: Partial<Record<Name, Errand>> = {
  BuildAccelerate: nextForWork,
  TruckSubmit: nextForTruck,
  TrainAccelerate: nextForTrain,
  RankDraw: nextForRank,
  TimeLimitTaskDraw: nextForHelp,
  TaskPartReward: nextForChapter,
  LoveAgreeInvite: nextForLove('LoveAgreeInvite'),
  LoveRefuseInvite: nextForLove('LoveRefuseInvite'),
  LoveDivorce: nextForLove('LoveAgreeInvite'),
}
const GOALS = Object.keys(ERRANDS) as Name[]

/** Chooses one whose end was hardly ever reached. */
export async function runErrand(match: Match, seat: number) {
  // Falls back to the full list of goals when none is rare, as there would be nothing to pick from
  // otherwise.
  const rare = GOALS.filter(match.isRare)
  const goal = match.dice.pick(rare.length > 0 ? rare : GOALS)
  // Neighbours by number may marry.
  const partner = seat === 0 ? 1 : seat - 1
  // No plan is kept between steps. The errand function is asked again each time with the match's
  // current copies, so a refused or surprising reply simply leads to another choice.
  for (let steps = 0; steps < MOST_STEPS; steps++) {
    const step = ERRANDS[goal]!(match.copies[seat], match.copies[partner], match.dice)
    if (!step) return
    const { name, body, after = 0, isPartners } = step
    match.clock.time += after
    await match.step([{ name, body, seat: isPartners ? partner : seat }])
    // Ends after a step that left no entries, since repeating it would hardly help, or once the
    // goal itself has been sent.
    if (match.entries.length === 0 || name === goal) return
  }
}

/**
 * Speeds up work that is already going on before beginning any. With nothing to begin, a day
 * passes under a harmless request, so that workers may become free.
 */
function nextForWork(player: Player, _: Player, dice: Random): Step {
  const [work] = villageOf(player).work
  if (work) return { name: 'BuildAccelerate', body: { buildId: work.buildId, ...DIAMONDS } }
  const begun = workToBegin(player, dice)[0]
  // Workers may be busy elsewhere.
  return begun ?? { name: 'SystemTime', body: {}, after: DAY }
}

function nextForTruck(player: Player) {
  // Takes the last destination in the list. Without one, map 0 matches no place, nextForDelivery
  // returns undefined and the errand ends.
  return nextForDelivery(player, destinationsOf(player).at(-1)?.id ?? 0)
}

/**
 * A train under way is sped up at once. Otherwise the first train is prepared: its prize is taken
 * if it has arrived, or its next empty slot is filled. The player must own at least one train.
 */
function nextForTrain(player: Player): Step {
  const { trains } = railwayOf(player)
  const moving = trains.find(train => train.state === TrainState.Transporting)
  if (moving) return { name: 'TrainAccelerate', body: { id: moving.id, ...DIAMONDS } }
  const [{ id, state, orderList }] = trains
  if (state === TrainState.Transported) return { name: 'TrainGetPrize', body: { id } }
  // If the first two slots are filled, findIndex gives 2 and the request carries index 3.
  const index = 1 + orderList.findIndex(slot => slot.state === OrderState.Empty)
  return { name: 'TrainPutIn', body: { id, index, diamonds: 1e6 } }
}

/** One delivery in a season of the trucks is enough. */
function nextForRank(player: Player): Step | undefined {
  const { entry } = rankingOf(player)
  // Points from deliveries only help in a truck season that is still running. Until one is found,
  // a day passes before each RankData request.
  if (entry?.type !== RankPointType.Truck || player.now > entry.season.end) {
    return { name: 'RankData', body: {}, after: DAY }
  }
  const { type, score, claimed } = entry
  // Claimed rewards are skipped, and the first one left decides: if its credits are reached it is
  // drawn, otherwise another step of a delivery follows.
  const reward = Object.values(tables.PacesetterReward).find(row => row.type === type && !claimed.includes(row.id))
  if (reward && reward.credits <= score) return { name: 'RankDraw', body: { id: reward.id } }
  return nextForTruck(player)
}

function nextForHelp(player: Player): Step | undefined {
  const { task } = helpOf(player)
  // A finished task is drawn before its time is looked at, so the wait below is for a player with
  // no task or an expired one.
  if (task?.taskStatus === HELP_STATUS.finished) return { name: 'TimeLimitTaskDraw', body: {} }
  // Help is asked of those who stay online.
  if (!task || task.taskTime <= player.now) return { name: 'SystemTime', body: {}, after: 115 }
  const { type, params } = tables.Helptaskcontent[task.taskId]
  if (type === TaskTimeLimitType.truck) return nextForDelivery(player, params[0])
  // For task kinds other than deliveries and products there is no way laid out, and undefined ends
  // the errand.
  return type === TaskTimeLimitType.product ? nextForProduct(player, params[0]) : undefined
}

function nextForChapter(player: Player): Move | undefined {
  // Works through the list in order: the first task not yet rewarded is either claimed or worked
  // on. When none is left, the reward for the chapter is due, which is the goal.
  const task = tasksOf(player).mainTaskList.find(each => each.status !== TaskState.rewarded)
  if (!task) return { name: 'TaskPartReward', body: {} }
  if (task.status === TaskState.finished) return { name: 'TaskMainReward', body: { taskNo: task.taskNo } }
  const { type, params } = tables.Task[task.taskNo]
  if (type === TaskGoal.productions) return nextForProduct(player, params[0])
  return type === TaskGoal.pedlarDeals ? nextForDeal(player) : undefined
}

/** Until one of the two answers the other's proposal; then they part. */
function nextForLove(answer: Name): Errand {
  // The partner's proposal is checked before the obstacles, because obstacleToLove would refuse
  // any suitor, including the one being waited for.
  return (player, partner) => {
    const roleId = partner.role.id
    if (heartOf(player, player.role.id).suitors.includes(roleId)) return { name: answer, body: { roleId } }
    const obstacle = obstacleToLove(player) ?? obstacleToLove(partner)
    // The player's own obstacle is cleared first. If the player has none, the one found must be
    // the partner's, so the partner sends the request.
    if (obstacle) return { ...obstacle, isPartners: !obstacleToLove(player) }
    const friend = circleOf(player, player.role.id).friends.find(each => each.roleId === roleId)
    if (!friend) return nextForFriendship(player, partner)
    // Presents are given until the intimacy reaches 50, and only then does the partner propose.
    if (friend.intimacy < 50) {
      return { name: 'GiveItemFriend', body: { roleId, itemList: [{ itemNo: FRIEND_RULES.presents[2], itemNum: 3 }] } }
    }
    // The partner proposes and the player answers, so the body names the player. The wait lasts
    // until the partner's rest is over: with restsUntil 1000 and now 400 it is 600 seconds, and
    // with now 1300 it is 0, as the clock must not go back.
    return {
      name: 'LoveInvite',
      body: { roleId: player.role.id, type: LoveInviteType.normal },
      isPartners: true,
      after: Math.max(0, heartOf(partner, roleId).restsUntil - partner.now),
    }
  }
}

/** A lover, a proposal, or the wrong sex. */
function obstacleToLove(player: Player): Step | undefined {
  // The order counts: a lover is parted from first, then waiting suitors are refused one at a
  // time, then a day passes for an own proposal still open. The sex comes last.
  const { id } = player.role
  const { loverId, proposal, suitors, sex } = heartOf(player, id)
  if (loverId) return { name: 'LoveDivorce', body: { type: LoveDivorceType.force } }
  if (suitors.length > 0) return { name: 'LoveRefuseInvite', body: { roleId: suitors[0] } }
  if (proposal) return { name: 'SystemTime', body: {}, after: DAY }
  // An even id gets sex 1 and an odd id sex 2, so two roles with neighbouring ids, such as 4 and
  // 5, end up different without having to agree on it.
  return sex === 1 + (id % 2) ? undefined : { name: 'LoveSetSex', body: { sex: 1 + (id % 2) } }
}

function nextForFriendship(player: Player, partner: Player): Step {
  // Blocks are lifted on both sides before an invitation is sent. The partner invites and the
  // player agrees, as soon as the partner is among the applicants.
  const [{ id }, roleId] = [player.role, partner.role.id]
  const { blocked, applicants } = circleOf(player, id)
  if (blocked.includes(roleId)) return { name: 'RemoveBlack', body: { roleId } }
  if (applicants.includes(roleId)) return { name: 'AgreeFriend', body: { roleId } }
  const isBlocked = circleOf(partner, roleId).blocked.includes(id)
  return { name: isBlocked ? 'RemoveBlack' : 'InviteFriend', body: { roleId: id }, isPartners: true }
}

function nextForDeal(player: Player): Move | undefined {
  const [pedlar] = boothOf(player).pedlarList
  if (!pedlar) return
  // Finds the first item the player holds too few of. The pedlar's whole amount is bought, not the
  // difference: with 2 of 5 in store, 5 more are bought.
  const missing = pedlar.itemList.find(({ itemNo, itemNum }) => player.count(itemNo) < itemNum)
  return missing ? { name: 'PackBuyItem', body: missing } : { name: 'PedlarDeal', body: { id: pedlar.id } }
}

/**
 * The checks run from the end of a delivery to its start, so the furthest stage reached decides.
 * Seen forwards, the order is loaded, given a truck, started, sped up, its events are answered and
 * the prize is taken.
 */
function nextForDelivery(player: Player, mapId: number): Move | undefined {
  const orders = destinationsOf(player).find(place => place.id === mapId)?.orders ?? []
  // An order already on its way is finished before another is begun.
  const order = orders.find(each => each.trip) ?? orders[0]
  if (!order) return
  const at = { mapId, orderId: order.id }
  const event = order.trip?.events.find(each => each.state === TruckEventState.Open)
  // Open events are answered once the trip is back and before the prize is asked for; with none
  // open, the next line takes the prize.
  if (order.trip?.isBack && event) return { name: 'TruckSubmit', body: { ...at, index: event.id, opt: 0 } }
  if (order.trip?.isBack) return { name: 'TruckGetPrize', body: at }
  if (order.trip) return { name: 'TruckAccelerate', body: { ...at, ...DIAMONDS } }
  // Gives the first slot not yet loaded, counted from 0, or -1 when the order is complete. Without
  // a loaded list, slot 0 counts as missing.
  const slot = order.goods.findIndex((_, i) => !order.loaded?.includes(i))
  if (slot >= 0) return { name: 'TruckPutIn', body: { ...at, index: slot + 1, diamonds: 1e6 } }
  if (order.truckId) return { name: 'TruckStart', body: at }
  // With no truck free there is nothing to send, and the errand ends.
  const truck = trucksOf(player).find(each => each.state === TruckState.Free)
  return truck && { name: 'TruckAssign', body: { ...at, truckId: truck.id } }
}

function nextForProduct(player: Player, productNo: number): Move | undefined {
  // A building under work is passed over, and the product must be on offer at the player's present
  // level.
  const workshop = buildingsOf(player).find(
    each =>
      !isUnderWork(player, each.buildId) &&
      offeredProducts(tables.Product, rowOf(each), player.role.record.level).some(({ id }) => id === productNo),
  )
  if (!workshop) return
  const { buildId } = workshop
  const line = findLine(player, buildId)
  // Finished goods come before new ones. If the first box holds 2 and there is room for 1,
  // something is sold first, since collecting could not fit.
  if (line?.box.length && freeRoom(player) < line.box[0].goods[0].itemNum) return sellMost(player)
  if (line?.box.length) return { name: 'BuildCollectProduct', body: { buildId, slot: line.box[0].slot } }
  if (line) return { name: 'BuildAccelerateProduct', body: { buildId, ...DIAMONDS } }
  // Reached when the workshop has no line yet; materials are paid with diamonds, so a store
  // without them is no hindrance.
  return { name: 'AddProductToQueue', body: { buildId, productNo, type: MaterialSource.Diamonds } }
}

/**
 * Sells the largest stack whole, which frees the most room in one request. The storehouse must
 * hold at least one stack.
 */
function sellMost(player: Player): Move {
  const [{ itemId, itemNum }] = player.stacks(ItemPackType.Storehouse).sort((a, b) => b.itemNum - a.itemNum)
  return { name: 'PackSellItem', body: { packType: ItemPackType.Storehouse, itemId, itemNum } }
}
