/** What one gets or gives: presents, red packets, prizes, and what the heart gives. */
import { at, circle, dim, line, lit, path, rect } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { clock, flash, heart, money, star } from '../bodies/marks.ts'
import { redPacket, sign } from '../bodies/paper.ts'
import { flower } from '../bodies/plants.ts'
import { ball, flat, gloss, polished, round, solid } from '../bodies/shade.ts'
import type { Icons } from '../icon.ts'

/** A box in flowered paper, with a bow. */
export function parcel(paper: string = C.red, ribbon: string = C.gold) {
  // Multiplying each x by side, -1 or 1, mirrors one loop about the middle. The two loops meet at
  // x 0, between y -30 and -28, where the knot drawn after them hides the joint.
  const bow = (side: number) =>
    path(
      `M0 -30C${side * 8} -58 ${side * 30} -68 ${side * 40} -56C${side * 46} -44 ${side * 26} -30 0 -28Z`,
      flat(ribbon),
    )
  return (
    solid([
      rect(-46, -12, 92, 68, flat(paper), 8),
      flower(-28, 24, 12, lit(paper, 0.75), ribbon) + flower(28, 34, 12, lit(paper, 0.75), ribbon),
      rect(-11, -10, 22, 66, ribbon),
    ]) +
    solid([rect(-54, -30, 108, 28, flat(lit(paper, 0.2)), 8), rect(-11, -30, 22, 28, flat(ribbon))]) +
    solid([bow(-1), bow(1), rect(-10, -38, 20, 16, round(dim(ribbon, 0.12)), 7)], 3)
  )
}

/** A badge at the lower right. */
const badge = (character: string, colour: string) =>
  solid(circle(34, 32, 28, flat(colour)) + sign(character, 34, 32, 34, C.white), 3)

/** A red packet, sealed with gold, and what was in it. */
const packet = () => at(-10, -4, solid(redPacket()), 1, -9) + solid(money(30, 32, 29))

/** A clay pig with a slot, painted for the fair. */
const clayPig = () => {
  // The coin comes first, so the body painted over it hides its lower part, and it seems to drop
  // into the slot at y -32. The other shades of clay are derived from this one, so a new colour
  // here carries over to legs, tail, ears and snout.
  const clay = '#f59a88'
  return (
    solid(money(10, -44, 23)) +
    solid([
      rect(-32, 28, 22, 30, dim(clay, 0.12), 7) + rect(20, 28, 22, 30, dim(clay, 0.12), 7),
      line('M54 0q12 -4 7 -14', dim(clay, 0.12), 8),
      path('M-48 4C-46 -26 -16 -36 8 -36C40 -36 56 -16 56 8C56 34 34 46 4 46C-28 46 -46 32 -48 4Z', ball(clay)),
      path('M-34 -16L-36 -46Q-14 -42 -8 -26Z', flat(dim(clay, 0.1))),
      rect(-66, -8, 28, 30, flat(lit(clay, 0.25)), 11),
      circle(-57, 7, 3.4, C.ink) + circle(-48, 7, 3.4, C.ink) + circle(-24, -7, 5, C.ink),
      flower(20, 9, 19, C.red),
      line('M-6 -32H24', C.ink, 7),
    ])
  )
}

/** A brass cup with a star, on turned wood. */
const cup = () => {
  // With side -1 this is the left handle, with 1 the right. Both are open strokes, so joined in
  // one string they need a single line call. Their ends, at x 36 and 24, lie within the bowl,
  // which is drawn later and covers them.
  const handle = (side: number) => `M${side * 36} -40C${side * 74} -44 ${side * 62} 2 ${side * 24} 4`
  return (
    solid(line(handle(-1) + handle(1), C.goldDim, 11)) +
    solid([
      rect(-9, 10, 18, 30, round(C.goldDim), 3),
      path('M-44 -54H44C44 -12 32 20 0 22C-32 20 -44 -12 -44 -54Z', polished(C.gold)),
      rect(-49, -62, 98, 15, flat(lit(C.gold, 0.4)), 7),
      star(0, -18, 23, C.red),
      gloss('M-33 -38Q-31 -16 -21 -3', 6),
      rect(-38, 36, 76, 24, round(C.door), 7),
    ])
  )
}

/**
 * The star stands left of the middle to leave room for the two flashes on the right, which are
 * added outside solid.
 */
const shining = () => solid(star(-6, 4, 56)) + flash(44, -40, 22) + flash(46, 42, 15)

/**
 * Each entry holds a label and a function, so nothing is drawn until an icon is asked for. The
 * parcels with a clock or badge are moved to (-6, -2), away from the lower right corner.
 */
export const PRESENTS: Icons = {
  gift: ['礼物', () => parcel()],
  timedgift: ['限时礼包', () => at(-6, -2, parcel()) + solid(clock(36, 34, 28))],
  firstgift: ['特惠礼包', packet],
  limitedgift: ['限购礼包', () => at(-6, -2, parcel(C.jade, C.gold)) + badge('限', C.red)],
  piggybank: ['累充', clayPig],
  achievements: ['成就', cup],
  shine: ['闪亮', shining],
  love: ['情缘', () => solid(heart(0, 0, 116))],
}
