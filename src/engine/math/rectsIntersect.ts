/** Whether two rectangles overlap or touch. */
import type { Rect } from './Rect.ts'

export const rectsIntersect = (a: Rect, b: Rect) =>
  a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height
