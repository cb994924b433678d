/** A day's gift, and the extra for an advertisement. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UI_SignInRewardWin } from '../../ui/SignIn/UI_SignInRewardWin.ts'
import { showInCells } from '../task/showInCells.ts'
import { SignInCtrl } from './SignInCtrl.ts'
import { SignInData } from './SignInData.ts'

export class SignInRewardWin extends BaseWindow<WinType.SignInRewardWin, UI_SignInRewardWin> {
  protected override doInitRes() {
    this.initRes(UI_SignInRewardWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_SignInRewardWin.create()
    this.addBlackBg()
    this.contentPane.m_btnAd.onTap = singleTap(this, () => SignInCtrl.requestSignDrawAd(this.params))
  }

  protected override doShown() {
    const row = SignInData.getSignInCfg(this.params)
    showInCells(this.contentPane.m_listReward, row?.gift ?? [])
    showInCells(this.contentPane.m_listOtherReward, row?.added ?? [])
  }
}
