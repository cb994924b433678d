/** Draws what happens on a journey: mostly nothing, and nobody asks for goods that the village cannot make. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { CardBonus } from '../../../rules/truck.ts'
import { TruckEventState, TruckEventType } from '../../../rules/truck.ts'
import type { MapRow, TruckRow } from '../../../tables/generated/Tables.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { makeableGoods } from '../production/makeableGoods.ts'

/**
 * Decides at the departure which events a trip will have. One roll settles whether there are any,
 * then a weighted pick gives their number, and the events are drawn from those the destination
 * allows.
 */
interface Journey {
  place: MapRow
  truck: TruckRow
  card?: CardBonus
}

export function drawEvents(player: Player, { place, truck, card }: Journey): Proto.Truck.EventData[] {
  const { dice } = player
  // Chances count in ten-thousandths: a truck with 1500 and a card with 500 get events on rolls up
  // to 2000.
  if (dice.between(1, 10000) > truck.event_ratio + (card?.events ?? 0)) return []
  const makeable = makeableGoods(player)
  // The filter also makes a new array, so the splice below leaves the table row intact.
  const left = place.random_event.filter(id => {
    const { type, params } = tables.RandomEvent[id]
    return type !== TruckEventType.Goods || makeable.has(params[0])
  })
  const { num } = dice.pick(truck.event_num, each => each.weight)
  return Array.from({ length: Math.min(num, left.length) }, (_, i) => {
    // A drawn event leaves the list and cannot be drawn twice.
    const [cid] = left.splice(dice.between(0, left.length - 1), 1)
    return { id: i + 1, cid, state: TruckEventState.Open }
  })
}
