/** Tree farm: rows of one kind of tree on mown grass. */

import { type Art, art } from '../buildings/art.ts'
import type { Prop, Volume } from '../house/index.ts'
import { circle, ellipse, fade, foot, line, lit, type Pt, path, points, repeat, sized } from '../kit/index.ts'
import { type Bough, wood } from '../nature/boughs.ts'
import { type Clump, crown, fence, leaf, leaves, yardTree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { boardPile, crate, drum, lawn, log, tuft } from '../props/index.ts'

const SIZE = { w: 2, l: 3 }
/** One tree, half grown or ready, standing on (0, 0). */
type TreeDrawing = (isReady: boolean, seed: number) => string

const timber: TreeDrawing = isReady => yardTree('pine', 2, isReady ? 0.92 : 0.55)
const bamboo: TreeDrawing = (isReady, seed) => yardTree('bamboo', seed, isReady ? 0.72 : 0.5)

/** Kept low, so that its boughs can be reached. */
const FRUIT_WOOD: Bough[] = [
  [0, 2, 1, -14, 0, -30, 10],
  [0, -22, -8, -30, -18, -38, 6],
  [0, -22, 8, -30, 19, -37, 6],
]
const FRUIT_CROWN: Clump[] = [
  [18, -42, 18, 14],
  [-17, -44, 19, 15],
  [0, -57, 25, 18],
]
const FRUITS = points('-20 -48, 2 -62, 19 -50, -7 -47, 9 -44, -26 -40, 27 -40, -12 -62')
const fruitTree =
  (green: string, fruit: string, blossom: string): TreeDrawing =>
  (isReady, seed) => {
    const light = fade(lit(fruit, 0.5), fruit)
    const dot = ([x, y]: Pt) =>
      isReady ? circle(x, y, 5.6, light) + circle(x - 2, y - 2, 1.5, C.white) : circle(x, y, 3, blossom)
    const drawn = foot(26) + wood(FRUIT_WOOD) + crown(FRUIT_CROWN, green, seed) + FRUITS.map(dot).join('')
    return sized(isReady ? 1 : 0.72, drawn)
  }

/** Tea grows in clipped hedges; its tips are what is picked. */
const tea: TreeDrawing = (isReady, seed) => {
  const tip = (i: number) => {
    const row = Math.floor(i / 7)
    const x = -24 + (i % 7) * 8 + row * 4
    const y = -10 - Math.cos(x / 19) * 9 + row * 9
    return [leaf(x, y, 10, -118, 0.5), leaf(x, y, 10, -62, 0.5)]
  }
  const tips = Array.from({ length: 14 }, (_, i) => tip(i))
  const picked = ['#d5f07a', '#b9e05c'].map((tone, side) => path(tips.map(both => both[side]).join(''), tone))
  const hedge = foot(28) + leaves(0, -13, 32, 16, '#4f9a5c', seed)
  return sized(isReady ? 1 : 0.75, isReady ? hedge + picked.join('') : hedge)
}

export const TREES: Record<string, TreeDrawing> = {
  timber,
  apples: fruitTree('#7fbb50', C.red, '#ffe9ee'),
  bamboo,
  peaches: fruitTree('#8cc45c', '#f79a92', '#f28fa2'),
  tea,
}

const PLACES: Pt[] = points('0.55 0.9, 1.45 0.8, 0.55 1.62, 1.45 1.55, 0.55 2.34, 1.45 2.3')

/** The trees alone: they stand on the farm's grass. */
export const trees = (name: string, isReady: boolean): Art =>
  art({
    ...SIZE,
    yard: 'none',
    volumes: [],
    props: PLACES.map(([x, y], i): Prop => [x, y, TREES[name](isReady, i + 3)]),
  })

const stump =
  foot(12) + drum(10, 9, C.wood, 9, '#f0cd94') + ellipse(0, -9, 4, 1.8, 'none', { stroke: C.wood, strokeWidth: 1.4 })
const ladder =
  line('M-7 0L-1 -58M7 4L13 -54', C.wood, 4) +
  repeat(5, i => line(`M${-6 + i * 1.2} ${-8 - i * 10}l14 4`, C.woodLit, 3))

/** A tool shed in the far corner. */
const shed = (level: number): Volume => ({
  box: [0.15, 0.1, 0.65 + level * 0.05, 0.5],
  height: 34 + level * 2,
  wall: 'plank',
  roofKind: level > 4 ? 'tile' : 'thatch',
  roofColor: level > 4 ? '#6fae62' : C.straw,
  rise: 18,
  curl: level > 4 ? 5 : 0,
  open: [{ face: 'L', at: 0.5, kind: 'window', w: 16 }],
})

/** The farm without its trees, at levels 1 to 5. */
export function treeFarm(level: number): Art {
  const things: [since: number, x: number, y: number, svg: string][] = [
    [1, 0.2, 2.85, stump],
    [2, 1.9, 2.82, crate(0.9, C.red)],
    [3, 0.72, 2.92, boardPile(3, 0.3, 0.3)],
    [3, 1.9, 1.0, ladder],
    [5, 1.9, 2.1, log(0.4, 7, 'py')],
    [5, 1.9, 2.5, crate(0.9, '#ffb03d')],
  ]
  const rails: Prop[] = level >= 2 ? [0, 1].map(i => [i + 1, 0.02, fence('x', level > 3 ? 'bamboo' : 'wood')]) : []
  const green: Prop[] = [
    [0.15, 1.9, tuft(0.9)],
    [1.85, 0.3, tuft(0.8)],
  ]
  return art({
    ...SIZE,
    yard: level >= 4 ? 'stone' : 'earth',
    seed: 121,
    volumes: level >= 3 ? [shed(level)] : [],
    ground: [[1.93, 2.62, lawn(1.86, 2.5)], ...rails],
    props: things.filter(([since]) => level >= since).map(([, x, y, svg]): Prop => [x, y, svg]),
    green,
  })
}
