/** A villager whom the player has never had is presented. */
import { centred } from '../../baking/Picture.ts'
import { tassel } from '../../icons/bodies/cloth.ts'
import { flat, polished } from '../../icons/bodies/shade.ts'
import { circle, dim, g, line, mix, path, points, rect, repeat, soft } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { C } from '../../palette.ts'
import type { Effect, Layer } from '../making/Effect.ts'
import { glide, keys, pop, wobble } from '../making/motions.ts'
import { flash, glow, rays, ripple } from '../parts/lights.ts'
import { thing } from '../parts/pictures.ts'
import { ribbon } from '../parts/ribbon.ts'
import { burst, gather, twinkles } from '../parts/showers.ts'
import { blossom, confetti, sparkle, starlet } from '../parts/trinkets.ts'
import type { Grade } from './GRADES.ts'

/** Seconds until the figure is shown. */
const ENTRANCE = 0.7

/** Ends at its brightest: in that moment the game puts the figure in its place. */
export function newcomerFlash({ colour, fuss }: Grade): Effect {
  const swell = keys([0, 0, 'out'], [0.25, 0.36, 'smooth'], [0.45, 0.24, 'in'], [ENTRANCE, 1])
  const layers = [
    glow(1300, colour, { additive: true, scale: swell }),
    rays(1100 + fuss * 150, mix(colour, C.white, 0.5), { scale: swell, rotation: keys([0, 0, 'in'], [ENTRANCE, 70]) }),
    ripple(700, mix(colour, C.white, 0.4), { lasts: 0.45, scale: keys([0, 1, 'in'], [0.45, 0.1]) }),
    ...gather(sparkle(colour), 360, 0.55),
    glow(950, C.white, { scale: swell }),
  ]
  return { bounds: centred(750, 900), animations: { animation: { seconds: ENTRANCE, layers } } }
}

/** The ribbon under the name. It stays; its length is the time that the player has to look at the figure. */
export function newcomerBanner({ colour, fuss }: Grade): Effect {
  const pin = (x: number): Layer => ({
    picture: fuss > 2 ? starlet() : blossom(C.paper),
    start: 0.35,
    x,
    y: -34,
    scale: pop(0.4, 1.2),
    rotation: glide(-x / 2, 0, 0.5),
  })
  const layers = [
    glow(700, colour, { scaleY: 0.36, alpha: keys([0, 0], [ENTRANCE, 0.9], [1.6, 0.4]) }),
    burst([...confetti(), sparkle(colour)], {
      count: 7 + fuss * 7,
      reach: [380, 260],
      start: ENTRANCE,
      seconds: 1.3,
      fall: 110,
      spin: 500,
      size: 1.2,
    }),
    ribbon(colour),
    ...(fuss > 1 ? [pin(-204), pin(204)] : []),
    twinkles(sparkle(colour), points('-150 -48, 170 40, 110 -54, -220 36'), { start: 0.8, seconds: 1.15 }),
  ]
  return { bounds: centred(580, 148), stands: true, animations: { animation: { seconds: 2, layers } } }
}

/** A charm with the quality's sign drops on its cord, swings, and stays. */
export function newcomerTag({ colour, mark, fuss }: Grade): Effect {
  const plate = (inset: number) =>
    soft(
      points(
        `0 ${22 + inset * 1.2}, ${52 - inset} ${50 + inset / 2}, ${52 - inset} ${150 - inset}, ${inset - 52} ${150 - inset}, ${inset - 52} ${50 + inset / 2}`,
      ),
      14,
    )
  const gem = (i: number) => path(`M${(i - (fuss - 1) / 2) * 20} 119l7 8l-7 8l-7 -8Z`, dim(colour, 0.15))
  const charm = g([
    line('M0 0V30', C.red, 6) + circle(0, 0, 8, polished(C.gold)),
    path(plate(0), polished(colour)) + path(plate(9), flat(C.paper)),
    text(mark, 0, 106, 58, dim(colour, 0.5), { face: 'heavy', anchor: 'middle' }) + repeat(fuss, gem),
  ])
  const hanging: Layer = {
    start: ENTRANCE,
    y: keys([0, -190, 'back'], [0.35, -96]),
    alpha: glide(0, 1, 0.12),
    rotation: wobble(20, { start: 0.12, seconds: 1.15 }),
    children: [
      { picture: thing(tassel(0, 8), 110), y: 148, rotation: wobble(-30, { start: 0.2, seconds: 1.1 }) },
      { picture: thing(charm, 320) },
    ],
  }
  const layers = [flash(300, colour, { start: ENTRANCE + 0.1, lasts: 0.9 }), hanging]
  return { bounds: centred(120, 210), animations: { animation: { seconds: 2, layers } } }
}

/** The village's red seal comes down. The window closes at the end, so there is time to read it. */
export function newcomerSeal(): Effect {
  const HIT = 0.2
  const seal = g([
    rect(-104, -46, 208, 92, flat(C.red), 18),
    rect(-95, -37, 190, 74, 'none', 11, { stroke: C.paper, strokeWidth: 3.4 }),
    text('新入村', 0, 19, 56, C.paper, { face: 'title', anchor: 'middle', stroke: C.paper, sw: 1.6 }),
  ])
  const layers = [
    ripple(400, C.gold, { start: HIT, scaleY: 0.7 }),
    burst([sparkle(), blossom()], { count: 12, reach: [200, 130], from: 0.45, start: HIT, fall: 24, size: 0.9 }),
    {
      picture: thing(seal, 240, 120),
      rotation: keys([0, -30, 'in'], [HIT, -10]),
      scale: keys([0, 2.4, 'in'], [HIT, 0.88, 'back'], [HIT + 0.22, 1]),
      alpha: glide(0, 1, 0.15),
    },
  ]
  return { bounds: centred(230, 130), animations: { animation: { seconds: 1.3, layers } } }
}
