/** Puts the parts of a figure (a person or an animal) where its joints and a pose say. */
import { g, n, type Pt } from '../kit/index.ts'

/** What a part hangs on, and where (in the parent's own units). */
export interface Joint<Name extends string = string> {
  on?: Name
  at: Pt
  /** Posture: a turn that is always there, under whatever the person does. */
  turn?: number
}
/**
 * Degrees, clockwise on the screen; a forward swing is negative.
 * "stretch" lengthens a limb that comes towards the viewer.
 */
export interface Move {
  turn?: number
  x?: number
  y?: number
  stretch?: number
}
export type PoseOf<Name extends string> = Partial<Record<Name, number | Move>>

export function moveOf<Name extends string>(pose: PoseOf<Name>, name: Name): Move {
  const move = pose[name]
  return typeof move === 'number' ? { turn: move } : ((move as Move | undefined) ?? {})
}

/** Where a part stands on the screen: all joints from the ground upwards. */
function placement<Name extends string>(joints: Record<Name, Joint<Name>>, pose: PoseOf<Name>, name: Name): string {
  const { on, at, turn: posture = 0 } = joints[name]
  const { turn: moved = 0, x = 0, y = 0 } = moveOf(pose, name)
  const turn = posture + moved
  const stretch = on ? (moveOf(pose, on).stretch ?? 1) : 1
  const own = `translate(${n(at[0] + x)} ${n(at[1] * stretch + y)})${turn ? ` rotate(${n(turn)})` : ''}`
  return on ? `${placement(joints, pose, on)} ${own}` : own
}

/** All pictures in their places; "order" runs from the back to the front. */
export function assemble<Name extends string>(
  joints: Record<Name, Joint<Name>>,
  order: Name[],
  picture: (name: Name) => string,
  pose: PoseOf<Name>,
) {
  const parts = order.map(name => {
    const drawing = picture(name)
    if (!drawing) return ''
    const { stretch = 1 } = moveOf(pose, name)
    const sized = stretch === 1 ? drawing : g(drawing, { transform: `scale(1 ${n(stretch)})` })
    return g(sized, { transform: placement(joints, pose, name) })
  })
  return parts.join('')
}
