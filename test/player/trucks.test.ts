/** The client's trucks follow the real server step by step. */
import { expect, test } from 'vitest'
import { CSProtos, type ReplyOf } from '../../proto/generated/ProtoDefine.ts'
import { UseType } from '../../rules/speedUp.ts'
import { destinationsOf } from '../../server/features/truck/destinations.ts'
import { EventType, WinType } from '../../src/core/Define.ts'
import { EventManager } from '../../src/core/EventManager.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { CardData } from '../../src/module/card/CardData.ts'
import { mainData } from '../../src/module/main/mainData.ts'
import { TruckCtrl } from '../../src/module/truck/TruckCtrl.ts'
import { TruckData } from '../../src/module/truck/TruckData.ts'
import { TruckMapItemState } from '../../src/module/truck/TruckDefine.ts'
import { staging } from '../../tools/client/staging.ts'
import { setUpYard } from '../protocol/playWithTrucks.ts'
import { accessGame, arrange, type Line, roundTrip } from './accessGame.ts'

/**
 * The yard is set up only after the cover has gone, when the client is in the game. The optional
 * line decides what becomes of each message; without it the tests run undisturbed.
 */
async function enter(line?: Line) {
  const game = await accessGame({ line, features: [staging] })
  await game.until(() => game.cover.destroy.mock.calls.length)
  await arrange(setUpYard)
  return game
}

/** After the requests so far, the model holds what a fresh login would get. */
async function expectInStep() {
  // The question goes straight through NetManger with its own callback, so the reply is held here
  // for comparison and no method of TruckCtrl is asked to load it.
  const { truckList, mapList } = await ask(CSProtos.TruckData)
  // Trucks are looked up by the server's ids. The maps below start from the client's own keys
  // instead, so a map that only one side has fails the comparison, as does another order.
  expect(truckList.map(({ id }) => TruckData.getTruckData(id))).toEqual(truckList)
  // The countdown comes from `getSmallestCd` in place of the stored `cd`; the other fields are
  // compared as they are held.
  const held = TruckData.getMapDataKeys().map(id => ({ ...TruckData.getMapData(id), cd: TruckData.getSmallestCd(id) }))
  expect(held).toEqual(mapList)
  const { card } = await ask(CSProtos.CardData)
  expect(card.map(({ onlyId }) => CardData.getCardData(onlyId)?.state)).toEqual(card.map(({ state }) => state))
}

/**
 * Limited to the two messages that are sent here with an empty body; the type of the reply follows
 * from the id.
 */
const ask = <Id extends typeof CSProtos.TruckData | typeof CSProtos.CardData>(id: Id) =>
  new Promise<ReplyOf[Id]>(resolve => NetManger.send(id, {} as never, resolve))

