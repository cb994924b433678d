/** What toasts, questions and the reconnect mask are made of. */
import { at, circle, contour, dim, fade, g, line, lit, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawings } from './Drawing.ts'

const toast =
  rect(0, 0, 72, 68, C.ink, 30, { opacity: 0.96 }) +
  rect(5, 5, 62, 58, 'none', 25, { stroke: C.gold, strokeWidth: 2, opacity: 0.75 })

/** One sail of a paper windmill: its face, and the corner that is folded to the pin. */
const sail = (colour: string, quarter: number) =>
  g(path('M0 0V-74Q40 -66 42 -34Q38 -10 0 0Z', lit(colour, 0.3)) + path('M0 0V-74Q28 -38 0 0Z', dim(colour, 0.1)), {
    transform: `rotate(${90 * quarter})`,
  })

const sails = [C.red, C.gold, C.leaf, C.slate].map(sail).join('')
const pin = circle(0, 0, 11, C.ink) + circle(0, 0, 8, C.white)

export const MESSAGES: Drawings = {
  toast: { svg: toast, size: [72, 68], cuts: [32, 32, 32, 32] },
  'check-box': { svg: rect(0, 0, 44, 44, C.wood, 12) + rect(3, 4, 38, 37, '#fffaf0', 9), size: [44, 44] },
  'more-below': { svg: line('M4 4L18 14L32 4', C.wood, 6), size: [36, 18] },
  pinwheel: { svg: at(80, 80, g(sails, { filter: contour(3, C.ink, 1) }) + pin), size: [160, 160] },
  'pinwheel-stick': {
    svg: rect(0, 0, 14, 120, C.ink, 7) + rect(3, 3, 8, 114, fade(C.woodLit, C.wood), 4),
    size: [14, 120],
  },
}
