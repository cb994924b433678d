/** The idle motion of a part as keys. They are read off `poseOf`, so the game shows what `drawPart` draws. */
import type { Keys } from '../../src/engine/formats/Keys.ts'
import type { BoneTrack, SlotTrack } from '../../src/engine/formats/SkeletonData.ts'
import { type Part, type PartPose, PLANE, poseOf, REST } from '../house/motion.ts'
import { rounded } from './Rigged.ts'
import { thinOut } from './thinOut.ts'

export interface Timing {
  /** Of the whole animation. */
  seconds: number
  /** How far this copy of the part is ahead, 0 to 1. */
  ahead: number
}

const SAMPLES = 24
/** A puff of smoke ends above and begins anew below within this time, which no frame falls into visibly. */
const INSTANT = 0.001
const TOLERANCE: PartPose = { x: 0.3, y: 0.15, rotation: 0.15, scale: 0.005, alpha: 0.02 }
/** All parts of a skeleton loop together: each may run this much faster or slower to fit. */
const LEEWAY = 0.13

/** The shortest time in which all parts make whole rounds. */
export function commonSeconds(parts: Part[]) {
  const periods = parts.flatMap(({ motion }) => (motion.kind === 'still' ? [] : [motion.seconds]))
  const longest = Math.max(1, ...periods)
  const fits = (seconds: number) =>
    periods.every(period => Math.abs(seconds / Math.round(seconds / period) / period - 1) <= LEEWAY)
  let rounds = 1
  while (!fits(longest * rounds)) rounds++
  return rounded(longest * rounds)
}

export function partTracks(part: Part, { seconds, ahead }: Timing): { bone: BoneTrack; slot?: SlotTrack } | undefined {
  const { motion } = part
  if (motion.kind === 'still') return undefined
  const samples = samplesOf(Math.round(seconds / motion.seconds), { seconds, ahead }).map(
    ([time, moment]) => [time, inPlane(poseOf(motion, moment), part)] as const,
  )
  const keys = (channel: keyof PartPose): Keys | undefined => {
    const all: Keys = samples.map(([time, pose]) => [time, rounded(pose[channel])])
    return all.every(([, value]) => value === REST[channel]) ? undefined : thinOut(all, TOLERANCE[channel])
  }
  const [scale, alpha] = [keys('scale'), keys('alpha')]
  const turning: Keys | undefined = motion.kind === 'turn' ? turns(seconds, motion.seconds) : keys('rotation')
  return {
    bone: { x: keys('x'), y: keys('y'), rotation: turning, scaleX: scale, scaleY: scale },
    slot: alpha && { alpha },
  }
}

const turns = (seconds: number, period: number): Keys => [
  [0, 0],
  [seconds, 360 * Math.round(seconds / period)],
]

/** Times with the part's moment. The first and last round reach over the ends where a copy is ahead. */
function samplesOf(rounds: number, { seconds, ahead }: Timing) {
  const period = seconds / rounds
  const samples: [seconds: number, moment: number][] = []
  for (let round = 0; round < rounds + Math.ceil(ahead); round++) {
    for (let step = 0; step <= SAMPLES; step++) {
      const time = (round + step / SAMPLES - ahead) * period - (step === SAMPLES ? INSTANT : 0)
      if (Math.abs(time - seconds / 2) < seconds / 2 + period / SAMPLES)
        samples.push([rounded(time, 3), step / SAMPLES])
    }
  }
  return samples
}

/** A bone is moved before it is laid into its plane, a part within it. */
function inPlane(pose: PartPose, { plane = 'screen' }: Part): PartPose {
  const [a, b, c, d] = PLANE[plane]
  return { ...pose, x: a * pose.x + c * pose.y, y: b * pose.x + d * pose.y }
}
