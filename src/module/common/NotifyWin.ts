/** The shared question or notice. As `SysNotifyWin` it lies above the guide and all dialogues. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import type { WinType } from '../../core/Define.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import type { UI_NotifyContent } from '../../ui/Common/UI_NotifyContent.ts'
import { UI_NotifyWin } from '../../ui/Common/UI_NotifyWin.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.NotifyWin]: NotifyParams
    [WinType.SysNotifyWin]: NotifyParams
  }
}

/** What a question or notice is opened with. It shows as many buttons as there are of `sure` and `cancle`. */
export interface NotifyParams {
  title?: string
  /** Plain text, no markup; each line is a paragraph. */
  content: string
  /** The actions run once the window has hidden, so they may open the next one. */
  sure?: () => void
  /** Only together with `sure`: a single button is the confirm button. */
  cancle?: () => void
  /** Whenever it hides without a button: a tap outside, its layer closed, another window of its layer over it. */
  close?: () => void
  /** Whether a tap outside closes it; usually yes. */
  blank?: boolean
  sureStr?: string
  cancelStr?: string
  align?: 'left' | 'center' | 'right'
  fontSize?: number
}

export class NotifyWin extends BaseWindow<WinType.NotifyWin | WinType.SysNotifyWin, UI_NotifyWin> {
  private lines: string[] = []
  private onClose?: () => void

  protected override doInitRes() {
    this.initRes(UI_NotifyWin.URL, { widgets: false })
  }

  protected override doInit() {
    this.contentPane = UI_NotifyWin.create()
    this.addBlackBg()
    const { m_txtTitle, m_list, m_sure, m_cancel } = this.contentPane
    m_txtTitle.markup = false
    m_list.renderItem = (index, row) => this.renderLine(index, row)
    m_list.onScroll = () => this.updateMoreMark()
    m_list.on('resized', this.updateMoreMark, this)
    m_sure.onTap = () => this.answer(this.params.sure)
    m_cancel.onTap = () => this.answer(this.params.cancle)
  }

  protected override doShown() {
    const { title, content, sure, cancle, close, blank, sureStr, cancelStr } = this.params
    const view = this.contentPane
    this.lines = content.split(/\r?\n/)
    this.onClose = close
    this.enableBlankClose = view.m_closeTips.visible = blank ?? true
    view.m_txtTitle.text = title ?? CommonText.Tips.tipsTitle
    view.m_sure.title = sureStr ?? CommonText.Tips.sure
    view.m_cancel.title = cancelStr ?? CommonText.Tips.cancel
    view.m_btnshow.selectedIndex = [sure, cancle].filter(Boolean).length
    view.m_list.numItems = this.lines.length
    view.m_list.scrollTo(0)
    this.updateMoreMark()
  }

  protected override doHide() {
    const { onClose } = this
    this.onClose = undefined
    // In the next tick, when this notice has left its place to the one that may follow.
    if (onClose) TimerManager.scheduleOnce(onClose, this.params)
  }

  /** Rows are used again, so what the last notice asked for has to be undone. */
  private renderLine(index: number, { m_txtContent: text }: UI_NotifyContent) {
    text.text = this.lines[index]
    text.align = this.params.align ?? 'center'
    text.fontSize = this.params.fontSize ?? 0
  }

  private updateMoreMark() {
    this.contentPane.m_more.visible = !this.contentPane.m_list.atEnd
  }

  private answer(action?: () => void) {
    this.onClose = undefined
    this.hide()
    action?.()
  }
}
