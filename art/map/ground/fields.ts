/** What grows on old farmland. Rows run along x and go on from tile to tile. */
import { circle, clip, dim, ellipse, g, line, lit, mix, n, path, rng } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { furrow, many, put } from './brush.ts'
import { at, reach, region } from './shape.ts'

/** Bare soil, with a weed here and there. */
export function soil(on: boolean[], seed: number) {
  const R = rng(seed + 6)
  const inner = region(on, reach(0.42), seed, 0.04)
  const tilled = mix(C.soil, C.earth, 0.38)
  const weed = (y: number) =>
    put(
      R.range(0.08, 0.92),
      y,
      path('M0 0C-1 -4 -3 -6 -8 -7C-7 -3 -4 -1 0 0C1 -5 4 -7 8 -8C8 -4 4 -1 0 0Z', R.pick([C.leafLit, C.leaf, C.tuft])),
      R.range(0.6, 0.9),
    )
  const rows = many(4, i => {
    const y = i / 4 + 0.125
    return (
      furrow(y + 0.045, dim(tilled, 0.22), 6, 0.6) +
      furrow(y - 0.03, lit(tilled, 0.22), 5, 0.8) +
      (R.f() < 0.7 ? weed(y - 0.02) : '')
    )
  })
  return (
    path(region(on, reach(0.47), seed, 0.04), C.grassDim) + path(inner, tilled) + g(rows, { clipPath: clip(inner) })
  )
}

/** Flooded rice: mud walls, water that mirrors the sky, rows of seedlings. */
export function paddy(on: boolean[], seed: number) {
  const R = rng(seed + 7)
  const inner = region(on, reach(0.4), seed, 0.03)
  const seedling = (i: number) => {
    const [x, y] = at(((i % 5) + 0.5) / 5 + R.range(-0.02, 0.02), (Math.floor(i / 5) + 0.5) / 4)
    return (
      ellipse(x, y + 2.4, 5, 2, C.waterDim, { opacity: 0.35 }) +
      path(`M${n(x)} ${n(y + 2)}l-4.5 -8l3.6 4.4l.6 -8l2 7.4l4 -4.6l-2.6 8.6Z`, R.f() > 0.4 ? C.leaf : C.leafLit)
    )
  }
  const glint = () => {
    const [x, y] = at(R.range(0.2, 0.8), R.range(0.2, 0.8))
    return line(`M${n(x - 12)} ${n(y)}h${R.int(14, 26)}`, C.white, 2, { opacity: 0.5 })
  }
  return (
    path(region(on, reach(0.47), seed, 0.03), mix(C.earthDim, C.grassDim, 0.35)) +
    path(region(on, reach(0.44), seed, 0.03), C.earth) +
    path(inner, mix(C.water, '#e3f4dc', 0.42)) +
    g(many(2, glint) + many(20, seedling), { clipPath: clip(inner) }) +
    line(inner, C.waterDim, 2, { opacity: 0.5 })
  )
}

/** Rape in flower. */
export function rape(on: boolean[], seed: number) {
  const R = rng(seed + 8)
  const inner = region(on, reach(0.42), seed, 0.05)
  const colours = [C.gold, '#ffe88f', '#ffe27a', '#ffd75e', '#fff0a8', '#f5bf45']
  const flower = () => {
    const [x, y] = at(R.f(), R.f())
    return circle(x, y, R.range(2.2, 3.6), R.pick(colours))
  }
  const rows = many(4, i => furrow((i + 0.5) / 4 + 0.06, C.leaf, 4, 0.45)) + many(46, flower)
  return (
    path(region(on, reach(0.47), seed, 0.05), C.tuft, { opacity: 0.7 }) +
    path(inner, mix(C.leafLit, C.gold, 0.62)) +
    g(rows, { clipPath: clip(inner) })
  )
}

/** Tea: clipped hedges with paths between them. */
export function tea(on: boolean[], seed: number) {
  const R = rng(seed + 9)
  const inner = region(on, reach(0.44), seed, 0.04)
  const green = mix(C.leafDim, C.leaf, 0.42)
  const leaf = (i: number, y: number) => {
    const [x, py] = at((i + R.range(0.1, 0.9)) / 7, y)
    return line(`M${n(x - 3.4)} ${n(py - 5)}q3.4 3.4 6.8 0`, R.f() > 0.5 ? dim(green, 0.35) : C.leafLit, 1.8, {
      opacity: 0.6,
    })
  }
  const hedge = (y: number) =>
    furrow(y + 0.06, dim(C.grassDim, 0.3), 12, 0.45) +
    furrow(y, dim(green, 0.22), 14, 1, 2) +
    furrow(y, green, 12, 1, 5) +
    furrow(y - 0.02, lit(green, 0.3), 5, 0.75, 7) +
    many(7, i => leaf(i, y))
  return (
    path(region(on, reach(0.48), seed, 0.04), C.grassDim) +
    path(inner, mix(C.grassDim, C.earth, 0.3)) +
    g(
      many(3, i => hedge((i + 0.5) / 3)),
      { clipPath: clip(inner) },
    )
  )
}
