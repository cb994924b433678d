/** Museum of old things. */
import { across, at, circle, dim, ellipse, foot, line, path, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { drum, hoops, pot, slab } from '../props/index.ts'
import { type Art, art } from './art.ts'
import { onL, onR, upstairs } from './growth.ts'

/**
 * Draws a two-storey museum on a terrace, with oversized exhibits standing in front of it. The
 * vase and the kettle are layered from the ground up, each part shifted upwards by a negative y so
 * that it rests on the one below. museum then sets them out as props beside ordinary pots. The
 * vase is drawn anew for each call, while the kettle is one string made at load.
 */
const PORCELAIN = '#f3f6f5'
const BLUE = '#4f7fc4'

/** Blue and white vase on a pedestal. */
const vase = (scale: number) =>
  sized(
    scale,
    foot(18, 8) +
      slab(0.3, 0.3, 18, '#e3dacb') +
      at(
        0,
        -29,
        path(
          'M-9 0C-24 -12 -24 -34 -10 -44C-7 -48 -9 -54 -12 -58H12C9 -54 7 -48 10 -44C24 -34 24 -12 9 0C5 2.6 -5 2.6 -9 0Z',
          across('#ffffff', PORCELAIN, dim(PORCELAIN, 0.35), 0.45),
        ) +
          ellipse(0, -58, 12, 4, dim(BLUE, 0.2)) +
          line('M-18 -14C-9 -8 9 -8 18 -14M-10 -44C-4 -41 4 -41 10 -44', BLUE, 3) +
          path('M0 -20C-9 -20 -10 -32 0 -36C10 -32 9 -20 0 -20Z', BLUE) +
          circle(0, -27, 3, PORCELAIN),
      ),
  )

/** Bronze kettle with two ears. */
const bronze =
  foot(20, 9) +
  drum(18, 14, '#b98a4c') +
  hoops(18, [4, 10], C.gold) +
  at(0, -14, drum(15, 16, '#c99a5c', 20)) +
  line('M-20 -30C-26 -40 -14 -42 -12 -32M20 -30C26 -40 14 -42 12 -32', '#b98a4c', 5)

/**
 * The upper openings mirror each other about the sign at 0.5: 0.14 with 0.86 and 0.32 with 0.68.
 * The house ends at y 1.6, which leaves the front of the plot to the exhibits at 2.5 and the pots
 * at 2.85.
 */
export const museum = (): Art =>
  art({
    w: 3,
    l: 3,
    seed: 89,
    yard: 'stone',
    volumes: [
      {
        box: [0.4, 0.4, 2.55, 1.6],
        z: 14,
        on: 'terrace',
        storeys: 2,
        height: 60,
        roofColor: '#8a7fb0',
        trim: C.door,
        curl: 11,
        crest: true,
        open: [
          onL(0.5, 'arch', { color: C.door, w: 34 }),
          onL(0.2, 'window'),
          onL(0.8, 'window'),
          onR(0.5, 'moon'),
          ...upstairs(
            onL(0.14, 'moon'),
            onL(0.32, 'window'),
            onL(0.5, 'board', { sign: '馆', color: '#6a5f94' }),
            onL(0.68, 'window'),
            onL(0.86, 'moon'),
            onR(0.5, 'window', { w: 40 }),
          ),
        ],
      },
    ],
    props: [
      [0.55, 2.5, vase(1.2)],
      [2.55, 2.5, bronze],
      [1.0, 2.85, pot(1.1)],
      [2.1, 2.85, pot(1.1, C.gold, 8)],
    ],
  })
