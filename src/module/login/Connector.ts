/** Opens a connection, and offers to try again for as long as the player wants. */
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { NetManger } from '../../core/NetManger.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Done } from './loginDefine.ts'

export class Connector {
  private address = ''
  private readonly waiting: Done[] = []

  connect(address: string, done: Done) {
    this.address = address
    this.waiting.push(done)
    this.open()
  }

  /** For the event `ConnectResult`. */
  onResult(ok: boolean) {
    if (ok) return this.tell()
    const content = CommonText.Login.connectFail
    UIManager.openWin(WinType.NotifyWin, {
      content,
      blank: false,
      sure: () => this.open(),
      cancle: () => this.tell(new Error(content)),
    })
  }

  private open() {
    NetManger.closeSocket()
    NetManger.connect(this.address)
  }

  private tell(error?: Error) {
    for (const done of this.waiting.splice(0)) done(error)
  }
}
