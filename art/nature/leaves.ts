/** Masses of leaves: cloud-shaped outlines in three tones. */
import { dim, ellipse, fade, line, lit, n, type Pt, path, rng } from '../kit/index.ts'
import { C } from '../palette.ts'

const TURN = 6.283

/** Cloud-shaped outline: bumps around an ellipse. */
export function cloud(cx: number, cy: number, rx: number, ry: number, bumps: number, random = rng(1)) {
  const points = Array.from({ length: bumps }, (_, i): Pt => {
    const angle = (i / bumps) * TURN + (random.f() - 0.5) * 0.25
    const worn = 0.94 + random.f() * 0.12
    return [cx + Math.cos(angle) * rx * worn, cy + Math.sin(angle) * ry * worn]
  })
  const bump = ([x, y]: Pt, i: number) => {
    const [endX, endY] = points[(i + 1) % bumps]
    const r = n(Math.hypot(endX - x, endY - y) * 0.56)
    return `${n(x)} ${n(y)}A${r} ${r} 0 0 1 ${n(endX)} ${n(endY)}`
  }
  return `M${points.map(bump).join('L')}Z`
}

/** A mass of leaves in three tones, lit from the upper left. */
export function leaves(x: number, y: number, rx: number, ry: number, colour: string, seed: number) {
  const random = rng(seed)
  let out =
    path(cloud(x, y, rx, ry, 11, random), fade(colour, dim(colour, 0.34), 0.2, 0, 0.8, 1)) +
    path(cloud(x - rx * 0.14, y - ry * 0.16, rx * 0.74, ry * 0.7, 9, random), lit(colour, 0.12)) +
    path(cloud(x - rx * 0.26, y - ry * 0.32, rx * 0.48, ry * 0.44, 7, random), lit(colour, 0.42))
  for (let i = 0; i < 7; i++) {
    const angle = random.f() * TURN
    const reach = random.range(0.35, 0.85)
    const px = x + Math.cos(angle) * rx * reach
    const py = y + Math.sin(angle) * ry * reach
    const inShade = Math.cos(angle) + Math.sin(angle) > 0.2
    const tone = inShade ? dim(colour, 0.45) : lit(colour, 0.7)
    out += line(`M${n(px - 4)} ${n(py)}q4 4 8 0`, tone, 2, { opacity: 0.55 })
  }
  return out
}

/** Shadow at the foot of a tree or bush. */
export const shade = (r: number) => ellipse(r * 0.4, 0, r * 1.1, r * 0.42, C.shadow, { opacity: 0.26 })
