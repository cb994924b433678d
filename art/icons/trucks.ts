/** The five trucks, from the three-wheeler to the big lorry, seen from the side. */
import { at, circle, dim, flip, g, line, lit, path, rect, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import { apple } from './bodies/food.ts'
import { star } from './bodies/marks.ts'
import { crease, flat, gloss } from './bodies/shade.ts'
import type { Icons } from './icon.ts'

const wheel = (x: number, radius = 13) =>
  at(
    x,
    34,
    circle(0, 0, radius, '#4c4257') + circle(0, 0, radius * 0.58, '#dcd3c6') + circle(0, 0, radius * 0.24, '#8d7f8f'),
  )

/** A driver's cabin that looks to the left; `nose` is how far its bonnet reaches. */
function cabin(x: number, top: number, colour: string, nose: number) {
  const floor = 32 - top
  const front = -42 - nose
  return at(
    x,
    top,
    g([
      path(`M0 8Q0 0 -8 0h-14q-7 0 -10 9l-5 15l${-nose} 5q-5 2 -5 9V${floor}H0Z`, flat(colour)),
      path('M-7 8h-14q-4 0 -6 6l-3 10h23Z', flat('#cdeef4')) + line('M-21 21l7 -10', C.white, 3.4, { opacity: 0.8 }),
      rect(front, floor - 18, 8, 9, C.gold, 3) + rect(front - 3, floor - 5, 14, 7, dim(colour, 0.4), 3),
      crease(`M-5 30h-5M-33 28V${floor - 2}`, colour, 3),
    ]),
  )
}
const bed = (x: number, width: number, top: number, colour: string) =>
  g([
    rect(x, top, width, 30 - top, flat(colour), 4),
    crease(
      `M${x + 4} ${top + (30 - top) / 2}h${width - 8}${repeat(3, i => `M${x + (width * (i + 1)) / 4} ${top + 2}V28`)}`,
      colour,
      2.4,
    ),
    line(`M${x + 1} ${top + 2}h${width - 2}`, lit(colour, 0.5), 4),
  ])
const load = (x: number, count: number, y: number) =>
  repeat(count, i => circle(x + i * 14, y - (i % 2) * 5, 10, [C.terra, C.leaf, C.gold][i % 3]))

/** A driver's seat in the open, one wheel in front. */
const threeWheeler = () => [
  load(12, 4, 4),
  bed(0, 58, 6, C.woodLit),
  path('M2 12V-8Q2 -14 -4 -14H-18Q-24 -14 -24 -8V-2H-14V12L-22 22H-44L-40 30H2Z', flat(C.jade)) +
    rect(-24, -4, 22, 7, C.door, 3),
  line('M-46 34L-38 -18L-28 -24', '#7f8ea3', 6) + line('M-28 -24H-22', C.ink, 7),
  circle(-43, -8, 7, C.gold),
  path('M-62 24Q-46 8 -30 24', 'none', { stroke: C.jade, strokeWidth: 7, strokeLinecap: 'round' }),
  wheel(-46, 12),
  wheel(38),
]
const farmTruck = () => [load(10, 4, -2), bed(0, 58, 0, C.woodLit), cabin(2, -28, C.sky, 6), wheel(-28), wheel(40)]
const coveredTruck = () => [
  path('M0 30V-20Q0 -40 16 -40H44Q60 -40 60 -20V30Z', flat('#e6d3a4')) +
    crease('M15 -38V8M30 -40V8M45 -38V8', '#e6d3a4', 3),
  bed(0, 60, 8, C.leafDim),
  cabin(2, -30, C.leaf, 8),
  wheel(-30),
  wheel(24),
  wheel(47),
]
const boxTruck = () => [
  rect(-2, -46, 64, 76, flat(C.white), 7) + rect(-2, 2, 64, 10, C.red) + apple(30, -19, 34),
  cabin(2, -32, C.red, 6),
  wheel(-28),
  wheel(22),
  wheel(46),
]
const festiveTruck = () => [
  rect(-2, -48, 64, 78, flat(C.gold), 7) +
    rect(-2, -48, 64, 12, C.red, 5) +
    rect(-2, 6, 64, 8, C.red) +
    star(30, -14, 19, C.red),
  cabin(2, -36, C.gold, 9),
  rect(-34, -43, 36, 8, C.red, 4),
  line('M-44 2H-8', C.red, 5),
  gloss('M-24 -28L-28 -18', 4),
  circle(-49, 12, 11, C.red) + circle(-49, 12, 4.4, C.gold),
  wheel(-30, 14),
  wheel(18, 14),
  wheel(46, 14),
]

const truck = (parts: () => string[]) => () => flip(parts().join(''))

export const TRUCKS: Icons = {
  'truck-1': ['三轮车', truck(threeWheeler)],
  'truck-2': ['小货车', truck(farmTruck)],
  'truck-3': ['篷布货车', truck(coveredTruck)],
  'truck-4': ['厢式货车', truck(boxTruck)],
  'truck-5': ['大红花货车', truck(festiveTruck)],
}
