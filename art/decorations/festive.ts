/** For the feasts of the year. */

import type { Part } from '../house/motion.ts'
import {
  across,
  aslant,
  at,
  circle,
  dim,
  each,
  ellipse,
  fade,
  flip,
  foot,
  line,
  lit,
  onWall,
  path,
  rect,
  repeat,
  sized,
} from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import { beam, drum, lantern, pole, slab } from '../props/index.ts'
import { type Decorations, piece } from './piece.ts'

/**
 * Default tile colour of cap, which mixes its joints, ridge and highlight from it by dim and lit.
 * Only the wall for luck uses it; the gate passes C.jade instead.
 */
const TILE = '#6f8fa8'

/** A cap of tiles over flat art that faces the lower left. */
const cap = (width: number, top: number, colour: string = TILE) =>
  path(`M-8 ${top}H${width + 8}L${width + 2} ${top - 13}H-2Z`, colour) +
  repeat(Math.round(width / 9), i => line(`M${i * 9 + 3} ${top - 11}V${top}`, dim(colour, 0.3), 2)) +
  line(`M-4 ${top - 14}H${width + 4}`, dim(colour, 0.35), 6) +
  line(`M-4 ${top - 15}H${width + 4}`, lit(colour, 0.4), 2)

/** Wall with the sign for luck. */
const luckWall =
  foot(36, 12) +
  at(38, 18, slab(0.98, 0.16, 10, C.stone)) +
  onWall(
    -35,
    -24,
    rect(0, -64, 70, 64, '#fff0d2') +
      rect(0, -64, 70, 64, 'none', 0, { stroke: C.goldDim, strokeWidth: 3 }) +
      rect(15, -52, 40, 40, C.red, 2, { transform: 'rotate(45 35 -32)' }) +
      text('福', 35, -20, 34, C.gold, { face: 'heavy', anchor: 'middle' }) +
      cap(70, -64),
  ) +
  path('M35 11V-53L47 -59V5Z', dim('#fff0d2', 0.22))

/** Gate of honour: three openings, tiles, and a painted board. */
function paifang() {
  // Drawn flat first, with y 0 as the ground and up as negative. The outer posts stand at 6 and
  // 132 and are 10 wide, so they fill 1 to 137.
  const width = 138
  // The light strip on the left edge makes the flat post look round. The stone foot comes last, to
  // cover the red down to the ground.
  const post = (x: number, height: number) =>
    rect(x - 5, -height, 10, height, C.red) +
    rect(x - 5, -height, 3, height, lit(C.red, 0.4)) +
    rect(x - 8, -9, 16, 9, C.stone, 2)
  const board = (x: number, y: number, w: number, colour: string) =>
    rect(x, y, w, 13, colour, 1) + rect(x, y, w, 13, 'none', 1, { stroke: C.gold, strokeWidth: 2 })
  // The board and the lower edge of its tiles share y -82. The cap is 4 wider than the board and
  // set 2 to the left, so it juts out evenly on both sides.
  const side = (x: number) => board(x, -82, 38, '#4f9a8a') + at(x - 2, 0, cap(42, -82, C.jade))
  // Order matters: the side roofs come after the outer posts but before the middle ones, so their
  // inner eaves vanish behind the taller posts. The middle roof closes the top.
  const art =
    post(6, 84) +
    post(132, 84) +
    side(4) +
    side(96) +
    post(46, 116) +
    post(92, 116) +
    rect(44, -96, 50, 8, C.redDim) +
    rect(49, -116, 40, 22, C.redDim) +
    rect(51, -114, 36, 18, '#5a86c4') +
    text('春', 69, -99, 16, '#fff0b0', { face: 'heavy', anchor: 'middle' }) +
    at(42, 0, cap(54, -118, C.jade)) +
    circle(69, -136, 5, C.gold)
  // A wall drops half a pixel for each pixel to the right, so starting at (-69, -34.5) puts its
  // middle on (0, 0). The lanterns stay outside onWall to hang straight, and so need finished
  // places: x 46 is 115 along the wall, where the ground is at y 23, and -44 is 67 above that,
  // just under the board's edge at 69.
  return (
    ellipse(12, 4, 80, 30, C.shadow, { opacity: 0.2 }) +
    onWall(-width / 2, -width / 4, art) +
    at(-43, -88, lantern(1.1)) +
    at(46, -44, lantern(1.1))
  )
}

