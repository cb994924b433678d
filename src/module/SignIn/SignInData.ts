/** How far the player has come with the seven days of signing in. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { RedPointType } from '../../core/Define.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum } from '../main/mainDefine.ts'
import { MAX_SIGNIN_DAY, SignInStatus } from './SignInDefine.ts'

class SignInModel {
  signData: Proto.Sign.SignData | null = null

  init() {
    this.signData = null
  }

  initSignData(record: Proto.Sign.SignData | null) {
    this.signData = record
    RedPointManager.setRedPoint(RedPointType.Sign, this.isDue())
  }

  updateSignData(sign: number, signState: SignInStatus) {
    this.signData = { adsId: [], ...this.signData, sign, signState }
    RedPointManager.update(RedPointType.Sign, this.isDue())
  }

  getSignInCfg(day: number) {
    return ConfigManager.getConfigByKey('SevenGift', day)
  }

  getSignInAlready() {
    return this.signData?.signState === SignInStatus.SignIn
  }

  isOpen() {
    return !!this.signData && this.signData.sign < MAX_SIGNIN_DAY
  }

  /** Whether the advertisement for a day's extra is still to be had. */
  hasExtra(day: number) {
    return !!this.signData && day <= this.signData.sign && !this.signData.adsId.includes(day)
  }

  /** Whether the window is to open by itself now. A yes uses the day up. */
  canShowWin() {
    return this.isDue() && this.isOpen() && mainData.isFirstTimeToday('signDay')
  }

  isDue() {
    return this.signData?.signState === SignInStatus.NotSign && mainData.isFuncUnlock(FuncEnum.SignIn)
  }
}

export const SignInData = new SignInModel()
