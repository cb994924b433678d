/** Things that everybody in the village knows and uses. */

import type { Part } from '../house/motion.ts'
import {
  across,
  aslant,
  at,
  circle,
  dim,
  ellipse,
  fade,
  foot,
  line,
  lit,
  mirrored,
  onWall,
  type Pt,
  path,
  points,
  rect,
  repeat,
} from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import { beam, drum, pinwheel, pole, slab, stool, table, tuft } from '../props/index.ts'
import { type Decorations, piece } from './piece.ts'

/**
 * Base, lid and cap are shades of this green, and the sign on the letter plate is written in it,
 * so one change repaints the whole box.
 */
const POST = '#4f9a72'

/** The old green letter box. */
const letterBox =
  foot(20, 9) +
  drum(17, 6, dim(POST, 0.3), 16) +
  at(0, -6, drum(15, 54, POST)) +
  at(0, -60, drum(20, 5, lit(POST, 0.1), 18)) +
  path('M-18 -65C-16 -78 16 -78 18 -65C10 -58 -10 -58 -18 -65Z', lit(POST, 0.25)) +
  line('M-9 -50Q0 -46 9 -50', '#274f3d', 4.4) +
  path('M-9 -40Q0 -36 9 -40V-22Q0 -18 -9 -22Z', '#fff3dc') +
  text('邮', 0, -24, 14, POST, { face: 'heavy', anchor: 'middle' })

/** A stand full of paper windmills. */
const windmillStand = foot(10) + pole(0, 0, 106, 6) + beam([-36, -86], [36, -50], 5) + beam([-28, -46], [28, -18], 5)

/**
 * The same stroke twice, 9 wide in a darker tone and 5 wide on top, which leaves a dark edge of 2
 * on either side.
 */
const straw = (d: string) => line(d, dim(C.straw, 0.2), 9) + line(d, C.straw, 5)
/**
 * The straw hands start exactly at the ends of the arm beam, (-42, -58) and (42, -50). The shirt
 * is painted over pole and beam, so only the ends of the arms show. The hat follows the face
 * because it has to cover the top of the head.
 */
const scarecrow =
  foot(14) +
  pole(0, 0, 70, 6) +
  straw('M-42 -58L-50 -52M42 -50L50 -42') +
  beam([-42, -58], [42, -50], 5) +
  path('M-14 -64L14 -62L40 -56L38 -42L16 -44L19 -14L-18 -16L-14 -46L-38 -48L-40 -62Z', '#5f93c8') +
  path('M-8 -36L4 -35V-24L-8 -25Z', C.gold) +
  line('M-16 -15L-20 -8M-8 -14L-9 -6M2 -14V-6M11 -14L14 -6', C.straw, 4) +
  circle(0, -76, 15, '#f3dfb8') +
  circle(-5, -77, 2, C.ink) +
  circle(6, -77, 2, C.ink) +
  line('M-5 -70Q0 -66 6 -70', C.redDim, 2) +
  path('M-30 -84C-16 -78 16 -78 30 -84C18 -92 10 -106 0 -106C-10 -106 -18 -92 -30 -84Z', C.straw) +
  line('M-14 -91C-6 -88 6 -88 14 -91', C.red, 4) +
  path('M30 -66C30 -74 40 -74 41 -67L46 -66L41 -63C41 -57 30 -57 26 -62L20 -64Z', C.ink, { opacity: 0.85 })

/** Spoked wheel seen a little from the side. */
const bicycleWheel = (x: number, y: number) =>
  ellipse(x, y, 17, 20, 'none', { stroke: C.ink, strokeWidth: 4 }) +
  repeat(4, i =>
    line(
      `M${x + Math.cos(i * 0.785) * 15} ${y + Math.sin(i * 0.785) * 18}L${x - Math.cos(i * 0.785) * 15} ${y - Math.sin(i * 0.785) * 18}`,
      '#b9bcc9',
      1.3,
    ),
  ) +
  circle(x, y, 3, '#b9bcc9')
const FRAME = '#3f8f86'
/**
 * The frame's lines start and end on the wheel hubs, (-28, -32) and (30, -4), so a wheel cannot be
 * moved without its tubes. The thin light stroke repeats part of the frame and must stay after it
 * to show as a gleam.
 */
const bicycle =
  ellipse(6, 4, 46, 16, C.shadow, { opacity: 0.22 }) +
  bicycleWheel(-28, -32) +
  bicycleWheel(30, -4) +
  line('M-28 -32L-12 -62L20 -48L2 -18L-12 -62M-28 -32L2 -18M20 -48L30 -4M16 -66L21 -46', FRAME, 5) +
  line('M-28 -32L-12 -62L20 -48', lit(FRAME, 0.4), 1.8) +
  path('M-22 -70C-14 -76 -2 -68 -4 -62C-12 -60 -20 -62 -22 -70Z', C.woodDim) +
  line('M8 -74L18 -66L30 -68', C.ink, 4) +
  line('M-46 -58L-24 -47M-44 -58L-32 -34', '#8f8aa0', 3.4) +
  circle(22, -56, 5, C.gold) +
  line('M4 -18L10 -8M0 -18L-6 -26', C.ink, 3)

