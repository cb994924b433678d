/** The round bubble over a person or a building. Its tip is its (0, 0). */
import { at, circle, dim, fade, lit, path } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { FOOT, type Traits } from '../nodes.ts'
import { outlined } from '../pictures.ts'

/** Height of its middle. */
export const BALLOON_MIDDLE = 60

/** The touch area of a bubble, a little larger than its picture. */
export const TAPPABLE: Traits = { size: [112, 116], anchor: FOOT }

/** `content` is drawn about the middle, and may be 68 across. */
export function balloon(content = '', rim: string = C.woodLit) {
  const tail = path('M-14 -22Q-5 -12 -2 -3Q0 0 2 -3Q5 -12 14 -22Z', dim(rim, 0.08))
  const ring = circle(0, -BALLOON_MIDDLE, 45, fade(lit(rim, 0.4), dim(rim, 0.08)))
  const paper = circle(0, 0, 39, fade(C.white, C.paper))
  return outlined(tail + ring) + at(0, -BALLOON_MIDDLE, paper + content)
}

/** Puts a small sign on the rim, at the upper right. */
export const onRim = (sign: string) => at(35, -35, sign)
