/** The client's controller enters the game on the real server, also when the way there breaks. */
import { expect, onTestFinished, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { EventType, WinType } from '../../src/core/Define.ts'
import { EventManager } from '../../src/core/EventManager.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { TimeManager } from '../../src/core/TimeManager.ts'
import { TimerManager } from '../../src/core/TimerManager.ts'
import { loadingCtrl } from '../../src/module/loading/loadingCtrl.ts'
import { loginData } from '../../src/module/login/loginData.ts'
import { mainCtrl } from '../../src/module/main/mainCtrl.ts'
import { mainData } from '../../src/module/main/mainData.ts'
import { startServer } from '../protocol/startServer.ts'
import { freshClient } from './freshClient.ts'

/** Decides what becomes of each request on its way. */
type Line = (id: number) => 'pass' | 'lose' | 'cut'

async function accessGame({ line = () => 'pass', token }: { line?: Line; token?: string } = {}) {
  const server = await startServer()
  const { roleId, roleToken, url } = await server.logIn('xiaoman')
  const { opened } = freshClient()
  const cover = { isValid: true, destroy: vi.fn() }
  vi.spyOn(loadingCtrl, 'createLoadMapBg').mockReturnValue(cover as never)
  let isLost = false
  vi.stubGlobal(
    'WebSocket',
    class extends WebSocket {
      override send(frame: Uint8Array) {
        const fate = line(frame[0] * 256 + frame[1])
        isLost = fate === 'lose'
        if (fate === 'pass') super.send(frame)
        if (fate === 'cut') this.terminate()
      }
    },
  )
  onTestFinished(() => {
    NetManger.closeSocket()
    vi.unstubAllGlobals()
  })

  Object.assign(loginData, { roleId, roleToken })
  NetManger.connect(url)
  await vi.waitUntil(() => NetManger.isConnected())
  EventManager.sendEvent(EventType.AccessGame, { roleID: roleId, token: token ?? roleToken })
  const windows = (type: WinType) => opened.filter(([each]) => each === type)
  /** Time only passes while nothing is on its way, so a slow machine causes no time-out. */
  const until = (isDone: () => unknown) =>
    vi.waitUntil(
      () => {
        const isReconnecting = !NetManger.isConnected() && !Reflect.get(NetManger, '_webSocket')
        TimerManager.doUpdate(isLost || isReconnecting ? 1 : 0)
        return isDone()
      },
      { interval: 2, timeout: 4000 },
    )
  return { server, cover, windows, until }
}

/** The first requests with this id meet this fate. */
function first(times: number, id: number, fate: ReturnType<Line>): Line {
  let left = times
  return sent => (sent === id && left-- > 0 ? fate : 'pass')
}

test.each([
  ['a good line', undefined],
  ['a lost clock request', first(1, CSProtos.SystemTime, 'lose')],
  ['a cut at the player’s data', first(1, CSProtos.PlayerInfo, 'cut')],
  ['a cut after the player’s data', first(1, CSProtos.GameLikeValue, 'cut')],
  ['a cut at the clock', first(1, CSProtos.SystemTime, 'cut')],
])('with %s the game is entered once, with all its data', async (_, line) => {
  const { server, cover, windows, until } = await accessGame({ line })
  await until(() => cover.destroy.mock.calls.length)
  expect([mainData.playerInfo.level.value, mainData.getCurGold()]).toEqual([1, 300])
  expect(TimeManager.serverTime).toBeCloseTo(server.clock.time, -1)

  await new Promise(done => mainCtrl.requestPlayerInfo(loginData.roleId, loginData.roleToken, done))
  await new Promise<void>(done => mainCtrl.requestSystemTime(done))
  expect(loadingCtrl.createLoadMapBg).toHaveBeenCalledOnce()
  expect([windows(WinType.MainWin).length, windows(WinType.NotifyWin).length]).toEqual([1, 0])
})

test.each([
  ['a forged token', { token: 'forged' }, '登陆信息过期'],
  ['no player’s data', { line: first(1, CSProtos.PlayerInfo, 'lose') }, '网络已掉线，请重新登录'],
  ['no clock at all', { line: first(99, CSProtos.SystemTime, 'lose') }, '网络已掉线，请重新登录'],
])('with %s the player gets a sentence and a button that logs out', async (_, options, content) => {
  const { windows, until } = await accessGame(options)
  await until(() => windows(WinType.NotifyWin).length)
  const logout = vi.spyOn(mainCtrl, 'logoutGame').mockImplementation(() => {})
  const notice = windows(WinType.NotifyWin)[0][1] as { sure(): void }
  expect(notice).toMatchObject({ content, blank: false })
  notice.sure()
  expect([logout.mock.calls.length, NetManger.isConnected(), windows(WinType.MainWin)]).toEqual([1, false, []])
})

test('a new name comes back as a push before the reply', async () => {
  const { cover, until } = await accessGame()
  await until(() => cover.destroy.mock.calls.length)
  const ok = await new Promise(done => mainCtrl.changeRoleData({ nickName: '小满', icon: 0 }, done))
  expect([ok, mainData.playerInfo.nickName.value, mainData.playerInfo.icon.value]).toEqual([true, '小满', 1001])
})
