/** One kind of item that the quick use would spend. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_AccelerateUseNItem } from '../../ui/Accelerate/UI_AccelerateUseNItem.ts'
import { mainData } from '../main/mainData.ts'

export class AccelerateUseNItem extends BaseComp(UI_AccelerateUseNItem) {
  setData({ itemNo, itemNum }: Proto.Common.Item) {
    this.m_loaderIcon.url = mainData.getItemIcon(itemNo) ?? ''
    this.m_txtCount.text = String(itemNum)
  }
}
