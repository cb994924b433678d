/** The orders of one destination. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_TruckAllOrderComp } from '../../ui/Truck/UI_TruckAllOrderComp.ts'
import { AccelerateType } from '../accelerate/AccelerateDefine.ts'
import { mainData } from '../main/mainData.ts'
import { TruckCtrl } from './TruckCtrl.ts'
import { TruckData } from './TruckData.ts'
import { SMALL_TRUCK_MAP_ITEM, TruckOrderState } from './TruckDefine.ts'
import { getTruckMapCfg } from './truckTables.ts'

export class TruckAllOrderComp extends BaseComp(UI_TruckAllOrderComp) {
  private mapId = 0

  protected override doInit() {
    this.m_desc.visible = false
    this.m_listOrder.renderItem = (index, row) => row.setData(this.mapId, this.m_desc, this.orders[index])
    this.m_listOrder.onItemTap = (_row, index) => this.leadOn(this.orders[index]?.id)
  }

  protected override doShown() {
    const { UpdateAppointCard, UpdateAppoint, UpdateLogisticsInfo, TruckPutIn } = EventType
    const { updateStorehouseData, UpdataBagItem, UpdateTruck } = EventType
    const changes = [UpdateAppointCard, UpdateAppoint, UpdateLogisticsInfo, TruckPutIn, UpdateTruck]
    for (const change of [...changes, updateStorehouseData, UpdataBagItem]) {
      EventManager.regEvent(change, this.doRefresh, this)
    }
    this.doRefresh()
  }

  protected override doRefresh() {
    const wanted = TruckData.getShowItem(this.mapId)
    this.m_ctrlMark.selectedPage = wanted ? 'hide' : 'show'
    this.m_loaderItem.url = (wanted && mainData.getItemIcon(wanted)) || ''
    this.m_txtDone.setValues({ count: TruckData.getMapData(this.mapId)?.finishCount ?? 0 })
    // Without an order, one row counts down to the next.
    this.m_listOrder.numItems = Math.max(1, this.orders.length)
  }

  setMapId(mapId: number) {
    this.mapId = mapId
    const row = getTruckMapCfg(mapId)
    this.m_txtName.text = row?.name ?? ''
    this.m_loaderMap.url = row ? SMALL_TRUCK_MAP_ITEM + row.icon : ''
    this.m_listOrder.scrollTo(0)
  }

  private get orders() {
    return [...(TruckData.getMapData(this.mapId)?.orderList ?? [])].sort((a, b) => a.id - b.id)
  }

  private leadOn(orderId = 0) {
    const { mapId } = this
    switch (TruckData.getOrderData(mapId, orderId)?.state) {
      case TruckOrderState.UnTransport:
        return UIManager.openWin(WinType.TruckLogisticsInfoWin, { mapId, orderId })
      case TruckOrderState.Transpoting:
        return UIManager.openWin(WinType.AccelerateNWin, { type: AccelerateType.Truck, mapId, orderId })
      case TruckOrderState.WaittingEvent:
        SoundManager.play('Truck', 'event')
        return UIManager.openWin(WinType.TruckEventWin, { mapId, orderId })
      case TruckOrderState.WaittingReward:
        TruckCtrl.requestTruckGetPrize(mapId, orderId)
    }
  }
}
