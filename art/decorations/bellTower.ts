/** A bell on an old terrace, under a roof that is open on all sides, so that it is heard everywhere. It covers 4 x 4 tiles. */
import { art } from '../buildings/art.ts'
import type { Volume } from '../house/index.ts'
import { across, at, circle, dim, ellipse, foot, line, lit, path, rect, repeat, sized } from '../kit/index.ts'
import { frame, onLeft, onRight } from '../kit/iso.ts'
import { yardTree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { flag, pot } from '../props/index.ts'

const BOX: Volume['box'] = [1.05, 0.8, 2.95, 2.3]
const BASE = 72
/** The terrace is a little wider than what stands on it. */
const MARGIN = 0.16
const [FRONT, SIDE] = [(BOX[2] - BOX[0]) * 75, (BOX[3] - BOX[1]) * 75]
const BRONZE = '#c9974a'

/** Places seen from a thing's own (0, 0). */
const here = frame(0, 0)

export function bellTower() {
  const hall: Volume = {
    box: BOX,
    z: BASE,
    on: 'terrace',
    height: 144,
    roof: 'hip',
    rise: 56,
    curl: 18,
    roofColor: C.jade,
    trim: C.red,
    crest: true,
    inside: [
      [1.98, 1.66, bell()],
      [BOX[2], BOX[3], railing()],
    ],
  }
  return art(
    {
      w: 4,
      l: 4,
      yard: 'stone',
      seed: 113,
      volumes: [hall],
      props: [
        [BOX[2] + MARGIN, BOX[3] + MARGIN, oldStones()],
        [0.6, 3.4, yardTree('pine', 2, 0.95)],
        [3.7, 0.6, yardTree('pine', 3, 0.85)],
        [1.2, 3.75, pot(1.3)],
        [2.8, 3.75, pot(1.3, C.gold, 8)],
      ],
    },
    [
      [1.68, 1.55, 262, flag(C.red)],
      [2.32, 1.55, 262, flag(C.gold)],
    ],
  )
}

// ---- the bell --------------------------------------------------------------------------------------

/** Four men cannot ring it: a trunk on ropes does. */
const bell = () => sized(1.12, foot(34, 14) + timberFrame() + body() + ram())

const timber = (from: string, to: string, width: number) =>
  line(`M${from}L${to}`, C.woodDim, width) + at(-1, -1.6, line(`M${from}L${to}`, C.woodLit, width * 0.34))
const timberFrame = () =>
  timber('-47 -22', '-47 -104', 8) + timber('47 25', '47 -57', 8) + timber('-54 -107', '54 -53', 10)

function body() {
  const outline = 'M-29 -6C-23 -18 -25 -44 -18 -56C-12 -64 12 -64 18 -56C25 -44 23 -18 29 -6C18 5 -18 5 -29 -6Z'
  const studs = repeat(5, i => circle(-15 + i * 7.5, -42.6 + Math.sin((i / 4) * Math.PI) * 3.4, 2.3, '#ffe9a8'))
  const whereRainComesIn = 'M12 -58C20 -52 20 -40 22 -30L15 -28C17 -40 14 -50 8 -60Z'
  return (
    line('M-7 -62C-9 -74 9 -74 7 -62', dim(BRONZE, 0.3), 5) +
    path(outline, across(lit(BRONZE, 0.6), BRONZE, dim(BRONZE, 0.42), 0.42)) +
    line('M-24 -19Q0 -8 24 -19M-22 -37Q0 -27 22 -37M-18 -54Q0 -46 18 -54', dim(BRONZE, 0.5), 2.6) +
    studs +
    path(whereRainComesIn, '#6fb09a', { opacity: 0.7 }) +
    path('M-29 -6C-18 5 18 5 29 -6C20 -1 -20 -1 -29 -6Z', dim(BRONZE, 0.55)) +
    circle(-4, -23, 5, '#ffe9a8') +
    circle(-4, -23, 2.4, dim(BRONZE, 0.4))
  )
}
const ram = () =>
  line('M-70 -34V-104M-46 -22V-92', '#8a6a50', 2.4) +
  timber('-82 -40', '-36 -17', 12) +
  ellipse(-35, -16.6, 4, 6.4, '#f0cd94')

/** Between the posts, but open where the stairs arrive. */
function railing() {
  const rail = (from: number, to: number) =>
    repeat(Math.round((to - from) / 11) + 1, i => rect(from + i * 11 - 1.6, -19, 3.2, 19, C.redDim)) +
    rect(from - 2, -22, to - from + 4, 5, C.red, 2) +
    rect(from - 2, -8, to - from + 4, 3, C.red)
  const stairs = FRONT / 2
  return (
    onLeft(here, -FRONT / 75, 0, 0, rail(4, stairs - 26) + rail(stairs + 26, FRONT - 4)) +
    onRight(here, 0, 0, 0, rail(4, SIDE - 4))
  )
}

// ---- the terrace -----------------------------------------------------------------------------------

/** Rain, sun and ivy have been at its stones; ropes are kept behind the low door. */
function oldStones() {
  const [front, side] = [FRONT + 2 * MARGIN * 75, SIDE + 2 * MARGIN * 75]
  const [pale, sandy, grey] = ['#f2eadc', '#d9c9ae', '#c8bcb2']
  const onFront = [
    stone(5, 46, 24, grey),
    stone(28, 46, 17, pale),
    stone(3, 31, 18, sandy),
    stone(front - 48, 46, 26, grey),
    stone(front - 32, 31, 26, sandy),
    stone(front - 52, 16, 24, pale),
    stone(front - 28, 1, 24, grey),
    moss(front - 52, front - 2),
    ivy(front - 12, 38),
    ivy(front - 21, 22),
    ivy(8, 24),
  ]
  const onSide = [
    stone(6, 46, 24, dim(grey, 0.12)),
    stone(98, 31, 24, dim(pale, 0.16)),
    stone(106, 1, 22, dim(grey, 0.16)),
    stone(8, 16, 20, dim(pale, 0.16)),
    stone(90, 46, 22, dim(sandy, 0.16)),
    at(side / 2, 0, lowDoor()),
    moss(side - 46, side - 4),
    ivy(side - 10, 30),
    ivy(side - 20, 16),
  ]
  return onLeft(here, -front / 75, 0, 0, onFront.join('')) + onRight(here, 0, 0, 0, onSide.join(''))
}
const stone = (x: number, z: number, width: number, colour: string) => rect(x, -z - 13, width, 13, colour, 2.4)
const moss = (from: number, to: number) =>
  path(
    `M${from} 0Q${from + 3} -12 ${from + 9} -7Q${(from + to) / 2} -17 ${to - 9} -6Q${to - 3} -10 ${to} 0Z`,
    '#8fb060',
  )
/** It hangs over the edge. */
const ivy = (x: number, length: number) =>
  line(`M${x} ${-BASE}q5 ${length / 2} -1 ${length}`, C.leafDim, 2.6) +
  repeat(Math.round(length / 7), i =>
    ellipse(x + (i % 2 ? 6 : -3), 2 - BASE + i * 7, 5.4, 4.4, i % 3 ? C.leaf : C.leafDim),
  )
const lowDoor = () =>
  path('M-20 0V-30A20 20 0 0 1 20 -30V0Z', '#a99bab') +
  path('M-15 0V-29A15 15 0 0 1 15 -29V0Z', dim(C.wood, 0.2)) +
  line('M-5 -42V0M5 -42V0', C.woodDim, 2.2) +
  circle(10, -20, 2.4, C.gold)
