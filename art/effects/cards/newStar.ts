/** A card's star whirls in, lands with a bump, and stays. */
import { centred } from '../../baking/Picture.ts'
import { gloss, polished } from '../../icons/bodies/shade.ts'
import { at, dim, lit, path, points } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import type { Effect, Layer } from '../making/Effect.ts'
import { glide, keys } from '../making/motions.ts'
import { flash, ripple, SUNLIGHT, sunburst } from '../parts/lights.ts'
import { thing } from '../parts/pictures.ts'
import { burst, twinkles } from '../parts/showers.ts'
import { sparkle, starlet, starOutline } from '../parts/trinkets.ts'

const LANDS = 0.26

export function newStar(): Effect {
  const body =
    at(0, 4, path(starOutline(44), dim(C.goldDim, 0.15))) +
    path(starOutline(44), polished(C.gold)) +
    path(starOutline(27), lit(C.gold, 0.6)) +
    gloss('M-27 -10L-14 -13L-5 -27', 4, 0.85)
  const star: Layer = {
    picture: thing(body, 110),
    y: keys([0, -70, 'in'], [LANDS, 0]),
    rotation: keys([0, -160], [LANDS, 8, 'back'], [0.55, 0]),
    scale: keys([0, 2.2, 'in'], [LANDS, 0.8, 'out'], [0.4, 1.15, 'smooth'], [0.58, 1]),
    alpha: glide(0, 1, 0.14),
  }
  const landing = [
    flash(220, C.gold, { lasts: 0.7 }),
    sunburst(250, SUNLIGHT, { lasts: 0.7 }),
    ripple(180, C.gold, { lasts: 0.45 }),
    burst([starlet(), sparkle()], { count: 10, reach: [104, 104], from: 0.3, seconds: 0.7, fall: 20, size: 0.55 }),
  ]
  const layers = [
    { start: LANDS, children: landing },
    star,
    twinkles(sparkle(), points('20 -20'), { start: 0.55, seconds: 0.6, size: 0.7 }),
  ]
  return { bounds: centred(88), stands: true, animations: { star: { seconds: 1.2, layers } } }
}
