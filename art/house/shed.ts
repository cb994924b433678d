/** An open shed: posts, sometimes rear walls, and the things that stand inside. */
import { at, dim, line, lit, open, type Pt, path, type Random, segment, soft } from '../kit/index.ts'
import { type Frame, HX, onLeft, onRight } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { type WallKind, wall } from './wall.ts'

/** A drawing at a place of the plot, in tiles. */
export type Prop = [x: number, y: number, svg: string]

interface Shed {
  /**
   * x0, y0, x1, y1 in tiles; x0, y0 is the corner farthest from the viewer.
   */
  corners: [number, number, number, number]
  z: number
  height: number
  /**
   * Places count in tiles of the whole plot, not from the shed's own corner.
   */
  inside: Prop[]
  /** Rear walls; without them one sees through. */
  wall?: WallKind
  colour: string
  /** Colour of the posts. */
  trim: string
}

/**
 * The narrow light line lies on the wide dark one, which leaves a dark rim on both sides.
 */
const post = (from: Pt, to: Pt, colour: string) =>
  line(segment(from, to), dim(colour, 0.35), 7) + line(segment(from, to), lit(colour, 0.3), 2.6)

function rearWalls(f: Frame, { corners: [x0, y0, x1, y1], z, height, wall: kind, colour }: Shed, random: Random) {
  if (!kind) return ''
  const inShade = dim(colour, 0.24)
  const far = wall((x1 - x0) * HX, height, kind, inShade, false, random, 0)
  const side = wall((y1 - y0) * HX, height, kind, inShade, true, random, 0)
  // The side wall stands on the x0 edge and is anchored at y1, its near end, as right walls are in
  // volume.ts.
  return onRight(f, x0, y1, z, side) + onLeft(f, x0, y0, z, far)
}

/**
 * Painted from back to front: the rear post or walls come before the things, the other three posts
 * and the beam after them, so those overlap what stands inside.
 */
export function shed(f: Frame, own: Shed, random: Random) {
  const { corners, z, height, inside, trim } = own
  const [x0, y0, x1, y1] = corners
  const floor = soft([f(x0, y0, z), f(x1, y0, z), f(x1, y1, z), f(x0, y1, z)], 5)
  const pillar = (x: number, y: number) => post(f(x, y, z), f(x, y, z + height), trim)
  const beam = open([f(x0, y1, z + height - 3), f(x1, y1, z + height - 3), f(x1, y0, z + height - 3)])
  // Sorts a copy, so the caller's list keeps its order. Smaller x + y is farther away: a thing at
  // 1, 1 is painted before one at 2, 0.5.
  const things = [...inside].sort((a, b) => a[0] + a[1] - b[0] - b[1]).map(([x, y, svg]) => at(...f(x, y, z), svg))
  return (
    path(floor, z ? '#d8c6a8' : dim(C.earth, 0.3)) +
    rearWalls(f, own, random) +
    (own.wall ? '' : pillar(x0, y0)) +
    things.join('') +
    pillar(x1, y0) +
    pillar(x0, y1) +
    pillar(x1, y1) +
    line(beam, C.woodDim, 6) +
    line(beam, C.wood, 3)
  )
}
