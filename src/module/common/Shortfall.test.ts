/** What is bought of a missing material, and that it is never bought twice. */
import { expect, test, vi } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { WinType } from '../../core/Define.ts'
import { LocalData } from '../../core/LocalData.ts'
import { BagCtrl } from '../bag/BagCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID } from '../main/mainDefine.ts'
import { Shortfall } from './Shortfall.ts'

const WOOD = 7

/** 30 are needed, and ten cost a diamond. */
function setUp(held: { wood: number; diamonds: number }, payTip = false) {
  const { opened } = freshClient({ Item: { [WOOD]: { id: WOOD, diamond: [10, 1] } } })
  LocalData.user.payTip = payTip
  // Reads `held` at each call, so a test can change the amounts after the set-up.
  vi.spyOn(mainData, 'getMyItemCount').mockImplementation(() => held.wood)
  vi.spyOn(mainData, 'getCurDiamond').mockImplementation(() => held.diamonds)
  // The request does nothing and never calls back, so the amount held stays as it was. `requests`
  // is the live list of calls, which `bought` reads only when asked.
  const requests = vi.spyOn(BagCtrl, 'reqPackBuyItem').mockImplementation(() => {}).mock.calls
  const need = Object.assign(new Shortfall(), { itemNo: WOOD, needed: 30 })
  return { need, opened, bought: () => requests.map(([, count]) => count) }
}

// With 10 held, 20 are missing and cost 2 diamonds. With 9 held, 21 are missing and cost 3, as a
// started ten is paid in full, so one diamond is lacking. With 31 held, nothing is asked or
// bought.
test.each([
  [{ wood: 10, diamonds: 2 }, [20], []],
  [{ wood: 9, diamonds: 2 }, [], [[WinType.LackTipsWin, { type: DIAMOND_ITEM_ID, count: 1 }]]],
  [{ wood: 31, diamonds: 0 }, [], []],
])('who holds %o buys %o', (held, counts, windows) => {
  const { need, opened, bought } = setUp(held)
  need.buy()
  expect([bought(), opened]).toEqual([counts, windows])
})

test('a double tap buys once', () => {
  // Nine diamonds would pay for both taps, so it is not the price that stops the second one.
  const { need, bought } = setUp({ wood: 10, diamonds: 9 })
  need.buy()
  need.buy()
  expect(bought()).toEqual([20])
})

// The player agreed to 20. With 25 held only 5 are still needed, with 30 none. With 0 held 30
// would be needed, but 20 remain the limit. One diamond no longer pays the price of 2.
test.each([
  [{ wood: 25 }, [5]],
  [{ wood: 30 }, []],
  [{ wood: 0 }, [20]],
  [{ diamonds: 1 }, []],
])('%o while the question is open: it buys %o', (change, counts) => {
  const held = { wood: 10, diamonds: 9 }
  const { need, opened, bought } = setUp(held, true)
  need.buy()
  Object.assign(held, change)
  // With `payTip` on, the question is the first window opened, and its callback is the player's
  // consent.
  const question = opened[0][1] as { callback(): void }
  question.callback()
  expect(bought()).toEqual(counts)
})
