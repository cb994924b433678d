/** Small things that lie or grow on the grass and are in nobody's way. */
import { circle, ellipse, path, type Random, repeat, rng } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { stone, tuft } from '../../props/index.ts'
import { put } from './brush.ts'

/** Scatters drawings over the middle of the tile. */
const scatter = (random: Random, count: number, draw: (i: number) => string, size = () => 1) =>
  repeat(count, i => put(random.range(0.24, 0.76), random.range(0.24, 0.76), draw(i), size()))

const PETALS = [0, 1, 2, 3, 4].map(i => (i * 2 * Math.PI) / 5)
const flower = (colour: string) =>
  ellipse(0, 2, 4, 1.8, C.tuft, { opacity: 0.5 }) +
  PETALS.map(a => circle(Math.cos(a) * 2.5, -2 + Math.sin(a) * 2.1, 1.9, colour)).join('') +
  circle(0, -2, 1.5, C.goldDim)
const flowers = (colour: string) => (random: Random, v: number) =>
  scatter(random, 4 + v * 2, () => flower(colour)) + scatter(random, 1, () => tuft(0.6))

/** Fallen petals or leaves. */
const litter = (count: number, w: number, colours: string[]) => (random: Random) =>
  scatter(random, count, () =>
    ellipse(0, 0, w, 1.8, random.pick(colours), { transform: `rotate(${random.int(-45, 45)})`, opacity: 0.85 }),
  )

const fern = [-50, -25, 0, 25, 50]
  .map(a => path('M0 0C-3 -6 -2 -12 0 -16C2 -12 3 -6 0 0Z', a % 50 ? C.leafDim : C.tuft, { transform: `rotate(${a})` }))
  .join('')
const clover = [-2.4, 0, 2.4].map((x, i) => circle(x, -(i % 2) * 2.6, 2.2, C.leaf, { opacity: 0.8 })).join('')
const mushroom =
  path('M-2 0V-6H2V0Z', '#fff0d2') +
  path('M-6 -5C-6 -12 6 -12 6 -5Z', C.red) +
  circle(-2, -8, 1.2, C.white) +
  circle(2.4, -7, 1, C.white)

const DECALS: Record<string, (random: Random, variant: number) => string> = {
  white: flowers(C.white),
  pink: flowers(C.pink),
  gold: flowers(C.gold),
  lilac: flowers('#c9a4ea'),
  tuft: (random, v) => scatter(random, 2 + v, i => tuft(random.range(0.6, 1), i % 2 ? C.leaf : C.tuft)),
  stones: (random, v) => scatter(random, 2, i => stone(i ? 0.4 : 0.65 + v * 0.1)) + scatter(random, 1, () => tuft(0.6)),
  clover: random => scatter(random, 7, () => clover),
  petals: litter(9, 3.2, ['#ffd6d6', C.pink, '#fff0ee']),
  leaves: litter(6, 4, ['#e7c25a', C.tuft, '#d9a05a']),
  fern: random =>
    scatter(
      random,
      2,
      () => fern,
      () => random.range(0.7, 1),
    ),
  mushroom: random =>
    scatter(
      random,
      3,
      () => mushroom,
      () => random.range(0.7, 1),
    ) + scatter(random, 1, () => tuft(0.7)),
}
export const decal = (kind: string, variant: number) => DECALS[kind](rng(`${kind}${variant}`), variant)
