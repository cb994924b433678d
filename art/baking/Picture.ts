/** A drawing, and how it becomes pixels. */
import type { Edges } from '../../src/engine/formats/AtlasData.ts'

export interface Picture {
  svg: string
  /** The area to draw. */
  field: Field
  /** Pixels for each unit of the drawing. */
  scale: number
  /** How much larger than drawn its size counts in the game; for pictures that the game shows scaled down. */
  enlarge?: number
  /** Its pixels are stretched over a large area, where each fault of the compression shows: its sheet is kept finer. */
  stretched?: true
  /** Cuts off the empty border; the anchor keeps the picture in its place. For atlases only. */
  trim?: boolean
  cuts?: Edges
  bleed?: Edges
}

export type Field = readonly [x: number, y: number, width: number, height: number]

/** A field with (0, 0) in its middle. */
export const centred = (width: number, height = width): Field => [-width / 2, -height / 2, width, height]
