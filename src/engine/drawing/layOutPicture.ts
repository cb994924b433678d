/** How a picture, or a part of it, is spread over a node's rectangle. */
import type { PictureFrame } from '../assets/PictureFrame.ts'
import type { Rect } from '../geometry.ts'

/** The lines that divide one direction: two, or four where borders keep their size. */
export interface Lines {
  /** From the node's left or upper edge. */
  places: number[]
  /** 0 to 1 across the picture. */
  parts: number[]
}

export interface Grid {
  across: Lines
  down: Lines
}

const NONE = [0, 0, 0, 0] as const

export function layOutPicture(picture: PictureFrame, size: { width: number; height: number }, region?: Rect): Grid {
  const { width, height, cuts, bleed = NONE } = picture
  if (region) {
    return {
      across: { places: [0, size.width], parts: [region.x / width, (region.x + region.width) / width] },
      down: { places: [0, size.height], parts: [region.y / height, (region.y + region.height) / height] },
    }
  }
  return {
    across: linesOf(width, size.width, { bleed: [bleed[0], bleed[2]], cuts: cuts && [cuts[0], cuts[2]] }),
    down: linesOf(height, size.height, { bleed: [bleed[1], bleed[3]], cuts: cuts && [cuts[1], cuts[3]] }),
  }
}

function linesOf(natural: number, wanted: number, { bleed, cuts }: { bleed: number[]; cuts?: number[] }): Lines {
  if (!cuts || cuts[0] + cuts[1] === 0) {
    const stretch = wanted / (natural - bleed[0] - bleed[1])
    return { places: [-bleed[0] * stretch, wanted + bleed[1] * stretch], parts: [0, 1] }
  }
  // Borders that don't fit shrink, so that a nearly empty bar is still round.
  const fit = Math.min(1, wanted / (cuts[0] + cuts[1]))
  return {
    places: [-bleed[0] * fit, cuts[0] * fit, wanted - cuts[1] * fit, wanted + bleed[1] * fit],
    parts: [0, (bleed[0] + cuts[0]) / natural, 1 - (bleed[1] + cuts[1]) / natural, 1],
  }
}
