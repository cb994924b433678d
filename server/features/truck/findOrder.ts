/** The order that a request names, with its destination. */
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { type Destination, destinationsOf, type Order } from './destinationsOf.ts'

/**
 * Finds orders in the player's destinations, by address or by the card they carry. An address
 * needs both numbers, since order ids are counted per destination.
 */
export interface PlacedOrder {
  place: Destination
  order: Order
}

interface Address {
  mapId: number
  orderId: number
}

/** The same code in every reply. */
const NO_ORDER = 1

export function findOrder(player: Player, { mapId, orderId }: Address): PlacedOrder {
  const place = destinationsOf(player).find(each => each.id === mapId)
  const order = place?.orders.find(each => each.id === orderId)
  if (!place || !order) throw new Refusal(NO_ORDER)
  return { place, order }
}

/**
 * The caller passes the refusal code, because each reply has its own number for an order that has
 * left. A trip is what marks it as sent, also after its return.
 */
export function findUnsentOrder(player: Player, address: Address, alreadySent: number): PlacedOrder {
  const found = findOrder(player, address)
  if (found.order.trip) throw new Refusal(alreadySent)
  return found
}

export function findOrderOfCard(player: Player, cardId: number): PlacedOrder | undefined {
  for (const place of destinationsOf(player)) {
    const order = place.orders.find(each => each.cardId === cardId)
    if (order) return { place, order }
  }
}
