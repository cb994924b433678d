/** What lies below the yard: terraces, a river with a bridge, and the village in the mist of the morning. */
import { whole } from '../buildings/art.ts'
import { drawBuilding } from '../buildings/index.ts'
import {
  at,
  blot,
  circle,
  ellipse,
  fade,
  g,
  gradAt,
  inLight,
  type Light,
  line,
  path,
  rect,
  repeat,
} from '../kit/index.ts'
import { terraces } from '../nature/distance.ts'
import { type Tree, tree } from '../nature/index.ts'
import { LEFT, RIGHT, WIDTH } from './camera.ts'
import type { Hour } from './hours.ts'
import { MIST } from './sky.ts'

/** Air lies before what is far; in the evening it is red. */
const AIR: Record<'fields' | 'village' | 'bank', Record<Hour, Light>> = {
  fields: {
    day: { haze: ['#fff6dc', 0.1] },
    evening: { tint: [0.92, 0.76, 0.78], haze: ['#f4b498', 0.28], saturation: 0.85 },
  },
  village: {
    day: { haze: ['#fff6dc', 0.2] },
    evening: { tint: [0.76, 0.66, 0.8], haze: ['#b07a9c', 0.16] },
  },
  bank: {
    day: { haze: ['#fff6dc', 0.05] },
    evening: { tint: [0.66, 0.62, 0.74], haze: ['#8a6488', 0.05] },
  },
}

const LEFT_HILL = `M${LEFT} 470C-180 440 -60 452 40 478C130 500 210 540 290 566C350 590 330 650 250 706C170 760 110 800 60 900H${LEFT}Z`
const RIGHT_HILL = `M${RIGHT} 450C900 440 760 462 660 496C590 520 520 548 476 566C430 600 500 680 600 730C680 770 720 800 740 900H${RIGHT}Z`
/** Young rice, flooded fields, and some that are ripe. */
const FIELDS = ['#a5d27a', '#cdece8', '#b5dc7c', '#9ccb77', '#c6e38a', '#f6e27e', '#a5d27a', '#b5dc7c', '#cdece8']

export function valley(hour: Hour) {
  const slope = { colours: FIELDS, edge: 3.2, dams: true }
  const meadows = `M${LEFT} 520C0 500 200 508 400 506C600 504 800 510 ${RIGHT} 500V900H${LEFT}Z`
  const land = [
    path(meadows, fade('#dcebb8', '#a9d271')),
    terraces({ ...slope, outline: RIGHT_HILL, area: [430, 478, 1060, 800], bulge: 34, steps: 11, seed: 'right' }),
    river(hour),
    terraces({ ...slope, outline: LEFT_HILL, area: [-300, 482, 350, 800], bulge: 30, steps: 12, seed: 'left' }),
    wayToVillage(),
  ]
  return inLight(AIR.fields[hour], land) + blot(375, 506, 900, 50, MIST[hour], 0.95)
}

function river(hour: Hour) {
  const bed =
    'M404 512C450 522 476 532 436 544C386 556 306 560 322 580C338 600 470 600 470 630C470 664 330 668 312 706C300 740 420 760 560 800H700C640 770 400 740 424 706C452 676 566 670 552 626C544 594 400 592 390 574C384 558 486 556 488 540C490 526 440 514 418 512Z'
  const waves =
    'M396 586C430 596 504 600 504 628M336 700C352 678 380 668 420 660M440 636h40M408 546h34M346 716h40M396 742h50'
  const [far, near] = hour === 'day' ? ['#eef8f0', '#93d3dc'] : ['#fff0c4', '#e7b0a4']
  const water = gradAt(
    [
      [0, far],
      [1, near],
    ],
    [0, 512],
    [0, 760],
  )
  return path(bed, water) + line(waves, '#ffffff', 3, { opacity: 0.75 })
}
function wayToVillage() {
  const way = 'M362 804C352 774 262 770 268 740C272 720 290 714 300 702'
  return line(way, '#d9c38e', 16, { opacity: 0.5 }) + line(way, '#f8e9c2', 12)
}

const house = (slug: string, level: number, x: number, y: number, size = 0.44) =>
  at(x, y, whole(drawBuilding(slug, level)), size)
const grown = (kind: Tree, seed: number, x: number, y: number, size: number) => at(x, y, tree(kind, seed), size)

export function village(hour: Hour) {
  const houses = [
    at(384, 690, stoneBridge()),
    grown('round', 3, -40, 640, 0.7),
    grown('blossom', 5, 30, 618, 0.62),
    grown('willow', 2, 150, 650, 0.66),
    grown('blossom', 2, 560, 640, 0.6),
    grown('round', 6, 505, 660, 0.5),
    house('tilehouse', 3, 96, 690),
    house('storeyhouse', 2, -60, 700),
    house('longhouse', 3, 600, 690),
    house('hut', 3, 500, 716, 0.36),
    grown('blossom', 9, 196, 722, 0.86),
    grown('round', 8, 16, 742, 0.8),
    grown('willow', 8, 556, 744, 0.8),
    grown('blossom', 8, -150, 740, 1),
    house('courtyard', 2, 130, 780, 0.46),
    house('brickhouse', 3, 560, 790),
  ]
  return inLight(AIR.village[hour], houses) + smoke(110, 640) + lowMist(hour) + (hour === 'evening' ? lamps() : '')
}
/** Of stone, with one arch; (0, 0) is the middle of the way over it. */
export const stoneBridge = () =>
  g([
    path('M-92 12Q0 -46 92 12L92 24Q70 16 50 14A50 34 0 0 0 -50 14Q-70 16 -92 24Z', '#e6dccb'),
    line('M-92 10Q0 -48 92 10', '#c0b2a8', 5),
    line('M-92 0Q0 -62 92 0', '#c9bdb2', 3),
    line('M-78 -6V6M-50 -20V-8M-18 -30V-18M18 -30V-18M50 -20V-8M78 -6V6', '#c9bdb2', 4),
  ])
