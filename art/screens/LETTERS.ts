/** Letters: sealed with a red leaf until they are opened, then with their sheet peeping out. */
import { at, circle, contour, fade, g, line, lit, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const pocket =
  rect(4, 20, 80, 52, fade(C.white, C.paperDim), 7) +
  path('M6 24L36 50L6 68Z', lit(C.paperDim, 0.35)) +
  path('M82 24L52 50L82 68Z', C.paperDim) +
  path('M7 70L37 45Q44 40 51 45L81 70Q80 72 77 72H11Q8 72 7 70Z', fade(C.white, C.paper))
const stripes = [14, 30, 46, 62].map((x, i) => rect(x, 67, 9, 5, i % 2 ? C.slate : C.red, 1)).join('')
const flap = path('M5 24Q6 20 11 20H77Q82 20 83 24L50 51Q44 56 38 51Z', fade(C.white, lit(C.paperDim, 0.2)))
const seal = at(
  44,
  46,
  circle(0, 0, 12, C.redDim) + circle(0, -1, 10, C.red) + path('M-5 3Q-6 -6 5 -6Q6 4 -5 3Z', lit(C.red, 0.55)),
)
const opened = path('M5 26L38 3Q44 -1 50 3L83 26L80 46H8Z', fade(lit(C.paperDim, 0.1), C.paperDim))
const sheet = rect(15, 8, 58, 50, C.white, 4) + line('M24 20H62M24 30H56', C.woodLit, 4)

const letter = (svg: string): Drawing => ({ svg: g(svg, { filter: contour(2.5, C.ink, 1) }), size: [88, 76] })

export const LETTERS: Drawings = {
  'letter-new': letter(pocket + stripes + flap + seal),
  'letter-read': letter(opened + sheet + pocket),
}
