/** Loads one slot of an order: from the storehouse, or with what is missing bought for a price that is agreed to. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once, singleTap } from '../../core/singleTap.ts'
import { UI_TruckOrderInfo } from '../../ui/Truck/UI_TruckOrderInfo.ts'
import type { ItemGrid } from '../common/ItemGrid.ts'
import type { LackItemGrid } from '../common/LackItemGrid.ts'
import { Shortfall } from '../common/Shortfall.ts'
import { affordsDiamonds, confirmSpending } from '../common/spendDiamonds.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { TruckCtrl } from './TruckCtrl.ts'
import { TruckData } from './TruckData.ts'
import { OrderState } from './TruckDefine.ts'

export class TruckOrderInfo extends BaseWindow<WinType.TruckOrderInfoWin, UI_TruckOrderInfo> {
  private readonly shortfall = new Shortfall()

  protected override doInitRes() {
    this.initRes(UI_TruckOrderInfo.URL)
  }

  protected override doInit() {
    const view = UI_TruckOrderInfo.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnPutIn.onTap = singleTap(this, () => this.load(0))
    view.m_btnBuy.onTap = singleTap(this, () => this.buy())
  }

  protected override doShown() {
    EventManager.regEvent(EventType.TruckPutIn, () => this.hide(), this)
    for (const change of [EventType.updateStorehouseData, EventType.UpdataBagItem, EventType.DiamondChange] as const) {
      EventManager.regEvent(change, this.doRefresh, this)
    }
    this.doRefresh()
  }

  /** The slot as it is now: the records are replaced while the window is open. */
  protected override doRefresh() {
    const { mapId, orderId, index } = this.params
    const slot = TruckData.getOrderData(mapId, orderId)?.itemList[index]
    const item = slot && mainData.getItemConf(slot.itemNo)
    if (!item || slot.state !== OrderState.Empty) return this.hide(true)
    const view = this.contentPane
    const need = this.shortfall
    need.itemNo = slot.itemNo
    need.needed = slot.itemNum
    view.m_txtName.text = item.name
    view.m_ctrlStatus.selectedPage = need.missing > 0 ? 'notEnough' : 'enough'
    const grid = view.m_leftItem.m_lackGrid as LackItemGrid
    grid.setItem(slot.itemNo, slot.itemNum, false, true)
    ;(view.m_rightItem as ItemGrid).setItemByItemNo(GOLD_ITEM_ID, item.price * need.missing)
    ;(view.m_rightItem as ItemGrid).itemName = ''
    view.m_btnBuy.enabled = item.diamond.length > 0
    view.m_btnBuy.m_gold_num.text = need.price
    view.m_btnBuy.m_ctrlColor.selectedPage = mainData.getCurDiamond() >= need.price ? 'white' : 'red'
  }

  private buy() {
    const { price } = this.shortfall
    if (price === 0) return this.load(0)
    if (affordsDiamonds(price)) confirmSpending(() => once(this.shortfall, () => this.load(price)))
    else this.hide(true)
  }

  /** `diamonds` is what the player has read on the button. */
  private load(diamonds: number) {
    const { mapId, orderId, index } = this.params
    TruckCtrl.requestTruckPutIn(mapId, orderId, index + 1, diamonds)
  }
}
