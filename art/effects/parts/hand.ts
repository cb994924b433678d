/** The hand that shows what to do. It points to the upper left; its fingertip is (0, 0). */
import { crease, flat, gloss } from '../../icons/bodies/shade.ts'
import { contour, dim, g, lit, path, rect, turned } from '../../kit/index.ts'
import { C } from '../../palette.ts'

const SKIN = '#ffd9b3'
const OUTLINE = [
  'M-11 8C-11 -6 11 -6 11 8V36C14 28 28 29 29 40C33 33 45 36 45 46C50 41 59 44 59 54V70C59 84 52 92 47 98H0',
  'C-8 90 -22 76 -29 62C-34 51 -22 44 -11 61Z',
].join('')

export function hand() {
  const parts = [
    path(OUTLINE, flat(SKIN)),
    crease('M11 36V52M29 40V54M45 46V57M-11 61L-6 70', C.brick, 2.6, 0.6),
    gloss('M-4 10V30', 5, 0.7),
    rect(-4, 100, 55, 18, dim(C.red, 0.05), 6),
    rect(-8, 92, 63, 14, lit(C.paper), 7),
  ]
  return g(turned(-32, g(parts)), { filter: contour(3, C.ink, 1) })
}
