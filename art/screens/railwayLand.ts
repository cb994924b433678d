/** The land of the trains: mountains in mist, a river with stone bridges, towns and fields between the stations. */
import type { Field } from '../baking/Picture.ts'
import { inDepth, things } from '../buildings/destinations.ts'
import { quilt } from '../farm/quilt.ts'
import { sprite } from '../house/sprite.ts'
import {
  at,
  circle,
  curve,
  ellipse,
  fade,
  g,
  gradAt,
  line,
  open,
  type Pt,
  path,
  points,
  poly,
  rect,
  within,
} from '../kit/index.ts'
import { chain, mountains } from '../nature/distance.ts'
import { bank, peaks, reeds, river, type Standing, stand, woodland } from '../nature/index.ts'
import { meadow } from '../nature/meadow.ts'
import { C } from '../palette.ts'
import { arches, rowingBoat } from '../props/index.ts'

export const [WIDTH, HEIGHT] = [750, 1200]
/** What larger screens show at each side: as far as a phone shows it that is held across, also beside a notch. */
export const BESIDE = 1100
const [LEFT, RIGHT] = [-BESIDE - 60, WIDTH + BESIDE + 60]
const MIST = '#fdf8e6'
const MEADOW = '#a8d262'

// ---- tracks ---------------------------------------------------------------------------------------------
/** The screen puts its stations on the middle part of the land. */
const TOP = 300
/** From the village's own station on, as `screens/Train/TrainWin.xml` places them. */
const STATIONS = points(
  '84 530, 196 478, 318 420, 196 330, 366 300, 332 548, 500 562, 470 440, 600 372, 684 470, 566 236, 424 176, 258 190',
).map(([x, y]): Pt => [x, y + TOP])
/** Track k leads into station k + 1. */
const TRACKS = [0, 1, 2, 2, 1, 5, 2, 7, 8, 8, 10, 11].map((from, track): [Pt, Pt] => [
  STATIONS[from],
  STATIONS[track + 1],
])
const along = ([from, to]: [Pt, Pt], share: number): Pt => [
  from[0] + (to[0] - from[0]) * share,
  from[1] + (to[1] - from[1]) * share,
]
const lowered = (drop: number, kids: string) => g(kids, { transform: `translate(0 ${drop})` })

/** Of earth, with grass on its slope. */
function embankment(d: string) {
  const shadow = [44, 38].map(width => lowered(17, line(d, C.shadow, width, { opacity: 0.14 }))).join('')
  return (
    shadow +
    lowered(12, line(d, '#6f9d4c', 40)) +
    lowered(8, line(d, '#8cbb58', 40)) +
    line(d, '#d3e88f', 41) +
    line(d, '#bfa684', 34)
  )
}
function rails(d: string, strokeLinecap = 'round') {
  const [gravel, sleeper, iron] = ['#f0e4cd', '#7a4f3c', '#5d5674']
  const sleepers = { strokeDasharray: '5.5 7.5', strokeLinecap: 'butt' }
  return [
    line(d, gravel, 30, { strokeLinecap }),
    line(d, sleeper, 25, sleepers),
    lowered(-1, line(d, '#a8754f', 24, { strokeDasharray: '3 10', strokeLinecap: 'butt' })),
    line(d, iron, 17, { strokeLinecap }),
    line(d, '#d9d6e4', 14, { strokeLinecap }),
    line(d, gravel, 11, { strokeLinecap }),
    line(d, sleeper, 11, sleepers),
  ].join('')
}
/** Which part of which track stands on how many arches. */
const BRIDGES = [
  { track: 2, from: 0.26, to: 0.74, count: 2 },
  { track: 3, from: 0.2, to: 0.78, count: 1 },
  { track: 7, from: 0.18, to: 0.8, count: 3 },
  { track: 8, from: 0.26, to: 0.86, count: 2 },
]
const bridges = () =>
  BRIDGES.map(({ track, from, to, count }) => {
    const [left, right] = [along(TRACKS[track], from), along(TRACKS[track], to)].toSorted((a, b) => a[0] - b[0])
    return arches(left, right, { aside: 17, count })
  }).join('')

