/** What lies far away: clouds, mountains that dissolve into mist, hillsides in steps. The further, the paler. */
import {
  at,
  circle,
  curve,
  dim,
  fade,
  g,
  grad,
  gradAt,
  line,
  lit,
  n,
  open,
  type Pt,
  path,
  type Random,
  repeat,
  rng,
  within,
} from '../kit/index.ts'

const HEAPS =
  'M-120 22C-150 22 -152 -6 -122 -8C-124 -36 -84 -44 -66 -26C-54 -66 6 -66 18 -28C40 -50 82 -36 78 -8C112 -14 132 22 100 22Z'
const SHADED = 'M-130 30C-100 2 -70 10 -58 -2C-30 -20 0 -2 16 -2C50 -14 70 6 120 4V40H-130Z'

interface CloudTones {
  /** Where the sun lies on it. */
  top?: string
  low?: string
  /** Between its heaps. */
  shade?: string
  opacity?: number
}
/** A cloud 250 wide and 75 high at size 1; its flat underside lies 22 below y. */
export function cloud(x: number, y: number, size = 1, tones: CloudTones = {}) {
  const { top = '#ffffff', low = '#fdf0d8', shade = '#cfe4ea', opacity = 0.9 } = tones
  const body = grad([
    [0, top],
    [0.6, top],
    [1, low, 0.6],
  ])
  const drawing = path(HEAPS, body) + within(HEAPS, path(SHADED, shade, { opacity: 0.42 }))
  return at(x, y, g(drawing, { opacity }), size)
}

export interface Peak {
  x: number
  rise: number
  /** From the middle to the foot, roughly. */
  reach: number
}
/** Peaks side by side, none like the next, `pace` apart. */
export function chain(from: number, to: number, pace: number, rise: number, seed: string): Peak[] {
  const random = rng(seed)
  return Array.from({ length: Math.ceil((to - from) / pace) + 1 }, (_, i) => ({
    x: from + (i + random.range(-0.28, 0.28)) * pace,
    rise: rise * random.range(0.5, 1.1),
    reach: pace * random.range(0.42, 0.66),
  }))
}

interface Mountains {
  peaks: Peak[]
  /** Height at which the peaks stand, and that at which mist has swallowed them. */
  base: number
  foot: number
  colour: string
  mist: string
  /** Trees along the rims. */
  wooded?: boolean
  seed: string
}
/** A range lit from the upper left; its lower peaks stand before the higher ones. */
export function mountains({ peaks, base, foot, colour, mist, wooded, seed }: Mountains) {
  const random = rng(seed)
  const highest = Math.max(...peaks.map(peak => peak.rise))
  const rims = peaks.toSorted((a, b) => b.rise - a.rise).map(peak => ({ peak, rim: rimOf(peak, base, random) }))
  const outline = (rim: Pt[]) => `${curve(rim, false)}V${n(foot)}H${n(rim[0][0])}Z`
  const crowns = (rim: Pt[], size: number) =>
    rim.map(([x, y]) => circle(x, y + size * 0.3, size * random.range(0.5, 1), lit(colour, 0.1))).join('')
  const shadeOf = ({ rise }: Peak) =>
    gradAt(
      [
        [0, dim(colour, 0.2), 0.6],
        [1, dim(colour, 0.2), 0],
      ],
      [0, base - rise],
      [0, base + 0.1 * rise],
    )
  const haze = gradAt(
    [
      [0, mist, 0],
      [0.35, mist, 0.14],
      [0.8, mist, 0.8],
      [1, mist, 1],
    ],
    [0, base - highest],
    [0, foot],
  )
  return (
    rims
      .map(({ peak, rim }) => {
        const shade = path(shadedSide(peak, base), shadeOf(peak))
        const woods = wooded ? crowns(rim, peak.reach / 9) : ''
        return woods + path(outline(rim), fade(lit(colour, 0.16), colour)) + within(outline(rim), shade)
      })
      .join('') + path(rims.map(({ rim }) => outline(rim)).join(''), haze)
  )
}
/** A steep top on wide shoulders, a little uneven. */
function rimOf({ x, rise, reach }: Peak, base: number, random: Random) {
  const start = random.range(0, 6)
  return Array.from({ length: 33 }, (_, i): Pt => {
    const away = (i - 16) / 6
    const height = 0.86 * Math.exp(-(Math.abs(away) ** 2.1)) + 0.14 * Math.exp(-((away / 1.7) ** 2))
    const uneven = Math.sin(i * 1.3 + start) * 0.012 + Math.sin(i * 0.5 + start) * 0.02
    return [x + away * reach, base - rise * (height + uneven)]
  })
}
/** From the top a winding fold runs down; right of it no sun falls. */
function shadedSide({ x, rise, reach }: Peak, base: number) {
  const top = base - rise
  const fold: Pt[] = [
    [x + 0.05 * reach, top - 0.1 * rise],
    [x + 0.13 * reach, top + 0.2 * rise],
    [x - 0.08 * reach, top + 0.4 * rise],
    [x + 0.2 * reach, top + 0.62 * rise],
    [x + 0.06 * reach, top + 0.9 * rise],
    [x + 0.4 * reach, top + 1.5 * rise],
  ]
  return `${curve(fold, false)}H${n(x + reach * 3)}V${n(top - 0.1 * rise)}Z`
}

