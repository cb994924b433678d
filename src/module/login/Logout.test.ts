/** A logout goes through, whatever fails in it. */
import { expect, test, vi } from 'vitest'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Logout } from './Logout.ts'
import { LoginType } from './loginDefine.ts'

// Runs a logout in which several steps throw and one logs out again, and expects the rest to
// happen all the same.
test('steps that throw or log out again keep neither the initialisations nor the login window away', () => {
  const fail = () => {
    throw new Error('broken')
  }
  const features = { init: vi.fn() }
  const logOut = () => Logout.run(LoginType.switch, [TimerManager, { init: fail }, features])
  const openWin = vi.spyOn(UIManager, 'openWin').mockImplementation(() => {})
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // Closing the windows calls the logout from within itself; without the guard in `run`,
  // `features.init` would be called more than once.
  vi.spyOn(UIManager, 'closeAllWinBut').mockImplementation(logOut)
  vi.spyOn(UIManager, 'clearCacheWins').mockImplementation(fail)
  EventManager.regEvent(EventType.LogoutGame, fail, {})

  logOut()
  expect(features.init).toHaveBeenCalledOnce()
  expect(openWin).not.toHaveBeenCalled()
  // The login window is opened from a timer, so it appears only with this update.
  TimerManager.doUpdate(0.1)
  expect(openWin.mock.calls).toEqual([[WinType.TipsMsg], [WinType.LoginWin, { loginType: LoginType.switch }]])
})
