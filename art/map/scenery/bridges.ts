/** Ways over water and tracks: bridge, landing stage, level crossing. */
import { sprite } from '../../house/index.ts'
import { at, circle, each, ellipse, foot, line, lit, mix, n, open, path, poly, rect, repeat } from '../../kit/index.ts'
import { frame } from '../../kit/iso.ts'
import { C } from '../../palette.ts'
import { RED, WOOD } from './brush.ts'

const tile = frame(1, 1)

/** Planks over a tile, across the way. */
const planks = (from: number, to: number, count: number) =>
  repeat(count, i => {
    const [start, end] = [i / count + 0.012, (i + 1) / count - 0.012]
    const tone = [C.woodLit, lit(C.wood, 0.2), '#cf9a60'][i % 3]
    const outline = poly([tile(from, start), tile(to, start), tile(to, end), tile(from, end)])
    const shine = open([tile(from + 0.03, start + 0.02), tile(to - 0.03, start + 0.02)])
    return path(outline, tone, { stroke: tone, strokeWidth: 1 }) + line(shine, lit(tone, 0.5), 1.4, { opacity: 0.7 })
  })

/** One tile of a bridge along y: beams in the water, boards on top. Origin: the tile's front corner. */
export function bridge() {
  const [left, right] = [0.1, 0.9]
  const pile = (along: number) => {
    const [x, y] = tile(right, along, -10)
    return rect(x - 4, y - 6, 8, 12, WOOD, 2) + ellipse(x, y + 6, 9, 3, C.waterLit, { opacity: 0.8 })
  }
  const shadow = [tile(left, -0.02), tile(right + 0.12, -0.02, -9), tile(right + 0.12, 1.02, -9), tile(left, 1.02)]
  const side = [tile(right, -0.02), tile(right, 1.02), tile(right, 1.02, -9), tile(right, -0.02, -9)]
  const deck = [tile(left, -0.02), tile(right, -0.02), tile(right, 1.02), tile(left, 1.02)]
  return [
    path(poly(shadow), C.shadow, { opacity: 0.2 }),
    pile(0.25) + pile(0.75),
    path(poly(side), C.woodDim) + path(poly(deck), C.woodDim),
    planks(left, right, 5),
  ].join('')
}
/**
 * The rail of one bridge tile. It stands on its far end or on its near end, so that people pass between the two rails.
 */
export function bridgeRail(end: 'far' | 'near') {
  const post = at(...tile(1, 0.5), path('M-4 1V-27H4V1Z', RED) + circle(0, -29, 4.6, C.gold))
  const rail = (z: number, width: number) =>
    line(open([tile(1, 0, z), tile(1, 1, z)]), C.redDim, width) +
    line(open([tile(1, 0, z + 1), tile(1, 1, z + 1)]), C.red, width - 2.4)
  const [x, y] = end === 'far' ? tile(1, 0) : [0, 0]
  return at(-x, -y, sprite(rail(20, 5.6) + rail(10, 4.6) + post))
}
/** Boards between the rails of one track, where a road crosses it. */
export const crossing = () =>
  each('0.03 0.3, 0.38 0.62, 0.7 0.97', (from, to) => {
    const middle = (from + to) / 2
    const part = (start: number, end: number, colour: string) =>
      path(poly([tile(0.06, start, 5), tile(0.94, start, 5), tile(0.94, end, 5), tile(0.06, end, 5)]), colour)
    return (
      part(from, to, C.woodDim) +
      part(from + 0.02, middle - 0.01, lit(C.wood, 0.15)) +
      part(middle + 0.01, to - 0.02, C.woodLit)
    )
  })
export const barrier = () =>
  sprite(
    rect(-5, -40, 10, 41, WOOD, 2) +
      path('M-2 -38L74 -58V-50L-2 -29Z', C.paper) +
      each('6 20, 36 20, 62 12', (x, w) =>
        path(`M${x} ${n(-40 - x * 0.264)}l${w} ${n(-w * 0.264)}v8l${-w} ${n(w * 0.28)}Z`, C.red),
      ) +
      circle(0, -42, 6, C.gold),
    foot(14),
  )

/** Landing stage: three tiles long, out into the water along −y. The water mirrors its dark side and the piles. */
export function jetty() {
  const f = frame(1, 3)
  const [left, right] = [0.15, 0.85]
  const mirrored = [12, 17, 23].map(deep => {
    const side = [f(left, 0, -6), f(right, 0, -deep), f(right, 2.5, -deep), f(right, 2.7)]
    return path(poly(side), C.waterDim, { opacity: 0.34 })
  })
  const mirroredPile = (along: number) => {
    const [x, y] = f(right, along)
    return ellipse(x, y + 18, 4.5, 15, mix(C.woodDim, C.waterDim, 0.6), { opacity: 0.4 })
  }
  const pile = (across: number, along: number, up: number) => {
    const [x, y] = f(across, along)
    return rect(x - 4.5, y - up, 9, up + 9, WOOD, 3) + ellipse(x, y - up + 1, 4.5, 2, C.woodLit)
  }
  const board = (i: number) => {
    const [from, to] = [i / 5 + 0.012, i / 5 + 0.188]
    const tone = [C.woodLit, lit(C.wood, 0.2), '#cf9a60'][i % 3]
    return path(poly([f(left, from), f(right, from), f(right, to), f(left, to)]), tone)
  }
  return [
    ...mirrored,
    ...[0.05, 1.1, 2.1].map(mirroredPile),
    pile(left, 0.05, 12),
    path(poly([f(right, 0), f(right, 3), f(right, 3, -9), f(right, 0, -9)]), C.woodDim),
    repeat(15, board),
    pile(right, 0.05, 16),
    pile(right, 1.1, 8),
    pile(right, 2.1, 8),
  ].join('')
}
