/** Where children (and their grandfathers) play. */

import type { Part } from '../house/motion.ts'
import { at, circle, dim, ellipse, foot, line, lit, path, repeat } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { beam, pole, slab } from '../props/index.ts'
import { type Decorations, piece } from './piece.ts'

/** Seat on two ropes; its joint is the beam. */
const swingSeat: Part = {
  name: 'swing',
  svg:
    line('M-13 -6V44M13 7V57', '#d9b07a', 2.6) +
    path('M-18 42L18 60L26 56L-10 38Z', C.red) +
    path('M-18 42L18 60V64L-18 46Z', C.redDim),
  motion: { kind: 'sway', seconds: 2.2, degrees: 14 },
}
/**
 * The red top beam falls 40 over 80 and passes through both peaks, (-34, -94) and (34, -60). Move
 * a peak and the beam has to move too, as does the height at which the seat hangs.
 */
const swingFrame =
  foot(34, 12) +
  beam([-46, -10], [-34, -94], 6) +
  beam([-24, -30], [-34, -94], 6) +
  beam([24, 26], [34, -60], 6) +
  beam([46, 6], [34, -60], 6) +
  beam([-40, -97], [40, -57], 6, C.red)

/**
 * The plank's ends lie at equal distances from a point just above the joint, so both seats swing
 * about evenly when it sways.
 */
const board: Part = {
  name: 'seesaw',
  svg:
    path('M-58 -32L58 26V33L-58 -25Z', C.gold) +
    path('M-58 -32L-50 -36L66 22L58 26Z', lit(C.gold, 0.5)) +
    line('M-42 -26V-40M-48 -41L-36 -37M44 17V3M38 2L50 6', C.red, 4),
  motion: { kind: 'sway', seconds: 2.4, degrees: 9 },
}
const stand = foot(20, 8) + path('M-14 4L0 -26L14 10Z', C.red) + path('M14 10L0 -26L20 3Z', C.redDim)

/** The slide is an elephant's trunk. */
const ELEPHANT = '#7fb2cf'
/**
 * Later shapes cover earlier ones: steps, body, shaded flank, trunk, then ear and face. Each step
 * is 11 thick and raised by i * 11, so the six stack without gaps to a height of 66.
 */
const elephant =
  ellipse(8, 4, 74, 28, C.shadow, { opacity: 0.22 }) +
  at(
    -44,
    -6,
    repeat(6, i => slab(0.34, 0.5 - i * 0.02, 11, lit(ELEPHANT, 0.1), i * 11)) +
      line('M-22 -64V-92M14 -46V-74M-22 -90L14 -72', C.gold, 4),
  ) +
  path('M-40 -14C-52 -60 -30 -96 6 -96C40 -96 52 -70 48 -40L40 0H24L22 -18L-10 -22L-12 6L-36 2Z', ELEPHANT) +
  path('M20 -92C44 -88 52 -66 48 -40L40 0H24L26 -40C30 -60 30 -80 20 -92Z', dim(ELEPHANT, 0.18)) +
  path(
    'M34 -66C58 -62 60 -30 84 -2C96 10 108 10 112 4L118 12C106 26 88 24 74 10C54 -12 48 -34 30 -42Z',
    lit(ELEPHANT, 0.2),
  ) +
  line('M40 -56C58 -48 64 -18 84 2C94 11 104 11 112 8', '#ffe9a8', 5) +
  path('M-6 -84C-34 -86 -40 -54 -18 -40C0 -36 12 -50 10 -70C8 -80 2 -84 -6 -84Z', lit(ELEPHANT, 0.35)) +
  path('M-4 -76C-24 -76 -28 -56 -14 -47C-2 -46 4 -56 2 -68Z', '#f4b9b4') +
  circle(26, -72, 4, C.ink) +
  circle(25, -73.4, 1.4, C.white) +
  ellipse(20, -58, 6, 3.6, '#f4a9a4', { opacity: 0.7 })

const ball = (x: number, y: number, r: number) =>
  circle(x, y, r, '#f2913c') + line(`M${x - r} ${y}H${x + r}M${x} ${y - r}V${y + r}`, dim('#f2913c', 0.35), 1.6)
/**
 * The board is painted after the post and its arm and hides where they end. Ring and net come
 * later still, so they hang in front of it.
 */
const hoop =
  foot(16, 7) +
  at(12, 2, slab(0.32, 0.32, 7, C.stone)) +
  pole(0, -10, 88, 7, '#5f93b8') +
  beam([0, -92], [14, -86], 5, '#5f93b8') +
  path('M-14 -132L40 -105V-67L-14 -94Z', C.white) +
  path('M-14 -132L40 -105V-67L-14 -94Z', 'none', { stroke: C.red, strokeWidth: 3.4 }) +
  path('M4 -108L24 -98V-84L4 -94Z', 'none', { stroke: C.red, strokeWidth: 2.6 }) +
  ellipse(20, -82, 13, 6, 'none', { stroke: '#f2693c', strokeWidth: 3.4 }) +
  line('M8 -80L13 -62M14 -77L17 -61M20 -76V-61M26 -77L23 -61M32 -80L27 -62M10 -72H30', '#fffaf0', 1.8) +
  ball(-26, 2, 9)

/** Concrete top, bricks for a net: it serves all the same. */
function pingPong() {
  // Turns a place on the table, in tiles and height, into a point on the page. Legs of 30 and a
  // top of 7 put the surface at 37, so the white line lies at 37.5 and the bricks at 38.
  const f = frame(1.5, 0.9)
  // Bricks of 0.18 set every 0.22 leave a gap of 0.04 between them.
  const brick = (i: number) => at(...f(0.79, 0.12 + i * 0.22, 38), slab(0.08, 0.18, 9, C.brick))
  const leg = (x: number, y: number) => at(...f(x, y), slab(0.14, 0.14, 30, C.brick))
  const bat = (x: number, y: number, colour: string) =>
    ellipse(x, y, 9, 5.4, colour) + line(`M${x + 8} ${y + 2}l8 4`, C.woodLit, 4)
  const table =
    leg(0.3, 0.85) +
    leg(1.4, 0.3) +
    leg(1.4, 0.85) +
    slab(1.5, 0.9, 7, '#5aa9a0', 30) +
    line(`M${f(0, 0.45, 37.5).join(' ')}L${f(1.5, 0.45, 37.5).join(' ')}`, C.white, 2.4) +
    repeat(4, brick) +
    bat(-40, -62, C.red) +
    bat(28, -50, '#4f7fc4') +
    circle(6, -40, 3, C.white)
  // The shadow's own offset nearly undoes the shift of the whole group, which leaves it centred at
  // (0, 2).
  return at(22, 32, ellipse(-22, -30, 84, 36, C.shadow, { opacity: 0.22 }) + table)
}

export const PLAY: Decorations = {
  // The beam's middle is at (-77), halfway between -97 and -57, so the seat is hung at 77. Its
  // ropes slope as the beam does.
  秋千: () => piece(swingFrame, 1, 1, [[0.5, 0.5, 77, swingSeat]]),
  // The stand's tip is 26 high; a joint at 24 lets the plank rest on it.
  跷跷板: () => piece(stand, 1, 1, [[0.5, 0.5, 24, board]]),
  // Moved left because the trunk reaches much farther to the right, to 118, than the steps do to
  // the left.
  滑梯: () => piece(at(-14, 6, elephant), 2, 2),
  篮球架: () => piece(hoop),
  乒乓球台: () => piece(pingPong(), 2, 2),
}
