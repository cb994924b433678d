/** Rows may be added anywhere, but none may lose its number or take another's. */
import { expect, test } from 'vitest'
import { allTables } from '../allTables.ts'
import { checkNumbers, numbersIn } from './keptNumbers.ts'

const known = numbersIn(allTables)
const riddles = allTables.RandomEvent
const broken = (RandomEvent: typeof riddles) =>
  checkNumbers({ ...allTables, RandomEvent }, known).map(({ table, row }) => `${table} ${row}`)

test('a new row breaks nothing', () => {
  expect(broken({ ...riddles, 2999: { ...riddles[2003], id: 2999 } })).toEqual([])
})

test('two rows that change places, and one that is gone, are told of', () => {
  expect(broken({ ...riddles, 2003: riddles[2004], 2004: riddles[2003] })).toEqual([
    'RandomEvent 2003',
    'RandomEvent 2004',
  ])
  const { 2003: _, ...others } = riddles
  expect(broken(others)).toEqual(['RandomEvent 2003'])
})

test('how many a task asks for may change', () => {
  const { tips } = allTables.Task[10005]
  const Task = { ...allTables.Task, 10005: { ...allTables.Task[10005], tips: tips.replace('3', '7') } }
  expect(Task[10005].tips).not.toBe(tips)
  expect(checkNumbers({ ...allTables, Task }, known)).toEqual([])
})
