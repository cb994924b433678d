/** Shows the text of every `AddTipsMsg` as a toast, in the order of arrival. It is open for the whole run. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UI_TipsMsg } from '../../ui/Common/UI_TipsMsg.ts'
import { UI_TipsMsgItem } from '../../ui/Common/UI_TipsMsgItem.ts'
import { ToastColumn } from './ToastColumn.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** Plain text, no markup. */
    [EventType.AddTipsMsg]: { msg: string }
  }
}

const SECONDS_APART = 0.1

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
