/** Train station: clock tower, platform under a roof, and a signal. */
import type { Plan } from '../house/index.ts'
import { at, circle, foot, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import { boardPile, pole, pot, slab } from '../props/index.ts'
import { type Art, art } from './art.ts'
import { onL, onR } from './growth.ts'
import { ruined } from './ruin.ts'

/**
 * Hall and tower share this colour, so that they read as one building.
 */
const ROOF = '#3fa08e'

/** Signal with one arm up. */
const signal =
  foot(8) +
  pole(0, 0, 104, 6) +
  path('M2 -98L38 -108V-97L2 -87Z', C.red) +
  path('M26 -104.6L32 -106.3V-95.4L26 -93.6Z', C.white) +
  circle(0, -78, 6, C.gold) +
  circle(0, -108, 5, C.goldDim)

/**
 * The legs stand at the left, near and right corners of the seat, with (0, 0) as the near one.
 * Along the slanted ground they go up about half as far as they go across: 50 to 24, and 14 to 7.
 */
const bench = slab(0.7, 0.22, 4, C.woodLit, 12) + pole(-50, -24, 11, 3.6) + pole(0, 0, 11, 3.6) + pole(14, -7, 11, 3.6)
/**
 * Later pieces paint over earlier ones. The second case is raised by 24, enough to clear the top
 * of the large one, which is 20 high; the third stands on the ground in front.
 */
const luggage =
  foot(16, 7) +
  slab(0.34, 0.2, 20, '#c9744a') +
  at(-6, -24, slab(0.24, 0.16, 13, '#5f93b8')) +
  at(14, 4, slab(0.16, 0.14, 12, C.gold))

/**
 * Station and ruin are both made from this one object, so a change shows in both. The tower covers
 * x 1.45 to 2.35 of the hall, or about 0.36 to 0.64 of its left wall, which is why the hall has no
 * opening between 0.3 and 0.72. The clocks are on storey 1, the upper of two, as storeys count
 * from 0.
 */
const plan: Plan = {
  w: 4,
  l: 3,
  seed: 83,
  yard: 'stone',
  volumes: [
    {
      box: [0.3, 0.25, 3.5, 1.3],
      wall: 'brick',
      roofColor: ROOF,
      height: 68,
      curl: 8,
      open: [onL(0.1, 'window'), onL(0.3, 'arch'), onL(0.72, 'arch'), onL(0.92, 'window'), onR(0.5, 'arch')],
    },
    {
      box: [1.45, 0.35, 2.35, 1.42],
      wall: 'brick',
      roof: 'hip',
      peak: true,
      roofColor: ROOF,
      height: 72,
      storeys: 2,
      rise: 46,
      curl: 10,
      open: [onL(0.5, 'arch', { w: 34 }), onL(0.5, 'clock', { storey: 1 }), onR(0.5, 'clock', { storey: 1 })],
    },
    {
      box: [0.35, 1.75, 3.3, 2.35],
      height: 60,
      roofColor: '#e8c06a',
      rise: 16,
      curl: 4,
      inside: [
        [1.2, 2.1, bench],
        [2.1, 2.15, luggage],
        [3.0, 2.1, bench],
      ],
    },
  ],
  props: [
    [3.75, 1.9, signal],
    [3.7, 2.7, luggage],
    [0.35, 2.75, pot(1.2)],
    [2.0, 2.8, pot(1.1, C.gold, 8)],
  ],
}
export const station = (): Art => art(plan)
/**
 * The ruin starts from the same plan and adds a pile of boards in faded wood colours.
 */
export const stationRuin = (): Art => art(ruined(plan, [[3.6, 2.7, boardPile(3, 0.6, 0.4, ['#b59a7a', '#a08568'])]]))
