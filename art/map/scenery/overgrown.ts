/** Overgrown ground and mist: they hide land that nobody has reclaimed yet. */
import {
  at,
  blur,
  dim,
  each,
  ellipse,
  line,
  lit,
  mix,
  n,
  path,
  type Random,
  radial,
  repeat,
  rng,
  soft,
} from '../../kit/index.ts'
import { frame } from '../../kit/iso.ts'
import { C } from '../../palette.ts'

const GROWN = mix(C.grassDim, C.pine, 0.42)

/** Tall grass: dark at the root, light at the tip, some of it dry. */
function sheaf(random: Random, size: number) {
  const blade = (i: number) => {
    const x = (i - 2.5) * 3.6
    const height = random.range(15, 30)
    const tip = `${n(x + x * 0.7 + random.range(-5, 5))} ${n(-height)}`
    const tone = random.pick([C.tuft, C.leafDim, '#8fbf5a', '#b9c46a', lit(C.tuft, 0.2)])
    const [up, down] = [`${n(x - 0.5)} ${n(-height * 0.6)}`, `${n(x + 3)} ${n(-height * 0.5)}`]
    return path(`M${n(x - 2)} 0Q${up} ${tip}Q${down} ${n(x + 2)} 0Z`, tone)
  }
  return at(0, 0, repeat(6, blade), size)
}
/** Overgrown ground over w × l tiles with soft edges. Origin: the front corner of the front tile. */
export function overgrown(w: number, l: number, seed: number) {
  const f = frame(w, l)
  const random = rng(`${w}x${l}-${seed}`)
  const over = 0.1
  const rim = soft([f(-over, -over), f(w + over, -over), f(w + over, l + over), f(-over, l + over)], 26)
  const patch = () => {
    const [x, y] = f(random.range(0.2, w - 0.2), random.range(0.2, l - 0.2))
    const [reach, depth] = [random.range(20, 44), random.range(9, 18)]
    const tone = random.f() > 0.5 ? dim(GROWN, 0.14) : mix(GROWN, '#c9bf62', 0.3)
    return ellipse(x, y, reach, depth, tone, { opacity: 0.4 })
  }
  const ground = path(rim, GROWN, { opacity: 0.78, filter: blur(8) }) + repeat(Math.ceil(w * l * 1.5), patch)
  const somewhere = () => f(random.range(0.08, w - 0.08), random.range(0.08, l - 0.08))
  const places = Array.from({ length: Math.round(w * l * 5 + 1) }, somewhere).sort((a, b) => a[1] - b[1])
  const growth = (i: number) => (i % 14 === 5 ? weed(random) : sheaf(random, random.range(0.75, 1.15)))
  return ground + places.map(([x, y], i) => at(x, y, growth(i))).join('')
}
/** A tall weed with a flower head. */
function weed(random: Random) {
  const h = random.range(24, 36)
  const c = random.pick([C.white, C.gold, '#c9a4ea', C.pink])
  return (
    line(`M0 0Q2 ${n(-h / 2)} 0 ${n(-h)}`, C.leafDim, 2.2) +
    path(`M0 ${n(-h * 0.4)}q-9 -2 -11 -9q9 0 11 6q4 -8 11 -8q-1 9 -11 12Z`, C.leaf) +
    each('-3.4 0, 3.4 0, 0 -3.4, 0 2.4', (x, y) => ellipse(x, -h + y, 3, 2.6, c)) +
    ellipse(0, -h, 2, 1.8, C.goldDim)
  )
}
/** A bank of mist, as wide as an area. */
export const mist = (seed: number) => {
  const random = rng(`mist${seed}`)
  const puff = radial([
    [0, '#fbfdf2', 0.34],
    [0.5, '#f1f8f0', 0.2],
    [1, '#e6f3ee', 0],
  ])
  return Array.from({ length: 9 }, (_, i) =>
    ellipse(
      random.range(-190, 190),
      random.range(-80, 80),
      random.range(150, 250) - i * 8,
      random.range(62, 110),
      puff,
    ),
  ).join('')
}
