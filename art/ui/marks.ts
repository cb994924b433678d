/** Progress bars, counters and speech bubbles. */
import { dim, down, fade, lit, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'

export const track = (x: number, y: number, w: number, h = 34) =>
  rect(x, y, w, h, C.ink, h / 2) +
  rect(x + 3, y + 3, w - 6, h - 6, '#8a5f4c', h / 2 - 3) +
  rect(x + 3, y + 7, w - 6, h - 10, '#a87a5e', h / 2 - 5)

export const fill = (x: number, y: number, w: number, h = 24, colour = '#8fd04e') =>
  rect(x, y, w, h, down(lit(colour, 0.4), colour, dim(colour, 0.2), 0.6), h / 2) +
  rect(x + 7, y + 3, Math.max(0, w - 14), 4.5, '#fff', 2.2, { opacity: 0.5 })

export const pill = (x: number, y: number, w: number, h = 48) =>
  rect(x, y, w, h, C.ink, h / 2) + rect(x + 3, y + 3, w - 6, h - 6, fade('#7d5245', '#966655'), h / 2 - 3)

export const bubbleBody = (x: number, y: number, w: number, h: number) =>
  rect(x, y + 5, w, h, C.shadow, 26, { opacity: 0.25 }) +
  rect(x, y, w, h, C.ink, 26) +
  rect(x + 3.4, y + 3.4, w - 6.8, h - 6.8, '#fffaf0', 22.6)

/** 36 x 28; its top covers the body's lower line. */
export function bubbleTail(x: number, y: number) {
  const outer = `M${x + 4} ${y}Q${x + 8} ${y + 12} ${x + 6} ${y + 26}Q${x + 16} ${y + 14} ${x + 32} ${y}Z`
  const inner = `M${x + 6} ${y - 3}Q${x + 10} ${y + 10} ${x + 9} ${y + 19}Q${x + 17} ${y + 9} ${x + 28} ${y - 3}Z`
  return path(outer, C.ink, { stroke: C.ink, strokeWidth: 3, strokeLinejoin: 'round' }) + path(inner, '#fffaf0')
}
