/**
 * The solids of which the room and its furniture are made. x runs along the right wall, y along the left one, z up. A piece
 * stands with the back corner of its foot on (0, 0, 0). Faces are drawn flat, from their upper left corner.
 */
import { spot } from '../icons/bodies/solids.ts'
import {
  across,
  castShadow,
  circle,
  contour,
  dim,
  ellipse,
  fade,
  g,
  grad,
  line,
  lit,
  n,
  open,
  type Pt,
  path,
  points,
  poly,
  rect,
  repeat,
  soft,
  within,
} from '../kit/index.ts'
import { C } from '../palette.ts'

export type Place = [x: number, y: number, z: number]
type Size = [width: number, length: number, height: number]
/** Flat art for a face of this size. */
export type Face = (width: number, height: number) => string

/** Where no light falls. */
export const SHADE = '#3f3560'

const lay = (matrix: string, [x, y, z]: Place, drawing: string) =>
  g(drawing, { transform: `matrix(${matrix} ${spot(x, y, z).map(n).join(' ')})` })
/** Flat art that looks to the lower left. */
export const onLeft = (x: number, y: number, z: number, drawing: string) => lay('.87 .45 0 1', [x, y, z], drawing)
/** Flat art that looks to the lower right: its left end is the nearest. */
export const onRight = (x: number, y: number, z: number, drawing: string) => lay('.87 -.45 0 1', [x, y, z], drawing)
/** Flat art that lies, with x and y as on the floor. */
export const lying = (x: number, y: number, z: number, drawing: string) => lay('.87 .45 -.87 .45', [x, y, z], drawing)

const seen = (places: Place[]) => places.map((place): Pt => spot(...place))
/** The outline of an area between places in the room. */
export const area = (...places: Place[]) => poly(seen(places))
const softArea = (radius: number, ...places: Place[]) => soft(seen(places), radius)
/** A line from place to place. */
export const along = (...places: Place[]) => open(seen(places))

const outline = contour(2.4, C.ink, 0.92, 6)
export const outlined = (drawing: string | string[]) => g(drawing, { filter: outline })
/** An icon has a line of its own, and these would be too thin for its pixels. */
export const withoutLines = (drawing: string) => drawing.replaceAll(` filter="${outline}"`, '')

/** What is drawn for a larger area, cut off at the edges of a face. */
export const cropped = (w: number, h: number, drawing: string) => within(`M0 0H${n(w)}V${n(h)}H0Z`, drawing)

// ---- shadows ----------------------------------------------------------------------------------------

/** A shadow with a soft edge. A blurred one would look alike, but take ten times as long to bake. */
export function softShadow(outline: string, softness: number, opacity: number) {
  const steps = 6
  const layer = (i: number) =>
    path(outline, SHADE, {
      stroke: SHADE,
      strokeWidth: (2 * softness * i) / steps,
      strokeLinejoin: 'round',
      opacity: opacity / steps,
    })
  return repeat(steps, layer)
}

/** On the ground or on a table: as wide as the foot, and a little further on the side away from the window. */
export function footShadow([x, y, z]: Place, [w, l]: [width: number, length: number], reach = 26) {
  const [far, near] = [x + w + reach * 0.5, y + l + reach * 0.1]
  return softShadow(area([x, y, z], [far, y + reach / 5, z], [far, near, z], [x, near, z]), reach * 0.5, 0.42)
}

const EDGES = { left: [0, 0, 1, 0], right: [1, 0, 0, 0], top: [0, 0, 0, 1] }
/** Shade on a face, dark at one edge and gone at the other. */
export function shadeFrom(edge: keyof typeof EDGES, w: number, h: number, opacity = 0.34) {
  const shade = grad(
    [
      [0, SHADE, opacity],
      [0.35, SHADE, opacity * 0.4],
      [1, SHADE, 0],
    ],
    ...EDGES[edge],
  )
  return rect(0, 0, w, h, shade)
}

/** Of a thing that stands so far from the right wall, on that wall. */
export const wallShadow = (w: number, h: number, distance: number) =>
  onLeft(0, -distance, h, softShadow(`M10 14H${w + 10}V${h}H10Z`, 9, 0.3))

