/** Questions about one order: its time, its load, its events and what it will pay. */

import { cardBonus, orderIncome, TruckEventState, TruckEventType } from '../../../../rules/truck.ts'
import { ConfigManager } from '../../../core/ConfigManager.ts'
import { TimeManager } from '../../../core/TimeManager.ts'
import { CardData } from '../../card/CardData.ts'
import { cardTables } from '../../card/cardTables.ts'
import { OrderState } from '../TruckDefine.ts'
import { OrderUpdates } from './OrderUpdates.ts'

/**
 * Reads the records that the parent classes keep and changes none of them. An unknown order gets a
 * plain answer and no error: 0, false, null or zero totals, and for an event's answer true.
 */
export class OrderEstimates extends OrderUpdates {
  getOrderTime(mapId: number, orderId: number) {
    return this.getOrderData(mapId, orderId)?.finishTime ?? 0
  }

  getOrderRemindTime(mapId: number, orderId: number) {
    const order = this.getOrderData(mapId, orderId)
    if (!order) return { totalTime: 0, remainingTime: 0 }
    // With a finish time of 1000 and a server time of 940 the rest is 60; once the time has
    // passed, or while it is 0, the rest is 0 and never negative.
    return { totalTime: order.time, remainingTime: Math.max(0, order.finishTime - TimeManager.serverTime) }
  }

  /** Whether everything is aboard. */
  getOrderLoader(mapId: number, orderId: number) {
    // An order without any items counts as loaded, because `every` holds for an empty list.
    return this.getOrderData(mapId, orderId)?.itemList.every(slot => slot.state !== OrderState.Empty) ?? false
  }

  getFirstUncompleteEvent(mapId: number, orderId: number) {
    return this.getOrderData(mapId, orderId)?.eventList.find(event => event.state === TruckEventState.Open) ?? null
  }

  /** Only a riddle can be answered wrongly. */
  getEventAnswerRight(mapId: number, orderId: number, index: number, answer: number) {
    // `index` counts from 1, so event 1 is eventList[0].
    const event = this.getOrderData(mapId, orderId)?.eventList[index - 1]
    const row = event && this.getTruckRandomEventCfg(event.cid)
    // False needs a riddle whose row names a right answer and a different answer other than 0:
    // with `right` 2, answer 3 is wrong, while 2 and 0 pass.
    return !answer || row?.type !== TruckEventType.Riddle || !row.right || row.right === answer
  }

  getOrderIncome(mapId: number, orderId: number) {
    const order = this.getOrderData(mapId, orderId)
    const place = order && this.getTruckMapCfg(mapId)
    const items = ConfigManager.getConfig('Item')
    if (!order || !place || !items) return { gold: 0, exp: 0 }
    // Truck and card are optional: without them orderIncome gets undefined in their place and
    // reckons from goods and destination.
    const truck = this.getTruckData(order.truckId)
    const card = order.cardId ? CardData.getCardData(order.cardId) : undefined
    return orderIncome(items, {
      goods: order.itemList,
      place,
      truck: truck && this.getTruckCfg(truck.lv),
      card: card && cardBonus(cardTables(), card, CardData.getFinalAttrByCard(card)),
    })
  }
}
