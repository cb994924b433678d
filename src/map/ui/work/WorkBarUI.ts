/** What the bars over a construction and over an upgrade share: a time, a filling, and a tap that speeds them up. */
import { WinType } from '../../../core/Define.ts'
import { TextManager } from '../../../core/TextManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { Label, ProgressBar } from '../../../engine/index.ts'
import { AccelerateType } from '../../../module/accelerate/AccelerateDefine.ts'
import { BaseUI } from '../BaseUI.ts'

/**
 * Holds the bar and the label, which `_onLoad` finds once and `show` then writes to. A subclass
 * decides when to call `show` and with which time; if it overrides `_onLoad`, it has to call this
 * one first.
 */
export class WorkBarUI extends BaseUI<number> {
  private bar!: ProgressBar
  private time!: Label
  private shownSeconds?: number

  protected override _onLoad() {
    this.bar = this.child('doing/progress').getComponent(ProgressBar)!
    this.time = this.child('doing/time').getComponent(Label)!
    this.bar.progress = 0
    this.time.text = ''
    this.child('doing').on('click', () => {
      UIManager.openWin(WinType.AccelerateNWin, { type: AccelerateType.Building, buildID: this.params })
    })
  }

  /**
   * With 30.9 seconds left of 120 the bar stands at about 0.74 and the label is made from 30. A
   * time below zero counts as 0 for the label.
   */
  protected show(secondsLeft: number, total: number) {
    this.bar.progress = 1 - secondsLeft / total
    const seconds = Math.max(Math.floor(secondsLeft), 0)
    // The bar moves at every call, but the label is written only when the whole second changes.
    if (seconds === this.shownSeconds) return
    this.shownSeconds = seconds
    this.time.text = TextManager.getTimeStr(seconds)
  }
}
