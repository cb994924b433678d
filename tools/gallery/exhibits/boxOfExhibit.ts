/** What an exhibit covers in the world: its own rectangle, or that of its children, or some room around a point. */
import type { Exhibit } from './Exhibit.ts'

export function boxOfExhibit({ node }: Exhibit) {
  const box = node.width > 0 ? node.getOwnWorldBounds() : node.getWorldBounds()
  return box.width > 0 && box.height > 0 ? box : { x: box.x - 150, y: box.y - 150, width: 300, height: 300 }
}
