/** The yellow village dog: curled tail, white muzzle, red collar. */
import { circle, dim, ellipse, line, path, points } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Clip } from '../people/motion.ts'
import { sway, wave } from '../people/motions/keys.ts'
import type { View } from '../people/parts.ts'
import { type Animal, type BodyPart, DARK, fur, HIPS, leg } from './animal.ts'
import { FOUR_LEGS, keysOf, walking } from './gait.ts'

const WHITE = '#fff3dc'

const paw = (name: string, x: number, y: number, color: string): BodyPart => ({
  name,
  on: 'hips',
  joint: [x, y - 14],
  drawing: leg(x, y, 14, 5.6, 4.6, color) + ellipse(x + 0.4, y - 0.6, 4.4, 2.5, WHITE),
  from: y - 13,
})

const TAIL = 'M-19 -25C-30 -27 -36 -40 -28 -47C-20 -52 -12 -45 -17 -40C-22 -37 -20 -32 -14 -30Z'
const COLLAR = 'M7 -25.5C14 -20 26 -19.6 33 -26'

function faceParts(c: string) {
  const ears =
    path('M4 -44L2 -62C8 -61 13 -56 15 -51ZM25 -51C28 -57 32 -60 38 -60L35 -42Z', dim(c, 0.2)) +
    path('M6 -48L5 -57C8 -56 11 -53 12 -50ZM29 -51C31 -55 33 -57 36 -57L34 -46Z', '#f4b7a0')
  const skull = path('M1 -40C1 -54 11 -57 20 -56C31 -56 39 -51 38 -39C38 -28 30 -22 21 -22C10 -22 1 -28 1 -40Z', fur(c))
  const muzzle = path(
    'M11 -34C12 -41 18 -42 23 -42C30 -42 35 -39 35 -33C35 -26 29 -22.6 23 -22.6C16 -22.6 11 -27 11 -34Z',
    WHITE,
  )
  const eyes =
    ellipse(14, -42, 2.9, 3.9, DARK) +
    ellipse(30, -42.4, 2.6, 3.7, DARK) +
    circle(13.2, -43.6, 1.1, '#fff') +
    circle(29.4, -44, 1, '#fff') +
    ellipse(11, -49, 2.6, 1.4, WHITE) +
    ellipse(31, -49.4, 2.4, 1.4, WHITE)
  const snout =
    ellipse(24.4, -37, 3.7, 2.6, DARK) +
    line('M24 -34.6C23 -31 19 -31 18 -33M24 -34.6C25 -31 29 -31 30 -33', C.ink, 1.6) +
    path('M21.6 -31C22 -25 27 -25 27.4 -31C25 -29.8 23 -29.8 21.6 -31Z', '#ff8c88')
  return ears + skull + muzzle + eyes + snout + line(COLLAR, C.red, 3.4) + circle(21, -19, 2.8, C.gold)
}

const front = (c: string): BodyPart[] => [
  HIPS,
  {
    name: 'tail',
    on: 'body',
    joint: [-17, -28],
    drawing: path(TAIL, fur(c)) + path('M-30 -45C-25 -50 -16 -46 -18 -41C-21 -43 -26 -42 -30 -45Z', WHITE),
  },
  paw('hindFar', -12, -4, dim(c, 0.28)),
  paw('foreFar', 11, -1, dim(c, 0.28)),
  {
    name: 'body',
    on: 'hips',
    joint: [-10, -14],
    drawing:
      path('M-23 -24C-23 -35 -8 -36 4 -34C16 -33 22 -26 20 -17C18 -8 -6 -9 -15 -12C-21 -14 -23 -18 -23 -24Z', fur(c)) +
      path('M-14 -12C-6 -8 10 -7 17 -12C12 -17 -8 -18 -14 -12Z', WHITE),
  },
  paw('hindNear', -16, 0, c),
  paw('foreNear', 7, 3, c),
  { name: 'head', on: 'body', joint: [14, -27], drawing: faceParts(c) },
]

const back = (c: string): BodyPart[] => [
  HIPS,
  {
    name: 'head',
    on: 'body',
    joint: [14, -32],
    drawing:
      path('M5 -48L4 -66C10 -65 15 -60 17 -55ZM26 -55C29 -61 33 -64 39 -64L37 -46Z', c) +
      path('M3 -44C3 -58 13 -61 21 -61C31 -61 39 -55 38 -43C37 -32 29 -27 20 -27C10 -27 3 -33 3 -44Z', fur(c)) +
      ellipse(38, -39, 4, 5, WHITE) +
      line('M8 -30C15 -25 26 -25 33 -30', C.red, 3.4),
  },
  paw('foreFar', 4, -8, dim(c, 0.28)),
  paw('hindFar', -18, -3, dim(c, 0.28)),
  paw('foreNear', 14, -4, c),
  {
    name: 'body',
    on: 'hips',
    joint: [-10, -14],
    drawing:
      path('M-25 -20C-26 -35 -12 -38 2 -38C16 -38 24 -33 21 -22C19 -12 8 -9 -3 -8C-16 -7 -24 -10 -25 -20Z', fur(c)) +
      path('M-22 -14C-20 -22 -12 -22 -9 -14C-10 -8 -20 -8 -22 -14Z', WHITE),
  },
  paw('hindNear', -7, 3, c),
  {
    name: 'tail',
    on: 'body',
    joint: [-14, -28],
    drawing:
      path('M-19 -24C-30 -30 -30 -46 -20 -49C-10 -51 -6 -42 -12 -39C-17 -38 -16 -33 -10 -28Z', fur(c)) +
      path('M-24 -46C-18 -52 -8 -47 -11 -41C-14 -43 -20 -42 -24 -46Z', WHITE),
  },
]

const GAIT = { travel: 30, seconds: 0.5, lift: 4, leg: 14, legs: FOUR_LEGS }
const clips = (view: View): Record<string, Clip> => ({
  walk: walking(view, GAIT, {
    tail: { turn: keysOf(moment => 9 * wave(moment, 2)) },
    head: { turn: keysOf(moment => 2 * wave(moment + 0.2)), y: keysOf(moment => 0.8 * wave(moment + 0.15, 2)) },
  }),
  idle: {
    seconds: 1.6,
    ease: 'smooth',
    tracks: {
      tail: {
        turn: points('0 -12, 0.125 12, 0.25 -12, 0.375 12, 0.5 -12, 0.625 12, 0.75 -12, 0.875 12'),
      },
      head: { turn: sway(0, 2.4) },
      body: { stretch: sway(1.012, 0.012) },
    },
  },
})

export const dogOf = (c: string): Animal => ({
  slug: 'gou',
  gait: GAIT,
  name: '大黄狗',
  size: 2.1,
  shadow: 26,
  parts: { front: front(c), back: back(c) },
  clips: { front: clips('front'), back: clips('back') },
})
export const dog = dogOf('#eeb057')
