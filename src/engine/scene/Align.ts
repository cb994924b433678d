/** Stretches its node over the parent, up to a margin at each of the four edges. */
import { Component } from './Component.ts'

export class Align extends Component {
  /** An edge without a margin is let go: the node keeps its size and follows the opposite edge, or stays where it is. */
  left?: number = 0
  top?: number = 0
  right?: number = 0
  bottom?: number = 0

  override onEnable() {
    this.align()
  }

  override lateUpdate() {
    this.align()
  }

  align() {
    const { node, left, top, right, bottom } = this
    const { parent } = node
    if (!parent) return
    node.setSize(between(left, right, parent.width) ?? node.width, between(bottom, top, parent.height) ?? node.height)
    const x = left ?? between(node.width, right, parent.width)
    const y = bottom ?? between(node.height, top, parent.height)
    node.setPosition(
      x === undefined ? node.x : x - parent.anchorX * parent.width + node.anchorX * node.width,
      y === undefined ? node.y : y - parent.anchorY * parent.height + node.anchorY * node.height,
    )
  }
}

/** What two lengths leave of a whole, if both are known. */
const between = (first: number | undefined, second: number | undefined, whole: number) =>
  first === undefined || second === undefined ? undefined : whole - first - second
