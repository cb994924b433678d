/** Reeds, lotus, boulders, stumps and the old camphor tree. Each stands on (0, 0); light comes from the upper left. */
import { sprite } from '../../house/index.ts'
import {
  at,
  bumpy,
  circle,
  dim,
  ellipse,
  fade,
  foot,
  g,
  line,
  lit,
  mix,
  n,
  type Pt,
  path,
  points,
  rng,
  soft,
  within,
} from '../../kit/index.ts'
import { type Clump, crown, grove, leaves, type Stalk, shoot } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { lily, tuft } from '../../props/index.ts'
import { WOOD } from './brush.ts'

/** A clump at the water's edge: blades, and brown heads on the tallest stems. */
export function reeds(seed: number) {
  const random = rng(seed + 40)
  const tones = [C.leaf, lit(C.leaf, 0.25), C.tuft, dim(C.leaf, 0.15)]
  const stems = Array.from({ length: 15 }, (_, i) => ({
    x: (i - 7) * 4.2 + random.range(-2, 2),
    // The clump is round: in the middle it is higher and stands further forward.
    y: 5 - Math.abs(i - 7) * 0.8,
    height: random.range(24, 52) - Math.abs(i - 7) * 1.6,
    lean: random.range(-9, 9),
  }))
  const blade = ({ x, y, height, lean }: (typeof stems)[number], i: number) => {
    const [foot, tip] = [y + 1, `${n(x + lean)} ${n(y - height)}`]
    const [up, down] = [`${n(x)} ${n(y - height * 0.6)}`, `${n(x + 4)} ${n(y - height * 0.5)}`]
    return path(`M${n(x - 2)} ${n(foot)}Q${up} ${tip}Q${down} ${n(x + 2.4)} ${n(foot)}Z`, tones[i % 4])
  }
  const head = ({ x, y, height }: (typeof stems)[number]) =>
    line(`M${n(x)} ${n(y)}V${n(y - height - 12)}`, C.tuft, 2) +
    line(`M${n(x)} ${n(y - height - 9)}v-9`, '#9a6242', 5.4) +
    line(`M${n(x - 1)} ${n(y - height - 10)}v-6`, '#c48a5c', 1.8)
  const shadows = stems.map(({ x, height }) => `M${n(x)} 0l${n(height * 0.62)} ${n(height * 0.2)}`).join('')
  return sprite(
    stems.map((stem, i) => blade(stem, i) + (i % 4 === 1 ? head(stem) : '')).join(''),
    foot(30) + line(shadows, C.shadow, 3.4, { opacity: 0.15 }),
  )
}
/** A willow of the far bank in the water, which breaks it into strips. (0, 0) is the willow's foot. */
export const mirroredWillow = () =>
  [20, 30, 38, 40, 38, 31, 20]
    .map((half, i) => {
      const opacity = 0.36 - i * 0.035
      return ellipse(i % 2 ? 4 : -3, 60 + i * 8, half, 4.8, mix(C.waterDim, C.leafDim, 0.55), { opacity })
    })
    .join('')
/** Floating leaves with a few flowers. */
export function lotus(seed: number) {
  const random = rng(seed + 60)
  return Array.from({ length: 8 }, (_, i) => ({
    x: random.range(-62, 62),
    y: random.range(-26, 26),
    s: random.range(0.8, 1.35),
    bloom: i % 3 === 0,
  }))
    .sort((a, b) => a.y - b.y)
    .map(l => at(l.x, l.y, lily(l.s, l.bloom), 1))
    .join('')
}
/** Its middle on the ground, half its width, and its height. */
type Rock = [x: number, y: number, w: number, h: number]
const ROCKS: Rock[][] = [
  [
    [-4, -3, 30, 38],
    [24, 2, 14, 15],
  ],
  [
    [8, -4, 25, 46],
    [-20, 0, 17, 22],
  ],
  [
    [-12, -4, 24, 24],
    [14, 0, 23, 33],
    [-6, 5, 11, 10],
  ],
]
/** Worn to a few faces: the upper one in the sun, the right one in the shade. */
function rock([x, y, w, h]: Rock) {
  const face = (corners: string, radius: number) =>
    soft(
      points(corners).map(([across, up]): Pt => [across * w, -up * h]),
      radius,
    )
  const outline = face('-1 0, -.9 .55, -.4 1, .28 .95, .84 .55, 1 0, .5 -.13, -.5 -.13', 7)
  const faces =
    path(face('.1 .6, .3 1.1, 1.2 .7, 1.2 -.3, .44 -.3, .3 .1', 3), dim(C.stone, 0.3)) +
    path(face('-1.1 .45, -.5 1.2, .34 1.1, .1 .6, -.46 .5', 3), lit(C.stone, 0.6)) +
    line(`M${n(-w * 0.6)} ${n(-h * 0.34)}l${n(w * 0.3)} ${n(h * 0.08)}l${n(w * 0.14)} ${n(h * 0.14)}`, C.stoneDim, 1.6)
  return at(x, y, path(outline, C.stone) + within(outline, faces))
}
export function boulder(number: number) {
  const rocks = ROCKS[number - 1]
  const [x, y, w, h] = rocks[0]
  const moss = path(bumpy(x - w * 0.1, y - h * 0.94, w * 0.42, h * 0.1, 7, rng(number)), C.leaf, { opacity: 0.9 })
  const grass = at(-28, 4, tuft(0.9, C.leaf)) + at(30, 6, tuft(0.7))
  return sprite(rocks.map(rock).join('') + moss + grass, foot(34))
}
export function stump(seed: number) {
  const young = seed % 2 ? at(-16, 1, tuft(1.1, C.leaf)) : at(17, 2, tuft(0.9, C.tuft))
  return sprite(
    path('M-17 1C-13 -4 -13 -14 -13 -19H13C13 -14 13 -4 18 1C9 6 -9 6 -17 1Z', WOOD) +
      ellipse(0, -19, 13, 5.4, '#f0cd94') +
      ellipse(0, -19, 8, 3.2, 'none', { stroke: C.wood, strokeWidth: 1.4 }) +
      ellipse(0, -19, 3, 1.2, C.wood) +
      young,
    foot(16),
  )
}

