/** Brush strokes that all ground drawings share. (0, 0) is the middle of the tile, x and y run from 0 to 1. */
import { ellipse, g, line, n, type Random, repeat } from '../../kit/index.ts'
import { onTile, reach, region } from './shape.ts'

/** The whole tile. */
export const whole = region([true, true, true, true], reach(0.5))
/** Which corners hold one of these letters. */
export const flags = (corners: string, letters: string) => [...corners].map(corner => letters.includes(corner))
export const hasAny = (corners: string, letters: string) => [...corners].some(corner => letters.includes(corner))

/** Puts a drawing on a place of the tile. */
export function put(x: number, y: number, kids: string, scale = 1) {
  const [px, py] = onTile(x, y)
  return g(kids, { transform: `translate(${n(px)} ${n(py)}) scale(${n(scale)})` })
}

/** Large, soft spots. */
export const spots = (random: Random, count: number, colour: string, opacity: number) =>
  repeat(count, () => {
    const [x, y] = onTile(random.range(0.1, 0.9), random.range(0.1, 0.9))
    return ellipse(x, y, random.range(8, 20), random.range(4, 8), colour, { opacity })
  })
export const pebbles = (random: Random, count: number, colours: string[]) =>
  repeat(count, () => {
    const [x, y] = onTile(random.range(0.06, 0.94), random.range(0.06, 0.94))
    return ellipse(x, y, random.range(2.2, 4.6), random.range(1.4, 2.5), random.pick(colours), { opacity: 0.75 })
  })
/** A line along x across the whole tile, `up` pixels above the ground. */
export function furrow(y: number, colour: string, width: number, opacity = 1, up = 0) {
  const [a, b] = [onTile(-0.15, y), onTile(1.15, y)]
  return line(`M${n(a[0])} ${n(a[1] - up)}L${n(b[0])} ${n(b[1] - up)}`, colour, width, { opacity })
}
/** Two blades of grass as a hasty mark. */
export const blades = (random: Random, colour: string) => {
  const [x, y] = onTile(random.range(0.12, 0.88), random.range(0.12, 0.88))
  return line(`M${n(x - 5)} ${n(y - 3)}l2.5 3.4l2.5 -5l2 4`, colour, 1.8, { opacity: 0.5 })
}
