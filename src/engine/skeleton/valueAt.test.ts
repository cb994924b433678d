/*
 * Checks `valueAt` before, between, on and after keys, and the eases at a quarter, three quarters
 * and the end.
 */
import { expect, test } from 'vitest'
import type { Ease, Keys } from '../formats/Keys.ts'
import { valueAt } from './valueAt.ts'

/**
 * Two keys at second 2 make a jump: the later one counts from there on, so second 3 is halfway
 * from 50 to 30.
 */
const KEYS: Keys = [
  [1, 10],
  [2, 20],
  [2, 50],
  [4, 30],
  [5, 0],
]

test.each([
  ['before the first key', 0, 10],
  ['between two', 1.5, 15],
  ['on a jump', 2, 50],
  ['after a jump', 3, 40],
  ['after the last', 9, 0],
])('%s', (_, seconds, value) => expect(valueAt(KEYS, seconds)).toBe(value))

test.each<[Ease, number, number]>([
  ['smooth', 15.6, 84.4],
  ['in', 6.25, 56.25],
  ['out', 43.75, 93.75],
  ['back', 81.7, 106.4],
  ['step', 0, 0],
])('the ease %s shapes the way to the next key', (ease, early, late) => {
  const keys: Keys = [
    [0, 0, ease],
    [4, 100],
  ]
  expect([1, 3, 4].map(seconds => valueAt(keys, seconds))).toEqual([early, late, 100].map(v => expect.closeTo(v, 1)))
})
