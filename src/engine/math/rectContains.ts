/** Whether a point lies in a rectangle or on its edge. */
import type { Point } from './Point.ts'
import type { Rect } from './Rect.ts'

export const rectContains = ({ x, y, width, height }: Rect, point: Point) =>
  point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height
