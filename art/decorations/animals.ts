/** Homes for small animals. */

import type { Part } from '../house/motion.ts'
import {
  at,
  circle,
  dim,
  each,
  ellipse,
  fade,
  foot,
  line,
  lit,
  mirrored,
  onWall,
  path,
  rect,
  repeat,
} from '../kit/index.ts'
import { C } from '../palette.ts'
import { pole, slab, table, tuft } from '../props/index.ts'
import { type Decorations, piece } from './piece.ts'

const HONEY = '#f2c14e'

/** White box hive with a little roof. */
const hive = (colour: string) =>
  foot(18, 8) +
  pole(-22, -11, 7, 4) +
  pole(0, 0, 7, 4) +
  pole(20, -10, 7, 4) +
  slab(0.34, 0.34, 24, colour, 6) +
  slab(0.34, 0.34, 15, lit(colour, 0.4), 31) +
  at(2, 2, slab(0.42, 0.42, 5, C.wood, 46)) +
  path('M-17 -13L-7 -8V-5L-17 -10Z', '#5b3a3a') +
  line('M-25 -27L0 -14.5L25 -27', dim(colour, 0.3), 1.6)

const bee: Part = {
  name: 'bee',
  svg:
    ellipse(-3, -5, 4, 5, '#ffffff', { opacity: 0.8, transform: 'rotate(-24)' }) +
    ellipse(0, 0, 6.4, 5, C.gold) +
    line('M-1.5 -4.4V4.4M2.5 -4V4', C.ink, 2.2) +
    circle(6, -0.6, 2.4, C.ink),
  motion: { kind: 'bob', seconds: 1.2, pixels: 5 },
}

const dove = (x: number, y: number, flip = 1) =>
  at(
    x,
    y,
    mirrored(
      flip,
      path('M-10 0C-9 7 5 7 8 -1C11 -1 12 -4 9 -6C7 -10 1 -9 1 -5C-2 -4 -8 -5 -14 -8C-14 -4 -12 -1 -10 0Z', C.white) +
        path('M-7 -2C-3 -6 3 -4 4 -1C1 3 -4 2 -7 -2Z', '#d9d3e4') +
        circle(6, -6, 1.2, C.ink) +
        path('M9.6 -6L13 -4.6L9.4 -4Z', '#f5983a'),
    ),
  )

/** Little house on a pole, with round doors. */
const dovecote =
  foot(10) +
  pole(0, 0, 58, 7) +
  at(17, -48, slab(0.46, 0.46, 4, C.wood)) +
  at(13, -52, slab(0.34, 0.34, 28, '#fff0d2')) +
  each('-8 -68, 2 -63', (x, y) => ellipse(x, y, 4, 5.4, '#5b3a3a')) +
  each('19 -63, 30 -68', (x, y) => ellipse(x, y, 4, 5.4, '#5b3a3a')) +
  path('M-22 -90L13 -122L48 -90L13 -72Z', C.terra) +
  path('M13 -122L48 -90L13 -72Z', dim(C.terra, 0.2)) +
  circle(13, -122, 4, C.gold) +
  dove(-20, -54, -1) +
  dove(44, -56) +
  dove(-22, 4)

const rabbit = (x: number, y: number, colour: string, scale = 1) =>
  at(
    x,
    y,
    ellipse(2, 1, 13, 5, C.shadow, { opacity: 0.2 }) +
      ellipse(0, -7, 11, 8.4, fade(lit(colour, 0.4), dim(colour, 0.12))) +
      circle(-11, -8, 3.6, C.white) +
      ellipse(7, -25, 2.8, 8, colour, { transform: 'rotate(-12 7 -25)' }) +
      ellipse(13, -24, 2.8, 8, dim(colour, 0.1), { transform: 'rotate(12 13 -24)' }) +
      circle(9, -14, 6.6, lit(colour, 0.2)) +
      circle(11.5, -15, 1.3, C.ink) +
      circle(15, -12.6, 1.3, '#ef8f8f'),
    scale,
  )
const hutch =
  foot(34, 14) +
  at(16, 2, slab(0.7, 0.5, 34, C.woodLit, 4)) +
  at(
    16,
    2,
    onWall(
      -52.5,
      -26.25,
      rect(5, -33, 42, 25, '#5b4450', 2) +
        repeat(7, i => line(`M${8 + i * 6} -33V-8`, '#e9e2da', 1.6)) +
        line('M5 -20H47', '#e9e2da', 1.6),
    ),
  ) +
  at(20, 6, slab(0.84, 0.64, 7, C.terra, 38)) +
  rabbit(-26, 14, C.white) +
  rabbit(14, 26, '#d9b08a', 0.85) +
  at(-2, 20, tuft(0.8, C.leaf))

const fish = (x: number, y: number, colour: string, flip = 1) =>
  at(
    x,
    y,
    mirrored(
      flip,
      path('M-7 0C-3 -6 5 -5 8 0C5 5 -3 6 -7 0L-13 -5V5Z', colour) +
        line('M0 -4V4', C.white, 2) +
        circle(5, -1, 1.1, C.ink),
    ),
  )
/** What one sees through the glass. */
const underWater =
  rect(2, -37, 50, 34, fade('#c5f1f4', '#5fc0d4')) +
  line('M10 -5Q7 -14 11 -22M14 -5Q18 -12 14 -18M44 -5Q48 -14 43 -24', C.leafDim, 3) +
  fish(20, -26, '#f5983a') +
  fish(36, -16, '#f2d04e', -1) +
  fish(30, -30, '#ef6f8f') +
  line('M6 -34L14 -34', '#ffffff', 2.4)
const aquarium =
  table(0.8, 0.5, 20, C.wood) +
  at(-2, -24, slab(0.72, 0.42, 40, '#8fd8e6') + onWall(-54, -27, underWater)) +
  at(0, -64, slab(0.76, 0.46, 4, C.woodDim))

export const ANIMALS: Decorations = {
  蜂箱: () =>
    piece(at(-20, -14, hive('#fff3d8')) + at(16, 6, hive(HONEY)), 1, 1, [
      [0.2, 0.6, 74, bee],
      [0.9, 0.45, 66, bee],
    ]),
  鸽子笼: () => piece(dovecote),
  兔子窝: () => piece(hutch),
  热带鱼缸: () => piece(aquarium),
}
