/**
 * Solids made by extruding a profile. One description gives all four driving directions with the right light.
 * a = along the vehicle (0 rear .. length front) in tiles, b = across (0 far .. width near side), z in px.
 */
import { blur, circle, dim, grad, lit, n, type Pt, path, poly, repeat, soft } from '../kit/index.ts'
import { frame, lerp } from '../kit/iso.ts'
import { C } from '../palette.ts'

export type Dir = 'px' | 'py' | 'nx' | 'ny'
export type Rig = ReturnType<typeof rig>
/** Pixels of height that look as long as one tile of ground. */
export const UPRIGHT = 92
const TURN = 6.2832

/** Cosines between a face's normal and the viewer: a face is seen when their sum is positive. */
const seen = (across: number, up: number) => across * 0.612 + up * 0.5

const signedArea = (p: Pt[]) =>
  p.reduce((sum, [x, y], i) => {
    const [nextX, nextY] = p[(i + 1) % p.length]
    return sum + x * nextY - nextX * y
  }, 0)

/** Points (a, z) of a circle that stands upright. */
const ring = (a: number, z: number, r: number, steps = 22): Pt[] =>
  Array.from({ length: steps }, (_, i) => {
    const angle = (i / steps) * TURN
    return [a + (Math.cos(angle) * r) / UPRIGHT, z + Math.sin(angle) * r]
  })

/** Rounded rectangle as a profile; radii: rear-bottom, front-bottom, front-top, rear-top. */
function boxy(a0: number, z0: number, a1: number, z1: number, radii: number[]): Pt[] {
  const corners = [
    { a: a0, z: z0, inA: 1, inZ: 1, from: Math.PI },
    { a: a1, z: z0, inA: -1, inZ: 1, from: 1.5 * Math.PI },
    { a: a1, z: z1, inA: -1, inZ: -1, from: 0 },
    { a: a0, z: z1, inA: 1, inZ: -1, from: 0.5 * Math.PI },
  ]
  return corners.flatMap(({ a, z, inA, inZ, from }, i): Pt[] => {
    const r = radii[i]
    if (!r) return [[a, z]]
    return Array.from({ length: 6 }, (_, step) => {
      const angle = from + ((step / 5) * Math.PI) / 2
      return [a + (inA * r) / UPRIGHT + (Math.cos(angle) * r) / UPRIGHT, z + inZ * r + Math.sin(angle) * r]
    })
  })
}

/** Upright rectangle as a profile. */
export const oblong = (a0: number, z0: number, a1: number, z1: number): Pt[] => [
  [a0, z0],
  [a1, z0],
  [a1, z1],
  [a0, z1],
]

