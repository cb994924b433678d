/** How far two points are apart. */
import type { Point } from './Point.ts'

export const distance = (a: Point, b: Point) => Math.hypot(b.x - a.x, b.y - a.y)