const platform = ([x, y]: Pt) => {
  const d = poly([
    [x - 44, y + 3],
    [x, y - 21],
    [x + 44, y + 3],
    [x, y + 27],
  ])
  const edge = { strokeWidth: 6, strokeLinejoin: 'round' }
  return (
    lowered(6, path(d, '#a99f9c', { stroke: '#a99f9c', ...edge })) + path(d, '#e6dfd3', { stroke: '#f3ede2', ...edge })
  )
}
const signal = (x: number, y: number, isFree: boolean) => {
  const arm = path('M-2 -5H24L20 0L24 5H-2Z', isFree ? '#6fbb4d' : C.red) + circle(0, 0, 5, C.white)
  return stand(x, y, sprite(line('M0 0V-44', '#6d6a86', 5) + at(0, -40, arm, 1, isFree ? -36 : 0)), 0.9)
}

// ---- a tunnel -------------------------------------------------------------------------------------------
const HILL = 'M-92 9C-90 -14 -78 -40 -56 -45C-39 -59 -16 -52 -3 -36C9 -27 14 -11 13 7C-23 22 -70 20 -92 9Z'
const MOUTH =
  path('M-24 4V-20A24 24 0 0 1 24 -20V4Z', fade('#f4ecdf', '#b7acaa')) +
  path('M-16 4V-18A16 16 0 0 1 16 -18V4Z', '#4a3a4c') +
  line('M-20 2V-19A20 20 0 0 1 20 -19V2', '#a59a9c', 7, { strokeDasharray: '1.6 7', strokeLinecap: 'butt' })
/** A wooded hill over a track; the track comes out on the side that looks at us. */
function tunnel(): Standing[] {
  const track = TRACKS[10]
  const [x, y] = along(track, 0.3)
  const grass = gradAt(
    [
      [0, '#c0e27e'],
      [0.6, '#93c75e'],
      [1, '#6ba85a'],
    ],
    [-78, -54],
    [8, 18],
  )
  const shaded = path('M-16 -63Q0 -27 -6 27H31V-63Z', '#4c8f5c', { opacity: 0.36 })
  const hill = path(HILL, grass) + within(HILL, ellipse(-54, -30, 27, 13, '#dcf09a', { opacity: 0.7 }) + shaded)
  const body =
    ellipse(-34, 14, 80, 13, C.shadow, { opacity: 0.2 }) +
    sprite(hill + g(MOUTH, { transform: 'matrix(.86 -.5 0 1 4 6)' }))
  const woods = woodland({
    kinds: 'pine round pine tall',
    at: [x - 44, y - 24],
    reach: [34, 16],
    count: 6,
    scale: 0.54,
  })
  return [{ x, y: y + 14, svg: at(x, y, body) + rails(open([along(track, 0.3), track[0]]), 'butt') + inDepth(woods) }]
}

// ---- land -----------------------------------------------------------------------------------------------
const RIVER = points(
  '-1300 712, -1100 694, -900 700, -700 716, -500 690, -300 716, -120 730, 0 720, 90 716, 200 690, 262 674, 342 662, 430 672, 535 706, 600 730, 650 736, 800 728, 960 704, 1150 724, 1350 700, 1560 712, 1760 698, 1980 716',
)
/** Where houses are, people walk. */
const PATHS = [
  '84 850, 120 890, 186 894, 262 904, 318 946, 400 944, 470 960, 560 930, 578 900, 640 890, 690 874',
  '186 616, 110 626, -20 640, -200 624, -420 640, -760 610, -980 628, -1240 612',
  '350 586, 432 608, 500 620, 560 590, 634 546, 704 544, 790 540, 1000 560, 1240 540, 1500 560, 1740 542, 1980 556',
  '158 486, 238 474, 330 440, 424 462, 498 456',
  '318 946, 340 1010, 300 1090, 330 1220',
]
const paths = () => {
  const d = PATHS.map(text => curve(points(text), false)).join('')
  return (
    lowered(2, line(d, '#c3a871', 17, { opacity: 0.7 })) +
    line(d, '#ecd5a2', 13) +
    line(d, '#f8e8c2', 4, { strokeDasharray: '14 20', opacity: 0.8 })
  )
}

