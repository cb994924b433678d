/** Which buildings a queue list reports, when the poll asks, and what the check before an upgrade says. */
import { expect, test, vi } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { WinType } from '../../core/Define.ts'
import { NetManger } from '../../core/NetManger.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { BuildingCtrl } from './BuildingCtrl.ts'

/**
 * Feeds queue lists straight into `BuildingCtrl` and reads what comes out: events, requests sent
 * over time, and windows or toasts. `job` and `lot` build the two halves of such a list, and
 * `receive` delivers them as a reply would. The poll tests replace the network and step the timers
 * by hand; the upgrade test builds a village of one field and asks about its next level.
 */
const job = (buildId: number, status: number, endTime: number, startTime = 0) => ({
  buildId,
  productNo: 1,
  status,
  startTime,
  endTime,
  accelerateTime: 0,
})
const lot = (buildId: number, slot: number) => ({ buildId, slot, productNo: 1, productNum: 10 })
const receive = (productQueueList: ReturnType<typeof job>[], finishProductList: ReturnType<typeof lot>[] = []) =>
  BuildingCtrl.updateProductQueue({ productQueueList, finishProductList })

test('a list reports the queues whose length, status or end differ, and the boxes whose count does', () => {
  const { events } = freshClient()
  receive([job(1, 1, 9), job(2, 1, 9), job(3, 1, 9), job(4, 1, 9), job(5, 1, 9)], [lot(1, 1), lot(2, 1), lot(3, 1)])
  // Emptied in place, because the recorder keeps pushing to this same array.
  events.length = 0
  receive(
    [job(6, 2, 0), job(2, 1, 9, 5), job(3, 1, 8), job(4, 3, 9), job(5, 1, 9), job(5, 2, 0)],
    [lot(7, 1), lot(2, 2), lot(3, 1), lot(3, 2)],
  )
  // Building 2 differs only in its start and its slot, so neither event names it. Building 1 has
  // no queue any more and comes last, since emptied queues are appended; among the boxes the
  // earlier ids come first.
  expect(events).toEqual([
    ['UpdateProductQueue', [6, 3, 4, 5, 1]],
    ['UpdateFinishProduct', [1, 3, 7]],
  ])
})

/** The seconds at which the poll asks between 990 and 1010, if `answer` is what comes of each request. */
function pollTimes(answer: (fail: () => void) => void) {
  freshClient()
  BuildingCtrl.init()
  const times: number[] = []
  // The fourth argument of `send` is the callback for a failure, so `answer` can let a request
  // fail.
  vi.spyOn(NetManger, 'send').mockImplementation((...args: unknown[]) => {
    times.push(TimeManager.serverTime)
    answer(args[3] as () => void)
  })
  TimeManager.serverTime = 990
  // Only jobs with status 1 count, so the poll is due at 1000 + 1. The ends 5 and 0 of the others
  // would make it due at once.
  receive([job(1, 1, 1200), job(2, 1, 1000), job(3, 3, 5), job(4, 2, 0)])
  while (TimeManager.serverTime < 1010) TimerManager.doUpdate(1 / 32)
  return times
}

test('the poll asks once, a second after the earliest end, and again five seconds after a failure', () => {
  expect(pollTimes(() => receive([job(1, 2, 0)]))).toEqual([1001])
  // The second failure at 1006 sets the next attempt to 1011, past the end of the loop.
  expect(pollTimes(fail => fail())).toEqual([1001, 1006])
})

test('a server whose clock is behind is asked once a second', () => {
  const times = pollTimes(() => receive([job(2, 1, 1000)]))
  // Each reply still names the end 1000, so it is overdue on arrival; the pause of one second
  // after a request keeps the poll from asking faster.
  expect(times).toEqual([1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009])
})

const [FARMLAND, HUT, NAIL] = [10130001, 10100051, 10020005]
const needs = (type: number, param1: number, param2: number) => ({ build_limit: [{ type, param1, param2 }] })
const toast = (msg: string) => ['AddTipsMsg', { msg }]
const costs = (...ids: number[]) => ids.map(id => ({ id, num: 5 }))

// Where two things are lacking, the row shows which is told: workers before level, a missing hut
// before nails, gold before nails.
test.each([
  [{ human: 1, isProducing: true }, [], toast('当前建筑正在生产或有产物未领取，不可升级')],
  [{ human: 1, level_limit: 9 }, [], [WinType.LackPeopleWin, undefined]],
  [{ level_limit: 9 }, [], toast('需要等级达到9级')],
  [needs(2, HUT, 2), costs(NAIL), toast('需要建造茅屋')],
  [needs(1, FARMLAND, 2), [], toast('农田的等级需要达到2级')],
  [needs(2, FARMLAND, 2), [], toast('农田的数量需要达到2')],
  [{}, costs(NAIL, GOLD_ITEM_ID), [WinType.ShortTipsWin, { materials: costs(GOLD_ITEM_ID) }]],
  [{}, costs(DIAMOND_ITEM_ID), [WinType.LackTipsWin, { type: DIAMOND_ITEM_ID, count: 5 }]],
  [{}, costs(NAIL, NAIL + 1), [WinType.ShortTipsWin, { materials: costs(NAIL, NAIL + 1) }]],
])('an upgrade with %j and the cost %j fails, and tells why unless quiet', (row, cost, told) => {
  const base = { building: FARMLAND, level: 1, next_level: 2, human: 0, level_limit: 0, build_limit: [] }
  const Building = { 1: { ...base, cost: [{ num: 1, cost: 1 }], ...row } }
  const { opened, events } = freshClient({ Building, BuildingCost: { 1: { cost } } })
  // One below the `level_limit` of 9 in the table.
  mainData.setPlayerInfo({ level: { value: 8 } })
  buildData.resetBuildData([{ buildId: 1, buildNo: 1, posX: 0, posY: 0, direction: 0, queueLimit: 2 }])
  // A job that is no longer running still occupies the queue and blocks the upgrade.
  if ('isProducing' in row) buildData.resetProductQueue([job(1, 2, 0)])
  expect([BuildingCtrl.checkBuildUpCondition(1), BuildingCtrl.checkBuildUpCondition(1, false)]).toEqual([false, false])
  // Both calls have run by now, so a single entry proves that the quiet one told nothing. The
  // loose match lets the diamond window carry its `jumpcallback` as well.
  expect([...opened, ...events]).toMatchObject([told])
})
