/** Logs and boardPile, large enough to be a landmark. */
import { at, dim, ellipse, lit, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import { rig } from '../vehicles/rig.ts'
import { slab } from './solids.ts'

const BARK = '#a06a45'
const CUT = '#f0cd94'

/** Log lying along x (or y), in tiles long; its front end shows the rings. */
export function log(length: number, radius: number, dir: 'px' | 'py' = 'px', z = 0) {
  const width = (radius * 2) / 92
  const r = rig(dir, length, width)
  const [x, y] = r.spot(length, width / 2, z + radius)
  const rings = ellipse(x, y, radius * 0.5, radius * 0.62, 'none', { stroke: dim(CUT, 0.25), strokeWidth: 1.8 })
  return r.tube(0, length, width / 2, z + radius, radius, BARK, lit(CUT, 0.3)) + rings
}

/** Boards in a pile, each a little askew. */
export const boardPile = (count: number, w: number, l: number, colours: string[] = [C.woodLit, '#f0cd94', C.wood]) =>
  repeat(count, i => at(((i * 7) % 5) - 2, 0, slab(w, l, 6, colours[i % colours.length], i * 6.5)))

/** Logs in a heap, fewer in each row. */
export function logPile(length: number, radius: number, rows: number) {
  const step = radius * 2
  return repeat(rows, row =>
    repeat(rows - row, i => {
      const across = (i + row / 2) * step * 0.82
      return at(
        -(rows - 1) * step * 0.82 + across,
        -(rows - 1) * step * 0.41 + across / 2,
        log(length, radius, 'py', row * step * 0.85),
      )
    }),
  )
}
