/** Petals and streamers that fall over a new couple without end. */
import { centred } from '../baking/Picture.ts'
import { line, mirrored, rng } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Effect } from './making/Effect.ts'
import { keys, swing, visit } from './making/motions.ts'
import { plain } from './parts/pictures.ts'
import { times } from './parts/showers.ts'
import { blossom, confetti, heart, petal } from './parts/trinkets.ts'

export function weddingRain(): Effect {
  const [count, seconds] = [40, 6]
  const random = rng('wedding')
  const curl = (colour: string, side: number) =>
    plain(mirrored(side, line('M-4 -30C22 -22 -20 -8 0 0S-18 22 6 30', colour, 7)), 80)
  const pictures = [
    petal(),
    curl(C.red, 1),
    blossom(),
    petal(C.paper),
    heart(C.red),
    curl(C.gold, -1),
    petal(),
    ...confetti().slice(0, 2),
  ]
  const layers = times(count, i => {
    const x = ((i * 0.618) % 1) * 740 - 370
    const [sway, period, turn] = [random.range(14, 36), random.range(1.8, 3), random.range(-200, 200)]
    return {
      picture: pictures[i % pictures.length],
      start: ((i + 0.5) / count) * seconds,
      every: seconds,
      x: swing(x - sway, x + sway, period),
      y: keys([0, random.range(-760, -600)], [seconds, random.range(500, 760)]),
      rotation: keys([0, -turn], [seconds, turn]),
      scale: random.range(0.85, 1.35),
      scaleX: swing(1, 0.5, period / 2),
      alpha: visit(seconds, 0.6),
    }
  })
  return { bounds: centred(750, 1334), animations: { animation: { seconds, layers } } }
}
