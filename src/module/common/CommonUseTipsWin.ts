/** Asks before the premium currency is spent, until the player says "not again" for this login. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { UI_CommonUseTipsWin } from '../../ui/Common/UI_CommonUseTipsWin.ts'
import { mainData } from '../main/mainData.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `callback` is the paid action. */
    [WinType.CommonUseTipsWin]: { callback: () => void }
  }
}

export class CommonUseTipsWin extends BaseWindow<WinType.CommonUseTipsWin, UI_CommonUseTipsWin> {
  protected override doInitRes() {
    this.initRes(UI_CommonUseTipsWin.URL, { widgets: false })
  }

  protected override doInit() {
    this.contentPane = UI_CommonUseTipsWin.create()
    this.addBlackBg()
    const { m_btnSure, m_btnCancel, m_btnSelect } = this.contentPane
    m_btnCancel.onTap = () => this.hide()
    m_btnSure.onTap = () => {
      mainData.tips = !m_btnSelect.selected
      this.pay()
    }
  }

  protected override doShown() {
    this.contentPane.m_btnSelect.selected = false
    if (!mainData.tips) this.pay(true)
  }

  /** Hides first: under a notice that the action opens it would wait, come back, and be paid twice. */
  private pay(silent = false) {
    const { callback } = this.params
    this.hide(silent)
    callback()
  }
}
