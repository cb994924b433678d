/** Cloth bags for the limited-time gifts, each with its own goods looking out. */
import { flat, round } from '../icons/bodies/shade.ts'
import { good } from '../icons/index.ts'
import {
  at,
  circle,
  contour,
  dim,
  each,
  ellipse,
  fade,
  g,
  line,
  lit,
  path,
  rect,
  repeat,
  turned,
} from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const [WIDTH, HEIGHT] = [340, 300]

interface Bag {
  colour: string
  emblem: string
  contents: string
}

const bag = ({ colour, emblem, contents }: Bag) =>
  g([
    ellipse(0, 142, 128, 14, C.shadow, { opacity: 0.22 }),
    ellipse(0, 6, 112, 26, dim(colour, 0.5)),
    at(0, 18, contents),
    path('M-118 2C-146 70 -142 124 -112 138Q0 154 112 138C142 124 146 70 118 2Q0 44 -118 2Z', round(colour)),
    each('-82 64 9, -58 112 7, 86 70 8, 62 118 9, -104 100 6, 108 106 6', (x, y, r) =>
      circle(x, y, r, lit(colour, 0.35)),
    ),
    path('M-126 -6Q0 38 126 -6Q134 12 120 22Q0 64 -120 22Q-134 12 -126 -6Z', flat(lit(colour, 0.3))),
    line('M-118 14Q0 54 118 14', C.gold, 6),
    circle(0, 88, 42, dim(C.gold, 0.3)) + circle(0, 85, 41, flat(C.gold)) + circle(0, 85, 33, C.paper),
    good(emblem, 0, 85, 54),
  ])

const BAGS: Bag[] = [
  {
    colour: '#5fa9a0',
    emblem: 'storehouse',
    contents: good('shelf', -62, -50, 112) + good('roofing', 62, -46, 108) + good('mat', 2, -66, 112),
  },
  {
    colour: '#e8894a',
    emblem: 'workshop',
    contents:
      at(-62, -38, good('moreroom', 0, 0, 118), 1, -24) +
      at(62, -38, good('moreroom', 0, 0, 118), 1, 24) +
      good('moreroom', 0, -66, 128),
  },
  {
    colour: '#c9628f',
    emblem: 'recruiting',
    contents: at(-66, -40, good('horn', 0, 0, 108), 1, -14) + good('horn', 62, -44, 104) + good('horn', -2, -66, 124),
  },
]

/** A sun of pale rays to stand before. */
const glow: Drawing = {
  svg: at(
    200,
    200,
    circle(0, 0, 196, '#ffe9a8', { opacity: 0.5 }) +
      repeat(12, i => turned(i * 30, path('M0 0L-24 -194H24Z', fade('#fffbe6', '#ffe9a8'), { opacity: 0.8 }))),
  ),
  size: [400, 400],
  scale: 1,
}

/** Crosses a price out. */
const strike: Drawing = { svg: rect(0, 0, 40, 5, C.red, 2.5), size: [40, 5], cuts: [6, 0, 6, 0] }

export const GIFT_BAGS: Drawings = {
  ...Object.fromEntries(
    BAGS.map((plan, i): [string, Drawing] => [
      `bag-${i + 1}`,
      {
        svg: () => at(WIDTH / 2, 140, g(bag(plan), { filter: contour(2.6, C.ink, 0.9) })),
        size: [WIDTH, HEIGHT],
      },
    ]),
  ),
  glow,
  strike,
}
