/** A prefab: a tree of nodes with their components. It is written as the scene is: y points up. */
import type { Keys } from './Keys.ts'

export interface PrefabData {
  /** The atlases that hold its pictures; sprites and particles name their frames. */
  atlases: string[]
  root: NodeData
}

export interface NodeData {
  name: string
  x?: number
  y?: number
  /** Without it, a node is as large as its picture. A label is as large as its text; a layout is at least this wide. */
  size?: [width: number, height: number]
  /** 0 to 1, from the lower left. Without it: the picture's anchor, or the middle. */
  anchor?: [x: number, y: number]
  scale?: number
  /** Degrees clockwise. */
  rotation?: number
  /** 0 to 255. */
  opacity?: number
  hidden?: true
  /** Distances that it keeps from the edges of its parent. */
  align?: Partial<Record<'left' | 'top' | 'right' | 'bottom', number>>
  /** Without a picture it waits for the game to give it one. */
  sprite?: { picture?: string }
  label?: LabelData
  /** `bar` names the child that grows to the right, up to the width that it has here. */
  progressBar?: { bar: string }
  button?: true
  layout?: LayoutData
  blocksTouches?: true
  animation?: ClipData
  particles?: { picture: string } & TrailData
  /** `loop` names an animation that plays from the start. */
  skeleton?: { path: string; loop?: string }
  /** Back to front. */
  children?: NodeData[]
}

interface LabelData {
  text: string
  look: LabelLook
}

export interface LabelLook {
  face: 'title' | 'heavy' | 'body'
  size: number
  color: string
  /** A line around the letters; half of its width shows. */
  edge?: [color: string, width: number]
  /** Of several lines; centred without it. The node's anchor places the text as a whole. */
  align?: 'left' | 'right'
  /** Longer lines are broken. */
  wrapAt?: number
  /** For countdowns: a text that changes often, and is made of few different characters. */
  ticking?: true
}

interface LayoutData {
  /** Lines the children up from left to right, this far apart. Without it they stay where they are. */
  gap?: number
  /** Room at the left and at the right. */
  padding?: number
}

export interface ClipData {
  seconds: number
  loop?: true
  /** By the path of a node below the animated one; "" is that node itself. */
  tracks: Record<string, Partial<Record<ClipProperty, Keys>>>
}

/** Keys replace the node's own value. */
export type ClipProperty = 'x' | 'y' | 'scale' | 'rotation' | 'opacity'

export interface TrailData {
  /** The way that the node travels from one particle to the next. */
  spacing: number
  /** How long a particle takes to shrink and fade. */
  seconds: number
  /** How far it drifts meanwhile, at most. */
  drift: number
}
