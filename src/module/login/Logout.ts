/** Takes everything of one player away, and brings the login window back. */
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { guarded } from '../../engine/index.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { Splash } from '../loading/Splash.ts'
import type { LoginType } from './loginDefine.ts'

const LEAVING = [
  () => EventManager.sendEvent(EventType.LogoutGame),
  () => UIManager.closeAllWinBut(),
  () => closeIfOpen(WinType.TipsMsg),
  () => closeIfOpen(WinType.MainEffectView),
  () => UIManager.clearCacheWins(true),
  () => SoundManager.stopAllEffect(),
  () => SoundManager.stopMusic(),
  () => mapMgr.destroyMap(),
]

let isRunning = false

export const Logout = {
  run(loginType: LoginType, initialisations: { init(): void }[]) {
    // Some notices answer their closing by a logout.
    if (isRunning) return
    isRunning = true
    // Each by itself: a step that fails must not leave this player's state to the next.
    for (const step of LEAVING) guarded(step)
    for (const part of initialisations) guarded(part.init, part)
    isRunning = false
    TimerManager.scheduleOnce(() => NetManger.closeSocket(undefined, undefined, () => openLogin(loginType)), Logout)
  },
}

function closeIfOpen(type: WinType) {
  if (UIManager.getWin(type)) UIManager.closeWin(type)
}

function openLogin(loginType: LoginType) {
  UIManager.openWin(WinType.TipsMsg)
  UIManager.openWin(WinType.LoginWin, { loginType })
  TimerManager.unscheduleForTarget(Logout, watchLogin)
  TimerManager.scheduleForverByFrame(watchLogin, Logout)
}

/** After an hour of play the window's package has to be fetched again, perhaps from a server that is gone. */
function watchLogin() {
  const win = UIManager.getWin(WinType.LoginWin)
  const hasFailed = !win?.isReusable
  if (hasFailed || win.contentPane) TimerManager.unscheduleForTarget(Logout, watchLogin)
  if (hasFailed) Splash.fail('The login window could not be opened')
}
