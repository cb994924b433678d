/** The counter of one thing in the bag. While it is shown it rolls to every new amount. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { dynamicChange, endDynamicChange } from '../../core/text/dynamicChange.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UI_CommonCurrencyItem } from '../../ui/Common/UI_CommonCurrencyItem.ts'
import { BagData } from '../bag/BagData.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'

/**
 * Shows how many of one item the bag holds and passes taps to an optional action. Three events
 * report changes while it is shown; each is matched against the own item id and ends in
 * `updateItem`. That method reads the total from the bag and treats the reported change only as
 * the distance to roll.
 */
export class CommonCurrencyItem extends BaseComp(UI_CommonCurrencyItem) {
  #itemId = 0
  #clickFunc?: (() => void) | null

  protected override doInit() {
    this.clickFunc = undefined
    this.onTap = () => this.#clickFunc?.()
    this.m_btnAdd.onTap = event => {
      if (!this.#clickFunc) return
      // Otherwise the same tap would go on to the cell's own `onTap` and run the action twice.
      event.stopPropagation()
      this.#clickFunc()
    }
  }

  protected override doShown() {
    EventManager.regEvent(EventType.MoneyChange, ({ changeValue }) => this.follow(GOLD_ITEM_ID, changeValue), this)
    EventManager.regEvent(EventType.DiamondChange, ({ changeValue }) => this.follow(DIAMOND_ITEM_ID, changeValue), this)
    EventManager.regEvent(EventType.UpdataBagItem, this.onBagChange, this)
    this.updateItem()
  }

  protected override doRefresh() {
    this.updateItem()
  }

  get itemId() {
    return this.#itemId
  }
  set itemId(itemNo) {
    this.#itemId = itemNo
    this.icon = mainData.getItemIcon(itemNo) ?? ''
    this.updateItem()
  }

  /** Without one the plus is hidden. */
  set clickFunc(action: (() => void) | null | undefined) {
    this.#clickFunc = action
    this.m_state.selectedPage = action ? 'add' : 'plain'
  }

  /** A counter that was given no item is written by its owner. */
  updateItem(change = 0) {
    if (!this.#itemId) return
    const count = BagData.getItemCountByItemNo(this.#itemId)
    // The bag already holds the new total here, so the start is counted back: with 130 held after
    // a gain of 30 it rolls from 100 to 130, and after a loss of 30 from 160 to 130.
    if (change) return dynamicChange(this.m_count, count - change, count)
    // A roll may still be running on this text, so it is ended before the plain count is written.
    endDynamicChange(this.m_count)
    this.m_count.text = formatNumber(count, true)
  }

  private follow(itemNo: number, change: number) {
    if (itemNo === this.#itemId) this.updateItem(change)
  }

  private onBagChange({ changeList }: { changeList: { itemNo: number; num: number }[] }) {
    const own = changeList.find(({ itemNo }) => itemNo === this.#itemId)
    if (own) this.updateItem(own.num)
  }
}
