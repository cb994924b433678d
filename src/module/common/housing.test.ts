/** Which house the dialogue about workers offers to upgrade. */
import { expect, test, vi } from 'vitest'
import { BuildType } from '../../../rules/building.ts'
import { freshClient } from '../../../test/player/freshClient.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_MAINHOUSE } from '../../map/build/buildDefine.ts'
import { BuildingData } from '../building/BuildingData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { housing } from './housing.ts'

const house = (num: number, id = GOLD_ITEM_ID) => ({
  type: BuildType.Resident as number,
  building: 5,
  next_level: 1,
  costs: [{ id, num }],
})

/** Their ids count from 1. */
function build(rows: ReturnType<typeof house>[]) {
  freshClient({ Building: Object.fromEntries(rows.map((row, index) => [index + 1, row])) })
  buildData.resetBuildData(rows.map((_, index) => ({ buildId: index + 1, buildNo: index + 1 }) as never))
  vi.spyOn(BuildingData, 'getCostCfgByBuildId').mockImplementation(id => ({ id, cost: rows[id - 1].costs }) as never)
}

test.each([
  ['the cheaper', [house(500), house(300)], 2],
  ['the first of equals', [house(300), house(300)], 1],
  ['diamonds like coins', [house(300), house(20, DIAMOND_ITEM_ID)], 2],
  ['none that costs only materials', [house(1, 10020005)], undefined],
  ['not the main house', [{ ...house(1), building: BUILD_NO_MAINHOUSE }, house(9)], 2],
  [
    'no workshop, and none at its top',
    [
      { ...house(1), type: 2 },
      { ...house(1), next_level: 0 },
    ],
    undefined,
  ],
])('it takes %s', (_, rows, winner) => {
  build(rows)
  expect(housing.cheapestToUpgrade(housing.idleBuildings())).toBe(winner)
})

test('a building that is worked on, produces or holds goods is not idle', () => {
  build([house(1), house(2), house(3), house(4)])
  buildData.resetBuildQueue([{ buildId: 1 } as never])
  buildData.resetProductQueue([{ buildId: 2 } as never])
  buildData.resetFinishProduct([{ buildId: 3 } as never])
  expect(housing.idleBuildings()).toEqual([4])
})
