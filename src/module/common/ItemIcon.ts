/** An item's picture in its quality frame. */
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_ItemIcon } from '../../ui/Common/UI_ItemIcon.ts'
import { mainData } from '../main/mainData.ts'
import { ItemQuailty } from '../main/mainDefine.ts'

/**
 * Setting `itemId` draws both picture and frame.
 */
export class ItemIcon extends BaseComp(UI_ItemIcon) {
  #itemId = 0

  get itemId() {
    return this.#itemId
  }
  set itemId(itemNo) {
    this.#itemId = itemNo
    this.icon = mainData.getItemIcon(itemNo) ?? ''
    // Qualities start at 1 and pages at 0, so quality 3 selects page 2. An item without a row gets
    // the white frame.
    this.m_quality.selectedIndex = (mainData.getItemConf(itemNo)?.quality ?? ItemQuailty.White) - 1
  }
}
