/**
 * Soft shapes on one ground tile.
 *
 * A shape covers some of the tile's four corners. It crosses the tile's sides at agreed points and at right angles,
 * so the shapes of neighbouring tiles always meet.
 */
import { n, type Pt, points, rng } from '../../kit/index.ts'

/** Back, right, front, left corner, in tiles. */
const CORNERS: Pt[] = points('0 0, 1 0, 1 1, 0 1')
/** How far a shape is drawn past the tile, so that shifted edges and texture filtering find it there. */
const PAST = 0.12

/** From tile coordinates to pixels; (0, 0) is the middle of the tile. */
export const onTile = (x: number, y: number): Pt => [(x - y) * 75, (x + y - 1) * 37.5]
const text = (p: Pt) => onTile(p[0], p[1]).map(n).join(' ')

/** Where a shape crosses a side: `low` tells whether it holds the side's end with the smaller coordinate. */
export type Crossing = (low: boolean) => number
/** Reaches equally far from each covered corner. */
export const reach =
  (d: number): Crossing =>
  low =>
    low ? d : 1 - d
/** The same place on every side: for shapes that are moved as a whole, such as the foot of a bank. */
export const level =
  (t: number): Crossing =>
  () =>
    t

interface Gate {
  point: Pt
  past: Pt
  inward: Pt
}
/** The crossing on the side from corner i to the next one. */
function gate(i: number, low: boolean, cross: Crossing): Gate {
  const t = cross(low)
  if (i === 0) return { point: [t, 0], past: [t, -PAST], inward: [0, 1] }
  if (i === 1) return { point: [1, t], past: [1 + PAST, t], inward: [-1, 0] }
  if (i === 2) return { point: [t, 1], past: [t, 1 + PAST], inward: [0, -1] }
  return { point: [0, t], past: [-PAST, t], inward: [1, 0] }
}
const outer = ([x, y]: Pt): Pt => [x ? 1 + PAST : -PAST, y ? 1 + PAST : -PAST]
const add = (p: Pt, d: Pt, k: number): Pt => [p[0] + d[0] * k, p[1] + d[1] * k]

/** The edge through the tile, from one crossing to another, with a small bend of its own. */
function edge(from: Gate, to: Gate, bend: number): string {
  const straight = from.inward[0] === -to.inward[0] && from.inward[1] === -to.inward[1]
  if (!straight) {
    const h = 0.24 + bend * 0.5
    return `C${text(add(from.point, from.inward, h))} ${text(add(to.point, to.inward, h))} ${text(to.point)}`
  }
  const side: Pt = [from.inward[1], from.inward[0]]
  const middle = add([(from.point[0] + to.point[0]) / 2, (from.point[1] + to.point[1]) / 2], side, bend)
  const along = (k: number) => add(middle, from.inward, k)
  return `C${text(add(from.point, from.inward, 0.22))} ${text(along(-0.2))} ${text(middle)}C${text(along(0.2))} ${text(add(to.point, to.inward, 0.22))} ${text(to.point)}`
}

/** The part of the tile that belongs to the covered corners, as an SVG path. */
export function region(covered: boolean[], cross: Crossing, seed = 0, wild = 0.05): string {
  if (covered.every(Boolean)) return `M${CORNERS.map(c => text(outer(c))).join('L')}Z`
  const random = rng(seed + 77)
  const bends = [0, 1, 2, 3].map(() => random.range(-wild, wild))
  let path = ''
  for (let first = 0; first < 4; first++) {
    const before = (first + 3) % 4
    if (!covered[first] || covered[before]) continue
    let last = first
    while (covered[(last + 1) % 4]) last = (last + 1) % 4
    // The side after corner 0 or 1 runs towards larger coordinates, the others back again.
    const into = gate(before, before >= 2, cross)
    const out = gate(last, last < 2, cross)
    let d = `M${text(into.point)}L${text(into.past)}`
    for (let c = first; ; c = (c + 1) % 4) {
      d += `L${text(outer(CORNERS[c]))}`
      if (c === last) break
    }
    path += `${d}L${text(out.past)}L${text(out.point)}${edge(out, into, bends[first])}Z`
  }
  return path
}
