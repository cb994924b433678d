/** Round granary with a straw cone. */
import { across, circle, dim, ellipse, grad, line, lit, path, rect, sized } from '../kit/index.ts'
import { C } from '../palette.ts'

/**
 * Draws a granary as one stack of SVG shapes around (0, 0), from the shadow on the ground up to
 * the ball on the tip, and scales the finished stack as a whole. The straw is painted after the
 * wall and hides its flat upper edge.
 */
const skewed = { transform: 'skewY(8)' }

export function silo(scale = 1) {
  const wall = across(lit(C.mud, 0.35), C.mud, dim(C.mud, 0.36), 0.4)
  const straw = grad(
    [
      [0, lit(C.straw, 0.4)],
      [0.45, C.straw],
      [1, dim(C.straw, 0.34)],
    ],
    0,
    0,
    1,
    0.2,
  )
  const stalks = 'M-24 -68L-4 -98M-8 -58L-1 -96M10 -58L2 -96M25 -66L5 -98'
  // Both ropes begin and end on the slanting edges of the cone, so a new straw outline needs new
  // end points here.
  const ropes = 'M-31 -70C-18 -60 18 -60 31 -70M-19 -86C-10 -79 10 -79 19 -86'
  return sized(
    scale,
    ellipse(10, 0, 36, 15, C.shadow, { opacity: 0.24 }) +
      path('M-29 -6V-66H29V-6C22 8 -22 8 -29 -6Z', wall) +
      line('M-29 -22C-20 -8 20 -8 29 -22M-29 -46C-20 -32 20 -32 29 -46', C.woodDim, 3) +
      rect(-16, -36, 17, 22, C.woodDim, 3, skewed) +
      rect(-14, -34, 13, 18, C.wood, 2, skewed) +
      path('M-39 -62C-24 -78 -10 -96 0 -112C10 -96 24 -78 39 -62C28 -46 -28 -46 -39 -62Z', straw) +
      line(stalks, dim(C.straw, 0.3), 2, { opacity: 0.5 }) +
      line(ropes, dim(C.straw, 0.36), 2.4, { opacity: 0.65 }) +
      circle(0, -111, 5, C.red),
  )
}
