/** The places that trucks drive to, from the ferry next door to the fair of the world: a few things on a patch of land. */
import { sprite } from '../house/sprite.ts'
import { at, curve, dim, ellipse, g, line, lit, type Pt, path, rect, repeat, rng, within } from '../kit/index.ts'
import { bush, lake, type Standing, stand, type Tree, tree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { aeroplane, conch, deer, palm, rowingBoat } from '../props/index.ts'
import { whole } from './art.ts'
import { drawBuilding } from './index.ts'

/** Width and height of a picture; (0, 0) is the middle of its lower edge. */
export const DESTINATION_SIZE = [260, 236] as const

type Ground = keyof typeof GROUNDS
/** Surface and rim. */
const GROUNDS = {
  meadow: ['#ecd5a2', '#cdd47c'],
  earth: ['#e9cc97', '#d0c478'],
  paving: ['#e3dccf', '#b7b0a6'],
  sand: ['#f6e3b4', '#ddc182'],
  snow: ['#f7fbff', '#c6d9e6'],
  lake: [C.water, ''],
}

/** An uneven round of trodden ground or water that lies in any meadow. */
export function clearing(ground: Ground, seed: number, [x, y]: Pt = [0, -46], width = 122, height = 42) {
  const random = rng(seed)
  const outline = Array.from({ length: 11 }, (_, i): Pt => {
    const angle = (i / 11) * 2 * Math.PI
    const reach = random.range(0.88, 1)
    return [x + Math.cos(angle) * width * reach, y + Math.sin(angle) * height * reach]
  })
  if (ground === 'lake') return lake(outline, `place${seed}`)
  const [surface, rim] = GROUNDS[ground]
  const worn = repeat(9, () => {
    const tone = random.f() < 0.5 ? lit(surface, 0.5) : dim(surface, 0.08)
    const [along, down] = [random.range(-0.8, 0.8) * width, random.range(-0.7, 0.7) * height]
    return ellipse(x + along, y + down, random.range(9, 24), random.range(2.5, 6), tone, { opacity: 0.6 })
  })
  const d = curve(outline)
  return path(d, surface, { stroke: rim, strokeWidth: 7, strokeOpacity: 0.7 }) + within(d, worn)
}

/** "hut.2 -30 -20 120": a building's look, the front corner of its plot, and how wide the plot is shown. */
export function things(text: string): Standing[] {
  return text.split(', ').map(thing => {
    const [look, x, y, width] = thing.split(' ')
    const [slug, level = '1'] = look.split('.')
    const building = drawBuilding(slug, Number(level))
    return stand(Number(x), Number(y), whole(building), Number(width) / (building.w + building.l) / 75)
  })
}
/** "pine -80 -30 0.8": a tree, its foot, its size. */
export const trees = (text: string): Standing[] =>
  text.split(', ').map((grown, seed) => {
    const [kind, x, y, scale] = grown.split(' ')
    const svg = kind === 'bush' ? bush(seed, C.leaf, C.pink) : tree(kind as Tree, seed + 3)
    return stand(Number(x), Number(y), svg, Number(scale))
  })

/** The nearer stands in front. */
export const inDepth = (standing: Pick<Standing, 'y' | 'svg'>[]) =>
  standing
    .toSorted((a, b) => a.y - b.y)
    .map(({ svg }) => svg)
    .join('')

interface Place {
  ground: Ground
  /** Lies on the ground, under everything that stands. */
  flat?: string
  things: string
  trees?: string
  behind?: string
  before?: string
}

const draw = ({ ground, flat = '', behind = '', before = '', ...place }: Place, seed: number) =>
  g([
    behind,
    clearing(ground, seed),
    flat,
    inDepth([...things(place.things), ...(place.trees ? trees(place.trees) : [])]),
    before,
  ])

const shore = (ground: Ground) => clearing(ground, 5, [34, -28], 84, 24)
const boat = (x: number, y: number, colour?: string) => at(x, y, rowingBoat(0.8, colour))
const rainbow = ['#ef7a6a', '#f7b458', '#ffe07a', '#9fd56b', '#7dbfe8', '#b99ae0']
  .map((colour, i) => line(`M${-112 + i * 8} -56A${112 - i * 8} ${118 - i * 8} 0 0 1 ${112 - i * 8} -56`, colour, 9))
  .join('')
const teaRows = repeat(3, row =>
  repeat(6, i => at(-86 + i * 28 + row * 10, -36 + row * 14, bush(i + row, '#6cae58'), 0.5)),
)
const runway = at(
  0,
  -26,
  rect(-96, -13, 192, 27, dim(C.stone, 0.1), 6) + line('M-82 0H84', C.white, 4, { strokeDasharray: '16 12' }),
  1,
  -8,
)
const sight = (x: number, y: number, drawing: string, scale = 1) => sprite(at(x, y, drawing, scale))

/** Three arches of grey stone over the water. */
const ARCHES = 'M-92 -22Q0 -92 92 -22V2H70Q62 -22 46 -22T24 2H16Q12 -34 0 -34T-16 2H-24Q-30 -22 -46 -22T-70 2H-92Z'
const stoneBridge = sprite(
  path(ARCHES, C.stone) +
    within(ARCHES, line('M-92 -10H92M-92 -34H92M-60 -60V0M-30 -60V-30M30 -60V-30M60 -60V0', C.stoneDim, 2)) +
    line('M-92 -24Q0 -94 92 -24', '#f3ecdf', 9),
)

/** In the order in which they open. */
const PLACES: Place[] = [
  {
    ground: 'meadow',
    flat: shore('lake'),
    things: 'hut.3 -34 -34 150',
    trees: 'willow 84 -58 1',
    before: boat(40, -28),
  },
  { ground: 'lake', things: 'tilehouse.3 -52 -62 120, riverhouse.2 66 -64 110', before: at(0, -12, stoneBridge) },
  {
    ground: 'meadow',
    things: 'teabooth 16 -14 170',
    trees: 'blossom -84 -40 1, blossom 88 -66 0.9, blossom -50 -92 0.9',
  },
  { ground: 'lake', things: '假山 -6 -20 210, stonehouse.2 66 -20 96', trees: 'pine -94 -40 0.9' },
  { ground: 'lake', flat: shore('sand'), things: 'riverhouse.3 -28 -44 150, 花灯船 62 -12 120' },
  { ground: 'earth', things: 'noticeboard 52 -12 74, hut.4 -30 -34 140, 旧邮筒 10 -10 50', trees: 'round 90 -56 0.8' },
  {
    ground: 'meadow',
    things: 'grainshop.2 10 -16 170',
    trees: 'fruit -92 -34 0.9, fruit 96 -40 0.8, fruit -60 -90 0.9',
  },
  { ground: 'paving', things: '琉璃塔 -50 -24 122, 琉璃塔 56 -24 122' },
  { ground: 'meadow', things: 'teabooth 20 -52 150', trees: 'pine -90 -70 1, pine 92 -64 0.9', before: teaRows },
  { ground: 'earth', things: '老水井 58 -14 90, storehouse.1 -22 -22 160, 老水缸 92 -40 50' },
  { ground: 'lake', things: 'storeyhouse.5 0 -20 165', before: boat(72, -14), trees: 'willow -96 -34 0.8' },
  { ground: 'meadow', things: '小池塘 0 -10 240, hut.1 -44 -84 90', trees: 'bamboo 88 -70 0.7' },
  {
    ground: 'meadow',
    things: '八角亭 4 -24 130',
    trees: 'autumn -84 -36 1.1, autumn 88 -44 1, autumn -40 -92 1, autumn 50 -94 0.9',
  },
  { ground: 'earth', things: '百工阁 0 -8 236' },
  {
    ground: 'lake',
    flat: clearing('meadow', 9, [6, -66], 86, 24),
    things: '八角亭 0 -46 130',
    trees: 'willow 84 -58 0.8',
  },
  { ground: 'paving', things: '万家灯楼 0 -14 196' },
  {
    ground: 'meadow',
    things: 'forest 0 -14 190',
    trees: 'bush -86 -20 0.8, bush 92 -30 0.8',
    before: sight(50, -12, deer(), 0.86),
  },
  { ground: 'paving', things: '年画牌坊 40 -12 120, toyshop.3 -28 -40 150' },
  { ground: 'meadow', things: 'woodshop.3 10 -12 170', trees: 'pine -94 -34 1, pine 96 -54 1, pine -58 -86 1' },
  { ground: 'sand', flat: shore('lake'), things: 'storehouse.2 -30 -48 160, 花灯船 50 -10 130' },
  { ground: 'paving', things: 'courtyard.5 0 -26 200, 牡丹坛 -74 -18 80, 牡丹坛 74 -18 80' },
  { ground: 'meadow', things: 'grainshop.4 -14 -22 170, 风车 82 -20 90, 风车 -92 -30 70' },
  {
    ground: 'sand',
    flat: shore('lake'),
    things: 'longhouse.3 -24 -48 150',
    before: boat(40, -20) + sight(-62, -22, conch()),
  },
  { ground: 'lake', things: 'storehouse.3 -34 -44 160, 龙舟 40 -6 190' },
  { ground: 'paving', things: '钟楼 0 -12 190, 鼓架 -80 -20 70' },
  { ground: 'paving', things: 'longhouse.5 -22 -46 160, 音乐喷泉 46 -2 130' },
  { ground: 'meadow', things: '竹林 -56 -40 130, 竹林 72 -52 120, readingroom 10 -12 140' },
  { ground: 'meadow', things: 'livestock.3 14 -6 190, hut.5 -48 -74 100, 稻草垛 92 -30 60' },
  { ground: 'paving', things: 'yardhouse.4 -10 -16 180, 鸽子笼 86 -18 80' },
  { ground: 'meadow', things: '旋转木马 0 -12 180', trees: 'blossom -96 -40 0.9, blossom 98 -44 0.9' },
  { ground: 'paving', things: 'station 0 -8 230' },
  { ground: 'lake', behind: rainbow, things: '小木桥 0 0 230' },
  { ground: 'meadow', things: '观星台 0 -12 170, 望远镜 86 -16 76' },
  { ground: 'snow', things: 'brickhouse.4 -20 -26 150, 雪人 66 -14 84', trees: 'pine -92 -40 1, pine 94 -64 0.9' },
  { ground: 'lake', flat: shore('sand'), things: 'hut.5 -10 -34 120', before: sight(60, -24, palm()) },
  { ground: 'meadow', things: 'newhouse.5 -34 -54 140', before: runway + at(30, -28, sprite(aeroplane()), 1, -8) },
  { ground: 'paving', things: '摩天轮 8 -10 230' },
]

/** A little smaller than drawn, so that shadows and trees at the side stay whole. */
export const destinations = PLACES.map((place, i) => () => at(0, -2, draw(place, i + 1), 0.92))
