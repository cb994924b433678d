/** The login inside an app whose platform says who plays. It ends in the game, or in a question with a way on. */
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import type { LoginRoad } from './LoginRoad.ts'
import { loginCtrl } from './loginCtrl.ts'
import { loginData } from './loginData.ts'
import { LoginType } from './loginDefine.ts'
import { showRefusal } from './showRefusal.ts'

/** Seconds that a platform may take to start before the player is asked what to do. */
const PATIENCE = 30

/**
 * Waits for the platform, gets an account from it and enters the game over the `LoginRoad`.
 * `awaitPlatform` is the way in; `begin` chooses between a switch of account, a direct login and a
 * login after the notices. Timers and the start event are registered under `owner`, not under this
 * object. Failures lead to a question whose answers are another try or `exit`.
 */
export class PlatformLogin {
  constructor(
    private readonly road: LoginRoad,
    /** The login window: what waits here ends when it hides. */
    private readonly owner: object,
  ) {}

  awaitPlatform(loginType: LoginType) {
    if (loginCtrl.platform.isSDKInit()) return TimerManager.scheduleOnce(() => this.begin(loginType), this.owner, 1)
    // The start event and the timeout race each other, and whichever comes first removes the other
    // through `stopWaiting`.
    EventManager.regEvent(EventType.SDKLoginInit, this.onPlatformReady, this.owner)
    TimerManager.scheduleOnce(this.onSilence, this.owner, PATIENCE)
  }

  private loginSdk() {
    loginCtrl.platform.loginSdk(({ result, user }) => {
      if (!result || !user) return this.offerRetry()
      // Set before `enter`, because the login request sends it along.
      loginData.isRealName = !!user.raw?.isAuth
      this.enter(user.open_id, user.auto_login_token, (error, errorCode) =>
        showRefusal(error, errorCode, {
          platform: loginCtrl.platform,
          onVerified: () => mainCtrl.logoutGame(LoginType.login),
          otherwise: () => this.exit(),
        }),
      )
    })
  }

  private switchAccount() {
    // Uses the account and token already in `loginData`, so the platform is not asked to log in
    // again.
    this.enter(loginData.account, loginData.token, error =>
      UIManager.openWin(WinType.NotifyWin, { content: error.message, blank: false, sure: () => this.exit() }),
    )
  }

  /**
   * An arrow function, so that `this` stays this object although the event is registered under
   * `owner`.
   */
  private readonly onPlatformReady = () => {
    this.stopWaiting()
    this.loginSdk()
  }

  private readonly onSilence = () => {
    this.stopWaiting()
    this.offerRetry()
  }

  private stopWaiting() {
    EventManager.unregEvent(EventType.SDKLoginInit, this.owner)
    // The timer is found by the function itself, so `onSilence` has to be the same one that was
    // scheduled.
    TimerManager.unscheduleForTarget(this.owner, this.onSilence)
  }

  private begin(loginType: LoginType) {
    // A switch already has its account, and a logout goes straight to the platform's login; any
    // other type shows the update notice and the anti-addiction notice first.
    if (loginType === LoginType.switch) this.switchAccount()
    else if (loginType === LoginType.logout) this.loginSdk()
    else loginCtrl.checkUpdateNotice(() => this.showAntiAddictionNotice())
  }

  private showAntiAddictionNotice() {
    const { antiAddictionTitle: title, antiAddictionTips: content } = CommonText.Login
    UIManager.openWin(WinType.NotifyWin, { title, content, align: 'left', blank: false, sure: () => this.loginSdk() })
  }

  private enter(account: string, token: string, onFailed: (error: Error, errorCode?: number) => void) {
    this.road.connectLogin(gaveUp => {
      // Giving up on the login service leaves the game, while `onFailed` hears of a refused login
      // and of giving up on the game server.
      if (gaveUp) return this.exit()
      this.road.loginGame(account, token, (error, errorCode) => {
        if (!error) return
        NetManger.closeSocket()
        onFailed(error, errorCode)
      })
    })
  }

  private offerRetry() {
    UIManager.openWin(WinType.NotifyWin, {
      content: CommonText.Login.loginFail,
      blank: false,
      sure: () => this.loginSdk(),
      cancle: () => this.exit(),
    })
  }

  private exit() {
    NetManger.closeSocket()
    // A player who decides to stay gets the retry question, so there is still a way on after the
    // socket was closed.
    TimerManager.scheduleOnce(() => loginCtrl.platform.exitGame(() => this.offerRetry()), this.owner)
  }
}