export function rig(dir: Dir, length: number, width: number) {
  const alongX = dir[1] === 'x'
  /** It comes nearer; otherwise one sees its rear. */
  const showsFront = dir[0] === 'p'
  const f = alongX ? frame(length, width) : frame(width, length)
  const spot = (a: number, b: number, z = 0): Pt => {
    const along = showsFront ? a : length - a
    return alongX ? f(along, b, z) : f(b, along, z)
  }

  /** Colour by normal: end = towards the viewer along a, near = the visible long side, up. */
  const tone = (colour: string, end: number, near: number, up: number) => {
    const [right, left] = alongX ? [end, near] : [near, end]
    const light = up * 0.36 - 0.25 * Math.max(0, right) - 0.04 * Math.max(0, left)
    return light >= 0 ? lit(colour, light) : dim(colour, -light)
  }

  /** Profile in (a, z), from b0 to b1. */
  const slab = (profile: Pt[], b0: number, b1: number, colour: string, own: { side?: string } = {}) => {
    const outline = signedArea(profile) > 0 ? profile : [...profile].reverse()
    const faces = outline.map((from, i) => {
      const to = outline[(i + 1) % outline.length]
      const [along, up] = [(to[0] - from[0]) * UPRIGHT, to[1] - from[1]]
      const size = Math.hypot(along, up) || 1
      const [normalA, normalZ] = [(up / size) * (showsFront ? 1 : -1), -along / size]
      if (seen(normalA, normalZ) <= 0.001) return ''
      const fill = tone(colour, normalA, 0, normalZ)
      const corners = [
        spot(from[0], b0, from[1]),
        spot(to[0], b0, to[1]),
        spot(to[0], b1, to[1]),
        spot(from[0], b1, from[1]),
      ]
      return path(poly(corners), fill, { stroke: fill, strokeWidth: 0.7 })
    })
    return faces.join('') + path(poly(profile.map(([a, z]) => spot(a, b1, z))), own.side ?? tone(colour, 0, 1, 0))
  }

  /** Flat art on a long side: points (a, z). */
  const onSide = (p: Pt[], b: number, colour: string, own = {}) =>
    path(poly(p.map(([a, z]) => spot(a, b, z))), colour, own)
  /** Flat art on an end: points (b, z). */
  const onEnd = (p: Pt[], a: number, colour: string, own = {}) =>
    path(poly(p.map(([b, z]) => spot(a, b, z))), colour, own)

  /** Cylinder lying along a. */
  const tube = (a0: number, a1: number, b: number, z: number, r: number, colour: string, cap = colour) => {
    const steps = 28
    const point = (a: number, i: number): Pt => {
      const angle = (i / steps) * TURN
      return spot(a, b + (Math.cos(angle) * r) / UPRIGHT, z + Math.sin(angle) * r)
    }
    const stripe = (i: number) => {
      const angle = ((i + 0.5) / steps) * TURN
      const [near, up] = [Math.cos(angle), Math.sin(angle)]
      if (seen(near, up) <= -0.05) return ''
      const shine = up > 0.3 && up < 0.85 && near > 0 ? 0.4 : 0
      const fill = tone(colour, 0, near, up * 0.9 + shine)
      const corners = [point(a0, i), point(a1, i), point(a1, i + 1), point(a0, i + 1)]
      return path(poly(corners), fill, { stroke: fill, strokeWidth: 0.8 })
    }
    const end = Array.from({ length: steps }, (_, i) => point(showsFront ? a1 : a0, i))
    return repeat(steps, stripe) + path(poly(end), tone(cap, 1, 0, 0))
  }

  const wheel = (a: number, r: number, b = width, hub: string = C.gold, tyre = '#57475a') =>
    slab(ring(a, r, r), b - 0.1, b, tyre, { side: '#4b3d50' }) +
    onSide(ring(a, r, r * 0.62), b, tone(hub, 0, 1, 0.1)) +
    onSide(ring(a, r, r * 0.24), b, dim(hub, 0.4))

  const ground = (margin = 0.03) => {
    const corners = [
      spot(-margin, -margin),
      spot(length + margin, -margin),
      spot(length + margin, width + margin),
      spot(-margin, width + margin),
    ]
    const moved = corners.map(([x, y]): Pt => [x + 7, y + 4])
    return path(soft(moved, 12), C.shadow, { opacity: 0.28, filter: blur(2) })
  }

  /** Parts with their place along a, in drawing order: those nearer to the viewer last. */
  const sorted = (parts: [number, string][]) =>
    parts
      .sort(([x], [y]) => (showsFront ? x - y : y - x))
      .map(([, svg]) => svg)
      .join('')

  return { spot, tone, slab, ring, boxy, onSide, onEnd, tube, wheel, ground, sorted, showsFront, alongX, length, width }
}

/** The same vehicle, but what is drawn with it lies further ahead. */
export function ahead(r: Rig, by: number): Rig {
  const moved = (profile: Pt[]) => profile.map(([a, z]): Pt => [a + by, z])
  return {
    ...r,
    spot: (a, b, z) => r.spot(a + by, b, z),
    slab: (profile, ...more) => r.slab(moved(profile), ...more),
    onSide: (profile, ...more) => r.onSide(moved(profile), ...more),
    onEnd: (profile, a, ...more) => r.onEnd(profile, a + by, ...more),
  }
}

function fruit([x, y]: Pt, r: number, colour: string) {
  const light = grad(
    [
      [0, lit(colour, 0.5)],
      [0.5, colour],
      [1, dim(colour, 0.3)],
    ],
    0.1,
    0,
    0.8,
    1,
  )
  const stalk = path(`M${n(x - 2)} ${n(y - r + 1)}q2 -4 5 -3`, 'none', { stroke: C.leafDim, strokeWidth: 2 })
  return circle(x, y, r, light) + stalk
}

/** Fruit in two layers, from a0 to a1. */
export function pile({ spot, width }: Rig, a0: number, a1: number, z: number, colours: string[], r = 7) {
  const heap: { order: number; svg: string }[] = []
  for (let layer = 0; layer < 2; layer++) {
    for (let i = 0; i < 5 - layer; i++) {
      for (let j = 0; j < 3 - layer; j++) {
        const a = lerp(a0, a1, (i + 0.5 + layer * 0.5) / 5)
        const b = lerp(0.1, width - 0.1, (j + 0.5 + layer * 0.5) / 3)
        const place = spot(a, b, z + layer * r * 0.9)
        heap.push({
          order: place[1] + layer * 60,
          svg: fruit(place, r, colours[(i * 2 + j + layer) % colours.length]),
        })
      }
    }
  }
  heap.sort((x, y) => x.order - y.order)
  return heap.map(({ svg }) => svg).join('')
}
