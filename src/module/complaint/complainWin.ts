/** Takes a complaint or suggestion, and keeps its text until the server has received it. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_Complaint } from '../../ui/Complaint/UI_Complaint.ts'
import { toast } from '../common/toast.ts'
import { complaintCtrl } from './complaintCtrl.ts'

export class complainWin extends BaseWindow<WinType.Complain, UI_Complaint> {
  /** Counts the closings: a late answer must leave alone what is typed after one. */
  private visit = 0

  protected override doInitRes() {
    this.initRes(UI_Complaint.URL, { widgets: false })
  }

  protected override doInit() {
    this.contentPane = UI_Complaint.create()
    const { m_complaint, m_sure, m_cancel, m_btnClose } = this.contentPane
    m_complaint.onChange = () => this.showCount()
    m_sure.onTap = () => this.send()
    m_cancel.onTap = m_btnClose.onTap = () => this.hide()
  }

  protected override doShown() {
    this.contentPane.m_complaint.text = ''
    this.showCount()
    this.showSending(false)
  }

  protected override doHide() {
    this.visit++
  }

  private send() {
    const { text } = this.contentPane.m_complaint
    if (text === '') return
    const { visit } = this
    const answer = (msg: string, then: () => void) => () => {
      toast(msg)
      if (visit === this.visit) then()
    }
    const received = answer(CommonText.Tips.complainTips, () => this.hide())
    const failed = answer(CommonText.Tips.complainFail, () => this.showSending(false))
    this.showSending(true)
    complaintCtrl.complaint(text, received, failed)
  }

  private showSending(isSending: boolean) {
    const { m_complaint, m_sure } = this.contentPane
    this.enableBlankClose = m_complaint.touchable = m_sure.enabled = !isSending
    m_sure.title = isSending ? CommonText.Tips.complainSending : CommonText.Tips.complainSend
  }

  private showCount() {
    const { m_complaint, m_count } = this.contentPane
    m_count.text = `${m_complaint.text.length}/${m_complaint.maxLength}`
  }
}
