/** A quad tree of rectangles, y upwards. Our own: libraries store an item in several nodes and can't remove by owner. */
import type { Rect } from '../engine/geometry.ts'
import { rectsIntersect } from '../engine/geometry.ts'

/** Items are told apart by the object that they stand for. */
export interface QuadtreeItem<Thing = object> extends Rect {
  userdata: { object: Thing; type: string }
}

export class Quadtree<Thing = object> {
  /** The items that fit into no single quadrant; at the deepest level, all. */
  objects: QuadtreeItem<Thing>[] = []
  /** None, or upper right, upper left, lower left, lower right. */
  nodes: Quadtree<Thing>[] = []

  constructor(
    readonly bounds: Rect,
    readonly max_levels = 4,
    readonly level = 0,
  ) {}

  /** Give it a size: without width or height, an item on a middle line is in no quadrant and is not stored. */
  insert(item: QuadtreeItem<Thing>) {
    const quadrants = this.getIndex(item)
    if (quadrants.length === 1 && this.level < this.max_levels) {
      if (this.nodes.length === 0) this.split()
      this.nodes[quadrants[0]].insert(item)
    } else if (quadrants.length > 0) this.objects.push(item)
  }

  /** Looks where the rectangle leads: remove an item before it moves. */
  remove(item: QuadtreeItem<Thing>) {
    const quadrants = this.getIndex(item)
    if (quadrants.length === 1 && this.nodes.length > 0) {
      this.nodes[quadrants[0]].remove(item)
      return
    }
    const index = this.objects.findIndex(stored => stored.userdata.object === item.userdata.object)
    if (index >= 0) this.objects.splice(index, 1)
  }

  /** The items that intersect the rectangle, each once. */
  retrieve(rect: Rect) {
    const found: QuadtreeItem<Thing>[] = []
    this.collect(rect, found)
    return found
  }

  clear() {
    for (const node of this.nodes) node.clear()
    this.objects = []
    this.nodes = []
  }

  /** The quadrants that the rectangle reaches into. */
  getIndex({ x, y, width, height }: Rect) {
    const midX = this.bounds.x + this.bounds.width / 2
    const midY = this.bounds.y + this.bounds.height / 2
    const left = x < midX
    const right = x + width > midX
    const below = y < midY
    const above = y + height > midY
    const quadrants: number[] = []
    if (above && right) quadrants.push(0)
    if (above && left) quadrants.push(1)
    if (below && left) quadrants.push(2)
    if (below && right) quadrants.push(3)
    return quadrants
  }

  private split() {
    const { x, y } = this.bounds
    const width = this.bounds.width / 2
    const height = this.bounds.height / 2
    const child = (x: number, y: number) =>
      new Quadtree<Thing>({ x, y, width, height }, this.max_levels, this.level + 1)
    this.nodes = [child(x + width, y + height), child(x, y + height), child(x, y), child(x + width, y)]
  }

  private collect(rect: Rect, found: QuadtreeItem<Thing>[]) {
    for (const item of this.objects) if (rectsIntersect(item, rect)) found.push(item)
    if (this.nodes.length > 0) for (const quadrant of this.getIndex(rect)) this.nodes[quadrant].collect(rect, found)
  }
}
