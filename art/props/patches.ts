/** Flat things on the ground; their front corner is (0, 0). */
import { at, ellipse, line, lit, n, type Pt, path, repeat, rng, soft } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { lily } from './plants.ts'

const outline = (w: number, l: number, inset = 0, z = 0): Pt[] => {
  const f = frame(w, l)
  return [f(inset, inset, z), f(w - inset, inset, z), f(w - inset, l - inset, z), f(inset, l - inset, z)]
}

export function pond(w: number, l: number, lilies = 1) {
  const f = frame(w, l)
  const random = rng(w * 7 + l)
  const ripple = () => {
    const [x, y] = f(random.range(0.25, w - 0.25), random.range(0.25, l - 0.25))
    return line(`M${n(x - 12)} ${n(y)}q6 -4 12 0t12 0`, C.waterLit, 2.4, { opacity: 0.85 })
  }
  const leaf = (i: number) => at(...f(random.range(0.3, w - 0.3), random.range(0.3, l - 0.3)), lily(0.75, i % 2 === 0))
  return (
    path(soft(outline(w, l), 26), C.stone) +
    path(soft(outline(w, l, 0.03, 2), 26), lit(C.stone, 0.4)) +
    path(soft(outline(w, l, 0.08), 22), C.waterDim) +
    path(soft(outline(w, l, 0.1, -3), 22), C.water) +
    repeat(Math.round(w * l * 2) + 1, ripple) +
    repeat(lilies, leaf)
  )
}

export function lawn(w: number, l: number) {
  const random = rng(w * 5 + l)
  const f = frame(w, l)
  const spot = () =>
    ellipse(...f(random.range(0.2, w - 0.2), random.range(0.2, l - 0.2)), 16, 7, C.grassLit, { opacity: 0.8 })
  return (
    path(soft(outline(w, l), 20), C.grassDim) +
    path(soft(outline(w, l, 0.04), 18), C.grass) +
    repeat(Math.round(w * l * 2), spot)
  )
}
