/** A stage with all that an opera needs, and benches for the whole village. It covers 4 x 4 tiles. */
import { art } from '../buildings/art.ts'
import type { Prop, Volume } from '../house/index.ts'
import {
  at,
  circle,
  dim,
  ellipse,
  fade,
  foot,
  line,
  lit,
  open,
  path,
  poly,
  rect,
  repeat,
  segment,
  turned,
} from '../kit/index.ts'
import { frame, onLeft, onRight } from '../kit/iso.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import { drum, flag, hoops, lantern, pole, pot, slab } from '../props/index.ts'

const BOX: Volume['box'] = [0.5, 0.5, 3.42, 1.85]
const [WIDTH, DEPTH] = [BOX[2] - BOX[0], BOX[3] - BOX[1]]
const HEIGHT = 146
/** Length of its front and of its side, in pixels on the wall. */
const [FRONT, SIDE] = [WIDTH * 75, DEPTH * 75]
const PAINT = '#2f8f86'
const BLUE = '#5f93b8'

/** Places seen from a thing's own (0, 0). */
const here = frame(0, 0)

export function operaStage() {
  const hall: Volume = {
    box: BOX,
    z: 28,
    on: 'terrace',
    height: HEIGHT,
    roof: 'hip',
    rise: 44,
    curl: 18,
    roofColor: C.jade,
    trim: C.red,
    crest: true,
    inside: [
      [BOX[0], BOX[1], boardsAndCarpet()],
      [BOX[0], 1.1, backWall()],
      [1.02, 1.58, foot(12, 5) + drum(11, 18, C.red, 11, '#fff0d2') + hoops(11, [3, 15], C.gold)],
      [2.2, 1.72, palace()],
      [2.92, 1.3, gong()],
      [BOX[2], BOX[3], paintedBeams()],
    ],
  }
  const rows = [2.78, 3.18, 3.58].flatMap((y, i): Prop[] => [
    [1.78, y, bench(i % 2 ? C.woodLit : C.wood)],
    [3.16, y, bench(i % 2 ? C.wood : C.woodLit)],
  ])
  const lampPost = foot(8) + pole(0, 0, 96, 5, C.red) + at(0, -92, lantern(1.5))
  return art(
    {
      w: 4,
      l: 4,
      yard: 'stone',
      seed: 107,
      volumes: [hall],
      props: [
        ...rows,
        [3.74, 2.95, lampPost],
        [0.32, 3.74, lanternRope(1.4)],
        [3.74, 3.62, pot(1.4)],
        [3.5, 3.78, pot(1.2, C.gold, 8)],
      ],
    },
    [
      [1.18, 1.17, 216, flag(C.gold)],
      [2.75, 1.17, 216, flag(C.red)],
    ],
  )
}

// ---- what is seen of the room ----------------------------------------------------------------------

const sheet = (x0: number, y0: number, x1: number, y1: number, colour: string) =>
  path(poly([here(x0, y0), here(x1, y0), here(x1, y1), here(x0, y1)]), colour)

/** The carpet has seen many battles. */
function boardsAndCarpet() {
  const joints = repeat(7, i => segment(here(0, ((i + 1) * DEPTH) / 8), here(WIDTH, ((i + 1) * DEPTH) / 8)))
  return (
    sheet(0, 0, WIDTH, DEPTH, '#e6b680') +
    line(joints, '#bd8655', 1.8) +
    sheet(0.78, 0.66, WIDTH - 0.78, DEPTH - 0.08, C.gold) +
    sheet(0.84, 0.71, WIDTH - 0.84, DEPTH - 0.13, '#dc5a4c') +
    line(segment(here(0.94, 0.8), here(WIDTH - 0.94, 0.8)), lit(C.gold, 0.3), 1.8)
  )
}

/** One comes on through the left door and leaves through the right one. */
function backWall() {
  return onLeft(
    here,
    0,
    0,
    0,
    [
      rect(4, -126, FRONT - 8, 126, fade('#8f5a44', '#cf9162')),
      rect(4, -5, FRONT - 8, 5, C.woodDim),
      door(21, '出'),
      door(FRONT - 21, '入'),
      at(FRONT / 2, 0, curtain()),
      at(60, -27, mask(C.white, C.ink)),
      at(FRONT - 60, -27, mask('#5f7fc8', C.white)),
    ].join(''),
  )
}
const door = (x: number, sign: string) =>
  rect(x - 17, -76, 34, 76, C.woodDim, 2) +
  rect(x - 14, -73, 28, 73, fade(BLUE, dim(BLUE, 0.25))) +
  line(`M${x - 6} -72V0M${x + 6} -72V0`, lit(BLUE, 0.4), 2.4) +
  rect(x - 12, -67, 24, 22, '#fff0c8', 3) +
  text(sign, x, -49, 19, C.redDim, { face: 'heavy', anchor: 'middle' })

