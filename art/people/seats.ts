/** What people sit on, and what stands in front of them. (0, 0) lies on the ground between their feet. */
import { circle, dim, ellipse, line, lit, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import type { View } from './parts.ts'
import { seam, shaded } from './shade.ts'

const BAMBOO = '#dcb45e'

const stool = () =>
  line('M-24 -26L-28 -3M14 -26L18 -1M-8 -26L-8 -10', C.woodDim, 6) +
  path('M-32 -32L-4 -38L24 -32L-4 -24Z', lit(C.wood, 0.3)) +
  path('M-32 -32L-4 -24L24 -32V-27L-4 -18L-32 -27Z', shaded(C.wood))

/** Reclining chair with a slatted back. */
const bambooChair = () =>
  path('M-82 -104C-72 -116 -44 -118 -34 -108L6 -34L-34 -26Z', shaded(BAMBOO)) +
  seam('M-74 -88L-26 -94M-64 -70L-18 -76M-54 -52L-8 -58M-58 -112L-14 -34', BAMBOO, 2.8, 0.6) +
  line('M-36 -26L-46 3M24 -30L30 0M-32 -27L28 -32M-66 -62L20 -54', dim(BAMBOO, 0.18), 6.4) +
  line('M-66 -63L20 -55', lit(BAMBOO, 0.4), 2)

const chessTable = () =>
  line('M28 -18L24 4M64 -16L68 6M46 -12V12', C.woodDim, 6) +
  path('M20 -24L48 -36L76 -22L48 -8Z', lit('#e8bd7c', 0.3)) +
  path('M20 -24L48 -8V-2L20 -18ZM76 -22L48 -8V-2L76 -16Z', shaded(C.wood)) +
  seam('M27 -21L55 -33M34 -17L62 -29M41 -12L69 -25M29 -28L57 -13M38 -32L66 -18', '#e8bd7c', 1.6, 0.7) +
  [
    [38, -24, C.red],
    [50, -28, C.ink],
    [48, -17, C.red],
    [60, -22, C.ink],
  ]
    .map(
      ([x, y, c]) =>
        ellipse(x as number, (y as number) + 1.6, 4.6, 3, dim(c as string, 0.3)) +
        ellipse(x as number, y as number, 4.6, 3, c as string),
    )
    .join('')

const bucket = () =>
  path('M26 -18H50L47 4Q38 8 29 4Z', shaded('#5fa8b8')) +
  ellipse(38, -18, 12, 4, C.water) +
  line('M26 -18Q38 -36 50 -18', '#4a7f8c', 2.6) +
  path('M34 -18Q38 -30 44 -20Z', '#f0a05c') +
  rect(27, -10, 21, 3, lit('#5fa8b8', 0.4))
const ball = () =>
  circle(36, -3, 8.4, shaded('#ef8a6e')) +
  seam('M30 -6Q36 -10 42 -4M30 -1Q36 -5 43 1', '#ef8a6e', 2, 0.6) +
  line('M30 2Q20 8 14 -4Q14 -20 8 -36', '#ef8a6e', 2.4)

const SEATS = {
  stool: { behind: stool, before: () => '' },
  yarn: { behind: stool, before: ball },
  chess: { behind: stool, before: chessTable },
  bucket: { behind: stool, before: bucket },
  bamboo: { behind: bambooChair, before: () => '' },
}
export type SeatName = keyof typeof SEATS
/** What anglers look at lies further up on the map. */
export const sideSeenOf = (name?: SeatName): View => (name === 'bucket' ? 'back' : 'front')
export const seat = (name: SeatName) => SEATS[name].behind()
export const table = (name: SeatName) => SEATS[name].before()
