/** Which truck and which card go with an order. Until it is sent, both can move to another. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { CardState, IN_BUILDING } from '../../../rules/card.ts'
import { TruckState } from '../../../rules/truck.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { cardsOf, findCard } from '../card/cards.ts'
import { bonusOf, findTruck, releaseCard, releaseTruck } from './crew.ts'
import { findOrder, findOrderOfCard, findUnsentOrder } from './findOrder.ts'
import { shownDestination } from './shown.ts'

/**
 * Links trucks and cards to orders that have not left yet, and undoes those links. Each handler
 * looks the order up first, then checks the truck or card, and changes state last, so a refusal
 * leaves everything as it was. A truck link is kept on both sides, in the order and in the truck,
 * while a card has just its state. The numbers here are the refusal codes, which differ from one
 * request to the next.
 */
const ASSIGN = { busy: 2, sent: 3, notOwned: 4 }
const CANCEL = { sent: 2, noTruck: 3 }
const ASSIGN_CARD = { notOwned: 2, busy: 3, sent: 4 }
const CANCEL_CARD = { noCard: 2, sent: 3 }

export const assigning: Handlers = {
  TruckAssign(player, request) {
    const { place, order } = findUnsentOrder(player, request, ASSIGN.sent)
    const truck = findTruck(player, request.truckId)
    if (!truck) throw new Refusal(ASSIGN.notOwned)
    if (truck.state !== TruckState.Free) throw new Refusal(ASSIGN.busy)
    // A free truck may still be linked to an unsent order. That order has to let go first, or two
    // orders would name the same truck.
    if (truck.orderId !== 0) releaseTruck(player, findOrder(player, truck).order)
    releaseTruck(player, order)
    order.truckId = truck.id
    Object.assign(truck, { mapId: place.id, orderId: order.id })
    return request
  },

  TruckCancel(player, request) {
    const { order } = findUnsentOrder(player, request, CANCEL.sent)
    if (!order.truckId) throw new Refusal(CANCEL.noTruck)
    releaseTruck(player, order)
    return request
  },

  TruckAssignCard(player, request) {
    const { order } = findUnsentOrder(player, request, ASSIGN_CARD.sent)
    const card = findCard(player, request.cardId)
    if (!card) throw new Refusal(ASSIGN_CARD.notOwned)
    const earlier = findOrderOfCard(player, card.onlyId)?.order
    // Another copy of the same card working in a building blocks this one too, so the test
    // compares cardId and not onlyId.
    const isAtWork = cardsOf(player).some(copy => copy.cardId === card.cardId && copy.state === IN_BUILDING)
    if (isAtWork || earlier?.trip) throw new Refusal(ASSIGN_CARD.busy)
    if (earlier) releaseCard(player, earlier)
    releaseCard(player, order)
    order.cardId = card.onlyId
    // This comes after both releases, because releasing the card from its earlier order sets it
    // free.
    card.state = CardState.onTruck
    return request
  },

  TruckCancelCard(player, request) {
    const { order } = findUnsentOrder(player, request, CANCEL_CARD.sent)
    if (!order.cardId) throw new Refusal(CANCEL_CARD.noCard)
    releaseCard(player, order)
    return request
  },
}

/** An order that has left with the card is still paid as if the card were there. */
export function dropCard(player: Player, { onlyId }: { onlyId: number }) {
  const found = findOrderOfCard(player, onlyId)
  if (!found) return
  const { place, order } = found
  // The bonus is worked out while the order still names the card; after the release there would be
  // nothing to compute it from.
  if (order.trip) order.trip.keptBonus = bonusOf(player, order)
  releaseCard(player, order)
  // The push of the order alone would make the client free its truck.
  player.push(SCProtos.TruckMapData, { map: shownDestination(place) })
}
