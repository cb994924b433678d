/** Welcomes a truck that is back, sends one with a loaded order, or loads a slot. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { aimsOf } from './aimsOf.ts'
import type { Habit } from './Habit.ts'
import { loadableSlot } from './loadableSlot.ts'

/**
 * Makes one move for the trucks in a call and returns its seconds, or 0 if none was possible.
 * Orders that are under way and need an answer come first. After them the orders from aimsOf are
 * tried in turn, and the first that can be sent or loaded ends the call.
 */
const STATE = { event: 2, prize: 3 }
const SECONDS = { load: 4, send: 10 }

export const serveTrucks: Habit = async sight => {
  const back = sight.trucks.mapList.flatMap(place => place.orderList).find(order => order.state >= STATE.event)
  if (back) {
    const order = { mapId: back.mapId, orderId: back.id }
    if (back.state === STATE.prize) await sight.ask(CSProtos.TruckGetPrize, order)
    else await sight.ask(CSProtos.TruckSubmit, { ...order, index: back.eventList.find(event => !event.state)!.id })
    return SECONDS.load
  }

  const truck = sight.trucks.truckList.find(({ orderId }) => !orderId)
  for (const { mapId, id: orderId, itemList } of aimsOf(sight)) {
    if (truck && itemList.every(slot => slot.state)) {
      await sight.ask(CSProtos.TruckAssign, { mapId, orderId, truckId: truck.id })
      // The start request names no truck, so the assignment has to come before it.
      await sight.ask(CSProtos.TruckStart, { mapId, orderId })
      return SECONDS.send
    }
    const index = loadableSlot(sight, itemList)
    if (index === 0) continue
    await sight.ask(CSProtos.TruckPutIn, { mapId, orderId, index })
    return SECONDS.load
  }
  return 0
}
