/** Which part of the mask's picture lies under a view. */
import { expect, test } from 'vitest'
import { maskWindow } from './MapMask.ts'

// Checks `maskWindow` at a tenth of the scenery's size: x 1250 gives 25, and y counts from the
// top, so 1 - 750 / 1000 gives 25 too. Past the edge, 90 is held at 75.
test.each([
  ['inside', 1250, 2500, 25, 25],
  ['past the right and lower edges', 1900, 1900, 75, 75],
  ['past the left and upper edges', 900, 2900, 0, 0],
])('a view %s', (_where, x, y, left, top) => {
  const scenery = { x: 1000, y: 2000, width: 1000, height: 1000 }
  const part = maskWindow({ x, y, width: 250, height: 250 }, scenery, { width: 100, height: 100 })
  expect(part).toEqual({ x: left, y: top, width: 25, height: 25 })
})
