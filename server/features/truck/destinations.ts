/** The destinations that a player has opened, and their orders: as they are stored, named by requests, and shown. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { CardBonus } from '../../../rules/truck.ts'
import { OrderState, TruckEventState, TruckOrderState } from '../../../rules/truck.ts'
import { setting } from '../../../tables/setting.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'
import { Refusal } from '../../Refusal.ts'

/** The destinations that a player has opened, with their orders. There can be over a hundred, so they are kept short. */
export interface Destination {
  /** A `Map` row. */
  id: number
  finishCount: number
  lastOrderId: number
  orders: Order[]
  /** When the orders come that replace those given up, earliest first. */
  waits: number[]
}

export type Lot = [itemNo: number, itemNum: number]

export interface Order {
  id: number
  goods: Lot[]
  prize: Lot
  time: number
  /** Places in `goods`. */
  loaded?: number[]
  truckId?: number
  cardId?: number
  /** There from the departure on. */
  trip?: Trip
}

interface Trip {
  endsAt: number
  isBack: boolean
  /** Drawn at the departure, and told on the return. */
  events: Proto.Truck.EventData[]
  /** What the card was worth that rode along and has left the village since. */
  keptBonus?: CardBonus
}

export const destinationsOf = rolePart<Destination[]>('truckDestinations', () => [])

/** The order that a request names, with its destination. */
export interface PlacedOrder {
  place: Destination
  order: Order
}

interface Address {
  mapId: number
  orderId: number
}

export function findOrder(player: Player, { mapId, orderId }: Address): PlacedOrder {
  const place = destinationsOf(player).find(each => each.id === mapId)
  const order = place?.orders.find(each => each.id === orderId)
  if (!place || !order) throw new Refusal('noOrder')
  return { place, order }
}

export function findUnsentOrder(player: Player, address: Address): PlacedOrder {
  const found = findOrder(player, address)
  if (found.order.trip) throw new Refusal('sent')
  return found
}

export function findOrderOfCard(player: Player, cardId: number): PlacedOrder | undefined {
  for (const place of destinationsOf(player)) {
    const order = place.orders.find(each => each.cardId === cardId)
    if (order) return { place, order }
  }
}

export const itemOf = ([itemNo, itemNum]: Lot): Proto.Common.Item => ({ itemNo, itemNum })

export function shownDestination({ id, waits, finishCount, orders }: Destination): Proto.Truck.MapData {
  return { id, cd: waits[0] ?? 0, finishCount, orderList: orders.map(order => shownOrder(id, order)) }
}

export function shownOrder(mapId: number, order: Order): Proto.Truck.OrderData {
  const { id, truckId = 0, cardId = 0, goods, loaded = [], prize, time, trip } = order
  return {
    id,
    mapId,
    state: stateOf(order),
    truckId,
    cardId,
    itemList: goods.map((lot, i) => ({
      ...itemOf(lot),
      state: loaded.includes(i) ? OrderState.Loader : OrderState.Empty,
    })),
    eventList: trip?.isBack ? trip.events : [],
    prizeList: [itemOf(prize)],
    time,
    finishTime: trip && !trip.isBack ? trip.endsAt : 0,
  }
}

function stateOf({ trip }: Order): TruckOrderState {
  if (!trip) return TruckOrderState.UnTransport
  if (!trip.isBack) return TruckOrderState.Transpoting
  const hasOpenEvent = trip.events.some(event => event.state === TruckEventState.Open)
  return hasOpenEvent ? TruckOrderState.WaittingEvent : TruckOrderState.WaittingReward
}

/** The very first order, which the guide walks through. Its goods cost nothing, so they never reach the storehouse. */
export function guidedOrder(): Order {
  const [itemNo, itemNum, time, prizeNo, prizeNum] = setting('guidedTruckOrder')
  return { id: 1, goods: [[itemNo, itemNum]], prize: [prizeNo, prizeNum], time }
}

export const isGuided = (order: Order) => order.goods[0][0] === setting('guidedTruckOrder')[0]
