/**
 * A person as parts that hang on each other, seen from the front (looking to the lower right) or from behind
 * (looking to the upper right); mirror for the other two directions. About 200 units high, feet on (0, 0).
 */
import { ellipse, g } from '../kit/index.ts'
import { C } from '../palette.ts'
import { assemble, type Joint, moveOf, type PoseOf } from './assemble.ts'
import { load, straps } from './back.ts'
import { bodyOf } from './body.ts'
import { skirtPart, trunkPart } from './clothes.ts'
import { beardBody, type FaceState, face, faceSkin } from './face.ts'
import { hairCrown, hairLoose, hairRear } from './hair.ts'
import { hat } from './hats.ts'
import { forearm, LENGTH, shin, thigh, upperArm } from './limbs.ts'
import type { Look } from './look.ts'
import { poseAt } from './motion.ts'
import { clipsOf } from './motions/index.ts'
import type { PeopleClip } from './motions/keys.ts'
import type { PartName, View } from './parts.ts'
import { seat, table } from './seats.ts'
import { outlined } from './shade.ts'
import { type ToolName, tool } from './tools.ts'

export function skeleton(look: Look, view: View): Record<PartName, Joint<PartName>> {
  const { shoulder } = bodyOf(look)
  const near = view === 'front' ? -1 : 1
  const stoop = look.age === 'old' ? 6 : 0
  return {
    hips: { at: [0, -LENGTH.thigh - LENGTH.shin] },
    torso: { on: 'hips', at: [0, 0], turn: stoop },
    skirt: { on: 'torso', at: [0, 0] },
    load: { on: 'torso', at: view === 'front' ? [-20, -7] : [-4, 0] },
    head: { on: 'torso', at: [1, -57], turn: -stoop },
    face: { on: 'head', at: [0, 0] },
    hair: { on: 'head', at: [0, 0] },
    armNear: { on: 'torso', at: [near * (shoulder - 6), -49] },
    forearmNear: { on: 'armNear', at: [0, LENGTH.arm] },
    armFar: { on: 'torso', at: [-near * (shoulder - 7), -50] },
    forearmFar: { on: 'armFar', at: [0, LENGTH.arm] },
    legNear: { on: 'hips', at: [near * 10, 1] },
    shinNear: { on: 'legNear', at: [0, LENGTH.thigh] },
    legFar: { on: 'hips', at: [-near * 10, -1] },
    shinFar: { on: 'legFar', at: [0, LENGTH.thigh] },
    tool: { on: 'forearmNear', at: [0, LENGTH.forearm] },
    seat: { at: [0, 0] },
    table: { at: [0, 0] },
  }
}

const LEGS: PartName[] = ['legFar', 'shinFar', 'legNear', 'shinNear']
/** Drawing order, from the back to the front. */
const ORDER: Record<View, PartName[]> = {
  front: [
    'seat',
    'load',
    'hair',
    'armFar',
    'forearmFar',
    ...LEGS,
    'skirt',
    'torso',
    'armNear',
    'head',
    'face',
    'tool',
    'forearmNear',
    'table',
  ],
  back: ['tool', 'armFar', 'forearmFar', ...LEGS, 'skirt', 'torso', 'armNear', 'forearmNear', 'load', 'head', 'hair'],
}

/** From behind, a load is nearer than the head; only a kite is tied on under it. */
export function orderOf(look: Look, view: View): PartName[] {
  if (view === 'front' || look.back === 'kite') return ORDER[view]
  return [...ORDER.back.filter(name => name !== 'load'), 'load']
}

// ---- pictures ----------------------------------------------------------------------------------

export interface Detail {
  /** Width of the contour; thinner on large pictures. */
  line?: number
  face?: FaceState
  tool?: ToolName | 'none'
  /** To be drawn in front of all others: the far hand when both hands work. */
  over?: PartName[]
}

const headPicture = (look: Look, back: boolean) =>
  (back ? faceSkin({ ...look, face: 'round' }) + hairRear(look) : faceSkin(look) + beardBody(look) + hairCrown(look)) +
  hat(look, back)

/** One part as its own picture, its joint at (0, 0). Empty when there is nothing to draw. */
export function part(
  look: Look,
  name: PartName,
  view: View,
  { line = 4.4, face: state = 'still', tool: held }: Detail = {},
): string {
  const back = view === 'back'
  const { head } = bodyOf(look)
  const enlarged = (picture: string) => (picture && head !== 1 ? g(picture, { transform: `scale(${head})` }) : picture)
  switch (name) {
    case 'hips':
      return ''
    case 'torso':
      return outlined(trunkPart(look, back) + (back ? '' : straps(look)), line, { pad: 16 })
    case 'skirt':
      return outlined(skirtPart(look), line, { pad: 20 })
    case 'load':
      return outlined(load(look), line, { pad: 16 })
    case 'head':
      return enlarged(outlined(headPicture(look, back), line, { pad: 14 }))
    case 'face':
      return back ? '' : enlarged(face(look, state))
    case 'hair':
      return enlarged(
        outlined(hairLoose(look, back), line, { pad: 14, from: back && look.hair === 'long' ? -36 : undefined }),
      )
    case 'armNear':
    case 'armFar':
      return outlined(upperArm(look, name === 'armFar'), line)
    case 'forearmNear':
    case 'forearmFar':
      return outlined(forearm(look, name === 'forearmFar'), line, { from: 0 })
    case 'legNear':
    case 'legFar':
      return outlined(thigh(look, name === 'legFar'), line)
    case 'shinNear':
    case 'shinFar':
      return outlined(shin(look, name === 'shinFar', back), line, { from: 0 })
    case 'seat':
      return look.seat ? outlined(seat(look.seat), line, { pad: 16 }) : ''
    case 'table':
      return look.seat ? outlined(table(look.seat), line, { pad: 16 }) : ''
    case 'tool': {
      const thing = held ?? look.tool
      return thing && thing !== 'none' ? outlined(tool(thing), line, { pad: 16 }) : ''
    }
  }
}

// ---- poses -------------------------------------------------------------------------------------

export type Pose = PoseOf<PartName>

const turnOf = (pose: Pose, names: PartName[]) => names.reduce((sum, name) => sum + (moveOf(pose, name).turn ?? 0), 0)
/** The thing in the hand leans by that many degrees, however the arm is bent. */
export const leaning = (pose: Pose, lean = 0): Pose => ({
  ...pose,
  tool: lean - turnOf(pose, ['hips', 'torso', 'armNear', 'forearmNear']),
})
/** How somebody stands, or sits, when nothing happens. */
const restOf = (look: Look, view: View = 'front'): Pose => poseAt(clipsOf(look, view).idle, 0)

/** Half width of the shadow on the ground. */
export const SHADOW = 38
const groundShadow = ellipse(6, 0, SHADOW, SHADOW * 0.3, C.shadow, { opacity: 0.26 })

/** The whole person in one picture. */
export function person(look: Look, view: View = 'front', pose: Pose = restOf(look, view), detail: Detail = {}) {
  const over = detail.over ?? []
  const order = [...orderOf(look, view).filter(name => !over.includes(name)), ...over]
  const body = assemble(skeleton(look, view), order, name => part(look, name, view, detail), pose)
  return g(groundShadow + body, { transform: `scale(${bodyOf(look).size})` })
}

/** One moment (0..1) of something that people do. */
export function acting(look: Look, view: View, clip: PeopleClip, moment: number, line?: number) {
  const pose = poseAt(clip, moment)
  const over = view === 'front' ? clip.over : undefined
  return person(look, view, pose, { line, tool: clip.tool, over, face: pose.face?.show as FaceState | undefined })
}
