/** One order in the list of its destination: what it asks, how far the truck is, or what it has brought. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { setting } from '../../core/ConfigManager.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_TruckAllOrderItem } from '../../ui/Truck/UI_TruckAllOrderItem.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import { TruckData } from './TruckData.ts'
import { OrderState, TruckOrderState } from './TruckDefine.ts'
import { getShowReward } from './truckTables.ts'

export class TruckAllOrderItem extends BaseComp(UI_TruckAllOrderItem) {
  private mapId = 0
  private orderId = 0

  /** Without an order it counts down to the next one. */
  setData(mapId: number, tip: CommonItemDesc, order?: Proto.Truck.OrderData) {
    this.mapId = mapId
    this.orderId = order?.id ?? 0
    TimerManager.unscheduleForTarget(this)
    this.m_ctrlEffect.stop()
    this.scale.set(1)
    if (!order) this.showWait()
    else if (order.state === TruckOrderState.UnTransport) this.showGoods(order, tip)
    else if (order.state === TruckOrderState.Transpoting) this.showJourney(order)
    else this.showPrizes(order, tip)
  }

  private showWait() {
    this.m_ctrlState.selectedPage = 'none'
    this.m_processFresh.max = setting('truckOrderPause')
    this.countDownToOrder()
    TimerManager.scheduleForver(this.countDownToOrder, this, 1, 1)
  }

  private countDownToOrder() {
    const left = TruckData.getSmallestCd(this.mapId) - TimeManager.serverTime
    if (left <= 0) return
    this.m_processFresh.value = setting('truckOrderPause') - left
    this.m_processFresh.m_txtTime.text = TextManager.getTimeStr(left)
  }

  private showGoods({ itemList }: Proto.Truck.OrderData, tip: CommonItemDesc) {
    const isLoaded = itemList.every(slot => slot.state !== OrderState.Empty)
    this.m_ctrlState.selectedPage = 'unTransport'
    this.m_ctrlTransLack.selectedPage = isLoaded ? 'full' : 'lack'
    this.m_btnGo.title = isLoaded ? CommonText.truck.send : CommonText.truck.load
    this.m_txtTime.text = TextManager.getTimeStr(TruckData.getTripSeconds(this.mapId, this.orderId))
    this.m_listNeed.renderItem = (index, cell) => {
      cell.setData(itemList[index], index)
      Utils.showItemInfo(cell, tip, itemList[index].itemNo)
    }
    this.m_listNeed.numItems = itemList.length
    if (isLoaded) this.m_ctrlEffect.play({ times: Number.POSITIVE_INFINITY })
  }

  private showJourney({ time }: Proto.Truck.OrderData) {
    this.m_ctrlState.selectedPage = 'transporting'
    this.m_transProcess.max = time
    this.followTruck()
    TimerManager.scheduleForver(this.followTruck, this, 1, 1)
  }

  private followTruck() {
    const { totalTime, remainingTime } = TruckData.getOrderRemindTime(this.mapId, this.orderId)
    this.m_transProcess.value = totalTime - remainingTime
    this.m_btnAcc.m_txtTime.text = TextManager.getTimeStr(remainingTime)
  }

  private showPrizes({ state }: Proto.Truck.OrderData, tip: CommonItemDesc) {
    const hasEvent = state === TruckOrderState.WaittingEvent
    const prizes = getShowReward(this.mapId, hasEvent, true)
    this.m_ctrlState.selectedPage = 'reward'
    this.m_btnReward.title = hasEvent ? CommonText.truck.meet : CommonText.truck.collect
    this.m_listReward.renderItem = (index, cell) => cell.setNeedData(prizes[index], tip)
    this.m_listReward.numItems = prizes.length
  }
}
