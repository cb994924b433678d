/** Describes an item. Opened from the storehouse it also offers to sell it. */
import type { ItemRow } from '../../../tables/generated/Tables.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_ItemDescWin } from '../../ui/Common/UI_ItemDescWin.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { ItemPackType } from '../main/mainDefine.ts'
import { confirmSale, heldStack, producerName, type StackPlace } from './heldStack.ts'
import { toast } from './toast.ts'

/**
 * Shows an item's row with a count, taken either from a held stack or from a bare item number with
 * a given count. `doShown` resolves the parameters, then fills the texts and chooses the buttons.
 * A tap on a button looks the stack up again, because it may have changed since the window was
 * filled. A sale goes either to the window for choosing a number or through a confirmation to the
 * server.
 */
declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** A held stack, with `isShow` from the storehouse; or any item with a number to show. `pos` is not used. */
    [WinType.ItemDesc]: (StackPlace & { isShow?: boolean; pos?: unknown }) | { itemNo: number; count: number }
  }
}

export class ItemDescWin extends BaseWindow<WinType.ItemDesc, UI_ItemDescWin> {
  protected override doInitRes() {
    this.initRes(UI_ItemDescWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_ItemDescWin.create()
    this.addBlackBg()
    // Only a stack has `itemId`; opened with `itemNo` there is nothing to act on, and both buttons
    // do nothing.
    this.contentPane.m_btnUse.onTap = () => 'itemId' in this.params && this.use(this.params)
    this.contentPane.m_btnSell.onTap = () => 'itemId' in this.params && this.sell(this.params)
  }

  protected override doShown() {
    const { params } = this
    const shown =
      'itemNo' in params ? { item: mainData.getItemConf(params.itemNo), count: params.count } : heldStack(params)
    // It would show the item of the last opening, and sell this one.
    if (!shown?.item) return this.hide(true)
    this.describe(shown.item, shown.count)
    this.showButtons(shown.item, 'isShow' in params && !!params.isShow)
  }

  protected override doRefresh() {
    // Resolves the parameters anew, so the window also hides itself if the stack has gone
    // meanwhile.
    this.doShown()
  }

  private describe(item: ItemRow, count: number) {
    const view = this.contentPane
    const name = producerName(item)
    view.m_itemIcon.itemId = item.id
    view.m_txtName.text = item.name
    view.m_txtDesc.text = item.tips
    view.m_txtCount.text = view.m_txtCount0.text = view.m_txtCount2.text = count
    view.m_txtPrice.text = formatNumber(item.price, true)
    view.m_txtGet.setValues({ name })
    view.m_type3.visible = name !== ''
  }

  /**
   * Sets two controllers: the layout and the buttons. Buttons appear only if the caller says
   * storehouse and the item's own row agrees. A usable item with price 10 gives 'both', and with
   * price 0 only 'use'.
   */
  private showButtons({ pack_type, show_type, is_use, price }: ItemRow, isFromStorehouse: boolean) {
    const { m_ctrlType, m_ctrlState } = this.contentPane
    if (isFromStorehouse && pack_type === ItemPackType.Storehouse) {
      m_ctrlType.selectedPage = 'storehouse'
      if (price > 0) m_ctrlState.selectedPage = is_use ? 'both' : 'sell'
      else m_ctrlState.selectedPage = is_use ? 'use' : 'none'
    } else {
      m_ctrlType.selectedIndex = show_type || 1
      m_ctrlState.selectedPage = 'none'
    }
  }

  /** There is no request for using an item. */
  private use(place: StackPlace) {
    const held = heldStack(place)
    if (!held) return
    if (!held.item.is_use || held.count <= 0) toast(CommonText.Item.useError)
    else if (held.count === 1 || !held.item.is_batch) this.hide()
  }

  private sell({ itemId, type }: StackPlace) {
    const held = heldStack({ itemId, type })
    if (!held) return
    const { item, count } = held
    if (item.price <= 0 || count <= 0) return toast(CommonText.Item.sellFail)
    // A stack of 5 goes to the number window if its row allows selling in batches; otherwise the
    // confirmation below sells a single piece.
    if (count > 1 && item.is_batch_sell) return UIManager.openWin(WinType.ItemSell, { itemId, type })
    // The callback uses the type and id taken at the tap, not the window's parameters at the time
    // of the answer.
    confirmSale(item, () => {
      mainCtrl.requestItemSell(type, itemId, 1)
      this.hide()
    })
  }
}