const HORIZON = 372
/** From west to east. The renderer fails on groups that begin more than two widths beyond a picture. */
const RANGES = [
  [LEFT, -980],
  [-760, 460],
  [560, 1510],
  [1760, RIGHT],
]
const REACH = 410
function distance([x, , width]: Field) {
  const sky = gradAt(
    [
      [0, '#8fd0ea'],
      [0.6, '#d8f0ea'],
      [1, MIST],
    ],
    [0, 0],
    [0, 330],
  )
  const range = (rise: number, pace: number, colour: string, seed: string) =>
    RANGES.filter(([from, to]) => from - REACH < x + width && to + REACH > x)
      .map(([from, to]) => chain(from, to, pace, rise, `${seed}${from}`))
      .map(peaks => mountains({ peaks, base: HORIZON, foot: HORIZON + 30, colour, mist: MIST, wooded: true, seed }))
      .join('')
  return (
    rect(LEFT, 0, RIGHT - LEFT, HORIZON + 40, sky) +
    range(210, 230, '#a9d4de', 'far') +
    range(120, 170, '#93c9b8', 'near')
  )
}
const plain = ([x, , width]: Field) => {
  const count = (RIGHT - LEFT) / 92 + 2
  const edge = Array.from({ length: count }, (_, i): Pt => [LEFT + i * 92, HORIZON - 6 + Math.sin(i * 1.7) * 11])
  const d = `${curve(edge, false)}V${HEIGHT + 40}H${LEFT}Z`
  const tones = gradAt(
    [
      [0, '#d6ecb0'],
      [0.2, '#b7db79'],
      [0.6, MEADOW],
      [1, '#9fcb58'],
    ],
    [0, HORIZON - 20],
    [0, HEIGHT],
  )
  const grass = [-2, -1, 0, 1, 2]
    .filter(field => field * WIDTH < x + width + 70 && (field + 1) * WIDTH > x - 70)
    .map(field =>
      at(
        field * WIDTH,
        HORIZON,
        meadow(WIDTH, HEIGHT - HORIZON, MEADOW, `rail${field}`, { flowers: [C.white, C.gold, C.pink] }),
      ),
    )
  return path(d, tones) + within(d, grass)
}
/** Lower land falls away from this rim; where a track or path passes, it is flat. */
const flatAt = (gaps: number[], reach: number) => (x: number) =>
  Math.min(1, ...gaps.map(gap => Math.max(0, (Math.abs(x - gap) - reach) / 40)))
const steps = () => {
  const [northern, southern] = [flatAt([226, 350, 520, 580], 34), flatAt([322], 30)]
  const span = { from: LEFT, to: RIGHT }
  return (
    bank({
      ...span,
      rim: x => 636 - 14 * Math.sin(x / 120) + Math.min(36, Math.max(0, x - 450) * 0.12),
      height: x => 24 * northern(x),
      colour: '#c2946a',
      seed: 'north',
    }) +
    bank({
      ...span,
      rim: x => 1014 + 10 * Math.sin(x / 90),
      height: x => 30 * southern(x),
      colour: '#b4a898',
      rocky: true,
      seed: 'south',
    })
  )
}

/** By stations: what each town lives from, then its houses. */
const TOWNS = `station 84 826 150, hut.3 186 880 84, hut.2 262 892 72, tofushop.2 344 814 86, hut.3 416 824 70,
  grainshop.2 186 604 92, hut.3 108 616 78, woodshop.2 350 576 90, hut.4 432 596 76, dairy.2 318 938 92, hut.2 400 930 76,
  bakery.2 578 888 92, brickyard.2 476 834 84, yarnshop.2 670 658 92, hut.3 694 604 76, brewery.2 690 862 92,
  canteen.2 634 534 92, hut.2 704 532 76, printshop.2 424 452 92, hut.4 498 444 74, storeyhouse.4 238 466 96, hut.3 158 476 80,
  hut.3 -150 616 84, hut.4 -70 604 78, longhouse.3 -330 860 96, hut.2 -240 880 76, hut.3 880 540 84, longhouse.2 970 552 92,
  hut.4 1180 880 84, hut.2 1100 900 76, hut.4 -800 588 80, longhouse.2 -890 594 92, hut.3 1580 536 84,
  hut.2 1660 526 76`.replace(/\s+/g, ' ')

