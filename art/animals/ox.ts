/** The old yellow ox: slow, broad, with a bell. */
import { circle, dim, ellipse, line, lit, path, points } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Clip } from '../people/motion.ts'
import { sway, wave } from '../people/motions/keys.ts'
import type { View } from '../people/parts.ts'
import { type Animal, type BodyPart, DARK, fur, HIPS, leg } from './animal.ts'
import { CATTLE_FACE, muzzle } from './cattle.ts'
import { FOUR_LEGS, keysOf, walking } from './gait.ts'

const COAT = '#d08a4c'
const MUZZLE = '#ffe0c0'
const HORN = '#f3e3c2'

const shoe = (x: number, y: number) =>
  path(`M${x - 6.2} ${y - 6}H${x + 6.2}L${x + 7.2} ${y - 0.6}Q${x} ${y + 2.6} ${x - 7.2} ${y - 0.6}Z`, '#6b4f55')
const hoof = (name: string, x: number, y: number, color: string): BodyPart => ({
  name,
  on: 'hips',
  joint: [x, y - 20],
  drawing: leg(x, y, 20, 8.6, 6, color) + shoe(x, y),
  from: y - 19,
})
const tail = (x: number, y: number): BodyPart => ({
  name: 'tail',
  on: 'body',
  joint: [x, y],
  drawing:
    line(`M${x} ${y}Q${x - 11} ${y + 4} ${x - 9} ${y + 24}`, dim(COAT, 0.12), 4) +
    path(
      `M${x - 12} ${y + 20}Q${x - 16} ${y + 34} ${x - 8} ${y + 37}Q${x - 3} ${y + 32} ${x - 6} ${y + 20}Z`,
      '#7b5347',
    ),
})

const head =
  path('M21 -62C10 -66 8 -80 16 -86C15 -78 20 -73 28 -71ZM51 -64C62 -68 64 -82 56 -88C57 -80 52 -75 45 -73Z', HORN) +
  path(
    'M20 -60C10 -64 4 -58 6 -52C11 -49 18 -50 22 -54ZM54 -60C64 -64 70 -58 68 -52C63 -49 56 -50 52 -54Z',
    dim(COAT, 0.12),
  ) +
  path(CATTLE_FACE, fur(COAT)) +
  muzzle(MUZZLE) +
  ellipse(28, -51, 3.4, 4.5, DARK) +
  ellipse(47, -51.4, 3.2, 4.4, DARK) +
  circle(27, -53, 1.3, '#fff') +
  circle(46, -53.4, 1.2, '#fff') +
  path('M29 -69Q32 -60 37 -62Q41 -58 46 -69Q38 -76 29 -69Z', lit(COAT, 0.35)) +
  line('M25 -24Q36 -8 48 -22', C.red, 4.4) +
  path('M32 -16H42L44 -7Q37 -4 30 -7Z', C.gold)

const front: BodyPart[] = [
  HIPS,
  tail(-40, -50),
  hoof('hindFar', -22, -5, dim(COAT, 0.28)),
  hoof('foreFar', 22, -2, dim(COAT, 0.28)),
  {
    name: 'body',
    on: 'hips',
    joint: [-20, -22],
    drawing:
      path(
        'M-44 -38C-46 -58 -28 -60 -10 -58C2 -66 20 -66 28 -54C36 -42 34 -26 22 -19C6 -12 -26 -13 -37 -19C-42 -23 -44 -30 -44 -38Z',
        fur(COAT),
      ) + path('M-30 -19C-10 -11 8 -12 20 -19C8 -24 -18 -25 -30 -19Z', lit(COAT, 0.4)),
  },
  hoof('hindNear', -31, 0, COAT),
  hoof('foreNear', 13, 4, COAT),
  { name: 'head', on: 'body', joint: [24, -46], drawing: head },
]
const back: BodyPart[] = [
  HIPS,
  {
    name: 'head',
    on: 'body',
    joint: [22, -56],
    drawing:
      path(
        'M21 -76C10 -80 8 -94 16 -100C15 -92 20 -87 28 -85ZM51 -78C62 -82 64 -96 56 -102C57 -94 52 -89 45 -87Z',
        HORN,
      ) +
      path(
        'M20 -74C10 -78 4 -72 6 -66C11 -63 18 -64 22 -68ZM54 -74C64 -78 70 -72 68 -66C63 -63 56 -64 52 -68Z',
        dim(COAT, 0.12),
      ) +
      path('M19 -72C20 -88 53 -89 55 -72C56 -56 50 -44 38 -43C26 -43 18 -56 19 -72Z', fur(COAT)),
  },
  hoof('foreFar', 8, -12, dim(COAT, 0.28)),
  hoof('hindFar', -32, -4, dim(COAT, 0.28)),
  hoof('foreNear', 21, -7, COAT),
  {
    name: 'body',
    on: 'hips',
    joint: [-20, -22],
    drawing:
      path(
        'M-45 -32C-48 -56 -30 -62 -12 -62C0 -70 22 -72 31 -60C38 -48 36 -32 24 -24C8 -15 -12 -11 -26 -12C-40 -13 -44 -20 -45 -32Z',
        fur(COAT),
      ) + line('M-20 -14Q-12 -34 -16 -58', dim(COAT, 0.3), 2, { opacity: 0.4 }),
  },
  hoof('hindNear', -15, 4, COAT),
  tail(-31, -52),
]

const GAIT = { travel: 44, seconds: 1.3, lift: 5, leg: 20, legs: FOUR_LEGS }
const clips = (view: View): Record<string, Clip> => ({
  walk: walking(view, GAIT, {
    tail: { turn: keysOf(moment => 8 * wave(moment)) },
    head: { turn: keysOf(moment => 2.4 * wave(moment + 0.1, 2)), y: keysOf(moment => 1.2 * wave(moment + 0.2, 2)) },
  }),
  idle: {
    seconds: 4,
    ease: 'smooth',
    tracks: {
      tail: {
        turn: points('0 0, 0.1 -26, 0.2 18, 0.3 -10, 0.4 0'),
      },
      head: {
        turn: sway(2, 2),
        y: points('0 0, 0.5 0, 0.56 1.6, 0.62 0, 0.68 1.6, 0.74 0'),
      },
      body: { stretch: sway(1.008, 0.008) },
    },
  },
  graze: {
    seconds: 3.6,
    ease: 'smooth',
    tracks: {
      tail: { turn: sway(0, 10) },
      head: {
        turn: points('0 22, 0.3 26, 0.4 21, 0.5 26, 0.6 21, 0.7 26'),
        y: points('0 17, 0.4 19, 0.5 17, 0.6 19'),
      },
    },
  },
})

export const ox: Animal = {
  slug: 'niu',
  gait: GAIT,
  name: '老黄牛',
  size: 2.1,
  shadow: 42,
  parts: { front, back },
  clips: { front: clips('front'), back: clips('back') },
}
