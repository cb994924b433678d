/** Ponds and rivers. */
import { at, clip, ellipse, g, line, n, path, rng, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { blob, type Near, tile } from './blob.ts'
import { grass } from './meadow.ts'

export const lily = (scale = 1, bloom = true) => {
  const petal = (x: number, i: number) =>
    ellipse(x - 3, -5, 3, 6, i === 2 ? '#ffe1e0' : C.pink, { transform: `rotate(${x * 7} ${x - 3} -2)` })
  return sized(
    scale,
    ellipse(1, 2, 14, 6, C.waterDim, { opacity: 0.6 }) +
      path('M0 0L13 -2A13 6 0 1 1 9 -5Z', C.leaf) +
      path('M0 0L-9 -3M0 0L-6 3.6M0 0L4 4.4', 'none', { stroke: C.leafDim, strokeWidth: 1.2 }) +
      (bloom ? [-5, 5, 0].map(petal).join('') : ''),
  )
}

/** "deco" 1 puts lilies on it. */
export function water(near: Near, seed = 0, deco = 0) {
  const random = rng(seed + 9)
  const bank = blob(near, 0.13)
  let out =
    path(bank, C.earthDim) +
    path(blob(near, 0.13, -3, -0.12), C.earth) +
    path(blob(near, 0.13, -7, -0.12), C.waterDim) +
    path(blob(near, 0.19, -7, -0.12), C.water)
  for (let i = 0; i < 2; i++) {
    const [x, y] = tile(random.range(0.3, 0.7), random.range(0.3, 0.7))
    const width = random.range(8, 16)
    const ripple = `M${n(x - width)} ${n(y)}q${n(width / 2)} -4 ${n(width)} 0t${n(width)} 0`
    out += line(ripple, C.waterLit, 2.4, { opacity: 0.85 })
  }
  if (deco === 1) {
    const [x, y] = tile(0.5, 0.55)
    out += at(x, y, lily()) + at(x + 24, y + 5, lily(0.7, false))
  }
  return grass(seed) + g(out, { clipPath: clip(bank) })
}
