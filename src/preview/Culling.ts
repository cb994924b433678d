/** Keeps only those nodes active that reach into the view. */
import { Component, type Node, type Point, type Rect, TileMap } from '../engine/index.ts'

/** A node's rectangle is what it usually covers; smoke and arms reach further. */
const MARGIN = 40

interface Entry {
  node: Node
  left: number
  right: number
  bottom: number
  top: number
}

export class Culling extends Component {
  private readonly map = this.node.getComponent(TileMap)!
  private readonly still: Entry[] = []
  private readonly moving: Entry[] = []
  private checkedView?: Rect

  /** `origin` is the map pixel from which its parent counts. */
  addStill(node: Node, origin: Point = { x: 0, y: 0 }) {
    this.still.push(entryOf(node, origin.x + node.x, origin.y + node.y))
    this.checkedView = undefined
  }

  addMoving(node: Node) {
    this.moving.push(entryOf(node, 0, 0))
  }

  override lateUpdate() {
    const { view } = this.map
    for (const entry of this.moving) showInView(entry, view, view.x - entry.node.x, view.y - entry.node.y)
    if (view === this.checkedView) return
    this.checkedView = view
    for (const entry of this.still) showInView(entry, view, view.x, view.y)
  }
}

function entryOf(node: Node, x: number, y: number): Entry {
  const width = node.width * Math.abs(node.scaleX)
  const height = node.height * node.scaleY
  const left = x - node.anchorX * width
  const bottom = y - node.anchorY * height
  return {
    node,
    left: left - MARGIN,
    right: left + width + MARGIN,
    bottom: bottom - MARGIN,
    top: bottom + height + MARGIN,
  }
}

function showInView({ node, left, right, bottom, top }: Entry, { width, height }: Rect, x: number, y: number) {
  node.active = right > x && left < x + width && top > y && bottom < y + height
}