interface Terraces {
  /** The hillside, inside which all is drawn. */
  outline: string
  /** Where its steps lie. */
  area: readonly [left: number, top: number, right: number, foot: number]
  /** Of the fields from the top on, again and again: green, gold, or the pale blue of flooded rice. */
  colours: string[]
  /** Number of steps: they grow towards the foot, which is nearer. */
  steps?: number
  /** How far the middle of a step lies above its ends. */
  bulge?: number
  /** Width of a step's edge. */
  edge?: number
  /** Dams that part the fields of one step. */
  dams?: boolean
  seed: string
}
/** A hillside in steps: each field with a lit lip under its shaded edge. */
export function terraces(hill: Terraces) {
  const { outline, area, colours, steps = colours.length, bulge = 30, edge = 3, dams, seed } = hill
  const [left, top, right, foot] = area
  const random = rng(seed)
  const rim = (i: number) =>
    Array.from({ length: 8 }, (_, k): Pt => {
      const along = k / 7
      const rise =
        bulge * Math.sin(along * Math.PI) * (1 - i / steps / 1.6) - bulge * 0.15 * Math.sin(along * 9 + i * 0.8)
      return [left + (right - left) * along, top + (foot - top) * (i / steps) ** 1.25 - rise]
    })
  const field = (i: number) => {
    const colour = colours[i % colours.length]
    const lip = curve(rim(i), false)
    return (
      path(`${lip}V${n(foot + bulge)}H${n(left)}Z`, fade(colour, lit(colour, 0.12))) +
      line(lip, dim(colour, 0.36), edge, { opacity: 0.5 }) +
      line(lip, lit(colour, 0.65), edge * 0.7, { opacity: 0.8, transform: `translate(0 ${n(edge)})` }) +
      (dams ? line(damsBetween(rim(i), rim(i + 1), random), dim(colour, 0.3), edge * 0.7, { opacity: 0.4 }) : '')
    )
  }
  return within(outline, repeat(steps, field))
}

/** A hill of terraces that stands on its own. */
interface TerracedHill {
  x: number
  base: number
  /** From the middle to the foot. */
  reach: number
  rise: number
  colours: string[]
  seed: string
}
export function terracedHill({ x, base, reach, rise, colours, seed }: TerracedHill) {
  const [top, middle] = [base - rise, x - reach * 0.08]
  const leftSlope = `C${n(x - reach * 0.6)} ${n(base - rise * 0.1)} ${n(middle - reach * 0.5)} ${n(top)} ${n(middle)} ${n(top)}`
  const rightSlope = `S${n(x + reach * 0.5)} ${n(base - rise * 0.14)} ${n(x + reach)} ${n(base)}`
  return terraces({
    outline: `M${n(x - reach)} ${n(base)}${leftSlope}${rightSlope}Z`,
    area: [x - reach, top + rise * 0.06, x + reach, base],
    colours,
    bulge: rise * 0.14,
    edge: 2,
    seed,
  })
}

function damsBetween(upper: Pt[], lower: Pt[], random: Random) {
  const slant = (lower[3][1] - upper[3][1]) * 0.4
  const dam = (i: number) => open([upper[i], [lower[i][0] + random.range(-slant, slant), lower[i][1]]])
  return [1, 2, 3, 4, 5, 6].map(i => (random.f() < 0.5 ? dam(i) : '')).join('')
}
