/** Loads one slot of an order: from the storehouse, or with what is missing bought for a price that is agreed to. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_TruckOrderInfo } from '../../ui/Truck/UI_TruckOrderInfo.ts'
import { SlotLoading } from '../common/SlotLoading.ts'
import { mainData } from '../main/mainData.ts'
import { TruckCtrl } from './TruckCtrl.ts'
import { TruckData } from './TruckData.ts'
import { OrderState } from './TruckDefine.ts'

export class TruckOrderInfo extends BaseWindow<WinType.TruckOrderInfoWin, UI_TruckOrderInfo> {
  private loading!: SlotLoading

  protected override doInitRes() {
    this.initRes(UI_TruckOrderInfo.URL)
  }

  protected override doInit() {
    const view = UI_TruckOrderInfo.create()
    this.contentPane = view
    this.addBlackBg()
    const leave = () => this.hide(true)
    this.loading = new SlotLoading(view, { load: diamonds => this.load(diamonds), leave, orders: WinType.TruckWin })
  }

  protected override doShown() {
    EventManager.regEvent(EventType.TruckPutIn, () => this.hide(), this)
    this.loading.listen(this.doRefresh, this)
    this.doRefresh()
  }

  /** The slot as it is now: the records are replaced while the window is open. */
  protected override doRefresh() {
    const { mapId, orderId, index } = this.params
    const slot = TruckData.getOrderData(mapId, orderId)?.itemList[index]
    if (slot?.state === OrderState.Empty && mainData.getItemConf(slot.itemNo)) this.loading.show(slot, 'missing')
    else this.hide(true)
  }

  private load(diamonds: number) {
    const { mapId, orderId, index } = this.params
    TruckCtrl.requestTruckPutIn(mapId, orderId, index + 1, diamonds)
  }
}