/** What hangs on a wall, with its shadow there. */
export const hung = (drawing: string | string[]) => g(outlined(drawing), { filter: castShadow(9, 12, 4, SHADE, 0.34) })

// ---- solids -----------------------------------------------------------------------------------------

type Faces = Face | { left?: Face; right?: Face; top?: Face }

/** A box whose back corner stands at `place`. Light and shade come by themselves: its faces are drawn in plain colours. */
export function box([x, y, z]: Place, [w, l, h]: Size, colour: string, faces: Faces = {}) {
  const { left, right, top } = typeof faces === 'function' ? { left: faces, right: faces, top: faces } : faces
  const face = (width: number, height: number, light: string, drawn?: Face) =>
    rect(0, 0, width, height, colour, 0, { stroke: colour, strokeWidth: 1.2 }) +
    (drawn?.(width, height) ?? '') +
    rect(-0.6, -0.6, width + 1.2, height + 1.2, light)
  const edge = Math.min(2, 0.7 + Math.min(w, l, h) / 30)
  return g([
    onLeft(x, y + l, z + h, face(w, h, FRONT_LIGHT, left)),
    onRight(x + w, y + l, z + h, face(l, h, SIDE_LIGHT, right)),
    lying(x, y, z + h, face(w, l, TOP_LIGHT, top)),
    line(along([x, y + l, z + h], [x + w, y + l, z + h], [x + w, y, z + h]), lit(colour, 0.75), edge, { opacity: 0.7 }),
    line(along([x + w, y + l, z + h - 2], [x + w, y + l, z]), dim(colour, 0.5), edge * 0.9, { opacity: 0.5 }),
  ])
}
const FRONT_LIGHT = grad([
  [0, '#fff3c4', 0.1],
  [0.5, '#fff3c4', 0],
  [1, '#5a2a44', 0.1],
])
const SIDE_LIGHT = grad([
  [0, '#5a2a50', 0.24],
  [1, '#5a2a50', 0.36],
])
const TOP_LIGHT = grad([
  [0, '#fff6d0', 0.2],
  [1, '#fff6d0', 0.36],
])

/** A round body. Its shape is a list of radius and height, from the foot upwards. */
export function lathe([x, y, z]: Place, shape: string, colour: string, mouth?: string) {
  const rings = points(shape)
  const [middle, ground] = spot(x, y, z)
  const side = (direction: number) =>
    rings.map(([radius, height]): Pt => [middle + direction * radius, ground - height])
  const [left, right] = [side(-1), side(1).reverse()]
  const [[foot], [rim, top]] = [rings[0], rings[rings.length - 1]]
  const body = `${open([left[0]])}${bulging(left)}L${right[0].map(n).join(' ')}${bulging(right)}`
  const shine = across(lit(colour, 0.36), colour, dim(colour, 0.36), 0.45)
  return (
    path(`${body}A${n(foot)} ${n(foot / 2)} 0 0 1 ${left[0].map(n).join(' ')}Z`, shine) +
    ellipse(middle, ground - top, rim, rim / 2, mouth ?? lit(colour, 0.35), {
      stroke: dim(colour, 0.35),
      strokeWidth: 1,
    })
  )
}
/** Curves that are upright at each point. */
const bulging = (points: Pt[]) =>
  points
    .slice(1)
    .map(([x, y], i) => {
      const half = (points[i][1] + y) / 2
      return `C${n(points[i][0])} ${n(half)} ${n(x)} ${n(half)} ${n(x)} ${n(y)}`
    })
    .join('')

