/** The first homes of the villagers: hut, tiled house, brick house, row of three. */

import { vegetableBed } from '../farm/patch.ts'
import type { Volume } from '../house/index.ts'
import { C } from '../palette.ts'
import { barrel, chili, haystack, jar, laundry, logs, pot, stool, tuft } from '../props/index.ts'
import type { Art } from './art.ts'
import { by, grown, type Level, lookout, onL, onR, roofFor, roofSign, upstairs } from './growth.ts'

/**
 * The chili prop in gold serves as corn. It is made once when the module loads, and the hut and
 * the tiled house both hang this same value beside their red chili, so a change here shows on
 * both.
 */
const CORN = chili(1, C.gold, 4)

/** Mud and straw; it stays a hut, but a snug one. */
export function hut(level: Level): Art {
  // The volume gets a name because it is needed twice below: in the list of volumes, and by
  // roofSign, which must be given the same house that is drawn. Level 1 has no chimney, and the
  // crest and the door-coloured trim belong to level 5 alone.
  const house: Volume = {
    box: [0.35, 0.3, by(level, 1.45, 1.55, 1.7), by(level, 1.25, 1.35, 1.5)],
    wall: by(level, 'mud', 'mud', 'mud', 'plaster'),
    height: by(level, 50, 54, 58, 60, 62),
    roofKind: 'thatch',
    crest: level === 5,
    trim: level === 5 ? C.door : C.wood,
    roofColor: by(level, '#e3b85a', C.straw, C.straw, '#f7cf6a', '#ffd978'),
    rise: by(level, 40, 44, 50, 54, 58),
    chimney: level > 1 ? [0.65, 0.6] : undefined,
    open: [
      onL(0.62, 'door', { color: by(level, C.wood, C.wood, C.door) }),
      onL(0.2, 'window', { w: 20 }),
      onR(0.5, 'window'),
    ],
    hang: [
      [0.4, chili()],
      [0.86, CORN],
    ],
  }
  // The lean-to with since: 4 starts at y 1.45, a little inside the 1.5 that the last listed depth
  // of the house reaches, so the two overlap and no strip of ground shows between them. Whoever
  // changes one of these numbers has to check the other.
  return grown(level, {
    size: [2, 2],
    seed: 4,
    volumes: [
      house,
      {
        since: 4,
        box: [0.35, 1.45, 1.0, 1.86],
        height: 44,
        wall: 'plank',
        roofKind: 'thatch',
        roofColor: C.straw,
        rise: 18,
        open: [onL(0.5, 'window', { w: 18 })],
      },
    ],
    things: [
      [1, 1.82, 0.8, logs(0.7)],
      [2, 1.75, 1.75, jar(0.9)],
      [3, 1.45, 1.85, pot(1, C.pink)],
      [1, 1.86, 1.3, haystack(by(level, 0.7, 0.8))],
      [4, 1.2, 1.9, pot(0.9, C.gold, 8)],
      roofSign(house, '福', C.red, 0.92),
    ],
    green: [
      [0.2, 1.75, tuft(0.9)],
      [1.85, 0.35, tuft(0.8)],
    ],
  })
}

/** The cottage with blue tiles. */
export function tileHouse(level: Level): Art {
  // Both volumes take this one colour, so the roof of the wing changes together with the main
  // roof.
  const colour = by(level, '#86a6b8', '#74a3bd', C.slate, '#5a9fd0', '#4f9be0')
  // The main box gives way to the wing. Its front edge lies at 1.4 and 1.5 on the first two levels
  // and goes back to 1.2 on the third, just where the wing with since: 3 begins. Left at 1.5, it
  // would swallow the first 0.3 of the wing. On level 4 the second storey comes, the height falls
  // from 70 to 64, and the strings of chili and corn give way to an empty list.
  return grown(level, {
    size: [2, 2],
    seed: 5,
    volumes: [
      {
        box: [0.2, 0.2, 1.75, by(level, 1.4, 1.5, 1.2, 1.2, 1.2)],
        roofColor: colour,
        height: by(level, 60, 66, 70, 64, 66),
        storeys: by(level, 1, 1, 1, 2),
        curl: by(level, 5, 6, 7, 8, 11),
        crest: level === 5,
        trim: level === 5 ? C.door : C.wood,
        chimney: [0.55, 0.6],
        open: [
          onL(0.67, 'door'),
          onL(0.24, 'window'),
          onR(0.3, 'window'),
          onR(0.74, 'window'),
          ...upstairs(onL(0.25, 'window'), onL(0.75, 'window'), onR(0.5, 'window')),
        ],
        hang:
          level < 4
            ? [
                [0.44, chili()],
                [0.94, CORN],
              ]
            : [],
      },
      {
        since: 3,
        box: [0.2, 1.2, 0.95, 1.8],
        height: 52,
        ridge: 'y',
        roofColor: colour,
        rise: 22,
        open: [onL(0.5, 'window', { w: 20 }), onR(0.5, 'window', { w: 18 })],
      },
    ],
    things: [
      [1, 1.3, 1.84, pot(1, C.pink)],
      [2, 1.55, 1.86, pot(0.85, C.gold, 8)],
      [1, 1.9, 1.3, jar(0.8)],
      [3, 1.9, 0.8, jar(0.7, '#8d6a9a', C.gold)],
    ],
  })
}

