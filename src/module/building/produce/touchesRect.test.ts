/** Whether a stroke of the finger has crossed a cell. */
import { expect, test } from 'vitest'
import { touchesRect } from './touchesRect.ts'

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
