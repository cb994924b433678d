/** Which products a shelf shows, and which of them are open. */
import { expect, test } from 'vitest'
import { shelfOf } from './shelfOf.ts'

/**
 * Runs `shelfOf` at levels around the limits of product 2 and compares the unlock flags, whose
 * number also shows where the shelf ends.
 */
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
  // At building 2 and player 4, product 2 needs 5, so product 3 is cut off although its own limits
  // are met.
  expect(shelfOf(PRODUCTS, building, player).map(product => product.unlock)).toEqual(open)
})
