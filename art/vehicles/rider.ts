/** Somebody who sits in the open with both hands on a handlebar. */
import { at, type Pt } from '../kit/index.ts'
import { assemble } from '../people/assemble.ts'
import { orderOf, type Pose, part, skeleton } from '../people/figure.ts'
import { LENGTH } from '../people/limbs.ts'
import type { Look } from '../people/look.ts'
import type { PartName, View } from '../people/parts.ts'
import { reach } from '../people/steps.ts'
import { CAST } from '../people/stills.ts'

const LOOK: Look = { ...CAST.driver, expression: undefined }
/** Nearly as large as those who walk about the village. */
const SIZE = 0.39
/** Of the legs one sees the knees at most: the rest is behind the shield, or behind the goods. */
const HIDDEN: Record<View, PartName[]> = {
  front: ['seat', 'table', 'tool', 'load', 'shinFar', 'shinNear'],
  back: ['seat', 'table', 'tool', 'load', 'legFar', 'shinFar', 'legNear', 'shinNear'],
}
const FOREARMS: PartName[] = ['forearmFar', 'forearmNear']

/** Sits on `place`; the hands lie on the two grips, the far one first. They come apart: something may stand between. */
export function seated(view: View, place: Pt, [far, near]: Pt[]) {
  const joints = skeleton(LOOK, view)
  const arm = (shoulder: Pt, [x, y]: Pt) => {
    const hand: Pt = [(x - place[0]) / SIZE - shoulder[0], (y - place[1]) / SIZE - shoulder[1]]
    return reach(hand, LENGTH.arm, LENGTH.forearm, -1)
  }
  const [left, right] = [arm(joints.armFar.at, far), arm(joints.armNear.at, near)]
  const pose: Pose = {
    armFar: { turn: left.upper, stretch: left.stretch },
    forearmFar: { turn: left.lower, stretch: left.stretch },
    armNear: { turn: right.upper, stretch: right.stretch },
    forearmNear: { turn: right.lower, stretch: right.stretch },
    legNear: -74,
    legFar: -68,
  }
  const order = orderOf(LOOK, view).filter(name => !HIDDEN[view].includes(name))
  const drawn = (names: PartName[]) =>
    at(
      place[0],
      place[1] - joints.hips.at[1] * SIZE,
      assemble(joints, names, name => part(LOOK, name, view), pose),
      SIZE,
    )
  return {
    body: drawn(order.filter(name => !FOREARMS.includes(name))),
    hands: drawn(FOREARMS),
  }
}
