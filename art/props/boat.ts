/** Rowing boat along x, with its oars in. */
import { dim, ellipse, fade, line, path, sized } from '../kit/index.ts'
import { C } from '../palette.ts'

export const rowingBoat = (scale = 1, colour: string = C.wood) =>
  sized(
    scale,
    ellipse(4, 10, 44, 16, C.waterDim, { opacity: 0.5 }) +
      path('M-42 -20Q-6 -22 42 8Q6 10 -42 -20Z', dim(colour, 0.4)) +
      path('M-42 -20Q2 8 42 8L34 18Q-2 20 -36 -6Z', fade(colour, dim(colour, 0.2))) +
      line('M-42 -20Q2 8 42 8', C.woodLit, 3.4) +
      line('M-14 -13L-2 -18M8 1L20 -5', C.woodLit, 5) +
      line('M-20 -6L-34 8M14 8L2 22', C.woodLit, 3),
  )
