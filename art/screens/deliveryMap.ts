/** One page of the delivery map. What leaves it below comes in again above, so that pages join without a seam. */
import { grass, stone } from '../ground/index.ts'
import { at, curve, g, line, type Pt, points, repeat, rng } from '../kit/index.ts'
import { bush, type Tree, tree } from '../nature/index.ts'
import { C } from '../palette.ts'
import type { Drawing } from './Drawing.ts'

const [WIDTH, HEIGHT] = [750, 900]
const PAGES = [-HEIGHT, 0, HEIGHT]

/** Tiles at this scale fill the page's height with a whole number of rows. */
const TILE = { scale: 0.75, width: 112.5, height: 28.125 }

const meadow = () =>
  repeat(HEIGHT / TILE.height, row =>
    repeat(8, column => {
      const seed = row * 31 + column * 7
      const chance = rng(seed).f()
      const kind = chance > 0.9 ? 2 : chance > 0.7 ? 1 : 0
      return at((column + (row % 2) / 2) * TILE.width, (row + 1) * TILE.height, grass(seed, kind), TILE.scale)
    }),
  )

/** The road passes at the foot of each destination. */
const STOPS = points('230 196, 560 300, 330 520, 560 690, 260 850')
const route = curve(
  PAGES.flatMap(top => STOPS.map(([x, y]): Pt => [x, y + top])),
  false,
)
const road =
  line(route, C.grassDim, 66, { opacity: 0.8 }) +
  line(route, C.roadDim, 58) +
  line(route, C.road, 49) +
  line(route, '#fff0cc', 5, { strokeDasharray: '1 46', opacity: 0.8 })

const TREES: [x: number, y: number, kind: Tree][] = [
  [420, 100, 'pine'],
  [470, 124, 'round'],
  [330, 130, 'blossom'],
  [44, 410, 'bamboo'],
  [360, 392, 'willow'],
  [720, 470, 'blossom'],
  [668, 480, 'round'],
  [40, 626, 'pine'],
  [88, 646, 'fruit'],
  [372, 650, 'round'],
  [706, 830, 'autumn'],
  [646, 860, 'round'],
  [480, 862, 'bamboo'],
  [30, 890, 'round'],
]
const BUSHES = points('380 200, 250 330, 470 470, 30 440, 720 620, 590 790, 420 880')
const plants = () =>
  [
    ...TREES.map(([x, y, kind], index) => ({ x, y, svg: tree(kind, index + 2) })),
    ...BUSHES.map(([x, y], index) => ({
      x,
      y,
      svg: index % 3 ? bush(index + 1, C.leaf, index % 2 ? C.pink : undefined) : stone(1.2),
    })),
  ]
    .sort((a, b) => a.y - b.y)
    .map(({ x, y, svg }) => at(x, y, svg, 0.95))
    .join('')

const onAllPages = (drawing: string) => PAGES.map(top => at(0, top, drawing))

export const deliveryMap: Drawing = {
  svg: () => g([...onAllPages(meadow()), road, ...onAllPages(plants())]),
  size: [WIDTH, HEIGHT],
}
