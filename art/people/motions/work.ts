/**
 * Work: written as the way of the hand and the lean of the tool; the arms follow.
 * Places are seen from between the hips; the near shoulder is at (-21, -49), an arm is 38 long.
 */
import type { Pt } from '../../kit/index.ts'
import { LENGTH } from '../limbs.ts'
import { type Keys, type Track, valueAt } from '../motion.ts'
import type { View } from '../parts.ts'
import { reach } from '../steps.ts'
import type { ToolName } from '../tools.ts'
import { computed, type PeopleClip, still, type Tracks } from './keys.ts'
import { BLINK } from './stand.ts'

interface Plan {
  seconds: number
  tool?: ToolName | 'none'
  /** Way of the near hand, and the tool's own angle: 0 upright, 90 pointing forward, 180 down. */
  x: Keys
  y: Keys
  lean: Keys
  torso: Keys
  sink?: Keys
  /** The far hand holds the tool too, that far up the handle; or it goes its own way beside the near one. */
  second?: number
  beside?: Pt
  /** The near arm goes up beside the head, and not before the face. */
  aside?: true
  face?: Track['show']
}

/** Feet apart, knees soft, so that the weight can go into the stroke. */
const PLANTED: Tracks = {
  legNear: { turn: still(10) },
  shinNear: { turn: still(10) },
  legFar: { turn: still(-30) },
  shinFar: { turn: still(22) },
}

const at = (keys: Keys, moment: number) => valueAt(keys, moment, 'smooth')

/** Where the near hand is. From behind, the near shoulder is on the other side. */
function nearHand(view: View, { x, y, aside }: Plan, moment: number): Pt {
  const across = at(x, moment)
  if (view === 'front') return [across, at(y, moment)]
  return [aside ? -across : across + 20, at(y, moment)]
}

/** Where the far hand is, if it works too. */
function farHand(view: View, plan: Plan, moment: number): Pt | undefined {
  const [x, y] = nearHand(view, plan, moment)
  if (plan.beside) return [x + plan.beside[0], y + plan.beside[1]]
  if (plan.second === undefined) return undefined
  const angle = ((at(plan.lean, moment) - at(plan.torso, moment)) * Math.PI) / 180
  return [x + plan.second * Math.sin(angle), y - plan.second * Math.cos(angle)]
}

type Bones = ReturnType<typeof reach>
const IDLE_ARM: Bones = { upper: -30, lower: -60, stretch: 1 }
const atMost = (degrees: number, limit: number) => (degrees > limit ? degrees - 360 : degrees)
function armTo(hand: Pt | undefined, shoulder: Pt, bend = -1): Bones {
  if (!hand) return IDLE_ARM
  const bones = reach([hand[0] - shoulder[0], hand[1] - shoulder[1]], LENGTH.arm, LENGTH.forearm, bend)
  // Counted the other way round, they would whirl between two keys as the hand passes the head.
  const limit = bend > 0 ? 180 : 90
  return { ...bones, upper: atMost(bones.upper, limit), lower: atMost(bones.lower, limit) }
}

function limb(bones: (moment: number) => Bones): [upper: Track, lower: Track] {
  const stretch = computed(moment => bones(moment).stretch)
  return [
    { turn: computed(moment => bones(moment).upper), stretch },
    { turn: computed(moment => bones(moment).lower), stretch },
  ]
}

function work(view: View, plan: Plan): PeopleClip {
  const side = view === 'front' ? -1 : 1
  const bend = plan.aside ? -side : -1
  const near = (moment: number) => armTo(nearHand(view, plan, moment), [side * 21, -49], bend)
  const far = (moment: number) => armTo(farHand(view, plan, moment), [-side * 20, -50])
  const [armNear, forearmNear] = limb(near)
  const [armFar, forearmFar] = limb(far)
  const turned = (moment: number) => at(plan.torso, moment) + near(moment).upper + near(moment).lower
  return {
    seconds: plan.seconds,
    ease: 'linear',
    tool: plan.tool,
    over: farHand(view, plan, 0) && ['armFar', 'forearmFar'],
    tracks: {
      ...PLANTED,
      hips: { y: computed(moment => 3 + (plan.sink ? at(plan.sink, moment) : 0)) },
      torso: { turn: computed(moment => at(plan.torso, moment)) },
      head: { turn: computed(moment => -0.5 * at(plan.torso, moment - 0.04)) },
      armNear,
      forearmNear,
      armFar,
      forearmFar,
      tool: { turn: computed(moment => at(plan.lean, moment) - turned(moment)) },
      face: { show: plan.face ?? BLINK },
    },
  }
}

