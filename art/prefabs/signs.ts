/** Small signs that say the same everywhere, each about its (0, 0). */
import { circle, dim, fade, line, lit, type Pt, path, soft } from '../kit/index.ts'
import { C } from '../palette.ts'

export const tick = (colour: string = C.white) => line('M-8 0L-2.5 6L8.5 -6', colour, 5.4)

export const exclamation = (colour: string = C.white) => line('M0 -8V1', colour, 5.4) + circle(0, 8.4, 3, colour)

export const upArrow = (colour: string = C.white) => line('M0 9V-8M-7.5 -1L0 -8.5L7.5 -1', colour, 5)

export const heart = (colour: string = C.red) =>
  path('M0 18C-30 -2 -18 -26 0 -10C18 -26 30 -2 0 18Z', fade(lit(colour, 0.3), colour))

/** A coloured button of 36 across, with a sign on it. */
export const disc = (colour: string, sign: string) =>
  circle(0, 0, 18, dim(colour, 0.6)) + circle(0, 0, 15.4, fade(lit(colour, 0.3), colour)) + sign

export function star(radius: number, colour: string = C.gold) {
  const corners = Array.from({ length: 10 }, (_, i): Pt => {
    const reach = i % 2 ? radius * 0.52 : radius
    return [Math.sin((i * Math.PI) / 5) * reach, -Math.cos((i * Math.PI) / 5) * reach]
  })
  return path(soft(corners, radius * 0.2), fade(lit(colour, 0.7), colour))
}
