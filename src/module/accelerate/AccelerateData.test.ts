/** The options of a speed-up, and the choice of the quick use. */
import { expect, test } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { BagData } from '../bag/BagData.ts'
import { DIAMOND_ITEM_ID } from '../main/mainDefine.ts'
import { AccelerateData } from './AccelerateData.ts'
import { AccelerateType } from './AccelerateDefine.ts'

/** Named by the seconds that they save. */
const [COMMON_300, COMMON_14400, BUILD_300, BUILD_900] = [10014001, 10014005, 10014006, 10014007]
const [PRODUCE_300, PRODUCE_900, OF_NO_TARGET] = [10014011, 10014012, 10000003]

function hold(...stacks: number[][]) {
  freshClient()
  BagData.intBagData(stacks.map(([itemNo, itemNum], i) => ({ itemId: i + 1, itemNo, itemNum, endTime: 0 })))
}

test('diamonds come first, then the quick use, own items and common ones, the shortest first', () => {
  const options = (type: AccelerateType) => AccelerateData.getAccelerateDatas(type, 9).map(({ item }) => item?.itemNo)
  hold([COMMON_14400, 1], [PRODUCE_900, 1], [BUILD_300, 1], [PRODUCE_300, 1])
  expect(options(AccelerateType.Produce)).toEqual([DIAMOND_ITEM_ID, undefined, PRODUCE_300, PRODUCE_900, COMMON_14400])
  hold([BUILD_300, 1], [OF_NO_TARGET, 1])
  expect(options(AccelerateType.Truck)).toEqual([DIAMOND_ITEM_ID])
  expect(AccelerateData.getUseItems(AccelerateType.Truck, Infinity)).toEqual([])
})

test.each([
  [2000, [[BUILD_900, 2]]],
  [
    3700,
    [
      [BUILD_900, 3],
      [BUILD_300, 1],
      [COMMON_300, 2],
    ],
  ],
  [100, [[BUILD_300, 1]]],
])('with %i seconds left the quick use takes %j', (seconds, chosen) => {
  hold([COMMON_300, 5], [BUILD_300, 1], [BUILD_900, 3])
  const items = AccelerateData.getUseItems(AccelerateType.Building, TimeManager.serverTime + seconds)
  expect(items.map(({ itemNo, itemNum }) => [itemNo, itemNum])).toEqual(chosen)
})
