/** Crossings of segments with each other and with rectangles. */
import { expect, test } from 'vitest'
import { type Segment, segmentCrossesRect, segmentCrossing } from './geometry.ts'

const segment = (x: number, y: number, toX: number, toY: number): Segment => [
  { x, y },
  { x: toX, y: toY },
]

// Each case meets the segment from (0, 0) to (10, 0). For the first, `alongFirst` is 8 / 40 = 0.2,
// hence x = 2. The last two divide 0 by 0, and the NaN fails the range check.
test.each([
  ['across', segment(1, -1, 5, 3), { x: 2, y: 0 }],
  ['end on end', segment(10, 0, 10, 5), { x: 10, y: 0 }],
  ['too short', segment(5, 1, 5, 5), undefined],
  ['along it', segment(2, 0, 8, 0), undefined],
  ['without length', segment(3, 3, 3, 3), undefined],
])('%s', (_, other, crossing) => {
  expect(segmentCrossing(segment(0, 0, 10, 0), other)).toEqual(crossing)
})

test('a finger that leaps over a cell crosses it, one that stays inside or beside it does not', () => {
  // Right through, in from the left, wholly inside, and one unit above the top edge.
  const ways = [segment(-5, 5, 15, 5), segment(-5, 5, 5, 5), segment(2, 2, 8, 8), segment(-5, 11, 15, 11)]
  const cell = { x: 0, y: 0, width: 10, height: 10 }
  expect(ways.map(way => segmentCrossesRect(way, cell))).toEqual([true, true, false, false])
})
