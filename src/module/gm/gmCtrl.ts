/** Sends debug commands. What they do is the server's business, and comes back as ordinary pushes. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { Log } from '../../core/Log.ts'
import { NetManger } from '../../core/NetManger.ts'

class DebugController {
  init() {}

  /** `done` hears whether the server has done it. */
  reqGmCommand(text: string, done?: (ok: boolean) => void) {
    const onReply = ({ errorCode }: Proto.Chat.G2C_GmCommand) => {
      Log.log('GmCommand', text)
      done?.(!errorCode)
    }
    NetManger.send(CSProtos.GmCommand, { text }, onReply, this, () => done?.(false))
  }
}

export const gmCtrl = new DebugController()
