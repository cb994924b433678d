/** Whether a finger that moves straight on ends in a rectangle, edges included, or skips across it. */
import { linePolygon } from '../../../core/utils/geometry.ts'
import type { Point, Rect } from '../../../engine/index.ts'

export function touchesRect(from: Point, to: Point, { x, y, width, height }: Rect) {
  const [right, bottom] = [x + width, y + height]
  if (to.x >= x && to.x <= right && to.y >= y && to.y <= bottom) return true
  const corners = [
    { x, y },
    { x: right, y },
    { x: right, y: bottom },
    { x, y: bottom },
  ]
  return !!linePolygon(from, to, corners)
}