function smoke(x: number, y: number) {
  const plume =
    'M-5 0C-16 -26 10 -40 -4 -68C-18 -96 16 -112 4 -146C-2 -166 14 -178 26 -190C20 -170 30 -156 28 -140C26 -112 10 -100 22 -70C32 -42 8 -28 7 0Z'
  const thinning = gradAt(
    [
      [0, '#ffffff', 0.7],
      [0.6, '#ffffff', 0.45],
      [1, '#ffffff', 0],
    ],
    [0, 0],
    [0, -190],
  )
  return at(x, y, path(plume, thinning), 0.8)
}
/** It lies in the valley, so that the wall before it stands clear. */
function lowMist(hour: Hour) {
  const [colour, opacity] = hour === 'day' ? (['#fbf6dc', 0.66] as const) : (['#e8a89c', 0.42] as const)
  const rising = gradAt(
    [
      [0, colour, 0],
      [1, colour, opacity],
    ],
    [0, 640],
    [0, 800],
  )
  return rect(LEFT, 640, WIDTH, 200, rising) + blot(375, 620, 330, 190, MIST[hour], 0.6)
}

const WINDOWS = [
  [34, 726],
  [92, 742],
  [204, 728],
  [232, 714],
  [20, 600],
  [44, 612],
  [160, 690],
  [474, 690],
  [500, 684],
  [566, 650],
  [586, 656],
  [584, 738],
  [-90, 690],
  [-40, 700],
  [640, 700],
]
const ON_BRIDGE = [334, 434]
function lamps() {
  const halo = (x: number, y: number, reach: number) => blot(x, y, reach, reach, '#ffc766', 0.8)
  const windows = WINDOWS.map(([x, y]) => halo(x, y, 24) + rect(x - 4, y - 4, 8, 8, '#fff0b0', 1.4))
  const lanterns = ON_BRIDGE.map(
    x =>
      halo(x, 648, 30) +
      ellipse(x, 648, 5, 6, '#fff0b0') +
      line(`M${x} 654V664`, '#8a6a70', 2) +
      blot(x + (x < 384 ? 16 : -16), 724, 9, 30, '#ffe3a0', 0.7),
  )
  return [...windows, ...lanterns].join('')
}

/** Below the gate the hill falls away, and steps lead down. */
export function bank(hour: Hour) {
  const edge = `M${LEFT} 800C-100 780 120 806 250 800C330 796 420 792 520 800C700 812 900 790 ${RIGHT} 800`
  const steps = [
    [330, 392, 800, 6],
    [318, 406, 812, 8],
    [304, 424, 827, 10],
    [286, 450, 846, 13],
  ]
  const tufts = repeat(
    8,
    i => `M${[258, 270, 282, 264, 446, 462, 476, 490][i]} ${816 + (i % 4) * 8}q2 -8 -2 -13m3 13q0 -8 5 -11`,
  )
  return inLight(AIR.bank[hour], [
    path(`${edge}V880H${LEFT}Z`, fade('#c4e58a', '#a3cf68')),
    line(edge, '#e6f6ac', 4, { opacity: 0.8 }) + line(tufts, '#86b95a', 2.6, { opacity: 0.7 }),
    path('M262 880C282 850 300 826 330 798H388C398 826 450 850 488 880Z', fade('#f8e8bf', '#efd6a0')),
    ...steps.map(
      ([left, right, y, height]) =>
        path(`M${left} ${y}H${right}L${right + 3} ${y + height}H${left - 3}Z`, '#cdb592') +
        line(`M${left} ${y}H${right}`, '#fffaf0', 3),
    ),
  ])
}

export const swallows = () =>
  g([swallow(330, 262, 0.62, -8), swallow(420, 330, 0.42, 14), swallow(268, 392, 0.34, -20)])
function swallow(x: number, y: number, size: number, turn: number) {
  const body =
    'M-2 2C-14 -10 -30 -14 -46 -10C-34 -6 -22 2 -12 10C-20 14 -30 22 -38 32C-24 26 -12 20 -3 13C6 15 14 12 20 6C16 2 12 0 8 0C12 -14 20 -26 32 -34C14 -30 2 -16 -2 2Z'
  const belly = path('M-6 11C2 13 10 11 15 7C8 6 0 7 -6 11Z', '#fff3e0')
  return at(x, y, path(body, '#3f4a6b') + belly + circle(15, 4, 2.6, '#d9745a'), size, turn)
}
