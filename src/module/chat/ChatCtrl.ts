/** The chat's controller. So far it only tells whether the debug commands are allowed. */
import { BridgeMgr } from '../../core/BridgeMgr.ts'

class ChatController {
  private isDebugBuild?: boolean

  isDebug() {
    this.isDebugBuild ??= BridgeMgr.isDebug()
    return this.isDebugBuild
  }
}

export const ChatCtrl = new ChatController()
