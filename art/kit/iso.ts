/**
 * The projection.
 * x runs to the lower right, y to the lower left, both in tiles; z runs up, in pixels.
 * The anchor (0, 0) of every sprite is the front corner (w, l) of its footprint.
 */

import { C } from '../palette.ts'
import { blur, dim, g, lit, n, type Pt, path, poly, soft } from './index.ts'

/** Half a tile on the screen. */
export const HX = 75
export const HY = 37.5

export type P3 = [number, number, number]
export type Frame = ((x: number, y: number, z?: number) => Pt) & { w: number; l: number }

/** Maps places of a footprint to the screen. */
export function frame(w: number, l: number): Frame {
  const toScreen = (x: number, y: number, z = 0): Pt => [(x - w - y + l) * HX, (x - w + y - l) * HY - z]
  return Object.assign(toScreen, { w, l })
}

const skewed = ([x, y]: Pt, matrix: string, kids: string) => g(kids, { transform: `matrix(${matrix} ${n(x)} ${n(y)})` })

/** Draw flat art on a wall that faces lower left (y = const). 75 px = 1 tile, x to the right, up is negative. */
export const onLeft = (f: Frame, x: number, y: number, z: number, kids: string) => skewed(f(x, y, z), '1 .5 0 1', kids)
/** Draw flat art on a wall that faces lower right (x = const). Starts at y and goes back. */
export const onRight = (f: Frame, x: number, y: number, z: number, kids: string) =>
  skewed(f(x, y, z), '1 -.5 0 1', kids)
/** Draw flat art lying on the ground (or on any level z): 100 units = 1 tile. */
export const onFloor = (f: Frame, x: number, y: number, z: number, kids: string) =>
  skewed(f(x, y, z), '.75 .375 -.75 .375', kids)

export const lerp = (a: number, b: number, t: number) => a + (b - a) * t
export const mid3 = (a: P3, b: P3, t: number): P3 => [lerp(a[0], b[0], t), lerp(a[1], b[1], t), lerp(a[2], b[2], t)]

/** Shadow on the ground: always towards +x, so the next sprite in drawing order covers it. */
export function shadow(f: Frame, x0: number, y0: number, x1: number, y1: number, length = 0.32) {
  const near = y1 + 0.03
  const outline = [f(x0, y0), f(x1 + length, y0 + length * 0.25), f(x1 + length, y1), f(x1, near), f(x0, near)]
  return path(soft(outline, 6), C.shadow, { opacity: 0.26, filter: blur(2.5) })
}

/** A box: two visible walls and the top. */
export function box(
  f: Frame,
  x0: number,
  y0: number,
  x1: number,
  y1: number,
  z0: number,
  z1: number,
  colour: string,
  own: { top?: string; left?: string; right?: string } = {},
) {
  const left = [f(x0, y1, z0), f(x1, y1, z0), f(x1, y1, z1), f(x0, y1, z1)]
  const right = [f(x1, y1, z0), f(x1, y0, z0), f(x1, y0, z1), f(x1, y1, z1)]
  const top = [f(x0, y0, z1), f(x1, y0, z1), f(x1, y1, z1), f(x0, y1, z1)]
  return (
    path(poly(left), own.left ?? colour) +
    path(poly(right), own.right ?? dim(colour, 0.24)) +
    path(poly(top), own.top ?? lit(colour, 0.35))
  )
}
