/** Loads one wagon: from the storehouse, or with what is missing bought for a price that is agreed to. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once, singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_TrainOrderInfo } from '../../ui/Train/UI_TrainOrderInfo.ts'
import type { ItemGrid } from '../common/ItemGrid.ts'
import type { LackItemGrid } from '../common/LackItemGrid.ts'
import { Shortfall } from '../common/Shortfall.ts'
import { affordsDiamonds, confirmSpending } from '../common/spendDiamonds.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { TrainCrtl } from './TrainCrtl.ts'
import { TrainData } from './TrainData.ts'
import { OrderState } from './TrainDefine.ts'

export class TrainOrderInfo extends BaseWindow<WinType.TrainOrderInfoWin, UI_TrainOrderInfo> {
  private readonly shortfall = new Shortfall()

  protected override doInitRes() {
    this.initRes(UI_TrainOrderInfo.URL)
  }

  protected override doInit() {
    const view = UI_TrainOrderInfo.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnPutIn.onTap = singleTap(this, () => this.load(0))
    view.m_btnBuy.onTap = singleTap(this, () => this.buy())
    view.m_txtName2.text = mainData.getItemConf(GOLD_ITEM_ID)?.name ?? ''
    const grid = view.m_leftItem.m_lackGrid as LackItemGrid
    grid.afterCallback = () => UIManager.closeWin(WinType.TrainWin)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.TrainPutIn, () => this.hide(), this)
    for (const change of [EventType.updateStorehouseData, EventType.UpdataBagItem, EventType.DiamondChange] as const) {
      EventManager.regEvent(change, this.doRefresh, this)
    }
    this.doRefresh()
  }

  /** The slot as it is now: the records are replaced while the window is open. */
  protected override doRefresh() {
    const { trainId, index } = this.params
    const slot = TrainData.getTrainData(trainId)?.orderList[index]
    const item = slot && mainData.getItemConf(slot.itemNo)
    if (!item || slot.state !== OrderState.Empty) return this.hide(true)
    const view = this.contentPane
    const need = this.shortfall
    need.itemNo = slot.itemNo
    need.needed = slot.itemNum
    view.m_txtName.text = item.name
    view.m_ctrlStatus.selectedPage = need.missing > 0 ? 'notEnough' : 'enough'
    ;(view.m_leftItem.m_lackGrid as LackItemGrid).setItem(slot.itemNo, slot.itemNum, false, true)
    const worth = view.m_rightItem as ItemGrid
    worth.setItemByItemNo(GOLD_ITEM_ID, item.price * slot.itemNum)
    worth.itemName = ''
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
    const { trainId, index } = this.params
    TrainCrtl.requestTrainPutIn(trainId, index + 1, diamonds)
  }
}
