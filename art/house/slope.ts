/** One roof face with its covering: tiles, thatch, planks or shingles. */
import { dim, ellipse, gradAt, line, lit, open, type Pt, path, poly, type Random, repeat, rng } from '../kit/index.ts'
import { type Frame, mid3, type P3 } from '../kit/iso.ts'
import { C } from '../palette.ts'

export type Covering = 'tile' | 'thatch' | 'plank' | 'shingle'
export interface SlopeOpt {
  color: string
  kind?: Covering
  /** Bends the slope inwards, in pixels. */
  sag?: number
  /** Raises the eave's two ends: the curled corners. */
  lift?: [number, number]
  thick?: number
  /** Which way the face looks; the right one lies in the shade. */
  side?: 'left' | 'right'
  seed?: number
  hole?: number
  moss?: number
  /** Colour of the round tile ends, if it is not the roof's. */
  ends?: string
}

/** The point at s along and t down a roof face, both 0..1. */
type Surface = (s: number, t: number) => Pt
interface Face {
  at: Surface
  colour: string
  /** Length of the eave on the screen. */
  width: number
  thick: number
  random: Random
  /** Colour of the tile ends. */
  ends: string
}

/** Places at even distances along an edge. */
const sampled = (steps: number, place: (t: number) => Pt) =>
  Array.from({ length: steps + 1 }, (_, i) => place(i / steps))
const lower = (list: Pt[], by: number) => list.map(([x, y]): Pt => [x, y + by])

/** a-b is the upper edge, d-c the eave below it (a above d, b above c). */
function surface(f: Frame, [a, b, c, d]: P3[], sag: number, [liftStart, liftEnd]: [number, number]): Surface {
  return (s, t) => {
    const p = mid3(mid3(a, b, s), mid3(d, c, s), t)
    const curl = liftStart * Math.max(0, 1 - s * 2.2) ** 2 + liftEnd * Math.max(0, s * 2.2 - 1.2) ** 2
    return f(p[0], p[1], p[2] - sag * Math.sin(Math.PI * t) + curl * t * t)
  }
}

const course = (at: Surface, t: number) => open(sampled(8, s => at(s, t)))

function tiles({ at, colour, width, random, ends }: Face) {
  const columns = Math.max(4, Math.round(width / 13))
  const column = (i: number) => {
    const joint = open(sampled(6, t => at(i / columns, t)))
    const shine = open(sampled(6, t => at(Math.min(1, i / columns + 0.42 / columns), t)))
    return (
      (i ? line(joint, dim(colour, 0.36), 2.4, { opacity: 0.55 }) : '') +
      line(shine, lit(colour, 0.5), 2.6, { opacity: 0.5 })
    )
  }
  return (
    repeat(columns, column) +
    repeat(3, i => line(course(at, (i + 1) / 4), dim(colour, 0.4), 1.4, { opacity: 0.28 })) +
    tileEnds(at, ends, width, columns) +
    oddTiles(at, colour, width, columns, random)
  )
}

const tileEnds = (at: Surface, colour: string, width: number, columns: number) =>
  repeat(columns, i => {
    const [x, y] = at((i + 0.5) / columns, 1)
    const r = width / columns / 2
    return (
      ellipse(x, y + 2.5, r * 0.92, r * 0.98, dim(colour, 0.18)) +
      ellipse(x - 0.6, y + 1.6, r * 0.55, r * 0.6, lit(colour, 0.25))
    )
  })

/** A few tiles are a little lighter or darker than the others. */
function oddTiles(at: Surface, colour: string, width: number, columns: number, random: Random) {
  let out = ''
  for (let k = 0; k < width / 26; k++) {
    const i = random.int(0, columns - 1)
    const j = random.int(0, 3)
    const [s0, s1, t0, t1] = [i / columns, (i + 1) / columns, j / 4, (j + 1) / 4]
    const tone = random.f() > 0.5 ? lit(colour, 0.5) : dim(colour, 0.3)
    out += path(poly([at(s0, t0), at(s1, t0), at(s1, t1), at(s0, t1)]), tone, { opacity: 0.28 })
  }
  return out
}

function thatch({ at, colour, width, thick, random }: Face) {
  /** Bundles end in uneven steps; the lowest are those of the eave, drawn below. */
  const layer = (j: number) => {
    const steps = Math.round(width / 9)
    const uneven = (_: unknown, i: number) =>
      at(i / steps, Math.min(1, (j + 1) / 4 - (i % 2 ? 0.05 : 0) - random.f() * 0.03))
    const edge = Array.from({ length: steps + 1 }, uneven)
    if (j === 3) return ''
    return (
      line(open(edge), dim(colour, 0.34), 2.2, { opacity: 0.55 }) +
      line(open(lower(edge, 2.4)), lit(colour, 0.5), 1.8, { opacity: 0.6 })
    )
  }
  const stalk = () => {
    const [s, t] = [random.f(), random.f() * 0.9]
    const tone = random.f() > 0.5 ? lit(colour, 0.6) : dim(colour, 0.3)
    return line(open([at(s, t), at(s, Math.min(1, t + 0.1))]), tone, 1.3, { opacity: 0.5 })
  }
  const bundles = width / 7
  const bundle = (i: number) => {
    const [x, y] = at((i + 0.5) / bundles, 1)
    return ellipse(x, y + thick * 0.45, 5.2, thick * 0.72, i % 2 ? dim(colour, 0.2) : dim(colour, 0.12))
  }
  const eave = sampled(12, s => lower([at(s, 1)], -1)[0])
  return (
    repeat(4, layer) +
    repeat(Math.ceil(width * 0.7), stalk) +
    repeat(Math.ceil(bundles), bundle) +
    line(open(eave), lit(colour, 0.55), 2, { opacity: 0.7 })
  )
}

