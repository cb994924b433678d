/** What the controller makes of pushes and errors, and how it opens functions. */
import { expect, test, vi } from 'vitest'
import type { Draft } from '../../../proto/Draft.ts'
import { encodeFrame } from '../../../proto/encodeFrame.ts'
import { type PushOf, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { freshClient } from '../../../test/player/freshClient.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { ProtobufManager } from '../../core/ProtobufManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { friendData } from '../friend/friendData.ts'
import { initFriend } from '../friend/initFriend.ts'
import { loginData } from '../login/loginData.ts'
import { InitPedlar } from '../pedlar/InitPedlar.ts'
import { PedlarData } from '../pedlar/PedlarData.ts'
import { mainCtrl } from './mainCtrl.ts'
import { mainData } from './mainData.ts'
import { AD_TICKET_ITEM_ID, FuncEnum, GOLD_ITEM_ID } from './mainDefine.ts'

// Plays the server to the controller: the tests push encoded frames or send events, then compare
// the events and windows recorded by `freshClient`, and the state left in the models. Requests get
// their replies by the same way. The message definitions are awaited first, so that they are there
// for the first frame.
await ProtobufManager.load()

const GOOD = 10030001

/**
 * Enters where the socket delivers its bytes, so decoding and the choice of listener run too.
 */
function push<Id extends keyof PushOf>(id: Id, message: Draft<PushOf[Id]>) {
  const socketSide = NetManger as unknown as { onMessage(data: Uint8Array): void }
  socketSide.onMessage(encodeFrame(id, message as never))
}
/**
 * `itemNum` is the amount after the change and `changeNum` the difference: gold with 250 and −50
 * ends at 250, not 200.
 */
const change = (itemNo: number, itemNum: number, changeNum: number) => ({ itemId: itemNo, itemNo, itemNum, changeNum })
/**
 * Ids follow the order of the rows from 1, so the expectations below say building 2 for the second
 * row.
 */
const standing = (...rows: number[]) =>
  buildData.resetBuildData(rows.map((buildNo, index) => ({ buildId: index + 1, buildNo }) as never))

test('a role push stores its fields one by one, each with its event; the level only rises', () => {
  const { events } = freshClient()
  mainData.setPlayerInfo({ exp: { value: 100 }, level: { value: 3 }, bank: { value: 50 } })
  let levelSeen = 0
  // Exp comes before level, so this listener still reads 3: a field is stored only when its turn
  // comes.
  EventManager.regEvent(EventType.UpdateExp, () => (levelSeen = mainData.playerInfo.level.value), {})
  const four = { value: 4 }
  const roleData = {
    exp: { value: 40 },
    level: four,
    humanLimit: four,
    curHuman: four,
    bank: { value: 0 },
    truck: four,
  }
  push(SCProtos.UpdatePlayerInfo, { roleData })
  // The lower level is dropped without an event, and the level stays 4.
  push(SCProtos.UpdatePlayerInfo, { roleData: { level: { value: 2 } } })

  // `UpdateExp` carries the difference, 40 − 100 = −60, but `UpdateLevel` the level before the
  // rise. `humanLimit` and `curHuman` send the same event, hence twice.
  expect(events.filter(([name]) => name !== 'NetworkReceive')).toEqual([
    ['UpdateExp', { changeValue: -60 }],
    ['UpdateLevel', 3],
    ['UpdateHuman'],
    ['UpdateHuman'],
    ['updateStorehouseCapcity'],
  ])
  // `truck` was pushed as 4 and remains 0, since this push does not store it, whereas a `bank` of
  // 0 does replace the 50.
  const { level, bank, truck, photos } = mainData.playerInfo
  expect([levelSeen, level.value, bank.value, truck.value, photos.length]).toEqual([3, 4, 0, 0, 5])
})

// The listener sits on the first event and already finds 250 gold. Item 7 is named in no event.
test('an item change is applied whole before its events', () => {
  const { events } = freshClient()
  let goldSeen = 0
  EventManager.regEvent(EventType.updateStorehouseData, () => (goldSeen = mainData.getCurGold()), {})
  const ticket = AD_TICKET_ITEM_ID
  const itemsChange = [change(GOLD_ITEM_ID, 250, -50), change(7, 1, 1), change(GOOD, 2, 2), change(ticket, 0, -1)]
  push(SCProtos.ItemChange, { itemsChange, changeType: 60 })

  expect([goldSeen, mainData.getMyItemCount(GOOD)]).toEqual([250, 2])
  expect(events.slice(0, -1)).toEqual([
    ['updateStorehouseData'],
    ['MoneyChange', { changeValue: -50, changeType: 60 }],
    ['UpdataBagItem', { changeList: [{ itemID: ticket, itemNo: ticket, num: -1 }] }],
    ['ItemChange'],
    ['AddTipsMsg', { msg: '成功使用观影券*1跳过广告' }],
  ])
})

// Cause and sign both decide: 25 with 2 shows the window, 25 with −2 and 29 with 2 do not. The
// gold spent in the same push must not appear among the rewards.
test.each([
  [25, 2, true],
  [78, 2, true],
  [25, -2, false],
  [29, 2, false],
])('cause %i with a change of %i shows a reward: %s', (changeType, changeNum, isShown) => {
  const { opened } = freshClient()
  push(SCProtos.ItemChange, { changeType, itemsChange: [change(GOLD_ITEM_ID, 1, -1), change(GOOD, 5, changeNum)] })
  expect(opened).toMatchObject(isShown ? [[WinType.RewardTips, [{ itemNo: GOOD, changeNum }]]] : [])
})

// The extension ends at `tmpBankTime` itself: one second before, the error brings only the toast,
// and at that very second the window.
test('a full storehouse offers more room, unless it is extended just now', () => {
  const { events, opened } = freshClient()
  mainData.playerInfo.tmpBankTime.value = TimeManager.serverTime + 1
  EventManager.sendEvent(EventType.ServerError, 121605)
  TimeManager.serverTime++
  EventManager.sendEvent(EventType.ServerError, 121605)
  expect(events.filter(([name]) => name === 'AddTipsMsg')).toEqual([
    ['AddTipsMsg', { msg: '需升级仓库或出售物品才能继续储存' }],
  ])
  expect(opened).toMatchObject([[WinType.LackTipsWin, { isStoreHouse: true }]])
})

test.each([
  [1, '该账号已在其他设备登陆，请注意账号安全！'],
  [2, '被服务器踢下线'],
  [9, '被服务器踢下线'],
])('a kick with code %i says why', (errorCode, content) => {
  const { opened } = freshClient()
  push(SCProtos.KickPlayerOffline, { errorCode })
  expect(opened).toMatchObject([[WinType.SysNotifyWin, { content }]])
})

// The mock is needed because `requestSystemTime` returns at once while not connected. A refusal
// still calls `done`.
test('a refused heartbeat leaves clock and token alone', () => {
  freshClient()
  vi.spyOn(NetManger, 'isConnected').mockReturnValue(true)
  loginData.roleToken = 'good'
  TimeManager.serverTime = 1000
  const done = vi.fn()
  mainCtrl.requestSystemTime(done)
  push(SCProtos.SystemTime, { errorCode: 1 })
  expect([TimeManager.serverTime, loginData.roleToken, done.mock.calls.length]).toEqual([1000, 'good', 1])
})

// The first 3 is the login and the second changes nothing; only the step to 5 sends the event,
// with the old level 3.
test('a level that was reached while the line was cut is told afterwards, but not that of the login', () => {
  const { events } = freshClient()
  vi.spyOn(NetManger, 'isConnected').mockReturnValue(true)
  for (const value of [3, 3, 5]) {
    mainCtrl.requestPlayerInfo(1, 'token')
    push(SCProtos.PlayerInfo, { roleData: { level: { value } } })
  }
  expect(events.filter(([name]) => name === 'UpdateLevel')).toEqual([['UpdateLevel', 3]])
})

test('a refusal says nothing of likes and gift codes', () => {
  freshClient()
  vi.spyOn(NetManger, 'isConnected').mockReturnValue(true)
  mainData.likeValue = 7
  const done = vi.fn()
  mainCtrl.queryCodeStatus('village', done)
  push(SCProtos.GameUserCodeStatus, { errorCode: 1 })
  mainCtrl.reqGameLikeValue(done)
  push(SCProtos.GameLikeValue, { errorCode: 1 })
  expect([mainData.likeValue, done.mock.calls]).toEqual([7, []])
})

// 20101006 falls short of main house level 7 and 20101007 meets it. 99 has no row, so it is
// neither locked nor has a window: no toast, nothing opened.
test.each([
  [FuncEnum.SignIn, [20101007], '人物4级解锁', []],
  [FuncEnum.Train, [20101006], '主屋7级解锁', []],
  [FuncEnum.Train, [20101007, 20110021], undefined, [[WinType.BuildingWin, { buildId: 2, type: 2 }]]],
  [FuncEnum.Truck, [20101007, 20110021], undefined, [[WinType.TruckWin, { autoOpen: true }]]],
  [FuncEnum.GM, [], undefined, [[WinType.GMWin, { autoOpen: true }]]],
  [99, [], undefined, []],
])('function %i among the buildings %j: toast %s, windows %j', (id, rows, toast, windows) => {
  const { events, opened } = freshClient()
  standing(...rows)
  mainCtrl.openFuncByID(id, { autoOpen: true })
  expect([events, opened]).toEqual([toast ? [['AddTipsMsg', { msg: toast }]] : [], windows])
})

// At 0 seconds there is nothing left to speed up, yet the truck window stays shut as well.
test.each([
  [1, [[WinType.AccelerateNWin, { type: 2, buildID: 2 }]]],
  [0, []],
])('with %i s of the yard’s repair left, the trucks open %j', (left, windows) => {
  const { opened } = freshClient()
  standing(20101007, 20110011)
  buildData.resetBuildQueue([{ buildId: 2, queueType: 2, endTime: TimeManager.serverTime + left } as never])
  mainCtrl.openFuncByID(FuncEnum.Truck)
  expect(opened).toEqual(windows)
})

// The push needs no content: the controller answers it with `NewDay`. The pedlar and friend
// services are listed so that they run and can react to it.
test('over midnight, free energy and the coins of friends are to be had again', () => {
  freshClient({}, [buildData, mainData, mainCtrl, InitPedlar, initFriend])
  PedlarData.freeRecoverTimes = 1
  friendData.updateIntimacyGetCount(10)
  friendData.updateIntimacyGiveCount(10)
  expect([friendData.isLimitCoinGet(), friendData.isLimitCoinGive()]).toEqual([true, true])

  push(SCProtos.GameAdsUpdate, {})
  expect([friendData.isLimitCoinGet(), friendData.isLimitCoinGive()]).toEqual([false, false])
  expect(PedlarData.freeRecoverTimes).toBe(0)
})