const CAMPHOR = '#6cb048'
/** Three boughs grow out of its trunk. */
const CAMPHOR_TRUNK = [
  'M-34 3C-18 -8 -22 -36 -20 -64Q-24 -80 -44 -92L-68 -98L-62 -112Q-24 -100 -9 -82L-10 -130H8L10 -82',
  'Q24 -96 58 -110L68 -98L44 -91Q24 -78 20 -64C19 -38 18 -10 38 3C24 9 16 4 6 9C-6 11 -16 4 -34 3Z',
].join('')
const CAMPHOR_CROWN: Clump[] = [
  [72, -100, 34, 24],
  [-70, -102, 36, 25],
  [46, -128, 42, 30],
  [-42, -132, 46, 32],
  [4, -158, 48, 33],
]
/** A strip of cloth that the wind lifts a little. */
const ribbon = (x: number, y: number, length: number) =>
  path(`M${x - 3} ${y}q4 ${length / 2} -1 ${length}l4 -3l3 4q4 ${-length / 2} 0 ${-length - 1}Z`, fade(C.red, C.redDim))
/** The village's oldest tree, with red ribbons: taller than any house of the first levels. */
export function camphor() {
  const furrows = line('M-10 -4C-7 -20 -11 -38 -9 -56M7 -2C6 -20 9 -34 7 -52', C.woodDim, 2.4, { opacity: 0.6 })
  const knothole = ellipse(-2, -34, 4, 6, C.woodDim)
  const ribbons = points('-88 -82, -72 -78, -54 -80, 54 -78, 70 -76, 88 -80').map(([x, y], i) =>
    ribbon(x, y, 18 + (i % 3) * 5),
  )
  return sprite(
    g([
      crown([[0, -118, 62, 26]], dim(CAMPHOR, 0.3), 9),
      path(CAMPHOR_TRUNK, WOOD),
      furrows,
      knothole,
      ...ribbons,
      crown(CAMPHOR_CROWN, CAMPHOR, 3),
    ]),
    ellipse(36, 2, 88, 32, C.shadow, { opacity: 0.26 }),
  )
}

/** A dense grove, one that the wind has bent, and young bamboo round an old stalk; and where new shoots come up. */
const GROVES: { stalks: Stalk[]; shoots: Pt[] }[] = [
  {
    stalks: [
      [-20, -14, 126, -26, 1],
      [6, -15, 142, 14, 1],
      [26, -11, 122, 34, 0.9],
      [-34, -5, 112, -40, 0.5],
      [-6, -6, 150, -16, 0.5],
      [38, -2, 104, 44, 0.3],
      [16, 1, 134, 24, 0.1],
      [-18, 3, 118, -30, 0],
    ],
    shoots: [[44, 8]],
  },
  {
    stalks: [
      [-24, -10, 118, 30, 1],
      [4, -12, 134, 44, 0.9],
      [-34, 0, 100, 26, 0.3],
      [-10, 0, 146, 52, 0.2],
      [18, 3, 112, 48, 0],
    ],
    shoots: [],
  },
  {
    stalks: [
      [14, -12, 108, 26, 1],
      [-16, -10, 96, -24, 0.8],
      [0, -2, 138, -20, 0.2],
      [28, 1, 78, 26, 0.1],
      [-28, 3, 70, -24, 0],
    ],
    shoots: points('13 9, 24 10'),
  },
]
export function bamboo(number: number) {
  const { stalks, shoots } = GROVES[number - 1]
  const young = shoots.map(([x, y], i) => at(x, y, shoot(20 - i * 4)))
  return sprite(grove(stalks, rng(`bamboo${number}`)) + young.join('') + at(-6, 7, tuft(1, C.leafDim)), foot(44))
}
/** Low flowering shrub. */
export function shrub(seed: number, flower: string) {
  const random = rng(seed + 100)
  const dots = Array.from({ length: 12 }, () => circle(random.range(-24, 24), -random.range(6, 25), 3, flower)).join('')
  return sprite(
    leaves(14, -10, 16, 11, dim(C.leaf, 0.12), seed + 1) + leaves(-9, -13, 20, 14, C.leaf, seed) + g(dots),
    foot(25),
  )
}
