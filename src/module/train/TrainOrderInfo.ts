/** Loads one wagon: from the storehouse, or with what is missing bought for a price that is agreed to. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_TrainOrderInfo } from '../../ui/Train/UI_TrainOrderInfo.ts'
import { SlotLoading } from '../common/SlotLoading.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { TrainCrtl } from './TrainCrtl.ts'
import { TrainData } from './TrainData.ts'
import { OrderState } from './TrainDefine.ts'

export class TrainOrderInfo extends BaseWindow<WinType.TrainOrderInfoWin, UI_TrainOrderInfo> {
  private loading!: SlotLoading

  protected override doInitRes() {
    this.initRes(UI_TrainOrderInfo.URL)
  }

  protected override doInit() {
    const view = UI_TrainOrderInfo.create()
    this.contentPane = view
    this.addBlackBg()
    const leave = () => this.hide(true)
    this.loading = new SlotLoading(view, { load: diamonds => this.load(diamonds), leave, orders: WinType.TrainWin })
    view.m_txtName2.text = mainData.getItemConf(GOLD_ITEM_ID)?.name ?? ''
  }

  protected override doShown() {
    EventManager.regEvent(EventType.TrainPutIn, () => this.hide(), this)
    this.loading.listen(this.doRefresh, this)
    this.doRefresh()
  }

  /** The slot as it is now: the records are replaced while the window is open. */
  protected override doRefresh() {
    const { trainId, index } = this.params
    const slot = TrainData.getTrainData(trainId)?.orderList[index]
    if (slot?.state === OrderState.Empty && mainData.getItemConf(slot.itemNo)) this.loading.show(slot, 'all')
    else this.hide(true)
  }

  private load(diamonds: number) {
    const { trainId, index } = this.params
    TrainCrtl.requestTrainPutIn(trainId, index + 1, diamonds)
  }
}
