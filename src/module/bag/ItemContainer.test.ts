/** Stacks, lists and capacities of bag and storehouse. */
import { beforeEach, expect, test } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { mainData } from '../main/mainData.ts'
import { StorehouseData } from '../storehouse/StorehouseData.ts'
import { BagData } from './BagData.ts'
import { ItemType, TabType } from './BagDefine.ts'

/**
 * Runs the real `BagData` and `StorehouseData` against five `Item` rows that are set up anew
 * before each test. Stacks go in as the server's entries would, and the tests read counts and
 * lists back.
 */
const stack = (itemId: number, itemNo: number, itemNum = 1) => ({ itemId, itemNo, itemNum, endTime: 0 })
const row = (type: number, priority: number, quality: number, subtype = 0) => ({ type, priority, quality, subtype })

beforeEach(() => {
  freshClient({ Item: { 1: row(1, 9, 9), 2: row(2, 0, 1, 4), 3: row(2, 0, 2), 4: row(7, 1, 1), 5: row(7, 0, 1) } })
})

test('an entry sets the count of its stack, and a number counts its earliest stack', () => {
  const counts = () => [BagData.getItemCountByItemNo(2), BagData.getItemCountByItemNo(2, true), BagData.getTotalCount()]
  // Stack 12 is dropped because number 99 has no row, and stack 13 because it has no items, which
  // leaves 5 + 3 = 8.
  BagData.intBagData([stack(10, 2, 5), stack(12, 99, 4), stack(11, 2, 3), stack(13, 3, 0)])
  expect(counts()).toEqual([5, 8, 8])
  // A held stack takes only the new count: stack 10 stays under number 2, so the sums are 7 and 7
  // + 3 = 10.
  BagData.updateBagData([stack(10, 3, 7)])
  expect(counts()).toEqual([7, 10, 10])
  BagData.updateBagData([stack(10, 3, -3)])
  expect(counts()).toEqual([3, 3, 3])
  expect(BagData.getItemsByType(ItemType.Use)).toEqual([stack(11, 2, 3)])
  BagData.intBagData([])
  expect(counts()).toEqual([0, 0, 0])
})

test('the bag lists all but currencies by priority, quality and number', () => {
  BagData.intBagData([stack(1, 1), stack(2, 5), stack(3, 2), stack(4, 3), stack(5, 4), stack(6, 2)])
  // Stack 5 leads by priority 1 and stack 4 by quality 2. Stacks 3 and 6 tie on everything and
  // keep their order of arrival.
  expect(BagData.getItemsByTab(TabType.All).map(cell => cell?.itemId)).toEqual([5, 4, 3, 6, 2])
  expect(BagData.getItemsByTab(TabType.Type1)).toEqual([])
  expect(BagData.getItemsByType(ItemType.Use, 4).map(({ itemId }) => itemId)).toEqual([3, 6])
  expect(BagData.getItemsByType(ItemType.Use, 0, true).map(({ itemId }) => itemId)).toEqual([4, 3, 6])
})

test.each([
  [0, 16],
  [16, 16],
  [17, 20],
  [21, 24],
])('%i stacks fill %i cells', (length, cells) => {
  // 17 stacks need five rows of 4, so 20 cells; below 16 the minimum holds.
  StorehouseData.intStorehouseData(Array.from({ length }, (_, id) => stack(id, 2)))
  const list = StorehouseData.getItemsByTab(0, true)
  expect([list.length, list.filter(Boolean).length]).toEqual([cells, length])
})

test.each([
  [0, 500],
  [1, 600],
])('with tmpBank %i the storehouse holds %i, and is full by its base', (tmpBank, capacity) => {
  mainData.setPlayerInfo({ bank: { value: 500 }, tmpBank: { value: tmpBank } })
  // 550 items lie between the base of 500 and the enlarged 600, so the second case shows which of
  // the two `getIsFull` compares with.
  StorehouseData.intStorehouseData([stack(1, 2, 550)])
  expect([StorehouseData.getCapcity(), StorehouseData.getIsFull()]).toEqual([capacity, true])
})
