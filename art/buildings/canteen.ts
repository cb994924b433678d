/** Canteen: a wok as wide as a cart, and tables under parasols. */
import type { Prop } from '../house/index.ts'
import { across, at, dim, ellipse, foot, line, lit, path, repeat, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, chimneySmoke, diningSet, drum, steam, stool, table } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, lookout, onL, onR } from './growth.ts'

const ROOF = '#ea6a44'
const IRON = '#6a5a70'

/** Wok on a brick stove, with a ladle and a meal for everybody. */
function wok(scale: number) {
  const pan = across(lit(IRON, 0.45), IRON, dim(IRON, 0.3))
  const bits = [
    [-20, -41, C.red],
    [-6, -45, C.leafLit],
    [8, -40, C.gold],
    [20, -44, C.red],
    [-12, -37, C.gold],
    [3, -36, C.leaf],
    [16, -37, '#fffaf0'],
    [-26, -42, C.leafLit],
  ] as const
  return sized(
    scale,
    foot(40, 17) +
      drum(34, 26, C.brick) +
      path('M-16 9V-6C-16 -18 6 -17 6 -5V13Z', '#5b3038') +
      path('M-12 10C-14 2 -8 -2 -6 -9C-1 -4 2 4 1 12Z', '#ffb04a') +
      path('M-46 -42C-42 -18 -24 -12 0 -12C24 -12 42 -18 46 -42Z', pan) +
      ellipse(0, -42, 46, 17, lit(IRON, 0.3)) +
      ellipse(0, -41, 40, 13.6, '#f6d9a0') +
      bits.map(([x, y, colour]) => ellipse(x, y, 5, 3.4, colour)).join('') +
      line('M14 -44L52 -84', C.woodDim, 6) +
      line('M13 -45L51 -85', C.woodLit, 2.4) +
      path('M-46 -44q-9 -3 -8 5M46 -44q9 -3 8 5', 'none', { stroke: IRON, strokeWidth: 5 }),
  )
}

const chimney = (height: number) =>
  foot(20, 9) +
  drum(17, height, '#dd8262', 13, '#5b3a3a') +
  repeat(3, i => line(`M-15 ${-height * (0.3 + i * 0.25)}q15 7 30 0`, '#f0b08c', 3))

/** A long table with two benches, along +x. */
const seats = at(26, -13, table(0.6, 0.12, 7)) + table(0.6, 0.26, 14) + at(-26, 13, table(0.6, 0.12, 7))

const PARASOLS = [C.red, '#f2a23e', '#4fa6c9', '#69b35a']

/** At first one eats under a roof without walls. */
const TABLES: Prop[] = [
  [1.0, 0.7, seats],
  [1.8, 0.7, seats],
  [1.0, 1.35, seats],
  [1.8, 1.35, seats],
  [2.5, 1.35, stool()],
]

export function canteen(level: Level): Art {
  const hall = body(level, {
    box: [0.3, 0.3, 2.55, by(level, 1.6, 1.75)],
    colour: ROOF,
    ...(level === 1 && { inside: TABLES, roof: 'hip', wall: undefined }),
    height: by(level, 64, 66, 74, 64, 68),
    ground: [
      onL(0.5, 'shop', { w: 70, color: ROOF }),
      onL(0.13, 'window', { w: 28 }),
      onL(0.87, 'door'),
      onR(0.3, 'window'),
      onR(0.7, 'window'),
    ],
    upper: [
      onL(0.14, 'window'),
      onL(0.34, 'window'),
      onL(0.53, 'board', { sign: '食' }),
      onL(0.72, 'window'),
      onL(0.9, 'window'),
      onR(0.5, 'balcony'),
    ],
  })
  const stack = by(level, 120, 132, 150, 200, 214)
  return grown(level, {
    size: [3, 4],
    seed: 73,
    volumes: [hall, lookout(hall)],
    things: [
      [1, 0.42, 2.1, chimney(stack)],
      [1, 1.2, 2.7, wok(by(level, 1, 1.06, 1.12, 1.2, 1.26))],
      [1, 2.45, 2.5, diningSet(PARASOLS[0])],
      [2, 2.4, 3.5, diningSet(PARASOLS[1])],
      [3, 1.35, 3.6, diningSet(PARASOLS[2])],
      [4, 0.5, 3.5, diningSet(PARASOLS[3])],
      [2, 2.88, 1.75, banner('食', '#d2522f')],
    ],
    moving: [
      [1, 0.42, 2.1, stack + 6, chimneySmoke()],
      [1, 1.2, 2.7, 62, steam()],
    ],
  })
}
