/** Trees and bushes. Each stands on (0, 0). */

import { sprite } from '../house/sprite.ts'
import {
  across,
  aslant,
  at,
  circle,
  dim,
  ellipse,
  fade,
  foot,
  line,
  lit,
  n,
  type Pt,
  path,
  type Random,
  repeat,
  rng,
  sized,
} from '../kit/index.ts'
import { C } from '../palette.ts'
import { grove, type Stalk, shoot } from './bamboo.ts'
import { wood } from './boughs.ts'
import { CROWNS, FIRS, type Fir, type Form, OLD_PINE, WILLOWS, type Willow } from './forms.ts'
import { type Clump, leaves } from './leaves.ts'

export type Tree = 'round' | 'tall' | 'pine' | 'blossom' | 'fruit' | 'willow' | 'bamboo' | 'autumn'

interface Grown {
  body: string
  shadow: string
}

/** A plain, upright trunk. */
function trunk(height: number, width = 9) {
  const left = `M${-width * 0.75} 1C${-width * 0.4} ${-height * 0.3} ${-width * 0.5} ${-height * 0.7} ${-width * 0.4} ${-height}`
  const right = `H${width * 0.4}C${width * 0.5} ${-height * 0.6} ${width * 0.3} ${-height * 0.3} ${width * 0.9} 1`
  const foot = `C${width * 0.3} 4 ${-width * 0.3} 4 ${-width * 0.75} 1Z`
  return path(left + right + foot, across(C.woodLit, C.wood, C.woodDim))
}

/** Masses of leaves: the nearer to the sun at the upper left, the lighter. */
export function crown(clumps: Clump[], colour: string, seed: number) {
  const [xs, ys] = [clumps.map(([x]) => x), clumps.map(([, y]) => y)]
  const share = (value: number, all: number[]) =>
    (value - Math.min(...all)) / (Math.max(...all) - Math.min(...all) || 1)
  const mass = ([x, y, rx, ry]: Clump, i: number) => {
    const shaded = share(x, xs) + share(y, ys) - 0.8
    return leaves(x, y, rx, ry, shaded > 0 ? dim(colour, shaded * 0.15) : lit(colour, -shaded * 0.14), seed + i)
  }
  return clumps.map(mass).join('')
}

/** One tier of a fir: its hem hangs in three points. */
function tier([x, y, width, height]: Fir[number], colour: string) {
  const place = (aside: number, up: number, lower = 0) => `${n(x + width * aside)} ${n(y - height * up + lower)}`
  const outline = [
    `M${place(-1, 0)}Q${place(-0.3, 0.3)} ${place(0, 1)}Q${place(0.3, 0.3)} ${place(1, 0)}`,
    `Q${place(0.66, 0, 8)} ${place(0.36, 0, 2)}Q${place(0, 0, 12)} ${place(-0.36, 0, 2)}Q${place(-0.66, 0, 8)} ${place(-1, 0)}Z`,
  ].join('')
  const shine = `M${place(-0.6, 0, -5)}Q${place(-0.25, 0.33)} ${place(-0.12, 0.62)}`
  return (
    path(outline, aslant(lit(colour, 0.35), colour, dim(colour, 0.36))) +
    line(shine, lit(colour, 0.6), 2.4, { opacity: 0.6 })
  )
}
function fir(tiers: Fir): Grown {
  const [, lowest, width] = tiers[0]
  const green = tiers.map((each, i) => tier(each, lit(C.pine, (0.2 * i) / tiers.length)))
  return { body: trunk(8 - lowest, 8) + green.join(''), shadow: foot(width * 0.84) }
}

const STALKS: Stalk[] = [
  [3, -7, 104, 20, 1],
  [-9, -4, 112, -22, 0.6],
  [14, -1, 96, 30, 0.3],
  [-17, 1, 88, -26, 0],
  [2, 3, 118, 12, 0],
]
const bamboo = (random: Random): Grown => ({ body: grove(STALKS, random) + at(22, 5, shoot(15)), shadow: foot(28) })

/** Twigs that fall over a mass of leaves and hang below it, some longer than others. */
function curtain([x, y, rx, ry]: Clump, length: number, colour: string, random: Random) {
  const count = Math.round(rx / 3)
  const tones = [lit(colour, 0.34), dim(colour, 0.14), lit(colour, 0.12), colour]
  return repeat(count, i => {
    // From both sides towards the middle, which lies on top.
    const aside = ((i % 2 ? -1 : 1) * (count - i)) / count
    const sway = 2 + aside * 5
    const left = x + aside * rx * 0.9
    const top = y - ry * (0.5 - 0.5 * aside ** 2) + random.range(-3, 5)
    const end = y + ry * 0.4 + length * random.range(0.74, 1.06) * (1 - 0.12 * aside ** 2)
    const place = (right: number, down: number) => `${n(left + right)} ${n(top + (end - top) * down)}`
    const fall = `M${place(0, 0)}C${place(-6, 0.3)} ${place(sway - 5, 0.8)} ${place(sway, 1)}`
    return path(`${fall}C${place(sway + 5, 0.75)} ${place(7, 0.3)} ${place(0, 0)}Z`, tones[i % 4])
  })
}

