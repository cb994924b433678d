/** Arrows that hop at what the player should touch. */
import { centred } from '../baking/Picture.ts'
import { gloss } from '../icons/bodies/shade.ts'
import { at, dim, down, lit, path, points, sized, soft } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Effect, Layer } from './making/Effect.ts'
import { keys, swing } from './making/motions.ts'
import { thing } from './parts/pictures.ts'

const HOP = 0.8

/** A plump shape with a lip under it, like the buttons. */
const plump = (shape: string) =>
  at(0, 6, path(shape, dim(C.terra, 0.2))) + path(shape, down(lit(C.gold, 0.6), C.gold, lit(C.terra, 0.2)))

/** Points down; its tip touches (0, 0) once a round, and it is squashed by that. */
function pointer(size: number): Effect {
  const shape = soft(points('0 -2, -50 -56, -22 -56, -22 -104, 22 -104, 22 -56, 50 -56'), 11)
  const arrow: Layer = {
    picture: thing(sized(size, plump(shape) + gloss('M-11 -93V-62', 7, 0.75)), 240),
    y: keys([0, -34 * size, 'in'], [0.32, 0], [0.44, 0, 'out'], [HOP, -34 * size]),
    scaleX: keys([0, 1, 'in'], [0.3, 0.93, 'out'], [0.39, 1.14, 'smooth'], [0.54, 0.95, 'smooth'], [HOP, 1]),
    scaleY: keys([0, 1, 'in'], [0.3, 1.08, 'out'], [0.39, 0.82, 'smooth'], [0.54, 1.06, 'smooth'], [HOP, 1]),
  }
  return {
    bounds: [-50 * size, -140 * size, 100 * size, 140 * size],
    animations: { animation: { seconds: HOP, layers: [arrow] } },
  }
}

export const mapArrow = () => pointer(1)
export const windowArrow = () => pointer(0.66)

/** "There is more to the right"; the game mirrors it for the left. */
export function scrollArrow(): Effect {
  const picture = thing(plump(soft(points('-24 -38, 2 -38, 30 -2, 2 34, -24 34, 2 -2'), 7)), 100)
  const layers: Layer[] = [
    { picture, start: 0.12, every: 1.2, x: swing(-28, -14, 1.2), scale: 0.72 },
    { picture, x: swing(0, 16, 1.2) },
  ]
  return { bounds: centred(96, 84), animations: { animation: { seconds: 1.2, layers } } }
}
