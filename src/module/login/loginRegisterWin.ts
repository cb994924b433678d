/** The form for a new account. Its opener registers and logs in. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_LoginRegisterWin } from '../../ui/Login/UI_LoginRegisterWin.ts'
import { toast } from '../common/toast.ts'
import { registrationMistake } from './registrationMistake.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.Register]: {
      register(account: string, password: string, done: (error?: Error) => void): void
      /** When it closes without a new account. */
      close(): void
    }
  }
}

export class loginRegisterWin extends BaseWindow<WinType.Register, UI_LoginRegisterWin> {
  /**
   * Tells `doHide` whether the opener still has to hear that no account was made.
   */
  private hasRegistered = false

  protected override doInitRes() {
    this.initRes(UI_LoginRegisterWin.URL, { widgets: false })
  }

  protected override doInit() {
    this.contentPane = UI_LoginRegisterWin.create()
    this.addBlackBg()
    const { m_account, m_pwd1, m_pwd2, m_sure, m_btnClose } = this.contentPane
    m_account.next = m_pwd1
    m_pwd1.next = m_pwd2
    m_pwd2.onSubmit = m_sure.onTap = () => this.submit()
    m_btnClose.onTap = () => this.hide()
  }

  /**
   * A success left over from an earlier showing would keep `doHide` from calling `close`.
   */
  protected override doShown() {
    this.hasRegistered = false
    this.setBusy(false)
  }

  /**
   * Both passwords go whichever way the window closes; the account name stays in its field.
   */
  protected override doHide() {
    this.contentPane.m_pwd1.text = this.contentPane.m_pwd2.text = ''
    if (!this.hasRegistered) this.params.close()
  }

  private submit() {
    const { m_account, m_pwd1, m_pwd2, m_sure } = this.contentPane
    // Enter in the last field comes here without the button, so the button's state also has to
    // stop a second request while one is under way.
    if (!m_sure.enabled) return
    const msg = registrationMistake(m_account.text, m_pwd1.text, m_pwd2.text)
    if (msg) return toast(msg)
    this.setBusy(true)
    this.params.register(m_account.text, m_pwd1.text, error => {
      // The answer can come after the window is gone, when there are no fields left to change.
      if (this.destroyed) return
      this.setBusy(false)
      // Set before `hide`, because `doHide` reads it to choose whether to call `close`.
      this.hasRegistered = !error
      if (!error) this.hide(true)
    })
  }

  /**
   * While a request runs, neither the close button nor a tap beside the window may close it, and
   * `submit` takes the disabled button as its lock.
   */
  private setBusy(isBusy: boolean) {
    const { m_sure, m_btnClose } = this.contentPane
    this.enableBlankClose = m_sure.enabled = m_btnClose.enabled = !isBusy
    m_sure.title = isBusy ? CommonText.Login.registering : CommonText.Login.register
  }
}
