/**
 * The delivery map: two pages that take turns, drawn as one land which begins again above them, so that they join
 * without a seam. Beside them, for wide screens, stretches the wild.
 */
import { inDepth, land, type Standing, things, trees } from '../buildings/destinations.ts'
import { grass, stone } from '../ground/index.ts'
import { sprite } from '../house/sprite.ts'
import { at, clip, curve, g, line, type Pt, path, points, repeat, rng } from '../kit/index.ts'
import { type Crop, field } from '../nature/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const [WIDTH, HEIGHT] = [750, 1200]
const LAND = 2 * HEIGHT
const WILD = 600

const ROWS = 42
const TILE = { width: (HEIGHT / ROWS) * 4, height: HEIGHT / ROWS }

/** The rows of one page, from `first` on. The renderer fails on some things that lie all outside a picture. */
export const meadow = (width: number, first = 0) =>
  repeat(ROWS + 2, number =>
    repeat(width / TILE.width + 1.5, column => {
      const row = first + number
      const seed = (row % (2 * ROWS)) * 31 + column * 7
      const chance = rng(seed).f()
      const kind = chance > 0.9 ? 2 : chance > 0.7 ? 1 : 0
      return at((column + (row % 2) / 2) * TILE.width, row * TILE.height, grass(seed, kind), TILE.width / 150)
    }),
  )

/** Where the screen puts the places of a page; on the upper page left and right change sides. */
const FEET = [1130, 905, 680, 455, 240]
/** The road leads through all ten, from the lower edge up. */
const STOPS = [0, 1].flatMap(lower =>
  FEET.map((y, i): Pt => [(i + lower) % 2 ? 195 : 555, y - 46 + lower * HEIGHT]).reverse(),
)
const again = [-LAND, 0, LAND]
const route = curve(
  again.flatMap(top => STOPS.map(([x, y]): Pt => [x, y + top])),
  false,
)
const road =
  line(route, C.grassDim, 64, { opacity: 0.8 }) +
  line(route, C.roadDim, 56) +
  line(route, C.road, 47) +
  line(route, '#fff0cc', 5, { strokeDasharray: '1 46', opacity: 0.8 })

/** From the mountain into the lake, under the road. */
const BROOK = 'M590 880C530 850 460 810 375 746S262 590 190 604'
const lake = land('lake', 4, [150, 600], 124, 52)
const water =
  line(BROOK, C.waterDim, 44) +
  lake +
  line(BROOK, C.water, 34) +
  line(BROOK, C.waterLit, 3, { strokeDasharray: '14 22' })
const planks = { strokeDasharray: '2.5 10', strokeLinecap: 'butt' }
const bridge = g([line(route, C.woodDim, 72), line(route, C.woodLit, 58), line(route, C.wood, 58, planks)], {
  clipPath: clip('M446 761L393 676L304 731L357 816Z'),
})

export const crops = (text: string): Standing[] =>
  text.split(', ').map((patch, seed) => {
    const [crop, x, y, scale] = patch.split(' ')
    return { y: Number(y), svg: at(Number(x), Number(y), field(3, 2, crop as Crop, 3, seed + 1), Number(scale)) }
  })

/** A mountain with snow on it, its foot on (x, y). */
export function mountain(x: number, y: number, scale: number, colour = '#8fa9b0'): Standing {
  const body =
    path('M-120 0Q-96 -52 -70 -70L-24 -142Q-10 -160 6 -142L52 -84Q96 -52 118 0Q0 26 -120 0Z', colour) +
    path('M6 -142L52 -84Q96 -52 118 0Q60 14 22 14Q44 -60 -2 -150Z', '#6f8a99') +
    path('M-24 -142Q-10 -160 6 -142L30 -110L14 -100L2 -112L-12 -96L-26 -108L-44 -110Z', C.white) +
    path('M-120 0Q-96 -40 -72 -34T-30 -18T22 -22T74 -22T118 0Q0 30 -120 0Z', C.leafDim, { opacity: 0.9 })
  return { y, svg: at(x, y, sprite(body), scale) }
}
const rocks = (text: string): Standing[] =>
  points(text).map(([x, y], i) => ({ y, svg: at(x, y, stone(1.2 + (i % 3) * 0.3)) }))

