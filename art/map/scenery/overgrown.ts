/** Overgrown ground and mist: they hide land that nobody has reclaimed yet. */
import { at, blur, dim, each, ellipse, line, lit, mix, n, path, radial, rng, soft } from '../../kit/index.ts'
import { frame } from '../../kit/iso.ts'
import { C } from '../../palette.ts'

const GROWN = mix(C.grassDim, C.pine, 0.42)

/** Tall grass: dark at the root, light at the tip, some of it dry. */
function sheaf(R: ReturnType<typeof rng>, s: number) {
  let out = ''
  for (let i = 0; i < 6; i++) {
    const x = (i - 2.5) * 3.6
    const h = R.range(15, 30)
    const lean = x * 0.7 + R.range(-5, 5)
    const c = R.pick([C.tuft, C.leafDim, '#8fbf5a', '#b9c46a', lit(C.tuft, 0.2)])
    out += path(
      `M${n(x - 2)} 0Q${n(x - 0.5)} ${n(-h * 0.6)} ${n(x + lean)} ${n(-h)}Q${n(x + 3)} ${n(-h * 0.5)} ${n(x + 2)} 0Z`,
      c,
    )
  }
  return at(0, 0, out, s)
}
/** Overgrown ground over w × l tiles with soft edges. Origin: the front corner of the front tile. */
export function overgrown(w: number, l: number, seed: number) {
  const f = frame(w, l)
  const R = rng(`${w}x${l}-${seed}`)
  const over = 0.1
  const rim = soft([f(-over, -over), f(w + over, -over), f(w + over, l + over), f(-over, l + over)], 26)
  let s = path(rim, GROWN, { opacity: 0.78, filter: blur(8) })
  for (let i = 0; i < w * l * 1.5; i++) {
    const p = f(R.range(0.2, w - 0.2), R.range(0.2, l - 0.2))
    s += ellipse(
      p[0],
      p[1],
      R.range(20, 44),
      R.range(9, 18),
      R.f() > 0.5 ? dim(GROWN, 0.14) : mix(GROWN, '#c9bf62', 0.3),
      { opacity: 0.4 },
    )
  }
  const tufts = Array.from({ length: Math.round(w * l * 5 + 1) }, () =>
    f(R.range(0.08, w - 0.08), R.range(0.08, l - 0.08)),
  ).sort((a, b) => a[1] - b[1])
  return s + tufts.map((p, i) => at(p[0], p[1], i % 14 === 5 ? weed(R) : sheaf(R, R.range(0.75, 1.15)))).join('')
}
/** A tall weed with a flower head. */
function weed(R: ReturnType<typeof rng>) {
  const h = R.range(24, 36)
  const c = R.pick([C.white, C.gold, '#c9a4ea', C.pink])
  return (
    line(`M0 0Q2 ${n(-h / 2)} 0 ${n(-h)}`, C.leafDim, 2.2) +
    path(`M0 ${n(-h * 0.4)}q-9 -2 -11 -9q9 0 11 6q4 -8 11 -8q-1 9 -11 12Z`, C.leaf) +
    each('-3.4 0, 3.4 0, 0 -3.4, 0 2.4', (x, y) => ellipse(x, -h + y, 3, 2.6, c)) +
    ellipse(0, -h, 2, 1.8, C.goldDim)
  )
}
/** A bank of mist, as wide as an area. */
export const mist = (seed: number) => {
  const R = rng(`mist${seed}`)
  const puff = radial([
    [0, '#fbfdf2', 0.34],
    [0.5, '#f1f8f0', 0.2],
    [1, '#e6f3ee', 0],
  ])
  return Array.from({ length: 9 }, (_, i) =>
    ellipse(R.range(-190, 190), R.range(-80, 80), R.range(150, 250) - i * 8, R.range(62, 110), puff),
  ).join('')
}
