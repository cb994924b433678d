/** The services of the app around the page. So far: the crash reporter. */
import { BridgeMgr } from './BridgeMgr.ts'
import { GameVersion } from './Define.ts'

export const SdkManager = {
  /** The crash reporter keeps nothing of a player. */
  init() {},

  initBugly() {
    BridgeMgr.callHandler('bugly.appversion', GameVersion)
  },
}
