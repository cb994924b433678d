/** The trucks, and the cards that ride on them. Until an order is sent, both can move to another. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { CardState, cardAttributes, highestStars, IN_BUILDING } from '../../../rules/card.ts'
import { type CardBonus, cardBonus, TruckState } from '../../../rules/truck.ts'
import { tables } from '../../../tables/tables.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'
import { Refusal } from '../../Refusal.ts'
import { cardsOf, findCard, ownCardsOf } from '../card/cards.ts'
import type { Order } from './destinations.ts'
import { findOrder, findOrderOfCard, findUnsentOrder, shownDestination } from './destinations.ts'

/** The trucks that a player owns, in the order of their numbers; none until the yard is repaired. */
export const trucksOf = rolePart<Proto.Truck.TruckData[]>('trucks', () => [])

/**
 * A truck stays in the free state while it is merely assigned, and TruckStart changes that. So the
 * busy refusal concerns trucks under way, and an assigned one can still be moved.
 */
export const assigning: Handlers = {
  TruckAssign(player, request) {
    const { place, order } = findUnsentOrder(player, request)
    const truck = findTruck(player, request.truckId)
    if (!truck) throw new Refusal('noTruck')
    if (truck.state !== TruckState.Free) throw new Refusal('busy')
    // The truck carries mapId and orderId, so it serves as the address of its earlier order. If
    // that is the very order requested, it is released here and linked again below.
    if (truck.orderId !== 0) releaseTruck(player, findOrder(player, truck).order)
    // The truck that the order had before must be freed too, or it would go on pointing at this
    // order.
    releaseTruck(player, order)
    order.truckId = truck.id
    Object.assign(truck, { mapId: place.id, orderId: order.id })
    return request
  },

  TruckCancel(player, request) {
    const { order } = findUnsentOrder(player, request)
    if (!order.truckId) throw new Refusal('noTruck')
    releaseTruck(player, order)
    return request
  },

  TruckAssignCard(player, request) {
    const { order } = findUnsentOrder(player, request)
    const card = findCard(player, request.cardId)
    if (!card) throw new Refusal('noCard')
    // The order keeps the card's onlyId in its cardId field, so the search goes by onlyId.
    const earlier = findOrderOfCard(player, card.onlyId)?.order
    const isAtWork = cardsOf(player).some(copy => copy.cardId === card.cardId && copy.state === IN_BUILDING)
    if (isAtWork || earlier?.trip) throw new Refusal('busy')
    if (earlier) releaseCard(player, earlier)
    // Frees the card that rode here before. If the requested card was already on this order, the
    // line above has cleared it and this does nothing.
    releaseCard(player, order)
    order.cardId = card.onlyId
    card.state = CardState.onTruck
    return request
  },

  TruckCancelCard(player, request) {
    const { order } = findUnsentOrder(player, request)
    if (!order.cardId) throw new Refusal('noCard')
    releaseCard(player, order)
    return request
  },
}

/** An order that has left with the card is still paid as if the card were there. */
export function dropCard(player: Player, { onlyId }: { onlyId: number }) {
  const found = findOrderOfCard(player, onlyId)
  if (!found) return
  const { place, order } = found
  // Once the trip has begun, payment still needs the card's worth. An unsent order keeps nothing
  // and simply loses the card.
  if (order.trip) order.trip.keptBonus = bonusOf(player, order)
  releaseCard(player, order)
  // The push of the order alone would make the client free its truck.
  player.push(SCProtos.TruckMapData, { map: shownDestination(place) })
}

/**
 * An order without a truck passes undefined, which matches no truck.
 */
export const findTruck = (player: Player, id?: number) => trucksOf(player).find(truck => truck.id === id)

export const cardOf = (player: Player, { cardId }: Order) => (cardId ? findCard(player, cardId) : undefined)

/**
 * Works the bonus out anew at each call, from the card as it is now, and falls back on the kept
 * one when the card is gone. The result is undefined for an order that has neither.
 */
export function bonusOf(player: Player, order: Order): CardBonus | undefined {
  const card = cardOf(player, order)
  if (!card) return order.trip?.keptBonus
  return cardBonus(tables, card, cardAttributes(tables, card, highestStars(ownCardsOf(player))))
}

/**
 * Clears both sides of the link. The truck is looked up before truckId is wiped, since that is the
 * one way to it from here. Removing a delivered order also comes through here, which is how a
 * truck gets free after its trip.
 */
export function releaseTruck(player: Player, order: Order) {
  const truck = findTruck(player, order.truckId)
  if (truck) Object.assign(truck, { state: TruckState.Free, mapId: 0, orderId: 0 })
  order.truckId = undefined
}

export function releaseCard(player: Player, order: Order) {
  const card = cardOf(player, order)
  if (card) card.state = CardState.Free
  order.cardId = undefined
}
