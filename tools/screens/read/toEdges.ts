/** "12", "12 16" or "12 16 4 8" as in CSS (top, right, bottom, left) → left, top, right, bottom. */
import type { Edges } from '../../../src/gui/shared/layout.ts'

export function toEdges(text: string): Edges | undefined {
  const parts = text.trim().split(/\s+/).map(Number)
  if (parts.length > 4 || parts.some(Number.isNaN)) return undefined

  const [top, right = top, bottom = top, left = right] = parts
  return [left, top, right, bottom]
}
