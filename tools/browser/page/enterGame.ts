/** Runs in a page: starts the game and goes straight into the village, past the login window. */
import { EventType, WinType } from '../../../src/core/Define.ts'
import { EventManager } from '../../../src/core/EventManager.ts'
import { LocalData } from '../../../src/core/LocalData.ts'
import { NetManger } from '../../../src/core/NetManger.ts'
import { SensitveWord } from '../../../src/core/SensitveWord.ts'
import { TimeManager } from '../../../src/core/TimeManager.ts'
import { TimerManager } from '../../../src/core/TimerManager.ts'
import { UIManager } from '../../../src/core/UIManager.ts'
import { game } from '../../../src/game.ts'
import { loginData } from '../../../src/module/login/loginData.ts'
import { mainData } from '../../../src/module/main/mainData.ts'
import type { Login } from '../../client/Door.ts'

export async function enterGame({ roleId, roleToken, url }: Login) {
  game.prototype.onLoadedCallback = async () => {
    SensitveWord.init()
    LocalData.initUser(String(roleId))
    Object.assign(loginData, { roleId, roleToken })
    // What a new day or level opens by itself would lie over what the player looks at.
    mainData.enableAutoOpenWin = false
    // Between the server's answers no time passes, so nothing ripens while a busy machine holds the page up.
    TimerManager.unscheduleForTarget(TimeManager)
    // Windows are prepared when they are opened, not in idle time.
    UIManager.preloadWins = () => new Promise(() => {})
    UIManager.openWin(WinType.TipsMsg)
    NetManger.connect(url)
    while (!NetManger.isConnected()) await new Promise(resolve => setTimeout(resolve, 5))
    EventManager.sendEvent(EventType.AccessGame, { roleID: roleId, token: roleToken })
    NetManger.enableAutoBeatTimer(true)
  }
  await import('../../../src/main.ts')
}