/** Flat-bottomed boat along x; bow at the lower right. */
function hull(length: number, colour: string, trim: string) {
  // Both ends follow a slope of one half, but the stern starts 4 below that line and the bow ends
  // 22 above it, which lifts the bow.
  const half = length / 2
  // The first curve is the rim, the second the bottom, drawn in by 14 at both ends. Their slopes
  // cancel out in the middle, so at x 0 the rim lies at y 4.5 and the planks are 20 high for any
  // length.
  const near = `M${-half} ${-half / 2 + 4}Q0 18 ${half} ${half / 2 - 22}L${half - 14} ${half / 2 - 2}Q0 40 ${14 - half} ${-half / 2 + 20}Z`
  // Returns along the same rim curve as the near side, only backwards, so no gap opens between
  // them. Change one curve and the other must follow.
  const inside = `M${-half} ${-half / 2 + 4}Q-8 -26 ${half} ${half / 2 - 22}Q0 18 ${-half} ${-half / 2 + 4}Z`
  // The trim goes last to cover the seam. The hull is one finished drawing, so whatever a caller
  // adds after it lies over the near planks too.
  return (
    path(inside, dim(colour, 0.4)) +
    path(near, fade(lit(colour, 0.2), dim(colour, 0.2))) +
    line(`M${-half} ${-half / 2 + 4}Q0 18 ${half} ${half / 2 - 22}`, trim, 4.4)
  )
}

/**
 * The hanging lanterns step along the awning: its lower edge runs from (-62, -62) at a slope of
 * one half, and their points lie 6 below it. At x -28 the edge is at -45 and the lantern at -39.
 */
const lanternBoat =
  ellipse(6, 18, 92, 34, C.shadow, { opacity: 0.2 }) +
  beam([-60, 6], [-44, 30], 7) +
  beam([44, 42], [60, 24], 7) +
  hull(170, '#c9744a', C.gold) +
  pole(-34, -2, 64, 5) +
  pole(30, 24, 64, 5) +
  path('M-50 -94L56 -41L46 -8L-62 -62Z', fade(lit(C.red, 0.3), C.red)) +
  line('M-30 -84L-42 -52M-8 -73L-20 -41M14 -62L2 -30M36 -51L24 -19', C.gold, 2.4, { opacity: 0.8 }) +
  line('M-50 -94L56 -41', C.gold, 5) +
  each('-54 -52, -28 -39, -2 -26, 24 -13, 44 -3', (x, y) => at(x, y, lantern(1.05))) +
  at(-70, -58, pole(0, 28, 40, 4) + at(0, -8, lantern(1.2))) +
  at(72, -4, lantern(1.2))

/** Revolving lantern with shadows of riders on its paper. */
const revolving: Part = {
  name: 'lantern',
  svg:
    line('M0 -4V6', C.woodDim, 4) +
    path('M-28 18L-20 6H20L28 18Z', C.red) +
    path('M-24 18H24L22 66H-22Z', across('#fff3b8', '#ffd978', '#f5b04a')) +
    line('M-8 18L-7 66M9 18L8 66M-24 18L-22 66M24 18L22 66', C.red, 3) +
    path('M-18 52q3 -9 8 -6l3 -6l2 5l-2 5v9M12 52q3 -9 8 -6l1 -4M-2 52q3 -9 8 -6l-1 12', 'none', {
      stroke: C.redDim,
      strokeWidth: 3,
    }) +
    path('M-24 66H24L16 74H-16Z', C.red) +
    [-14, 0, 14].map(x => line(`M${x} 74V${86 - Math.abs(x) / 3}`, C.gold, 3)).join(''),
  motion: { kind: 'sway', seconds: 3.4, degrees: 5 },
}
/**
 * Only the post and its arm; the lantern is a moving part that FESTIVE adds. The arm ends at
 * height 98 and the lantern is placed at 96, so change them together. The brace ends at (18,
 * -103), exactly on the arm.
 */
const lanternPost =
  foot(12) +
  at(10, 2, slab(0.26, 0.26, 8, C.stone)) +
  pole(0, -4, 112, 6, C.red) +
  beam([0, -112], [28, -98], 5, C.red) +
  beam([0, -92], [18, -103], 4, C.red)

/** A head with horns, for bows and dancers. */
const dragonHead = (scale: number) =>
  sized(
    scale,
    path(
      'M-22 12C-26 -10 -14 -28 4 -28C14 -34 30 -26 34 -14L44 -10L34 -2L40 6L22 8C12 18 -8 20 -22 12Z',
      fade(lit(C.jade, 0.35), C.jade),
    ) +
      line('M-4 -26C-10 -36 -18 -38 -24 -36M4 -28C2 -40 -6 -46 -12 -46', C.gold, 5) +
      circle(10, -17, 6, C.white) +
      circle(12, -16, 3, C.ink) +
      circle(34, -12, 2.4, C.redDim) +
      path('M18 6L22 12L26 5L30 10L34 3Z', C.white) +
      line('M16 4Q28 8 40 2', C.redDim, 3) +
      path('M-22 12C-34 8 -34 -4 -28 -10C-28 -2 -22 -4 -20 2Z', C.red) +
      path('M-18 -12C-30 -16 -28 -26 -22 -30C-22 -22 -14 -20 -12 -16Z', C.red) +
      line('M36 -6C48 -4 50 -14 56 -12', C.gold, 2.6),
  )

