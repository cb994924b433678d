/** Replies and pushes about an order from its departure to its prize. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { EventType, WinType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { toast } from '../../common/toast.ts'
import { mainData } from '../../main/mainData.ts'
import { TruckData } from '../TruckData.ts'
import { TruckOrderState } from '../TruckDefine.ts'
import { announceOrders } from './truckEvents.ts'

/**
 * Follows an order in TruckData through departure, events, return and prize. Each handler updates
 * the record before it sends events, so that listeners find the new state, and a reply with an
 * error code leaves the record alone. Listeners that need the truck get its id from the stored
 * order, as these messages name only destination and order.
 */
export const journeyAnswers = {
  start({ errCode, mapId, orderId, finishTime }: Proto.Truck.G2C_TruckStart) {
    if (errCode) return
    TruckData.updateOrderTime(mapId, orderId, finishTime)
    announceOrders()
    const order = TruckData.getOrderData(mapId, orderId)
    if (order) EventManager.sendEvent(EventType.TruckSendGood, { truckID: order.truckId })
  },

  accelerate({ errCode, mapId, orderId, finishTime }: Proto.Truck.G2C_TruckAccelerate) {
    if (errCode) return toast(CommonText.Tips.accelerationFail)
    TruckData.updateOrderTime(mapId, orderId, finishTime)
    toast(CommonText.Tips.accelerationSucces)
    EventManager.sendEvent(EventType.UpdateOrderTime)
  },

  eventPush(push: Proto.Truck.G2C_TruckOrderEvent) {
    TruckData.updateOrderEvent(push)
    announceOrders()
  },

  endPush({ mapId, orderId, state }: Proto.Truck.G2C_TruckOrderEnd) {
    TruckData.updateOrderEndState(mapId, orderId, state)
    announceOrders()
    const truckID = TruckData.getOrderData(mapId, orderId)?.truckId
    // Waiting for an event or for the prize both count as back. Other states are stored and
    // announced too, but send no TruckFinishSend.
    const isBack = state === TruckOrderState.WaittingEvent || state === TruckOrderState.WaittingReward
    if (isBack && truckID) EventManager.sendEvent(EventType.TruckFinishSend, { truckID })
    EventManager.sendEvent(EventType.UpdateWaitingTruck)
  },

  submit({ errCode, mapId, orderId, index, answer, itemList }: Proto.Truck.G2C_TruckSubmit) {
    if (errCode) return
    TruckData.updateOrderEventState(mapId, orderId, index)
    EventManager.sendEvent(EventType.UpdataEventView)
    // An answer that brings no items still updates the event view, but opens no reward window.
    if (itemList.length === 0) return
    const isRight = TruckData.getEventAnswerRight(mapId, orderId, index, answer)
    UIManager.openWin(WinType.RewardTips, { itemDatas: itemList, answer: isRight })
  },

  /** The prize itself has come by the item push. */
  prize({ errCode, mapId, orderId }: Proto.Truck.G2C_TruckGetPrize) {
    if (errCode) return
    const map = TruckData.getMapData(mapId)
    // Counted here, without waiting for a new record of the destination; the lock tip of the next
    // destination shows this number.
    if (map) map.finishCount++
    // Comes before announceOrders, so that whoever redraws on it no longer finds the order.
    TruckData.delOrderData(mapId, orderId)
    announceOrders()
    EventManager.sendEvent(EventType.UpdateWaitingTruck)
    mainData.playerInfo.truck.value++
  },
}
