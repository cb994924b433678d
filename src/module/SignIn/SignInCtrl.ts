/** Signs the player in, draws the extras, and follows the change of days. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask, hear } from '../../core/ask.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { mainData } from '../main/mainData.ts'
import { WinAutoIndex } from '../main/mainDefine.ts'
import { SignInData } from './SignInData.ts'
import { MAX_SIGNIN_DAY, SignInStatus } from './SignInDefine.ts'

class SignInController {
  init() {
    NetManger.addMsgListener(SCProtos.SignResetNotify, this.updateSignInEveryDay, this)
    hear(SCProtos.SignDrawAd, { accepted: ({ id }) => this.recvSignDrawAd(id) })
    EventManager.regEvent(EventType.EnterMain, this.showSignInWin, this)
  }

  /** The record has come with the player's data. */
  reload() {
    this.checkRedPoint()
    EventManager.sendEvent(EventType.UpdateMainViewLtShow)
  }

  requestSignDay() {
    const day = (SignInData.signData?.sign ?? 0) + 1
    const renewed = () => {
      const { signData } = SignInData
      if (signData?.sign === day && SignInData.getSignInAlready()) this.backSignDay(signData)
    }
    ask(CSProtos.SignDay, {}, { accepted: reply => this.backSignDay(reply), renewed })
  }

  backSignDay({ sign }: Pick<Proto.Sign.G2C_SignDay, 'sign'>) {
    SignInData.updateSignData(sign, SignInStatus.SignIn)
    EventManager.sendEvent(EventType.UpdateSignIn, { data: { sign }, showReward: true })
    EventManager.sendEvent(EventType.UpdateMainViewLtShow)
  }

  /** The reply comes as a push. */
  requestSignDrawAd(day: number) {
    SdkManager.playRewardAd(CSProtos.SignDrawAd, { id: day })
  }

  /** When a level may have opened the function. */
  checkRedPoint() {
    RedPointManager.update(RedPointType.Sign, SignInData.isDue())
  }

  showSignInWin() {
    if (SignInData.canShowWin()) mainData.addAutoOpenWin(WinType.SignIn, undefined, WinAutoIndex.Sign)
  }

  private updateSignInEveryDay({ sign }: Proto.Sign.G2C_SignResetNotify) {
    SignInData.updateSignData(sign, sign < MAX_SIGNIN_DAY ? SignInStatus.NotSign : SignInStatus.SignIn)
    EventManager.sendEvent(EventType.UpdateSignIn, undefined)
    EventManager.sendEvent(EventType.UpdateMainViewLtShow)
  }

  private recvSignDrawAd(id: number) {
    const drawn = SignInData.signData?.adsId
    if (!drawn) return
    if (!drawn.includes(id)) drawn.push(id)
    EventManager.sendEvent(EventType.ShowCommonReward, id)
    EventManager.sendEvent(EventType.UpdateMainViewLtShow)
  }
}

export const SignInCtrl = new SignInController()
