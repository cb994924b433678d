/** Whole roofs over four walls: gable, hip, and the narrow skirt between two storeys. */
import { at, circle, dim, g, gradAt, line, lit, n, open, type Pt, path, poly } from '../kit/index.ts'
import { type Frame, lerp, type P3 } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { vent } from './openings.ts'
import { type Covering, slope } from './slope.ts'

export interface RoofOpt {
  type: 'gable' | 'hip'
  ridge: 'x' | 'y'
  kind: Covering | undefined
  color: string
  rise: number
  curl: number
  wallColor: string
  ruin: number
  seed: number
  /** How far the eaves stand out, in tiles. */
  over?: number
  /** Golden ridge with a ball on each end, and golden tile ends. */
  crest?: boolean
  /** A hip roof without ridge. */
  peak?: boolean
  /** Colour of the ridge, if it is not the roof's. */
  ridgeColor?: string
}

const GILT = '#eeb03c'

/** A roof's measures along its ridge (a) and across it (b), whichever way the ridge runs. */
interface Measures {
  f: Frame
  o: RoofOpt
  a0: number
  a1: number
  b0: number
  b1: number
  middle: number
  half: number
  over: number
  /** Height of the walls, of the ridge above them, and how much the eave hangs below. */
  z: number
  rise: number
  drop: number
  sag: number
  swapped: boolean
  place: (a: number, b: number, z: number) => P3
}

function measure(f: Frame, [x0, y0, x1, y1]: Walls, z: number, o: RoofOpt): Measures {
  const swapped = o.ridge === 'y'
  const [a0, a1, b0, b1] = swapped ? [y0, y1, x0, x1] : [x0, x1, y0, y1]
  const over = o.over ?? 0.13
  const half = (b1 - b0) / 2
  return {
    f,
    o,
    a0,
    a1,
    b0,
    b1,
    half,
    over,
    z,
    swapped,
    rise: o.rise,
    middle: (b0 + b1) / 2,
    drop: (o.rise * over) / half,
    sag: o.kind === 'thatch' ? 2 : Math.min(7, o.rise * 0.12),
    place: (a, b, height) => (swapped ? [b, a, height] : [a, b, height]),
  }
}

/** The face that the viewer sees, and what a ruin does to it. */
const faceOptions = ({ o, sag, half, swapped }: Measures) => ({
  color: o.color,
  kind: o.kind,
  sag,
  lift: [o.curl, o.curl] as [number, number],
  side: swapped ? ('right' as const) : ('left' as const),
  seed: o.seed,
  ends: o.crest ? GILT : undefined,
  hole: o.ruin ? 1 + Math.round(o.ruin * half) : 0,
  moss: Math.round(o.ruin * 5),
})

/** The round cap along the ridge, with its ends turned up. */
function ridgeCap({ f, o }: Measures, from: P3, to: P3) {
  const [ax, ay] = f(...from)
  const [bx, by] = f(...to)
  const thatched = o.kind === 'thatch'
  const up = thatched ? 0 : 7
  const colour = o.ridgeColor ?? (o.crest ? GILT : dim(o.color, thatched ? 0.16 : 0.3))
  const way = bx > ax ? 1 : -1
  const middle = `${n((ax + bx) / 2)} ${n((ay + by) / 2 + 1)}`
  const start = `M${n(ax - 2 * way)} ${n(ay - up)}Q${n(ax + 6 * way)} ${n(ay + 0.5)} ${middle}`
  const d = `${start}Q${n(bx - 8 * way)} ${n(by - 0.5)} ${n(bx + 3 * way)} ${n(by - up)}`
  return (
    line(d, dim(colour, 0.25), thatched ? 11 : 8) +
    line(d, colour, thatched ? 8 : 5.4) +
    at(0, -1.6, line(d, lit(colour, 0.5), 1.8, { opacity: 0.8 }))
  )
}

/** Golden ball on a peak. */
const finial = circle(0, -5, 6, C.goldDim) + circle(-1.2, -6.4, 3.6, C.gold)
const crest = ({ f, o }: Measures, ...ends: P3[]) => (o.crest ? ends.map(end => at(...f(...end), finial)).join('') : '')

/** The triangle of wall under a gable roof. */
function gableWall(m: Measures) {
  const { f, o, z, place, middle, half, a1, b0, b1, rise, sag, swapped } = m
  const edge: Pt[] = []
  for (let i = -6; i <= 6; i++) {
    const t = Math.abs(i) / 6
    const height = lerp(rise, 0, t) - sag * Math.sin(Math.PI * t)
    edge.push(f(...place(a1, middle - (i / 6) * half, z + height - 2)))
  }
  const wall = swapped ? o.wallColor : dim(o.wallColor, 0.22)
  const shade = gradAt(
    [
      [0, dim(wall, 0.22)],
      [0.6, wall],
    ],
    f(...place(a1, middle, z + rise)),
    f(...place(a1, middle, z)),
  )
  const beam = open([f(...place(a1, b1, z - 2)), f(...place(a1, b0 + 0.04, z - 2))])
  const hole = g(vent(!swapped), { transform: `matrix(1 ${swapped ? 0.5 : -0.5} 0 1 0 0)` })
  return (
    path(poly(edge), shade) +
    at(...f(...place(a1, middle, z + rise * 0.36)), hole) +
    line(beam, swapped ? C.wood : dim(C.wood, 0.22), 4.5)
  )
}