/** Red brick, long side to the lane. */
export function brickHouse(level: Level): Art {
  const colour = by(level, '#a7848f', '#ab7d97', C.plum, '#bc72a8', '#c26aa9')
  // The ridge runs along y because the box is longer that way: 1.25 by 1.6 at first, 1.25 by 2.0
  // at the last listed depth. The door is therefore on the right wall, which is the long one.
  const house: Volume = {
    box: [0.25, 0.3, 1.5, by(level, 1.9, 2.1, 2.3)],
    wall: 'brick',
    ridge: 'y',
    roofColor: colour,
    height: by(level, 60, 64, 68, 62, 64),
    storeys: by(level, 1, 1, 1, 2),
    curl: by(level, 4, 5, 6, 8, 10),
    crest: level === 5,
    chimney: [0.7, 0.7],
    open: [
      onL(0.5, 'window', { w: 34 }),
      onR(0.25, 'window'),
      onR(0.52, 'door'),
      onR(0.8, 'window'),
      ...upstairs(onL(0.5, 'balcony', { w: 60 }), onR(0.22, 'window'), onR(0.5, 'window'), onR(0.8, 'window')),
    ],
  }
  // lookout is handed the very volume that stands beside it in the list, so it can follow the
  // house as that grows. The things keep clear of the deepest box: each stands beyond x 1.5 or
  // beyond y 2.3.
  return grown(level, {
    size: [2, 3],
    seed: 6,
    volumes: [house, lookout(house)],
    things: [
      [1, 1.8, 1.9, barrel(0.85)],
      [1, 0.6, 2.75, logs(0.9)],
      [2, 1.8, 0.7, pot(1, C.pink)],
      [3, 1.5, 2.75, laundry(0.9)],
      [4, 1.82, 2.4, pot(1.1, C.gold, 8)],
    ],
  })
}

/** Three families under one roof: three doors, three colours. */
export function longHouse(level: Level): Art {
  // The order matters: the index of a colour also sets the place of its door along the wall.
  const doors = [C.door, '#4f9a8a', '#d99a3c']
  // Each colour yields a door and a window 0.17 further on, in steps of 0.34: doors at 0.14, 0.48
  // and 0.82, windows at 0.31, 0.65 and 0.99. The last window would sit on the very end of the
  // wall, so slice keeps five of the six openings.
  const front = doors
    .flatMap((color, i) => [onR(0.14 + i * 0.34, 'door', { color, w: 22 }), onR(0.31 + i * 0.34, 'window', { w: 15 })])
    .slice(0, 5)
  // The result of roofFor is spread first, so the fields written out below win wherever both set
  // the same one.
  const house: Volume = {
    ...roofFor(level, '#d98a4a'),
    box: [0.2, 0.2, 1.3, 2.8],
    wall: by(level, 'mud', 'plaster'),
    ridge: 'y',
    height: by(level, 56, 60, 66, 60, 62),
    storeys: by(level, 1, 1, 1, 2),
    rise: by(level, 34, 36, 40),
    curl: by(level, 0, 4, 6, 7, 10),
    crest: level === 5,
    open: [
      onL(0.5, 'window', { w: 32 }),
      ...front,
      ...upstairs(onL(0.5, 'window', { w: 32 }), ...[0.16, 0.5, 0.84].map(at => onR(at, 'window', { w: 30 }))),
    ],
  }
  // The right wall is 2.6 long, so a door step of 0.34 comes to about 0.88. The three pots at y
  // 0.6, 1.5 and 2.4 are 0.9 apart and so give each family one; they have to move if the doors do.
  return grown(level, {
    size: [2, 3],
    seed: 7,
    volumes: [house, lookout(house)],
    things: [
      [1, 1.62, 2.4, pot(0.9, C.pink)],
      [3, 1.92, 0.95, vegetableBed(0.5, 0.75, 'cabbage')],
      [1, 1.62, 1.5, pot(0.9, '#8fd0c0', 5)],
      [1, 1.62, 0.6, pot(0.9, C.gold, 8)],
      [2, 1.85, 2.0, stool()],
      [4, 1.85, 2.0, laundry(0.85)],
      [4, 1.8, 2.75, jar(0.9)],
    ],
  })
}
