/** A round green button whose tick hops: "this way, confirm". */
import { centred } from '../baking/Picture.ts'
import { blur, circle, dim, fade, line } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Effect, Layer } from './making/Effect.ts'
import { keys, swing } from './making/motions.ts'
import { haze, plain } from './parts/pictures.ts'

const SECONDS = 1.4
const GREEN = '#5fae3a'
const TICK = 'M-19 -1L-6 13L19 -15'

export function confirmTick(): Effect {
  const face = circle(0, 0, 42, C.ink) + circle(0, 0, 39, dim(GREEN, 0.2)) + circle(0, -3, 36, fade('#9fdc5c', GREEN))
  const layers: Layer[] = [
    { picture: haze(circle(0, 0, 45, C.gold, { filter: blur(5) }), 130), alpha: swing(0.2, 1, SECONDS) },
    { picture: plain(face, 96) },
    {
      picture: plain(line(TICK, dim(GREEN, 0.4), 16) + line(TICK, C.white, 10), 72),
      y: -2,
      scale: keys([0, 1, 'out'], [0.2, 1.25, 'smooth'], [0.45, 0.94, 'smooth'], [0.65, 1]),
      rotation: keys([0, 0, 'out'], [0.2, -10, 'smooth'], [0.45, 4, 'smooth'], [0.65, 0]),
    },
  ]
  return { bounds: centred(96, 96), animations: { dagou: { seconds: SECONDS, layers } } }
}
