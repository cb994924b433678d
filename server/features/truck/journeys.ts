/** Departures, speed-ups and returns. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { AccelerateType } from '../../../rules/speedUp.ts'
import { TruckState, tripSeconds, truckRow } from '../../../rules/truck.ts'
import { tables } from '../../../tables/tables.ts'
import type { Handlers } from '../../game/Handlers.ts'
import { paySpeedUp } from '../../game/paySpeedUp.ts'
import { Refusal } from '../../Refusal.ts'
import { bonusOf, findTruck } from './crew.ts'
import { drawEvents } from './drawEvents.ts'
import { findOrder, findUnsentOrder, type PlacedOrder } from './findOrder.ts'
import { isGuided } from './guidedOrder.ts'
import type { Push } from './orderBook.ts'
import { shownOrder } from './shown.ts'

const START = { noTruck: 2, notLoaded: 3, sent: 4 }
const SPEED_UP = { notTravelling: 2, items: 3, diamonds: 4, wrongItem: 6 }

export const journeys: Handlers = {
  TruckStart(player, request) {
    const { place, order } = findUnsentOrder(player, request, START.sent)
    const truck = findTruck(player, order.truckId)
    if (!truck) throw new Refusal(START.noTruck)
    if (order.loaded?.length !== order.goods.length) throw new Refusal(START.notLoaded)
    const row = truckRow(tables.Truck, truck.lv)
    const card = bonusOf(player, order)
    const events = isGuided(order) ? [] : drawEvents(player, { place: tables.Map[place.id], truck: row, card })
    order.trip = { endsAt: player.now + tripSeconds(order.time, row, card), isBack: false, events }
    truck.state = TruckState.Transpoting
    return { ...request, finishTime: order.trip.endsAt }
  },

  TruckAccelerate(turn, request) {
    const found = findOrder(turn, request)
    const { trip } = found.order
    if (!trip || trip.isBack) throw new Refusal(SPEED_UP.notTravelling)
    const secondsLeft = trip.endsAt - turn.now
    trip.endsAt -= paySpeedUp(turn, request, { secondsLeft, subtype: AccelerateType.Truck, codes: SPEED_UP })
    returnIfDue(found, turn.now, turn.pushAfterReply)
    return { mapId: request.mapId, orderId: request.orderId, finishTime: trip.endsAt }
  },
}

export function returnIfDue({ place, order }: PlacedOrder, until: number, push: Push) {
  const { trip } = order
  if (!trip || trip.isBack || trip.endsAt > until) return
  trip.isBack = true
  const { mapId, id: orderId, state, eventList } = shownOrder(place.id, order)
  // The events go first: a window that finds none takes the prize at once.
  if (eventList.length > 0) push(SCProtos.TruckOrderEvent, { mapId, orderId, state, eventList })
  push(SCProtos.TruckOrderEnd, { mapId, orderId, state })
}
