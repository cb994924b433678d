/** Chooses the truck for an order. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_TruckListWin } from '../../ui/Truck/UI_TruckListWin.ts'
import { affordsCoins } from '../common/affordsCoins.ts'
import { toast } from '../common/toast.ts'
import { TruckCtrl } from './TruckCtrl.ts'
import { TruckData } from './TruckData.ts'
import { TruckState } from './TruckDefine.ts'
import { getTruckCount, getTruckUnlockConsume } from './truckTables.ts'

/**
 * Lists every truck number for one order and acts on the tapped one: an owned truck is assigned or
 * taken off, one not owned leads to the purchase. The rows are drawn from the sorted numbers in
 * trucks, while states and the order's choice are read anew from TruckData. Truck and appointment
 * events run doRefresh, which sorts again.
 */
export class TruckListWin extends BaseWindow<WinType.TruckListWin, UI_TruckListWin> {
  /** Truck numbers: the free first, those not owned last. */
  private trucks: number[] = []

  protected override doInitRes() {
    this.initRes(UI_TruckListWin.URL)
  }

  protected override doInit() {
    const view = UI_TruckListWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_list.renderItem = (index, row) => row.setData(this.trucks[index], this.chosen)
    view.m_list.onItemTap = (_row, index) => this.choose(this.trucks[index])
  }

  protected override doShown() {
    for (const change of [EventType.UpdateTruckUnlock, EventType.UpdateAppoint, EventType.UpdateTruck] as const) {
      EventManager.regEvent(change, this.doRefresh, this)
    }
    this.doRefresh()
  }

  protected override doRefresh() {
    const state = (id: number) => TruckData.getTruckData(id)?.state ?? TruckState.Lock
    // Sorted by the enum's numbers, then by truck number. With 1 on the road, 2 free and 3 not
    // owned, the list reads 2, 1, 3.
    this.trucks = Array.from({ length: getTruckCount() }, (_, i) => i + 1).sort((a, b) => state(a) - state(b) || a - b)
    this.contentPane.m_list.numItems = this.trucks.length
  }

  /**
   * Undefined when the order is gone; then no row is marked as selected.
   */
  private get chosen() {
    return TruckData.getOrderData(this.params.mapId, this.params.orderId)?.truckId
  }

  private choose(id: number) {
    const { mapId, orderId } = this.params
    const truck = TruckData.getTruckData(id)
    if (!truck) return this.buy(id)
    if (truck.state === TruckState.Transpoting) return toast(CommonText.truck.transportFail)
    once(this, () => {
      // Tapping the truck that the order already has takes it off again.
      if (id === this.chosen) TruckCtrl.requestTruckCancel(mapId, orderId)
      else TruckCtrl.requestTruckAssign(mapId, orderId, id)
      this.hide()
    })
  }

  /** Only the next one is for sale. */
  private buy(id: number) {
    // With 1 and 2 owned, a tap on 3 goes on to the price, and a tap on 4 does nothing.
    if (!TruckData.getTruckData(id - 1)) return
    // The price of truck 3 is entry 2. If the coins don't suffice, this list closes and no
    // purchase window opens.
    if (affordsCoins(getTruckUnlockConsume()[id - 1])) UIManager.openWin(WinType.TruckUnlockWin, id)
    else this.hide(true)
  }
}
