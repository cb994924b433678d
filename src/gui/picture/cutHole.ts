/** Cuts a hole into a view: nothing of it is drawn where the shape lies, and touches go through there. */
import type { View } from '../view/View.ts'
import { Graph } from './Graph.ts'

/** The shape must be on the screen; it is not drawn itself. Without a shape the hole closes. */
export function cutHole(view: View, shape?: Graph) {
  if (view.mask instanceof Graph) view.mask.isHole = false
  view.mask = null
  if (!shape) return
  shape.isHole = true
  view.setMask({ mask: shape, inverse: true })
}
