/** How long an order's journey takes with this truck and card. */
import type { TruckRow } from '../../../tables/generated/Tables.ts'
import type { CardBonus } from './cardBonus.ts'

export function tripSeconds(time: number, truck: TruckRow, card?: CardBonus) {
  return Math.ceil((time * (10000 - truck.reduce_time) * (10000 - (card?.time ?? 0))) / 10000 ** 2)
}