/** The roof's edge over the gable: the far half is computed, the near half follows the slope. */
function verge(m: Measures, slopeAt: (s: number, t: number) => Pt) {
  const { f, o, z, place, middle, half, over, a1, rise, drop, sag, swapped } = m
  const near: Pt[] = []
  const far: Pt[] = []
  for (let i = 0; i <= 8; i++) {
    const t = i / 8
    const height = z + lerp(rise, -drop, t) - sag * 0.3 * Math.sin(Math.PI * t) + o.curl * 0.3 * t * t + 2.5 * t
    near.push(slopeAt(1, t))
    far.push(f(...place(a1 + over, middle - t * (half + over), height)))
  }
  const thatched = o.kind === 'thatch'
  const thick = thatched ? 13 : 8
  const band = (p: Pt[]) => poly([...p, ...[...p].reverse().map(([x, y]): Pt => [x, y + thick])])
  const colour = thatched ? dim(o.color, 0.12) : lit(o.color, 0.35)
  return (
    g(path(band(far.slice(0, 8)), C.shadow), { opacity: 0.22, transform: 'translate(-3 7)' }) +
    path(band(far), dim(colour, swapped ? 0.1 : 0.34)) +
    path(band(near), swapped ? colour : dim(colour, 0.2)) +
    line(open(far), lit(colour, 0.4), 1.8, { opacity: 0.75 }) +
    line(open(near), lit(colour, 0.6), 2)
  )
}

function gable(m: Measures) {
  const { f, z, place, middle, over, a0, a1, b1, rise, drop } = m
  const [start, end, eave] = [a0 - over, a1 + over, b1 + over]
  const near = slope(
    f,
    place(start, middle, z + rise),
    place(end, middle, z + rise),
    place(end, eave, z - drop),
    place(start, eave, z - drop),
    faceOptions(m),
  )
  const cap = ridgeCap(m, place(start, middle, z + rise + 1), place(end, middle, z + rise + 1))
  const balls = crest(m, place(start, middle, z + rise + 5), place(end, middle, z + rise + 5))
  return gableWall(m) + near.svg + verge(m, near.at) + cap + balls
}

/** The cap over the edge where two faces of a hip roof meet. */
function hipCap(slopeAt: (s: number, t: number) => Pt, end: number, { color, crest, ridgeColor }: RoofOpt) {
  const edge = open(Array.from({ length: 9 }, (_, i) => slopeAt(end, i / 8)))
  const colour = ridgeColor ?? (crest ? GILT : dim(color, 0.28))
  return (
    line(edge, dim(colour, 0.25), 7) +
    line(edge, colour, 4.6) +
    at(-0.6, -1.2, line(edge, lit(colour, 0.5), 1.6, { opacity: 0.8 }))
  )
}

function hip(m: Measures) {
  const { f, o, z, place, middle, half, over, a0, a1, b0, b1, rise, drop, swapped } = m
  const inset = Math.min(half * (o.peak ? 1 : 0.85), (a1 - a0) / 2)
  const [ridgeStart, ridgeEnd, top] = [a0 + inset, a1 - inset, z + rise]
  const eave = (a: number, b: number) => place(a, b, z - drop)
  const own = faceOptions(m)
  const peak = place(ridgeEnd, middle, top)
  const far = slope(f, peak, peak, eave(a1 + over, b0 - over), eave(a1 + over, b1 + over), {
    ...own,
    hole: 0,
    side: swapped ? 'left' : 'right',
    seed: o.seed + 1,
  })
  const near = slope(
    f,
    place(ridgeStart, middle, top),
    peak,
    eave(a1 + over, b1 + over),
    eave(a0 - over, b1 + over),
    own,
  )
  const caps = hipCap(near.at, 0, o) + hipCap(far.at, 1, o) + hipCap(near.at, 1, o)
  const crown =
    ridgeEnd - ridgeStart > 0.05
      ? ridgeCap(m, place(ridgeStart, middle, top + 1), place(ridgeEnd, middle, top + 1)) +
        crest(m, place(ridgeStart, middle, top + 4), place(ridgeEnd, middle, top + 4))
      : at(...f(...place(ridgeStart, middle, top)), finial)
  return far.svg + near.svg + caps + crown
}

/** Two opposite corners of the walls below a roof, in tiles. */
type Walls = [x0: number, y0: number, x1: number, y1: number]

/** Over walls that end at height z. */
export function roof(f: Frame, walls: Walls, z: number, o: RoofOpt) {
  const measures = measure(f, walls, z, o)
  return o.type === 'gable' ? gable(measures) : hip(measures)
}

/** How far a skirt stands out, in tiles; its edges above and below the upper end of the walls, in pixels. */
const SKIRT = { out: 0.17, up: 8, drop: 12, curl: 7 }

/** A narrow roof between two storeys. */
export function roofSkirt(f: Frame, [x0, y0, x1, y1]: Walls, z: number, own: Pick<RoofOpt, 'color' | 'kind' | 'seed'>) {
  const { out, up, drop, curl } = SKIRT
  const [high, low] = [z + up, z - drop]
  const shared = { ...own, sag: 2, lift: [curl, curl] as [number, number] }
  const corner: P3 = [x1 + out, y1 + out, low]
  const right = slope(f, [x1, y1, high], [x1, y0, high], [x1 + out, y0 - out, low], corner, {
    ...shared,
    side: 'right',
  })
  const left = slope(f, [x0, y1, high], [x1, y1, high], corner, [x0 - out, y1 + out, low], {
    ...shared,
    side: 'left',
    seed: own.seed + 1,
  })
  const edge = open(Array.from({ length: 5 }, (_, i) => left.at(1, i / 4)))
  const cap = dim(own.color, 0.28)
  return right.svg + left.svg + line(edge, dim(cap, 0.2), 6) + line(edge, cap, 4)
}
