/**
 * A person as parts that hang on each other, seen from the front (looking to the lower right) or from behind
 * (looking to the upper right); mirror for the other two directions. About 200 units high, feet on (0, 0).
 */
import { ellipse, g, tonedContour } from '../kit/index.ts'
import { C } from '../palette.ts'
import { assemble, type Joint, moveOf, type PoseOf } from './assemble.ts'
import { load, straps } from './back.ts'
import { bodyOf } from './body.ts'
import { skirtPart, trunkPart } from './clothes.ts'
import { beardBody, castOnFace, type FaceState, face, faceSkin } from './face.ts'
import type { Grip } from './fine/hands.ts'
import { hairCrown, hairLoose, hairRear } from './hair.ts'
import { hat } from './hats.ts'
import { forearm, LENGTH, shin, thigh, upperArm } from './limbs.ts'
import type { Look } from './look.ts'
import { poseAt } from './motion.ts'
import { clipsOf } from './motions/index.ts'
import { headFromBehind } from './nape.ts'
import type { PartName, View } from './parts.ts'
import { seat, table } from './seats.ts'
import { outlined as outline } from './shade.ts'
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
    /** It stands before those who sit: from behind, further up. */
    table: { at: view === 'front' ? [0, 0] : [10, -16] },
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
  back: [
    'table',
    'tool',
    'armFar',
    'forearmFar',
    ...LEGS,
    'seat',
    'skirt',
    'torso',
    'armNear',
    'forearmNear',
    'load',
    'head',
    'hair',
  ],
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

function headPicture(look: Look, back: boolean) {
  if (back) return headFromBehind(look) + hairRear(look) + hat(look, back)
  const worn = hairCrown(look) + hat(look, back)
  return faceSkin(look) + (look.fine ? castOnFace(look, worn) : '') + beardBody(look) + worn
}

/** The near hand closes around its tool, the far one around what both hold. */
function gripOf(look: Look, name: PartName, { tool: held = look.tool ?? 'none', over = [] }: Detail): Grip {
  const holds = name === 'forearmNear' ? held !== 'none' : over.includes(name)
  return holds ? 'fist' : 'open'
}

/** One part as its own picture, its joint at (0, 0). Empty when there is nothing to draw. */
export function part(look: Look, name: PartName, view: View, detail: Detail = {}): string {
  const { line = 4.4, face: state = 'still', tool: held = look.tool } = detail
  const back = view === 'back'
  const outlined = (shape: string, cut = {}) => outline(shape, line, { ...cut, toned: look.fine })
  const { head } = bodyOf(look)
  const enlarged = (picture: string) => (picture && head !== 1 ? g(picture, { transform: `scale(${head})` }) : picture)
  switch (name) {
    case 'hips':
      return ''
    case 'torso':
      return outlined(trunkPart(look, back) + (back ? '' : straps(look)), { pad: 16 })
    case 'skirt':
      return outlined(skirtPart(look), { pad: 20 })
    case 'load':
      return outlined(load(look), { pad: 16 })
    case 'head':
      return enlarged(outlined(headPicture(look, back), { pad: 14 }))
    case 'face':
      return back ? '' : enlarged(face(look, state))
    case 'hair':
      return enlarged(outlined(hairLoose(look, back), { pad: 14, from: back && look.hair === 'long' ? -6 : undefined }))
    case 'armNear':
    case 'armFar':
      return outlined(upperArm(look, name === 'armFar'))
    case 'forearmNear':
    case 'forearmFar':
      return outlined(forearm(look, name === 'forearmFar', gripOf(look, name, detail)), { from: 0 })
    case 'legNear':
    case 'legFar':
      return outlined(thigh(look, name === 'legFar'))
    case 'shinNear':
    case 'shinFar':
      return outlined(shin(look, name === 'shinFar', back), { from: 0 })
    case 'seat':
      return look.seat ? outlined(seat(look.seat), { pad: 16 }) : ''
    case 'table':
      return look.seat ? outlined(table(look.seat), { pad: 16 }) : ''
    case 'tool':
      return held && held !== 'none' ? outlined(tool(held), { pad: 16 }) : ''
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

/** Who is seen from near has thin lines within, and one more around the whole. */
const AROUND_ALL = 1.2
/** Half width of the shadow on the ground. */
export const SHADOW = 38
const groundShadow = ellipse(6, 0, SHADOW, SHADOW * 0.3, C.shadow, { opacity: 0.26 })

/** The whole person in one picture. */
export function person(look: Look, view: View = 'front', pose: Pose = restOf(look, view), detail: Detail = {}) {
  const over = detail.over ?? []
  const order = [...orderOf(look, view).filter(name => !over.includes(name)), ...over]
  const body = assemble(skeleton(look, view), order, name => part(look, name, view, detail), pose)
  const whole = look.fine ? g(body, { filter: tonedContour(AROUND_ALL, 0.78, 6) }) : body
  return g(groundShadow + whole, { transform: `scale(${bodyOf(look).size})` })
}
