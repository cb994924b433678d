/** Prices, texts and open states as the player model works them out, and its queue of automatic windows. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { freshClient } from '../../../test/player/freshClient.ts'
import { WinType } from '../../core/Define.ts'
import { LocalData } from '../../core/LocalData.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { SignInData } from '../SignIn/SignInData.ts'
import { StorehouseData } from '../storehouse/StorehouseData.ts'
import { mainData } from './mainData.ts'
import { FuncEnum, WinAutoIndex } from './mainDefine.ts'

// Checks what the model answers after `freshClient` has reset the client, some tests giving it
// table rows of their own. Answers that depend on time are tested by setting the server's time and
// zone, so those of the machine do not count.
test('a speed-up costs what its row says, also at the borders of the rows', () => {
  freshClient()
  // Up to 7200 seconds, each started 300 cost one diamond: 301 gives 2, 7200 gives 24. A longer
  // time can be cheaper, as the price falls from 48 to 41 at 21601, and past the last row it is 0.
  const prices = { 0: 0, 1: 1, 300: 1, 301: 2, 7200: 24, 7201: 25, 21600: 48, 21601: 41, 99999999: 9339, 100000000: 0 }
  for (const [seconds, price] of Object.entries(prices))
    expect(mainData.getConsumeDiamond(+seconds), seconds).toBe(price)
})

// `diamond` [10, 1] means one diamond for ten pieces, and 4 of item 1 are held: 25 needed leave 21
// missing, 2.1 diamonds, so 3. In the third case 0.5 and 0.5 make 1, where rounding each would
// give 2. In the last, 0.2 + 0.4 as floating-point numbers already exceeds 0.6.
test.each([
  ['counts what is held', [[1, 25]], 3],
  [
    'is 0 for what is covered, has no price or is unknown',
    [
      [1, 2],
      [3, 9],
      [4, 9],
    ],
    0,
  ],
  [
    'is rounded up once',
    [
      [1, 9],
      [2, 5],
    ],
    1,
  ],
  [
    'does not rise by an error of rounding',
    [
      [2, 2],
      [2, 4],
      [2, 3],
      [2, 1],
    ],
    1,
  ],
])('the price of missing goods %s', (_, needs, price) => {
  freshClient({ Item: { 1: { diamond: [10, 1] }, 2: { diamond: [10, 1] }, 3: { diamond: [] } } })
  StorehouseData.intStorehouseData([{ itemId: 1, itemNo: 1, itemNum: 4, endTime: 0 }])
  expect(mainData.calNeedDiamon(needs.map(([id, num]) => ({ id, num })))).toBe(price)
})

// An unknown error shows its key, a missing text is empty, and a head without a row gives
// undefined.
test('texts and lookups, with and without their row', () => {
  freshClient({ String: { 1: { text: 'a\\nb\\nc' } } })
  expect(mainData.getErrorMsg(1, CSProtos.PlayerInfo)).toBe('登陆信息过期')
  expect(mainData.getErrorMsg(77)).toBe('errorCode: 77')
  expect([1, 2].map(id => mainData.getStringCfg(id))).toEqual(['a\nb\nc', ''])
  expect([mainData.getFuncConf().length, mainData.getFuncConf(FuncEnum.GM)?.name]).toEqual([32, 'gm'])
  expect([mainData.getHeadIcon(1001), mainData.getPlayerHead()]).toEqual(['texture/head/head1004', undefined])
  expect([10000003, 7].map(itemNo => mainData.getItemSpeedUpTime(itemNo))).toEqual([900, 0])
})

test('the community gift is open until its code is used', () => {
  freshClient()
  expect(mainData.checkQQOpen()).toBe(true)
  LocalData.user.exchangedCode.push(mainData.getQQExchangeCode()!)
  expect(mainData.checkQQOpen()).toBe(false)
})

// This zone is 14 hours ahead of UTC, where Monday 08:00 is still Sunday, so a reading in UTC
// would miss the opening of the ranking.
test.each([
  ['2024-01-01T07:59:59', 6, [FuncEnum.SignIn]],
  ['2024-01-01T08:00:00', 6, [FuncEnum.Rank, FuncEnum.SignIn]],
  ['2024-01-06T22:59:00', 7, [FuncEnum.Rank]],
  ['2024-01-07T12:00:00', 7, []],
])('at %s in the server’s zone, with %i days signed, the activities are %j', (time, sign, shown) => {
  freshClient()
  TimeManager.setTimeZone('Pacific/Kiritimati')
  TimeManager.serverTime = new Date(`${time}+14:00`).getTime() / 1000
  SignInData.initSignData({ sign, signState: 0, adsId: [] })
  expect(mainData.getLtActShowList([FuncEnum.Rank, FuncEnum.Bag, FuncEnum.SignIn])).toEqual(shown)
})

test('automatic windows come by priority, then by arrival, and wait while they are held back', () => {
  freshClient()
  mainData.addAutoOpenWin(WinType.SignIn, undefined, WinAutoIndex.Sign)
  mainData.addAutoOpenWin(WinType.Task, { tab: 1 })
  mainData.addAutoOpenWin(WinType.TaskFinish, 5)
  mainData.enableAutoOpenWin = false
  expect(mainData.getAutoOpenWin()).toBeUndefined()
  expect([undefined, WinType.Task, WinType.GMWin].map(win => mainData.hasAutoOpenWin(win))).toEqual([true, true, false])

  mainData.enableAutoOpenWin = true
  // Four calls for three entries: the last finds the queue empty. Sign-in was added first but has
  // sort 4, so it comes last. The number 5 passes unchanged, without `autoOpen`.
  expect(Array.from({ length: 4 }, () => mainData.getAutoOpenWin())).toEqual([
    { win: WinType.Task, params: { tab: 1, autoOpen: true }, sort: 0 },
    { win: WinType.TaskFinish, params: 5, sort: 0 },
    { win: WinType.SignIn, params: { autoOpen: true }, sort: 4 },
    undefined,
  ])
})

test('what comes once a day comes again after the midnight of the server', () => {
  freshClient()
  TimeManager.setTimeZone('Asia/Shanghai')
  const comesAt = (moment: string) => {
    TimeManager.serverTime = Date.parse(moment) / 1000
    return mainData.isFirstTimeToday('signDay')
  }
  // All three fall on 15 January in UTC, the last at 23:00, so the second true proves that the
  // server's zone decides. Their order matters, since asking uses the day up.
  const moments = ['2027-01-15T20:00+08:00', '2027-01-15T23:59+08:00', '2027-01-16T07:00+08:00']
  expect(moments.map(comesAt)).toEqual([true, false, true])
})
