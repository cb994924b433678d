/** A picture ready to be drawn: a file of its own or a frame of an atlas. Sizes are in units, not in pixels. */
import type { Texture } from 'pixi.js'
import type { Edges } from '../formats/AtlasData.ts'

export interface PictureFrame {
  readonly texture: Texture
  readonly width: number
  readonly height: number
  /** Where the drawing's (0, 0) lies: 0 to 1, from the upper left. */
  readonly anchor: readonly [x: number, y: number]
  readonly cuts?: Edges
  readonly bleed?: Edges
}