const RADIO = '#c9744a'
/**
 * The radio's front is drawn flat and then laid on the wall. Its start at (-37.5, -18.75) is the
 * left end of a slab 0.5 wide, so a wider radio needs a new start. Dial and knobs must stay within
 * 37.5 across and 30 up; the right-hand knobs reach 35.6.
 */
const radio =
  table(0.6, 0.5, 24, C.wood) +
  at(
    -2,
    -30,
    slab(0.5, 0.26, 30, RADIO) +
      onWall(
        -37.5,
        -18.75,
        circle(12, -15, 9, C.woodDim) +
          circle(12, -15, 6.4, '#f3dfb8') +
          rect(24, -25, 11, 8, '#fff3c8', 1) +
          circle(27, -9, 2.6, C.gold) +
          circle(33, -9, 2.6, C.gold),
      ) +
      line('M14 -32L34 -66', '#b9bcc9', 2.6),
  ) +
  at(
    34,
    -66,
    path('M0 0V-14L9 -12V-4', 'none', { stroke: C.ink, strokeWidth: 2.4 }) +
      ellipse(-2.4, 0, 3.4, 2.6, C.ink) +
      ellipse(7, -3, 3.4, 2.6, C.ink),
  )

/** Big red drum on a cross of wood. */
const drumStand =
  foot(30, 12) +
  beam([-26, 8], [18, -24], 6) +
  beam([26, 8], [-18, -24], 6) +
  at(
    0,
    -18,
    path(
      'M-30 -4C-36 -22 -36 -30 -30 -46H30C36 -30 36 -22 30 -4C18 10 -18 10 -30 -4Z',
      across('#ff8f60', C.red, C.redDim, 0.45),
    ) +
      ellipse(0, -46, 31, 14, C.goldDim) +
      ellipse(0, -47, 27, 11.6, '#fff0d2') +
      repeat(9, i => circle(-30 + i * 7.5, -38 + Math.sin((i / 8) * Math.PI) * 13, 2.2, C.gold)) +
      circle(-18, -16, 4, C.gold) +
      circle(18, -14, 4, C.gold),
  ) +
  line('M-8 -72L24 -86M10 -66L40 -74', C.woodLit, 4.4) +
  circle(-8, -72, 4, C.red) +
  circle(10, -66, 4, C.red)

/**
 * The origin is where the cords are tied, so the gong swings from there and not about its own
 * centre. The cords run on to 16, a little way under the disc, which is painted later and hides
 * their ends.
 */
const gong: Part = {
  name: 'gong',
  svg:
    line('M-12 0V16M12 0V16', C.red, 2.4) +
    circle(0, 34, 25, C.goldDim) +
    circle(-1, 33, 22, aslant('#fff0a8', C.gold, C.goldDim)) +
    circle(0, 34, 8, '#f0b850') +
    circle(0, 34, 15, 'none', { stroke: C.goldDim, strokeWidth: 1.6 }),
  motion: { kind: 'sway', seconds: 3, degrees: 4 },
}
/**
 * The top beam falls 42 over 84, the same slope as the line between the two posts, and so meets
 * both of them near their tops. Its middle is 83 high.
 */
const gongFrame =
  foot(30, 10) +
  pole(-34, -17, 84, 6, C.red) +
  pole(34, 17, 84, 6, C.red) +
  beam([-42, -104], [42, -62], 7, C.red) +
  circle(-42, -105, 4, C.gold) +
  circle(42, -63, 4, C.gold) +
  line('M44 -30L52 -6', C.woodLit, 4) +
  circle(52, -4, 5, C.red)

