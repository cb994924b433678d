/** From the yarn shop and the tailor. */
import { at, circle, dim, ellipse, flip, g, line, lit, path, rect, repeat } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { garment, printed } from '../bodies/cloth.ts'
import { ball, crease, flat, gloss, round } from '../bodies/shade.ts'
import type { Icons } from '../icon.ts'

/**
 * The wool, the rolled cloth, one sock, the mittens, the jumper's diamonds and the padded jacket
 * share this red, with further shades derived from it by dim and lit. The creams and pinks laid on
 * top are separate literals and do not follow when it changes.
 */
const RED = '#e2473f'
const BLUE = '#4f86c6'
const DARK = '#574a5e'

/**
 * Parts are joined back to front, since later SVG shapes paint over earlier ones: foot, thread,
 * windings, then the top disc that hides the thread's flat upper edge. The five windings start at
 * y -14, -6, 2, 10 and 18; a sixth would start at 26, below the thread's side edge at 22.
 */
const spool = (x: number, y: number, colour: string) =>
  at(
    x,
    y,
    ellipse(0, 29, 22, 8, C.woodDim) +
      ellipse(0, 26, 22, 8, C.woodLit) +
      path('M-17 -22V22Q0 30 17 22V-22Z', round(colour)) +
      crease(
        repeat(5, i => `M-16 ${-14 + i * 8}Q0 ${-7 + i * 8} 16 ${-14 + i * 8}`),
        colour,
        2.4,
      ) +
      ellipse(0, -22, 22, 8, C.wood) +
      ellipse(0, -25, 22, 8, lit(C.woodLit, 0.4)) +
      ellipse(0, -25, 6, 2.6, C.woodDim),
  )
const threads = () =>
  spool(0, -18, C.gold) + spool(-30, 14, C.red) + spool(31, 16, BLUE) + line('M46 26Q62 40 44 52T8 50', BLUE, 4)

/** Its end runs away; two needles wait in it. */
const wool = () =>
  g([
    line('M10 40Q34 56 44 44T58 52', dim(RED, 0.15), 7),
    line('M-10 0L-44 -50M4 -8L-16 -58', C.woodLit, 7) + circle(-45, -51, 7, C.gold) + circle(-17, -59, 7, C.gold),
    circle(0, 6, 42, ball(RED)),
    line('M-32 -14Q4 -22 34 -6M-38 4Q-4 -8 40 14M-36 22Q-16 6 16 -32', lit(RED, 0.45), 4),
    crease('M-24 38Q-18 10 24 -28M-4 46Q2 20 36 -14M16 44Q20 26 41 8', RED, 4),
  ])

/** Red cotton with peonies, half rolled up. */
function flowerCloth() {
  // The top edge climbs 12 over a run of 84, about 8 degrees, which matches the -8 turn of the
  // roll laid over it. Change one slope without the other and the edge may show from under the
  // roll.
  const fall = 'M-44 -18L40 -30Q50 10 42 34Q48 42 40 46L-28 56Q-40 56 -38 44Q-48 10 -44 -18Z'
  return g([
    printed(fall, RED, [
      [-20, 8, 20, '#ffb3b0'],
      [24, -2, 17, '#ffe2a0'],
      [10, 36, 17, '#ffb3b0'],
      [-30, 44, 12, '#ffe2a0'],
    ]),
    crease('M-12 -6Q-8 24 -14 50M28 -4Q30 20 24 42', RED, 3, 0.35),
    at(
      -2,
      -30,
      rect(-54, -15, 108, 30, dim(RED, 0.1), 15) +
        rect(-54, -15, 104, 22, lit(RED, 0.12), 11) +
        ellipse(52, 0, 9, 15, '#fff1d6') +
        line('M52 -8a5 8 0 1 0 4 10', RED, 2.6),
      1,
      -8,
    ),
  ])
}

