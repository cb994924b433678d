/** Truck yard: garage, petrol pump, and a truck that has just come home. */
import type { Plan } from '../house/index.ts'
import { at, circle, dim, ellipse, foot, line, lit, onWall, path, rect, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, barrel, boardPile, crate, flag, sack, slab } from '../props/index.ts'
import { truck } from '../vehicles/index.ts'
import { type Art, art } from './art.ts'
import { onL, onR, upstairs } from './growth.ts'
import { ruined } from './ruin.ts'

const TYRE = '#57475a'
const ROOF = '#4f9fd0'
const SIGN = '#2f6f9c'

/** Worn tyres in a heap. */
const tyres =
  foot(18, 8) +
  repeat(3, i =>
    at(
      i === 1 ? 3 : 0,
      -i * 9,
      ellipse(0, 0, 17, 8.5, TYRE) + ellipse(0, -5, 17, 8.5, lit(TYRE, 0.2)) + ellipse(0, -5, 8, 4, dim(TYRE, 0.3)),
    ),
  )

/** Petrol pump with a round lamp. */
const pump =
  foot(14, 6) +
  slab(0.3, 0.26, 50, C.red) +
  at(0, 0, onWall(-22.5, -11.25, rect(4, -44, 14, 12, '#fff3d0', 2) + rect(6, -26, 10, 14, C.redDim, 2))) +
  at(
    -1,
    -66,
    circle(0, 0, 12, C.goldDim) + circle(-1, -1, 9.5, '#fff3d0') + line('M-4 3L1 -5L1 0H5L-1 6', C.red, 2.4),
  ) +
  path('M18 -34C32 -36 30 -12 22 -10', 'none', { stroke: C.ink, strokeWidth: 3 })

const plan: Plan = {
  w: 3,
  l: 3,
  seed: 81,
  yard: 'stone',
  volumes: [
    {
      box: [0.2, 0.2, 1.1, 1.35],
      roofColor: ROOF,
      ridge: 'y',
      height: 66,
      storeys: 2,
      curl: 8,
      open: [
        onL(0.5, 'door'),
        onR(0.5, 'window'),
        ...upstairs(onL(0.5, 'board', { sign: '货', color: SIGN }), onR(0.5, 'window', { w: 46 })),
      ],
    },
    {
      box: [1.15, 0.3, 2.75, 1.3],
      height: 76,
      roofColor: ROOF,
      rise: 34,
      wall: 'plank',
      curl: 7,
      inside: [
        [1.6, 0.75, crate(1.1, C.gold)],
        [2.45, 0.7, crate(1.1, C.red)],
        [2.05, 0.6, barrel(1.1)],
      ],
    },
  ],
  props: [
    [2.45, 2.85, truck('py', '#f2a23e')],
    [0.45, 1.85, crate(1.1, '#8ccf56')],
    [0.85, 1.95, crate(1.1, C.red)],
    [1.2, 1.7, sack()],
    [0.5, 2.65, pump],
    [1.1, 2.78, tyres],
    [2.86, 1.75, banner('货', SIGN)],
  ],
}
export const truckYard = (): Art => art(plan, [[0.65, 0.78, 160, flag('#ffb84d')]])

/** The old truck is still there: nobody drove it home. */
export const truckYardRuin = (): Art =>
  art(
    ruined(plan, [
      [2.45, 2.75, truck('py', '#b08f7c', null)],
      [0.7, 2.6, tyres],
      [1.1, 2.0, boardPile(2, 0.5, 0.4, ['#b59a7a', '#a08568'])],
    ]),
  )
