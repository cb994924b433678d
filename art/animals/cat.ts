/** The calico cat: patches, a long tail, and no hurry. */
import { circle, dim, ellipse, line, path, points, within } from '../kit/index.ts'
import type { Clip } from '../people/motion.ts'
import { sway, wave } from '../people/motions/keys.ts'
import type { View } from '../people/parts.ts'
import { type Animal, type BodyPart, DARK, fur, HIPS, leg } from './animal.ts'
import { FOUR_LEGS, keysOf, walking } from './gait.ts'

const WHITE = '#fff6e8'
const ORANGE = '#f0a04e'
const BLACK = '#5d4d5c'

const paw = (name: string, x: number, y: number, color: string): BodyPart => ({
  name,
  on: 'hips',
  joint: [x, y - 12],
  drawing: leg(x, y, 12, 4.8, 3.7, color),
  from: y - 11,
})

const patches = (outline: string, spots: [x: number, y: number, rx: number, ry: number, color: string][]) =>
  within(outline, spots.map(([x, y, rx, ry, color]) => ellipse(x, y, rx, ry, color)).join(''))

const TRUNK = 'M-20 -20C-21 -29 -8 -31 3 -29C14 -28 19 -23 17 -15C15 -7 -5 -8 -14 -10C-19 -12 -20 -15 -20 -20Z'
const SKULL = 'M2 -34C2 -46 11 -49 19 -48C28 -48 35 -44 35 -33C35 -24 27 -19 19 -19C9 -19 2 -24 2 -34Z'
const TRUNK_BACK = 'M-21 -17C-22 -30 -10 -32 2 -32C14 -32 20 -28 18 -19C16 -10 7 -8 -3 -7C-14 -6 -20 -9 -21 -17Z'
const SKULL_BACK = 'M3 -38C3 -50 12 -53 20 -52C29 -52 36 -48 35 -37C34 -28 27 -23 19 -23C10 -23 3 -28 3 -38Z'

const tail = (x: number, y: number): BodyPart => ({
  name: 'tail',
  on: 'body',
  joint: [x, y],
  drawing:
    line(`M${x} ${y}C${x - 14} ${y - 2} ${x - 16} ${y - 16} ${x - 8} ${y - 26}`, ORANGE, 7) +
    line(`M${x - 11.4} ${y - 20}L${x - 8} ${y - 26}`, BLACK, 7),
})

const face =
  path('M4 -38L3 -55C9 -54 14 -50 16 -46ZM23 -46C26 -51 30 -54 35 -55L34 -38Z', ORANGE) +
  path('M6 -43L6 -50C9 -49 11 -47 12 -45ZM26 -45C28 -48 30 -50 33 -50L32 -42Z', '#f8b9ac') +
  path(SKULL, fur(WHITE)) +
  patches(SKULL, [
    [4, -46, 13, 11, ORANGE],
    [34, -47, 12, 11, BLACK],
  ]) +
  ellipse(12, -35, 3, 3.9, DARK) +
  ellipse(27, -35.4, 2.7, 3.7, DARK) +
  circle(11.2, -36.6, 1.1, '#fff') +
  circle(26.4, -37, 1, '#fff') +
  path('M18 -30.6H23L20.6 -28Z', '#f08a84') +
  line('M20.6 -28C20 -25.4 17 -25.6 16 -27M20.6 -28C21.4 -25.4 24.4 -25.6 25.4 -27', '#5b3a3a', 1.5) +
  ellipse(8, -28, 3, 1.9, '#ff9d8a', { opacity: 0.5 }) +
  ellipse(31, -28.4, 2.6, 1.8, '#ff9d8a', { opacity: 0.5 })

const front: BodyPart[] = [
  HIPS,
  tail(-16, -22),
  paw('hindFar', -10, -3, dim(WHITE, 0.24)),
  paw('foreFar', 10, -1, dim(ORANGE, 0.24)),
  {
    name: 'body',
    on: 'hips',
    joint: [-8, -12],
    drawing:
      path(TRUNK, fur(WHITE)) +
      patches(TRUNK, [
        [-12, -28, 13, 9, ORANGE],
        [10, -27, 9, 7, BLACK],
      ]),
  },
  paw('hindNear', -14, 0, ORANGE),
  paw('foreNear', 6, 2, WHITE),
  { name: 'head', on: 'body', joint: [12, -23], drawing: face },
]
const back: BodyPart[] = [
  HIPS,
  {
    name: 'head',
    on: 'body',
    joint: [13, -27],
    drawing:
      path('M5 -42L4 -59C10 -58 15 -54 17 -50ZM24 -50C27 -55 31 -58 36 -59L35 -42Z', ORANGE) +
      path(SKULL_BACK, fur(WHITE)) +
      patches(SKULL_BACK, [
        [8, -48, 13, 12, ORANGE],
        [32, -50, 12, 12, BLACK],
      ]),
  },
  paw('foreFar', 4, -7, dim(WHITE, 0.24)),
  paw('hindFar', -15, -3, dim(ORANGE, 0.24)),
  paw('foreNear', 12, -4, WHITE),
  {
    name: 'body',
    on: 'hips',
    joint: [-8, -12],
    drawing:
      path(TRUNK_BACK, fur(WHITE)) +
      patches(TRUNK_BACK, [
        [-14, -26, 12, 10, ORANGE],
        [10, -29, 11, 8, BLACK],
      ]),
  },
  paw('hindNear', -6, 2, WHITE),
  tail(-14, -22),
]

const GAIT = { travel: 26, seconds: 0.6, lift: 3, leg: 12, legs: FOUR_LEGS }
const clips = (view: View): Record<string, Clip> => ({
  walk: walking(view, GAIT, {
    tail: { turn: keysOf(moment => 8 * wave(moment)) },
    head: { y: keysOf(moment => 0.6 * wave(moment + 0.15, 2)) },
  }),
  idle: {
    seconds: 3.4,
    ease: 'smooth',
    tracks: {
      tail: {
        turn: points('0 -10, 0.3 14, 0.55 -4, 0.8 12'),
      },
      head: {
        turn: points('0 0, 0.4 0, 0.5 8, 0.7 8, 0.8 0'),
      },
      body: { stretch: sway(1.014, 0.014) },
    },
  },
})

export const cat: Animal = {
  slug: 'mao',
  gait: GAIT,
  name: '三花猫',
  size: 1.85,
  shadow: 22,
  parts: { front, back },
  clips: { front: clips('front'), back: clips('back') },
}
