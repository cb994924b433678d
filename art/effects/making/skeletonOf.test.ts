/** Layers become keys that a skeleton plays as they were written. */
import { expect, test } from 'vitest'
import { valueAt } from '../../../src/engine/skeleton/valueAt.ts'
import { plain } from '../parts/pictures.ts'
import type { Layer } from './Effect.ts'
import { keys, swing } from './motions.ts'
import { skeletonOf } from './skeletonOf.ts'

const picture = plain('', 10)

/**
 * Parents are placed before their children, so the last bone is the innermost layer. The first
 * slot is the only one, as just one layer in each test has a picture.
 */
function played(layer: Layer) {
  const animations = { once: { seconds: 2, layers: [layer] } }
  const { bones, slots } = skeletonOf({ bounds: [0, 0, 1, 1], animations }, '').animations.once
  return { track: Object.values(bones!).at(-1)!, alpha: Object.values(slots!)[0].alpha! }
}

test('a curve is followed closely, with far fewer keys than frames', () => {
  const x = swing(0, 100, 2)
  const { track } = played({ picture, x })
  // The keys of x may stray by 0.7 and are rounded to one decimal, so 0.8 leaves a little room.
  for (let time = 0; time < 2; time += 0.013) expect(Math.abs(valueAt(track.x!, time) - x(time))).toBeLessThan(0.8)
  expect(track.x!.length).toBeLessThan(30)
})

test.each([
  [0.6, 0, 0],
  [1, 0.25, 25],
  [1.4, 0, 50],
])('a child lives by the clock and alpha of its parent: at %f s', (time, alpha, x) => {
  // The child's clock is time - 0.5 - 0.25. At 1 s it reads 0.25, so x is 25 and alpha 0.5 * 0.5.
  // At 1.4 s it would read 0.65, past `lasts`: alpha is 0 and x stays where it was at 0.5.
  const child = { picture, start: 0.25, lasts: 0.5, alpha: 0.5, x: keys([0, 0], [1, 100]) }
  const shown = played({ start: 0.5, alpha: 0.5, children: [child] })
  expect(valueAt(shown.alpha, time)).toBe(alpha)
  expect(valueAt(shown.track.x!, time)).toBeCloseTo(x, 0)
})

test('what repeats is under way before its start', () => {
  const { track } = played({ picture, start: 0.75, every: 1, x: keys([0, 0], [1, 100]) })
  // At time 0 the clock would be -0.75, which wraps to 0.25 and so gives 25.
  expect([0, 0.5, 1].map(time => Math.round(valueAt(track.x!, time)))).toEqual([25, 75, 25])
})
