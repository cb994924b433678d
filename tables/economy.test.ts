/** Pins the balance: a change of it shows here as a change of numbers. */
import { expect, test } from 'vitest'
import { productOf } from '../rules/ids.ts'
import { GOODS, Product } from './data/goods.ts'
import { days } from './sim/days.ts'

test('better goods of a building cost more', () => {
  for (const good of GOODS) {
    const before = GOODS.find(other => other.kind === good.kind && other.level === good.level - 1)
    if (before) expect(good.price, `${good.name} after ${before.name}`).toBeGreaterThan(before.price)
  }
})

test.each([
  ['稻子', 1, 3, 1, 50],
  ['大米', 5, 4, 3, 60],
  ['棉花', 41, 123, 3, 2700],
  ['茶叶', 274, 446, 9, 10800],
  ['酱油', 295, 376, 10, 9000],
  ['花布', 1319, 446, 23, 10800],
  ['毛衣', 4712, 1325, 44, 34800],
  ['红木沙发', 12747, 1325, 45, 34800],
])('%s sells for %i; its job takes %i coins, %i workers and %i seconds', (name, ...pinned) => {
  const good = GOODS.find(good => good.name === name)!
  const job = Product[productOf(good.item)]
  expect([good.price, job.cost[0].num, job.human, job.time]).toEqual(pinned)
})

test("a steady player's level and main house after a day and after a week", () => {
  const evenings = days()
  const reached = Array.from({ length: 7 }, () => {
    const { level, house } = evenings.next().value.village
    return [level, house]
  })
  expect([reached[0], reached[6]]).toEqual([
    [8, 3],
    [15, 14],
  ])
})
