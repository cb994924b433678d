/** Signs the player in, draws the extras, and follows the change of days. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask, hear } from '../../core/ask.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mainData } from '../main/mainData.ts'
import { WinAutoIndex } from '../main/mainDefine.ts'
import { SignInData } from './SignInData.ts'
import { MAX_SIGNIN_DAY, SignInStatus } from './SignInDefine.ts'

class SignInController {
  /** The day whose extra an advertisement pays for; 0 once it has been told. */
  private awaitedExtra = 0

  init() {
    this.awaitedExtra = 0
    NetManger.addMsgListener(SCProtos.SignResetNotify, this.updateSignInEveryDay, this)
    hear(SCProtos.SignDrawAd, { accepted: ({ id }) => this.recvSignDrawAd(id) })
    EventManager.regEvent(EventType.EnterMain, this.showSignInWin, this)
  }

  /** The record has come with the player's data. */
  reload() {
    this.checkRedPoint()
    EventManager.sendEvent(EventType.UpdateMainViewLtShow)
    if (SignInData.signData?.adsId.includes(this.awaitedExtra)) this.recvSignDrawAd(this.awaitedExtra)
  }

  requestSignDay() {
    const day = (SignInData.signData?.sign ?? 0) + 1
    const renewed = () => SignInData.signData?.sign === day && showGift(day)
    ask(CSProtos.SignDay, {}, { accepted: reply => this.backSignDay(reply), renewed })
  }

  backSignDay({ sign }: Pick<Proto.Sign.G2C_SignDay, 'sign'>) {
    SignInData.updateSignData(sign, SignInStatus.SignIn)
    EventManager.sendEvent(EventType.UpdateSignIn)
    EventManager.sendEvent(EventType.UpdateMainViewLtShow)
    showGift(sign)
  }

  /** The reply comes as a push. */
  requestSignDrawAd(day: number) {
    if (!SignInData.hasExtra(day)) {
      return Log.e('data is error ! adsid Index:', SignInData.signData?.adsId.indexOf(day))
    }
    this.awaitedExtra = day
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
    EventManager.sendEvent(EventType.UpdateSignIn)
    EventManager.sendEvent(EventType.UpdateMainViewLtShow)
  }

  private recvSignDrawAd(id: number) {
    const drawn = SignInData.signData?.adsId
    if (!drawn || (drawn.includes(id) && id !== this.awaitedExtra)) return
    if (id === this.awaitedExtra) this.awaitedExtra = 0
    if (!drawn.includes(id)) drawn.push(id)
    EventManager.sendEvent(EventType.ShowCommonReward, id)
    EventManager.sendEvent(EventType.UpdateMainViewLtShow)
    UIManager.openWin(WinType.RewardTips, SignInData.getSignInCfg(id)?.added ?? [])
  }
}

function showGift(day: number) {
  UIManager.closeWinAlone(WinType.SignInRewardWin)
  UIManager.openWin(WinType.RewardTips, SignInData.getSignInCfg(day)?.gift ?? [])
}

export const SignInCtrl = new SignInController()
