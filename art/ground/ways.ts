/** Roads. */
import { clip, ellipse, g, path, repeat, rng } from '../kit/index.ts'
import { C } from '../palette.ts'
import { blob, type Near, tile } from './blob.ts'
import { grass, spots } from './meadow.ts'

/** Dirt road; its shape follows from the neighbours. */
export function road(near: Near, seed = 0) {
  const random = rng(seed + 3)
  const edge = blob(near, 0.15)
  const inner = blob(near, 0.19, 0, -0.02)
  const soft = spots(random, 3, C.earthLit, 0.7) + spots(random, 2, C.roadDim, 0.5)
  const pebbles = repeat(5, () => {
    const [x, y] = tile(random.range(0.25, 0.75), random.range(0.25, 0.75))
    const [rx, ry] = [random.range(2.5, 5), random.range(1.5, 2.6)]
    return ellipse(x, y, rx, ry, random.f() > 0.4 ? '#fff0cc' : C.earthDim, { opacity: 0.75 })
  })
  return (
    grass(seed) +
    path(edge, C.grassDim, { opacity: 0.8 }) +
    path(edge, C.roadDim) +
    path(inner, C.road) +
    g(soft + pebbles, { clipPath: clip(inner) })
  )
}
