/** What the level's windows list, and in which order. */
import { expect, test } from 'vitest'
import { allTables } from '../../../tables/allTables.ts'
import { freshClient } from '../../../test/player/freshClient.ts'
import { mainData } from '../main/mainData.ts'
import { FuncEnum } from '../main/mainDefine.ts'
import { LevelTipsData } from './LevelTipsData.ts'

/**
 * Puts these two ids into a changed copy of the tables, so that it is known what levels 4 and 5
 * open, and compares the ids that come out, order included. `atLevel` must run before the data is
 * read, as it sets up both tables and player.
 */
const EGGS = 10200011
const YARD = 20100092

function atLevel(level: number) {
  const { Level, FuncUnlock } = allTables
  // Decoration is moved to level 5 so that its absence from the lists below proves the filter.
  freshClient({
    Level: { ...Level, 4: { ...Level[4], building: [YARD], product: [EGGS] }, 5: { ...Level[5], product: [EGGS] } },
    FuncUnlock: { ...FuncUnlock, [FuncEnum.Decoration]: { ...FuncUnlock[FuncEnum.Decoration], lv_limit: 5 } },
  })
  mainData.playerInfo.level.value = level
}

// From 3 to 5, level 5 comes first with its eggs, then level 4 with function, building and
// product. An unknown previous level gives nothing.
test.each([
  [3, 5, [EGGS, FuncEnum.SignIn, YARD, EGGS]],
  [4, 5, [EGGS]],
  [1, 3, [FuncEnum.Task, FuncEnum.MonthlyCard]],
  [5, 6, []],
  [undefined, 5, []],
])('from level %s to %s opens %j', (previous, level, ids) => {
  atLevel(level)
  expect(LevelTipsData.getCurLevelUnlockData(previous).map(({ id }) => id)).toEqual(ids)
})

test('the preview skips levels that open nothing, and ends after the last that does', () => {
  atLevel(2)
  const next = LevelTipsData.getNextUnlock()
  expect([next?.level, next?.entries.map(({ id }) => id)]).toEqual([4, [FuncEnum.SignIn, EGGS, YARD]])
  mainData.playerInfo.level.value = 5
  expect(LevelTipsData.getNextUnlock()).toBeUndefined()
})

// A player at 30 needs level 32 for the house of level 31, so the two numbers may differ.
test.each([
  [1, [2, 2]],
  [6, [7, 7]],
  [30, [32, 31]],
  [100, undefined],
])('at level %s the next step of the main house is %j', (level, expected) => {
  freshClient()
  const step = LevelTipsData.getHouseStepsAbove(level).at(0)
  expect(step && [step.playerLevel, step.house.level]).toEqual(expected)
})
