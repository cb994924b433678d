/** The whole stage as a table on which things lie; it is moved by dragging and enlarged with the wheel. */
import { Node, type Point, type Rect, Scene, Screen } from '../../src/engine/index.ts'

export class Table {
  readonly node = Scene.addChild(new Node('table'))
  readonly top = this.node.addChild(new Node('top'))

  constructor() {
    this.node.setAnchor(0, 0)
    this.node.setSize(1e5, 1e5)
    this.node.on('touchMove', ({ delta }) => this.top.setPosition(this.top.x + delta.x, this.top.y + delta.y))
    this.node.on('wheel', ({ point, delta }) => this.zoom(0.998 ** delta, point))
  }

  /** Brings a rectangle of the untouched table to the middle, as large as it fits. */
  frame({ x, y, width, height }: Rect) {
    const scale = Math.min(3, (0.9 * Screen.width) / width, (0.9 * Screen.height) / height)
    this.top.setScale(scale)
    this.top.setPosition(Screen.width / 2 - (x + width / 2) * scale, Screen.height / 2 - (y + height / 2) * scale)
  }

  private zoom(factor: number, { x, y }: Point) {
    this.top.setScale(this.top.scaleX * factor)
    this.top.setPosition(x + (this.top.x - x) * factor, y + (this.top.y - y) * factor)
  }
}
