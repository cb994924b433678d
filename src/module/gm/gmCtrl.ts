/** Sends debug commands. What they do is the server's business, and comes back as ordinary pushes. */
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { Log } from '../../core/Log.ts'
import { NetManger } from '../../core/NetManger.ts'

class DebugController {
  init() {}

  reqGmCommand(text: string) {
    NetManger.send(CSProtos.GmCommand, { text }, () => Log.log('GmCommand', text))
  }
}

export const gmCtrl = new DebugController()
