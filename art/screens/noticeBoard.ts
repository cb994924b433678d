/** The village's board with nothing but a blank sheet on it, for a day without a notice. */
import { at, circle, contour, fade, g, line, lit, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { Drawing } from './Drawing.ts'

const posts = [44, 182].map(x => rect(x, 40, 14, 150, C.wood, 5)).join('')
const board = rect(28, 48, 184, 106, C.wood, 10) + rect(38, 58, 164, 86, fade(lit(C.woodLit, 0.3), C.woodLit), 6)
const roof = path('M40 12H200L230 52H10Z', fade(lit(C.red, 0.3), C.red))
const ribs = line('M72 16L60 48M104 16L100 48M136 16L140 48M168 16L180 48', lit(C.red, 0.5), 3)
const sheet = g(rect(-30, 0, 60, 66, C.white, 4) + circle(0, 8, 5, C.red), { transform: 'rotate(-5)' })

export const noticeBoard: Drawing = {
  svg: g(posts + board + at(118, 68, sheet) + roof + ribs, { filter: contour(3, C.ink, 1) }),
  size: [240, 200],
}