const WILLOW = '#9fca58'
function willow({ hangs, ...form }: Willow, random: Random, seed: number): Grown {
  const far = form.behind.map(clump => curtain(clump, hangs[0] * 0.7, dim(WILLOW, 0.3), random))
  const near = form.before.map((clump, i) => {
    const colour = clump[0] > 8 ? dim(WILLOW, 0.08) : WILLOW
    return leaves(...clump, colour, seed + i) + curtain(clump, hangs[i], colour, random)
  })
  return { body: far.join('') + wood(form.wood) + near.join(''), shadow: foot(form.shadow) }
}

/** Places on masses of leaves, `count` on each, away from their rims. */
const places = (clumps: Clump[], count: number, random: Random) =>
  clumps.flatMap(([x, y, rx, ry]) => {
    const first = random.f() * 6
    return Array.from({ length: Math.max(1, Math.round((count * rx) / 25)) }, (_, i): Pt => {
      const [angle, reach] = [first + i * 2.4, 0.35 + 0.4 * ((i * 0.62) % 1)]
      return [x + Math.cos(angle) * rx * reach, y + Math.sin(angle) * ry * reach]
    })
  })

function fruits(clumps: Clump[], colour: string, random: Random) {
  const light = fade(lit(colour, 0.55), dim(colour, 0.12), 0, 0, 1, 1)
  const fruit = ([x, y]: Pt) => circle(x, y, 5.2, light) + circle(x - 1.6, y - 2, 1.3, C.white, { opacity: 0.8 })
  return places(clumps, 3.4, random).map(fruit).join('')
}

const petals = (clumps: Clump[], random: Random) =>
  places(clumps, 6, random)
    .map(([x, y], i) => circle(x, y, 2.6, i % 3 ? '#fff0ee' : '#e5717f'))
    .join('')

/** What has fallen lies in the grass round the foot. */
const fallen = (radius: number, tones: string[], random: Random) =>
  repeat(radius / 3, i => {
    const [angle, reach] = [i * 2.4, radius * random.range(0.5, 1.25)]
    return ellipse(Math.cos(angle) * reach, 4 + Math.sin(angle) * reach * 0.36, 2.3, 1.4, tones[i % tones.length])
  })

const CROWN = { round: C.leaf, tall: '#6cae58', blossom: '#f6a9b4', fruit: '#86bb4b', autumn: '#eda347' }
const FALLEN = { blossom: ['#ffe0e2', '#f8b4be'], autumn: ['#f2b75c', '#dd8a3c'] }

function broadleaf(kind: keyof typeof CROWN, { behind, before, ...form }: Form, seed: number, fruit: string): Grown {
  const random = rng(seed)
  const colour = CROWN[kind]
  const body = crown(behind, dim(colour, 0.24), seed + 9) + wood(form.wood) + crown(before, colour, seed)
  const shadow = foot(form.shadow)
  if (kind === 'fruit') return { body: body + fruits(before, fruit, random), shadow }
  if (kind === 'blossom') {
    return { body: body + petals(before, random), shadow: shadow + fallen(form.shadow, FALLEN.blossom, random) }
  }
  return { body, shadow: kind === 'autumn' ? shadow + fallen(form.shadow, FALLEN.autumn, random) : shadow }
}

/** On a bent trunk, with flat cushions of needles. */
function oldPine({ behind, before, ...form }: Form, seed: number): Grown {
  const body = crown(behind, dim(C.pine, 0.25), seed) + wood(form.wood) + crown(before, lit(C.pine, 0.08), seed)
  return { body, shadow: foot(form.shadow) }
}

function grow(kind: Tree, seed: number, fruit: string, form: number): Grown {
  if (kind === 'pine') return form < FIRS.length ? fir(FIRS[form]) : oldPine(OLD_PINE, seed)
  if (kind === 'bamboo') return bamboo(rng(seed))
  if (kind === 'willow') return willow(WILLOWS[form], rng(seed), seed)
  return broadleaf(kind, CROWNS[kind][form], seed, fruit)
}

/** `form`: which silhouette of `forms.ts`. */
export function tree(kind: Tree, seed = 1, fruit: string = C.red, form = 0) {
  const { body, shadow } = grow(kind, seed, fruit, form)
  return sprite(body, shadow)
}

/** A tree as part of a larger picture, which brings its own contour. */
export function yardTree(kind: Tree, seed = 1, scale = 1, fruit: string = C.red) {
  const { body, shadow } = grow(kind, seed, fruit, 0)
  return sized(scale, shadow + body)
}

export function bush(seed = 1, colour: string = C.leaf, dots?: string) {
  const random = rng(seed)
  let out = leaves(12, -10, 15, 11, dim(colour, 0.1), seed + 1) + leaves(-8, -13, 19, 14, colour, seed)
  if (dots) for (let i = 0; i < 8; i++) out += circle(random.range(-22, 20), -random.range(5, 23), 3, dots)
  return sprite(out, foot(24))
}
