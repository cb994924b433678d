/** What grows on old farmland. Rows run along x and go on from tile to tile. */
import { circle, dim, ellipse, line, lit, mix, n, path, repeat, rng, within } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { furrow, put } from './brush.ts'
import { onTile, reach, region } from './shape.ts'

/** Bare soil, with a weed here and there. */
export function soil(on: boolean[], seed: number) {
  const random = rng(seed + 6)
  const inner = region(on, reach(0.42), seed, 0.04)
  const tilled = mix(C.soil, C.earth, 0.38)
  const weed = (y: number) =>
    put(
      random.range(0.08, 0.92),
      y,
      path(
        'M0 0C-1 -4 -3 -6 -8 -7C-7 -3 -4 -1 0 0C1 -5 4 -7 8 -8C8 -4 4 -1 0 0Z',
        random.pick([C.leafLit, C.leaf, C.tuft]),
      ),
      random.range(0.6, 0.9),
    )
  const rows = repeat(4, i => {
    const y = i / 4 + 0.125
    return (
      furrow(y + 0.045, dim(tilled, 0.22), 6, 0.6) +
      furrow(y - 0.03, lit(tilled, 0.22), 5, 0.8) +
      (random.f() < 0.7 ? weed(y - 0.02) : '')
    )
  })
  return path(region(on, reach(0.47), seed, 0.04), C.grassDim) + path(inner, tilled) + within(inner, rows)
}

/** Flooded rice: mud walls, water that mirrors the sky, rows of seedlings. */
export function paddy(on: boolean[], seed: number) {
  const random = rng(seed + 7)
  const inner = region(on, reach(0.4), seed, 0.03)
  const seedling = (i: number) => {
    const [x, y] = onTile(((i % 5) + 0.5) / 5 + random.range(-0.02, 0.02), (Math.floor(i / 5) + 0.5) / 4)
    return (
      ellipse(x, y + 2.4, 5, 2, C.waterDim, { opacity: 0.35 }) +
      path(`M${n(x)} ${n(y + 2)}l-4.5 -8l3.6 4.4l.6 -8l2 7.4l4 -4.6l-2.6 8.6Z`, random.f() > 0.4 ? C.leaf : C.leafLit)
    )
  }
  const glint = () => {
    const [x, y] = onTile(random.range(0.2, 0.8), random.range(0.2, 0.8))
    return line(`M${n(x - 12)} ${n(y)}h${random.int(14, 26)}`, C.white, 2, { opacity: 0.5 })
  }
  return (
    path(region(on, reach(0.47), seed, 0.03), mix(C.earthDim, C.grassDim, 0.35)) +
    path(region(on, reach(0.44), seed, 0.03), C.earth) +
    path(inner, mix(C.water, '#e3f4dc', 0.42)) +
    within(inner, repeat(2, glint) + repeat(20, seedling)) +
    line(inner, C.waterDim, 2, { opacity: 0.5 })
  )
}

/** Rape in flower. */
export function rape(on: boolean[], seed: number) {
  const random = rng(seed + 8)
  const inner = region(on, reach(0.42), seed, 0.05)
  const colours = [C.gold, '#ffe88f', '#ffe27a', '#ffd75e', '#fff0a8', '#f5bf45']
  const flower = () => {
    const [x, y] = onTile(random.f(), random.f())
    return circle(x, y, random.range(2.2, 3.6), random.pick(colours))
  }
  const rows = repeat(4, i => furrow((i + 0.5) / 4 + 0.06, C.leaf, 4, 0.45)) + repeat(46, flower)
  return (
    path(region(on, reach(0.47), seed, 0.05), C.tuft, { opacity: 0.7 }) +
    path(inner, mix(C.leafLit, C.gold, 0.62)) +
    within(inner, rows)
  )
}

/** Tea: clipped hedges with paths between them. */
export function tea(on: boolean[], seed: number) {
  const random = rng(seed + 9)
  const inner = region(on, reach(0.44), seed, 0.04)
  const green = mix(C.leafDim, C.leaf, 0.42)
  const leaf = (i: number, y: number) => {
    const [x, py] = onTile((i + random.range(0.1, 0.9)) / 7, y)
    return line(`M${n(x - 3.4)} ${n(py - 5)}q3.4 3.4 6.8 0`, random.f() > 0.5 ? dim(green, 0.35) : C.leafLit, 1.8, {
      opacity: 0.6,
    })
  }
  const hedge = (y: number) =>
    furrow(y + 0.06, dim(C.grassDim, 0.3), 12, 0.45) +
    furrow(y, dim(green, 0.22), 14, 1, 2) +
    furrow(y, green, 12, 1, 5) +
    furrow(y - 0.02, lit(green, 0.3), 5, 0.75, 7) +
    repeat(7, i => leaf(i, y))
  return (
    path(region(on, reach(0.48), seed, 0.04), C.grassDim) +
    path(inner, mix(C.grassDim, C.earth, 0.3)) +
    within(
      inner,
      repeat(3, i => hedge((i + 0.5) / 3)),
    )
  )
}
