/** The front of higher land: a bank of earth or rock with grass hanging over its rim, its shadow at its foot. */
import { curve, dim, g, grad, line, lit, n, type Pt, path, type Random, repeat, rng, within } from '../kit/index.ts'
import { C } from '../palette.ts'

export interface Bank {
  from: number
  to: number
  /** Of the upper rim, where the grass ends. */
  rim: (x: number) => number
  /** 0 where a road comes through. */
  height: (x: number) => number
  colour: string
  /** Rocks stand out of it. */
  rocky?: boolean
  seed: string
}

const PACE = 15
/** Lower than this, nothing is seen of what it is made of. */
const LOW = 9

export function bank(own: Bank) {
  const { from, to, rim, height, colour, rocky, seed } = own
  const random = rng(seed)
  const xs = Array.from({ length: (to - from) / PACE + 1 }, (_, i) => from + i * PACE)
  const top = xs.map((x): Pt => [x, rim(x)])
  const foot = xs.map((x): Pt => [x, rim(x) + height(x) * random.range(0.88, 1.1)])
  const between = (upper: Pt[], lower: Pt[]) => `${curve(upper, false)}L${curve(lower.toReversed(), false).slice(1)}Z`
  const face = between(top, foot)
  const shadow = (reach: number) => foot.map(([x, y], i): Pt => [x + 7 * reach, y + height(xs[i]) * 0.34 * reach])
  const tones = grad([
    [0, lit(colour, 0.22)],
    [0.5, colour],
    [1, dim(colour, 0.26)],
  ])
  return g([
    path(between(foot, shadow(1)), C.shadow, { opacity: 0.14 }) +
      path(between(foot, shadow(0.6)), C.shadow, { opacity: 0.14 }),
    path(face, tones, { stroke: C.ink, strokeWidth: 1.8, strokeOpacity: 0.4 }),
    within(face, (rocky ? rocks(own, random) : '') + cracks(own, random)),
    path(hangingGrass(own, random), '#86bd50'),
    line(curve(top, false), '#d3ec8c', 3.2, { opacity: 0.85 }),
  ])
}

/** Each with a side in the sun and one in the shade. */
function rocks({ from, to, rim, height, colour }: Bank, random: Random) {
  return repeat((to - from) / 24, i => {
    const x = from + i * 24 + random.range(0, 14)
    const [y, h, w] = [rim(x), height(x), random.range(13, 24)]
    if (h < LOW * 2) return ''
    const foot = y + h * random.range(0.6, 1.06)
    const edge = `L${n(x - w * 0.1)} ${n(y + 3)}L${n(x + w * 0.2)} ${n(foot)}`
    const sunny = `M${n(x - w)} ${n(foot)}L${n(x - w * 0.8)} ${n(y + h * 0.18)}${edge}Z`
    const shaded = `M${n(x + w * 0.8)} ${n(foot)}L${n(x + w * 0.6)} ${n(y + h * 0.22)}${edge}Z`
    return path(sunny, lit(colour, random.range(0.16, 0.4))) + path(shaded, dim(colour, random.range(0.14, 0.28)))
  })
}

function cracks({ from, to, rim, height, colour, rocky }: Bank, random: Random) {
  const tones = { dark: '', light: '' }
  for (let x = from; x < to; x += random.range(14, rocky ? 26 : 38)) {
    const h = height(x)
    if (h < LOW) continue
    const y = rim(x) + h * random.range(0.1, 0.35)
    const [bend, end] = [random.range(-5, 5), random.range(-6, 6)]
    tones.dark += `M${n(x)} ${n(y)}l${n(bend)} ${n(h * 0.28)}l${n(end)} ${n(h * 0.3)}`
    tones.light += `M${n(x - 4)} ${n(y)}l${n(bend)} ${n(h * 0.3)}`
  }
  return (
    line(tones.dark, dim(colour, 0.5), 2, { opacity: 0.45 }) +
    line(tones.light, lit(colour, 0.55), 2, { opacity: 0.45 })
  )
}

function hangingGrass({ from, to, rim, height }: Bank, random: Random) {
  return repeat((to - from) / 13, i => {
    const x = from + i * 13 + random.range(-4, 4)
    if (height(x) < LOW) return ''
    const [y, left, right] = [rim(x), random.range(7, 14), random.range(5, 10)]
    return `M${n(x - 6)} ${n(y - 2)}q3 ${n(left)} 6 4q3 ${n(right)} 6 -4Z`
  })
}
