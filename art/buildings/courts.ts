/** Homes with wings round a yard. */
import { yardTree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { jar, pot, well } from '../props/index.ts'
import type { Art } from './art.ts'
import { by, type Growing, grown, type Level, onL, onR, roofFor, upstairs } from './growth.ts'
import { gateway, yardWall } from './walls.ts'

/** Two wings and a wall round a yard with a dog's worth of room. */
export function yardHouse(level: Level): Art {
  const colour = by(level, '#9aa86a', '#86ad70', '#6db07a', '#55b28a', C.jade)
  const roofed = { ...roofFor(level, colour), curl: by(level, 0, 5, 6, 8, 10) }
  const growing: Growing = {
    size: [3, 4],
    seed: 8,
    volumes: [
      {
        ...roofed,
        box: [0.3, 0.3, 2.7, 1.5],
        storeys: by(level, 1, 1, 1, 2),
        height: by(level, 58, 62, 68, 62, 64),
        crest: level === 5,
        trim: level === 5 ? C.door : C.wood,
        open: [
          onL(0.62, 'door'),
          onL(0.42, 'window'),
          onL(0.85, 'window'),
          onR(0.5, 'window', { w: 34 }),
          ...upstairs(onL(0.2, 'window'), onL(0.5, 'balcony'), onL(0.8, 'window'), onR(0.5, 'moon')),
        ],
      },
      {
        ...roofed,
        box: [0.3, 1.5, 1.2, by(level, 2.5, 2.8, 3.1)],
        ridge: 'y',
        height: 54,
        storeys: by(level, 1, 1, 1, 1, 2),
        rise: 28,
        open: [onL(0.5, 'window'), onR(0.3, 'door', { color: C.wood }), onR(0.75, 'window')],
      },
    ],
    things: [
      [1, 2.2, 2.4, well(0.95)],
      [3, 1.8, 3.0, yardTree('fruit', 5, 1, '#ffab3d')],
      [2, 2.75, 1.85, pot(1.1)],
      [1, 1.55, 2.2, jar()],
      ...yardWall([0.2, 3.72], [1.2, 3.72], 2),
      ...gateway([1.2, 3.72], 3, colour),
      ...yardWall([1.9, 3.72], [2.82, 3.72], 2),
      ...yardWall([2.82, 3.72], [2.82, 1.7], 2),
    ],
  }
  return grown(level, growing)
}

/** Four wings round a yard with a tree in it. */
export function courtyard(level: Level): Art {
  const colour = by(level, '#8b98b0', '#7d97b8', '#6c95c2', '#5b93cc', '#4a90d8')
  const trim = level >= 4 ? C.door : C.wood
  const roofed = { roofColor: colour, trim, curl: by(level, 6, 7, 8, 10, 12) }
  return grown(level, {
    size: [4, 4],
    seed: 13,
    volumes: [
      {
        ...roofed,
        box: [0.3, 0.3, 3.65, 1.4],
        storeys: by(level, 1, 1, 2),
        height: by(level, 64, 70, 62, 64, 68),
        crest: level === 5,
        open: [
          onL(0.55, 'door', { w: 34 }),
          onL(0.36, 'window'),
          onL(0.76, 'window'),
          onL(0.92, 'window'),
          onR(0.5, 'moon'),
          ...upstairs(...[0.14, 0.38, 0.62, 0.86].map(at => onL(at, 'moon')), onR(0.5, 'moon')),
        ],
      },
      {
        ...roofed,
        box: [0.3, 1.4, 1.15, 3.6],
        ridge: 'y',
        height: 58,
        rise: 30,
        open: [onL(0.5, 'moon'), onR(0.3, 'window'), onR(0.6, 'door', { color: C.wood }), onR(0.86, 'window')],
      },
      {
        since: 2,
        ...roofed,
        box: [2.9, 1.9, 3.65, 3.0],
        ridge: 'y',
        height: 52,
        rise: 26,
        open: [onL(0.5, 'moon'), onR(0.5, 'window', { w: 32 })],
      },
    ],
    things: [
      [1, 2.0, 2.3, yardTree('blossom', 5)],
      [3, 1.6, 3.0, well(0.9)],
      [1, 2.5, 3.1, pot(1.2)],
      ...yardWall([1.15, 3.7], [1.75, 3.7], 1),
      ...gateway([1.75, 3.7], 1, colour),
      ...yardWall([2.45, 3.7], [3.68, 3.7], 1),
    ],
  })
}