/** Nothing crosses the sides, where wide screens go on. Fields and orchards on the lower page, mountain and lake on the upper one: beside the road, across from the places. */
const standing = [
  mountain(600, 892, 0.9),
  mountain(680, 896, 0.56, '#a2b6ae'),
  ...trees(`pine 62 333 1, pine 116 353 0.9, pine 33 373 0.8, pine 168 333 0.7, pine 92 389 0.9, round 700 291 0.8,
    pine 520 962 0.8, pine 690 978 0.9, willow 56 622 0.9, bamboo 270 618 0.6, bush 46 698 0.8, bush 262 711 0.7,
    blossom 600 449 1, blossom 676 422 0.9, blossom 697 478 0.9, blossom 560 489 0.7, bush 650 502 0.8,
    round 52 111 0.9, autumn 110 78 0.8, bush 160 116 0.8, autumn 45 167 0.9, round 50 1044 0.8, pine 96 1089 0.8,
    bush 48 1127 0.8, blossom 158 1111 0.7, round 470 1033 0.8, bush 520 1067 0.7, pine 350 278 0.7, bush 390 291 0.6, blossom 340 522 0.7,
    round 703 689 0.8, bush 672 711 0.7, autumn 380 1144 0.7, bush 420 1160 0.6`),
  ...trees(`fruit 590 1402 0.9, fruit 660 1369 0.9, fruit 697 1424 0.9, fruit 630 1458 0.8, bush 540 1444 0.7,
    round 45 1578 0.9, bush 268 1667 0.7, willow 240 1622 0.7, pine 706 1733 0.9, round 41 1822 0.8, round 697 1889 0.9,
    bamboo 50 2067 0.9, bamboo 106 2100 0.8, bush 180 2111 0.8, round 41 2144 0.8, blossom 697 2200 0.9,
    round 700 2356 0.8, bush 560 2378 0.7, pine 40 2333 0.8, blossom 400 1633 0.7, bush 440 1651 0.6, round 350 1878 0.8,
    bush 388 1889 0.7, pine 470 2089 0.7, pine 506 2107 0.8, autumn 330 2344 0.7, bush 60 1433 0.8, round 214 1433 0.7`),
  ...crops('rice 668 1929 0.5, corn 600 2333 0.52, carrot 678 2267 0.44'),
  ...things(
    '小池塘 150 1667 230, 稻草垛 540 1889 60, 稻草人 480 2289 56, 老水井 60 1889 70, 向日葵 130 1467 60, 菊花坛 470 1433 56, 牡丹坛 300 2067 56, 柴火堆 690 1122 60',
  ),
  ...rocks('700 622, 330 978, 44 844, 420 1311, 706 1622, 330 2211'),
]

/** Of what stands below a page, this far down, something reaches into it. The renderer fails on contours all outside. */
const REACH = 90
const standingOn = (top: number) =>
  inDepth(
    again
      .flatMap(shift => standing.map(({ y, svg }) => ({ y: y + shift - top, svg: at(0, shift - top, svg) })))
      .filter(({ y }) => y > 0 && y < HEIGHT + REACH),
  )

const page = (top: number): Drawing => ({
  svg: () => {
    const onAll = (drawing: string) => again.map(shift => at(0, shift, drawing)).join('')
    const ground = [meadow(WIDTH, (top / HEIGHT) * ROWS), onAll(water), road, onAll(bridge)]
    return at(0, -top, g(ground)) + standingOn(top)
  },
  size: [WIDTH, HEIGHT],
})

/** Each tree stands whole on its page. */
const wildwood = () => {
  const random = rng(8)
  const kinds = ['pine', 'round', 'pine', 'tall', 'autumn', 'blossom', 'bush']
  const grown = Array.from({ length: 52 }, () => {
    const [x, y] = [random.range(40, WILD - 30), random.range(132, HEIGHT - 8)]
    return `${random.pick(kinds)} ${Math.round(x)} ${Math.round(y)} 1`
  })
  return meadow(WILD) + inDepth(trees(grown.join(', ')))
}

export const DELIVERY_MAP: Drawings = {
  map0: page(HEIGHT),
  map1: page(0),
  wild: { svg: wildwood, size: [WILD, HEIGHT], scale: 1 },
}
