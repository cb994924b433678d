/** People who have something to do with each other: they lean in, look at each other, and their hands reach real places. */
import { at, flip, g, type Pt, tonedContour } from '../../kit/index.ts'
import { assemble, moveOf } from '../assemble.ts'
import { bodyOf } from '../body.ts'
import { type Detail, type Pose, part, person, skeleton } from '../figure.ts'
import { LENGTH } from '../limbs.ts'
import type { FaceShape, Look } from '../look.ts'
import { poseAt } from '../motion.ts'
import { clipsOf } from '../motions/index.ts'
import type { PartName } from '../parts.ts'
import { lookOf } from '../portraits.ts'
import { reach } from '../steps.ts'
import type { ToolName } from '../tools.ts'

export interface Role {
  /** Between the feet, in the picture. */
  spot: Pt
  scale?: number
  /** Looks to the left. */
  mirrored?: boolean
  /** Where the hands are, in the picture. The far one is on the side to which the person looks. */
  near?: Pt
  far?: Pt
  /** Bows towards the other, and so does the head on top of that: in degrees. */
  lean?: number
  nod?: number
  /** How far the face is turned aside. */
  gaze?: number
  /** What the near hand holds, and how that leans. */
  tool?: ToolName
  tilt?: number
  /** What is different from everyday. */
  look?: Partial<Look>
}
/** The whole person, and once more the hands alone: they close over the thing that is drawn in between. */
interface Actor {
  whole: string
  hands: string
}

const LINE = 1.4
/** A narrow face would lose its far cheek. */
const ROOM_TO_TURN: Partial<Record<FaceShape, number>> = { long: 0, heart: 0.5, oval: 0.5 }
const HIPS = LENGTH.thigh + LENGTH.shin

export function actor(slug: string, role: Role): Actor {
  const { spot, scale = 1.16, mirrored, tool } = role
  const look: Look = { ...lookOf(slug), tool, glances: true, ...role.look }
  const { size } = bodyOf(look)
  const pose = poseOf(look, role, scale * size)
  const arms: PartName[] = role.far ? ['armFar', 'forearmFar'] : []
  const detail: Detail = { line: LINE, over: arms }

  const holding = role.near ? [...arms, 'forearmNear' as const] : arms
  const closed = { ...detail, tool: tool ?? ('hoe' as const) }
  const hands = assemble(skeleton(look, 'front'), holding, name => part(look, name, 'front', closed), pose)
  const placed = (figure: string) => at(...spot, mirrored ? flip(figure) : figure, scale)
  return {
    whole: placed(person(look, 'front', pose, detail)),
    hands: placed(g(hands, { filter: tonedContour(1.2, 0.78, 6), transform: `scale(${size})` })),
  }
}

/** Everybody, then what they hold, then the hands around it. */
export const together = (actors: Actor[], thing: string) =>
  actors.map(({ whole }) => whole).join('') + thing + actors.map(({ hands }) => hands).join('')

/** `unit` is the size of one of the figure's units in the picture. */
function poseOf(look: Look, role: Role, unit: number): Pose {
  const { spot, mirrored, near, far, lean = 0, nod = 3, tilt = 0 } = role
  const { shoulder } = bodyOf(look)
  const rest = poseAt(clipsOf(look, 'front').idle, 0) as Pose
  const hips = moveOf(rest, 'hips')
  const bent = (((look.age === 'old' ? 6 : 0) + lean) * Math.PI) / 180

  function arm([x, y]: Pt, [jointX, jointY]: Pt) {
    const across = ((mirrored ? -1 : 1) * (x - spot[0])) / unit - (hips.x ?? 0)
    const down = (y - spot[1]) / unit + HIPS - (hips.y ?? 0)
    const [cos, sin] = [Math.cos(bent), Math.sin(bent)]
    const place: Pt = [across * cos + down * sin - jointX, down * cos - across * sin - jointY]
    return reach(place, LENGTH.arm, LENGTH.forearm, -1)
  }

  const gaze = role.gaze ?? ROOM_TO_TURN[look.face ?? 'round'] ?? 3.5
  const pose: Pose = { ...rest, torso: lean, head: nod, face: { x: gaze } }
  if (near) {
    const { upper, lower, stretch } = arm(near, [6 - shoulder, -49])
    pose.armNear = { turn: upper, stretch }
    pose.forearmNear = { turn: lower, stretch }
    pose.tool = tilt - upper - lower - lean
  }
  if (far) {
    const { upper, lower, stretch } = arm(far, [shoulder - 7, -50])
    pose.armFar = { turn: upper, stretch }
    pose.forearmFar = { turn: lower, stretch }
  }
  return pose
}
