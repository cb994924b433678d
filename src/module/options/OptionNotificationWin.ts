/** Asks the player to let the phone show the game's notifications. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { UI_OptionsNotification } from '../../ui/Options/UI_OptionsNotification.ts'

export class OptionNotificationWin extends BaseWindow<WinType.OptionNotificationWin, UI_OptionsNotification> {
  protected override doInitRes() {
    this.initRes(UI_OptionsNotification.URL)
  }

  protected override doInit() {
    this.contentPane = UI_OptionsNotification.create()
    this.addBlackBg()
    this.contentPane.m_btnClose.onTap = () => this.hide()
    this.contentPane.m_btnOpen.onTap = () => {
      SdkManager.goToSetting()
      this.hide(true)
    }
  }
}
