/** Asks once more before two people part. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_LoveDivorceTipsWin } from '../../ui/Love/UI_LoveDivorceTipsWin.ts'
import { takeCallback } from '../common/takeCallback.ts'
import { friendData } from '../friend/friendData.ts'
import { mainData } from '../main/mainData.ts'
import { LoveData } from './LoveData.ts'
import { LoveDivorceType } from './LoveDefine.ts'

/**
 * Names the friend who would be lost and the intimacy it would cost, and collects one decision. A
 * tap on sure only sets a flag and hides; the hiding itself reports that flag, so cancel and a
 * parting that arrives meanwhile report false along the same path. The caller, not this window,
 * sends the request.
 */
const LOSSES = { [LoveDivorceType.force]: 5, [LoveDivorceType.miss]: 8 }

export class LoveDivorceTipsWin extends BaseWindow<WinType.LoveDivorceTipsWin, UI_LoveDivorceTipsWin> {
  override enableBlankClose = false
  private isSure = false

  protected override doInitRes() {
    this.initRes(UI_LoveDivorceTipsWin.URL)
  }

  protected override doInit() {
    const view = UI_LoveDivorceTipsWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_sure.onTap = () => {
      this.isSure = true
      this.hide()
    }
    view.m_cancel.onTap = () => this.hide()
  }

  protected override doShown() {
    // If the window is shown again, a yes from the last time must not answer for this one.
    this.isSure = false
    EventManager.regEvent(EventType.LoveDivorce, () => this.hide(true), this)
    const { m_tips, m_desc } = this.contentPane.m_desc
    const { nickName: name = '', intimacy = 0 } = friendData.getFriendDataByID(LoveData.loverId) ?? {}
    const price = setting('divorceIntimacy')
    m_tips.setValues({ name })
    // No more can be lost than there is: with a divorceIntimacy of 100 and an intimacy of 60, the
    // text says 60. A lover missing from the friend data counts as 0.
    m_desc.text = mainData.getStringCfg(LOSSES[this.params.type]).format(Math.min(price, intimacy))
  }

  protected override doHide() {
    takeCallback(this.params)?.(this.isSure)
  }
}
