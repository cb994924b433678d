/** The middle of a view on the screen, or within another view. */
import type { View } from './View.ts'

export function centreOf(view: View, space?: View) {
  const { x, y, width, height } = view.rectIn(space)
  return { x: x + width / 2, y: y + height / 2 }
}
