/** The trucks that a player owns, in the order of their numbers; none until the yard is repaired. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { rolePart } from '../../game/rolePart.ts'

export const trucksOf = rolePart<Proto.Truck.TruckData[]>('trucks', () => [])
