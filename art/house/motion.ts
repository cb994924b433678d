/**
 * Idle motion in a simple form: parts that the game draws over a still sprite and moves for ever.
 * A part's (0, 0) is its joint.
 */
import { at, g, n } from '../kit/index.ts'
import { sprite } from './sprite.ts'

export type Motion =
  /** Does not move, but lies over parts that do. */
  | { kind: 'still' }
  /** Round and round about the joint. */
  | { kind: 'turn'; seconds: number }
  /** To and fro about the joint. */
  | { kind: 'sway'; seconds: number; degrees: number }
  /** Up and down. */
  | { kind: 'bob'; seconds: number; pixels: number }
  /** Several copies that follow each other: they rise, grow and fade. */
  | { kind: 'rise'; seconds: number; pixels: number; copies: number }

/** Flat parts on a wall turn in the wall's plane: a, b, c, d of the matrix around them. */
export const PLANE = {
  screen: [1, 0, 0, 1],
  left: [0.82, 0.41, 0, 1],
  right: [0.82, -0.41, 0, 1],
  floor: [0.75, 0.375, -0.75, 0.375],
} as const

export interface Part {
  name: string
  svg: string
  motion: Motion
  plane?: keyof typeof PLANE
  /** Smoke and light have none. */
  contour?: boolean
}
/** Where the joint lies: pixels from the sprite's anchor. */
export interface PlacedPart extends Part {
  x: number
  y: number
  /** Pixels for each unit, for what is soft or mostly covered. */
  scale?: number
}

const TURN = 2 * Math.PI

export const REST = { x: 0, y: 0, rotation: 0, scale: 1, alpha: 1 }
export type PartPose = typeof REST

export const copiesOf = (motion: Motion) => (motion.kind === 'rise' ? motion.copies : 1)

/** One copy of a part at a moment of its motion, 0..1. */
export function poseOf(motion: Motion, moment: number): PartPose {
  const wave = Math.sin(moment * TURN)
  if (motion.kind === 'still') return REST
  if (motion.kind === 'turn') return { ...REST, rotation: moment * 360 }
  if (motion.kind === 'sway') return { ...REST, rotation: wave * motion.degrees }
  if (motion.kind === 'bob') return { ...REST, y: wave * motion.pixels }
  const [x, y] = [Math.sin(moment * 5) * 5, -moment * motion.pixels]
  return { ...REST, x, y, scale: 0.45 + moment * 0.75, alpha: 0.85 * (1 - moment) ** 0.7 }
}

function posed(svg: string, { x, y, rotation, scale, alpha }: PartPose) {
  const placed = at(x, y, svg, scale, rotation)
  return alpha < 1 ? g(placed, { opacity: alpha }) : placed
}

/** A part as it looks at a moment of its motion, 0..1. */
export function drawPart(part: PlacedPart, moment = 0) {
  const copies = copiesOf(part.motion)
  const poses = Array.from({ length: copies }, (_, i) =>
    posed(part.svg, poseOf(part.motion, (moment + i / copies) % 1)),
  )
  const [a, b, c, d] = PLANE[part.plane ?? 'screen']
  const flat = g(poses, { transform: `matrix(${a} ${b} ${c} ${d} ${n(part.x)} ${n(part.y)})` })
  return part.contour === false ? flat : sprite(flat)
}
