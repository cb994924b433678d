/** The chest of the daily tasks asks for no more of them than the village has. */
import { expect, test } from 'vitest'
import { MAIN_HOUSE } from '../rules/ids.ts'
import { isForHouse, TaskGoal, TaskType } from '../rules/task.ts'
import { tables } from './tables.ts'

test('at every level of the main house, there are enough daily tasks for the chest', () => {
  const daily = Object.values(tables.Task).filter(({ task }) => task === TaskType.daily)
  const chest = daily.find(({ type }) => type === TaskGoal.liveness)!
  const levels = Object.values(tables.Building).flatMap(row => (row.building === MAIN_HOUSE ? row.level : []))
  const isTooFew = (level: number) =>
    daily.filter(row => row !== chest && isForHouse(row, level)).length < chest.params[1]
  expect(levels.filter(isTooFew)).toEqual([])
})
