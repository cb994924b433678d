/** The bubble that describes a pressed item; `Utils.showItemInfo` shows and places it. */
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_CommonItemDesc } from '../../ui/Common/UI_CommonItemDesc.ts'
import { mainData } from '../main/mainData.ts'
import { producerName } from './heldStack.ts'

/**
 * Fills the bubble from the item's row, the player's count and the name of its producer. An
 * unknown item number changes nothing in it.
 */
export class CommonItemDesc extends BaseComp(UI_CommonItemDesc) {
  setItemNo(itemNo: number) {
    const item = mainData.getItemConf(itemNo)
    if (!item) return
    const name = producerName(item)
    // A `show_type` of 0 falls back to page 1.
    this.m_ctrlType.selectedIndex = item.show_type || 1
    this.m_txtName.text = item.name
    this.m_txtDesc.text = item.tips
    this.m_txtCount1.text = this.m_txtCount2.text = mainData.getMyItemCount(itemNo)
    this.m_txtGet2.setValues({ name })
    // An item without a producer gets no line about its origin.
    this.m_txtGet2.visible = name !== ''
  }
}