const EFFORT: Track['show'] = [
  [0, 'still'],
  [0.54, 'blink'],
  [0.72, 'still'],
]

// biome-ignore format: one track a line
const PLANS = {
  hoe: {
    seconds: 1.4, tool: 'hoe', second: 26, face: EFFORT,
    x: [[0, 4], [0.4, 0], [0.55, 10], [0.7, 8]],
    y: [[0, -36], [0.4, -66], [0.55, -26], [0.7, -27]],
    lean: [[0, 78], [0.4, -14], [0.55, 138], [0.7, 130]],
    torso: [[0, 6], [0.4, -7], [0.55, 17], [0.7, 15]],
    sink: [[0, 0], [0.4, -2], [0.55, 4], [0.7, 4]],
  },
  hammer: {
    seconds: 0.9, tool: 'hammer', face: EFFORT,
    x: [[0, 8], [0.42, -14], [0.56, 14], [0.7, 12]],
    y: [[0, -44], [0.42, -84], [0.56, -34], [0.7, -38]],
    lean: [[0, 50], [0.42, -34], [0.56, 96], [0.7, 84]],
    torso: [[0, 4], [0.42, -5], [0.56, 11], [0.7, 8]],
  },
  stir: {
    seconds: 1.5, tool: 'ladle',
    x: [[0, 2], [0.25, 12], [0.5, 20], [0.75, 10]],
    y: [[0, -40], [0.25, -35], [0.5, -40], [0.75, -45]],
    lean: [[0, 190], [0.25, 180], [0.5, 168], [0.75, 180]],
    torso: [[0, 5], [0.5, 9]],
  },
  knead: {
    seconds: 0.9, tool: 'none', beside: [22, -1],
    x: [[0, 0], [0.5, 11]],
    y: [[0, -34], [0.5, -27]],
    lean: [[0, 0]],
    torso: [[0, 2], [0.5, 14]],
    sink: [[0, 0], [0.5, 2]],
  },
  water: {
    seconds: 2.2, tool: 'watering',
    x: [[0, 8], [0.5, 14]],
    y: [[0, -38], [0.5, -42]],
    lean: [[0, 8], [0.2, 42], [0.7, 46], [0.9, 10]],
    torso: [[0, 3], [0.5, 8]],
  },
  pick: {
    seconds: 2.2, tool: 'peach', aside: true,
    x: [[0, -38], [0.3, -56], [0.5, -55], [0.62, -48], [0.84, -16]],
    y: [[0, -42], [0.3, -79], [0.5, -77], [0.62, -58], [0.84, -22]],
    lean: [[0, -12], [0.4, -18], [0.8, 24]],
    torso: [[0, 2], [0.4, -6], [0.84, 9]],
    sink: [[0, 1], [0.4, -4], [0.84, 3]],
  },
  sweep: {
    seconds: 1.2, tool: 'broom', second: 24,
    x: [[0, -2], [0.5, 12]],
    y: [[0, -36], [0.5, -32]],
    lean: [[0, 186], [0.5, 142]],
    torso: [[0, 4], [0.5, 11]],
  },
} satisfies Record<string, Plan>

export type WorkName = keyof typeof PLANS
const WORK = Object.keys(PLANS) as WorkName[]
export const workClips = (view: View) =>
  Object.fromEntries(WORK.map(name => [name, work(view, PLANS[name])])) as Record<WorkName, PeopleClip>
