/** Where everything along the delivery road lies: x as on the screen, y upwards from 0 at the foot of the first page. */
import type { Pt } from '../kit/index.ts'
import { REGIONS } from './REGIONS.ts'

export const [WIDTH, PAGE] = [750, 1200]
export const ON_PAGE = 5
/** As `screens/Truck/TruckMap.xml` puts the feet of a page's places. */
const FEET = [1130, 905, 680, 455, 240]
/** Places take turns: -1 on the left of the road, 1 on its right. */
export const sideOf = (i: number) => (i % 2 ? 1 : -1)
export const placeAt = (i: number): Pt => [
  WIDTH / 2 + sideOf(i) * 180,
  FEET[i % ON_PAGE] - PAGE * (Math.floor(i / ON_PAGE) + 1),
]

/** The road passes each place on the side that looks to the middle. */
const stopAt = (i: number): Pt => {
  const [x, y] = placeAt(i)
  return [x - sideOf(i) * [104, 98, 88, 108, 94][i % ON_PAGE], y - 34]
}
/** Where the road comes from the place before, over the river at the front of a region: its left and its right end. */
export function bridgeAt(i: number): [Pt, Pt] {
  const y = (stopAt(i)[1] + stopAt(i - 1)[1]) / 2
  const rise = sideOf(i) * 29
  return [
    [WIDTH / 2 - 62, y + rise],
    [WIDTH / 2 + 62, y - rise],
  ]
}
export const hasRiver = (i: number) => REGIONS[i]?.front === 'river'

const BENDS = [
  [330, 560] as Pt,
  [300, 240] as Pt,
  ...REGIONS.flatMap((_, i) => [...(hasRiver(i) ? bridgeAt(i) : []), stopAt(i)]),
  ...[9650, 9800, 9950].map((up): Pt => [400, -up]),
].toSorted((a, b) => b[1] - a[1])
const STEPS = 12
/** Close together, from below upwards. */
export const ROAD: Pt[] = BENDS.slice(1, -2).flatMap((_, i) =>
  Array.from({ length: STEPS }, (_, step) => between(BENDS.slice(i, i + 4), step / STEPS)),
)
/** On a smooth curve through the second and third of four points. */
function between([before, from, to, after]: Pt[], share: number): Pt {
  const at = (axis: 0 | 1) => {
    const [a, b, c, d] = [before[axis], from[axis], to[axis], after[axis]]
    return b + 0.5 * share * (c - a + share * (2 * a - 5 * b + 4 * c - d + share * (3 * (b - c) + d - a)))
  }
  return [at(0), at(1)]
}
export function roadAt(y: number) {
  const i = ROAD.findIndex(point => point[1] <= y)
  if (i < 1) return ROAD.at(i)![0]
  const [[x, low], [endX, high]] = [ROAD[i - 1], ROAD[i]]
  return x + ((endX - x) * (low - y)) / (low - high)
}

/** How far beyond the sides of a page; 1 from 100 pixels on. */
const beyond = (x: number) => Math.min(1, Math.max(0, -x, x - WIDTH) / 100)
/** A region begins below the labels of its place, and behind the roofs of the place before. */
export const rimOf = (i: number) => (x: number) => {
  const slant = Math.tanh((x - WIDTH / 2) / 130) * sideOf(i) * 48
  const uneven = Math.sin(x / 47 + i * 2.1) * 6 + Math.sin(x / 170 + i * 1.3) * 16 * beyond(x)
  return placeAt(i)[1] + 24 + slant + uneven
}
/** The middle of the river at a region's front: it comes from behind one place, and passes the other one under the bridge. */
export const riverOf = (i: number) => (x: number) => {
  const [[, y], [, end]] = bridgeAt(i)
  const away = sideOf(i) * (x - WIDTH / 2)
  return (y + end) / 2 + 92 * Math.tanh(away / 90) + Math.sin(x / 150 + i) * (6 + 12 * beyond(x))
}
