/** Keeps nodes that are needed again and again, outside the scene. */
import type { Node } from './Node.ts'

export class NodePool<Kind extends Node = Node> {
  private idle: Kind[] = []

  get size() {
    this.idle = this.idle.filter(node => node.isValid)
    return this.idle.length
  }

  /** Takes the node from its parent. */
  put(node: Kind) {
    node.removeFromParent()
    if (!this.idle.includes(node)) this.idle.push(node)
  }

  get() {
    return this.size > 0 ? this.idle.pop() : undefined
  }

  clear() {
    for (const node of this.idle.splice(0)) node.destroy()
  }
}
