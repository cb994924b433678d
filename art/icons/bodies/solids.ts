/** Solids as the room has them, but plain enough for an icon: x runs to the lower right, y to the lower left, z up. Draw them back to front. */
import { dim, g, line, lit, numbers, open, type Pt, path, poly } from '../../kit/index.ts'

type Spot = [x: number, y: number, z: number]
type Size = [width: number, length: number, height: number]
interface Faces {
  top?: string
  left?: string
  right?: string
}

/** Where a place in space lies on the icon. */
export const spot = (x: number, y: number, z = 0): Pt => [(x - y) * 0.87, (x + y) * 0.45 - z]

/** A flat face; the thin stroke rounds its corners. */
const face = (points: Pt[], fill: string) =>
  path(poly(points), fill, { stroke: fill, strokeWidth: 1.6, strokeLinejoin: 'round' })

/** A box whose back corner stands on `at`. */
export function box([x, y, z]: Spot, [width, length, height]: Size, colour: string, faces: Faces = {}) {
  const corner = (dx: number, dy: number, dz: number) => spot(x + dx * width, y + dy * length, z + dz * height)
  const edge = [corner(0, 1, 1), corner(1, 1, 1), corner(1, 0, 1)]
  return g([
    face([corner(0, 1, 1), corner(1, 1, 1), corner(1, 1, 0), corner(0, 1, 0)], faces.left ?? colour),
    face(
      [corner(1, 1, 1), corner(1, 0, 1), corner(1, 0, 0), corner(1, 1, 0)],
      faces.right ?? dim(faces.left ?? colour, 0.24),
    ),
    face([corner(0, 0, 1), ...[...edge].reverse()], faces.top ?? lit(colour, 0.42)),
    line(open(edge), lit(colour, 0.75), 1.6, { opacity: 0.7 }),
  ])
}

/** Places in space, written as "x y z, x y z". */
const places = (list: string) => numbers(list).map(([x, y, z]) => spot(x, y, z))

/** A line drawn on a face. */
export const seam = (list: string, colour: string, width = 2, opacity = 0.6) =>
  line(open(places(list)), colour, width, { opacity })

/** A flat patch anywhere in space: cloth, paper, glass. */
export const patch = (list: string, fill: string) => face(places(list), fill)
