/** Sugar shop: candied haws on a straw pole, taller than a child. */
import { across, aslant, at, circle, dim, foot, line, lit, path, repeat, sized } from '../kit/index.ts'
import { C } from '../palette.ts'
import { banner, drum, jar, pole, steam } from '../props/index.ts'
import type { Art } from './art.ts'
import { body, by, grown, type Level, onL, onR, roofSign } from './growth.ts'

const ROSE = '#ee8f9c'
/**
 * The surface of the syrup and, in a lighter shade, its two bubbles use this colour.
 */
const SYRUP = '#f0a03c'

/**
 * The small pale dot sits up and to the left, on the side where the fruit is lightest.
 */
const haw = (x: number, y: number, colour: string) =>
  circle(x, y, 5.6, aslant(lit(colour, 0.5), colour, dim(colour, 0.25))) + circle(x - 1.8, y - 2, 1.4, '#fff6e0')

/** One stick with four haws that stands out of the straw at an angle. */
function stick(angle: number, from: number, colour: string) {
  // The fruits sit at -15, -24, -33 and -42. They are 9 apart but 11.2 wide, so they touch and
  // overlap, and about 4 of the stick stays bare at the tip. The first 15 are left free for the
  // end that goes into the straw.
  const fruits = repeat(4, i => haw(0, -15 - i * 9, colour))
  return at(0, from, line('M0 0V-52', C.woodLit, 2) + fruits, 1, angle)
}

function hawPole(scale: number) {
  const straw = across(lit(C.straw, 0.4), C.straw, dim(C.straw, 0.34), 0.45)
  // The first two angles are the wide pair, which starts lower at -66; the other two start at -80.
  // The test i < 2 relies on this order, and the odd and even entries give the right and left side
  // their own reds.
  const behind = [-62, 62, -36, 36].map((angle, i) => stick(angle, i < 2 ? -66 : -80, i % 2 ? C.red : '#e8474a'))
  const before = [-78, 78, -18, 18].map((angle, i) => stick(angle, i < 2 ? -56 : -84, i % 2 ? '#f4743c' : C.red))
  // The order of painting gives depth: the sticks behind come before the straw, which hides their
  // lower ends, then the red cords, then the sticks in front.
  return sized(
    scale,
    foot(12) +
      pole(0, 0, 60, 6) +
      behind.join('') +
      path('M-12 -46C-15 -62 -13 -82 -9 -94C-5 -99 5 -99 9 -94C13 -82 15 -62 12 -46C6 -42 -6 -42 -12 -46Z', straw) +
      line('M-13 -58C-5 -54 5 -54 13 -58M-13 -78C-5 -74 5 -74 13 -78', C.red, 2.6) +
      before.join(''),
  )
}

/** A copper of bubbling syrup on bricks. */
const copper =
  foot(22, 9) +
  drum(20, 16, C.brick) +
  at(0, -14, drum(17, 8, '#d98545', 22, SYRUP)) +
  circle(-6, -24, 3, lit(SYRUP, 0.5)) +
  circle(5, -22, 2.4, lit(SYRUP, 0.5))

export function sugarShop(level: Level): Art {
  // The house grows in x alone, from 1.5 to 1.7, and its front stays at y 1.1, so the pole and the
  // copper in front need not move.
  const house = body(level, {
    box: [0.2, 0.2, by(level, 1.5, 1.7), 1.1],
    colour: ROSE,
    roof: by(level, 'hip', 'gable', 'hip'),
    ground: [
      onL(0.62, 'shop', { w: by(level, 44, 56, 60), color: ROSE }),
      onL(0.14, 'window', { w: 16 }),
      onR(0.5, 'door'),
    ],
    upper: [onL(0.22, 'moon'), onL(0.5, 'board', { sign: '糖' }), onL(0.78, 'moon'), onR(0.5, 'moon')],
  })
  // The copper and its steam are two entries with the same level and place, 3, 1.2 and 1.68, and
  // have to be moved together. The 34 starts the steam above the syrup, whose surface lies about
  // 22 up.
  return grown(level, {
    size: [2, 2],
    seed: 35,
    volumes: [house],
    things: [
      [1, 0.5, 1.62, hawPole(by(level, 0.84, 0.9, 0.96, 1, 1.06))],
      [1, 1.85, 0.9, jar(0.9, '#e9a24a', ROSE)],
      [2, 1.9, 1.2, jar(0.8, '#d0657a', C.gold)],
      [3, 1.2, 1.68, copper],
      roofSign(house, '糖', ROSE),
      [2, 1.84, 1.86, banner('糖', '#e0707f', 0.85)],
    ],
    moving: [[3, 1.2, 1.68, 34, steam()]],
  })
}
