/** Somebody who sits in the open with both hands on a handlebar. */
import { at, type Pt } from '../kit/index.ts'
import { assemble } from '../people/assemble.ts'
import { orderOf, type Pose, part, skeleton } from '../people/figure.ts'
import { LENGTH } from '../people/limbs.ts'
import type { Look } from '../people/look.ts'
import type { PartName, View } from '../people/parts.ts'
import { reach } from '../people/steps.ts'
import { CAST } from '../people/stills.ts'

/** He enjoys the ride. */
const LOOK: Look = { ...CAST.driver, expression: undefined }
/** Nearly as large as those who walk about the village. */
const SIZE = 0.39
/** The vehicle has a contour of its own around the whole. */
const LINE = 2.8
/** Of the legs one sees the knees at most: the rest is behind the shield, or behind the goods. */
const HIDDEN: Record<View, PartName[]> = {
  front: ['shinFar', 'shinNear'],
  back: ['legFar', 'shinFar', 'legNear', 'shinNear'],
}
const HANDS: PartName[] = ['forearmFar', 'forearmNear']

/** Sits on `place`, with the hands on the two grips, the far one first. The handlebar lies between him and his hands. */
export function seated(view: View, place: Pt, [far, near]: Pt[]) {
  const joints = skeleton(LOOK, view)
  const armTo = (grip: Pt, shoulder: Pt) => {
    const [x, y] = [0, 1].map(i => (grip[i] - place[i]) / SIZE - shoulder[i])
    const { upper, lower, stretch } = reach([x, y], LENGTH.arm, LENGTH.forearm, -1)
    return [
      { turn: upper, stretch },
      { turn: lower, stretch },
    ]
  }
  const [armFar, forearmFar] = armTo(far, joints.armFar.at)
  const [armNear, forearmNear] = armTo(near, joints.armNear.at)
  const pose: Pose = { armFar, forearmFar, armNear, forearmNear, legNear: -74, legFar: -68 }
  const drawn = (names: PartName[]) => {
    const figure = assemble(joints, names, name => part(LOOK, name, view, { line: LINE }), pose)
    return at(place[0], place[1] - joints.hips.at[1] * SIZE, figure, SIZE)
  }
  const hidden = [...HIDDEN[view], ...HANDS]
  return { body: drawn(orderOf(LOOK, view).filter(name => !hidden.includes(name))), hands: drawn(HANDS) }
}
