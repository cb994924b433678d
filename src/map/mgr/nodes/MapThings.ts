/** What the map needs to know of the things that are put on it, and what it notes on them. */
import type { Node, Point } from '../../../engine/index.ts'
import type { Size } from '../../mapDefine.ts'

export interface MapNode extends Node {
  /** Where its item stands in the quad tree. */
  old_pos?: Point
  /** Its place along the two axes of the map, for the depth sort. */
  tilepixelpos?: Point | null
}

/** A vehicle, a cloud or a bird. */
export interface NodeOwner {
  readonly node?: MapNode | null
}

/** A person or an animal. */
export interface MapMover extends NodeOwner {
  readonly tileX: number
  readonly tileY: number
  tilepixelpos?: Point | null
}

/** Its tile is the front one. */
export interface MapBuilding extends MapMover {
  readonly tileSize: Size
  readonly baseNode?: Node | null
}

/** Its node is its sign or its progress bar. */
export interface MapArea extends NodeOwner {
  readonly areaID: number
  readonly tileX: number
  readonly tileY: number
}
