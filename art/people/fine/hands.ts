/** Hands that are seen from near. (0, 0) is the middle of the palm, the fingers point down; the thumb is on the right. */
import { at, dim, ellipse, g, line, lit, path, rect, repeat } from '../../kit/index.ts'
import { shaded } from '../shade.ts'

const finger = (x: number, y: number, length: number, turn: number, skin: string, width = 5.2) =>
  at(x, y, rect(-width / 2, -3, width, length + 3, skin, width / 2), 1, turn)

/** Held up to greet: four fingers and a thumb. */
const open = (skin: string) =>
  g([
    finger(-4.8, 2, 10, 24, skin),
    finger(-1.8, 4, 11.4, 8, skin),
    finger(1.9, 4, 11.2, -8, skin),
    finger(4.9, 2, 9.4, -25, skin),
    finger(4.6, -2, 9.6, -72, skin, 5.6),
    ellipse(0, 0, 7.6, 7.2, shaded(skin)),
    line('M-3.4 6.4l-.8 3M.1 7v3M3.6 6.4l.8 3', dim(skin, 0.4), 1, { opacity: 0.7 }),
    line('M-4 -1.4Q0 2.2 4.2 -.6', dim(skin, 0.35), 1, { opacity: 0.5 }),
  ])

/** Closed around something: four knuckles, and the thumb laid over them. */
function fist(skin: string) {
  const edge = { stroke: dim(skin, 0.34), strokeWidth: 0.8 }
  const knuckles = repeat(4, i => ellipse(-6 + i * 3.9, 5.6 - Math.abs(i - 1.5) * 0.8, 2.5, 3.7, lit(skin, 0.12), edge))
  const thumb = 'M7.6 -4.4C3 -5.4 -2.6 -3.2 -4 -.6C-4.6 1.8 -1.6 3 1 1.8C4 1 7 2 8.6 .6Z'
  return ellipse(0, 0, 8.6, 8.6, shaded(skin)) + knuckles + path(thumb, lit(skin, 0.2), edge)
}

const GRIPS = { open, fist }
export type Grip = keyof typeof GRIPS
export const fineHand = (grip: Grip, skin: string, y: number, size: number) => at(0, y, GRIPS[grip](skin), size)
