/** Bamboo: single stalks that bend under their leaves, and young shoots. Each stands on (0, 0). */
import { at, curve, dim, fade, line, lit, mix, n, type Pt, path, type Random, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import { leaf } from './leaves.ts'

const STALK = '#a9cf6c'
const FAR = '#4f9468'
/** Leaves grow on the upper part only. */
const FIRST_LEAF = 0.58

/** Three slim leaves that hang from one place, to the right or to the left. */
function spray([x, y]: Pt, side: number, size: number, colour: string, random: Random) {
  const one = (angle: number, length: number) =>
    leaf(x, y - 2, size * length * random.range(0.9, 1.1), side > 0 ? angle : 180 - angle, 0.26)
  return path(one(20, 1) + one(54, 1) + one(92, 0.8), colour)
}

/** `bend`: how far the tip hangs to the side. `depth`: 0 in front, 1 inside the grove, where it is dark. */
export function stalk(height: number, bend: number, depth: number, random: Random) {
  /** The tip droops the more, the further it hangs out. */
  const place = (t: number): Pt => [bend * t ** 2.4, -height * t + Math.abs(bend) * 0.75 * t ** 6]
  return cane(place, height, mix(STALK, FAR, depth * 0.8)) + plume(place, bend, mix(C.leaf, FAR, depth * 0.75), random)
}

type Place = (t: number) => Pt

/** The stalk itself, joint by joint. */
function cane(place: Place, height: number, colour: string) {
  const joints = Math.round(height / 19)
  const piece = (from: number, to: number) => curve([place(from), place((from + to) / 2), place(to)], false)
  return repeat(joints, i => {
    const [from, to] = [i / joints, (i + 1) / joints]
    const width = 6.4 - from * 3.4
    return (
      line(piece(from, to - 0.012), dim(colour, 0.3), width) + line(piece(from + 0.02, to - 0.03), colour, width - 2)
    )
  })
}

/** Leaves along the bent end, lighter towards the tip, over the shade between them. */
function plume(place: Place, bend: number, colour: string, random: Random) {
  const rim = (side: number) =>
    [1, 4, 6, 5, 2].map((far, i): Pt => {
      const [x, y] = place(0.6 + i * 0.1)
      return [x + side * far, y + 3 + Math.min(far, 2)]
    })
  const side = bend < 0 ? -1 : 1
  const sprays = repeat(6, i => {
    const tone = i % 2 ? lit(colour, 0.1 + 0.04 * i) : dim(colour, 0.06)
    return spray(place(FIRST_LEAF + i * 0.084), i % 2 ? side : -side, 23 - i, tone, random)
  })
  return path(curve([...rim(-1), ...rim(1).reverse()]), dim(colour, 0.22)) + sprays
}

/** A young shoot in its brown sheath. */
export const shoot = (height: number) =>
  path(
    `M-5 1Q-5 ${n(-height * 0.6)} 0 ${-height}Q5 ${n(-height * 0.6)} 5 1Q0 3 -5 1Z`,
    fade('#d9b274', '#9a6a4b', 0, 0, 1, 0.4),
  ) + line(`M-4 ${n(-height * 0.25)}L1 ${n(-height * 0.5)}M0 ${n(-height * 0.1)}L4 ${n(-height * 0.4)}`, C.woodDim, 1.4)

/** x and y of its foot, height, bend and depth. The farthest comes first. */
export type Stalk = [x: number, y: number, height: number, bend: number, depth: number]
export const grove = (stalks: Stalk[], random: Random) =>
  stalks.map(([x, y, height, bend, depth]) => at(x, y, stalk(height, bend, depth, random))).join('')
