/** Small buildings for postcards and stamps, as ready pictures. */

import { whole } from '../../buildings/art.ts'
import { grainShop } from '../../buildings/grain.ts'
import { onL, onR } from '../../buildings/growth.ts'
import { building, type Prop } from '../../house/index.ts'
import { C } from '../../palette.ts'
import { barrel, chili, jar, kiln, logs, pot, rubble, tuft, weeds } from '../../props/index.ts'

/**
 * Two numbers for the place on the plot of 2 x 2, then the picture. In all four lists the first
 * number is above 1.75 or the second above 1.62, the limits in the cottage's box, so nothing
 * stands inside the walls.
 */
const WEEDS: Prop[] = [
  [0.3, 1.74, weeds(1.1, 2)],
  [0.62, 1.72, weeds(0.7, 9)],
  [1.82, 0.5, weeds(0.9, 5)],
  [1.84, 1.25, weeds(1.2, 3)],
  [1.72, 1.72, weeds(0.9, 6)],
  [1.4, 1.72, weeds(0.6, 7)],
]
const TUFTS: Prop[] = [
  [0.22, 1.68, tuft(0.8)],
  [1.8, 0.3, tuft(0.9)],
  [1.8, 1.1, tuft(0.6)],
]
const RUBBLE: Prop[] = [
  [1.0, 1.9, rubble(1.1)],
  [1.9, 0.85, rubble(0.7)],
]
/**
 * Built once when the module loads; all cottages that are not ruined share these same pictures.
 */
const LIFE: Prop[] = [
  [0.35, 1.82, pot(1, C.pink)],
  [0.62, 1.84, pot(0.85, C.gold, 8)],
  [1.72, 1.8, jar(0.9)],
  [1.92, 1.45, jar(0.7, '#8d6a9a', C.gold)],
  [1.92, 0.7, logs(0.7)],
]

/** The same cottage, before and after. */
export const cottage = (ruined: boolean, roofColor: string = C.terra) =>
  building({
    w: 2,
    l: 2,
    seed: 4,
    volumes: [
      {
        box: [0.2, 0.2, 1.75, 1.62],
        roofColor,
        ruin: ruined ? 1 : 0,
        chimney: [0.55, 0.75],
        open: [onL(0.67, 'door'), onL(0.24, 'window'), onR(0.28, 'window'), onR(0.72, 'window')],
        hang: ruined
          ? []
          : [
              [0.42, chili()],
              [0.94, chili(1, C.gold, 4)],
            ],
      },
    ],
    green: ruined ? WEEDS : TUFTS,
    props: ruined ? RUBBLE : LIFE,
  })

/**
 * Borrows the building of grainShop, so a change there also changes the sixth stamp.
 */
export const waterMill = () => whole(grainShop(2))

/**
 * Kiln and logs have a second number above 0.95 and the barrel a first above 1.5, so they stay
 * outside the shed.
 */
export const brickKiln = () =>
  building({
    w: 2,
    l: 2,
    seed: 53,
    volumes: [
      {
        box: [0.2, 0.2, 1.5, 0.95],
        wall: 'plank',
        roofKind: 'thatch',
        roofColor: C.straw,
        height: 62,
        open: [onL(0.3, 'gate', { w: 34 })],
      },
    ],
    props: [
      [1.36, 1.5, kiln(1.05)],
      [0.45, 1.6, logs(0.95)],
      [1.9, 0.7, barrel(0.8)],
    ],
  })
