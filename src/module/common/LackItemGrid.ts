/** The cell of a needed material: it counts, sells what is missing, and leads to where it is made. Its owner refills it. */
import { BaseComp } from '../../core/BaseComp.ts'
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_LackItemGrid } from '../../ui/Common/UI_LackItemGrid.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, JumpType, LackShowState, LackState } from '../main/mainDefine.ts'
import { Shortfall } from './Shortfall.ts'
import { showArrow } from './showArrow.ts'

/**
 * Shows an item against a needed amount, with a button that buys the missing part. `setItem`
 * stores the need in a `Shortfall`, and `redraw` derives counter, price and both states from it. A
 * tap on the cell runs the owner's callback if there is one; otherwise it describes the item when
 * enough is held, or jumps to its production.
 */
type Hook = (() => void) | null

/** Of the item's cell, with and without the line for its name. */
const HEIGHT = { named: 150, bare: 120 }

export class LackItemGrid extends BaseComp(UI_LackItemGrid) {
  /**
   * `setItem` overwrites this, with true if its argument is left out.
   */
  isJump = true
  /** Takes the place of what a tap does. */
  clickCallback?: Hook
  /**
   * Runs before the jump is tried, so also when the jump then fails.
   */
  jumpBeforeCallback?: Hook
  /** After a jump that succeeded. */
  afterCallback?: Hook

  readonly #need = new Shortfall()
  #showBuyBtn = true
  #name = ''

  protected override doInit() {
    this.m_btnBuyItem.m_loaderIcon.url = mainData.getItemSmallIcon(DIAMOND_ITEM_ID)
    this.m_arrow.visible = false
    this.m_itemGrid.resetItem()
    this.onTap = () => this.onCellTap()
    this.m_btnBuyItem.onTap = event => {
      if (this.#need.missing === 0) return this.redraw()
      // Keeps the tap from the cell, which would otherwise jump away as well.
      event.stopPropagation()
      // The callback may come after the cell was destroyed, and then nothing is drawn.
      this.#need.buy(() => this.destroyed || this.redraw())
    }
  }

  setItem(itemNo: number, count = 0, showBuyBtn = true, isJump = true, name = '') {
    this.#need.itemNo = itemNo
    this.#need.needed = count
    this.#showBuyBtn = showBuyBtn
    this.isJump = isJump
    this.#name = name
    this.redraw()
  }

  getItemNo() {
    return this.#need.itemNo
  }

  getNeedCount() {
    return this.#need.needed
  }

  setShowState(state: LackShowState) {
    this.m_ctrlShowState.selectedIndex = state
  }

  setLackState(state: LackState) {
    this.m_ctrlLackState.selectedIndex = state
  }

  setItemBgType(page: string) {
    this.m_itemGrid.m_ctrlBg.select(page)
  }

  visibleArrow(show: boolean) {
    showArrow(this.m_arrow, show)
  }

  private redraw() {
    const { itemNo, missing, counter, price } = this.#need
    this.m_itemGrid.setItemByItemNo(itemNo)
    // Must follow `setItemByItemNo`, which writes the item's own name; without a given name the
    // line stays empty and the cell is lower.
    this.m_itemGrid.itemName = this.#name
    this.m_itemGrid.height = this.#name ? HEIGHT.named : HEIGHT.bare
    this.m_txtLack.text = this.m_txtFull.text = counter
    this.m_btnBuyItem.m_txtNeedCount.text = price
    // With 2 missing, a cell that may jump shows `Get`, and the buy button decides between `Lack`
    // and `LackNoBt`. With none missing it shows `None` with `Full` or `FullNoBt`.
    this.setShowState(missing > 0 && this.isJump ? LackShowState.Get : LackShowState.None)
    if (missing > 0) this.setLackState(this.#showBuyBtn ? LackState.Lack : LackState.LackNoBt)
    else this.setLackState(this.#showBuyBtn ? LackState.Full : LackState.FullNoBt)
  }

  private onCellTap() {
    if (this.clickCallback) return this.clickCallback()
    const { itemNo } = this.#need
    if (!this.isJump || !mainData.getItemConf(itemNo)) return
    if (this.#need.missing === 0) return UIManager.openWin(WinType.ItemDesc, { itemNo, count: this.#need.owned })
    this.jumpBeforeCallback?.()
    if (jumptoCtrl.jumpToByType(JumpType.Produce, itemNo)) this.afterCallback?.()
  }
}
