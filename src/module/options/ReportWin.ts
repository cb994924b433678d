/** Reports another player for one of the reasons in the table. Whoever runs the server reads it among the complaints. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { setting } from '../../core/ConfigManager.ts'
import type { WinType } from '../../core/Define.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UI_ReportWin } from '../../ui/Options/UI_ReportWin.ts'
import type { UI_reportSelectBtn } from '../../ui/Options/UI_reportSelectBtn.ts'
import { toast } from '../common/toast.ts'
import { complaintCtrl } from '../complaint/complaintCtrl.ts'
import { loginData } from '../login/loginData.ts'

/**
 * Lets the player choose a reason and sends it as a complaint about the player in roleID. The
 * reasons are read once in doInit, and doShown resets the choice and the button for each opening.
 * report puts the target, the reason and the sender into one text, and the window closes after a
 * short pause, whether or not an answer has come.
 */
declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.ReportWin]: { roleID: number }
  }
}

/** Until then the window keeps the second touch of a double tap from the card below. */
const SECONDS_TO_CLOSE = 0.5

export class ReportWin extends BaseWindow<WinType.ReportWin, UI_ReportWin> {
  private reasons: string[] = []

  protected override doInitRes() {
    this.initRes(UI_ReportWin.URL)
  }

  protected override doInit() {
    const view = UI_ReportWin.create()
    this.contentPane = view
    this.addBlackBg()
    // One setting holds all the reasons, joined by "&", so "a&b" gives two rows.
    this.reasons = setting('reportReasons').split('&')
    view.m_reasonList.renderItem = (index, button: UI_reportSelectBtn) => {
      button.m_reasonTxt.text = this.reasons[index]
    }
    view.m_reportBtn.onTap = () => this.report()
  }

  protected override doShown() {
    const { m_reasonList, m_reportBtn } = this.contentPane
    m_reasonList.numItems = this.reasons.length
    // The first reason starts out chosen, so report has an index even if the player touches none.
    m_reasonList.selectedIndex = 0
    // report leaves the button disabled, and the same view is used at the next opening.
    m_reportBtn.enabled = true
  }

  private report() {
    const { m_reasonList, m_reportBtn } = this.contentPane
    // Stays off until doShown, so a second tap doesn't send the complaint again.
    m_reportBtn.enabled = false
    const text = `举报玩家${this.params.roleID}：${this.reasons[m_reasonList.selectedIndex]}（来自${loginData.roleId}）`
    const { complainTips, complainFail } = CommonText.Tips
    // The callbacks touch no view, so they may come after the window has closed.
    complaintCtrl.complaint(
      text,
      () => toast(complainTips),
      () => toast(complainFail),
    )
    TimerManager.scheduleOnce(() => this.hide(true), this, SECONDS_TO_CLOSE)
  }
}