test('loading, sending, collecting, moving truck and card, and giving up', async () => {
  const { server, events } = await enter()
  // Compares after each request and not just at the end, so the test stops at the first step at
  // which client and server part.
  const steps = async (...requests: (() => void)[]) => {
    for (const request of requests) {
      request()
      await expectInStep()
    }
  }
  // The order matters. Truck 1 is assigned and then replaced by truck 2, which is why the events
  // below name truck 2. The two cancels come after the start and must leave the trip alone: it is
  // still Transporting, and card 1 is not among the cards that can be appointed.
  await steps(
    () => TruckCtrl.requestTruckUnlock(2),
    () => TruckCtrl.requestTruckUpgrade(2),
    () => TruckCtrl.requestTruckGiveUp(1, 3),
    () => TruckCtrl.requestTruckPutIn(1, 1, 1),
    () => TruckCtrl.requestTruckAssign(1, 1, 1),
    () => TruckCtrl.requestTruckAssign(1, 1, 2),
    () => TruckCtrl.requestTruckAssignCard(1, 1, 3),
    () => TruckCtrl.requestTruckAssignCard(1, 1, 1),
    () => TruckCtrl.requestTruckAssignCard(1, 1, 1),
    () => TruckCtrl.requestTruckStart(1, 1),
    () => TruckCtrl.requestTruckCancel(1, 1),
    () => TruckCtrl.requestTruckCancelCard(1, 1),
  )
  expect(TruckData.getMapShowState(1)).toBe(TruckMapItemState.Transporting)
  expect(TruckData.getTruckCanAppiontCards().map(card => card.onlyId)).toEqual([3, 2])
  await steps(() => TruckCtrl.requestTructAccelerate(1, 1, UseType.Diamond))
  // The events are never emptied in this test, so this also shows that none of the other steps
  // sent or finished a truck.
  expect(events.filter(([name]) => /^Truck.*Send/.test(name))).toEqual([
    ['TruckSendGood', { truckID: 2 }],
    ['TruckFinishSend', { truckID: 2 }],
  ])

  const expected = mainData.getCurGold() + TruckData.getOrderIncome(1, 1).gold
  await steps(() => TruckCtrl.requestTruckGetPrize(1, 1))
  expect([mainData.getCurGold(), mainData.playerInfo.truck.value]).toEqual([expected, 1])

  // Truck 1 and card 2 go to order 2 of map 1 and then, with no cancel between, to order 1 of map
  // 2. The model has to take them off the first order as well as put them on the second.
  await steps(
    () => TruckCtrl.requestTruckAssign(1, 2, 1),
    () => TruckCtrl.requestTruckAssignCard(1, 2, 2),
    () => TruckCtrl.requestTruckAssign(2, 1, 1),
    () => TruckCtrl.requestTruckAssignCard(2, 1, 2),
    () => TruckCtrl.requestTruckGiveUp(1, 2),
    () => TruckCtrl.requestTruckCancelCard(2, 1),
    () => TruckCtrl.requestTruckCancel(2, 1),
    () => {
      // No request is made here: 900 seconds pass on the server, and the comparison that follows
      // checks the countdowns.
      server.clock.time += 900
    },
  )
})

test('after a refusal the fleet stays as it was, and after silence as the server knows it', async () => {
  // The line looks its fate up for each message, so the test can change what happens to a kind of
  // message while the connection stands. Ids without an entry pass.
  const fates: Partial<Record<number, ReturnType<Line>>> = {}
  const { until } = await enter(id => fates[id] ?? 'pass')
  TruckCtrl.requestTruckData()
  await roundTrip()
  // The first request has filled the model with good data; the damaged reply to the second must
  // not empty or replace it.
  fates[CSProtos.TruckData] = 'damage'
  TruckCtrl.requestTruckData()
  await roundTrip()
  expect([TruckData.getTruckData(1)?.id, TruckData.getMapDataKeys()]).toEqual([1, [1]])

  // Only the server learns of the 5. When it appears in the client, the client must have fetched
  // the fleet anew after the assignment that got no answer.
  await arrange(player => {
    destinationsOf(player)[0].finishCount = 5
  })
  // TruckData has to pass again before the assignment is lost, or the fresh data would arrive
  // damaged too.
  Object.assign(fates, { [CSProtos.TruckData]: 'pass', [CSProtos.TruckAssign]: 'lose' })
  TruckCtrl.requestTruckAssign(1, 1, 1)
  await until(() => TruckData.getMapData(1)?.finishCount === 5)
})

test('a return that was missed is there after a reconnection, and a wrong answer is shown as one', async () => {
  const { windows } = await enter()
  await arrange(player => {
    destinationsOf(player)[0].orders[1].trip = { endsAt: 0, isBack: true, events: [{ id: 1, cid: 2000, state: 0 }] }
  })
  // The event is sent by hand, without breaking the line, so this tests just what the client does
  // on a reconnection: it has to find the trip that was put in behind its back.
  EventManager.sendEvent(EventType.ReconnectLogin)
  await roundTrip()
  expect([TruckData.getFirstShowOrder(1), TruckData.getFirstUncompleteEvent(1, 2)?.cid]).toEqual([2, 2000])
  TruckCtrl.requestTruckSubmit(1, 2, 1, 1, { answer: 1 })
  await roundTrip()
  // A wrong answer also completes the event. The reward window opens all the same, with `answer`
  // false.
  expect(TruckData.getFirstUncompleteEvent(1, 2)).toBeNull()
  expect(windows(WinType.RewardTips).at(-1)?.[1]).toEqual({
    itemDatas: [{ itemNo: 10010002, itemNum: 3 }],
    answer: false,
  })
})
