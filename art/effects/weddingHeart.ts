/** Two become a couple: magpies bring two hearts together, and a great one grows from them. */
import { centred } from '../baking/Picture.ts'
import { leaf, peony } from '../icons/bodies/plants.ts'
import { ball, flat, gloss, polished } from '../icons/bodies/shade.ts'
import { at, circle, dim, ellipse, g, line, lit, path, points, sized } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import type { Effect, Layer } from './making/Effect.ts'
import { glide, keys, pop, sum, swing, wobble } from './making/motions.ts'
import { flash, glow, rays, ripple } from './parts/lights.ts'
import { thing } from './parts/pictures.ts'
import { burst } from './parts/showers.ts'
import { HEART, heart, sparkle } from './parts/trinkets.ts'

const MEET = 0.85
const SECONDS = 2.4

/** Comes from the left with a heart in its beak and settles on the great heart's shoulder. */
function magpie(): Layer {
  const feathers = dim(C.slate, 0.6)
  const body = g([
    path('M-22 -4L-84 -24Q-92 -12 -82 -4Q-88 6 -76 10L-20 18Z', flat(dim(C.slate, 0.25))),
    ellipse(0, 4, 36, 29, ball(feathers)) + circle(24, -20, 23, ball(feathers)),
    path('M-20 22Q-4 -2 34 4Q32 32 0 33Q-12 32 -20 22Z', flat(C.white)),
    path('M44 -26L61 -18L44 -11Z', C.gold),
    circle(31, -24, 6.5, C.white) + circle(33, -24, 4, C.ink) + ellipse(27, -11, 6, 4, C.pink),
  ])
  const wing =
    path('M8 0Q4 -38 -34 -54Q-42 -44 -34 -36Q-44 -28 -32 -20Q-36 -6 -12 6Z', flat(C.slate)) +
    line('M-8 -8L-24 -30', C.white, 6)
  const flap = (time: number) => (time < 1.6 ? swing(1, -0.7, 0.2)(time) : 1)
  return {
    x: keys([0, -460, 'out'], [MEET, -76, 'out'], [1.2, -250, 'smooth'], [1.65, -160]),
    y: sum(
      keys([0, -200, 'smooth'], [0.5, 10, 'smooth'], [MEET, -30, 'out'], [1.25, -340, 'smooth'], [1.65, -246]),
      wobble(8, { start: 1.65, seconds: 0.6 }),
    ),
    rotation: keys([0, 24, 'smooth'], [MEET, -8, 'out'], [1.1, -26, 'smooth'], [1.65, 0]),
    alpha: glide(0, 1, 0.15),
    children: [
      { picture: heart(C.red), x: 68, y: 4, scale: 1.4, lasts: MEET, rotation: swing(-12, 12, 0.4) },
      { picture: thing(body, 200, 110) },
      { picture: thing(wing, 130), scaleY: flap, rotation: keys([1.55, 0, 'out'], [1.75, -58]) },
    ],
  }
}

/** Its middle is left free for the couple's heads. */
function greatHeart(): Layer {
  const face = g([
    sized(3, path(HEART, polished(C.red))),
    at(0, 2, path(HEART, 'none', { stroke: C.gold, strokeWidth: 1.8, strokeLinejoin: 'round' }), 2.82),
    at(0, 4, path(HEART, ball(lit(C.pink, 0.25))), 2.66),
    gloss('M-232 -96Q-226 -176 -150 -184', 14, 0.6),
  ])
  const seal =
    circle(0, 0, 60, polished(C.gold)) +
    circle(0, 0, 52, flat(C.red)) +
    text('囍', 0, 25, 68, lit(C.gold, 0.5), { face: 'heavy', anchor: 'middle' })
  const bloom = (colour: string) =>
    thing(leaf(0, 0, 66, -160) + leaf(0, 0, 66, -10, C.leafDim) + peony(0, 0, 40, colour), 150)
  const garland = points('0 252, -78 206, 78 206, -150 150, 150 150, -214 86, 214 86').map(
    ([x, y], i): Layer => ({
      picture: bloom([C.red, C.paper, C.gold, C.red][Math.ceil(i / 2)]),
      start: 0.3 + Math.ceil(i / 2) * 0.09,
      x,
      y,
      rotation: -x / 5,
      scale: pop(0.4, 1.1 - Math.abs(x) / 600),
    }),
  )
  return {
    start: MEET,
    scale: keys([0, 0.1, 'back'], [0.45, 1], [0.85, 1, 'out'], [0.95, 1.04, 'smooth'], [1.2, 1]),
    children: [
      { picture: thing(face, 640, 580) },
      ...garland.toReversed(),
      { picture: thing(seal, 140), start: 0.45, y: -150, scale: pop(0.4), rotation: wobble(14, { start: 0.15 }) },
    ],
  }
}

/** The heart stands after 1.7 s, when the game shows the heads, and stays. */
export function weddingHeart(): Effect {
  const layers = [
    glow(1100, C.red, { additive: true, start: MEET, alpha: glide(0, 0.7, 0.4) }),
    rays(1100, C.gold, {
      additive: true,
      start: MEET,
      scale: glide(0.2, 1, 0.6),
      rotation: glide(-30, 0, SECONDS - MEET),
      alpha: 0.8,
    }),
    ripple(1000, C.pink, { start: MEET, lasts: 0.8 }),
    greatHeart(),
    flash(520, C.paper, { start: MEET - 0.1 }),
    burst([heart(C.red), sparkle(), heart(C.pink)], {
      count: 21,
      reach: [420, 440],
      start: MEET,
      seconds: 1.4,
      fall: 60,
      size: 1.3,
      spin: 50,
    }),
    magpie(),
    { scaleX: -1, children: [magpie()] },
  ]
  return { bounds: centred(750, 720), animations: { animation: { seconds: SECONDS, layers } } }
}
