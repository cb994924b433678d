/** The way from an account and its token, over the login service, to the game server. */
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { NetManger } from '../../core/NetManger.ts'
import { UIManager } from '../../core/UIManager.ts'
import { loginCtrl } from './loginCtrl.ts'
import { loginData } from './loginData.ts'
import type { Done } from './loginDefine.ts'
import { loginAddress } from './serverSettings.ts'

/**
 * Leads over two connections in a row: `connectLogin` opens the one to the login service, and
 * `loginGame` logs in there and then connects to the address in the reply. Both queue their
 * callback and wait for `onConnectResult`, which settles the queue or asks the player whether to
 * try again.
 */
export class LoginRoad {
  private address = ''
  private readonly waiting: Done[] = []

  constructor(private readonly chosenServerId: () => string) {}

  connectLogin(done: Done) {
    const address = loginAddress(loginData.getServerInfoByID(this.chosenServerId())!)
    Log.log(`connect login: ${address}`)
    this.connect(address, done)
  }

  /** On an open connection with the login service. */
  loginGame(account: string, token: string, done: Done) {
    // Set before the login, which saves it as the last server used.
    loginData.curServerId = this.chosenServerId()
    loginCtrl.login(account, token, (refusal, errorCode, url = '') => {
      if (refusal) return done(refusal, errorCode)
      Log.log(`connect game: ${url}`)
      this.connect(url, error => {
        done(error)
        if (error) return
        // Role and token are in `loginData` by now, because the login stores them before it calls
        // back.
        EventManager.sendEvent(EventType.AccessGame, { roleID: loginData.roleId, token: loginData.roleToken })
        NetManger.enableAutoBeatTimer(true)
      })
    })
  }

  /** For the event `ConnectResult`. */
  onConnectResult(ok: boolean) {
    if (ok) return this.tell()
    const content = CommonText.Login.connectFail
    UIManager.openWin(WinType.NotifyWin, {
      content,
      blank: false,
      // The queue stays as it is, so the callbacks hear only of a success or of giving up.
      sure: () => this.open(),
      cancle: () => this.tell(new Error(content)),
    })
  }

  private connect(address: string, done: Done) {
    this.address = address
    this.waiting.push(done)
    this.open()
  }

  private open() {
    NetManger.closeSocket()
    NetManger.connect(this.address)
  }

  private tell(error?: Error) {
    // `splice` empties the queue first, so a callback that connects again waits for the next
    // result.
    for (const done of this.waiting.splice(0)) done(error)
  }
}
