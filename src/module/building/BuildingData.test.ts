/** The price and the conditions of a next level, what the check answers, and which row it blames. */
import { expect, test, vi } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mainData } from '../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { BuildingData } from './BuildingData.ts'
import { Level_Up_Error as Code } from './BuildingDefine.ts'
import { blamedCondition } from './BuildingUpComp.ts'
import { conditionProgress } from './BuildingUpNeedItem.ts'

/**
 * Sets up a village of one field and one building site, then asks `BuildingData` for the price,
 * the conditions and the check of the field's next level. Each test overrides only the columns it
 * is about. The check and the list of conditions are computed separately, so `blamedCondition` has
 * to match one to the other, and the table of codes tests both together.
 */
const [HUT, FARMLAND, MILL, NAIL] = [10100051, 10130001, 10131001, 10020005]
const level = (param1: number, param2: number) => ({ type: 1, param1, param2 })
const count = (param1: number, param2: number) => ({ type: 2, param1, param2 })
const five = (...ids: number[]) => ids.map(id => ({ id, num: 5 }))

/** Building 1 is a field of level 1 with this row; building 2 is the site of a hut. */
function village(row: object, cost: object[] = []) {
  const field = { building: FARMLAND, level: 1, next_level: 3, human: 0, level_limit: 0, build_limit: [] }
  const Building = { 1: { ...field, cost: [{ num: 1, cost: 1 }], ...row }, 2: { building: HUT, level: 0 } }
  freshClient({ Building, BuildingCost: { 1: { discount: 5, cost } } })
  mainData.setPlayerInfo({ level: { value: 8 } })
  // The ids double as row numbers, so building 1 uses row 1 and building 2 row 2.
  buildData.resetBuildData([1, 2].map(id => ({ buildId: id, buildNo: id }) as never))
}

test.each([
  [0, 11],
  [4, 15],
  [9, 15],
])('a step that was made %i times is priced by the row %i', (times, costNo) => {
  village({ cost: [1, 2, 3, 4, 5].map(num => ({ num, cost: 10 + num })) })
  vi.spyOn(buildData, 'getBuildTimes').mockReturnValue(times)
  // The next step is looked up: none made gives step 1 and number 11, four give step 5 and 15.
  // Nine made stay at the last entry.
  expect(BuildingData.getBuildingCostNo(1)).toBe(costNo)
})

test('the top level has no price, no discount and no conditions', () => {
  village({ next_level: 0, human: 1 }, five(NAIL))
  expect(BuildingData.getCostCfgByBuildId(1)).toBeNull()
  // The cost row says 5, but without a next level it isn't reached, and the full price of 10 is
  // the answer.
  expect(BuildingData.getBuildingDiscount(1)).toBe(10)
  expect(BuildingData.getUpOrRepaireCondition(1)).toEqual([])
})

test('conditions stand by kind, then workers, then the price', () => {
  // The hut's number is lower than the mill's, so it moves ahead, with its own two conditions in
  // their given order. The `level_limit` of 9 yields no entry.
  village({ human: 2, level_limit: 9, build_limit: [level(MILL, 2), level(HUT, 3), count(HUT, 4)] }, five(NAIL))
  expect(BuildingData.getUpOrRepaireCondition(1)).toEqual([
    { building: HUT, level: 3 },
    { building: HUT, count: 4 },
    { building: MILL, level: 2 },
    { human: 2 },
    { itemNo: NAIL, itemCount: 5 },
  ])
})

// The last column is an index into the sorted conditions, or -1 if no row is blamed. In the third
// case the field sorts before the mill, so the missing mill is at 1 although the row names it
// first. The player's level has no entry to blame; lacking diamonds give -1 even though their
// price is listed.
test.each([
  [{ human: 2, level_limit: 9, build_limit: [level(MILL, 1)] }, [], Code.Human, 2, 1],
  [{ level_limit: 9 }, five(NAIL), Code.Level, 9, -1],
  [{ build_limit: [level(MILL, 1), level(FARMLAND, 1)] }, [], Code.BuildingMake, { name: '粮铺', building: MILL }, 1],
  [{ build_limit: [level(FARMLAND, 2)] }, [], Code.BuildingLv, { curLv: 1, needLv: 2 }, 0],
  [{ build_limit: [level(FARMLAND, 1), count(FARMLAND, 2)] }, [], Code.BuildingCount, { curCount: 1, needCount: 2 }, 1],
  [{}, five(NAIL, GOLD_ITEM_ID), Code.Gold, GOLD_ITEM_ID, 1],
  [{}, five(DIAMOND_ITEM_ID), Code.Diamond, DIAMOND_ITEM_ID, -1],
  [{ build_limit: [level(FARMLAND, 1)] }, five(NAIL), Code.Material, [{ itemNo: NAIL, itemCount: 5 }], 1],
])('the check of %j with the price %j answers code %i', (row, cost, code, data, blamed) => {
  village(row, cost)
  const result = BuildingData.checkLevelUp(1)!
  // A loose match, since the data for level and count also carry the building's name and number.
  expect(result).toMatchObject({ code, data })
  expect(blamedCondition(BuildingData.getUpOrRepaireCondition(1), result)).toBe(blamed)
})

test('a site counts for the check, but is not shown as a building', () => {
  village({ build_limit: [count(HUT, 1)] })
  // Building 2 has level 0, yet it meets a count of one hut here, while the progress below reports
  // 0 of 1.
  expect(BuildingData.checkLevelUp(1)).toEqual({ code: Code.Success })
  expect(conditionProgress({ building: HUT, count: 1 })).toMatchObject({ have: 0, need: 1 })
})