/**
 * The toe patch reuses the outline's own curve from 42 28 to 24 48, so a new foot shape needs the
 * same edit in both paths. The cuff comes last because it has to cover the leg's square top at y
 * -50.
 */
const sock = (colour: string) =>
  path('M-16 -50H16V4C18 12 34 18 42 28C50 42 38 52 24 48C6 42 -16 34 -16 14Z', flat(colour)) +
  path('M24 48C26 34 34 24 42 28C50 42 38 52 24 48Z', flat(C.paper)) +
  path('M-16 14Q-4 10 -2 24L4 38C-10 32 -16 26 -16 14Z', flat(C.paper)) +
  path('M-16 -26H16V-20H-16ZM-16 -14H16V-8H-16Z', C.paper) +
  rect(-20, -56, 40, 20, flat(lit(colour, 0.3)), 6)
const socks = () => at(18, -6, sock(BLUE), 0.92, -6) + at(-20, 4, sock(RED), 1, 4)

/** Mittens on a string. */
const mittens = () => {
  const mitten =
    path(
      'M-22 -24C-26 0 -26 18 -22 32Q0 44 22 32C22 24 22 18 23 10C36 6 38 -10 28 -14C22 -14 22 -8 20 -4L20 -24Z',
      ball(RED),
    ) +
    path('M0 -2L10 8L0 18L-10 8Z', '#fff1d6') +
    path('M0 4L4 8L0 12L-4 8Z', RED) +
    line('M-14 26l6 -5 7 5 7 -5 7 5', '#fff1d6', 3) +
    rect(-26, -40, 50, 20, round('#fff1d6'), 8) +
    crease('M-16 -38v15M-6 -38v16M4 -38v16M14 -38v15', '#fff1d6')
  // Flipping happens before the move, so the mitten mirrors about its own middle and still lands
  // at x 29. Flipping after the move would carry it over to x -29, onto the other one.
  return g([
    line('M-30 -34C-30 -64 30 -64 30 -34', RED, 4.5),
    at(29, 12, flip(mitten), 0.92, 10),
    at(-27, 14, mitten, 0.92, -8),
  ])
}

/** A soft cap of printed cotton with a brim. */
const cap = () => {
  // Only the crown carries the print. Its lower edge overlaps the brim, which is painted first,
  // and the gold band then runs along that edge to cover the join.
  const crown = 'M-46 16C-52 -34 -22 -48 2 -48S48 -32 44 12Q0 32 -46 16Z'
  return g([
    path('M-46 14Q0 30 44 12C62 18 66 30 58 38C30 48 -10 46 -34 30Z', flat(dim(BLUE, 0.15))),
    printed(crown, BLUE, [
      [-18, -12, 17, '#fff1d6'],
      [22, -20, 15, '#ffb3b0'],
      [10, 14, 13, '#fff1d6'],
    ]),
    crease('M0 -46Q-8 -14 -4 20', BLUE, 2.6, 0.4),
    line('M-45 13Q0 30 44 11', C.gold, 5) + circle(1, -49, 6, C.gold),
  ])
}

/** Black cotton shoes with a white sole, one behind the other. */
const shoes = () => {
  const shoe =
    path('M-52 6C-52 28 -30 32 6 32S56 30 54 14L50 4Z', '#fff6e4') +
    crease('M-44 24Q0 32 48 22', '#e0c79c') +
    path('M-52 6C-54 -14 -40 -22 -28 -18C-16 -8 2 -6 18 -16C34 -20 52 -8 53 10Q0 26 -52 6Z', flat(DARK)) +
    path('M-26 -17C-14 -6 4 -5 18 -15C10 -2 -16 0 -26 -17Z', '#e8574a') +
    gloss('M30 -8Q40 -4 44 2', 4, 0.4)
  return at(8, -18, shoe, 0.94) + at(-6, 22, shoe, 1.04)
}

/**
 * The turn-ups are a unit wider than the leg ends and reach 54 where the legs stop at 52, so they
 * hide the hems. The waistband likewise overlaps the top edge at -54.
 */
