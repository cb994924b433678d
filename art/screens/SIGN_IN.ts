/** The seven days as a way through the fields up to the home, and the signs that stand along it. */
import { inDepth, things, trees } from '../buildings/destinations.ts'
import {
  at,
  circle,
  contour,
  curve,
  dim,
  fade,
  g,
  gradAt,
  line,
  lit,
  path,
  rect,
  repeat,
  turned,
} from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { meadow } from '../nature/meadow.ts'
import { C } from '../palette.ts'
import type { Drawings } from './Drawing.ts'
import { land, SEASONS } from './land.ts'
import { framed } from './scene.ts'

const [WIDTH, HEIGHT] = [634, 900]

/** Along the feet of the signs, row by row, and up to the gate. */
const WAY = curve(
  [
    [-60, 872],
    [110, 858],
    [317, 868],
    [500, 856],
    [606, 780],
    [596, 640],
    [480, 588],
    [317, 598],
    [130, 586],
    [28, 500],
    [40, 392],
    [140, 338],
    [262, 292],
  ],
  false,
)
const way =
  line(WAY, C.grassDim, 70, { opacity: 0.8 }) +
  line(WAY, C.roadDim, 60) +
  line(WAY, C.road, 51) +
  line(WAY, '#fff0cc', 6, { strokeDasharray: '1 40', opacity: 0.8 })

/** Around the prize. */
const SHINE = { x: 505, y: 180, reach: 330 }
const light = gradAt(
  [
    [0.3, '#fffbe0', 0.5],
    [1, '#fffbe0', 0],
  ],
  [0, 0],
  [0, -SHINE.reach],
)
const rays = at(
  SHINE.x,
  SHINE.y,
  repeat(16, i => turned(i * 22.5, path(`M0 0L-30 -${SHINE.reach}H30Z`, light))),
)

const hills =
  path('M0 212Q200 150 380 196T634 190V900H0Z', C.grassLit) +
  path('M0 420Q220 360 634 418V900H0Z', C.grass) +
  path('M0 690Q300 620 634 682V900H0Z', C.grassLit)

const standing = () => [
  ...things('mainhouse.5 196 304 330, 老水井 34 318 56, 向日葵 350 322 52'),
  ...trees(`blossom 36 236 0.8, round 350 226 0.7, pine 388 196 0.5, bush 300 352 0.6, bush 392 344 0.6,
    blossom 612 470 0.7, bush 214 642 0.7, bush 424 652 0.6, round 22 700 0.8, bush 30 812 0.6, fruit 20 640 0.6`),
]

const wayHome = () =>
  framed(
    [WIDTH, HEIGHT],
    [
      land({ size: [WIDTH, 330], season: SEASONS.spring, hill: 0.12, horizon: 0.4 }),
      hills,
      at(0, 230, meadow(WIDTH, HEIGHT - 230, C.grass, 'way home', { size: 1.3 })),
      rays,
      way,
      inDepth(standing()),
    ],
  )

/** A sheet under a board for the day's number, on two posts. */
const sign = (wood: string, paper: string) =>
  g(
    rect(20, 90, 13, 46, dim(wood, 0.3), 5) +
      rect(67, 90, 13, 46, dim(wood, 0.3), 5) +
      rect(0, 0, 100, 120, dim(wood, 0.25), 20) +
      rect(3, 3, 94, 112, fade(lit(wood, 0.25), wood), 17) +
      path('M9 42H91V94Q91 108 77 108H23Q9 108 9 94Z', paper),
    { filter: contour(2.5, C.ink, 1) },
  )

export const SIGN_IN: Drawings = {
  'way-home': { svg: wayHome, size: [WIDTH, HEIGHT], bleed: [3, 3, 3, 3] },
  day: { svg: sign(C.wood, C.white), size: [100, 136], cuts: [46, 40, 46, 40], bleed: [3, 3, 3, 3] },
  'day-now': {
    svg:
      rect(0, 0, 116, 136, 'none', 30, { stroke: '#fff3a8', strokeWidth: 14, opacity: 0.65 }) +
      rect(0, 0, 116, 136, 'none', 30, { stroke: C.gold, strokeWidth: 7 }),
    size: [116, 136],
    cuts: [40, 40, 40, 40],
    bleed: [8, 8, 8, 8],
  },
  /** A seal on what has been received. */
  signed: {
    svg: () =>
      at(
        48,
        48,
        circle(0, 0, 44, C.white, { opacity: 0.82 }) +
          circle(0, 0, 42, 'none', { stroke: C.red, strokeWidth: 5 }) +
          circle(0, 0, 35, 'none', { stroke: C.red, strokeWidth: 2 }) +
          text('已领', 0, 11, 31, C.red, { face: 'title', anchor: 'middle' }),
        1,
        -14,
      ),
    size: [96, 96],
  },
}
