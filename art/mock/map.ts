/** How a map is put together: terrain by rules, things in drawing order, all on one field of tiles. */

import { grass, type Near, rail, road, water } from '../ground/index.ts'
import { inOrder, type Standing } from '../house/order.ts'
import { at, type Pt, repeat, rng } from '../kit/index.ts'
import { HX, HY } from '../kit/iso.ts'

type Rule = (x: number, y: number) => boolean
export interface Terrain {
  water: Rule
  rail: Rule
  road: Rule
}

/** Screen place of a corner between tiles. */
export const onScreen = (x: number, y: number): Pt => [(x - y) * HX, (x + y) * HY]

/** Which of the eight neighbours continue the same terrain. */
const near = (is: Rule, x: number, y: number): Near => ({
  nx: is(x - 1, y),
  ny: is(x, y - 1),
  px: is(x + 1, y),
  py: is(x, y + 1),
  nn: is(x - 1, y - 1),
  pn: is(x + 1, y - 1),
  pp: is(x + 1, y + 1),
  np: is(x - 1, y + 1),
})

/** Most grass is plain; some has tufts, flowers or stones. */
function meadow(seed: number, chance: number) {
  const kind = chance > 0.86 ? 2 : chance > 0.66 ? 1 : chance > 0.62 ? 3 : 0
  return grass(seed, kind)
}

function tile(terrain: Terrain, x: number, y: number) {
  const seed = x * 131 + y * 17
  const chance = rng(seed).f()
  if (terrain.water(x, y)) return water(near(terrain.water, x, y), seed, chance > 0.7 ? 1 : 0)
  if (terrain.rail(x, y)) return rail('x', seed)
  if (terrain.road(x, y)) return road(near(terrain.road, x, y), seed)
  return meadow(seed, chance)
}

/** Tiles overlap a little, so they are drawn from back to front: by the sum of x and y. */
export function ground(terrain: Terrain, sums: [number, number], columns: [number, number], inside: Rule) {
  const row = (sum: number) =>
    repeat(columns[1] - columns[0], i => {
      const x = columns[0] + i
      const y = sum - x
      return inside(x, y) ? at(...onScreen(x + 1, y + 1), tile(terrain, x, y)) : ''
    })
  return repeat(sums[1] - sums[0], i => row(sums[0] + i))
}

/** A thing with its back corner on tile (x, y). */
export const standing = (x: number, y: number, w: number, l: number, svg: string): Standing => ({
  box: [x, y, x + w, y + l],
  depth: x + w / 2 + y + l / 2,
  svg: at(...onScreen(x + w, y + l), svg),
})
/** A thing that stands on one point. */
export const point = (x: number, y: number, svg: string, nearer = 0): Standing => ({
  box: [x, y, x, y],
  depth: x + y + nearer,
  svg: at(...onScreen(x, y), svg),
})

export const drawn = (things: Standing[]) =>
  inOrder(things)
    .map(({ svg }) => svg)
    .join('')
