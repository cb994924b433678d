/** The land along the delivery road: drawn as one, and cut into pieces that join without a seam. */
import type { Field } from '../baking/Picture.ts'
import { destinations, inDepth } from '../buildings/destinations.ts'
import {
  at,
  blot,
  dim,
  g,
  gradAt,
  inLight,
  line,
  mix,
  open,
  type Pt,
  path,
  points,
  rect,
  rng,
  within,
} from '../kit/index.ts'
import { bank, bush, river, type Standing, stand, woodland } from '../nature/index.ts'
import { meadow } from '../nature/meadow.ts'
import { C } from '../palette.ts'
import { stone } from '../props/index.ts'
import { ACROSS } from './across.ts'
import { hasRiver, ON_PAGE, PAGE, placeAt, rimOf, riverOf, roadAt, sideOf, WIDTH } from './places.ts'
import { type Across, REGIONS } from './REGIONS.ts'
import { bridge, road, signOf } from './road.ts'

/** Of the land at each side of the road's pages: as far as a phone shows it that is held across, also beside a notch. */
const OUTSKIRTS = 1100
const [LEFT, RIGHT] = [-OUTSKIRTS - 60, WIDTH + OUTSKIRTS + 60]

const FRONTS = {
  slope: { height: 10, colour: '#a9b06a' },
  earth: { height: 28, colour: '#c2946a' },
  rock: { height: 50, colour: '#b9aa9c', rocky: true },
  cliff: { height: 70, colour: '#a9b3a6', rocky: true },
}

const MIST = '#fdf8e6'

export const PAGES = REGIONS.length / ON_PAGE
/** A page of the map as phones show it, and what larger screens show at its sides. */
export function areasOf(page: number): Record<'land' | 'left' | 'right', Field> {
  const top = -(page + 1) * PAGE
  return {
    land: [0, top, WIDTH, PAGE],
    left: [-OUTSKIRTS, top, OUTSKIRTS, PAGE],
    right: [WIDTH, top, OUTSKIRTS, PAGE],
  }
}

/** What shows under notch and home bar, before the first page and behind the last: on phones, and on larger screens. */
const STRIP = 200
const endAt = (top: number): Record<'narrow' | 'wide', Field> => ({
  narrow: [0, top, WIDTH, STRIP],
  wide: [-OUTSKIRTS, top, WIDTH + 2 * OUTSKIRTS, STRIP],
})
export const ENDS = { home: endAt(0), beyond: endAt(-PAGES * PAGE - STRIP) }

/** The part of the land that lies in an area. */
export function landIn(area: Field) {
  const [, y, , height] = area
  const near = REGIONS.map((_, i) => i).filter(i => placeAt(i)[1] > y - 280 && placeAt(i)[1] < y + height + 420)
  const standing = near.flatMap(thingsOf).filter(thing => reaches(thing, area))
  return g([
    ...near.map(i => ground(i, area)),
    ...near.filter(hasRiver).map(riverAt),
    ...near.map(i => across(i).flat ?? ''),
    ...near.filter(i => i < destinations.length).map(yard),
    road(y - 30, y + height + 30),
    ...near.filter(hasRiver).map(bridge),
    inDepth(standing),
    endOfTheWorld,
  ])
}

const END = -PAGES * PAGE
const endOfTheWorld = rect(
  LEFT,
  END - STRIP,
  RIGHT - LEFT,
  STRIP + 420,
  gradAt(
    [
      [0, MIST, 1],
      [0.4, MIST, 0.8],
      [1, MIST, 0],
    ],
    [0, END],
    [0, END + 420],
  ),
)

/** Lies over land where no truck has been yet, and thins out towards the last place that they know. */
export const haze = rect(
  0,
  0,
  20,
  400,
  gradAt(
    [
      [0, MIST, 0.42],
      [0.78, MIST, 0.42],
      [1, MIST, 0],
    ],
    [0, 0],
    [0, 400],
  ),
)

/** The renderer fails on contours that lie all outside a picture. */
const reaches = ({ x, y }: Standing, [left, top, width, height]: Field) =>
  x > left - 70 && x < left + width + 70 && y > top - 10 && y < top + height + 110

// ---- ground ---------------------------------------------------------------------------------------------
/** The meadow of a region, with the bank at its front. It covers the far end of the region before. */
function ground(i: number, area: Field) {
  const { ground: colour } = REGIONS[i]
  const [top, foot] = [i + 1 < REGIONS.length ? placeAt(i + 1)[1] - 100 : placeAt(i)[1] - 700, placeAt(i)[1] + 100]
  const rim = Array.from({ length: (RIGHT - LEFT) / 15 + 1 }, (_, k): Pt => [LEFT + k * 15, rimOf(i)(LEFT + k * 15)])
  const low: Pt[] = i
    ? rim
    : [
        [LEFT, 900],
        [RIGHT, 900],
      ]
  const outline = `${open([[LEFT, top], [RIGHT, top], ...low.toReversed()])}Z`
  const tones = gradAt(
    [
      [0, mix(colour, '#f2f5c0', 0.32)],
      [0.5, colour],
      [1, dim(colour, 0.05)],
    ],
    [0, top + 60],
    [0, foot],
  )
  return path(outline, tones) + within(outline, light(i) + grassOf(i, top, i ? foot : 600, area)) + frontOf(i)
}

/** In fields as wide as a page, so that all pieces show the same blades. */
function grassOf(i: number, top: number, foot: number, [x, , width]: Field) {
  const { ground: colour, frozen } = REGIONS[i]
  const flowers = frozen ? [] : [C.white, [C.gold, C.pink][i % 2]]
  return [-2, -1, 0, 1, 2]
    .filter(field => field * WIDTH < x + width + 70 && (field + 1) * WIDTH > x - 70)
    .map(field => at(field * WIDTH, top, meadow(WIDTH, foot - top, colour, `${i} ${field}`, { flowers })))
    .join('')
}

