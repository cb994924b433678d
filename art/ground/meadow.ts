/** Grass, and the stones in it. */
import {
  at,
  circle,
  curve,
  ellipse,
  grad,
  line,
  n,
  type Pt,
  path,
  points,
  poly,
  type Random,
  repeat,
  rng,
  sized,
} from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { tuft } from '../props/index.ts'

const tile = frame(1, 1)
/** The whole tile, with a little overlap against seams. */
const DIAMOND = poly(points('0 0.6, 75.8 -37.5, 0 -75.6, -75.8 -37.5'))

const somewhere = (random: Random, from: number, to: number) => tile(random.range(from, to), random.range(from, to))

function patch([x, y]: Pt, colour: string, size: number, random: Random) {
  const outline = Array.from({ length: 8 }, (_, i): Pt => {
    const angle = (i / 8) * 6.283
    const reach = size * random.range(0.72, 1.1)
    return [x + Math.cos(angle) * 40 * reach, y + Math.sin(angle) * 17 * reach]
  })
  return path(curve(outline), colour)
}

function blades(random: Random) {
  const [x, y] = somewhere(random, 0.18, 0.82)
  const colour = random.f() > 0.4 ? C.tuft : C.grassLit
  return line(`M${n(x - 5)} ${n(y - 3)}l2.5 3.4l2.5 -5l2 4`, colour, 1.8, { opacity: 0.6 })
}

function smallTuft(random: Random) {
  const [x, y] = somewhere(random, 0.25, 0.75)
  const size = random.range(0.7, 1)
  return at(x, y, tuft(size, random.f() > 0.5 ? C.tuft : C.leaf))
}

function daisy(random: Random, colour: string) {
  const [x, y] = somewhere(random, 0.22, 0.78)
  const petals = repeat(5, i => circle(x + Math.cos(i * 1.257) * 2.5, y - 2 + Math.sin(i * 1.257) * 2.1, 1.9, colour))
  return ellipse(x, y + 2, 4, 1.8, C.tuft, { opacity: 0.5 }) + petals + circle(x, y - 2, 1.5, C.goldDim)
}

const BOULDER = 'M-14 0C-16 -8 -8 -15 0 -14C9 -15 15 -7 13 0C8 4 -9 4 -14 0Z'
export const stone = (scale = 1) =>
  sized(
    scale,
    ellipse(4, 0, 16, 6, C.shadow, { opacity: 0.22 }) +
      path(
        BOULDER,
        grad(
          [
            [0, '#e3dccf'],
            [0.5, C.stone],
            [1, C.stoneDim],
          ],
          0,
          0,
          1,
          0.6,
        ),
      ) +
      path('M-9 -7C-7 -12 -1 -13 3 -12C0 -9 -5 -8 -9 -7Z', '#fff7e6', { opacity: 0.7 }),
  )

function stones(random: Random) {
  const [x, y] = somewhere(random, 0.3, 0.7)
  return at(x, y, stone(0.8)) + at(x + 12, y + 3, stone(0.45)) + at(x - 9, y + 3, tuft(0.6))
}

/** kind 0 plain, 1 tufts, 2 flowers, 3 stones and clover. */
export function grass(seed = 0, kind = 0) {
  const random = rng(seed + 11)
  const middle = somewhere(random, 0.42, 0.58)
  const tone = random.f() > 0.5 ? C.grassLit : C.grassDim
  const size = random.range(0.7, 1)
  let out = path(DIAMOND, C.grass)
  if (random.f() < 0.5) out += patch(middle, tone, size, random)
  out += repeat(kind ? 4 : 2, () => blades(random))
  if (kind === 1) out += repeat(2, () => smallTuft(random))
  if (kind === 2) {
    const colour = random.pick([C.white, C.pink, C.gold, '#c9a4ea'])
    out += repeat(5, () => daisy(random, colour))
  }
  if (kind === 3) out += stones(random)
  return out
}
