/** Fruit trees that bear coins: saplings to water, and grown trees. */
import {
  aslant,
  at,
  circle,
  dim,
  ellipse,
  fade,
  foot,
  line,
  lit,
  mix,
  type Pt,
  path,
  points,
  sized,
} from '../kit/index.ts'
import { type Bough, wood } from '../nature/boughs.ts'
import { type Clump, crown, leaf } from '../nature/index.ts'
import { C } from '../palette.ts'
import { pole, tuft } from '../props/index.ts'
import { type Art, art } from './art.ts'

export type Bearing = 'young' | 'full'

/** A coin with a square hole, as it hangs among the leaves. */
export const coin = ([x, y]: Pt, r: number) =>
  circle(x, y, r, aslant('#fff0a8', C.gold, C.goldDim)) +
  circle(x, y, r * 0.72, 'none', { stroke: C.goldDim, strokeWidth: 1.6 }) +
  path(`M${x - r * 0.26} ${y - r * 0.26}h${r * 0.52}v${r * 0.52}h${-r * 0.52}Z`, dim(C.goldDim, 0.35))

const PLACES: Pt[] = points(
  '-44 -52, -22 -76, 4 -62, 30 -84, 46 -56, -6 -102, -34 -98, 22 -112, 14 -44, -18 -46, 52 -78',
)

export const LEAF =
  path(leaf(0, 0, 26, -23, 0.5), fade(C.leafLit, mix(C.leaf, C.leafLit, 0.3))) + line('M3 -1.3L19 -8', C.leaf, 1.6)

function sapling(scale: number) {
  const grown = (x: number, y: number, angle: number) => at(x, y, LEAF, 1, angle)
  const can = at(
    30,
    8,
    foot(9) +
      path('M-9 0V-15H9V0C5 2.6 -5 2.6 -9 0Z', C.sky) +
      ellipse(0, -15, 9, 3.4, lit(C.sky, 0.4)) +
      line('M9 -5L20 -16', dim(C.sky, 0.2), 4) +
      path('M-9 -12C-18 -12 -17 -2 -9 -3', 'none', { stroke: dim(C.sky, 0.2), strokeWidth: 3 }),
  )
  return sized(
    scale,
    ellipse(0, 0, 26, 11, C.soilDim) +
      ellipse(0, -2, 22, 8.6, C.soil) +
      pole(8, 0, 46, 3.4) +
      line('M0 -2C2 -14 -2 -24 0 -40', C.leafDim, 4) +
      grown(0, -22, 0) +
      grown(0, -20, 165) +
      grown(0, -36, -28) +
      grown(0, -34, 205) +
      grown(0, -40, -80) +
      line('M-1 -20L9 -22', C.red, 2.4) +
      can,
  )
}

const WOOD: Bough[] = [
  [0, 3, 3, -22, 0, -48, 20],
  [0, -36, -16, -46, -36, -62, 10],
  [1, -36, 18, -44, 38, -62, 10],
]
const CROWN: Clump[] = [
  [34, -66, 34, 26],
  [-32, -64, 36, 27],
  [2, -92, 48, 38],
]
const GREEN = '#8fc856'
function grownTree(scale: number) {
  const behind = crown([[0, -72, 40, 20]], dim(GREEN, 0.28), 9)
  const fruit = PLACES.map(place => coin(place, 9.5)).join('')
  return sized(scale, foot(42, 18) + behind + wood(WOOD) + crown(CROWN, GREEN, 4) + fruit + at(-20, 3, tuft(0.8)))
}

const treeArt = (size: number, svg: string): Art =>
  art({ w: size, l: size, seed: size + 3, yard: 'none', volumes: [], props: [[size * 0.5, size * 0.5, svg]] })
export const fruitTree = (state: Bearing): Art => treeArt(2, state === 'young' ? sapling(1.25) : grownTree(1.15))
export const smallFruitTree = (state: Bearing): Art => treeArt(1, state === 'young' ? sapling(0.8) : grownTree(0.62))
