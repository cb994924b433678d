/** A picture of the screens. The compile step reads its measures, the baker draws it. */
import type { Edges } from '../../src/engine/formats/AtlasData.ts'

export interface Drawing {
  /** A function where drawing takes time: measures are asked for at every start. */
  svg: string | (() => string)
  /** Layout size in design pixels. */
  size: [width: number, height: number]
  /** Nine-slice borders; without them the picture is only scaled. With 0 at top and bottom it stretches only sideways. */
  cuts?: Edges
  /** What is painted outside the layout size: shadows, contours. */
  bleed?: Edges
  /** Pixels for each design pixel, where the usual number would make a picture too large. */
  scale?: number
}

export type Drawings = Record<string, Drawing>
