/** Small signs that many icons bear: star, heart, moon, clock, and the badge in a corner. */
import {
  at,
  circle,
  dim,
  ellipse,
  line,
  lit,
  type Pt,
  path,
  poly,
  rect,
  repeat,
  soft,
  turned,
} from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { fineHand } from '../../people/fine/hands.ts'
import { SKIN } from '../../people/look.ts'
import { ball, flat, gloss, solid } from './shade.ts'

/** A place on the way to one of a star's ten corners. */
function corner(i: number, reach: number): Pt {
  const angle = ((i * 36 - 90) * Math.PI) / 180
  return [Math.cos(angle) * reach, Math.sin(angle) * reach]
}

/** Each of its rays has a lit and a shaded side. */
export function star(x: number, y: number, radius: number, colour: string = C.gold) {
  const outline = Array.from({ length: 10 }, (_, i) => corner(i, i % 2 ? radius * 0.56 : radius))
  const shaded = repeat(5, i =>
    path(poly([[0, 0], corner(i * 2, radius * 0.88), corner(i * 2 + 1, radius * 0.52)]), dim(colour, 0.16)),
  )
  return at(x, y, path(soft(outline, radius * 0.24), flat(lit(colour, 0.1))) + shaded)
}

const HEART =
  'M0 46C-22 30 -52 10 -52 -16C-52 -36 -38 -46 -24 -46C-12 -46 -4 -40 0 -30C4 -40 12 -46 24 -46C38 -46 52 -36 52 -16C52 10 22 30 0 46Z'
export const heart = (x: number, y: number, width: number, colour: string = C.red) =>
  at(x, y, path(HEART, ball(colour)) + gloss('M-37 -16Q-37 -30 -24 -32', 9, 0.65), width / 104)

export const moon = (x: number, y: number, radius: number, colour = '#fff0b8') =>
  at(x, y, path('M8 -32A33 33 0 1 0 32 12A27 27 0 0 1 8 -32Z', flat(colour)), radius / 33)

/** A round clock with a red rim. */
export const clock = (x: number, y: number, radius: number) =>
  at(x, y, circle(0, 0, 27, flat(C.red)) + circle(0, 0, 19, C.paper) + line('M0 -11V1L8 6', C.ink, 5.5), radius / 27)

/** A golden coin, too small for the ear of grain on it. */
export const money = (x: number, y: number, radius: number) =>
  at(
    x,
    y,
    circle(0, 0, 27, flat(C.gold)) +
      circle(0, 0, 18, 'none', { stroke: C.goldDim, strokeWidth: 4.5 }) +
      ellipse(0, 0, 5, 9, C.goldDim),
    radius / 27,
  )

/** Light that flashes from what is new or precious. */
export const flash = (x: number, y: number, size: number, colour: string = C.goldDim) =>
  at(x, y, path('M0 -10Q1 -1 10 0Q1 1 0 10Q-1 1 -10 0Q-1 -1 0 -10Z', colour), size / 10)
export const sparkles = (x: number, y: number, size: number) => {
  const edged = (right: number, low: number, reach: number) =>
    flash(x + right * size, y + low * size, reach * size * 1.5) +
    flash(x + right * size, y + low * size, reach * size, lit(C.gold, 0.5))
  return edged(0, 0, 0.4) + edged(-0.38, -0.34, 0.2) + edged(0.32, 0.38, 0.2)
}

/** A hand that greets, out of a rolled up sleeve. */
export const greeting = () =>
  line('M-66 0Q-70 -16 -62 -32M52 -46Q66 -34 70 -18', C.slate, 8) +
  solid(turned(190, fineHand('open', SKIN[1], 0, 4.4))) +
  turned(10, solid([path('M-20 28H20L24 62H-24Z', flat(C.slate)), rect(-25, 24, 50, 15, flat(C.white), 6)]))