/** Lies along y, so that its near side is the shaded one. */
function dragonBoat() {
  // Darkened before it goes to hull, because hull shades its planks the same way whether or not
  // the boat is flipped afterwards.
  const side = dim('#e0603f', 0.14)
  // The shaft runs 16 left and 34 down, and the blade is centred 2 below its end. For i = 0 that
  // is (-58, -22) to (-74, 12), with the blade at (-74, 14).
  const paddle = (i: number) =>
    line(`M${-58 + i * 30} ${-22 + i * 15}l-16 34`, C.woodLit, 4) + ellipse(-74 + i * 30, 14 + i * 15, 4, 8, C.red)
  const scale = (i: number) => {
    // Follows the hull's curve, which flattens towards the bow: steps of 9.4 up to the fourth
    // scale, then 7.4. So i = 3 gives 20.2 and i = 4 gives 27.6.
    const y = -8 + i * 9.4 - Math.max(0, i - 3) * 2
    return path(`M${-62 + i * 18} ${y}a8 7 0 0 0 16 8Z`, C.gold, { opacity: 0.8 })
  }
  // Takes the same steps of 30 and 15 as the paddles, so a paddle starts 10 left of its seat and 4
  // above it. Change both steps or neither.
  const seat = (i: number) => at(-48 + i * 30, -18 + i * 15, slab(0.1, 0.34, 4, C.woodLit))
  const trestles = beam([-74, 4], [-56, 32], 8) + beam([52, 58], [70, 36], 8)
  const tail = path('M-104 -40C-122 -60 -116 -82 -100 -88C-104 -74 -96 -64 -84 -52Z', C.red)
  const boat = trestles + tail + hull(206, side, C.gold) + repeat(7, scale) + repeat(4, seat) + repeat(4, paddle)
  // The head is flipped with the boat, so its place fits the unflipped bow, which ends at x 103.
  // The shadow and the drum stay outside the flip and use finished places.
  return (
    ellipse(-8, 24, 124, 44, C.shadow, { opacity: 0.2 }) +
    flip(boat + at(98, 4, dragonHead(1.15))) +
    at(62, -38, drum(13, 20, C.red, 13, '#fff0d2'))
  )
}

/** The lion stands on poles; its head nods. */
const lionHead: Part = {
  name: 'lion',
  svg:
    circle(0, 0, 27, C.gold) +
    repeat(12, i => circle(Math.cos(i * 0.5236) * 25, Math.sin(i * 0.5236) * 23, 7, i % 2 ? C.white : '#ffe08a')) +
    circle(0, 0, 22, C.red) +
    path('M-16 -12C-12 -22 12 -22 16 -12C8 -16 -8 -16 -16 -12Z', C.gold) +
    circle(-9, -6, 6.4, C.white) +
    circle(9, -6, 6.4, C.white) +
    circle(-8, -5, 3, C.ink) +
    circle(10, -5, 3, C.ink) +
    circle(0, 3, 4.6, C.leafLit) +
    path('M-16 8Q0 16 16 8L12 20Q0 26 -12 20Z', C.white) +
    path('M-11 12Q0 17 11 12L8 18Q0 21 -8 18Z', C.redDim) +
    path('M-3 -24L0 -36L3 -24Z', C.gold) +
    circle(0, -36, 4, C.jade),
  motion: { kind: 'sway', seconds: 1.6, degrees: 8 },
}
/**
 * Draws everything but the head, which nods and so is a part of its own.
 */
