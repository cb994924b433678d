/** Feet on the ground must not slide. */
import { expect, test } from 'vitest'
import { jointsOf } from '../animals/animal.ts'
import { ANIMALS } from '../animals/index.ts'
import type { Pt } from '../kit/index.ts'
import { type Joint, moveOf, type PoseOf } from './assemble.ts'
import { skeleton } from './figure.ts'
import { LENGTH } from './limbs.ts'
import { type Clip, poseAt } from './motion.ts'
import { PEOPLE_MOTIONS } from './motions/index.ts'
import type { View } from './parts.ts'
import { WAY } from './steps.ts'

/** Where a point of a part lies on the screen. */
function pointAt(joints: Record<string, Joint>, pose: PoseOf<string>, name: string, [px, py]: Pt): Pt {
  const { on, at } = joints[name]
  const { turn = 0, x = 0, y = 0, stretch = 1 } = moveOf(pose, name)
  const angle = (turn * Math.PI) / 180
  const long = py * stretch
  const here: Pt = [
    at[0] + x + px * Math.cos(angle) - long * Math.sin(angle),
    at[1] + y + px * Math.sin(angle) + long * Math.cos(angle),
  ]
  if (!on) return here
  // The parent lengthens the way to this joint, not the part itself.
  const stretched = (moveOf(pose, on).stretch ?? 1) - 1
  const parent = { ...pose, [on]: { ...moveOf(pose, on), stretch: 1 } }
  return pointAt(joints, parent, on, [here[0], here[1] + at[1] * stretched])
}

/** Largest shift of a sole against the ground while it carries. */
function slide(
  joints: Record<string, Joint>,
  clip: Clip,
  view: View,
  foot: string,
  sole: Pt,
  start: number,
  contact: number,
) {
  const steps = 40
  const spots = Array.from({ length: steps }, (_, i): Pt => {
    const moment = -start + (contact * i) / (steps - 1)
    const [x, y] = pointAt(joints, poseAt(clip, moment) as PoseOf<string>, foot, sole)
    const way = clip.travel! * (moment + start)
    return [x + way * WAY[view][0], y + way * WAY[view][1]]
  })
  const spread = (axis: 0 | 1) =>
    Math.max(...spots.map(spot => spot[axis])) - Math.min(...spots.map(spot => spot[axis]))
  return Math.max(spread(0), spread(1))
}

for (const view of ['front', 'back'] as View[]) {
  test(`people keep their feet on the ground, ${view}`, () => {
    const joints = skeleton({}, view)
    const { walk } = PEOPLE_MOTIONS.free[view]
    expect(slide(joints, walk!, view, 'shinNear', [0, LENGTH.shin], 0, 0.56)).toBeLessThan(1.5)
    expect(slide(joints, walk!, view, 'shinFar', [0, LENGTH.shin], 0.5, 0.56)).toBeLessThan(1.5)
  })
  test(`animals keep their feet on the ground, ${view}`, () => {
    for (const { slug, parts, clips, gait } of ANIMALS) {
      if (!gait) continue
      const joints = jointsOf(parts[view])
      for (const [leg, start] of Object.entries(gait.legs)) {
        expect(slide(joints, clips[view].walk, view, leg, [0, gait.leg], start, 0.6), `${slug} ${leg}`).toBeLessThan(1)
      }
    }
  })
}