interface Cover {
  radius?: number
  left?: string
  right?: string
  top?: string
}
/** A box without edges: cushions, folded quilts, bundles. */
export function cushion([x, y, z]: Place, [w, l, h]: Size, colour: string, cover: Cover = {}) {
  const { radius = 12, left = '', right = '', top = '' } = cover
  const [far, near, lid] = [x + w, y + l, z + h]
  const hull = softArea(radius, [x, near, z], [far, near, z], [far, y, z], [far, y, lid], [x, y, lid], [x, near, lid])
  const away = area(
    [far - 4, near + 20, z - 20],
    [far + 30, near + 20, z - 20],
    [far + 30, y - 30, lid],
    [far - 4, y - 30, lid],
  )
  const upper = softArea(
    radius,
    [x + 3, y + 3, lid],
    [far - 3, y + 3, lid],
    [far - 3, near - 3, lid],
    [x + 3, near - 3, lid],
  )
  return g([
    path(hull, fade(lit(colour, 0.12), dim(colour, 0.2), 0, 0, 0.5, 1)),
    within(hull, [path(away, dim(colour, 0.27)), onLeft(x, near, lid, left), onRight(far, near, lid, right)]),
    path(upper, lit(colour, 0.24)),
    top && within(upper, lying(x, y, lid, top)),
    line(along([x + 8, near - 3, lid], [far - 6, near - 3, lid], [far - 3, y + 8, lid]), lit(colour, 0.75), 2.2, {
      opacity: 0.6,
    }),
  ])
}

/** A flat thing that stands and looks to the lower left: `front` is drawn on its outline, behind it lies its thickness. */
export const board = ([x, y, z]: Place, depth: number, shape: string, colour: string, front: string) =>
  repeat(depth / 2, i => onLeft(x, y - depth + i * 2, z, path(shape, dim(colour, 0.32)))) +
  onLeft(x, y, z, path(shape, fade(lit(colour, 0.25), dim(colour, 0.06))) + front)

// ---- fittings ---------------------------------------------------------------------------------------

export const BRASS = '#f2bf52'
const BRASS_DIM = '#a86a2c'

export const knob = (x: number, y: number) =>
  ellipse(x + 1, y + 3, 7, 6.5, SHADE, { opacity: 0.4 }) +
  circle(x, y, 5.5, fade('#fff0b8', BRASS_DIM, 0.2, 0, 0.8, 1.4))

/** A ring to pull at. */
export const pull = (x: number, y: number) =>
  circle(x, y, 6, BRASS, { stroke: BRASS_DIM, strokeWidth: 1.4 }) +
  ellipse(x, y + 12, 6.5, 9, 'none', { stroke: BRASS_DIM, strokeWidth: 4.4 }) +
  ellipse(x - 0.5, y + 11.5, 6.5, 9, 'none', { stroke: '#ffdc86', strokeWidth: 2.4 })

/** A field let into wood, dark at its upper edge and lit at its lower one. */
export const panel = (x: number, y: number, w: number, h: number, colour: string, content = '') =>
  g(
    [
      rect(0, 0, w, h, fade(dim(colour, 0.06), lit(colour, 0.12)), 3),
      content,
      line(`M1 ${n(h - 1)}V1H${n(w - 1)}`, dim(colour, 0.5), 3, { opacity: 0.6 }),
      line(`M2 ${n(h)}H${n(w)}V2`, lit(colour, 0.7), 2.2, { opacity: 0.8 }),
    ],
    { transform: `translate(${n(x)} ${n(y)})` },
  )

/** A large flower with two leaves, as it is printed on cloth and painted on boxes. */
export const peony = (x: number, y: number, radius: number, colour = '#f6a3b0') =>
  g(
    [
      path('M-1.5 .2Q-1 -.7 -.4 0Q-1 .8 -1.5 .2ZM1.45 -.5Q.7 -1 .3 -.2Q1 .4 1.45 -.5Z', '#4f9a5c'),
      repeat(6, i =>
        circle(Math.cos(i * 1.047) * 0.58, Math.sin(i * 1.047) * 0.58, 0.46, i % 2 ? colour : lit(colour, 0.3)),
      ),
      circle(0, 0, 0.5, dim(colour, 0.18)) + circle(0, 0, 0.26, '#ffd970'),
    ],
    { transform: `translate(${n(x)} ${n(y)}) rotate(-35) scale(${n(radius)})` },
  )

/** Two broad streaks of light on glass or lacquer. */
export const sheen = (w: number, h: number, opacity = 0.22) =>
  cropped(
    w,
    h,
    line(
      `M${n(w * 0.1)} ${n(h * 0.66)}L${n(w * 0.56)} -4M${n(w * 0.26)} ${n(h * 0.74)}L${n(w * 0.78)} -4`,
      '#ffffff',
      9,
      { opacity },
    ),
  )