/** Sun where the place lies, cool shade across the road. */
function light(i: number) {
  const [x, y] = placeAt(i)
  return blot(x, y - 60, 330, 100, '#f4f7a0', 0.4) + blot(WIDTH - x - sideOf(i) * 100, y - 130, 300, 70, '#3f9a86', 0.2)
}

function frontOf(i: number) {
  const { front } = REGIONS[i]
  if (!i || front === 'river') return ''
  const { height, ...made } = FRONTS[front]
  const rim = rimOf(i)
  const gap = roadAt(rim(WIDTH / 2))
  const open = (x: number) => Math.min(1, Math.max(0, (Math.abs(x - gap) - 34) / 70))
  const share = (x: number) => (sideOf(i) * (x - WIDTH / 2) > 0 ? 1 : 0.72)
  return bank({ ...made, from: LEFT, to: RIGHT, rim, height: x => height * open(x) * share(x), seed: `front${i}` })
}

/** Where it widens, by the distance from the middle of the road and from its own. */
const HARBOUR: Pt[] = points('110 10, 190 -26, 310 -30, 430 -16, 490 14, 390 48, 250 60, 150 46')
const COURSE = [-1600, -1200, -800, -480, -260, -110, -40, 0, 40, 110, 260, 480, 800, 1200, 1600]
function riverAt(i: number) {
  const flow = riverOf(i)
  const at = (away: number, down = 0): Pt => {
    const x = WIDTH / 2 + sideOf(i) * away
    return [x, flow(x) + down]
  }
  return river(
    COURSE.map(away => at(away)),
    72,
    `river${i}`,
    HARBOUR.map(([away, down]) => at(away, down)),
  )
}

/** Trodden earth around the houses, as far as the road. */
function yard(i: number) {
  const [x, y] = placeAt(i)
  const side = sideOf(i)
  const lane = open([
    [x - side * 100, y - 38],
    [x, y - 48],
  ])
  return blot(x, y - 46, 176, 66, '#ecd5a2', 0.95) + line(lane, '#dfbf87', 30) + line(lane, '#f2ddae', 25)
}

// ---- what stands ----------------------------------------------------------------------------------------
function across(i: number) {
  const [x, y] = placeAt(i)
  const out = x < WIDTH / 2 ? 1 : -1
  const lift = hasRiver(i) ? 96 : 62
  const rimBehind = rimOf(Math.min(i + 1, REGIONS.length - 1))
  return ACROSS[REGIONS[i].across]({ x: WIDTH - x, y: y - lift, out, trees: REGIONS[i].trees, rimBehind }) as {
    flat?: string
    standing?: Standing[]
  }
}

function thingsOf(i: number): Standing[] {
  const [x, y] = placeAt(i)
  const { trees, frozen } = REGIONS[i]
  const side = sideOf(i)
  const behind = woodland({ kinds: trees, at: [x + side * 24, y - 138], reach: [120, 12], count: 6, scale: 0.72 })
  const all = [...behind, ...(across(i).standing ?? []), ...fringe(i), ...outskirts(i), ...signOf(i, -side, y + 62)]
  return frozen ? all.map(thing => ({ ...thing, svg: inLight({ haze: ['#f4f9ff', 0.5] }, thing.svg) })) : all
}

/** How far water across the road goes on beyond the side of a page. */
const WATER: Partial<Record<Across, number>> = { lake: 260, falls: 260, marsh: 260, harbour: 1, beach: OUTSKIRTS }
/** Bushes and stones along the front, never under the labels nor in the water. */
function fringe(i: number): Standing[] {
  if (!i || hasRiver(i)) return []
  const random = rng(`fringe${i}`)
  const rim = rimOf(i)
  const places = Array.from({ length: 14 }, () => random.range(20, WIDTH - 20))
  return places
    .filter(x => Math.abs(x - roadAt(rim(x))) > 70 && Math.abs(x - placeAt(i)[0]) > 90)
    .filter(x => !WATER[REGIONS[i].across] || sideOf(i) * (x - WIDTH / 2) > 0)
    .map(x => {
      const size = random.range(0.45, 0.8)
      return random.f() < 0.3
        ? stand(x, rim(x) - 3, stone(size * 1.6))
        : stand(x, rim(x) - 3, bush(random.int(1, 20)), size)
    })
}

/** Woods beyond the sides of a phone's screen. */
function outskirts(i: number): Standing[] {
  const random = rng(`outskirts${i}`)
  const near = (x: number) => (hasRiver(i) ? riverOf(i)(x) - 50 : rimOf(i)(x) - 10)
  const far = (x: number) => {
    if (i + 1 === REGIONS.length) return near(x) - 200
    return hasRiver(i + 1) ? riverOf(i + 1)(x) + 66 : rimOf(i + 1)(x) + 80
  }
  const woods = [-1, 1].flatMap(side =>
    [150, 390, 600, 830, 1040].flatMap(away => {
      const x = WIDTH / 2 + side * (WIDTH / 2 + away + random.range(-30, 30))
      const [low, room] = [near(x), near(x) - far(x)]
      const count = random.int(3, 9)
      const water = side === sideOf(i) ? 0 : (WATER[REGIONS[i].across] ?? 0)
      if (room < 30 || away < water) return []
      const [y, deep] = [low - room * random.range(0.35, 0.6), Math.min(34, room * 0.3)]
      return woodland({ kinds: REGIONS[i].trees, at: [x, y], reach: [90, deep], count, scale: 0.8 })
    }),
  )
  return woods.filter(({ x }) => x < -30 || x > WIDTH + 30)
}
