/** Asks for a name and an identity-card number, and checks their form. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { TextManager } from '../../core/TextManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_RealNameWin } from '../../ui/RealName/UI_RealNameWin.ts'
import { toast } from '../common/toast.ts'
import { realnameCtrl } from './realnameCtrl.ts'
import { realnameData } from './realnameData.ts'

/**
 * Shows the form and sends its two texts through `faultIn` when the sure button is tapped. A
 * message ends the attempt as a toast; texts without one go on to `realnameCtrl.verify`. What
 * follows a positive answer lies in the callback handed over there, so `onVerified` runs only when
 * `verify` calls it with true.
 */
export class RealNameWin extends BaseWindow<WinType.RealName, UI_RealNameWin> {
  protected override doInitRes() {
    this.initRes(UI_RealNameWin.URL, { widgets: false })
  }

  protected override doInit() {
    this.contentPane = UI_RealNameWin.create()
    this.addBlackBg()
    this.contentPane.m_cancel.onTap = () => this.hide()
    this.contentPane.m_sure.onTap = () => this.submit()
  }

  protected override doShown() {
    this.contentPane.m_btnShow.selectedPage = 'lock'
    this.enableBlankClose = false
  }

  private submit() {
    const name = this.contentPane.m_txtName.text
    const idNumber = this.contentPane.m_txtID.text
    const msg = faultIn(name, idNumber)
    if (msg) toast(msg)
    else realnameCtrl.verify(name, idNumber, ok => ok && this.onVerified())
  }

  private onVerified() {
    this.hide()
    const content = realnameData.getLimitTips()
    // From the age of 18 on there is no tip, and so no notice.
    if (content) UIManager.openWin(WinType.NotifyWin, { content, sure: () => {} })
  }
}

/**
 * Gives the first fault alone: with both fields empty, the player reads about the name. The
 * number's form is tested last, on a text that is not empty.
 */
function faultIn(name: string, idNumber: string) {
  if (!name) return CommonText.RealName.emptyName
  if (!idNumber) return CommonText.RealName.emptyID
  return TextManager.validateIdCard(idNumber) ? undefined : CommonText.RealName.errorVerify
}
