/** A truck in the list of those that an order can have. */
import { BaseComp } from '../../core/BaseComp.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UI_TruckListItem } from '../../ui/Truck/UI_TruckListItem.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { TruckData } from './TruckData.ts'
import { Num2Chinese, SMALL_TRUCK_ICON, TruckState } from './TruckDefine.ts'
import { getTruckCfg, getTruckUnlockConsume, truckBonuses } from './truckTables.ts'

/**
 * Fills one row of the truck list from a truck number, joining the player's own record with the
 * table row of its level. It keeps no state, so setData must be called again whenever the truck or
 * the choice changes.
 */
export class TruckListItem extends BaseComp(UI_TruckListItem) {
  protected override doInit() {
    this.m_loaderIcon.url = mainData.getItemSmallIcon(GOLD_ITEM_ID)
  }

  /** One that is not owned shows what it will be. */
  setData(id: number, chosen?: number) {
    const truck = TruckData.getTruckData(id)
    const row = getTruckCfg(truck?.lv ?? 1)
    if (!row) return
    this.m_ctrlState.selectedPage = !truck ? 'lock' : truck.state === TruckState.Free ? 'free' : 'transporting'
    this.m_ctrlSelect.selectedPage = id === chosen ? 'selectItem' : 'unselect'
    // Truck 1 has no predecessor and gets 'hide'. With trucks 1 and 2 owned, 3 gets 'hide' and 4
    // gets 'show'.
    this.m_ctrlShowBuy.selectedPage = id > 1 && !TruckData.getTruckData(id - 1) ? 'show' : 'hide'
    this.m_txtName.setValues({ no: Num2Chinese[id] })
    this.m_txtLv.setValues({ lv: row.level })
    this.m_loaderTruckIcon.url = SMALL_TRUCK_ICON + row.icon
    // Prices are indexed from 0 and trucks from 1, so truck 3 reads entry 2.
    this.m_txtUnlockCount.text = formatNumber(getTruckUnlockConsume()[id - 1], true)
    // Paired with truckBonuses by index; a sixth bonus would find no field and throw.
    const values = [this.m_txtMoneyBf, this.m_txtTimeBf, this.m_txtPerBf, this.m_txtTimesBf, this.m_txtEventBf]
    for (const [i, bonus] of truckBonuses(row).entries()) values[i].text = bonus
  }
}
