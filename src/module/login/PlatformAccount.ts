/** What an app's platform does for an account. A browser has none of it. */
import { BridgeMgr } from '../../core/BridgeMgr.ts'
import { Platform } from '../../engine/index.ts'

/**
 * Wraps the platform's account functions, each reached by a handler name over the bridge. The
 * `has` methods tell which of them this app offers. Questions such as `isVisitor` are answered at
 * once, while logins, bindings and exits answer later through an event that is registered before
 * the call.
 */
export interface PlatformLoginResult {
  result?: boolean
  user?: { open_id: string; auto_login_token: string; raw?: { isAuth?: boolean } }
}

/**
 * Registering and removing must use the same name, so it is kept in one place.
 */
const IDENTITY_RESULT = 'sdk.login.real.name.result'

export class PlatformAccount {
  hasSdk() {
    return BridgeMgr.hasHandler('sdk.login.login')
  }

  hasLogout() {
    return BridgeMgr.hasHandler('sdk.login.logout')
  }

  hasExit() {
    return BridgeMgr.hasHandler('sdk.login.exit')
  }

  hasSwitch() {
    return BridgeMgr.hasHandler('sdk.login.switch')
  }

  hasIdentityCheck() {
    return BridgeMgr.hasHandler('sdk.login.real.name')
  }

  isSDKInit() {
    // A missing handler, an empty answer and a missing field all count as false.
    return !!answerOf<{ init?: boolean }>('sdk.login.isInit')?.init
  }

  isVisitor() {
    return !!answerOf<{ visitor?: boolean }>('sdk.login.isVisitor')?.visitor
  }

  getBirthday() {
    // Gives an empty string when there is no handler or its answer is empty, so the login request
    // has a value to send.
    return (BridgeMgr.hasHandler('sdk.login.birthday') && BridgeMgr.callHandler('sdk.login.birthday')) || ''
  }

  loginSdk(callback: (outcome: PlatformLoginResult) => void) {
    BridgeMgr.regOnceEvent('sdk.login.login.result', (outcome: PlatformLoginResult) => callback(outcome), this, true)
    BridgeMgr.callHandler('sdk.login.float.location', 'BOTTOM_LEFT')
    BridgeMgr.callHandler('sdk.login.login')
  }

  /** Turns a guest into a lasting account. */
  bindAccount(callback?: (result: boolean) => void) {
    const onResult = ({ result }: { result: boolean }) => callback?.(result)
    BridgeMgr.regOnceEvent('sdk.login.visitorBind.result', onResult, this, true)
    BridgeMgr.callHandler('sdk.login.visitorBind')
  }

  /** The platform asks the player first, who may stay. */
  exitGame(onStay?: () => void) {
    // Without a dialog of the platform the game ends at once, and `onStay` is never called.
    if (!this.hasExit()) return Platform.exit()
    const onResult = ({ ret }: { ret?: boolean }) => (ret ? Platform.exit() : onStay?.())
    BridgeMgr.regOnceEvent('sdk.login.exit.result', onResult, this, true)
    BridgeMgr.callHandler('sdk.login.exit')
  }

  /** With `force` the platform insists, and `callback` hears of every try until one succeeds. */
  verifyNameSDK(force: boolean, callback: (ok: boolean, birthday?: string) => void) {
    if (!this.hasIdentityCheck()) return callback(false)
    const onResult = ({ ret = false, birthday }: { ret?: boolean; birthday?: string }) => {
      // A forced check keeps listening after a failed try, so it has to remove itself once one
      // succeeds.
      if (force && ret) BridgeMgr.delEvent(IDENTITY_RESULT, this, onResult)
      callback(ret, birthday)
    }
    if (force) {
      // Drops the listener of an earlier forced check that never succeeded; otherwise both would
      // answer the same result.
      BridgeMgr.delEvent(IDENTITY_RESULT, this)
      BridgeMgr.regEvent(IDENTITY_RESULT, onResult, this, true)
    } else BridgeMgr.regOnceEvent(IDENTITY_RESULT, onResult, this, true)
    BridgeMgr.callHandler('sdk.login.real.name', JSON.stringify({ force }))
  }
}

function answerOf<Answer>(handler: 'sdk.login.isInit' | 'sdk.login.isVisitor') {
  // Asking first keeps a browser, which has no such handler, from calling one.
  return BridgeMgr.hasHandler(handler) ? BridgeMgr.callHandlerJson<Answer>(handler) : undefined
}
