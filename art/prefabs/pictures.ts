/** How drawings become the pictures of prefabs. */
import { centred, type Picture } from '../baking/Picture.ts'
import { contour, g, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import { fill, track } from '../ui/marks.ts'

/** Players zoom into the map, but seldom far. */
const SCALE = 1.5

export const outlined = (drawing: string | string[], width = 2.6) =>
  g(drawing, { filter: contour(width, C.ink, 1, 30) })

/** A drawing that reaches this far from its (0, 0), which will lie on its node's position. */
export const drawn = (svg: string, reach = 130): Picture => ({
  svg,
  field: centred(2 * reach),
  scale: SCALE,
  trim: true,
})

/** A drawing about (0, 0) that can be made wider, and with `upright` also higher: only its middle stretches. */
export function stretchable(svg: string, [width, height]: [number, number], upright = false): Picture {
  const side = width / 2 - 2
  const top = upright ? height / 2 - 2 : 0
  return { svg, field: centred(width, height), scale: SCALE, cuts: [side, top, side, top] }
}

/** One colour, for areas of any size. Only its middle stretches, far from what compression does to its edges. */
export const plain = (colour: string) => stretchable(rect(-30, -30, 60, 60, colour), [40, 40], true)

/** Track and filling of a progress bar. */
export function barPictures(height: number, colour?: string): Record<string, Picture> {
  const inner = height - 10
  return {
    [`track-${height}`]: stretchable(track(-height / 2 - 3, -height / 2, height + 6, height), [height + 6, height]),
    [`fill-${height}`]: stretchable(fill(-inner / 2 - 3, -inner / 2, inner + 6, inner, colour), [inner + 6, inner]),
  }
}
