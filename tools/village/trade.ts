/** How the player serves trucks, trains and pedlars, and what they still wait for. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { RUINED_TRAIN_STATION } from '../../rules/building.ts'
import { COINS, productOf } from '../../rules/ids.ts'
import { TaskGoal } from '../../rules/task.ts'
import { TruckEventType } from '../../rules/truck.ts'
import { BATCH } from '../../tables/economy.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import type { Sight } from './Sight.ts'
import type { Habit } from './SteadyPlayer.ts'

const TRUCK = { event: 2, prize: 3 }
const TRUCK_SECONDS = { load: 4, send: 10 }
const TRAIN = { waiting: 1, back: 3 }
const TRAIN_SECONDS = 4
const HOUSE_LEVELS_OF_FURTHER_TRAINS = setting('trainsFreeAt')
const PEDLAR_SECONDS = { deal: 8, refuse: 2 }
const ENERGY_OF_A_RISE = setting('pedlarRiseEnergy')

/** Welcomes a truck that is back, sends one with a loaded order, or loads a slot. */
export const serveTrucks: Habit = async sight => {
  const back = sight.trucks.mapList.flatMap(place => place.orderList).find(order => order.state >= TRUCK.event)
  if (back) {
    const order = { mapId: back.mapId, orderId: back.id }
    if (back.state === TRUCK.prize) await sight.ask(CSProtos.TruckGetPrize, order)
    else await meetOnTheWay(sight, order, back.eventList.find(event => !event.state)!)
    return TRUCK_SECONDS.load
  }

  const truck = sight.trucks.truckList.find(({ orderId }) => !orderId)
  for (const { mapId, id: orderId, itemList } of aimsOf(sight)) {
    if (truck && itemList.every(slot => slot.state)) {
      await sight.ask(CSProtos.TruckAssign, { mapId, orderId, truckId: truck.id })
      await sight.ask(CSProtos.TruckStart, { mapId, orderId })
      return TRUCK_SECONDS.send
    }
    const index = loadableSlot(sight, itemList)
    if (index === 0) continue
    await sight.ask(CSProtos.TruckPutIn, { mapId, orderId, index })
    return TRUCK_SECONDS.load
  }
  return 0
}

/** Gives what is asked if it is there, and knows every riddle; challenges for cards are left out. */
async function meetOnTheWay(
  sight: Sight,
  order: Pick<Proto.Truck.C2G_TruckSubmit, 'mapId' | 'orderId'>,
  { id: index, cid }: Proto.Truck.EventData,
) {
  const { type, params, right } = tables.RandomEvent[cid]
  const canGive = type === TruckEventType.Goods && sight.count(params[0]) >= params[1]
  const opt = Number(canGive || type === TruckEventType.Riddle)
  await sight.ask(CSProtos.TruckSubmit, { ...order, index, opt, answer: type === TruckEventType.Riddle ? right : 0 })
}

/** Takes a further train when the main house allows it, a prize, or loads a wagon. */
export const serveTrains: Habit = async sight => {
  const { trains } = sight
  if (sight.sites.some(({ row }) => row.building === RUINED_TRAIN_STATION)) return 0
  if (HOUSE_LEVELS_OF_FURTHER_TRAINS[trains.length - 1] <= sight.standing.houseLevel) {
    await sight.ask(CSProtos.TrainUnlock, { id: trains.length + 1 })
    return TRAIN_SECONDS
  }
  for (const { id, state, orderList } of trains) {
    const index = loadableSlot(sight, orderList)
    if (state === TRAIN.back) await sight.ask(CSProtos.TrainGetPrize, { id })
    else if (state === TRAIN.waiting && index > 0) await sight.ask(CSProtos.TrainPutIn, { id, index })
    else continue
    return TRAIN_SECONDS
  }
  return 0
}

