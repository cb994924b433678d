/** The arrow to the main house. */
import { expect, test } from 'vitest'
import { freePlace, pointerPlace } from './HomePointer.ts'

/**
 * Checks the geometry with plain numbers. At 0.3 to each side of the centre, the middle of this
 * screen spans x 200 to 800 and y 400 to 1600.
 */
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

test.each([
  ['stays where nothing is', [], [0, 50]],
  ['leaves a column sideways', [[-50, 0, 80, 90]], [30, 50]],
  [
    'goes on through what lies behind',
    [
      [-50, 0, 80, 90],
      [25, 20, 40, 40],
    ],
    [65, 50],
  ],
  ['ends in the middle at the latest', [[-50, 0, 300, 90]], [100, 50]],
])('on its way to the middle the arrow %s', (_, taken, [x, y]) => {
  // The way runs from x 0 to 100. The first rectangle ends at 30, inside the second one, which
  // ends at 65.
  const rects = taken.map(([x, y, width, height]) => ({ x, y, width, height }))
  expect(freePlace({ x: 0, y: 50 }, { x: 100, y: 50 }, rects)).toEqual({ x, y })
})

// Both coordinates lie just 10 inside the borders, 800 and 400.
test('a house in the middle needs no arrow', () => {
  expect(pointerPlace({ x: 790, y: 410 }, SCREEN)).toBeUndefined()
})
