/** Where two segments cross, their ends included. Parallel ones never do. */
import type { Point } from './Point.ts'

export type Segment = readonly [from: Point, to: Point]

export function segmentCrossing([a, b]: Segment, [c, d]: Segment): Point | undefined {
  // Zero for parallel segments, so the divisions below give NaN or an infinity.
  const cross = (b.x - a.x) * (d.y - c.y) - (b.y - a.y) * (d.x - c.x)
  const alongFirst = ((c.x - a.x) * (d.y - c.y) - (c.y - a.y) * (d.x - c.x)) / cross
  const alongSecond = ((c.x - a.x) * (b.y - a.y) - (c.y - a.y) * (b.x - a.x)) / cross
  // The test is negated because NaN fails every comparison: parallel segments end here and never
  // yield a point with NaN in it.
  if (!(alongFirst >= 0 && alongFirst <= 1 && alongSecond >= 0 && alongSecond <= 1)) return undefined
  return { x: a.x + (b.x - a.x) * alongFirst, y: a.y + (b.y - a.y) * alongFirst }
}