/** Sells to a pedlar, at a raised price while the energy lasts, if no order needs the goods. */
export const dealWithPedlars: Habit = async sight => {
  const { energy, pedlarList } = sight.state.pedlarData!
  if (pedlarList.length === 0) return 0
  const [{ id, itemList, goldUp }] = pedlarList
  const needs = needsOf(sight)
  if (itemList.some(({ itemNo, itemNum }) => sight.count(itemNo) - (needs.get(itemNo) ?? 0) < itemNum)) {
    await sight.ask(CSProtos.PedlarRefuse, { id })
    return PEDLAR_SECONDS.refuse
  }
  if (!goldUp && energy >= ENERGY_OF_A_RISE) await sight.ask(CSProtos.PedlarGoldUp, { id })
  await sight.ask(CSProtos.PedlarDeal, { id })
  return PEDLAR_SECONDS.deal
}

/** Pieces that trucks, trains and tasks still wait for, with the materials for what is not in stock. */
export function needsOf(sight: Sight) {
  const needs = needsOfTasks(sight)
  const slots = [...sight.trains.flatMap(train => train.orderList), ...aimsOf(sight).flatMap(order => order.itemList)]
  for (const { itemNo, itemNum, state } of slots) if (state === 0) addNeed(sight, needs, itemNo, itemNum)
  return needs
}

/** What the productions that tasks ask for will use up. */
export function needsOfTasks(sight: Sight) {
  const needs = new Map<number, number>()
  for (const { subject, left } of sight.wishes(TaskGoal.productions)) addMaterials(sight, needs, subject, left)
  return needs
}

function addNeed(sight: Sight, needs: Map<number, number>, good: number, pieces: number) {
  const missing = () => Math.max(0, (needs.get(good) ?? 0) - sight.count(good))
  const before = missing()
  needs.set(good, (needs.get(good) ?? 0) + pieces)
  addMaterials(sight, needs, productOf(good), Math.ceil((missing() - before) / BATCH))
}

function addMaterials(sight: Sight, needs: Map<number, number>, productNo: number, jobs: number) {
  const cost = jobs > 0 ? (tables.Product[productNo]?.cost ?? []) : []
  for (const { id, num } of cost) if (id !== COINS) addNeed(sight, needs, id, jobs * num)
}

/** The truck orders that a player works for, best first: three for each truck. */
function aimsOf({ trucks, count }: Sight) {
  /** Coins a second, much more for materials that run out; what is begun comes first. */
  function worth({ itemList, prizeList, time }: Proto.Truck.OrderData) {
    const coins = itemList.reduce((sum, { itemNo, itemNum }) => sum + tables.Item[itemNo].price * itemNum, 0)
    const materials = prizeList.filter(({ itemNo }) => itemNo !== COINS && tables.Item[itemNo].diamond.length > 0)
    const left = Math.min(...materials.map(({ itemNo }) => count(itemNo)))
    const isBegun = itemList.some(slot => slot.state === 1)
    return ((isBegun ? 1e9 : 1) * coins * (1 + (left < 10 ? 100 : 1) / (1 + left))) / time
  }
  return trucks.mapList
    .flatMap(place => place.orderList.filter(order => order.state === 0))
    .sort((a, b) => worth(b) - worth(a))
    .slice(0, 3 * trucks.truckList.length)
}

/** The first slot of an order, from 1, that can be loaded without diamonds or what tasks need; 0 for none. */
function loadableSlot(sight: Sight, slots: Proto.Truck.OrderItem[]) {
  const needs = needsOfTasks(sight)
  // The timetables of the very first orders cost nothing.
  const isFree = (itemNo: number) => tables.Item[itemNo].diamond[1] === 0
  const isThere = (itemNo: number, itemNum: number) => sight.count(itemNo) - (needs.get(itemNo) ?? 0) >= itemNum
  return 1 + slots.findIndex(({ state, itemNo, itemNum }) => !state && (isThere(itemNo, itemNum) || isFree(itemNo)))
}
