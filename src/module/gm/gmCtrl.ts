/** Sends debug commands. What they do is the server's business, and comes back as ordinary pushes. */
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import { Log } from '../../core/Log.ts'

class DebugController {
  init() {}

  /** `done` hears whether the server has done it. */
  reqGmCommand(text: string, done?: (ok: boolean) => void) {
    Log.log('GmCommand', text)
    ask(CSProtos.GmCommand, { text }, { accepted: () => done?.(true), failed: () => done?.(false) })
  }
}

export const gmCtrl = new DebugController()
