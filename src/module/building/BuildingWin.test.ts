/** Where the arrows of a building's window lead. */
import { expect, test } from 'vitest'
import { neighbours } from './BuildingWin.ts'

const FIELDS = [
  { buildId: 1, posX: 1, posY: 5 },
  { buildId: 2, posX: 3, posY: 2 },
  { buildId: 3, posX: 3, posY: 4 },
  { buildId: 4, posX: 7, posY: 4 },
]

test.each([
  [1, { next: 3, prev: 2 }],
  [2, { next: 4, prev: 4 }],
  [3, { next: 2, prev: 1 }],
  [4, { next: 1, prev: 3 }],
])('from building %i the arrows go on along x and along y, and wrap', (buildId, expected) => {
  expect(neighbours(buildId, FIELDS)).toEqual(expected)
})
