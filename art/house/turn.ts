/**
 * The same building turned by a quarter: x and y change places.
 * Walls and roofs are drawn anew, so the light stays where it is; small things are mirrored, their letters are not.
 */
import { flip } from '../kit/index.ts'
import { readable } from '../kit/text.ts'
import type { Part } from './motion.ts'
import type { Opening } from './openings.ts'
import type { Plan } from './plan.ts'
import type { Prop } from './shed.ts'
import type { Volume } from './volume.ts'

export const turnedDrawing = (svg: string) => flip(readable(svg))
const turnedProp = ([x, y, svg]: Prop): Prop => [y, x, turnedDrawing(svg)]

/** Along the left wall one counts from the far corner, along the right wall from the near one. */
const turnedOpening = (opening: Opening): Opening => ({
  ...opening,
  face: opening.face === 'L' ? 'R' : 'L',
  at: 1 - opening.at,
})

function turnedVolume(volume: Volume): Volume {
  const [x0, y0, x1, y1] = volume.box
  const { chimney } = volume
  return {
    ...volume,
    box: [y0, x0, y1, x1],
    ridge: volume.ridge === 'y' ? 'x' : 'y',
    open: volume.open?.map(turnedOpening),
    inside: volume.inside?.map(turnedProp),
    chimney: chimney && [chimney[1], chimney[0]],
    hang: volume.hang?.map(([place, svg]) => [place, turnedDrawing(svg)]),
    turned: !volume.turned,
  }
}

export const turnedPlan = (plan: Plan): Plan => ({
  ...plan,
  w: plan.l,
  l: plan.w,
  volumes: plan.volumes.map(turnedVolume),
  ground: plan.ground?.map(turnedProp),
  props: plan.props?.map(turnedProp),
  green: plan.green?.map(turnedProp),
})

const OTHER_PLANE = { left: 'right', right: 'left', screen: 'screen', floor: 'floor' } as const
export const turnedPart = <T extends Part>(part: T): T => ({
  ...part,
  svg: turnedDrawing(part.svg),
  plane: OTHER_PLANE[part.plane ?? 'screen'],
})
