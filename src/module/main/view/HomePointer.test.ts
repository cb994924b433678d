/** The arrow to the main house. */
import { expect, test } from 'vitest'
import { pointerPlace } from './HomePointer.ts'

const SCREEN = { width: 1000, height: 2000 }

test.each([
  ['above', [500, 5000], [500, 1600], 0],
  ['below', [500, -10], [500, 400], 180],
  ['to the right', [801, 1000], [800, 1000], 90],
  ['up to the left', [-500, 2000], [200, 1300], -45],
])('a house %s is pointed at from the edge of the middle', (_, [x, y], [atX, atY], angle) => {
  expect(pointerPlace({ x, y }, SCREEN)).toEqual({
    point: { x: expect.closeTo(atX), y: expect.closeTo(atY) },
    angle: expect.closeTo(angle),
  })
})

test('a house in the middle needs no arrow', () => {
  expect(pointerPlace({ x: 790, y: 410 }, SCREEN)).toBeUndefined()
})
