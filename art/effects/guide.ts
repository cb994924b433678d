/** What leads a new player: the tapping finger, and the light under it. */
import { centred, type Picture } from '../baking/Picture.ts'
import { at, line, repeat, turned } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Effect } from './making/Effect.ts'
import { swing } from './making/motions.ts'
import { hand } from './parts/hand.ts'
import { glow, ripple, SUNLIGHT } from './parts/lights.ts'

/** About as long as the finger's four frames take. */
const TAP = 0.9

/** The tapped point lies a fifth of the frame from its left and upper edges. */
export function fingerFrames(): Record<string, Picture> {
  const dashes = (colour: string, width: number) =>
    repeat(4, i => turned(-107 + i * 50, line('M0 -17V-26', colour, width)))
  const poses = {
    raised: at(16, 16, hand(), 0.94, 7),
    falling: at(8, 8, hand(), 0.92, 3),
    pressing: dashes(C.ink, 9) + dashes(C.gold, 5) + at(0, 0, hand(), 0.84, -3),
    lifting: at(5, 5, hand(), 0.9),
  }
  return Object.fromEntries(
    Object.entries(poses).map(([name, svg]) => [name, { svg, field: [-34, -34, 170, 170], scale: 2 }]),
  )
}

export function guideLight(): Effect {
  const layers = [
    glow(130, SUNLIGHT, { alpha: swing(0.45, 0.8, TAP), scale: swing(0.85, 1.05, TAP) }),
    ripple(180, C.gold, { start: TAP / 2, lasts: TAP * 0.9, every: TAP }),
    ripple(150, C.white, { start: TAP * 0.7, lasts: TAP * 0.75, every: TAP }),
  ]
  return { bounds: centred(180), animations: { animation: { seconds: TAP, layers } } }
}
