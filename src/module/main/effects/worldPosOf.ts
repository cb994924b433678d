/** The middle of a view, or a point beside it, as a point of the world. */
import type { Point } from '../../../engine/index.ts'
import { arrangeNow, type View } from '../../../gui/index.ts'

export function worldPosOf(view: View, offset: Point = { x: 0, y: 0 }) {
  arrangeNow()
  return view.node.toWorld(offset)
}
