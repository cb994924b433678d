/** How destinations open, and how their orders come and go. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { releaseCard, releaseTruck } from './crew.ts'
import { type Destination, destinationsOf, type Order } from './destinationsOf.ts'
import { drawOrder } from './drawOrder.ts'
import type { PlacedOrder } from './findOrder.ts'
import { shownDestination, shownOrder } from './shown.ts'

/**
 * Opens destinations and keeps their orders: new ones are drawn and numbered here, and finished or
 * abandoned ones release truck and card before they go.
 */
const ORDERS_A_DESTINATION = 3

/** Before or behind the reply. */
export type Push = Player['push']

export function openDestination(player: Player, id: number, orders: Order[] = []): Destination {
  // The count of given orders becomes the last id, so they must be numbered from 1 without gaps.
  const place = { id, finishCount: 0, lastOrderId: orders.length, orders, waits: [] }
  // The place holds this same array, so each added order brings the loop nearer its end.
  while (orders.length < ORDERS_A_DESTINATION) addOrder(player, place)
  destinationsOf(player).push(place)
  return place
}

export function offerOrder(player: Player, place: Destination, push: Push) {
  push(SCProtos.TruckOrderData, { order: shownOrder(place.id, addOrder(player, place)) })
  // A new order ends the client's countdown, also when another is still awaited.
  if (place.waits.length > 0) push(SCProtos.TruckMapData, { map: shownDestination(place) })
}

export function removeOrder(player: Player, { place, order }: PlacedOrder) {
  releaseTruck(player, order)
  releaseCard(player, order)
  // The order must be the stored object itself: for a copy, indexOf gives -1 and the last order
  // would go.
  place.orders.splice(place.orders.indexOf(order), 1)
}

function addOrder(player: Player, place: Destination): Order {
  const order = { id: ++place.lastOrderId, ...drawOrder(player, tables.Map[place.id]) }
  place.orders.push(order)
  return order
}
