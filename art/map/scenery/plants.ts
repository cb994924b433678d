/** Reeds, lotus, boulders, stumps and the old camphor tree. Each stands on (0, 0); light comes from the upper left. */

import { lily, stone } from '../../ground/index.ts'
import { sprite } from '../../house/index.ts'
import { at, circle, dim, ellipse, g, line, lit, n, path, rng } from '../../kit/index.ts'
import { leaves, tree } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { tuft } from '../../props/index.ts'
import { foot, ROCK, WOOD } from './brush.ts'

/** A clump at the water's edge: blades, and brown heads on the tallest stems. */
export function reeds(seed: number) {
  const R = rng(seed + 40)
  const blade = (x: number, h: number, lean: number, c: string) =>
    path(`M${n(x - 2)} 1Q${n(x)} ${n(-h * 0.6)} ${n(x + lean)} ${n(-h)}Q${n(x + 4)} ${n(-h * 0.5)} ${n(x + 2.4)} 1Z`, c)
  let s = ''
  for (let i = 0; i < 15; i++) {
    const x = (i - 7) * 4.2 + R.range(-2, 2)
    const h = R.range(24, 52) - Math.abs(i - 7) * 1.6
    s += blade(x, h, R.range(-9, 9), [C.leaf, lit(C.leaf, 0.25), C.tuft, dim(C.leaf, 0.15)][i % 4])
    if (i % 4 === 1) {
      s +=
        line(`M${n(x)} 0V${n(-h - 12)}`, C.tuft, 2) +
        line(`M${n(x)} ${n(-h - 9)}v-9`, '#9a6242', 5.4) +
        line(`M${n(x - 1)} ${n(-h - 10)}v-6`, '#c48a5c', 1.8)
    }
  }
  return sprite(s, foot(30))
}
/** Floating leaves with a few flowers. */
export function lotus(seed: number) {
  const R = rng(seed + 60)
  return Array.from({ length: 8 }, (_, i) => ({
    x: R.range(-62, 62),
    y: R.range(-26, 26),
    s: R.range(0.8, 1.35),
    bloom: i % 3 === 0,
  }))
    .sort((a, b) => a.y - b.y)
    .map(l => at(l.x, l.y, lily(l.s, l.bloom), 1))
    .join('')
}
export function boulder(seed: number) {
  const R = rng(seed + 80)
  const w = R.range(24, 34)
  const h = R.range(26, 38)
  const body = `M${n(-w)} 0C${n(-w - 5)} ${n(-h * 0.6)} ${n(-w * 0.5)} ${n(-h)} ${n(-w * 0.1)} ${n(-h * 0.96)}C${n(w * 0.5)} ${n(-h * 1.02)} ${n(w + 3)} ${n(-h * 0.5)} ${n(w)} 0C${n(w * 0.5)} 7 ${n(-w * 0.5)} 7 ${n(-w)} 0Z`
  const top = `M${n(-w * 0.8)} ${n(-h * 0.5)}C${n(-w * 0.6)} ${n(-h * 0.9)} 0 ${n(-h)} ${n(w * 0.3)} ${n(-h * 0.86)}C${n(w * 0.1)} ${n(-h * 0.6)} ${n(-w * 0.4)} ${n(-h * 0.5)} ${n(-w * 0.8)} ${n(-h * 0.5)}Z`
  const moss = ellipse(w * 0.1, -h * 0.8, w * 0.4, h * 0.13, C.leaf, { opacity: 0.8 })
  return sprite(
    path(body, ROCK) +
      path(top, '#fff7e6', { opacity: 0.6 }) +
      (seed % 2 ? moss : '') +
      at(w * 0.9, 3, stone(0.55)) +
      at(-w * 0.9, 3, tuft(0.8)),
    foot(w),
  )
}
export function stump(seed: number) {
  const young = seed % 2 ? at(-16, 1, tuft(1.1, C.leaf)) : at(17, 2, tuft(0.9, C.tuft))
  return sprite(
    path('M-17 1C-13 -4 -13 -14 -13 -19H13C13 -14 13 -4 18 1C9 6 -9 6 -17 1Z', WOOD) +
      ellipse(0, -19, 13, 5.4, '#f0cd94') +
      ellipse(0, -19, 8, 3.2, 'none', { stroke: C.wood, strokeWidth: 1.4 }) +
      ellipse(0, -19, 3, 1.2, C.wood) +
      young,
    foot(16),
  )
}
/** The village's oldest tree, with red ribbons: taller than any house of the first levels. */
export function camphor() {
  const trunk =
    path('M-30 3C-16 -8 -20 -40 -17 -78H17C18 -44 16 -10 34 3C14 11 -14 11 -30 3Z', WOOD) +
    line('M-9 -4C-6 -24 -9 -44 -7 -66M6 -2C5 -22 8 -40 6 -66', C.woodDim, 2.4, { opacity: 0.6 })
  const bough = [
    [-58, -92, 42, 32, 0],
    [60, -92, 40, 31, 0.1],
    [0, -88, 46, 30, 0.12],
    [-36, -128, 44, 36, 0],
    [38, -128, 42, 34, 0.06],
    [0, -158, 46, 34, -0.1],
  ]
  const crown = bough
    .map(([x, y, rx, ry, shade], i) =>
      leaves(x, y, rx, ry, shade < 0 ? lit('#6cb048', 0.14) : dim('#6cb048', shade), i + 3),
    )
    .join('')
  const ribbon = (x: number, y: number, h: number) =>
    line(`M${x} ${y}q3 ${h / 2} -1 ${h}`, C.redDim, 5) + line(`M${x - 0.6} ${y}q3 ${h / 2} -1 ${h}`, C.red, 3.2)
  return sprite(
    trunk +
      crown +
      [
        [-62, -68, 20],
        [-40, -62, 24],
        [-20, -66, 18],
        [24, -64, 22],
        [46, -66, 19],
        [66, -68, 16],
      ]
        .map(([x, y, h]) => ribbon(x, y, h))
        .join(''),
    ellipse(36, 2, 88, 32, C.shadow, { opacity: 0.26 }),
  )
}
/** A clump of bamboo: three groups of canes, the tallest behind. */
export function bamboo(seed: number) {
  const R = rng(`bamboo${seed}`)
  const canes = (x: number, y: number, s: number, k: number) =>
    g(tree('bamboo', seed * 3 + k), { transform: `translate(${x} ${y}) scale(${n(s)})` })
  return canes(R.int(-4, 8), -9, 1.24, 0) + canes(-25, 0, R.range(0.82, 0.95), 1) + canes(24, 4, R.range(0.76, 0.9), 2)
}
/** Low flowering shrub. */
export function shrub(seed: number, flower: string) {
  const R = rng(seed + 100)
  const dots = Array.from({ length: 12 }, () => circle(R.range(-24, 24), -R.range(6, 25), 3, flower)).join('')
  return sprite(
    leaves(14, -10, 16, 11, dim(C.leaf, 0.12), seed + 1) + leaves(-9, -13, 20, 14, C.leaf, seed) + g(dots),
    foot(25),
  )
}