/** With a peony in a golden ring. */
const curtain = () =>
  rect(-28, -110, 56, 110, fade(C.red, C.redDim)) +
  repeat(4, i => rect(-25 + i * 14.5, -110, 6, 110, '#f4765a')) +
  rect(-28, -7, 56, 7, C.gold) +
  circle(0, -40, 20, C.gold) +
  circle(0, -40, 16.5, '#fff0c8') +
  at(0, -40, repeat(6, i => turned(i * 60, ellipse(0, -8, 5, 7, i % 2 ? C.red : '#f4765a'))) + circle(0, 0, 4, C.gold))

/** Of a hero or a general. */
const mask = (face: string, brow: string) =>
  ellipse(0, 0, 16, 20, C.goldDim) +
  ellipse(0, 0, 14, 18, face) +
  path('M-11 -7C-7 -13 -2 -9 0 -4C2 -9 7 -13 11 -7C7 -7 4 -3 0 3C-4 -3 -7 -7 -11 -7Z', brow) +
  circle(-5.4, -1, 2.6, C.white) +
  circle(5.4, -1, 2.6, C.white) +
  path('M-6 9Q0 13 6 9Q0 5.4 -6 9Z', C.redDim)

/** One table and two chairs: a palace, a mountain or a boat. */
const palace = () =>
  at(-42, -21, slab(0.15, 0.15, 12, C.wood)) +
  slab(0.38, 0.22, 17, C.red) +
  slab(0.4, 0.24, 3, C.gold, 17) +
  at(-6, -22, drum(3.6, 6, BLUE)) +
  at(30, 15, slab(0.15, 0.15, 12, C.wood))

const gong = () =>
  foot(10) +
  line('M-12 0V-42M12 0V-42M-14 -42H14', C.redDim, 4) +
  circle(0, -24, 12, C.goldDim) +
  circle(-1, -25, 10, C.gold) +
  circle(-1, -25, 4, lit(C.gold, 0.5))

// ---- its front -------------------------------------------------------------------------------------

/** Painted beams on both open sides; a curtain is tied back at the far post. */
const paintedBeams = () =>
  onLeft(here, -WIDTH, 0, 0, drape() + beam(FRONT, 9)) +
  onRight(here, 0, 0, 0, beam(SIDE, 4) + corner(2, 1) + corner(SIDE - 2, -1))

const LOW = -(HEIGHT - 46)
function beam(length: number, fields: number) {
  const ornament = (i: number) =>
    i % 2
      ? path('M-11 0L0 -6L11 0L0 6Z', C.red) + circle(0, 0, 2.4, C.gold)
      : line('M-9 2q4 -7 9 -1q5 -5 9 1', '#c9f0e0', 2.6)
  return (
    rect(0, LOW - 17, length, 17, PAINT) +
    rect(0, LOW - 19, length, 3.4, C.gold) +
    rect(0, LOW - 2, length, 3.4, C.gold) +
    repeat(fields, i => at(((i + 0.5) * length) / fields, LOW - 8.6, ornament(i)))
  )
}
/** Carved wood between post and beam. */
const corner = (x: number, way: 1 | -1) =>
  at(
    x,
    LOW + 1,
    path(`M0 0H${way * 26}Q${way * 20} 9 ${way * 12} 9Q${way * 8} 20 0 22Z`, C.gold) +
      path(`M0 0H${way * 18}Q${way * 8} 6 0 14Z`, PAINT),
  )
const drape = () =>
  path(`M3 ${LOW}H43Q37 -56 12 -46Q17 -22 15 -4H3Z`, fade('#f4765a', C.redDim)) +
  line(`M15 ${LOW + 2}Q19 -68 8 -48M29 ${LOW + 2}Q27 -64 11 -48`, C.redDim, 2.4) +
  line('M3 -46H14', C.gold, 5)

// ---- before the stage ------------------------------------------------------------------------------

/** For four, or five who like each other. Its near right corner is (0, 0). */
function bench(colour: string) {
  const leg = (x: number) => at(...here(x, -0.02), slab(0.06, 0.11, 11, C.woodDim))
  return (
    path(poly([here(-0.96, 0.06), here(0.08, 0.06), here(0.08, -0.1), here(-0.96, -0.1)]), C.shadow, { opacity: 0.2 }) +
    leg(-0.88) +
    leg(-0.08) +
    slab(1, 0.18, 4.6, colour, 11)
  )
}

/** Lanterns between two poles; the second one stands so many tiles further back. */
function lanternRope(tiles: number) {
  const [x, y] = here(0, -tiles)
  const rope = Array.from({ length: 9 }, (_, i): [number, number] => {
    const share = i / 8
    return [x * share, -100 + y * share + 88 * share * (1 - share)]
  })
  return (
    pole(x, y, 102, 5, C.red) +
    pole(0, 0, 102, 5, C.red) +
    line(open(rope), C.ink, 1.8) +
    [1, 3, 5, 7].map(i => at(...rope[i], lantern(1.1))).join('')
  )
}
