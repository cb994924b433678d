/** Parasols, tables and chairs for eating and sitting outside. */
import { at, circle, dim, ellipse, foot, line, lit, n, onWall, path, rect, repeat } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { beam, drum, pole, slab } from './solids.ts'

/**
 * Builds outdoor furniture as strings of SVG, joined so that later parts are painted over earlier
 * ones. The parasol, stool and dining set are placed by hand in pixels, where y grows downwards
 * and higher things have negative y. The chair takes its positions in tiles and lets frame turn
 * them into pixels.
 */
const FLAT = 0.45
/**
 * Must stay even: parasol splits the panels into a far and a near half, and with an odd number the
 * last and the first panel would have the same colour side by side.
 */
const PANELS = 10

/** Striped parasol; r = half its width. */
export function parasol(r: number, height: number, colour: string = C.red, other: string = C.white) {
  const rim = (i: number): [number, number] => {
    const angle = (i / PANELS) * 2 * Math.PI
    return [Math.cos(angle) * r, Math.sin(angle) * r * FLAT]
  }
  const panel = (i: number) => {
    const [x, y] = rim(i)
    const [nextX, nextY] = rim(i + 1)
    const own = i % 2 ? other : colour
    // True when the middle of the panel lies more than a quarter of r to the right. Of the ten
    // panels, 0, 1, 8 and 9 pass and are dimmed, so the light seems to come from the left.
    const inShade = x + nextX > r * 0.5
    const hem = `Q${n((x + nextX) / 2)} ${n((y + nextY) / 2 + 7)} ${n(nextX)} ${n(nextY)}`
    return path(`M0 ${-r * 0.62}L${n(x)} ${n(y)}${hem}Z`, inShade ? dim(own, 0.2) : lit(own, y > 0 ? 0.12 : 0))
  }
  const far = repeat(PANELS / 2, i => panel(i + PANELS / 2))
  const near = repeat(PANELS / 2, panel)
  return pole(0, 0, height, 4.4) + at(0, -height, far + near + line(`M0 ${-r * 0.62}v-6`, C.goldDim, 4))
}

/** Four-legged stool or the seat of a chair. */
export const stool = (colour: string = C.wood) => foot(7) + drum(6, 11, colour, 7)

/** Round table with stools and a parasol over it. */
export const diningSet = (colour: string = C.red) =>
  foot(32, 13) +
  at(-24, -8, stool()) +
  at(22, -10, stool()) +
  drum(4, 16, C.woodDim) +
  at(0, -16, drum(19, 3, C.woodLit)) +
  at(-8, -20, drum(5, 3, C.white)) +
  at(7, -17, drum(5, 3, '#ffd28a')) +
  at(-18, 9, stool()) +
  at(20, 10, stool()) +
  at(0, -19, parasol(36, 46, colour))

/** Armchair with an open back and a cushion: w tiles wide, its seat at a height in pixels. It faces the lower left. */
export function chair(w: number, seat: number, colour: string = C.wood) {
  const f = frame(w, w)
  const thick = 4 + w * 5
  // The back is measured from the seat, not from the floor: a seat at 40 gives a back of 54, so
  // its top is at 94.
  const [near, far, back] = [w - 0.05, 0.05, seat * 1.35]
  const arm = seat * 0.55
  const post = (x: number, y: number, from: number, to: number) => pole(...f(x, y, from), to - from, thick, colour)
  const armRail = (x: number) =>
    post(x, near, seat, seat + arm) + beam(f(x, far, seat + arm), f(x, near + 0.02, seat + arm), thick + 1, colour)
  const [left] = f(0, far)
  const width = w * 75
  const splat =
    rect(width * 0.34, -back, width * 0.32, back, colour) +
    rect(width * 0.34, -back, 3, back, lit(colour, 0.35)) +
    circle(width / 2, -back * 0.66, width * 0.1, C.gold)
  const [, seatBack] = f(0, far, seat)
  // Painted from the back forwards. The front legs come after the seat and end at seat - 5, one
  // pixel above the underside of the slab, so no gap opens between them.
  return [
    ellipse(...f(w * 0.62, w / 2), w * 76, w * 32, C.shadow, { opacity: 0.24 }),
    post(far, far, 0, seat),
    onWall(left, seatBack, splat),
    post(far, far, seat, seat + back) + post(near, far, seat, seat + back),
    beam(f(-0.03, far, seat + back), f(w + 0.03, far, seat + back), thick + 2, colour),
    armRail(far),
    slab(w, w, 6, lit(colour, 0.12), seat - 6),
    at(...f(w - 0.05, w - 0.04, seat), slab(w - 0.1, w - 0.12, 5, C.red)),
    post(near, far, 0, seat - 5) + post(far, near, 0, seat - 5) + post(near, near, 0, seat - 5),
    armRail(near),
  ].join('')
}
