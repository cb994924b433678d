/** Where a node stands as the guide counts: from the upper left corner of the screen. */
import { type Node, Screen } from '../../engine/index.ts'

export function screenPointOf(node: Node) {
  const { x, y } = node.toWorld({ x: 0, y: 0 })
  return { x, y: Screen.height - y }
}
