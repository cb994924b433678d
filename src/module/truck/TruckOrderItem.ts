/** A good that an order asks for, or something that it may bring. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { Utils } from '../../core/Utils.ts'
import { UI_TruckOrderItem } from '../../ui/Truck/UI_TruckOrderItem.ts'
import type { CommonItemDesc } from '../common/CommonItemDesc.ts'
import { Shortfall } from '../common/Shortfall.ts'
import { mainData } from '../main/mainData.ts'
import { OrderState, TruckOrderRewardShow } from './TruckDefine.ts'

export class TruckOrderItem extends BaseComp(UI_TruckOrderItem) {
  /** The slot, or -1 for a prize. */
  index = -1

  setData(slot: Proto.Truck.OrderItem, index = -1) {
    this.index = index
    this.m_ctrlState.selectedPage = 'normal'
    showSlot(this, slot)
  }

  /** An item number, or one of the markers of `TruckOrderRewardShow`. */
  setNeedData(entry: number, tip: CommonItemDesc) {
    this.index = -1
    this.m_ctrlLack.selectedPage = 'none'
    this.onPress = this.onRelease = this.onRollOut = undefined
    if (entry === TruckOrderRewardShow.RandEvent) this.m_ctrlState.selectedPage = 'event'
    else if (entry === TruckOrderRewardShow.RandReward) this.m_ctrlState.selectedPage = 'randReward'
    else {
      this.m_ctrlState.selectedPage = 'normal'
      this.m_loaderItem.url = mainData.getItemIcon(entry) ?? ''
      Utils.showItemInfo(this, tip, entry)
    }
  }
}

/** Also for the slots of the loading window, whose members have the same names. */
export function showSlot(
  cell: Pick<UI_TruckOrderItem, 'm_loaderItem' | 'm_txtCount' | 'm_txtLackCount'> & {
    m_ctrlLack: { selectedPage: 'lack' | 'full' | 'loader' | 'none' }
  },
  { itemNo, itemNum, state }: Proto.Truck.OrderItem,
) {
  const need = Object.assign(new Shortfall(), { itemNo, needed: itemNum })
  cell.m_ctrlLack.selectedPage = state !== OrderState.Empty ? 'loader' : need.missing > 0 ? 'lack' : 'full'
  cell.m_txtCount.text = cell.m_txtLackCount.text = need.counter
  cell.m_loaderItem.url = mainData.getItemIcon(itemNo) ?? ''
}
