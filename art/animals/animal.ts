/** What every animal is made of: parts on joints, seen from the front and from behind, and what it can do. */
import { at, dim, ellipse, g, grad, lit, n, type Pt, path } from '../kit/index.ts'
import { C } from '../palette.ts'
import { assemble, type Joint } from '../people/assemble.ts'
import { type Clip, poseAt } from '../people/motion.ts'
import type { View } from '../people/parts.ts'
import { outlined } from '../people/shade.ts'
import type { Gait } from './gait.ts'

export interface BodyPart {
  name: string
  on?: string
  /** The joint, in the animal's own units; feet stand on (0, 0). */
  joint: Pt
  /** Drawn in the same units; it is moved to the joint here. */
  drawing: string
  /** The contour is left out above or below this height, where the part grows out of another one. */
  from?: number
  to?: number
}
/** All other parts hang on it; it is nothing to be seen itself. */
export const HIPS: BodyPart = { name: 'hips', joint: [0, 0], drawing: '' }

export interface Animal {
  /** The four that have a row in the tables bear the tables' names. */
  slug: string
  name: string
  /** Scale against people's units. */
  size: number
  /** Half width of the shadow. */
  shadow: number
  /** In drawing order. */
  parts: Record<View, BodyPart[]>
  clips: Record<View, Record<string, Clip>>
  /** How it walks, if it does. */
  gait?: Gait
}

export const fur = (color: string) =>
  grad(
    [
      [0, lit(color, 0.4)],
      [0.5, color],
      [1, dim(color, 0.26)],
    ],
    0.2,
    0,
    0.7,
    1,
  )
export const DARK = '#4b2f38'

/** A leg with a round haunch; as dark above as the belly that it grows out of. */
export function leg(x: number, y: number, length: number, haunch: number, foot: number, color: string) {
  const tint = grad([
    [0, dim(color, 0.2)],
    [0.6, color],
  ])
  const top = y - length
  return path(
    `M${x - haunch} ${top}A${haunch} ${haunch} 0 0 1 ${x + haunch} ${top}L${x + foot} ${y - 1.4}Q${x} ${y + 2.8} ${x - foot} ${y - 1.4}Z`,
    tint,
  )
}

/** One part as its own picture, joint on (0, 0). */
export const picture = ({ drawing, joint: [x, y], from, to }: BodyPart, line = 2) =>
  outlined(at(-x, -y, drawing), line, {
    from: from === undefined ? undefined : from - y,
    to: to === undefined ? undefined : to - y,
  })

export function jointsOf(parts: BodyPart[]): Record<string, Joint> {
  const joints = new Map(parts.map(part => [part.name, part.joint]))
  return Object.fromEntries(
    parts.map(({ name, on, joint: [x, y] }) => {
      const [px, py] = on ? joints.get(on)! : [0, 0]
      return [name, { on, at: [x - px, y - py] as Pt }]
    }),
  )
}

/** One moment (0..1) of something that an animal does. */
export function animal({ parts, clips, size, shadow }: Animal, view: View = 'front', clip = 'idle', moment = 0) {
  const list = parts[view]
  const body = assemble(
    jointsOf(list),
    list.map(part => part.name),
    name => picture(list.find(part => part.name === name)!),
    poseAt(clips[view][clip], moment),
  )
  return g(ellipse(shadow * 0.15, 0, shadow, shadow * 0.3, C.shadow, { opacity: 0.26 }) + body, {
    transform: `scale(${n(size)})`,
  })
}
