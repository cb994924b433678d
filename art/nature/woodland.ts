/** What stands on a land seen from afar, by its foot: woods whose trees keep their distance, and pillars of rock. */
import { sprite } from '../house/sprite.ts'
import { at, blot, dim, g, line, lit, mix, n, path, type Random, repeat, rng, within } from '../kit/index.ts'
import { C } from '../palette.ts'
import { leaves } from './leaves.ts'
import { bush, type Tree, tree } from './trees.ts'

export interface Standing {
  x: number
  y: number
  svg: string
}
export const stand = (x: number, y: number, svg: string, scale = 1): Standing => ({ x, y, svg: at(x, y, svg, scale) })

export interface Woodland {
  /** "pine pine shrub": they take turns. */
  kinds: string
  at: [x: number, y: number]
  /** Half its width and depth. */
  reach: [number, number]
  count: number
  scale?: number
}
const APART = 38
const SHRUBS = [C.leaf, '#6cae58', '#93c957']

export function woodland({ kinds, at: [x, y], reach: [across, deep], count, scale = 0.75 }: Woodland): Standing[] {
  const random = rng(`${kinds}${x}${y}`)
  const list = kinds.split(' ') as (Tree | 'shrub')[]
  const feet: [number, number][] = []
  for (let tries = 0; feet.length < count && tries < 300; tries++) {
    const [angle, share] = [random.f() * 6.283, Math.sqrt(random.f())]
    const foot: [number, number] = [x + Math.cos(angle) * across * share, y + Math.sin(angle) * deep * share]
    const keepsDistance = ([u, v]: [number, number]) => Math.hypot(u - foot[0], (v - foot[1]) * 2) > APART * scale
    if (feet.every(keepsDistance)) feet.push(foot)
  }
  return feet.map(([u, v], i) => {
    const kind = list[i % list.length]
    const seed = random.int(1, 12)
    return stand(
      u,
      v,
      kind === 'shrub' ? bush(seed, SHRUBS[seed % 3]) : tree(kind, seed),
      scale * random.range(0.88, 1.12),
    )
  })
}

/** Of each pillar its place, width and height, as shares of the whole; the nearer ones later. */
const PILLARS = [
  [0.08, 0.5, 1],
  [-0.3, 0.42, 0.72],
  [0.36, 0.4, 0.6],
  [-0.06, 0.4, 0.44],
]
const WOODS = '#79b96a'

/** Pillars of rock close together, woods on their heads. `mist` swallows the feet of far ones. */
export function peaks(width: number, height: number, colour: string, seed: number, mist?: string) {
  const side = seed % 2 ? 1 : -1
  const rocks = PILLARS.map(([x, w, h], i) =>
    at(x * width * side, 0, pillar(w * width, h * height, lit(colour, 0.12 - i * 0.04), seed * 5 + i)),
  )
  if (mist) return sprite(g(rocks)) + blot(0, -height * 0.04, width * 0.95, height * 0.34, mist, 1)
  const bushes = repeat(7, i => {
    const [rx, tone] = [15 + (i % 3) * 3, ['#6fb35c', '#83c255', '#5fa65e'][i % 3]]
    return leaves((i / 6 - 0.5) * width * 0.98, -3 + (i % 2) * 5, rx, rx * 0.7, tone, seed + i)
  })
  const air = blot(0, -height * 0.16, width * 0.6, height * 0.3, '#fdf8e6', 0.6)
  return blot(width * 0.16, 3, width * 0.7, 14, C.shadow, 0.3) + sprite(g(rocks)) + air + sprite(bushes)
}

function pillar(width: number, height: number, colour: string, seed: number) {
  const random = rng(seed)
  const half = width / 2
  /** Reads "across up, …" in shares of half the width and of the height. */
  const shape = (text: string) =>
    text.replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, x, y) => `${n(Number(x) * half)} ${n(-Number(y) * height)}`)
  const outline = shape('M-1 -.02C-1 .4 -.86 .76 -.56 .93C-.3 1.03 .34 1.02 .58 .9C.9 .7 .94 .36 1 -.02Z')
  const sunny = shape('M-.5 .9L-.2 .7L-.44 .5L-.3 .2L-.6 -.02L-1.2 -.02L-1.2 .9Z')
  const shaded = shape('M.2 1L.36 .74L.1 .55L.4 .3L.2 -.02L1.2 -.02L1.2 1Z')
  const ledge = (side: number, up: number, size: number) =>
    leaves(side * half * 0.78, -height * up, half * size, half * size * 0.55, mix(WOODS, colour, 0.3), seed + side)
  return g([
    path(outline, colour),
    within(outline, [
      path(sunny, lit(colour, 0.42)),
      path(shaded, dim(colour, 0.22)),
      line(cracks(half, height, random), dim(colour, 0.45), 2.2, { opacity: 0.5 }),
      line(cracks(half, height, random), lit(colour, 0.7), 2, { opacity: 0.6 }),
    ]),
    ledge(1, 0.6, 0.3) + ledge(-1, 0.42, 0.26),
    leaves(half * 0.3, -height * 0.93, half * 0.44, half * 0.28, dim(WOODS, 0.08), seed + 1),
    leaves(-half * 0.34, -height * 0.94, half * 0.4, half * 0.26, WOODS, seed + 2),
  ])
}
const cracks = (half: number, height: number, random: Random) =>
  repeat(5, () => {
    const start = `M${n(random.range(-0.7, 0.6) * half)} ${n(-height * random.range(0.25, 0.8))}`
    return `${start}l${n(random.range(-4, 4))} ${n(height * 0.11)}l${n(random.range(-4, 5))} ${n(height * 0.1)}`
  })
