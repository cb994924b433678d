/** Tree farm: rows of one kind of tree on mown grass. */

import { type Art, art } from '../buildings/art.ts'
import type { Prop, Volume } from '../house/index.ts'
import { at, circle, ellipse, fade, line, lit, type Pt, path, points, repeat, sized } from '../kit/index.ts'
import { fence, trunk, yardTree } from '../nature/index.ts'
import { leaves, shade } from '../nature/leaves.ts'
import { C } from '../palette.ts'
import { boards, crate, drum, foot, lawn, log, tuft } from '../props/index.ts'

const SIZE = { w: 2, l: 3 }
type Grown = 1 | 2 | 3
/** One tree at a stage, standing on (0, 0). */
type TreeDrawing = (stage: Grown, seed: number) => string

const sapling = (colour: string = C.leafLit) =>
  ellipse(0, 0, 13, 5.6, C.soil) +
  line('M0 0V-20', C.wood, 3) +
  path('M0 -12C-12 -14 -14 -22 -13 -26C-5 -25 0 -20 0 -12C1 -22 6 -27 14 -28C14 -20 8 -14 0 -12Z', colour)

const timber: TreeDrawing = stage => (stage === 1 ? sapling(C.pine) : yardTree('pine', 2, stage === 2 ? 0.55 : 0.92))

/** A small round crown with fruit. */
const fruitTree =
  (crown: string, fruit: string, blossom: string): TreeDrawing =>
  (stage, seed) => {
    if (stage === 1) return sapling()
    const size = stage === 2 ? 0.72 : 1
    const spots: Pt[] = points('-18 -50, 2 -60, 20 -52, -8 -42, 12 -38, -22 -38, 26 -40')
    const dot = ([x, y]: Pt) =>
      stage === 2
        ? circle(x, y, 3, blossom)
        : circle(x, y, 6, fade(lit(fruit, 0.5), fruit)) + circle(x - 2, y - 2, 1.5, C.white)
    return sized(size, shade(26) + trunk(32, 9) + leaves(0, -47, 33, 26, crown, seed) + spots.map(dot).join(''))
  }

const bamboo: TreeDrawing = (stage, seed) => {
  const shoot = (x: number, height: number) =>
    path(
      `M${x - 5} 1Q${x - 4} ${-height * 0.7} ${x} ${-height}Q${x + 5} ${-height * 0.7} ${x + 5} 1Z`,
      fade('#c9b06a', '#8f7a4c'),
    ) + line(`M${x - 4} ${-height * 0.3}L${x + 4} ${-height * 0.4}`, '#7a6440', 1.4)
  if (stage === 1) return ellipse(0, 0, 16, 6, C.soil) + shoot(-6, 17) + shoot(5, 24)
  return yardTree('bamboo', seed, stage === 2 ? 0.5 : 0.84)
}

/** Tea grows in clipped hedges; its tips are what is picked. */
const tea: TreeDrawing = (stage, seed) => {
  if (stage === 1) {
    return ellipse(0, 0, 20, 8, C.soil) + at(-9, 0, sapling('#7cb860'), 0.6) + at(9, 2, sapling('#7cb860'), 0.6)
  }
  const green = '#4f9a5c'
  const size = stage === 2 ? 0.75 : 1
  const tips = repeat(14, i => {
    const x = -24 + (i % 7) * 8 + Math.floor(i / 7) * 4
    const y = -15 - Math.cos(x / 19) * 9 + Math.floor(i / 7) * 9
    return (
      ellipse(x - 2.4, y, 2.2, 4.6, '#d5f07a', { transform: `rotate(-28 ${x} ${y})` }) +
      ellipse(x + 2.4, y, 2.2, 4.6, '#b9e05c', { transform: `rotate(28 ${x} ${y})` })
    )
  })
  return sized(size, shade(28) + leaves(0, -13, 32, 16, green, seed) + (stage === 3 ? tips : ''))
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
export const trees = (name: keyof typeof TREES, stage: Grown): Art =>
  art({ ...SIZE, yard: 'none', volumes: [], props: PLACES.map(([x, y], i): Prop => [x, y, TREES[name](stage, i + 3)]) })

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
    [3, 0.72, 2.92, boards(3, 0.3, 0.3)],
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
