/** The truck and the card of an order: what they are worth, and letting them go. */
import { CardState, cardAttributes, highestStars } from '../../../rules/card.ts'
import { type CardBonus, cardBonus, TruckState } from '../../../rules/truck.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { findCard, ownCardsOf } from '../card/cards.ts'
import type { Order } from './destinationsOf.ts'
import { trucksOf } from './trucksOf.ts'

export const findTruck = (player: Player, id?: number) => trucksOf(player).find(truck => truck.id === id)

export const cardOf = (player: Player, { cardId }: Order) => (cardId ? findCard(player, cardId) : undefined)

export function bonusOf(player: Player, order: Order): CardBonus | undefined {
  const card = cardOf(player, order)
  if (!card) return order.trip?.keptBonus
  return cardBonus(tables, card, cardAttributes(tables, card, highestStars(ownCardsOf(player))))
}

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
