/** Stored destinations and orders as the messages carry them. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { OrderState, TruckEventState, TruckOrderState } from '../../../rules/truck.ts'
import type { Destination, Lot, Order } from './destinationsOf.ts'

/**
 * Turns stored lots, orders and destinations into message data, each level built from the one
 * below it. Nothing stored is changed; absent values become 0 or an empty list, and an order's
 * state is worked out anew from its trip.
 */
export const itemOf = ([itemNo, itemNum]: Lot): Proto.Common.Item => ({ itemNo, itemNum })

export function shownDestination({ id, waits, finishCount, orders }: Destination): Proto.Truck.MapData {
  return { id, cd: waits[0] ?? 0, finishCount, orderList: orders.map(order => shownOrder(id, order)) }
}

/**
 * Events stay hidden until the truck is back, and from then on the finish time is 0. Loaded goods
 * are known by their position in the list, not by their item number.
 */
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
  // One open event is enough to keep the order waiting for events; without any it waits for its
  // reward.
  const hasOpenEvent = trip.events.some(event => event.state === TruckEventState.Open)
  return hasOpenEvent ? TruckOrderState.WaittingEvent : TruckOrderState.WaittingReward
}
