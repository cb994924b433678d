/** Storehouse: a barn that grows by silos and by a second roof. */
import type { Prop } from '../house/index.ts'
import { at, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, barrel, crate, sack, silo } from '../props/index.ts'
import { type Art, art } from './art.ts'
import { by, onL, onR, upstairs } from './growth.ts'

/**
 * Crates take these colours in turn and begin again after the fourth.
 */
const FRUIT = [C.red, '#ffb03d', '#8ccf56', '#f6d25a']
/**
 * Two crates make a row, and each further row sits 17 higher. With six, the last has i = 5: x is
 * 30 - 16 = 14, y is 15 - 34 = -19, and its colour is entry 5 % 4 = 1. Lower rows come first so
 * that upper ones paint over them. The counts in use, 2, 4 and 6, fill whole rows.
 */
const crates = (count: number) =>
  repeat(count, i => at((i % 2) * 30 - 16, (i % 2) * 15 - Math.floor(i / 2) * 17, crate(1, FRUIT[i % FRUIT.length])))

/** Three stages. */
export function storehouse(stage: number): Art {
  // The second silo is spread in from stage 2 on; the 0 in its list of sizes is a filler for stage
  // 1, where the silo is left out. At stage 3 the second storey arrives and the height falls from
  // 82 to 66.
  return art({
    w: 3,
    l: 2,
    seed: 35,
    yard: by(stage, 'earth', 'earth', 'stone'),
    volumes: [
      {
        box: [0.2, 0.2, 2.05, by(stage, 1.2, 1.3, 1.3)],
        wall: 'plank',
        roofColor: by(stage, '#c9805a', C.rust, '#d9583c'),
        roofKind: by(stage, 'shingle', 'shingle', 'tile'),
        height: by(stage, 70, 82, 66),
        storeys: by(stage, 1, 1, 2),
        crest: stage === 3,
        open: [
          onL(0.5, 'gate', { w: 54 }),
          onL(0.14, 'window', { w: 18 }),
          onL(0.87, 'window', { w: 18 }),
          onR(0.5, 'window'),
          ...upstairs(onL(0.5, 'gate', { w: 34 }), onL(0.16, 'window'), onL(0.84, 'window'), onR(0.5, 'window')),
        ],
      },
    ],
    props: [
      [2.5, 0.8, silo(by(stage, 0.9, 1.05, 1.2))],
      ...(stage > 1 ? [[2.62, 1.55, silo(by(stage, 0, 0.8, 1))] as Prop] : []),
      [0.75, 1.75, crates(by(stage, 2, 4, 6))],
      [1.35, 1.78, sack(1.05)],
      [1.6, 1.84, sack(0.95, '#f6e3bd')],
      [0.35, 1.55, barrel(0.9)],
      [2.15, 1.84, banner('仓', C.rust, 0.9)],
    ],
  })
}
