/** The children of one node in drawing order. They are sorted when somebody looks, at most once a frame otherwise. */
import type { Node } from './Node.ts'

const unsorted = new Set<ChildList>()
let arrivals = 0

const backToFront = (a: Node, b: Node) => a.zIndex - b.zIndex || a.arrival - b.arrival

export class ChildList {
  private nodes: Node[] = []
  private isSorted = true

  static sortAll() {
    for (const list of unsorted) list.sort()
  }

  get sorted(): readonly Node[] {
    if (!this.isSorted) this.sort()
    return this.nodes
  }

  add(node: Node) {
    node.arrival = ++arrivals
    this.nodes.push(node)
    this.orderChanged()
  }

  /** Leaves the old array as it is: callers remove children while they go through them. */
  remove(node: Node) {
    this.nodes = this.nodes.filter(other => other !== node)
  }

  clear() {
    this.nodes = []
  }

  orderChanged() {
    if (this.isSorted) unsorted.add(this)
    this.isSorted = false
  }

  /** Pixi is told ranks, not `zIndex` itself: it rebuilds its batches only when the order has really changed. */
  private sort() {
    this.isSorted = true
    unsorted.delete(this)
    if (!isInOrder(this.nodes)) this.nodes = this.nodes.toSorted(backToFront)
    for (let rank = 0; rank < this.nodes.length; rank++) this.nodes[rank].display.zIndex = rank + 1
  }
}

function isInOrder(nodes: Node[]) {
  for (let index = 1; index < nodes.length; index++) if (backToFront(nodes[index - 1], nodes[index]) > 0) return false
  return true
}
