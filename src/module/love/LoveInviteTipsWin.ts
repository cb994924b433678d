/** The player has proposed and waits; the answer closes it. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_LoveInviteTipsWin } from '../../ui/Love/UI_LoveInviteTipsWin.ts'
import { LoveData } from './LoveData.ts'
import { showMe, showOther } from './loveHeads.ts'

export class LoveInviteTipsWin extends BaseWindow<WinType.LoveInviteTipsWin, UI_LoveInviteTipsWin> {
  protected override doInitRes() {
    this.initRes(UI_LoveInviteTipsWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_LoveInviteTipsWin.create()
    this.addBlackBg()
  }

  protected override doShown() {
    // The answer may have come while the window was loading.
    if (!LoveData.inviteId) return this.hide(true)
    for (const event of [EventType.LoveRefuse, EventType.LoveAgree]) {
      EventManager.regEvent(event, () => this.hide(true), this)
    }
    showMe(this.contentPane.m_me)
    showOther(this.contentPane.m_lover, LoveData.inviteId)
  }
}
