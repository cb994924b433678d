/** The destinations that a player has opened, with their orders. There can be over a hundred, so they are kept short. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { CardBonus } from '../../../rules/truck.ts'
import { rolePart } from '../../game/rolePart.ts'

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

export interface Trip {
  endsAt: number
  isBack: boolean
  /** Drawn at the departure, and told on the return. */
  events: Proto.Truck.EventData[]
  /** What the card was worth that rode along and has left the village since. */
  keptBonus?: CardBonus
}

export const destinationsOf = rolePart<Destination[]>('truckDestinations', () => [])
