/** The client's trains and pedlars follow the real server, also across a lost connection. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { UseType } from '../../rules/speedUp.ts'
import { buildingsOfKind } from '../../server/features/building/village.ts'
import { railwayOf } from '../../server/features/train/railway.ts'
import { loginData } from '../../src/module/login/loginData.ts'
import { mainCtrl } from '../../src/module/main/mainCtrl.ts'
import { mainData } from '../../src/module/main/mainData.ts'
import { PedlarCtrl } from '../../src/module/pedlar/PedlarCtrl.ts'
import { PedlarData } from '../../src/module/pedlar/PedlarData.ts'
import { TrainCrtl } from '../../src/module/train/TrainCrtl.ts'
import { TrainData } from '../../src/module/train/TrainData.ts'
import { MainTrainIcon, TrainState } from '../../src/module/train/TrainDefine.ts'
import { staging, standing } from '../../tools/client/staging.ts'
import { type Arrangement, grownTo } from '../protocol/playBuilder.ts'
import { accessGame, arrange, first, type Line, roundTrip } from './accessGame.ts'

/**
 * With exp at 9 a single trip is enough to bring the next level: the first test ends at lv 2 with
 * exp 0.
 */
const withStation: Arrangement = player => {
  grownTo(7, 0)(player)
  buildingsOfKind(player, 10110021)[0].buildNo = 20110022
  railwayOf(player).exp = 9
}
const withRice: Arrangement = player => {
  standing(20130001)(player)
  player.give([{ itemNo: 10030001, itemNum: 10 }])
}

/**
 * Waits for the cover to go before it changes the player, then lets the client ask for its data
 * again. What it returns is the game plus `raised`, which gives the payloads of the events of one
 * name, in the order they came.
 */
async function enter(arrangement: Arrangement, line?: Line) {
  const game = await accessGame({ line, features: [staging] })
  await game.until(() => game.cover.destroy.mock.calls.length)
  await arrange(arrangement)
  // The arrangement happens on the server, so the client asks for the player once more, and the
  // promise holds the test back until the answer has been handled.
  await new Promise(done => mainCtrl.requestPlayerInfo(loginData.roleId, loginData.roleToken, done))
  // The array is emptied in place because `raised` and the test read this same array; events from
  // the login would otherwise be counted too.
  game.events.length = 0
  const raised = (name: string) => game.events.filter(([each]) => each === name).map(([, payload]) => payload)
  return { ...game, raised }
}

test('a trip from loading to the doubled prize, which brings a level', async () => {
  const { raised } = await enter(withStation)
  expect([TrainData.getMainIconState(), TrainData.getRepaireBuildId()]).toEqual([MainTrainIcon.Free, 0])
  const income = TrainData.getTrainOrderIncome(1)
  for (const index of [1, 2, 3]) TrainCrtl.requestTrainPutIn(1, index)
  await roundTrip()
  expect([TrainData.getTrainData(1)?.state, TrainData.isShowOutFlow()]).toEqual([TrainState.Transporting, false])
  TrainCrtl.requestTrainAccelerate(1, UseType.Diamond)
  await roundTrip()
  expect(TrainData.getMainIconState()).toBe(MainTrainIcon.Reward)
  // Three loads and one acceleration have been asked for, yet only two updates are expected, so
  // not every load may raise one.
  expect(raised('UpdateTrainStateByID')).toEqual([{ trianID: 1 }, { trianID: 1 }])

  TrainCrtl.requestTrainGetPrize(1, true)
  // The prize is asked for a second time before the first answer is in, and this must change
  // nothing: the gold is twice the income and not four times, doubleTimes is 1 and the level tip
  // comes once. The gold is compared as a whole, so the player has to start without any.
  TrainCrtl.requestTrainGetPrize(1, true)
  TrainCrtl.requestTrainRefresh(1)
  await roundTrip()
  expect(mainData.getCurGold()).toBe(2 * income.coin)
  expect([mainData.playerInfo.train.value, TrainData.doubleTimes, TrainData.freeTimes]).toEqual([1, 1, 0])
  expect(raised('ShowTrainLevelTipsWin')).toEqual([2])
  expect(TrainData.getTrainData(1)).toMatchObject({ state: TrainState.Waitting, lv: 2, exp: 0 })
})

test('a train whose arrival was lost with the connection is seen to arrive', async () => {
  // The server carries the acceleration out, but its reply is lost with the connection. The
  // updates expected at the end are the same two as on an undisturbed trip.
  const { raised, until } = await enter(withStation, first(1, CSProtos.TrainAccelerate, 'cutReply'))
  for (const index of [1, 2, 3]) TrainCrtl.requestTrainPutIn(1, index)
  await roundTrip()
  TrainCrtl.requestTrainAccelerate(1, UseType.Diamond)
  // A round trip would not do here, since the line has to come back first; the test waits for the
  // state itself.
  await until(() => TrainData.getMainIconState() === MainTrainIcon.Reward)
  expect(raised('UpdateTrainStateByID')).toEqual([{ trianID: 1 }, { trianID: 1 }])
})

test('a raised deal is counted once, and the slot pauses until the next pedlar', async () => {
  const { server } = await enter(withRice)
  const coins = mainData.getCurGold()
  expect([PedlarData.getAllPedlarIds(), PedlarData.checkLackMaterials(1)]).toEqual([[1, 0], false])
  PedlarCtrl.requestPedLarGoldUp(1)
  await roundTrip()
  expect([PedlarData.getPedlarData(1)?.goldUp, PedlarData.energy]).toEqual([1, 150])
  PedlarCtrl.requestPedlarDeal(1)
  await roundTrip()
  expect([mainData.getCurGold() - coins, mainData.playerInfo.pedlar.value]).toEqual([50, 1])
  // The key is gone while slot 1 is still among the ids: an empty slot keeps its place during the
  // pause.
  expect([PedlarData.getAllPedlarKeys(), PedlarData.getAllPedlarIds()]).toEqual([[], [1, 0]])

  // Five seconds on the server's clock end the pause. The round trip then lets the next pedlar
  // reach the client, who again wants the item that `withRice` hands out.
  server.clock.time += 5
  await roundTrip()
  expect(PedlarData.getPedlarCdData(1)).toBeUndefined()
  expect(PedlarData.getLackMaterials(1)?.itemNo).toBe(10030001)
  expect(PedlarData.getPedlarImage(1)).toMatch(/^image_/)
})

test('a refused refill is not shown as made, and a new day forgets the paid ones', async () => {
  const { raised } = await enter(withRice)
  // Set on the client alone, this makes the next refill cost 30. The refusal must leave it there,
  // as a counted refill would change the price, and `newDay` brings it back to the 10 of a day
  // without refills.
  PedlarData.times = 2
  PedlarCtrl.requestPedlarRecover(false)
  await roundTrip()
  expect([raised('AddTipsMsg'), PedlarData.getCurConsumeDiamond()]).toEqual([[{ msg: '体力已满，无需恢复' }], 30])
  PedlarCtrl.newDay()
  expect(PedlarData.getCurConsumeDiamond()).toBe(10)
})

test('a pedlar whose deal was made but never answered is gone after the reconnection', async () => {
  // The deal counts on the server although the client never hears so. After the reconnection the
  // pedlar must be gone and the counter at 1, without the request being made again by the test.
  const { raised, until } = await enter(withRice, first(1, CSProtos.PedlarDeal, 'cutReply'))
  PedlarCtrl.requestPedlarDeal(1)
  await until(() => raised('ReconnectLogin').length)
  expect([PedlarData.getAllPedlarKeys(), mainData.playerInfo.pedlar.value]).toEqual([[], 1])
})
