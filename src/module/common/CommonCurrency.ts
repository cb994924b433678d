/** Two counters, whose plus leads to the shop. */
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_CommonCurrency } from '../../ui/Common/UI_CommonCurrency.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { openShopFor } from './openShopFor.ts'

/**
 * Pairs two counters, gold and diamonds unless `init` names other items. The ids are kept here and
 * reach the counters in `doShown`, while the tap actions are handed over at once.
 */
type Action = (() => void) | null

export class CommonCurrency extends BaseComp(UI_CommonCurrency) {
  itemId1 = GOLD_ITEM_ID
  itemId2 = DIAMOND_ITEM_ID

  protected override doInit() {
    this.m_item1.clickFunc = () => openShopFor(GOLD_ITEM_ID)
    this.m_item2.clickFunc = () => openShopFor(DIAMOND_ITEM_ID)
  }

  protected override doShown() {
    this.m_item1.itemId = this.itemId1
    this.m_item2.itemId = this.itemId2
  }

  init(itemId1: number, itemId2: number, onClick1?: Action, onClick2?: Action) {
    this.itemId1 = itemId1
    this.itemId2 = itemId2
    this.m_item1.clickFunc = onClick1
    this.m_item2.clickFunc = onClick2
    // A pair not yet on screen gets its ids when it is shown.
    if (this.shown) this.doShown()
  }
}