const trousers = () =>
  path('M-32 -54H32L42 52H8L0 -14L-8 52H-42Z', flat(BLUE)) +
  path('M-42 42H-7L-8 54H-43ZM42 42H7L8 54H43Z', lit(BLUE, 0.45)) +
  rect(-34, -58, 68, 15, flat(dim(BLUE, 0.2)), 5) +
  circle(0, -50, 4.5, C.gold) +
  crease('M0 -42V-14M-30 -34Q-18 -32 -15 -42M30 -34Q18 -32 15 -42M24 -10L30 36', BLUE, 3.4) +
  at(
    -17,
    14,
    rect(-10, -11, 20, 21, C.terra, 4) + line('M-8 -8h16M-8 7h16', '#ffe2a0', 2.4, { strokeDasharray: '3 4' }),
    1,
    -8,
  )

/**
 * The middle callback receives the garment's outline and decides how to fill it: plain here,
 * printed in paddedJacket. The diamonds sit 13 apart and are 12 wide, so they nearly touch. Their
 * height follows a sine in radians, giving y of about 3, 5.9, 7, 5.7 and 2.8, which makes the row
 * sag with the cream band behind it.
 */
const jumper = () =>
  garment(
    '#4d9f7c',
    shape => path(shape, flat('#55ae88')),
    [
      path('M-34 -8Q0 4 34 -8L34 18Q0 30 -35 18Z', '#fff1d6'),
      repeat(5, i => path(`M${-26 + i * 13} ${3 + Math.sin(i * 0.8) * 4}l6 6l-6 6l-6 -6Z`, RED)),
      path('M-36 42Q0 50 36 42V50Q0 58 -36 50Z', dim('#55ae88', 0.25)) +
        path('M-18 -44Q0 -26 18 -44L22 -38Q0 -18 -22 -38Z', dim('#55ae88', 0.25)),
      line('M-62 24Q-56 34 -44 34M62 24Q56 34 44 34', dim('#55ae88', 0.25), 7),
    ].join(''),
  )

/** The padded jacket of every winter: red, peonies, knotted buttons. */
const paddedJacket = () =>
  garment(
    RED,
    shape =>
      printed(shape, RED, [
        [-18, -8, 17, '#ffb3b0'],
        [22, 6, 16, '#ffd96a'],
        [-14, 34, 15, '#ffd96a'],
        [24, 40, 12, '#ffb3b0'],
        [-50, 12, 13, '#ffd96a'],
        [50, 8, 13, '#ffb3b0'],
      ]),
    [
      line('M4 -34Q16 -20 14 0V50', dim(RED, 0.5), 3, { opacity: 0.6 }),
      [-12, 8, 28].map(y => line(`M6 ${y}h18`, C.gold, 4) + circle(15, y, 4.5, C.gold)).join(''),
      path('M-20 -48Q0 -36 20 -48L22 -34Q0 -22 -22 -34Z', flat('#4f9d7c')),
      line('M-60 26Q-54 35 -45 35M60 26Q54 35 45 35', '#fff6e4', 8) + line('M-35 49Q0 57 35 49', '#fff6e4', 6),
    ].join(''),
  )

/**
 * Each entry pairs a Chinese label with a function that is passed, not called, so loading the
 * table draws nothing. Icons written as arrow constants must stay above it, because the table
 * reads them at load time; function declarations are hoisted.
 */
export const CLOTH: Icons = {
  wool: ['棉线', wool],
  threads: ['彩线', threads],
  cloth: ['花布', flowerCloth],
  socks: ['袜子', socks],
  mittens: ['手套', mittens],
  cap: ['布帽', cap],
  shoes: ['布鞋', shoes],
  trousers: ['长裤', trousers],
  jumper: ['毛衣', jumper],
  paddedjacket: ['花棉袄', paddedJacket],
}
