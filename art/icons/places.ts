/** Land still to be won. */
import { at, dim, g, line, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import { flat } from './bodies/shade.ts'
import { inScene } from './emoji.ts'
import type { Icons } from './icon.ts'

/**
 * The two side faces repeat the lower edges of the top 12 further down, which gives the plot its
 * thickness. Seedling and flag come last because they stand on it.
 */
const wasteland = () =>
  g([
    path('M-60 10L0 -22L60 10L0 42Z', flat(C.grass)) +
      path('M-60 10L0 42V54L-60 22Z', C.earth) +
      path('M60 10L0 42V54L60 22Z', dim(C.earth, 0.22)),
    line('M-38 10L0 -10L38 10L0 30Z', C.white, 4, { strokeDasharray: '9 8' }),
    inScene('seedling', -8, -2, 50) +
      at(26, -8, line('M0 20V-34', C.woodDim, 6) + path('M2 -34L34 -24L2 -12Z', flat(C.red))),
  ])

/**
 * Not the same list as the PLACES of functions/places.ts, from which the items take their emblems.
 */
export const PLACES: Icons = { wasteland: ['荒地', wasteland] }
