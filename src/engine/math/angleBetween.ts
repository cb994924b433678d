/** The turn from one vector to another in degrees, -180 to 180: clockwise with y up, like a node's rotation. */
import type { Point } from './Point.ts'

export const angleBetween = (from: Point, to: Point) =>
  (Math.atan2(from.y * to.x - from.x * to.y, from.x * to.x + from.y * to.y) * 180) / Math.PI
