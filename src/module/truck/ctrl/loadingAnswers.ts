/** Replies and pushes about an order that has not left: its goods, its truck, its card, and giving it up. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { CardState } from '../../../../rules/card.ts'
import { EventType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { CardData } from '../../card/CardData.ts'
import { TruckData } from '../TruckData.ts'
import { announceIcon, announceOrders } from './truckEvents.ts'

/**
 * Keeps the stored order in step with what the server accepts while it is being loaded, then tells
 * the windows. Error replies and an empty order push change nothing. Assigning and cancelling send
 * the same event, told apart by isCancel.
 */
export const loadingAnswers = {
  orderPush({ order }: Proto.Truck.G2C_TruckOrderData) {
    if (!order) return
    TruckData.updateOrderData(order)
    // 0 stands for no waiting time, which giveUp relies on: a new order ends the wait.
    TruckData.setSmallestCd(order.mapId, 0)
    announceOrders()
  },

  putIn(reply: Proto.Truck.G2C_TruckPutIn) {
    if (reply.errCode) return
    // The reply counts slots from 1 and the stored list from 0. The event passes the reply on
    // unchanged, so its listeners get the index from 1.
    TruckData.updateOrderState(reply.mapId, reply.orderId, reply.index - 1)
    EventManager.sendEvent(EventType.TruckPutIn, reply)
    announceIcon()
  },

  assign({ errCode, mapId, orderId, truckId }: Proto.Truck.G2C_TruckAssign) {
    if (errCode) return
    TruckData.updateOrderAssignTruck(mapId, orderId, truckId)
    EventManager.sendEvent(EventType.UpdateAppoint, { mapId, orderId, truckId, isCancel: false })
    announceIcon()
  },

  cancel({ errCode, mapId, orderId }: Proto.Truck.G2C_TruckCancel) {
    if (errCode) return
    TruckData.cancelOrderAssignTruck(mapId, orderId)
    EventManager.sendEvent(EventType.UpdateAppoint, { mapId, orderId, isCancel: true })
    announceIcon()
  },

  assignCard({ errCode, mapId, orderId, cardId }: Proto.Truck.G2C_TruckAssignCard) {
    if (errCode) return
    const card = CardData.getCardData(cardId)
    if (card) card.state = CardState.onTruck
    TruckData.updateOrderCard(mapId, orderId, cardId)
    EventManager.sendEvent(EventType.UpdateAppointCard, { mapId, orderId, cardId, isCancel: false })
  },

  cancelCard({ errCode, mapId, orderId }: Proto.Truck.G2C_TruckCancelCard) {
    if (errCode) return
    // Card 0 means that no card is assigned.
    TruckData.updateOrderCard(mapId, orderId, 0)
    EventManager.sendEvent(EventType.UpdateAppointCard, { mapId, orderId, isCancel: true })
  },

  giveUp({ errCode, mapId, orderId, cd }: Proto.Truck.G2C_TruckGiveUp) {
    if (errCode) return
    const stored = TruckData.getSmallestCd(mapId)
    // Keeps the earliest time still to come. At server time 300, a stored 500 gives way to a cd of
    // 400 and a stored 350 stays; a stored 200 is past and is replaced.
    if (stored === 0 || stored < TimeManager.serverTime || stored > cd) TruckData.setSmallestCd(mapId, cd)
    TruckData.delOrderData(mapId, orderId)
    announceOrders()
  },
}
