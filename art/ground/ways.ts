/** Roads and tracks. */
import { clip, ellipse, g, line, open, type Pt, path, poly, repeat, rng } from '../kit/index.ts'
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

const OVERLAP = 0.005
const RAILS = [0.34, 0.66]

/** Track along x or y. */
export function rail(dir: 'x' | 'y', seed = 0) {
  const random = rng(seed + 2)
  /** a runs along the track, b across it. */
  const place = (a: number, b: number, z = 0): Pt => (dir === 'x' ? tile(a, b, z) : tile(b, a, z))
  const strip = (from: number, to: number) =>
    poly([place(-OVERLAP, from), place(1 + OVERLAP, from), place(1 + OVERLAP, to), place(-OVERLAP, to)])
  const gravel = () => {
    const [x, y] = place(random.f(), random.range(0.22, 0.78))
    const [rx, ry] = [random.range(2, 4), random.range(1.2, 2.2)]
    return ellipse(x, y, rx, ry, random.f() > 0.5 ? '#e8dcc4' : '#a4927d', { opacity: 0.8 })
  }
  const sleeper = (i: number) => {
    const a = 0.06 + i * 0.25
    const board = (z: number) =>
      poly([place(a, 0.24, z), place(a + 0.12, 0.24, z), place(a + 0.12, 0.76, z), place(a, 0.76, z)])
    const shine = open([place(a + 0.02, 0.26, 1), place(a + 0.02, 0.74, 1)])
    return path(board(-2), '#6b4a3f') + path(board(1), C.wood) + line(shine, C.woodLit, 1.5)
  }
  const bar = (b: number, z: number, colour: string, width: number) =>
    line(open([place(-OVERLAP, b, z), place(1 + OVERLAP, b, z)]), colour, width, { strokeLinecap: 'butt' })
  const iron = (b: number) => bar(b, 2, '#6a5a66', 5) + bar(b, 5, '#b9bcc9', 3) + bar(b, 6, '#eef0f2', 1.1)
  const bed = path(strip(0.17, 0.83), '#a8977f') + path(strip(0.2, 0.8), '#cbb89b')
  return grass(seed) + bed + repeat(22, gravel) + repeat(4, sleeper) + RAILS.map(iron).join('')
}
