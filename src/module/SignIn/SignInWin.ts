/** Seven days of signing in, as a way home. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UI_SignInWin } from '../../ui/SignIn/UI_SignInWin.ts'
import { SignInCtrl } from './SignInCtrl.ts'
import { SignInData } from './SignInData.ts'
import { MAX_SIGNIN_DAY } from './SignInDefine.ts'
import type { SignInItem } from './SignInItem.ts'

export class SignInWin extends BaseWindow<WinType.SignIn, UI_SignInWin> {
  private days: SignInItem[] = []

  protected override doInitRes() {
    this.initRes(UI_SignInWin.URL)
  }

  protected override doInit() {
    const view = UI_SignInWin.create()
    this.contentPane = view
    this.addBlackBg()
    this.days = [
      view.m_signInItem1,
      view.m_signInItem2,
      view.m_signInItem3,
      view.m_signInItem4,
      view.m_signInItem5,
      view.m_signInItem6,
      view.m_signInItem7,
    ]
    this.days[MAX_SIGNIN_DAY - 1].prize = view.m_prize
    view.m_btnClose.onTap = () => this.hide()
    view.m_btnSignIn.onTap = singleTap(this, () => SignInCtrl.requestSignDay())
  }

  protected override doShown() {
    EventManager.regEvent(EventType.UpdateSignIn, this.doRefresh, this)
    EventManager.regEvent(EventType.ShowCommonReward, this.doRefresh, this)
    this.doRefresh()
  }

  protected override doRefresh() {
    const { m_desc, m_btnSignIn, m_status } = this.contentPane
    const isSigned = SignInData.getSignInAlready()
    m_desc.visible = false
    m_btnSignIn.enabled = !isSigned
    m_status.selectedPage = isSigned ? 'signInAlready' : 'notSignIn'
    for (const [index, day] of this.days.entries()) day.setItemData(index + 1, m_desc)
  }
}
