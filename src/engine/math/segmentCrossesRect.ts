/** Whether a segment crosses an edge of a rectangle: a quick finger passes a cell without ever being in it. */
import type { Rect } from './Rect.ts'
import { type Segment, segmentCrossing } from './segmentCrossing.ts'

export function segmentCrossesRect(segment: Segment, { x, y, width, height }: Rect) {
  const corners = [
    { x, y },
    { x: x + width, y },
    { x: x + width, y: y + height },
    { x, y: y + height },
  ]
  return corners.some((corner, index) => segmentCrossing(segment, [corner, corners[(index + 1) % 4]]))
}
