/** Legs that keep their feet on the ground: where a foot is during a step, and how two bones reach a place. */
import type { Pt } from '../kit/index.ts'

/** Screen direction of one unit of way: to the lower right, or (seen from behind) to the upper right. */
export const WAY: Record<'front' | 'back', Pt> = { front: [0.894, 0.447], back: [0.894, -0.447] }

const turnTowards = ([x, y]: Pt) => Math.atan2(-x, y)
const degrees = (radians: number) => Math.round((radians * 1800) / Math.PI) / 10

/**
 * Turns of two bones whose end is to reach a place (seen from the upper joint).
 * "bend" 1: the middle joint points forward, like a knee; -1: backward, like an elbow. Out of reach, both bones stretch.
 */
export function reach(place: Pt, first: number, second: number, bend = 1) {
  const distance = Math.hypot(...place)
  const straight = turnTowards(place)
  if (distance >= first + second) {
    return { upper: degrees(straight), lower: 0, stretch: Math.round((distance / (first + second)) * 1000) / 1000 }
  }
  const corner = Math.acos(
    Math.min(1, Math.max(-1, (first * first + distance * distance - second * second) / (2 * first * distance))),
  )
  const upper = straight - bend * corner
  const lower = turnTowards([place[0] + first * Math.sin(upper), place[1] - first * Math.cos(upper)])
  return { upper: degrees(upper), lower: degrees(lower - upper), stretch: 1 }
}

/**
 * One foot in a walk: how far ahead of the hip it is along the way, and how high it is lifted.
 * For the share "contact" of the round it stands still on the ground, that is: it moves back as fast as the body moves on.
 */
export function footAt(moment: number, travel: number, contact: number, lift: number) {
  const t = moment - Math.floor(moment)
  const half = (travel * contact) / 2
  if (t < contact) return { ahead: half - travel * t, up: 0 }
  const swing = (t - contact) / (1 - contact)
  const eased = swing * swing * (3 - 2 * swing)
  return { ahead: -half + 2 * half * eased, up: lift * Math.sin(Math.PI * swing) }
}
