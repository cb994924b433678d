/** Roads, paved squares, gravel and tracks. */
import { dim, line, lit, mix, open, type Pt, path, poly, repeat, rng, within } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { pebbles, spots } from './brush.ts'
import { onTile, reach, region } from './shape.ts'

export function road(on: boolean[], seed: number) {
  const random = rng(seed + 3)
  const inner = region(on, reach(0.36), seed)
  const ground =
    spots(random, 3, C.earthLit, 0.7) +
    spots(random, 2, C.roadDim, 0.45) +
    pebbles(random, 6, ['#fff0cc', '#fff0cc', C.earthDim])
  // Feet have worn the grass beside the road: it thins out unevenly.
  const worn = [0.5, 0.47, 0.44].map((far, i) =>
    path(region(on, reach(far), seed + i * 5, 0.09), mix(C.grassDim, C.roadDim, 0.3 + i * 0.2), { opacity: 0.45 }),
  )
  return worn.join('') + path(region(on, reach(0.4), seed), C.roadDim) + path(inner, C.road) + within(inner, ground)
}

/**
 * Slabs in four rows, every other row shifted by half a slab. A slab that passes the tile's side comes in again behind.
 */
export function paving(on: boolean[], seed: number) {
  const random = rng(seed + 4)
  const inner = region(on, reach(0.44), seed, 0.02)
  const colours = [C.stone, lit(C.stone, 0.3), lit(C.stone, 0.5), mix(C.stone, C.road, 0.5)]
  const slab = (x: number, y: number, colour: string) => {
    const corners: Pt[] = [
      [x + 0.02, y + 0.02],
      [x + 0.315, y + 0.02],
      [x + 0.315, y + 0.23],
      [x + 0.02, y + 0.23],
    ]
    return path(poly(corners.map(([a, b]) => onTile(a, b))), colour, {
      stroke: colour,
      strokeWidth: 1.5,
      strokeLinejoin: 'round',
    })
  }
  const slabs = repeat(12, i => {
    const row = Math.floor(i / 3)
    const x = ((i % 3) + (row % 2) * 0.5) / 3
    const colour = random.pick(colours)
    return slab(x, row / 4, colour) + (x > 0.7 ? slab(x - 1, row / 4, colour) : '')
  })
  return (
    path(region(on, reach(0.48), seed, 0.02), mix(C.stoneDim, C.grass, 0.35)) +
    path(inner, mix(C.stoneDim, C.stone, 0.45)) +
    within(inner, slabs)
  )
}

export function gravel(on: boolean[], seed: number) {
  const random = rng(seed + 5)
  const inner = region(on, reach(0.42), seed, 0.03)
  return (
    path(region(on, reach(0.46), seed, 0.03), '#a8977f') +
    path(inner, '#cbb89b') +
    within(inner, pebbles(random, 26, ['#e8dcc4', '#a4927d', '#e8dcc4', '#b9a68c']))
  )
}

/** One track along x. It runs through the middles of the game's tiles, which are the sides of a drawn tile. */
export function track(y: number) {
  const P = (x: number, across: number, up = 0): Pt => {
    const p = onTile(x, y + across)
    return [p[0], p[1] - up]
  }
  const sleeper = (i: number) => {
    const a = 0.065 + i * 0.25
    const board = (up: number) => poly([P(a, -0.27, up), P(a + 0.12, -0.27, up), P(a + 0.12, 0.27, up), P(a, 0.27, up)])
    return (
      path(board(-2), dim(C.woodDim, 0.2)) +
      path(board(1), C.wood) +
      line(open([P(a + 0.02, -0.25, 1), P(a + 0.02, 0.25, 1)]), C.woodLit, 1.5)
    )
  }
  const rail = (across: number) =>
    (
      [
        [2, '#6a5a66', 5],
        [5, '#b9bcc9', 3],
        [6, '#eef0f2', 1.1],
      ] as const
    )
      .map(([up, colour, width]) =>
        line(open([P(-0.2, across, up), P(1.2, across, up)]), colour, width, { strokeLinecap: 'butt' }),
      )
      .join('')
  return repeat(6, i => sleeper(i - 1)) + rail(-0.16) + rail(0.16)
}
