/** The smallest rectangle around two others. */
import type { Rect } from './Rect.ts'

export function enclose(a: Rect, b: Rect): Rect {
  // The far edges decide the size: x 0, width 10 and x 5, width 20 give width 25.
  const x = Math.min(a.x, b.x)
  const y = Math.min(a.y, b.y)
  return {
    x,
    y,
    width: Math.max(a.x + a.width, b.x + b.width) - x,
    height: Math.max(a.y + a.height, b.y + b.height) - y,
  }
}
