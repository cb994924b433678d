/** Keeps the touches within its node from everything that lies below. */
import { Component } from '../scene/Component.ts'

/** A node is hit only if somebody listens. */
function swallow() {}

export class TouchBlocker extends Component {
  override onEnable() {
    this.node.on('touchStart', swallow)
    this.node.on('wheel', swallow)
  }

  override onDisable() {
    this.node.off('touchStart', swallow)
    this.node.off('wheel', swallow)
  }
}
