/** The animals of the livestock farm: they stand in its pen and graze, lie, peck or look round. */
import { type Art, art } from '../buildings/art.ts'
import { type Prop, sprite } from '../house/index.ts'
import { at, bumpy, circle, dim, ellipse, fade, foot, g, line, lit, path, points, repeat, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { drum, hoops, pond, tuft } from '../props/index.ts'
import { CALF, cow, FAWN, PIED } from './cows.ts'
import { bee, hive, honeyPot, skep } from './hives.ts'
import { asOne, type Living, swaying } from './living.ts'
import { PEN, straw } from './pen.ts'
import { bird, brooding, nest } from './poultry.ts'
import { BROWN, DARK_FACED, sheep, WHITE } from './sheep.ts'

type Placed = [x: number, y: number, animal: Living]

interface Herd {
  /** Nothing may cover them. */
  moving: [Placed, Placed, Placed]
  /** They cover each other as they stand. */
  still?: Placed[]
  things?: Prop[]
  ground?: Prop[]
}
function herd({ moving, still = [], things = [], ground }: Herd): Art {
  const green = [
    ...moving.map(([x, y, { rests }]): Prop => [x, y, rests]),
    ...still.map(([x, y, animal]): Prop => [x, y, asOne(animal)]),
    ...things.map(([x, y, svg]): Prop => [x, y, sprite(svg)]),
  ].sort((a, b) => a[0] + a[1] - b[0] - b[1])
  return art(
    { ...PEN, yard: 'none', volumes: [], ground, green },
    moving.map(each => swaying(...each)),
  )
}

const hens = (isReady: boolean): Art =>
  herd({
    moving: [
      [0.5, 1.42, bird('cream', { pecks: true, moment: 0.25 })],
      [0.72, 2.5, bird('red', { pecks: true, moment: 0.35, scale: 0.95 })],
      [1.22, 2.42, bird('chick', { pecks: true, moment: 0.25 })],
    ],
    still: [
      [1.25, 1.3, bird('barred', { side: -1 })],
      [1.62, 2.28, bird('rooster', { moment: 0.5, side: -1, scale: 1.08 })],
      [1.1, 2.62, bird('chick')],
    ],
    things: [
      [0.86, 1.94, isReady ? nest(3) : brooding('red')],
      [1.5, 1.62, nest(isReady ? 3 : 0)],
      [0.3, 2.05, brooding(isReady ? 'barred' : 'cream')],
    ],
  })

const can = (isFull: boolean) =>
  foot(9) +
  drum(9, 18, '#dfe6ea', 7) +
  at(0, -18, drum(5, 5, '#c5d0d8', 7, isFull ? C.white : '#8f8aa0')) +
  (isFull ? ellipse(0, -23, 5.4, 2.6, C.white) : '')
function cattle(isReady: boolean): Art {
  const size = isReady ? 0.66 : 0.6
  const cans = points('1.52 1.62, 1.52 1.85, 1.52 2.08').slice(0, isReady ? 3 : 2)
  return herd({
    moving: [
      [1.2, 1.25, cow(FAWN, 'looks', size)],
      [1.08, 2.35, isReady ? cow(PIED, 'grazes', size) : cow(CALF, 'grazes', size * 0.78)],
      [0.46, 1.58, cow(PIED, 'lies', size)],
    ],
    still: isReady ? [[0.5, 2.4, cow(CALF, 'looks', size * 0.58)]] : [],
    things: cans.map(([x, y]) => [x, y, can(isReady)]),
    ground: [[0.46, 1.64, straw(40, 3)]],
  })
}

const bale = foot(12) + path(bumpy(0, -9, 14, 10, 9), '#fffaf2') + line('M-12 -9Q0 -3 12 -9', C.red, 2.6)
function flock(isReady: boolean): Art {
  const scale = isReady ? 0.5 : 0.47
  const grown = { isThick: isReady, scale }
  return herd({
    moving: [
      [1.25, 1.2, sheep({ ...grown, breed: DARK_FACED, pose: 'looks', seed: 2 })],
      [1.2, 2.42, sheep({ ...grown, breed: WHITE, pose: 'grazes', seed: 6 })],
      [0.5, 2.3, sheep({ breed: WHITE, pose: 'looks', isThick: false, scale: scale * 0.66, seed: 5 })],
    ],
    still: [
      [0.42, 1.58, sheep({ ...grown, breed: WHITE, pose: 'lies', seed: 3 })],
      [1.12, 1.85, sheep({ ...grown, breed: BROWN, pose: 'grazes', scale: scale * 0.94, seed: 4 })],
    ],
    things: isReady ? [[1.52, 1.72, bale]] : [],
    ground: [[0.42, 1.64, straw(32, 8)]],
  })
}

const CARP = ['#f28a4a', '#f2b04a', '#fff0e0', '#ef6f5a']
/** Seen from above; `side` -1 swims to the lower left. */
function fish(scale: number, colour: string, side = 1) {
  const fins = 'M-13 0L-25 -7Q-20 0 -24 7ZM-2 -6L-8 -12L-9 -5ZM-2 6L-8 12L-9 5Z'
  const spot = colour === CARP[2] ? CARP[0] : '#fff3e0'
  const drawn = [
    path(fins, lit(colour, 0.45)),
    path('M-15 0C-8 -8 6 -7 13 0C6 7 -8 8 -15 0Z', fade(lit(colour, 0.3), dim(colour, 0.12))),
    ellipse(-4, -1, 4.6, 3, spot, { opacity: 0.9 }),
    circle(8, 2, 1.4, C.ink),
    circle(8, -2.6, 1.4, C.ink),
  ]
  return sized(scale, g(drawn, { transform: `scale(${side} 1) skewY(20)` }))
}
const leaping =
  path('M-16 4C-14 -12 0 -22 14 -18C10 -14 12 -10 16 -8C8 -8 -4 -4 -8 8Z', CARP[0]) +
  path('M14 -18L24 -24L20 -14L27 -8L16 -8Z', dim(CARP[0], 0.1)) +
  circle(-10, 1, 1.8, C.ink) +
  line('M-24 12q6 -6 12 0t12 0t12 0', C.white, 2.6)
const catchOfTheDay =
  foot(14, 6) +
  drum(11, 12, '#d9a860', 14, '#8f6a4c') +
  hoops(12, [6], C.wood) +
  at(-3, -14, fish(0.6, CARP[0])) +
  at(4, -17, fish(0.6, CARP[2]))

function carp(isReady: boolean): Art {
  const swimming = points('.7 1.5, 1.2 1.25, .7 2.3, 1.5 1.7, 1.15 2.5').map(([x, y], i): Placed => {
    const moves = sprite(fish((isReady ? 1 : 0.8) - (i % 2) * 0.13, CARP[i % CARP.length], i % 3 === 1 ? -1 : 1))
    return [x, y, { rests: '', moves, joint: [0, 0], degrees: 7, seconds: 2 }]
  })
  const [first, second, third, ...others] = swimming
  return herd({
    moving: [first, second, third],
    still: isReady ? others : others.slice(1),
    things: isReady
      ? [
          [1.05, 1.95, leaping],
          [1.82, 2.78, catchOfTheDay],
        ]
      : [],
    ground: [[1.8, 2.72, pond(1.55, 1.75, 2)]],
  })
}

function bees(isReady: boolean): Art {
  const hives: Prop[] = [
    [0.55, 1.4, hive(isReady, '#f2c14e')],
    [1.3, 1.4, skep(isReady)],
    [0.55, 2.2, hive(isReady, '#8fc3d6')],
    [1.3, 2.2, hive(isReady, '#f0a08c')],
  ]
  const flowers = points('.95 1.85, 1.75 1.8, .9 2.65').map(([x, y], i): Prop => {
    const colour = [C.pink, C.gold, '#c9a4ea'][i]
    return [x, y, tuft(0.8, C.leaf) + repeat(3, k => circle(-6 + k * 6, -10 - (k % 2) * 4, 3, colour))]
  })
  const pots = points('1.72 2.3, 1.72 2.6, 1.45 2.72').map(([x, y]): Prop => [x, y, honeyPot])
  const props = [...hives, ...flowers, ...(isReady ? pots : [])]
  return art({ ...PEN, yard: 'none', volumes: [], props }, [
    [0.6, 1.5, 56, { name: 'bee', svg: bee, motion: { kind: 'bob', seconds: 1.1, pixels: 5 } }],
    [1.45, 1.7, 50, { name: 'bee', svg: bee, motion: { kind: 'bob', seconds: 1.3, pixels: 6 } }],
    [1, 2.3, 52, { name: 'bee', svg: bee, motion: { kind: 'bob', seconds: 1.2, pixels: 4 } }],
  ])
}

/** By their goods, at work or ready. */
export const HERDS: Record<string, (isReady: boolean) => Art> = {
  eggs: hens,
  milk: cattle,
  honey: bees,
  fishes: carp,
  fleece: flock,
}
