/** Yarn workshop: a spinning wheel, and skeins of all colours on a pole. */

import type { Part } from '../house/motion.ts'
import { aslant, at, circle, dim, foot, line, lit, path, repeat, turned } from '../kit/index.ts'
import { C } from '../palette.ts'
import { beam, pole } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, onL, onR, roofSign } from './growth.ts'

const VIOLET = '#8b84d6'
const DYES = ['#4f7fc4', C.red, C.gold, '#7cc26a', '#e58ab8', '#f4924a']

/** The wheel turns in the plane of the left wall. */
const spinningWheel = (radius: number): Part => ({
  name: 'spinning-wheel',
  svg: [
    circle(0, 0, radius, 'none', { stroke: C.woodDim, strokeWidth: 7 }),
    circle(0, 0, radius, 'none', { stroke: C.woodLit, strokeWidth: 3 }),
    repeat(8, i => turned(i * 45, line(`M0 0V${3 - radius}`, C.wood, 3))),
    circle(0, 0, 5.5, C.woodDim),
    circle(-1, -1, 3, C.gold),
  ].join(''),
  motion: { kind: 'turn', seconds: 5 },
  plane: 'left',
})

/** The bench that carries the wheel, with a spindle full of thread at its end. */
const bench = (axle: number) =>
  foot(34, 13) +
  beam([-34, -14], [40, 23], 7) +
  pole(-28, -8, 8, 4) +
  pole(34, 24, 8, 4) +
  beam([-9, -2], [0, -axle], 5) +
  beam([11, 8], [0, -axle], 5) +
  pole(38, 20, 26, 4) +
  path('M30 -4C30 -14 46 -14 46 -4C46 6 30 6 30 -4Z', C.red) +
  line('M31 -6C36 -3 41 -3 45 -6M31 -1C36 2 41 2 45 -1', lit(C.red, 0.5), 1.6)

/** One looped skein that hangs from a pole. */
function skein(x: number, y: number, colour: string) {
  const light = aslant(lit(colour, 0.35), colour, dim(colour, 0.25))
  const loop = 'M-8 0C-11 14 -10 30 -6 38C-3 42 3 42 6 38C10 30 11 14 8 0C4 -4 -4 -4 -8 0Z'
  return at(
    x,
    y,
    path(loop, light) +
      line('M-3 2C-5 14 -4 26 -2 36M3 2C5 14 4 26 2 36', dim(colour, 0.35), 1.5, { opacity: 0.7 }) +
      line('M-9 13C-4 16 4 16 9 13', C.white, 2.4, { opacity: 0.8 }),
  )
}

/** Skeins along +x, between two posts. */
function rack(count: number) {
  const length = count * 18 + 8
  const skeins = repeat(count, i => skein(13 + i * 18, (13 + i * 18) / 2 - 58, DYES[i % DYES.length]))
  return at(
    -length / 2,
    -length / 4,
    foot(10) +
      pole(0, 0, 66, 5) +
      skeins +
      pole(length, length / 2, 66, 5) +
      beam([-5, -66], [length + 5, length / 2 - 61], 5),
  )
}

export function yarnShop(level: Level): Art {
  const radius = by(level, 25, 28, 30, 32, 34)
  const house = body(level, {
    box: [0.2, 0.2, by(level, 1.55, 1.75), 1.0],
    colour: VIOLET,
    ...(level === 1 && { on: 'deck', z: 16 }),
    ground: [
      onL(0.5, 'door', { color: '#7a6cc0' }),
      onL(0.14, 'window', { w: 18 }),
      onL(0.86, 'window', { w: 18 }),
      onR(0.5, 'window'),
    ],
    upper: [
      onL(0.2, 'window'),
      onL(0.5, 'board', { sign: '线', color: '#6a5fb8' }),
      onL(0.8, 'window'),
      onR(0.5, 'moon'),
    ],
  })
  return grown(level, {
    size: [2, 2],
    seed: 55,
    volumes: [house],
    things: [
      [1, 0.55, 1.62, bench(radius + 12)],
      [1, 1.55, 1.45, rack(by(level, 3, 4, 4, 5, 5))],
      roofSign(house, '线', VIOLET),
    ],
    moving: [[1, 0.55, 1.62, radius + 12, spinningWheel(radius)]],
  })
}
