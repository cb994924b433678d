/** What lies on land that nobody has reclaimed yet: thickets, rubble, fallen fences, forgotten tools. All low. */
import { sprite } from '../../house/index.ts'
import {
  across,
  at,
  dim,
  ellipse,
  foot,
  g,
  line,
  lit,
  mix,
  n,
  open,
  type Pt,
  path,
  repeat,
  rng,
} from '../../kit/index.ts'
import { frame } from '../../kit/iso.ts'
import { leaves } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { barrel, jar, stone, tuft } from '../../props/index.ts'
import { ROCK } from './brush.ts'

/** Bramble: a low, thorny hedge. */
export function thicket(seed: number) {
  const random = rng(seed + 320)
  const green = mix(C.leafDim, C.leaf, 0.4)
  const cane = () => {
    const x = random.range(-32, 30)
    const over = `${n(x + random.range(-6, 16))} ${n(-random.range(34, 46))}`
    const tip = `${n(x + random.range(14, 26))} ${n(-random.range(10, 22))}`
    return line(`M${n(x)} -6Q${over} ${tip}`, '#8d6a4a', 2.4)
  }
  const berry = () => ellipse(random.range(-34, 34), -random.range(5, 26), 2.8, 2.8, seed % 2 ? '#b25a86' : C.red)
  return sprite(
    leaves(26, -9, 20, 13, dim(green, 0.12), seed) +
      leaves(-24, -10, 22, 14, green, seed + 1) +
      leaves(2, -17, 26, 17, green, seed + 2) +
      repeat(4, cane) +
      repeat(7, berry),
    foot(42),
  )
}
/** An old fence with gaps, leaning; one tile long. */
export function oldFence(dir: 'x' | 'y', seed: number) {
  const f = frame(1, 1)
  const random = rng(seed + 360)
  const place = (along: number, z: number): Pt => (dir === 'x' ? f(along, 1, z) : f(1, along, z))
  const tone = (colour: string) => (dir === 'x' ? colour : dim(colour, 0.14))
  const grey = tone(mix(C.woodLit, C.stone, 0.35))
  const rail = (from: Pt, to: Pt, colour: string, width: number) => line(open([from, to]), tone(colour), width)
  const lower = rail(place(0.02, 11), place(0.98, random.range(5, 13)), C.woodDim, 4.6)
  const upper = () => rail(place(0.02, 21), place(0.62, random.range(14, 22)), mix(C.wood, C.stone, 0.3), 4)
  const rails = lower + (seed % 3 ? upper() : '')
  const pale = (i: number) => {
    const [x, y] = place((i + 0.5) / 5, 0)
    const [height, lean] = [random.range(19, 32), random.range(-5, 5)]
    const left = `M${n(x - 4)} ${n(y + 1)}L${n(x - 4 + lean)} ${n(y - height)}`
    const right = `L${n(x + 4 + lean)} ${n(y - height)}L${n(x + 4)} ${n(y + 1)}Z`
    const light = across(lit(grey, 0.25), grey, dim(grey, 0.3))
    return path(`${left}L${n(x + lean)} ${n(y - height - 4)}${right}`, light)
  }
  const missing = 1 + (seed % 4)
  const pales = repeat(5, i => (i === missing ? '' : pale(i)))
  const [x, y] = place(random.range(0.2, 0.8), 0)
  return sprite(
    rails + pales + at(x, y + 2, tuft(1.1, C.leaf)),
    line(open([place(0, -3), place(1, -3)]), C.shadow, 5, { opacity: 0.18 }),
  )
}
/** Forgotten jars, one of them broken. */
export const oldJars = () =>
  sprite(
    at(-14, -4, jar(1.1, '#a8755a', '#b98a5b')) +
      at(13, 0, barrel(1, mix(C.wood, C.stone, 0.3))) +
      path('M-6 4C-12 -2 -10 -12 -4 -15L2 -9L7 -14C12 -8 10 0 6 4C2 6 -3 6 -6 4Z', '#a8654a') +
      ellipse(1, -10, 6, 2.4, '#7c4a3c') +
      at(-24, 4, tuft(1.1, C.leaf)) +
      at(26, 4, tuft(0.9)),
    '',
  )
/** A cart wheel against a stone. */
export const oldWheel = () =>
  sprite(
    at(12, 0, stone(1.3)) +
      g(
        ellipse(0, -20, 17, 20, 'none', { stroke: C.woodDim, strokeWidth: 6 }) +
          ellipse(0, -20, 17, 20, 'none', { stroke: C.wood, strokeWidth: 3 }) +
          line('M0 -38V-2M-15 -20H15M-11 -33L11 -7M11 -33L-11 -7', C.wood, 3.4) +
          ellipse(0, -20, 5, 5.6, C.woodDim),
        { transform: 'rotate(-9)' },
      ) +
      at(-18, 2, tuft(1.2, C.leaf)) +
      at(22, 5, tuft(0.8)),
    foot(18),
  )
/** A small stone guardian, moss on its head. */
export const idol = () =>
  sprite(
    path('M-17 0H17L14 -9H-14Z', C.stoneDim) +
      path('M-12 -9C-15 -26 -10 -32 0 -32C10 -32 15 -26 12 -9Z', ROCK) +
      ellipse(0, -39, 12, 11, ROCK) +
      path('M-11 -44C-8 -53 8 -53 11 -44C5 -47 -5 -47 -11 -44Z', C.leaf) +
      line('M-5 -39q2 -2 4 0M2 -39q2 -2 4 0M-3 -34q3 2.6 6 0', C.ink, 1.8) +
      at(-20, 2, tuft(1, C.leaf)) +
      at(20, 2, tuft(1.1)),
    foot(17),
  )
/** A cart that somebody left behind: grass grows on what it carried. */
export function oldCart() {
  const [board, side] = [mix(C.woodLit, C.stone, 0.2), C.woodDim]
  const wheel =
    ellipse(0, 0, 13, 15, 'none', { stroke: C.woodDim, strokeWidth: 5 }) +
    ellipse(0, 0, 13, 15, 'none', { stroke: C.wood, strokeWidth: 2.4 }) +
    line('M0 -14V14M-12 -4L12 4M-12 5L12 -5', C.wood, 2.6) +
    ellipse(0, 0, 3.6, 4, C.woodDim)
  const grass = [-2, 8, 17, 25].map((x, i) =>
    at(x, -33 + (i % 2) * 6, tuft(0.9 + (i % 2) * 0.3, i % 2 ? C.leaf : C.tuft)),
  )
  return sprite(
    g([
      line('M-50 -4L-10 -20M-40 2L0 -14', C.woodDim, 4.6),
      line('M-50 -5L-10 -21M-40 1L0 -15', C.woodLit, 1.8),
      path('M-16 -36L6 -47L44 -28L22 -17Z', dim(C.soil, 0.1)),
      ...grass,
      path('M-18 -22L22 -2V-18L-18 -38Z', board),
      line('M-18 -30L22 -10M-4 -31V-15M9 -24.5V-8.5', dim(board, 0.35), 1.8, { opacity: 0.8 }),
      path('M22 -2L46 -14V-30L22 -18Z', side),
      line('M22 -10L46 -22', dim(side, 0.3), 1.8),
      line('M-18 -38L22 -18L46 -30', lit(board, 0.3), 2.6),
      at(4, -5, wheel),
      at(-22, 4, tuft(1.1, C.leaf)),
      at(34, 0, tuft(0.9)),
    ]),
    foot(44),
  )
}
