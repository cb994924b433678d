/** Lets the player choose how many of a stack to sell. It stays open until the server has answered. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { REFUSALS } from '../../../tables/generated/Refusals.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once } from '../../core/singleTap.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Button } from '../../gui/index.ts'
import { UI_ItemSellWin } from '../../ui/Common/UI_ItemSellWin.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { confirmSale, heldStack, stackAt } from './heldStack.ts'
import { toast } from './toast.ts'

/**
 * Keeps one chosen number for a stack, changed by the two step buttons or by typing. Every change
 * passes through `choose`, which limits it to what is held and rewrites the input and the value. A
 * sale is confirmed first, then requested, and the answer arrives as an event in `onResult`. If
 * that answer is missed, `doRefresh` compares the stack with `heldBefore` to tell whether the sale
 * went through.
 */
const DIGITS = /^\d*$/
const { tooFew } = REFUSALS[SCProtos.PackSellItem]
/** In seconds; a held button steps at most once a frame. */
const REPEAT = { after: 0.5, every: 0.01 }

export class ItemSellWin extends BaseWindow<WinType.ItemSell, UI_ItemSellWin> {
  private count = 1
  private price = 0
  /** What was held when the player sold; 0 before that. */
  private heldBefore = 0

  protected override doInitRes() {
    this.initRes(UI_ItemSellWin.URL)
  }

  protected override doInit() {
    const view = UI_ItemSellWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_loaderIcon.url = mainData.getItemSmallIcon(GOLD_ITEM_ID)
    this.stepBy(view.m_btnAdd, 1)
    this.stepBy(view.m_btnReduce, -1)
    view.m_inputSellCount.align = 'center'
    view.m_inputSellCount.onChange = () => this.onTyped()
    view.m_btnSell.onTap = () => this.sell()
    view.m_btnCancel.onTap = () => this.hide()
    view.m_btnClose.onTap = () => UIManager.closeWin(WinType.ItemSell)
  }

  protected override doShown() {
    const held = heldStack(this.params)
    if (!held) return this.hide(true)
    EventManager.regEvent(EventType.ItemSell, this.onResult, this)
    EventManager.regEvent(EventType.ItemChange, this.showHeld, this)
    // With a count of 0 the cell hides its own number; `m_txtHeld` shows what is held.
    this.contentPane.m_itemGrid.setItemByItemNo(held.item.id, 0)
    this.price = held.item.price
    this.heldBefore = 0
    // Needs `price` to be set already, since it also writes the value of the chosen number.
    this.choose(1, held.count)
  }

  /**
   * A tap makes one step. Holding the button repeats the same step after the delay, until release,
   * until the pointer leaves the button, or until the stack is gone.
   */
  private stepBy(button: Button, change: number) {
    const step = () => {
      const held = heldStack(this.params)
      if (held) this.choose(this.count + change, held.count)
      else stop()
    }
    const stop = () => TimerManager.unscheduleForTarget(this, step)
    button.onTap = step
    button.onPress = () => TimerManager.scheduleForver(step, this, REPEAT.every, REPEAT.after)
    button.onRelease = button.onRollOut = stop
  }

  private onTyped() {
    const input = this.contentPane.m_inputSellCount
    const held = heldStack(this.params)
    if (!held) return
    // An emptied input counts as 0 and '007' as 7. Text with anything but digits is replaced by
    // the last valid count.
    const wanted = DIGITS.test(input.text) ? Number(input.text) : this.count
    this.choose(wanted, held.count)
    if (wanted > held.count) input.endEditing()
  }

  private choose(wanted: number, held: number) {
    const { m_inputSellCount, m_txtValue } = this.contentPane
    // With 5 held and a price of 20, a wish for 8 becomes 5 and shows 100; a step below 0 stays at
    // 0. Zero can be chosen, but `sell` turns it down.
    this.count = Math.max(0, Math.min(wanted, held))
    m_inputSellCount.text = String(this.count)
    m_txtValue.text = this.price * this.count
    this.showHeld()
  }

  /** If the stack is smaller than at the sale, only the answer was lost. */
  protected override doRefresh() {
    const held = this.countHeld()
    // With 5 held at the sale and 3 now, the window closes. Before a sale `heldBefore` is 0, so
    // only an empty stack closes it.
    if (held === 0 || held < this.heldBefore) UIManager.closeWin(WinType.ItemSell)
    else this.choose(this.count, held)
  }

  /** The chosen count stays as the player has set it. */
  private showHeld() {
    this.contentPane.m_txtHeld.setValues({ count: this.countHeld() })
  }

  private countHeld() {
    // A stack that no longer exists counts as 0.
    return stackAt(this.params)?.itemNum ?? 0
  }

  private sell() {
    const { count, params } = this
    if (!DIGITS.test(this.contentPane.m_inputSellCount.text)) return toast(CommonText.Item.numberOnly)
    const held = heldStack(params)
    if (!held || count <= 0 || held.count <= 0) return toast(CommonText.Item.sellFail)
    const sell = () => {
      // Taken just before the request, not at the tap, because the stack may change while the
      // confirmation is open.
      this.heldBefore = this.countHeld()
      mainCtrl.requestItemSell(params.type, params.itemId, count)
    }
    confirmSale(held.item, () => once(this, sell))
  }

  /** `refusal` is 0 for a sale. */
  private onResult(refusal: number) {
    if (!refusal) return UIManager.closeWin(WinType.ItemSell)
    if (refusal !== tooFew) return
    toast(CommonText.Item.sellFail)
    // Fits the choice to what is left; any other refusal leaves the window as it is.
    this.choose(this.count, this.countHeld())
  }
}
