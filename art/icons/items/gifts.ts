/** Presents for friends, and for somebody more than a friend. */
import { at, circle, ellipse, g, line, path, sized } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { sign } from '../bodies/paper.ts'
import { flower } from '../bodies/plants.ts'
import { ball, crease, flat } from '../bodies/shade.ts'
import { plate } from '../bodies/vessels.ts'
import { raw } from '../emoji.ts'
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

const scarf = () => g([raw('scarf', 0, 0, 112, { hue: 12 }), line('M-50 34l8 4M-44 26l9 5', '#fff1d6', 4)])

const ring = () =>
  g([
    circle(0, 22, 36, 'none', { stroke: C.goldDim, strokeWidth: 16 }),
    circle(-1, 21, 36, 'none', { stroke: C.gold, strokeWidth: 10 }),
    raw('gem-stone', 0, -28, 66),
    raw('sparkles', 42, -46, 36),
  ])

/** A box that gives something on seven days; the label shows what. */
const week = (emblem: string) =>
  parcel() +
  at(-36, -34, circle(0, 0, 22, C.leafDim) + circle(0, -1, 19, flat(C.leaf)) + sign('7', 0, -1, 27, C.white)) +
  at(30, 28, circle(0, 2, 30, C.woodDim) + circle(0, 0, 29, C.paper) + emblem)

export const GIFTS: Icons = {
  'week-voucher': ['七日特惠', () => week(sized(0.4, MONEY.voucher[1]()))],
  'week-hurry': ['七日加速', () => week(raw('high-voltage', 0, 0, 46))],
  'week-materials': ['七日材料', () => week(sized(0.42, MATERIALS.nails[1]()))],
  flowers: ['鲜花', () => raw('bouquet', 0, 0, 114)],
  scarf: ['围巾', scarf],
  pastries: ['糕点', pastries],
  rose: ['玫瑰', () => raw('rose', 0, 0, 118)],
  ring: ['钻戒', ring],
}
