/** Presents for friends, and for somebody more than a friend. */
import { at, circle, dim, ellipse, g, line, lit, path, rect, repeat, sized, turned } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { clock, sparkles } from '../bodies/marks.ts'
import { sign } from '../bodies/paper.ts'
import { flower, leaf } from '../bodies/plants.ts'
import { ball, crease, flat } from '../bodies/shade.ts'
import { plate } from '../bodies/vessels.ts'
import { parcel } from '../functions/presents.ts'
import type { Icons } from '../icon.ts'
import { MATERIALS } from './materials.ts'
import { MONEY } from './money.ts'

/** Three kinds of pastry on a dish: a flower, a walnut biscuit, a green bean cake. */
const pastries = () =>
  plate(
    [
      at(0, -14, ellipse(0, 5, 22, 15, '#d97f8c') + flower(0, 0, 23, '#ffb7b5', C.red)),
      at(
        -26,
        14,
        ellipse(0, 5, 22, 15, '#c98440') +
          ellipse(0, 0, 22, 15, ball('#f2b964')) +
          crease('M-12 -2L0 2L-2 10M4 -8L2 2L14 4', '#f2b964', 2.6),
      ),
      at(
        26,
        14,
        path('M-20 -6L0 -15L20 -6V6L0 16L-20 6Z', '#8fae4e') +
          path('M-20 -6L0 -15L20 -6L0 4Z', flat('#cfe08a')) +
          circle(0, -6, 4.5, C.red),
      ),
    ].join(''),
  )

/** Knitted, and laid as around a neck. */
const scarf = () => {
  const end = (x: number, length: number, turn: number) =>
    at(
      x,
      -8,
      line(
        repeat(4, i => `M${i * 8 - 12} ${length}v11`),
        C.redDim,
        4.5,
      ) +
        rect(-17, 0, 34, length, flat(C.red), 4) +
        path(`M-17 ${length - 24}h34v7h-34ZM-17 ${length - 12}h34v6h-34Z`, C.paper),
      1,
      turn,
    )
  return g([
    end(16, 60, -14),
    path('M-48 -22C-48 -54 48 -54 48 -22C48 12 -48 12 -48 -22Z', flat(C.redDim)),
    path('M-28 -28C-24 -42 24 -42 28 -28C16 -18 -16 -18 -28 -28Z', dim(C.redDim, 0.45)),
    end(-12, 66, 12),
    path('M-48 -24C-40 -8 40 -8 48 -24C54 18 -54 18 -48 -24Z', flat(lit(C.red, 0.12))),
    crease('M-30 -8V4M-14 -4V9M2 -4V10M18 -5V9M33 -9V4', C.red, 3.4),
  ])
}

const ring = () =>
  g([
    circle(0, 22, 36, 'none', { stroke: C.goldDim, strokeWidth: 16 }),
    circle(-1, 21, 36, 'none', { stroke: C.gold, strokeWidth: 10 }),
    path('M-30 -38L-16 -56H16L30 -38L0 -4Z', flat(C.sky)),
    path('M-30 -38L-16 -56L-10 -38ZM10 -38L0 -56L-10 -38Z', lit(C.sky, 0.7)) +
      path('M30 -38L0 -4L10 -38Z', dim(C.sky, 0.25)),
    sparkles(42, -42, 36),
  ])

const rose = () =>
  g([
    line('M0 0Q4 30 -2 60', C.leafDim, 8) + leaf(2, 40, 42, -32) + leaf(0, 46, 36, 206, C.leafDim),
    path('M-34 -36C-40 0 -20 16 0 16S40 0 34 -36Q18 -26 0 -26T-34 -36Z', ball(C.red)),
    path('M-26 -44Q0 -64 26 -44Q24 -14 0 -10Q-24 -14 -26 -44Z', flat(dim(C.red, 0.16))),
    line('M-14 -38Q0 -50 14 -38Q12 -24 0 -24Q-6 -28 -2 -34', lit(C.red, 0.45), 5),
    path('M-34 -36C-42 0 -22 18 2 16C-8 0 -10 -14 -34 -36Z', flat(lit(C.red, 0.2))),
    path('M34 -36C42 0 22 18 -2 16C14 4 12 -16 34 -36Z', flat(C.red)),
  ])

/** What grows in front of the house, wrapped in paper. */
const bouquet = () =>
  turned(14, [
    leaf(-6, 0, 58, -142, C.leafDim) + leaf(6, 0, 58, -38, C.leafDim) + leaf(0, 0, 62, -90),
    path('M-38 -8H38L12 40H-12Z', flat(C.paper)) + path('M-38 -8L0 24L-12 40Z', dim(C.paper, 0.14)),
    flower(-26, -20, 24, C.pink) + flower(26, -20, 24, C.gold, C.terra) + flower(0, -38, 25, C.red),
    flower(0, -8, 23, C.white),
    path('M-12 36H12L20 60H-20Z', flat(C.paper)) + line('M-12 37H12', C.red, 9),
  ])

/** A box that gives something on seven days; the label shows what. */
const week = (emblem: string) =>
  parcel() +
  at(-36, -34, circle(0, 0, 22, C.leafDim) + circle(0, -1, 19, flat(C.leaf)) + sign('7', 0, -1, 27, C.white)) +
  at(30, 28, circle(0, 2, 30, C.woodDim) + circle(0, 0, 29, C.paper) + emblem)

export const GIFTS: Icons = {
  'week-voucher': ['七日特惠', () => week(sized(0.4, MONEY.voucher[1]()))],
  'week-hurry': ['七日加速', () => week(clock(0, 0, 22))],
  'week-materials': ['七日材料', () => week(sized(0.42, MATERIALS.nails[1]()))],
  flowers: ['鲜花', bouquet],
  scarf: ['围巾', scarf],
  pastries: ['糕点', pastries],
  rose: ['玫瑰', rose],
  ring: ['钻戒', ring],
}
