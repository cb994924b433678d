/** Large homes: of stone, of two storeys, over the water, and a new one. */

import { vegetableBed } from '../farm/patch.ts'
import type { Volume } from '../house/index.ts'
import { lit } from '../kit/index.ts'
import { yardTree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { barrel, flowers, lawn, logs, pond, pot, rowingBoat, table, well } from '../props/index.ts'
import type { Art } from './art.ts'
import { by, grown, type Level, onL, onR, upstairs } from './growth.ts'

/** Built of rock, with a tower. */
export function stoneHouse(level: Level): Art {
  // House and tower share this colour at every level, so the two roofs stay a pair.
  const colour = by(level, '#8d86a0', '#8580a8', '#7d7ab2', '#7676bd', '#6f72c8')
  // The tower begins at x 2.0, where the house ends, so the walls meet without a gap; the two
  // numbers have to change together. It gets its second storey at level 2, when its height falls
  // from 70 to 60, and its third at level 5. The two moon windows with storey: 2 belong to that
  // third floor, as storeys count from 0.
  return grown(level, {
    size: [3, 4],
    seed: 9,
    volumes: [
      {
        box: [0.3, 0.4, 2.0, 2.2],
        wall: 'rock',
        roofColor: colour,
        ridge: 'y',
        height: by(level, 62, 66, 70, 64, 66),
        storeys: by(level, 1, 1, 2, 2),
        crest: level === 5,
        chimney: [0.8, 0.8],
        open: [
          onL(0.5, 'arch'),
          onL(0.14, 'window', { w: 18 }),
          onL(0.86, 'window', { w: 18 }),
          onR(0.3, 'window'),
          onR(0.7, 'window'),
          ...upstairs(onL(0.3, 'window'), onL(0.7, 'window'), onR(0.5, 'window')),
        ],
      },
      {
        box: [2.0, 0.5, 2.8, 1.3],
        wall: 'rock',
        roof: 'hip',
        roofColor: colour,
        height: by(level, 70, 60, 64, 70, 76),
        storeys: by(level, 1, 2, 2, 2, 3),
        rise: 40,
        curl: 9,
        open: [
          onL(0.5, 'window'),
          onR(0.5, 'window'),
          ...upstairs(onL(0.5, 'moon'), onR(0.5, 'moon')),
          { ...onL(0.5, 'moon'), storey: 2 },
          { ...onR(0.5, 'moon'), storey: 2 },
        ],
      },
    ],
    things: [
      [1, 2.5, 2.1, logs()],
      [1, 1.6, 2.7, barrel()],
      [2, 0.6, 3.2, yardTree('pine', 2)],
      [3, 2.4, 3.0, well()],
      [4, 1.5, 3.5, pot(1.2)],
      [4, 1.85, 3.6, pot(1.1, C.gold, 8)],
    ],
  })
}

/** White, two storeys from the first day, with balconies over the fields. */
export function storeyHouse(level: Level): Art {
  // The roof turns a stronger orange with each level.
  const colour = by(level, '#e0895a', '#e5804f', '#ea7846', '#ef7040', '#f4693a')
  // Each opening is copied with storey set to 2, the third floor counting from 0. The house has
  // that floor at level 5 alone, although the openings are in the list at every level.
  const third = [onL(0.25, 'moon'), onL(0.75, 'moon'), onR(0.5, 'moon')].map(hole => ({ ...hole, storey: 2 }))
  // The box grows in both directions, up to 2.6 by 2.4. Beds, pots and tree all stand at y 2.55 or
  // more, so they stay in front of the wall on each level. The crest comes at level 4 here, one
  // level before the other houses in this street of large homes.
  return grown(level, {
    size: [3, 4],
    seed: 10,
    volumes: [
      {
        box: [0.35, 0.35, by(level, 2.2, 2.4, 2.6), by(level, 2.1, 2.2, 2.4)],
        storeys: by(level, 2, 2, 2, 2, 3),
        height: by(level, 60, 62, 64, 66, 62),
        tint: '#fff6e6',
        roofColor: colour,
        curl: by(level, 5, 6, 8, 9, 11),
        crest: level >= 4,
        open: [
          onL(0.5, 'door', { w: 32 }),
          onL(0.16, 'window'),
          onL(0.84, 'window'),
          onR(0.3, 'window'),
          onR(0.7, 'window'),
          ...upstairs(onL(0.5, 'balcony', { w: 96 }), onR(0.5, 'balcony', { w: 70 })),
          ...third,
        ],
      },
    ],
    things: [
      [1, 1.2, 3.75, vegetableBed(0.9, 0.9, 'cabbage')],
      [2, 2.75, 3.75, vegetableBed(0.9, 0.9, 'tomato')],
      [1, 2.7, 2.55, pot(1.1)],
      [3, 0.45, 2.85, yardTree('blossom', 6, 0.9)],
      [2, 1.7, 2.75, pot(1, C.gold, 9)],
      [4, 1.95, 2.8, pot(1, '#c9a4ea', 4)],
    ],
  })
}

/** On stilts over a pond: open the window and hear the water. */
export function riverHouse(level: Level): Art {
  const colour = by(level, '#6fb5c4', '#63b4cb', '#57b2d2', '#4bb0d8', '#3faee0')
  // This holds what the house and the small pavilion have in common. It is Partial because box and
  // height differ and are filled in by each of them.
  const house: Partial<Volume> = {
    z: 20,
    on: 'deck',
    roof: 'hip',
    roofColor: colour,
    wall: 'plank',
    tint: by(level, '#d9a878', '#e2b588', '#f0d0a4', '#f6dfba', '#fbe9cc'),
    curl: by(level, 7, 8, 9, 11, 13),
  }
  // In the pavilion, wall: undefined has to come after the spread, or the planks of the house
  // would return and close it round the table. It starts at y 2.6 while the house reaches 2.1 at
  // most, so a strip of at least 0.5 stays open between them. The house gets its second storey at
  // level 3, where its height falls from 66 to 58.
  return grown(level, {
    size: [3, 4],
    seed: 11,
    ground: [[1, 2.85, 3.85, pond(2.7, 2.2, by(level, 1, 2, 3, 4, 5))]],
    volumes: [
      {
        ...house,
        box: [0.4, 0.5, 2.2, by(level, 1.9, 2.0, 2.1)],
        storeys: by(level, 1, 1, 2),
        height: by(level, 60, 66, 58, 60, 64),
        crest: level === 5,
        open: [
          onL(0.5, 'balcony', { w: 92 }),
          onL(0.12, 'window', { w: 16 }),
          onL(0.88, 'window', { w: 16 }),
          onR(0.3, 'window'),
          onR(0.72, 'door', { color: C.wood }),
          ...upstairs(onL(0.25, 'moon'), onL(0.5, 'window'), onL(0.75, 'moon'), onR(0.5, 'window', { w: 44 })),
        ],
      },
      {
        since: 2,
        ...house,
        wall: undefined,
        box: [0.75, 2.6, 1.6, 3.35],
        height: 46,
        rise: 32,
        inside: [[1.3, 3.05, table(0.3, 0.3, 12)]],
      },
    ],
    things: [
      [1, 2.7, 1.6, pot(1.1)],
      [4, 2.25, 3.2, rowingBoat(0.9, C.red)],
      [3, 2.72, 0.9, yardTree('willow', 3, 0.8)],
    ],
  })
}

/**
 * One object for the panes of usual width. Openings that need another, such as 64, 70 or 80, bring
 * their own, so a change here leaves those as they are.
 */
const GLASSY = { w: 50 }

/** New and bright: much glass, a lawn, and still tiles on top. */
export function newHouse(level: Level): Art {
  // The front door is painted in this colour as well, so it changes with the roof.
  const colour = by(level, '#66b0a8', '#58b0aa', '#4ab0ac', '#3cb0ae', '#2eb0b0')
  // Both volumes spread this first and then add their own box, storeys and height, so a field
  // written there would win over one from here.
  const roofed: Partial<Volume> = { roof: 'hip', roofColor: colour, trim: lit(C.wood, 0.2) }
  // The wing begins at x 2.5, where the main house ends, and lies within its depth even at its
  // largest: 0.6 to 2.0 against 0.4 to 2.4. The main house gains a storey at level 2 and the wing
  // follows at level 3. The wide panes with storey: 2 are for the third floor, which the main
  // house has at level 5. Pots, trees and flowers stand at y 2.5 or more, in front of both.
  return grown(level, {
    size: [4, 4],
    seed: 12,
    ground: [
      [1, 3.85, 3.85, lawn(3.5, 1.1)],
      [3, 3.5, 3.6, pond(1.1, 0.7, 1)],
    ],
    volumes: [
      {
        ...roofed,
        box: [0.4, 0.4, 2.5, 2.4],
        storeys: by(level, 1, 2, 2, 2, 3),
        height: by(level, 76, 70, 70, 72, 66),
        tint: '#fffaf0',
        rise: by(level, 44, 46, 48, 50, 52),
        open: [
          onL(0.28, 'glass', GLASSY),
          onL(0.72, 'glass', GLASSY),
          onR(0.3, 'glass', GLASSY),
          onR(0.74, 'door', { color: colour }),
          ...upstairs(onL(0.3, 'glass', GLASSY), onL(0.72, 'balcony'), onR(0.5, 'glass', { w: 64 })),
          { ...onL(0.5, 'glass', { w: 80 }), storey: 2 },
          { ...onR(0.5, 'glass', { w: 70 }), storey: 2 },
        ],
      },
      {
        ...roofed,
        box: [2.5, 0.6, 3.6, by(level, 1.6, 1.8, 2.0)],
        storeys: by(level, 1, 1, 2, 2),
        height: 66,
        tint: '#ffe9c9',
        rise: 32,
        open: [
          onL(0.5, 'glass', GLASSY),
          onR(0.5, 'glass', GLASSY),
          ...upstairs(onL(0.5, 'balcony', { w: 50 }), onR(0.5, 'glass')),
        ],
      },
    ],
    things: [
      [1, 3.2, 2.5, pot(1.2)],
      [2, 0.7, 3.3, yardTree('round', 3)],
      [1, 2.0, 2.75, pot(1.1, C.gold, 8)],
      [3, 1.7, 3.4, yardTree('fruit', 4, 0.9, '#ffab3d')],
      [4, 2.3, 2.8, flowers(1.8, C.pink, 3)],
      [4, 2.7, 2.7, flowers(1.8, C.gold, 5)],
    ],
  })
}
