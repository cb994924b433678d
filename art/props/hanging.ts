/** What hangs under an eave or stands for a name: lanterns, chili, banners. */
import { across, circle, dim, down, ellipse, foot, line, lit, path, repeat, sized } from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'

export const lantern = (scale = 1) =>
  sized(
    scale,
    line('M0 -7V-2', C.ink, 1.6) +
      ellipse(0, 6, 9.5, 8, down('#ff8f60', C.red, C.redDim)) +
      path('M-4 -2H4V0H-4ZM-4 12H4V14H-4Z', C.gold) +
      line('M-3.6 -1C-6 3 -6 9 -3.6 13M3.6 -1C6 3 6 9 3.6 13', C.redDim, 1, { opacity: 0.6 }) +
      line('M0 14V21', C.gold, 2) +
      ellipse(-3.6, 3.5, 2, 2.6, '#ffd9a0', { opacity: 0.8 }),
  )

/** Strings of chili or corn. */
export function chili(scale = 1, colour: string = C.red, pairs = 5) {
  const pod = (side: number, y: number, fill: string) =>
    ellipse(side * 2.6, y, 2.4, 4.2, fill, { transform: `rotate(${-22 * side} ${side * 2.6} ${y})` })
  const strings = repeat(pairs, i => pod(-1, 4 + i * 5, colour) + pod(1, 4 + i * 5, dim(colour, 0.14)))
  return sized(scale, line(`M0 0V${pairs * 5}`, C.woodDim, 1.2) + strings + ellipse(0, 1, 3, 2, C.leafDim))
}

/** Cloth banner with one character, on a pole. */
export const banner = (character: string, colour: string = C.red, scale = 1) =>
  sized(
    scale,
    foot(6) +
      line('M0 0V-92', C.woodDim, 4.6) +
      line('M-.8 0V-92', C.woodLit, 1.8) +
      path('M2 -90H31C33 -74 29 -62 31 -46L16.5 -38L2 -46Z', across(lit(colour, 0.15), colour, dim(colour, 0.25))) +
      path('M5 -87H28V-48L16.5 -42L5 -48Z', 'none', { stroke: C.gold, strokeWidth: 1.6 }) +
      text(character, 16.5, -59, 20, '#fff3cf', { face: 'heavy', anchor: 'middle' }) +
      circle(0, -94, 3.4, C.gold),
  )

/** A washing line between two posts, drawn along +x. */
export const laundry = (scale = 1) =>
  sized(
    scale,
    line('M-28 -14V-44M28 14V-16', C.woodDim, 3.2) +
      line('M-28 -42C-10 -28 10 -18 28 -14', C.ink, 1.2) +
      path('M-20 -37L-6 -29.5V-9L-20 -16Z', '#f2f0e8') +
      path('M-3 -28L9 -22V-4L-3 -10Z', C.sky) +
      path('M12 -20.5L22 -16.5V-4L12 -8Z', C.pink),
  )
