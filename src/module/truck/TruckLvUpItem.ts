/** One of the four trucks in the fleet's window. */
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_TruckLvItem } from '../../ui/Truck/UI_TruckLvItem.ts'
import { TruckData } from './TruckData.ts'
import { SMALL_TRUCK_ICON, TruckState } from './TruckDefine.ts'
import { getTruckCfg } from './truckTables.ts'

/**
 * Draws a truck's row from its id and the id chosen in the window. A truck that TruckData does not
 * hold is shown locked, with the icon of level 1.
 */
export class TruckLvUpItem extends BaseComp(UI_TruckLvItem) {
  setTruckId(id: number, chosen: number) {
    const truck = TruckData.getTruckData(id)
    this.m_ctrlState.selectedPage = id === chosen ? 'on' : 'off'
    this.m_ctrlLock.selectedPage = truck ? 'unlock' : 'lock'
    // Being on the road is tested first, so 'ready' means an order id on a truck that has not
    // left.
    this.m_ctrlTransport.selectedPage =
      truck?.state === TruckState.Transpoting ? 'transport' : truck?.orderId ? 'ready' : 'none'
    this.m_loaderTruck.url = SMALL_TRUCK_ICON + (getTruckCfg(truck?.lv ?? 1)?.icon ?? '')
  }
}
