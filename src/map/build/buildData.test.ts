/** The lookups of the building model whose answers are not plain to see. */
import { expect, test } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { buildmakeData } from '../../module/buildmake/buildmakeData.ts'
import { buildData } from './buildData.ts'
import { BuildType } from './buildDefine.ts'

const [HUT_SITE, HUT, MAIN_HOUSE] = [20100050, 20100051, 20101001]

// The price depends on how many huts were built before, but not one row per hut: 7 huts lead to
// row 10005005, not 10005008.
test.each([
  [0, 10005001],
  [1, 10005002],
  [7, 10005005],
])('after %i huts the next one costs row %i', (times, cost) => {
  freshClient()
  // The count is filed under the finished hut, because `getBuildCostID` looks it up by the
  // `next_level` of the site's row, not by the site itself.
  buildData.resetBuildTimes([{ buildNo: HUT, times }])
  expect(buildData.getBuildCostID(HUT_SITE)).toBe(cost)
})

test('canMove takes a building on the map, one in the store, or a row', () => {
  freshClient({}, [buildData, buildmakeData])
  buildData.resetBuildData([{ buildId: 1, buildNo: MAIN_HOUSE } as never, { buildId: 2, buildNo: HUT } as never])
  buildmakeData.updateBuildStoreData([{ buildId: 3, buildNo: HUT, queueLimit: 0 }])
  // 1 is a main house, which may not move; 4 is neither a building nor a row; 3 is found only
  // through `stored`. The last two ids match no building and so are read as rows.
  expect([1, 2, 3, 4, HUT, MAIN_HOUSE].filter(id => buildData.canMove(id))).toEqual([2, 3, HUT])
})

test('the catalogue’s kinds of a type leave out those that it does not show', () => {
  const kind = (id: number, type: number, is_show: number) => ({ id, type, is_show })
  freshClient({ BuildingDesc: { 1: kind(1, 1, 0), 2: kind(2, 1, 1), 3: kind(3, 2, 1) } })
  // `BuildType.All` is compared like an ordinary type, so it finds no kind here instead of all
  // three.
  expect([BuildType.Resident, BuildType.All].map(type => buildData.getBuildIDsByType(type))).toEqual([[2], []])
})

test('jobs and goods are kept by building, in the server’s order', () => {
  freshClient()
  const job = (buildId: number, status: number) => ({ buildId, status }) as never
  const jobs = [job(5, 3), job(4, 2), job(5, 1)]
  buildData.resetProductQueue(jobs)
  expect(buildData.getProductingList()).toEqual([jobs[0], jobs[2], jobs[1]])
  // Building 5 gives its second job, the one with status 1, so the place in the list doesn't
  // decide.
  expect([5, 4].map(id => buildData.getInProductionData(id))).toEqual([jobs[2], undefined])

  // The building must be on record: the search goes from the kind to building ids, and from those
  // to their goods.
  buildData.resetBuildData([{ buildId: 5, buildNo: HUT } as never])
  buildData.resetFinishProduct([{ buildId: 5, slot: 2, productNo: 77, productNum: 1 }])
  buildData.sortFinishProduct([])
  expect([77, 78].map(goods => buildData.buildHaveFinishProduct(10100051, goods))).toEqual([true, false])
})
