/** Talks to the login service, logs in again after a lost connection, and logs out. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import { BridgeMgr } from '../../core/BridgeMgr.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, GameVersion, WinStack, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { NetManger } from '../../core/NetManger.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mainData } from '../main/mainData.ts'
import { Logout } from './Logout.ts'
import { loginData } from './loginData.ts'
import { type Done, LoginType } from './loginDefine.ts'
import { PlatformAccount, type PlatformLoginResult } from './PlatformAccount.ts'
import { showRefusal } from './showRefusal.ts'
import { showUpdateTips } from './showUpdateTips.ts'

/**
 * Sends the requests of an account and turns their replies into callbacks, keeping the resulting
 * identity in `loginData` and `LocalData`. Events of the platform and the expiry of a guest arrive
 * through the listeners set in `init`. A logout, whether asked for here or reported by the
 * platform, ends in `onLogout`, which lets `Logout` clear the player's state and run
 * `initialisations` again.
 */
const CHANNEL_WITHOUT_PLATFORM = 100

class LoginController {
  readonly platform = new PlatformAccount()
  /** Set by the entry component: what a logout runs again, in this order. */
  initialisations: { init(): void }[] = []

  init() {
    NetManger.addMsgListener(SCProtos.GuestExpire, this.onGuestExpire, this)
    // The expiry of a guest comes from the server and is heard everywhere; the events below exist
    // only with a platform's login.
    if (!this.platform.hasSdk()) return
    BridgeMgr.regEvent('sdk.login.init.result', this.onSdkInit, this)
    BridgeMgr.regEvent('sdk.login.logout.result', this.onSDKLogout, this, true)
  }

  isRealName() {
    return loginData.isRealName ? 1 : 0
  }

  /** `errorCode` is 0 where the server has not answered; `url` is that of the game server. */
  login(account: string, token: string, callback: (error: Error | undefined, errorCode: number, url?: string) => void) {
    const channel = this.platform.hasSdk() ? loginData.getBuildChannel() : CHANNEL_WITHOUT_PLATFORM
    // Stored before the reply, so `loginData` holds the account of the latest try even if it is
    // refused.
    Object.assign(loginData, { account, token, channel })
    const device = { platform: loginData.platform, channel, clientVer: GameVersion }
    const request = { account, token, ...device, verify: this.isRealName(), birthday: this.platform.getBirthday() }
    ask(CSProtos.Login, request, {
      accepted(reply) {
        // An accepted reply without a role still counts as a failure, with code 0 as no refusal
        // was given.
        if (!reply.roleId) return callback(new Error(CommonText.Tips.reconnectFailed), 0)
        // Must precede the callback: `LoginRoad` reads the role and its token from `loginData` to
        // enter the game.
        takeIdentity(reply)
        callback(undefined, 0, reply.url)
      },
      refused: code => callback(new Error(mainData.getErrorMsg(code, CSProtos.Login)), code),
      lost: error => callback(error, 0),
    })
    // Does not depend on the reply, so a refused account is remembered as the last one too.
    Object.assign(LocalData.game, { lastAccount: account, lastSID: loginData.curServerId })
    LocalData.saveGame()
  }

  regAccount(account: string, password: string, callback: Done) {
    const request = { account, password }
    ask(CSProtos.RegisterAccount, request, {
      accepted: () => callback(),
      refused: code => callback(new Error(`regAccount error code:${code}`), code),
      lost: error => callback(error, 0),
    })
  }

  verifyName(birthday: string, callback?: (ok: boolean) => void) {
    ask(CSProtos.RealName, { birthday }, { accepted: () => callback?.(true), failed: () => callback?.(false) })
  }

  checkUpdateNotice(callback: () => void) {
    // The default server must be in the server list, as its entry is used without a check.
    showUpdateTips(loginData.getServerInfoByID(String(loginData.getDefaultServerIdx()))!.updateTips, callback)
  }

  /** On the new connection, after the old one was lost. `renewState` asks for all that may have changed. */
  reLogin(renewState: (onFail: (error: Error, errorCode: number) => void) => void) {
    // Only a failure calls back. The connection and the windows outside the main stack are then
    // closed, and the refusal leads to a logout whether or not the player gets verified.
    renewState((error, errorCode) => {
      NetManger.closeSocket()
      UIManager.closeAllWinBut([WinStack.Main])
      const logOut = () => this.logout()
      showRefusal(error, errorCode, { platform: this.platform, onVerified: logOut, otherwise: logOut })
    })
  }

  switchAccount() {
    // Registered before the call, so that an answer given during the call is heard as well.
    BridgeMgr.regOnceEvent('sdk.login.switch.result', this.onSwitched, this, true)
    BridgeMgr.callHandler('sdk.login.switch')
  }

  /** A platform asks the player first, and its logout always has the type `logout`. */
  logout(loginType = LoginType.logout, callback?: (ok: boolean) => void) {
    if (this.platform.hasLogout()) {
      // This listener only informs the caller. The player's state is cleared by `onSDKLogout`,
      // which hears the same event and acts only if `ret` is true.
      BridgeMgr.regOnceEvent('sdk.login.logout.result', ({ ret }: { ret: boolean }) => callback?.(ret), this, true)
      BridgeMgr.callHandler('sdk.login.logout')
    } else {
      TimerManager.scheduleOnce(() => this.onLogout(loginType), this)
      // Called at once, before the scheduled logout has cleared anything.
      callback?.(true)
    }
  }

  onLogout(loginType = LoginType.logout) {
    Logout.run(loginType, this.initialisations)
  }

  onSdkInit() {
    EventManager.sendEvent(EventType.SDKLoginInit)
  }

  onSDKLogout({ ret }: { ret?: boolean }) {
    if (ret) this.onLogout(LoginType.logout)
  }

  private onSwitched({ result, user }: PlatformLoginResult) {
    // A switch that failed or was broken off leaves the current player logged in.
    if (!result || !user) return
    // Stored before the logout, because `switchAccount` in `PlatformLogin` enters with these two
    // values.
    Object.assign(loginData, { account: user.open_id, token: user.auto_login_token })
    this.logout(LoginType.switch)
  }

  private onGuestExpire() {
    UIManager.openWin(WinType.SysNotifyWin, {
      content: CommonText.Login.guestExpire,
      blank: false,
      // The check is forced, so this may be called for several failed tries; only a success sends
      // the birthday to the server.
      sure: () => this.platform.verifyNameSDK(true, (ok, birthday = '') => ok && this.verifyName(birthday)),
    })
  }
}

function takeIdentity({ roleId, accountId, roleToken, isNameVerify, birthday }: Proto.Login.L2C_LoginAccount) {
  Object.assign(loginData, { roleId, accountId, roleToken })
  // Selects the local data by role, and so must come before the next line writes to
  // `LocalData.user`.
  LocalData.initUser(String(roleId))
  // Only the number 1 counts as verified; 0 or a missing value gives false.
  Object.assign(LocalData.user, { realNameVerify: isNameVerify === 1, birthday })
}

export const loginCtrl = new LoginController()
