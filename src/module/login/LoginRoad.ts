/** The base of the login window: from an account and its token, over the login service, to the game server. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { NetManger } from '../../core/NetManger.ts'
import type { UI_LoginView } from '../../ui/Login/UI_LoginView.ts'
import { Connector } from './Connector.ts'
import { loginCtrl } from './loginCtrl.ts'
import { loginData } from './loginData.ts'
import type { Done } from './loginDefine.ts'
import { loginAddress } from './ServerEntry.ts'

export abstract class LoginRoad extends BaseWindow<WinType.LoginWin, UI_LoginView> {
  protected readonly connector = new Connector()

  private get chosenServerId() {
    return this.contentPane.m_serverList.value!
  }

  connectLogin(done: Done) {
    const address = loginAddress(loginData.getServerInfoByID(this.chosenServerId)!)
    Log.log(`connect login: ${address}`)
    this.connector.connect(address, done)
  }

  connectGame(address: string, done: Done) {
    Log.log(`connect game: ${address}`)
    this.connector.connect(address, done)
  }

  /** On an open connection with the login service. */
  loginGame(account: string, token: string, done: Done) {
    loginData.curServerId = this.chosenServerId
    loginCtrl.login(account, token, (refusal, errorCode, url = '') => {
      if (refusal) return done(refusal, errorCode)
      this.connectGame(url, error => {
        done(error)
        if (error) return
        EventManager.sendEvent(EventType.AccessGame, { roleID: loginData.roleId, token: loginData.roleToken })
        NetManger.enableAutoBeatTimer(true)
      })
    })
  }
}