function boards({ at, colour, width }: Face, kind: Covering) {
  const [rows, size] = kind === 'plank' ? [4, 34] : [5, 13]
  const columns = Math.round(width / size)
  const lap = (i: number) =>
    line(course(at, (i + 1) / rows), dim(colour, 0.4), 2, { opacity: 0.5 }) +
    line(course(at, (i + 1) / rows + 0.035), lit(colour, 0.5), 1.5, { opacity: 0.45 })
  /** Between two boards; those of the next row are half a board further. */
  const joint = (row: number, i: number) => {
    const s = (i + (row % 2) * 0.5) / columns + 0.01
    if (s >= 0.99) return ''
    return line(open([at(s, row / rows), at(s, (row + 1) / rows)]), dim(colour, 0.4), 1.4, { opacity: 0.4 })
  }
  return (
    repeat(rows - 1, lap) +
    repeat(rows, row => repeat(columns, i => joint(row, i))) +
    line(open(sampled(12, s => at(s, 1))), lit(colour, 0.5), 1.6, { opacity: 0.7 })
  )
}

function mossPatch({ at, random }: Face) {
  const [x, y] = at(random.f(), random.range(0.3, 0.95))
  return (
    ellipse(x, y, random.range(6, 13), random.range(3, 6), C.leaf, { opacity: 0.75 }) +
    ellipse(x - 2, y - 1.5, 4, 2, C.leafLit, { opacity: 0.8 })
  )
}

/** A hole through which two rafters show. */
function hole({ at, colour, random }: Face) {
  const s = random.range(0.18, 0.62)
  const t = random.range(0.2, 0.45)
  const ds = random.range(0.15, 0.24)
  const dt = random.range(0.28, 0.42)
  const rim = Array.from({ length: 9 }, (_, i) => {
    const angle = (i / 9) * 6.283
    const worn = 1 + (random.f() - 0.5) * 0.55
    const [across, down] = [(Math.cos(angle) * ds * worn) / 2, (Math.sin(angle) * dt * worn) / 2]
    return at(s + ds / 2 + across, t + dt / 2 + down)
  })
  const rafter = (share: number, top: number, bottom: number) =>
    open([at(s + ds * share, t + top), at(s + ds * share, t + dt - bottom)])
  return (
    path(poly(rim), '#4a3440') +
    line(poly(rim), dim(colour, 0.5), 2) +
    line(rafter(0.35, 0.03, 0.02), C.woodLit, 3) +
    line(rafter(0.7, 0.05, 0.05), C.wood, 3)
  )
}

const covering = (face: Face, kind: Covering) =>
  kind === 'tile' ? tiles(face) : kind === 'thatch' ? thatch(face) : boards(face, kind)

/**
 * One roof slope; corners in the order upper start, upper end, eave end, eave start. `at` tells where a place s along and
 * t down it lies on the screen.
 */
export function slope(f: Frame, a: P3, b: P3, c: P3, d: P3, o: SlopeOpt) {
  const kind = o.kind ?? 'tile'
  const thick = o.thick ?? (kind === 'thatch' ? 11 : 6)
  const at = surface(f, [a, b, c, d], o.sag ?? 5, o.lift ?? [0, 0])
  const colour = o.side === 'right' ? dim(o.color, 0.2) : o.color
  const eave = sampled(12, s => at(s, 1))
  const down = sampled(6, t => at(1, t)).slice(1)
  const up = sampled(6, t => at(0, 1 - t)).slice(1, -1)
  const outline = [...sampled(6, s => at(s, 0)), ...down, ...[...eave].reverse().slice(1), ...up]
  const [ridgeMiddle, eaveMiddle] = [at(0.5, 0), at(0.5, 1)]
  const [cornerX, cornerY] = at(0, 1)
  const width = Math.hypot(eaveMiddle[0] - cornerX, eaveMiddle[1] - cornerY) * 2
  const face: Face = { at, colour, width, thick, random: rng(o.seed ?? 7), ends: o.ends ?? colour }
  const light = gradAt(
    [
      [0, lit(colour, 0.3)],
      [0.45, colour],
      [1, dim(colour, 0.12)],
    ],
    ridgeMiddle,
    eaveMiddle,
  )
  const svg = [
    path(poly([...eave, ...lower([...eave].reverse(), thick)]), dim(colour, 0.42)),
    path(poly(outline), light),
    covering(face, kind),
    repeat(o.moss ?? 0, () => mossPatch(face)),
    repeat(o.hole ?? 0, () => hole(face)),
  ]
  return { svg: svg.join(''), at }
}
