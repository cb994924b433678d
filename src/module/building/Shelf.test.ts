/** Which products a shelf shows, which of them are open, and whether a stroke of the finger has crossed a cell. */
import { expect, test } from 'vitest'
import { shelfOf, touchesRect } from './Shelf.ts'

const PRODUCTS = [
  { id: 1, condition: 1, building_limit: 1 },
  { id: 2, condition: 5, building_limit: 2 },
  { id: 3, condition: 1, building_limit: 1 },
]

test.each([
  { building: 1, player: 9, open: [true, false] },
  { building: 2, player: 4, open: [true, false] },
  { building: 2, player: 5, open: [true, true, true] },
])('the shelf ends with the first locked product: building $building, player $player', ({ building, player, open }) => {
  expect(shelfOf(PRODUCTS, building, player).map(product => product.unlock)).toEqual(open)
})

const PLACE = { x: 100, y: 100, width: 80, height: 80 }

test.each([
  ['rests inside', [120, 120], [120, 120], true],
  ['rests on the edge', [180, 180], [180, 180], true],
  ['skips across between two samples', [140, 20], [150, 300], true],
  ['passes a corner', [60, 120], [120, 60], false],
  ['stops short', [140, 20], [140, 99], false],
])('a finger that %s', (_way, [x1, y1], [x2, y2], touches) => {
  expect(touchesRect({ x: x1, y: y1 }, { x: x2, y: y2 }, PLACE)).toBe(touches)
})
