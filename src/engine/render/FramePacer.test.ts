/** Even frames on every kind of screen. */
import { expect, test } from 'vitest'
import { FramePacer } from './FramePacer.ts'

// At 144 Hz four refreshes take 27.8 ms, less than 33.3 minus the tolerance of 3, and five take
// 34.7: every fifth runs.
test.each([
  [30, 1],
  [59.94, 2],
  [60, 2],
  [90, 3],
  [120, 4],
  [144, 5],
])('at %d Hz a frame runs on every %d. refresh, though the times tremble', (hertz, every) => {
  const pacer = new FramePacer()
  const refreshes = Array.from({ length: 300 }, (_, index) => index)
  // The sine moves each time by up to 1 ms, so a gap is off by less than the tolerance.
  const frames = refreshes.filter(index => pacer.secondsAt((index * 1000) / hertz + Math.sin(index * 7), 30) > 0)
  expect(frames).toEqual(refreshes.filter(index => index % every === 0))
})

test('a stall is cut short and a pause is not played at all', () => {
  const pacer = new FramePacer()
  pacer.secondsAt(0, 30)
  expect(pacer.secondsAt(5000, 30)).toBe(0.2)
  pacer.reset()
  // After a reset one regular interval counts, not the 4 seconds.
  expect(pacer.secondsAt(9000, 30)).toBeCloseTo(1 / 30)
})
