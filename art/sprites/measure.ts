/** The area that a drawing covers, from its shapes: far quicker than drawing it on a field that is large enough for all. */
import { Resvg } from '@resvg/resvg-js'
import type { Field } from '../baking/Picture.ts'
import { doc } from '../kit/index.ts'

/** Contours and blur lie outside the shapes: `margin` makes room for them. */
export function measure(svg: string, margin = 0): Field {
  const box = new Resvg(doc(0, 0, 1, 1, svg), { font: { loadSystemFonts: false } }).getBBox()
  if (!box) throw new Error('an empty drawing has no size')
  const [left, top] = [Math.floor(box.x - margin), Math.floor(box.y - margin)]
  return [left, top, Math.ceil(box.x + box.width + margin) - left, Math.ceil(box.y + box.height + margin) - top]
}
