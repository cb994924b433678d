/** Soft rays, drifting petals and sparkles around the villager of a gift. */
import { centred } from '../baking/Picture.ts'
import { points, rng } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Effect } from './making/Effect.ts'
import { keys, swing, visit } from './making/motions.ts'
import { rays } from './parts/lights.ts'
import { times, twinkles } from './parts/showers.ts'
import { leaflet, petal, sparkle } from './parts/trinkets.ts'

/**
 * The animation, each petal's fall, the turning of the rays and the round of sparkles share this
 * period, so the end meets the beginning. The petals' sideways swing of 3 s fits into it twice.
 */
const SECONDS = 6
const PETALS = 12

export function giftLight(): Effect {
  const random = rng('gift')
  const drifting = times(PETALS, i => {
    // Steps of 0.618, taken modulo 1, keep petals that follow each other far apart between -300
    // and 300: i = 1 gives about 71, i = 2 about -158.
    const x = ((i * 0.618) % 1) * 600 - 300
    // Petals set out 0.5 s apart, but `every` has them under way from the first moment. The fade
    // of `visit` hides the jump from 210 back up to -210.
    return {
      picture: i % 3 ? petal() : leaflet(),
      start: (i / PETALS) * SECONDS,
      every: SECONDS,
      x: swing(x - 24, x + 24, 3),
      y: keys([0, -210], [SECONDS, 210]),
      rotation: keys([0, random.range(-160, 0)], [SECONDS, random.range(0, 160)]),
      scale: random.range(0.7, 1.1),
      alpha: visit(SECONDS, 0.8),
    }
  })
  const sparkles = points('-190 -120, 200 -60, -140 60, 170 110, 40 -170, -220 0')
  return {
    bounds: centred(634, 460),
    animations: {
      animation: {
        seconds: SECONDS,
        layers: [
          rays(700, C.white, { alpha: 0.55, rotation: swing(-9, 9, SECONDS) }),
          ...drifting,
          twinkles(sparkle(), sparkles, { seconds: SECONDS, loops: true }),
        ],
      },
    },
  }
}
