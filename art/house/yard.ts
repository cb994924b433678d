/** The plot under a building: hides the tile grid and ties the sprite to the ground. */
import { at, dim, ellipse, lit, type Pt, path, type Random, rng, soft } from '../kit/index.ts'
import { type Frame, lerp } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { tuft } from '../props/index.ts'

export type YardKind = 'earth' | 'stone'
/**
 * In tiles, and larger than the wear of 0.035, so a worn point still lies at least 0.015 inside
 * the plot.
 */
const MARGIN = 0.05

/** The plot's outline, worn a little between the corners. */
function outline(f: Frame, random: Random) {
  const points: Pt[] = []
  const side = (from: Pt, to: Pt) => {
    // About four points per tile: a side of 2.9 gets 12 steps.
    const steps = Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) * 4)
    // The end point is left out because the next side starts with it; otherwise each corner would
    // appear twice.
    for (let i = 0; i < steps; i++) {
      const t = i / steps
      // Corners stay exact; other points shift by the same amount on both axes.
      const worn = i ? random.range(-0.035, 0.035) : 0
      points.push(f(lerp(from[0], to[0], t) + worn, lerp(from[1], to[1], t) + worn))
    }
  }
  const [right, front] = [f.w - MARGIN, f.l - MARGIN]
  side([MARGIN, MARGIN], [right, MARGIN])
  side([right, MARGIN], [right, front])
  side([right, front], [MARGIN, front])
  side([MARGIN, front], [MARGIN, MARGIN])
  return points
}

function slab([x, y]: Pt, colour: string, random: Random) {
  const diamond: Pt[] = [
    [x - 13, y],
    [x, y - 6.5],
    [x + 13, y],
    [x, y + 6.5],
  ]
  return path(soft(diamond, 4), random.f() > 0.5 ? lit(colour, 0.5) : dim(colour, 0.12), { opacity: 0.8 })
}
function trodden([x, y]: Pt, colour: string, random: Random) {
  const [rx, ry] = [random.range(5, 14), random.range(2, 5)]
  return ellipse(x, y, rx, ry, random.f() > 0.5 ? lit(colour, 0.45) : dim(colour, 0.12), { opacity: 0.7 })
}

export function yard(f: Frame, kind: YardKind, seed: number) {
  const random = rng(seed)
  const colour = kind === 'earth' ? C.earthLit : '#dfd6c6'
  const points = outline(f, random)
  // Shifted 3 down on the screen and painted first, the darker copy shows as the plot's edge below
  // the front sides.
  const lowered = points.map(([x, y]): Pt => [x, y + 3])
  let out = path(soft(lowered, 12), dim(colour, 0.3), { opacity: 0.55 }) + path(soft(points, 12), colour)
  // Three marks per square tile, so a plot of 2 by 3 gets 18, all kept 0.2 inside the border.
  for (let i = 0; i < f.w * f.l * 3; i++) {
    const place = f(random.range(0.2, f.w - 0.2), random.range(0.2, f.l - 0.2))
    out += (kind === 'stone' ? slab : trodden)(place, colour, random)
  }
  for (let i = 0; i < (f.w + f.l) * 2; i++) {
    // Tufts grow only from points of the worn outline, so they follow its irregular edge.
    const [x, y] = points[random.int(0, points.length - 1)]
    const size = random.range(0.5, 0.8)
    out += at(x, y + 2, tuft(size, random.f() > 0.5 ? C.tuft : C.leaf))
  }
  return out
}
