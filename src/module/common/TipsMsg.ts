/** Shows the text of every `AddTipsMsg` as a toast, in the order of arrival. It is open for the whole run. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { arrangeNow, ValueTween, type View } from '../../gui/index.ts'
import { UI_TipsMsg } from '../../ui/Common/UI_TipsMsg.ts'
import { UI_TipsMsgItem } from '../../ui/Common/UI_TipsMsgItem.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** Plain text, no markup. */
    [EventType.AddTipsMsg]: { msg: string }
  }
}

const SECONDS_APART = 0.1
const GAP = 8
const GLIDE_SECONDS = 0.15
/** The column begins this far above the middle of the screen: over a short question, under the counters. */
const ABOVE_MIDDLE = 400
/** Left free at the foot of the screen. A longer column moves up, so that the newest toast is always seen. */
const FOOT = 120

export class TipsMsg extends BaseWindow<WinType.TipsMsg, UI_TipsMsg> {
  override modal = false

  private readonly _msgs: string[] = []
  private _isPlaying = false
  private column?: ToastColumn

  private get _showNum() {
    return this.column?.count ?? 0
  }

  protected override doInitRes() {
    this.initRes(UI_TipsMsg.URL, { widgets: false })
  }

  protected override doInit() {
    this.contentPane = UI_TipsMsg.create()
    this.contentPane.m_msg.visible = false
    this.column = new ToastColumn(this.contentPane)
  }

  protected override doShown() {
    EventManager.regEvent(EventType.AddTipsMsg, this.addMessage, this)
    this.startCycle()
  }

  /** Toasts on the screen go; those that wait are shown when it comes back. */
  protected override doHide() {
    this.column?.clear()
    this._isPlaying = false
  }

  private addMessage({ msg }: { msg: string }) {
    this._msgs.push(msg)
    this.startCycle()
  }

  private startCycle() {
    if (this._isPlaying || this._msgs.length === 0) return
    this._isPlaying = true
    TimerManager.scheduleForver(this.showNext, this, SECONDS_APART, SECONDS_APART)
  }

  private showNext() {
    if (this._msgs.length === 0) return
    const toast = UI_TipsMsgItem.create()
    toast.m_txtContent.text = this._msgs.shift() ?? ''
    this.column?.add(toast)
    toast.m_act_move.play({ onEnd: () => this.endToast(toast) })
  }

  private endToast(toast: UI_TipsMsgItem) {
    this.column?.remove(toast)
    if (this._msgs.length > 0 || this._showNum > 0) return
    this._isPlaying = false
    TimerManager.unscheduleForTarget(this, this.showNext)
  }
}

/** Keeps toasts below each other, so that none hides another; when one goes, the others glide up. */
class ToastColumn {
  private toasts: View[] = []

  constructor(private readonly screen: View) {
    screen.on('resized', () => this.lineUp())
  }

  get count() {
    return this.toasts.length
  }

  add(toast: View) {
    this.screen.addChild(toast).keepCentred()
    arrangeNow()
    this.toasts.push(toast)
    this.lineUp(toast)
    // Its size can change once more, when the font of a rare character arrives.
    toast.on('resized', () => this.lineUp())
  }

  remove(toast: View) {
    this.toasts = this.toasts.filter(other => other !== toast)
    toast.destroy()
    this.lineUp()
  }

  clear() {
    for (const toast of this.toasts.splice(0)) toast.destroy()
  }

  private lineUp(newcomer?: View) {
    const { height } = this.screen
    const length = this.toasts.reduce((sum, toast) => sum + toast.height + GAP, 0)
    let top = Math.min(height / 2 - ABOVE_MIDDLE, height - FOOT - length)
    for (const toast of this.toasts) {
      if (toast === newcomer) toast.y = top
      else glide(toast, top)
      top += toast.height + GAP
    }
  }
}

function glide(toast: View, to: number) {
  const onStep = (y: number) => {
    toast.y = y
  }
  ValueTween.stop(toast)
  if (toast.y !== to) ValueTween.start(toast, { from: toast.y, to, seconds: GLIDE_SECONDS, onStep })
}
