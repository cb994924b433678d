/** The children of one node in drawing order. They are sorted when somebody looks; for drawing, only the active ones. */
import type { Node } from './Node.ts'

const unranked = new Set<ChildList>()
let arrivals = 0

const backToFront = (a: Node, b: Node) => a.zIndex - b.zIndex || a.arrival - b.arrival

export class ChildList {
  private nodes: Node[] = []
  private isSorted = true
  /** Of a map's thousands, a hundred. Picked anew when one has come, gone or been switched. */
  private active?: Node[]

  static sortAll() {
    for (const list of unranked) list.rank()
    unranked.clear()
  }

  get sorted(): readonly Node[] {
    if (!this.isSorted && !isInOrder(this.nodes)) this.nodes = this.nodes.toSorted(backToFront)
    this.isSorted = true
    return this.nodes
  }

  add(node: Node) {
    node.arrival = ++arrivals
    this.nodes.push(node)
    this.activeChanged()
    this.orderChanged()
  }

  /** Leaves the old array as it is: callers remove children while they go through them. */
  remove(node: Node) {
    this.nodes = this.nodes.filter(other => other !== node)
    this.active = undefined
  }

  clear() {
    this.nodes = []
    this.active = undefined
  }

  orderChanged() {
    unranked.add(this)
    this.isSorted = false
  }

  activeChanged() {
    unranked.add(this)
    this.active = undefined
  }

  /** Pixi is told ranks, not `zIndex` itself: it rebuilds its batches only when the order has really changed. */
  private rank() {
    this.active ??= this.nodes.filter(node => node.active)
    const active = this.active.sort(backToFront)
    for (let rank = 0; rank < active.length; rank++) active[rank].display.zIndex = rank + 1
  }
}

function isInOrder(nodes: Node[]) {
  for (let index = 1; index < nodes.length; index++) if (backToFront(nodes[index - 1], nodes[index]) > 0) return false
  return true
}