/** Sheet between two poles, a projector, and stools for everybody who forgot his own. */
function cinema() {
  // The far pole is painted before the sheet and the near one after it, so the cloth hangs between
  // them. Wooden backing and white sheet both fall by half their width, and the backing shows as a
  // narrow rim.
  const screen =
    pole(-62, -32, 112, 6) +
    path('M-60 -142L60 -82V-14L-60 -74Z', C.woodDim) +
    path('M-56 -134L56 -78V-20L-56 -76Z', fade('#ffffff', '#dfeaf2', 0, 0, 1, 1)) +
    path('M-30 -76C-20 -98 0 -92 8 -70L22 -50L-34 -78Z', '#a9c4d4') +
    circle(26, -76, 8, '#ffe08a') +
    pole(62, 30, 112, 6)
  const projector = at(
    -62,
    46,
    table(0.3, 0.3, 22) +
      at(
        0,
        -28,
        slab(0.26, 0.18, 16, '#6f7fa0') +
          circle(-16, -26, 8, '#57506c') +
          circle(6, -26, 8, '#57506c') +
          circle(-16, -26, 3, C.gold) +
          circle(6, -26, 3, C.gold),
      ),
  )
  // Positions on the page, not in tiles. The four colours go round by index, so the fifth stool is
  // wooden again like the first.
  const SEATS: Pt[] = points('-40 18, -14 30, 12 42, -18 6, 8 18, 34 30, -58 30')
  // The screen goes first because everybody sits in front of it, and the projector last, over any
  // stool that it overlaps.
  return (
    at(30, -34, screen) +
    SEATS.map(([x, y], i) => at(x, y + 8, stool([C.wood, C.red, '#5f93b8', C.gold][i % 4]))).join('') +
    projector
  )
}

/**
 * The narrow end lies at the origin and the mouth opens to the right; -1 turns it to the left.
 * Callers can place it by the point where it meets the pole.
 */
const horn = (x: number, y: number, way: 1 | -1) =>
  at(
    x,
    y,
    mirrored(
      way,
      path('M0 -5L24 -16V12L0 5Z', fade('#fffaf0', '#b9bcc9')) +
        ellipse(25, -2, 6, 14, '#8f8aa0') +
        ellipse(25, -2, 3.4, 9, C.ink) +
        rect(-8, -5, 9, 10, '#8f8aa0', 2),
    ),
  )
/**
 * The horns sit 14 apart and take turns in direction, so that a mouth does not cover the one below
 * it. Each starts 4 off the pole, on the side it faces.
 */
const loudspeakers =
  foot(10) +
  at(8, 2, slab(0.2, 0.2, 8, C.stone)) +
  pole(0, -4, 122, 6) +
  horn(4, -118, 1) +
  horn(-4, -104, -1) +
  horn(4, -90, 1) +
  line('M0 -30H-12V-52', '#8f8aa0', 2.4) +
  at(-14, 2, tuft(0.8))

/**
 * The lines of print keep 3 clear of both edges, with the third one shorter like the end of a
 * paragraph: at width 18 they are 12 long and that one 9. They stop at -31, so h has to be more
 * than 27 or the print runs off the sheet.
 */
const page = (x: number, w: number, h: number) =>
  rect(x, -58, w, h, '#fffaf0', 1) +
  rect(x + 2, -55, w - 4, 4, C.redDim) +
  line(
    `M${x + 3} -46H${x + w - 3}M${x + 3} -41H${x + w - 3}M${x + 3} -36H${x + w - 6}M${x + 3} -31H${x + w - 3}`,
    '#b9aca4',
    1.6,
  )
/**
 * The wall starts at the foot of the left post and is 72 wide, just the distance to the right one.
 * Three pages of 18 with gaps of 2 fill 7 to 65 of the pale board, which goes from 3 to 69. The
 * little roof comes last and covers the post tops.
 */
const newspapers =
  foot(30, 10) +
  pole(-36, -18, 70, 6, '#5f93b8') +
  pole(36, 18, 70, 6, '#5f93b8') +
  onWall(
    -36,
    -18,
    rect(0, -64, 72, 44, '#5f93b8', 2) +
      rect(3, -61, 66, 38, '#d5ecf2') +
      page(7, 18, 34) +
      page(27, 18, 32) +
      page(47, 18, 34) +
      rect(-4, -71, 80, 8, C.terra, 2) +
      line('M-4 -70H76', lit(C.terra, 0.5), 2),
  )

export const VILLAGE_LIFE: Decorations = {
  旧邮筒: () => piece(letterBox),
  风车: () =>
    piece(windmillStand, 1, 1, [
      [0.5, 0.5, 108, pinwheel(21)],
      [0.02, 0.5, 64, pinwheel(15, [C.pink, C.sky])],
      [0.98, 0.5, 48, pinwheel(15, [C.gold, C.leafLit])],
      [0.5, 0.5, 40, pinwheel(15, [C.red, '#fff0b0'])],
    ]),
  稻草人: () => piece(scarecrow),
  二八自行车: () => piece(bicycle),
  旧收音机: () => piece(radio),
  鼓架: () => piece(drumStand),
  // Hung at 80, just below the middle of the beam, which is at 83.
  锣: () => piece(gongFrame, 1, 1, [[0.5, 0.5, 80, gong]]),
  // The drawing is made anew on each call, whereas the single-tile things here are built once,
  // when the module loads.
  露天影院: () => piece(cinema(), 2, 3),
  大喇叭杆: () => piece(loudspeakers),
  报刊栏: () => piece(newspapers),
}
