/** Makes its node as wide as what it shows: a row of things, or a bubble around its text. */
import { Component } from '../scene/Component.ts'
import type { Node } from '../scene/Node.ts'

export class Layout extends Component {
  /** Lines the children up, this far apart. Without it they stay where they are, and the widest counts. */
  gap?: number
  /** Room at the left and at the right. */
  padding = 0
  minWidth = 0

  override lateUpdate() {
    this.arrange()
  }

  /** Runs by itself before every drawing; call it to read the new places at once. */
  arrange() {
    const shown = this.node.children.filter(child => child.active && child.isValid)
    for (const child of shown) child.getComponent(Layout)?.arrange()
    const { gap, node } = this
    const widths = shown.map(child => child.width)
    const content = gap === undefined ? Math.max(0, ...widths) : widths.reduce((sum, width) => sum + gap + width, -gap)
    node.width = Math.max(this.minWidth, content + 2 * this.padding)
    if (gap !== undefined) lineUp(shown, (0.5 - node.anchorX) * node.width - content / 2, gap)
  }
}

function lineUp(nodes: Node[], start: number, gap: number) {
  let left = start
  for (const node of nodes) {
    node.x = left + node.anchorX * node.width
    left += node.width + gap
  }
}
