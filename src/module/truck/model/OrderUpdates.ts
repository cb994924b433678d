/** What replies and pushes do to an order, and with it to its truck and its card. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { CardState } from '../../../../rules/card.ts'
import { TruckEventState } from '../../../../rules/truck.ts'
import { Log } from '../../../core/Log.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { CardData } from '../../card/CardData.ts'
import { OrderState, TruckOrderState, TruckState } from '../TruckDefine.ts'
import { TruckRecords } from './TruckRecords.ts'

type Order = Proto.Truck.OrderData

/**
 * Keeps both ends of each link in step: an order names its truck and card, and the truck names its
 * destination and order back. Unknown orders are ignored, so replies may come in for orders that
 * are not in the lists.
 */
export class OrderUpdates extends TruckRecords {
  /**
   * Puts an unknown order at the end of its destination's list and replaces a known one at its
   * place, so the others keep their positions.
   */
  updateOrderData(order: Order) {
    const orders = this.getMapData(order.mapId)?.orderList
    if (!orders) return
    const index = orders.findIndex(each => each.id === order.id)
    if (index < 0) return void orders.push(order)
    // Taken from the old record, so it has to happen before that is overwritten, when its
    // `truckId` would be lost.
    const truck = this.getTruckData(orders[index].truckId)
    if (truck) truck.state = TruckState.Free
    orders[index] = order
  }

  updateOrderAssignTruck(mapId: number, orderId: number, truckId: number) {
    const order = this.getOrderData(mapId, orderId)
    if (!order || !truckId) return
    // Both releases come before the new link, because they reset trucks. If truck 3 moves from
    // order 11 to order 12, where truck 5 was, order 11 gets truck 0, trucks 3 and 5 are reset,
    // and then truck 3 is tied to order 12.
    for (const earlier of this.firstInEachDestination(each => each.truckId === truckId)) this.takeTruckOff(earlier)
    this.takeTruckOff(order)
    order.truckId = truckId
    const truck = this.getTruckData(truckId)
    if (truck) Object.assign(truck, { mapId, orderId })
  }

  cancelOrderAssignTruck(mapId: number, orderId: number) {
    const order = this.getOrderData(mapId, orderId)
    if (order) this.takeTruckOff(order)
  }

  /** 0 takes the card off. The caller marks a new card as being on a truck. */
  updateOrderCard(mapId: number, orderId: number, cardId: number) {
    const order = this.orderToUpdate(mapId, orderId)
    if (!order) return
    // Earlier orders only lose the number; the card itself is not freed, as it goes on to this
    // order. Doing this first also matters when the order already has the card: its number is 0 by
    // then, so freeCard leaves the card alone.
    if (cardId) for (const earlier of this.firstInEachDestination(each => each.cardId === cardId)) earlier.cardId = 0
    freeCard(order)
    order.cardId = cardId
  }

  /** `slot` counts from 0. */
  updateOrderState(mapId: number, orderId: number, slot: number) {
    const item = this.orderToUpdate(mapId, orderId)?.itemList[slot]
    if (item) item.state = OrderState.Loader
  }

  updateOrderTime(mapId: number, orderId: number, finishTime: number) {
    const order = this.orderToUpdate(mapId, orderId)
    if (!order) return
    order.finishTime = finishTime
    // A time already reached is noted, but sets neither order nor truck in motion.
    if (finishTime <= TimeManager.serverTime) return
    order.state = TruckOrderState.Transpoting
    const truck = this.getTruckData(order.truckId)
    if (truck) Object.assign(truck, { state: TruckState.Transpoting, orderId })
  }

  updateOrderEndState(mapId: number, orderId: number, state: TruckOrderState) {
    const order = this.orderToUpdate(mapId, orderId)
    if (!order) return
    order.state = state
    if (state !== TruckOrderState.Transpoting) order.finishTime = 0
  }

  updateOrderEvent({ mapId, orderId, state, eventList }: Proto.Truck.G2C_TruckOrderEvent) {
    // Goes first because it reports an unknown destination; the lookup below is silent, so there
    // is one log entry and not two.
    this.updateOrderEndState(mapId, orderId, state)
    const order = this.getOrderData(mapId, orderId)
    if (order) order.eventList = eventList
  }

  /** `index` counts from 1. */
  updateOrderEventState(mapId: number, orderId: number, index: number) {
    const event = this.orderToUpdate(mapId, orderId)?.eventList[index - 1]
    if (event) event.state = TruckEventState.Done
  }

  delOrderData(mapId: number, orderId: number) {
    const order = this.orderToUpdate(mapId, orderId)
    if (!order) return
    const orders = this.ordersAt(mapId)
    // `ordersAt` gives the live list and `order` was found in it, so indexOf cannot return -1,
    // with which splice would remove the last order.
    orders.splice(orders.indexOf(order), 1)
    freeCard(order)
    this.resetTruckStatus(order.truckId)
  }

  private orderToUpdate(mapId: number, orderId: number) {
    // A truck that came back while the player was away is pushed before the first list.
    if (this.destinations.size > 0 && !this.getMapData(mapId)) Log.e(`不存在该地图, id: ${mapId}`)
    return this.getOrderData(mapId, orderId)
  }

  private firstInEachDestination(matches: (order: Order) => boolean) {
    // Takes at most one match from each destination, and the empty array makes flatMap skip those
    // without one. This suffices as long as a truck or card is on no more than one order per
    // destination.
    return [...this.destinations.values()].flatMap(map => map.orderList.find(matches) ?? [])
  }

  private takeTruckOff(order: Order) {
    // Needs the number that the next line clears.
    this.resetTruckStatus(order.truckId)
    order.truckId = 0
  }
}

/**
 * Changes the card only; the order keeps its `cardId`, which the callers overwrite or drop with
 * the order.
 */
function freeCard({ cardId }: Order) {
  const card = cardId ? CardData.getCardData(cardId) : undefined
  if (card) card.state = CardState.Free
}
