/** Trees and bushes. Each stands on (0, 0). */

import { sprite } from '../house/sprite.ts'
import {
  across,
  circle,
  dim,
  fade,
  grad,
  line,
  lit,
  n,
  type Pt,
  path,
  points,
  type Random,
  rng,
  sized,
} from '../kit/index.ts'
import { C } from '../palette.ts'
import { leaves, shade } from './leaves.ts'

export type Tree = 'round' | 'tall' | 'pine' | 'blossom' | 'fruit' | 'willow' | 'bamboo' | 'autumn'

interface Grown {
  body: string
  shadow: string
}

export function trunk(height: number, width = 9) {
  const left = `M${-width * 0.75} 1C${-width * 0.4} ${-height * 0.3} ${-width * 0.5} ${-height * 0.7} ${-width * 0.4} ${-height}`
  const right = `H${width * 0.4}C${width * 0.5} ${-height * 0.6} ${width * 0.3} ${-height * 0.3} ${width * 0.9} 1`
  const foot = `C${width * 0.3} 4 ${-width * 0.3} 4 ${-width * 0.75} 1Z`
  return path(left + right + foot, across(C.woodLit, C.wood, C.woodDim))
}

function pineTier(i: number) {
  const y = -18 - i * 24
  const width = 36 - i * 8
  const colour = [C.pine, lit(C.pine, 0.08), lit(C.pine, 0.18)][i]
  const top = `M${-width} ${y}Q${-width * 0.3} ${y - 12} 0 ${y - 42}Q${width * 0.3} ${y - 12} ${width} ${y}`
  const hem = [
    `Q${width * 0.66} ${y + 8} ${width * 0.36} ${y + 2}`,
    `Q0 ${y + 12} ${-width * 0.36} ${y + 2}`,
    `Q${-width * 0.66} ${y + 8} ${-width} ${y}Z`,
  ].join('')
  const shine = `M${-width * 0.6} ${y - 5}Q${-width * 0.25} ${y - 14} ${-width * 0.12} ${y - 26}`
  const light = grad(
    [
      [0, lit(colour, 0.35)],
      [0.5, colour],
      [1, dim(colour, 0.36)],
    ],
    0,
    0.2,
    1,
    0.7,
  )
  return path(top + hem, light) + line(shine, lit(colour, 0.6), 2.4, { opacity: 0.6 })
}
const pine = (): Grown => ({ body: trunk(26, 8) + pineTier(0) + pineTier(1) + pineTier(2), shadow: shade(30) })

function bambooLeaf(x: number, y: number, random: Random) {
  const way = random.f() > 0.5 ? 1 : -1
  const length = random.range(15, 23)
  const tip = `q${n(way * length * 0.5)} -7 ${n(way * length)} ${n(random.range(2, 9))}`
  const back = `q${n(-way * length * 0.6)} 2 ${n(-way * length)} -4Z`
  return path(`M${n(x)} ${n(y)}${tip}${back}`, random.f() > 0.5 ? C.leaf : C.leafLit)
}
function bambooCane(i: number, random: Random) {
  const x = -24 + i * 8 + random.range(-3, 3)
  const height = random.range(78, 122)
  const bend = random.range(-7, 7)
  const y = (i % 3) * 4 - 3
  const colour = i % 2 ? '#86b85a' : '#a3cf6a'
  const cane = (shift: number) => `M${x - shift} ${y}Q${x - shift} ${-height / 2} ${x + bend - shift} ${-height}`
  let out = line(cane(0), dim(colour, 0.3), 6) + line(cane(0.8), colour, 4)
  for (let k = 1; k < 6; k++) {
    out += line(`M${n(x - 3 + (bend * k * k) / 36)} ${n((-height * k) / 6)}h5.6`, dim(colour, 0.45), 1.6)
  }
  for (let k = 0; k < 5; k++) out += bambooLeaf(x + bend * 0.7, -height * random.range(0.45, 1.02), random)
  return out
}
function bamboo(random: Random): Grown {
  let out = ''
  for (let i = 0; i < 7; i++) out += bambooCane(i, random)
  return { body: out, shadow: shade(30) }
}