const ROCKS: [x: number, width: number, height: number][] = [
  [-560, 120, 190],
  [-230, 130, 214],
  [-130, 96, 110],
  [56, 128, 214],
  [152, 112, 130],
  [566, 132, 226],
  [660, 116, 150],
  [930, 128, 200],
  [1020, 100, 116],
  [1290, 124, 210],
  [1560, 110, 130],
  [1650, 130, 216],
  [-940, 124, 204],
  [-850, 104, 118],
]
/** "kinds x y, half its width and depth, count, size". */
const WOODS: [string, number, number, number, number, number, number][] = [
  ['pine pine round', 56, 540, 60, 44, 9, 0.72],
  ['shrub', 300, 548, 50, 6, 3, 0.7],
  ['pine pine shrub', 690, 470, 50, 14, 6, 0.66],
  ['pine shrub', 560, 446, 40, 8, 4, 0.55],
  ['blossom shrub', 36, 900, 24, 20, 3, 0.72],
  ['round shrub blossom', 470, 990, 50, 16, 5, 0.7],
  ['willow shrub', 40, 676, 24, 6, 2, 0.7],
  ['round shrub', 520, 650, 30, 8, 3, 0.6],
  ['round tall shrub', 720, 930, 20, 24, 2, 0.7],
  ['pine round autumn', 120, 1130, 90, 40, 11, 0.8],
  ['blossom round shrub', 620, 1140, 100, 36, 11, 0.8],
  ['pine pine tall', -160, 500, 100, 40, 12, 0.7],
  ['round blossom shrub', -470, 560, 130, 40, 14, 0.72],
  ['willow round shrub', -180, 800, 80, 20, 7, 0.75],
  ['pine tall shrub', -520, 900, 130, 50, 14, 0.8],
  ['round autumn shrub', -250, 1100, 160, 50, 16, 0.8],
  ['round tall shrub', 900, 640, 90, 20, 8, 0.7],
  ['pine pine shrub', 1180, 500, 140, 50, 16, 0.7],
  ['blossom round shrub', 900, 860, 80, 40, 10, 0.78],
  ['willow tall shrub', 1330, 860, 90, 50, 10, 0.8],
  ['pine round shrub', 1080, 1110, 180, 50, 18, 0.8],
  ['pine pine tall', -990, 500, 110, 40, 13, 0.7],
  ['willow round shrub', -860, 800, 80, 20, 7, 0.75],
  ['round blossom shrub', -960, 910, 110, 40, 13, 0.78],
  ['pine round shrub', -820, 1110, 170, 50, 16, 0.8],
  ['round blossom shrub', 1520, 640, 110, 20, 10, 0.7],
  ['pine pine shrub', 1760, 490, 90, 40, 11, 0.7],
  ['willow shrub', 1740, 800, 70, 20, 6, 0.75],
  ['round tall shrub', 1620, 900, 120, 40, 13, 0.8],
  ['pine autumn shrub', 1560, 1110, 180, 50, 17, 0.8],
]
const boat = (x: number, y: number, scale: number, colour?: string) => stand(x, y, sprite(rowingBoat(1, colour)), scale)

/** The feet of the rocks are lost in it. */
const valleyMist = rect(
  LEFT,
  340,
  RIGHT - LEFT,
  120,
  gradAt(
    [
      [0, MIST, 0],
      [0.48, MIST, 0.9],
      [0.6, MIST, 0.84],
      [1, MIST, 0],
    ],
    [0, 340],
    [0, 460],
  ),
)

const standing = (): Standing[] => [
  ...ROCKS.map(([x, width, height], i) => stand(x, 398 + (i % 3) * 7, peaks(width, height, '#a2c8bc', i + 1, MIST))),
  { x: WIDTH / 2, y: 420, svg: valleyMist },
  ...things(TOWNS),
  ...tunnel(),
  ...WOODS.flatMap(([kinds, x, y, across, deep, count, scale]) =>
    woodland({ kinds, at: [x, y], reach: [across, deep], count, scale }),
  ),
  ...[signal(276, 742, true), signal(420, 716, false), signal(546, 612, true), signal(150, 770, false)],
  ...[boat(120, 706, 0.6), boat(444, 682, 0.5, '#6f9fb8'), boat(-260, 716, 0.7), boat(1060, 718, 0.7)],
  ...points('30 752, 228 708, 412 700, 720 764, -120 760, 900 744').map(([x, y], i) => stand(x, y, reeds(i))),
]
/** The renderer fails on contours that lie all outside a picture. */
const reaches = ({ x, y, svg }: Standing, [left, top, width, height]: Field) =>
  svg === valleyMist || (x > left - 80 && x < left + width + 80 && y > top - 10 && y < top + height + 110)

export function railwayLand(area: Field) {
  const tracks = TRACKS.map(track => open(track)).join('')
  return g([
    distance(area),
    plain(area),
    steps(),
    river(RIVER, 62, 'rail'),
    paths(),
    at(142, 1006, quilt('wheat greens rape, rice wheat rice', 48)),
    at(600, 1010, quilt('rape rice wheat, greens wheat rice', 48)),
    embankment(tracks),
    bridges(),
    ...STATIONS.map(platform),
    rails(tracks),
    inDepth(standing().filter(thing => reaches(thing, area))),
  ])
}
