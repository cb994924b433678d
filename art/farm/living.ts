/** An animal of the pen in two pictures: what rests, and what moves on a joint over it. */
import type { Fixture } from '../buildings/art.ts'
import { at, type Pt, sized } from '../kit/index.ts'
import { HX } from '../kit/iso.ts'

export type Pose = 'looks' | 'grazes' | 'lies'

export interface Living {
  rests: string
  /** A head, or the whole bird. Its (0, 0) is the joint. */
  moves: string
  joint: Pt
  /** To and fro. */
  degrees: number
  seconds: number
}

export const scaled = (scale: number, { rests, moves, joint: [x, y], ...motion }: Living): Living => ({
  ...motion,
  rests: sized(scale, rests),
  moves: sized(scale, moves),
  joint: [x * scale, y * scale],
})

/** Both pictures in one, for animals that keep still. */
export const asOne = ({ rests, moves, joint }: Living) => rests + at(...joint, moves)

/** The moving picture of an animal that stands at x, y. */
export function swaying(x: number, y: number, { moves, joint, degrees, seconds }: Living): Fixture {
  const aside = joint[0] / (2 * HX)
  const motion = { kind: 'sway', seconds, degrees } as const
  return [x + aside, y - aside, -joint[1], { name: 'animal', svg: moves, motion, contour: false }]
}
