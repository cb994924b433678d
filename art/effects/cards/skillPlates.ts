/** What a skill's icon and words lie on. All of these stay. */
import { centred } from '../../baking/Picture.ts'
import { polished } from '../../icons/bodies/shade.ts'
import { circle, rect } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import type { Effect, Layer } from '../making/Effect.ts'
import { glide, keys, pop } from '../making/motions.ts'
import { ripple } from '../parts/lights.ts'
import { thing } from '../parts/pictures.ts'
import { burst } from '../parts/showers.ts'
import { sparkle } from '../parts/trinkets.ts'

/** A golden ring that takes an icon of 72; it stands after 0.45 s. */
function socket(): Layer[] {
  const ring = circle(0, 0, 50, polished(C.gold)) + circle(0, 0, 42, C.goldDim) + circle(0, 1.5, 40, C.paper)
  return [
    ripple(170, C.gold, { start: 0.05, lasts: 0.4 }),
    { picture: thing(ring, 116), scale: pop(0.4) },
    burst([sparkle()], { count: 6, reach: [84, 84], from: 0.5, start: 0.05, seconds: 0.4, size: 0.6 }),
  ]
}

/** A strip of paper that unrolls to the right in 0.4 s. */
function strip(width: number, height: number): Layer {
  const paper =
    rect(0, -height / 2, width, height, C.woodLit, 18) + rect(4, 4 - height / 2, width - 8, height - 10, C.paper, 14)
  return {
    picture: thing(paper, 2 * width + 20, height + 20),
    x: -width / 2,
    scaleX: keys([0, 0, 'back'], [0.4, 1]),
    alpha: glide(0, 1, 0.1),
  }
}

export const skillSocket = (): Effect => ({
  bounds: centred(104),
  animations: { animation: { seconds: 0.5, layers: socket() } },
})

export const skillNameStrip = (): Effect => ({
  bounds: centred(180, 48),
  animations: { animation: { seconds: 0.5, layers: [strip(180, 48)] } },
})

/** Room for the icon, 150 to the left of the middle, and for its description. The game fills both after 0.6 s. */
export function skillSlot(): Effect {
  const layers = [
    { start: 0.15, x: 24, children: [strip(350, 96)] },
    { x: -150, children: socket() },
  ]
  return { bounds: centred(404, 108), stands: true, animations: { animation: { seconds: 0.6, layers } } }
}
