/** Tiles and map pixels convert both ways. */
import { expect, test } from 'vitest'
import { tileAt, toPixel } from './geometry.ts'

// The four outermost tiles and one inside pin the conversion: tile (55, 65) has its front corner
// at ground point (56, 66), map pixel (9750, 5925).
test.each([
  [0, 0, 10500, 10425],
  [139, 0, 20925, 5212.5],
  [0, 139, 75, 5212.5],
  [55, 65, 9750, 5925],
  [139, 139, 10500, 0],
])('tile (%i, %i) holds its middle, and its front corner at (%d, %d)', (x, y, cornerX, cornerY) => {
  expect(toPixel(x + 1, y + 1)).toEqual({ x: cornerX, y: cornerY })
  // The corner still counts as part of its own tile.
  expect(tileAt(cornerX, cornerY)).toEqual([x, y])
  expect(tileAt(cornerX, cornerY + 37.5)).toEqual([x, y])
})
