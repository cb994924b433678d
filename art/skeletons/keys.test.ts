/** The game, playing the keys, shows what the drawings' own motion says. */
import { expect, test } from 'vitest'
import { valueAt as played } from '../../src/engine/skeleton/valueAt.ts'
import { type Motion, poseOf, REST } from '../house/motion.ts'
import { valueAt } from '../people/motion.ts'
import { PEOPLE_MOTIONS } from '../people/motions/index.ts'
import { clipKeys } from './clipKeys.ts'
import { commonSeconds, partTracks } from './partTracks.ts'

/**
 * The 0.3 keeps these moments off the ends of a round and off the steps at which `partTracks`
 * takes its samples, so the test looks between the keys, where thinning them out could do harm.
 */
const MOMENTS = Array.from({ length: 97 }, (_, i) => (i + 0.3) / 97)
const partWith = (motion: Motion) => ({ name: 'part', svg: '', motion })
const smoke: Motion = { kind: 'rise', seconds: 4, pixels: 58, copies: 4 }

test.each<[Motion, number]>([
  [{ kind: 'turn', seconds: 4 }, 0],
  [{ kind: 'sway', seconds: 4, degrees: 8 }, 0],
  [{ kind: 'bob', seconds: 4, pixels: 6 }, 0],
  [smoke, 0],
  [smoke, 0.75],
])('two rounds of %j, %d ahead', (motion, ahead) => {
  const { bone, slot } = partTracks(partWith(motion), { seconds: 8, ahead })!
  // `scaleX` speaks for both directions, since `partTracks` gives the same keys to `scaleY`.
  const channels = { x: bone.x, y: bone.y, rotation: bone.rotation, scale: bone.scaleX, alpha: slot?.alpha }
  const near = { x: 0.4, y: 0.3, rotation: 0.3, scale: 0.02, alpha: 0.04 }
  for (const moment of MOMENTS) {
    // The animation of 8 seconds holds two rounds of 4. At moment 0.5 with a copy 0.75 ahead, the
    // part is at 1.75, which is 0.75 of its round.
    const wanted = poseOf(motion, (2 * moment + ahead) % 1)
    for (const name of ['x', 'y', 'rotation', 'scale', 'alpha'] as const) {
      const keys = channels[name]
      // A turn is keyed from 0 to 720 degrees over both rounds, so 450 has to count as 90. A
      // channel without keys means that the part rests there.
      const shown = keys ? played(keys, 8 * moment) % 360 : REST[name]
      expect(Math.abs(shown - wanted[name]), `${name} at ${moment}`).toBeLessThan(near[name])
    }
  }
})

// Rounds are stretched by up to 13 % to fit. For 2.4 and 4, a loop of 4 seconds would need rounds
// of 2 instead of 2.4, which is 17 % off; in 8 seconds three rounds of 2.67 are 11 % off and fit.
test.each([
  [[9], 9],
  [[4, 9], 9],
  [[2.4, 4], 8],
  [[3.2, 40], 40],
])('parts of %j seconds loop together in %d', (periods, seconds) => {
  expect(commonSeconds(periods.map(period => partWith({ kind: 'turn', seconds: period })))).toBe(seconds)
})

test("a figure's turns keep their course, also across the end of a round", () => {
  for (const [name, clip] of Object.entries(PEOPLE_MOTIONS.free.front)) {
    for (const [part, { turn }] of Object.entries(clip.tracks)) {
      if (!turn) continue
      // The tolerance is the one that figures use for turns. The limit below is wider, as the
      // values are also rounded to a tenth and the times to milliseconds.
      const keys = clipKeys(turn, clip, 0.8)
      const errors = MOMENTS.map(at => Math.abs(played(keys, at * clip.seconds) - valueAt(turn, at, clip.ease)))
      expect(Math.max(...errors), `${name}: ${part}`).toBeLessThan(1.5)
    }
  }
})