function willow(random: Random, seed: number): Grown {
  const colour = '#9fca58'
  const tones = [lit(colour, 0.28), dim(colour, 0.1), colour]
  let out = trunk(58, 11) + leaves(0, -86, 42, 27, colour, seed)
  for (let i = 0; i < 13; i++) {
    const t = (i - 6) / 6
    const x = t * 42
    const top = -86 + t * t * 14
    const height = 40 + t * t * 12 + random.range(-11, 9)
    const tip = `${n(x + t * 4)} ${n(top + height + 4)}`
    const down = `C${n(x - 9)} ${n(top + height * 0.5)} ${n(x - 5)} ${n(top + height * 0.9)} ${tip}`
    const up = `C${n(x + 5)} ${n(top + height * 0.8)} ${n(x + 7)} ${n(top + height * 0.4)} ${n(x + 5)} ${n(top)}Z`
    out += path(`M${n(x - 4)} ${n(top)}${down}${up}`, tones[i % 3])
  }
  return { body: out, shadow: shade(34) }
}

const FRUITS: Pt[] = points('-24 -8, -8 -26, 14 -14, 24 -30, 2 -46, -18 -34, 30 -8, -2 -6')
const fruits = (top: number, colour: string, random: Random) =>
  FRUITS.map(([x, y]) => {
    const shift = random.range(-3, 3)
    return (
      circle(x + shift, top + y, 5.4, fade(lit(colour, 0.55), dim(colour, 0.12), 0, 0, 1, 1)) +
      circle(x - 1.6, top + y - 2, 1.3, C.white, { opacity: 0.8 })
    )
  }).join('')

function petals(top: number, random: Random) {
  let out = ''
  for (let i = 0; i < 14; i++) {
    const angle = random.f() * 6.28
    const reach = random.range(0.2, 1)
    const [x, y] = [Math.cos(angle) * 34 * reach, top - 24 + Math.sin(angle) * 26 * reach]
    out += circle(x, y, 2.7, i % 3 ? '#fff0ee' : '#e5717f')
  }
  return out
}

const CROWN = { round: C.leaf, tall: '#6cae58', blossom: '#f6a9b4', fruit: '#86bb4b', autumn: '#eda347' }

function broadleaf(kind: keyof typeof CROWN, seed: number, fruit: string, random: Random): Grown {
  const colour = CROWN[kind]
  if (kind === 'tall') {
    const crown = leaves(0, -66, 30, 26, colour, seed) + leaves(2, -96, 24, 24, lit(colour, 0.1), seed + 1)
    return { body: trunk(50, 8) + crown, shadow: shade(24) }
  }
  const top = -32
  const crown =
    leaves(20, top - 12, 23, 18, dim(colour, 0.1), seed + 2) +
    leaves(-19, top - 10, 23, 18, colour, seed + 1) +
    leaves(1, top - 30, 32, 27, colour, seed)
  const dots = kind === 'fruit' ? fruits(top, fruit, random) : kind === 'blossom' ? petals(top, random) : ''
  return { body: trunk(38, 10) + crown + dots, shadow: shade(34) }
}

function grow(kind: Tree, seed: number, fruit: string): Grown {
  const random = rng(seed)
  if (kind === 'pine') return pine()
  if (kind === 'bamboo') return bamboo(random)
  if (kind === 'willow') return willow(random, seed)
  return broadleaf(kind, seed, fruit, random)
}

export function tree(kind: Tree, seed = 1, fruit: string = C.red) {
  const { body, shadow } = grow(kind, seed, fruit)
  return sprite(body, shadow)
}

/** A tree as part of a larger picture, which brings its own contour. */
export function yardTree(kind: Tree, seed = 1, scale = 1, fruit: string = C.red) {
  const { body, shadow } = grow(kind, seed, fruit)
  return sized(scale, shadow + body)
}

export function bush(seed = 1, colour: string = C.leaf, dots?: string) {
  const random = rng(seed)
  let out = leaves(12, -10, 15, 11, dim(colour, 0.1), seed + 1) + leaves(-8, -13, 19, 14, colour, seed)
  if (dots) for (let i = 0; i < 8; i++) out += circle(random.range(-22, 20), -random.range(5, 23), 3, dots)
  return sprite(out, shade(24))
}
