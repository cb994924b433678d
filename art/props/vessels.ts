/** Jars, barrels, sacks and crates. Each stands on (0, 0). */
import { circle, dim, ellipse, fade, foot, line, lit, type Pt, path, points, rect, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { round } from './shade.ts'

/** Glazed sauce jar with a cloth lid. */
export const jar = (scale = 1, colour = '#a8654a', lid: string = C.red) =>
  sized(
    scale,
    foot(11) +
      path('M-8 0C-13 -6 -12 -18 -7 -22H7C12 -18 13 -6 8 0C4 2.5 -4 2.5 -8 0Z', round(colour)) +
      path('M-8.5 -20C-9 -27 -5 -28 0 -28S9 -27 8.5 -20C5 -17.5 -5 -17.5 -8.5 -20Z', round(lid)) +
      line('M-8 -21C-4 -18.6 4 -18.6 8 -21', C.gold, 1.6) +
      rect(-4.5, -14, 9, 9, C.gold, 1.5, {
        transform: 'rotate(45 0 -9.5) translate(1 -.4) scale(.8)',
        opacity: 0.9,
      }),
  )

/**
 * The lighter ellipse is the rim and the darker one inside it the opening, so their order matters.
 * The hoops end at 11.3 to either side, where the bulging body is about that wide; another body
 * curve needs other ends.
 */
export const barrel = (scale = 1, colour: string = C.wood) =>
  sized(
    scale,
    foot(11) +
      path('M-9 -1C-12.5 -9 -12 -17 -9 -24H9C12 -17 12.5 -9 9 -1C5 2 -5 2 -9 -1Z', round(colour)) +
      ellipse(0, -24, 9, 3.6, lit(colour, 0.3)) +
      ellipse(0, -24, 6.4, 2.4, dim(colour, 0.3)) +
      line('M-11.3 -7C-5 -3.6 5 -3.6 11.3 -7M-11.3 -17C-5 -13.6 5 -13.6 11.3 -17', dim(colour, 0.5), 2),
  )

/**
 * Without onGround the foot is left out, for a sack that rests on something else. The red tie sits
 * at y = -18, where the outline is narrowest, and reaches 0.4 past it on both sides.
 */
export const sack = (scale = 1, colour = '#e9cf9d', onGround = true) =>
  sized(
    scale,
    (onGround ? foot(11) : '') +
      path(
        'M-10 0C-14 -8 -9 -16 -5 -18L-7 -24C-3 -26 3 -26 7 -24L5 -18C10 -16 14 -7 10 0C5 2.5 -5 2.5 -10 0Z',
        round(colour),
      ) +
      line('M-5.4 -18C-2 -16.6 2 -16.6 5.4 -18', C.red, 2.4),
  )

/**
 * Centres of the fruit, in the order of painting. The last one, in the middle, overlaps its
 * neighbours and so seems to lie on top of the heap.
 */
const HEAP: Pt[] = points('-7 -15, 0 -18, 7 -15, -3 -12, 4 -12, 0 -15')

/** Crate with round goods on top. */
export const crate = (scale = 1, fruit: string = C.red) =>
  sized(
    scale,
    foot(16, 7) +
      path('M-15 -14L0 -7V7L-15 0Z', C.woodLit) +
      path('M15 -14L0 -7V7L15 0Z', C.wood) +
      path('M-15 -14L0 -21L15 -14L0 -7Z', C.woodDim) +
      line('M-15 -7L0 0L15 -7', C.woodDim, 1.6, { opacity: 0.7 }) +
      HEAP.map(([x, y]) => circle(x, y, 4.3, fade(lit(fruit, 0.45), dim(fruit, 0.15)))).join(''),
  )