function lionStage() {
  // The golden disc sits at y - height, the top of the pole; (x, y) is its foot.
  const stake = (x: number, y: number, height: number) =>
    pole(x, y, height, 8, C.red) + at(x, y - height, drum(10, 4, C.gold))
  const body = path(
    'M-62 -70C-52 -96 -16 -96 10 -78L16 -50C-4 -58 -20 -56 -34 -44L-38 -28H-48L-50 -44C-58 -48 -64 -58 -62 -70Z',
    fade(lit(C.red, 0.3), C.red),
  )
  // Seven tufts in a shallow arch: the middle one is at y -50 and the ends at -45.5.
  const fringe = repeat(7, i => circle(-56 + i * 10, -50 + Math.abs(i - 3) * 1.5, 5, i % 2 ? C.gold : C.white))
  // The carpet lies at 51 because the platform at 60 is 9 thick. The hind leg of the body reaches
  // down to y -28 and overlaps the top of the first stake, at (-44, -34).
  return (
    ellipse(6, 12, 88, 38, C.shadow, { opacity: 0.16 }) +
    at(0, 60, slab(1.5, 1.5, 9, C.woodLit)) +
    at(0, 51, `${path('M0 -4L96 -52L0 -100L-96 -52Z', '#e86a52')}`) +
    stake(-44, -8, 26) +
    stake(0, -26, 30) +
    stake(-6, 16, 34) +
    stake(40, 0, 40) +
    stake(62, 20, 18) +
    body +
    fringe +
    line('M-62 -70C-76 -76 -74 -92 -64 -92', C.gold, 5) +
    line('M10 -44L14 -24', C.gold, 8)
  )
}

const SNOW = '#f7f6fb'
/**
 * The given y is the centre. The balls of the snowman overlap by 7, since the lower one reaches up
 * to -45 and the upper one down to -38; the scarf is drawn later, across that seam.
 */
const snowball = (y: number, r: number) => circle(0, y, r, aslant('#ffffff', SNOW, '#b9bfe0'))
const snowman =
  foot(26, 11) +
  line('M-22 -44L-44 -60M-38 -56L-46 -52M22 -44L44 -62M38 -57L46 -54', C.woodDim, 4) +
  snowball(-20, 25) +
  snowball(-56, 18) +
  circle(0, -28, 2.4, C.ink) +
  circle(0, -18, 2.4, C.ink) +
  path('M-17 -46C-8 -38 8 -38 17 -46L17 -40C8 -32 -8 -32 -17 -40Z', C.red) +
  path('M8 -38L16 -16L8 -18L4 -36Z', C.red) +
  circle(-6, -60, 2.4, C.ink) +
  circle(6, -60, 2.4, C.ink) +
  path('M0 -56L16 -52L0 -51Z', '#f5983a') +
  path('M-26 -68C-12 -62 12 -62 26 -68C16 -74 10 -86 0 -86C-10 -86 -16 -74 -26 -68Z', C.straw) +
  line('M-13 -72C-5 -69 5 -69 13 -72', C.red, 4)

const PUMPKIN = '#f49a3a'
/**
 * Centre height and half-height are fixed, so the ribs share one top and one bottom and differ
 * just in place, width and shade.
 */
const segment = (x: number, w: number, colour: string) => ellipse(x, -28, w, 27, colour)
/**
 * Ribs go from the outside in, so that the middle one lies whole over its neighbours. Those on the
 * right are darker than their partners on the left, as if lit from the left.
 */
const greatPumpkin =
  foot(44, 18) +
  segment(-26, 16, dim(PUMPKIN, 0.12)) +
  segment(26, 16, dim(PUMPKIN, 0.28)) +
  segment(-14, 17, PUMPKIN) +
  segment(15, 17, dim(PUMPKIN, 0.16)) +
  segment(0, 17, lit(PUMPKIN, 0.25)) +
  ellipse(-16, -38, 5, 9, lit(PUMPKIN, 0.6), { opacity: 0.6 }) +
  line('M0 -53C0 -62 6 -64 10 -70', C.leafDim, 7) +
  path('M4 -56C18 -66 32 -58 30 -50C20 -46 10 -48 4 -56Z', C.leaf) +
  path('M-14 -12L-20 8L-13 4L-8 10L-6 -10Z', C.redDim) +
  path('M-4 -12L4 8L7 2L14 4L4 -14Z', C.redDim) +
  circle(-5, -16, 12, C.red) +
  circle(-5, -16, 8, C.gold) +
  text('1', -5, -11, 14, C.redDim, { face: 'heavy', anchor: 'middle' })

/**
 * Drawings held in constants are made once on loading, while those with brackets are built at
 * every call. Moving parts come fourth in piece, which is why the lantern post spells out 1, 1.
 * The lion's head must cover the open neck of the body, so move its place and lionStage together.
 */
export const FESTIVE: Decorations = {
  福字墙: () => piece(luckWall),
  年画牌坊: () => piece(paifang(), 2, 2),
  花灯船: () => piece(lanternBoat, 2, 2),
  走马灯: () => piece(lanternPost, 1, 1, [[0.69, 0.31, 96, revolving]]),
  龙舟: () => piece(dragonBoat(), 2, 3),
  舞狮台: () => piece(lionStage(), 2, 2, [[1.16, 0.84, 84, lionHead]]),
  雪人: () => piece(snowman),
  大南瓜: () => piece(greatPumpkin),
}
