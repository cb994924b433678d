/**
 * A skeleton: pictures on bones, moved by keys. It is written as drawings are: y points down, turns are degrees
 * clockwise, and (0, 0) is the point that stands on the node's position.
 */
import type { Keys } from './Keys.ts'

export interface SkeletonData {
  /** The atlases that hold its pictures; slots name their frames. */
  atlases: string[]
  /** x, y, width, height of what it usually covers. */
  bounds: [number, number, number, number]
  /** Parents before their children. Nodes can be mounted on any bone. */
  bones: BoneData[]
  /** Back to front. */
  slots: SlotData[]
  animations: Record<string, SkeletonAnimation>
}

/** A bone's place is its parent's, moved by x and y, laid into `plane`, then turned, then scaled. */
export interface BoneData {
  name: string
  parent?: string
  x?: number
  y?: number
  rotation?: number
  scaleX?: number
  scaleY?: number
  /** a, b, c, d of a matrix: a wheel turns in the plane of its wall. */
  plane?: [number, number, number, number]
}

/** Shows one picture at a time, with the picture's anchor on the bone. */
export interface SlotData {
  name: string
  bone: string
  picture?: string
  /** 0 to 1. */
  alpha?: number
  /** 0xrrggbb, multiplied with the picture. */
  tint?: number
  /** Light: added to what lies behind. */
  additive?: true
}

export interface SkeletonAnimation {
  seconds: number
  /** The slots that are drawn, back to front; without it, all. A figure's back view is other slots than its front. */
  order?: string[]
  bones?: Record<string, BoneTrack>
  slots?: Record<string, SlotTrack>
  events?: [seconds: number, name: string, text?: string][]
  /** Ground that a walk covers in one round, in units: whoever moves the figure sets the speed by it. */
  travel?: number
}

/** x, y and rotation are added to the bone's own, scales are multiplied. */
export interface BoneTrack {
  x?: Keys
  y?: Keys
  rotation?: Keys
  scaleX?: Keys
  scaleY?: Keys
  /** Lengthens the bone's pictures along its y and moves its children, but does not distort them. */
  stretch?: Keys
}

/** Both replace the slot's own. An empty name shows no picture. */
export interface SlotTrack {
  alpha?: Keys
  picture?: [seconds: number, picture: string][]
}
