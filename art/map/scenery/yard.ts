/** What stands about a village: lamps, goods, a scarecrow. */
import { sprite } from '../../house/index.ts'
import { at, circle, dim, fade, foot, line, lit, path, rect } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { crate, lantern, pot, sack } from '../../props/index.ts'
import { WOOD } from './brush.ts'

export const lampPost = () =>
  sprite(
    rect(-3, -62, 6, 63, WOOD, 2) +
      line('M0 -60H17', C.woodDim, 4) +
      at(17, -52, lantern(0.95)) +
      path('M-9 -62L0 -70L9 -62Z', C.rust),
    foot(10),
  )
/** Goods beside a market place. */
export const crates = () =>
  at(-20, -6, crate(1, C.red)) + at(14, -8, sack(1)) + at(2, 6, crate(1, '#ffb03d')) + at(30, 2, crate(0.9, '#8ccf56'))
export const flowerPots = () =>
  at(-14, -4, pot(1.2, C.pink)) + at(12, -5, pot(1.1, C.gold, 8)) + at(0, 5, pot(1.2, '#c9a4ea', 4))
export const stoneLantern = () =>
  sprite(
    path('M-13 0H13L10 -7H-10Z', C.stone) +
      rect(-5, -24, 10, 18, fade('#e3dccf', C.stoneDim, 0, 0, 1, 0)) +
      rect(-11, -39, 22, 15, C.stone, 3) +
      rect(-6, -36, 12, 10, '#ffdf8c', 2) +
      path(
        'M-18 -38C-8 -42 -4 -48 0 -54C4 -48 8 -42 18 -38C8 -34 -8 -34 -18 -38Z',
        fade('#e9e2d6', C.stoneDim, 0, 0, 1, 0.6),
      ) +
      circle(0, -54, 3.4, C.stone),
    foot(14),
  )
export const scarecrow = () =>
  sprite(
    line('M0 1V-58M-27 -42L27 -46', C.woodDim, 5) +
      path('M-25 -50L25 -54L22 -36L12 -34V-14L-11 -12V-32L-24 -32Z', C.sky) +
      path('M-11 -24L12 -26V-14L-11 -12Z', '#5f9fb8') +
      circle(0, -61, 10, '#f6e3bd') +
      line('M-4 -62v1M4 -62v1M-3 -57q3 2 6 0', C.ink, 2) +
      path(
        'M-20 -65C-8 -72 -6 -80 0 -82C6 -80 8 -72 20 -65C8 -61 -8 -61 -20 -65Z',
        fade(lit(C.straw, 0.3), dim(C.straw, 0.25), 0, 0, 1, 0),
      ),
    foot(12),
  )
