/** The client's controller enters the game on the real server, also when the way there breaks. */
import { describe, expect, test, vi } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { CommonText } from '../../src/core/CommonText.ts'
import { WinType } from '../../src/core/Define.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { TimeManager } from '../../src/core/TimeManager.ts'
import { areaCtrl } from '../../src/map/area/areaCtrl.ts'
import { areaData } from '../../src/map/area/areaData.ts'
import { buildData } from '../../src/map/build/buildData.ts'
import { loadingCtrl } from '../../src/module/loading/loadingCtrl.ts'
import { loginCtrl } from '../../src/module/login/loginCtrl.ts'
import { loginData } from '../../src/module/login/loginData.ts'
import { mainCtrl } from '../../src/module/main/mainCtrl.ts'
import { mainData } from '../../src/module/main/mainData.ts'
import { accessGame, first, roundTrip } from './accessGame.ts'

const FIRST_LOADS = [
  'PlayerInfo',
  'BuildGetProductQueue',
  'AreaList',
  'FriendData',
  'TrainGetData',
  'BuildStoreData',
  'TaskList',
] as const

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
  expect([buildData.getBuildMainHouseLv(), areaData.areaCanUse(1)]).toEqual([1, true])
  expect(TimeManager.serverTime).toBeCloseTo(server.clock.time, -1)

  await new Promise(done => mainCtrl.requestPlayerInfo(loginData.roleId, loginData.roleToken, done))
  await roundTrip()
  expect(loadingCtrl.createLoadMapBg).toHaveBeenCalledOnce()
  expect([windows(WinType.MainWin).length, windows(WinType.NotifyWin).length]).toEqual([1, 0])
})

test.each([
  ['a forged token', { token: 'forged' }, '登陆信息过期'],
  ['no clock at all', { line: first(99, CSProtos.SystemTime, 'lose') }, '网络已掉线，请重新登录'],
])('with %s the player gets a sentence and a button that logs out', async (_, options, content) => {
  const { windows, until } = await accessGame(options)
  await until(() => windows(WinType.NotifyWin).length)
  const logout = vi.spyOn(loginCtrl, 'logout').mockImplementation(() => {})
  const notice = windows(WinType.NotifyWin)[0][1] as { sure(): void }
  expect(notice).toMatchObject({ content, blank: false })
  notice.sure()
  expect([logout.mock.calls.length, NetManger.isConnected(), windows(WinType.MainWin)]).toEqual([1, false, []])
})

describe.each(FIRST_LOADS)('the first load %s', name => {
  const id = CSProtos[name]

  test('is waited for when it comes last', async () => {
    const send = NetManger.send.bind(NetManger) as (...request: unknown[]) => void
    let release = () => {}
    vi.spyOn(NetManger, 'send').mockImplementation((...[sent, message, onReply, ...rest]) => {
      function hold(this: unknown, reply: never) {
        release = () => onReply?.call(this, reply)
      }
      send(sent, message, sent === id ? hold : onReply, ...rest)
    })
    const { cover, windows, until } = await accessGame()
    await roundTrip()
    await roundTrip()
    expect(mainCtrl.finishTimes).toBe(6)
    expect(loadingCtrl.createLoadMapBg).not.toHaveBeenCalled()
    release()
    await until(() => cover.destroy.mock.calls.length)
    expect([mainCtrl.finishTimes, windows(WinType.MainWin).length]).toEqual([7, 1])
  })

  test('is asked for again after a cut, and counts once', async () => {
    const { cover, windows, until } = await accessGame({ line: first(1, id, 'cut') })
    await until(() => cover.destroy.mock.calls.length)
    expect([mainCtrl.finishTimes, windows(WinType.NotifyWin)]).toEqual([7, []])
  })

  test.each([
    ['lose', CommonText.Tips.reconnectFailed],
    ['damage', CommonText.Login.loadRefused],
  ] as const)('ends the way in with one sentence if the line should %s it', async (fate, content) => {
    const { windows, until } = await accessGame({ line: first(1, id, fate) })
    await until(() => windows(WinType.NotifyWin).length)
    expect(windows(WinType.NotifyWin)).toMatchObject([[WinType.NotifyWin, { content, blank: false }]])
    expect(NetManger.isConnected()).toBe(false)
  })
})

test('the first requests leave in their order', async () => {
  const sent: number[] = []
  const { cover, until } = await accessGame({ line: id => (sent.push(id) ? 'pass' : 'lose') })
  await until(() => cover.destroy.mock.calls.length)
  const order =
    `PlayerInfo BuildGetProductQueue AreaList FriendData FreindLikeList GameLikeValue GameVisitCount CardData
    CardUp TimegiftList GoldTreeData TrainGetData FreindCardList GameUserCodeStatus ActivityData
    BuildStoreData`.split(/\s+/)
  expect(sent.slice(0, order.length)).toEqual(order.map(name => CSProtos[name as keyof typeof CSProtos]))
})

test('inside the game, a refused request for the same data ends nothing', async () => {
  let isInside = false
  const line = (id: number) => (isInside && id === CSProtos.AreaList ? 'damage' : 'pass')
  const { cover, windows, until } = await accessGame({ line })
  await until(() => cover.destroy.mock.calls.length)
  isInside = true
  areaCtrl.requestAreaList()
  await roundTrip()
  expect([areaData.areaCanUse(1), windows(WinType.NotifyWin)]).toEqual([true, []])
})

test('a new name comes back as a push before the reply', async () => {
  const { cover, until } = await accessGame()
  await until(() => cover.destroy.mock.calls.length)
  const ok = await new Promise(done => mainCtrl.changeRoleData({ nickName: '小满', icon: 0 }, done))
  expect([ok, mainData.playerInfo.nickName.value, mainData.playerInfo.icon.value]).toEqual([true, '小满', 1001])
})
