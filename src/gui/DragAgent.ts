/** One shared picture that follows the finger from where a drag began to where it ends. */
import type { FederatedPointerEvent, Point } from 'pixi.js'
import { Loader } from './Picture.ts'
import type { Root } from './Root.ts'
import type { View } from './View.ts'

export interface Drop<Value> {
  value: Value
  /** Place on the screen, in design pixels. */
  point: Point
  isOver(view: View): boolean
}

/**
 * Holds one drag at a time: `begin` shows the picture and listens on the root, `end` undoes both
 * and reports the drop.
 */
export class DragAgent<Value = unknown> {
  private readonly picture = new Loader()
  /**
   * Undefined means that nothing is being dragged, so it cannot serve as a value.
   */
  private value?: Value
  private onDrop?: (drop: Drop<Value>) => void
  onMove?: (point: Point) => void

  constructor(private readonly root: Root) {
    // Otherwise the picture, being right under the finger, would catch touches meant for what lies
    // below.
    this.picture.touch = false
  }

  get dragging() {
    return this.value !== undefined
  }

  /** Call it in a pointerdown; the drag ends when that finger is lifted. */
  begin(event: FederatedPointerEvent, picture: string, value: Value, onDrop: (drop: Drop<Value>) => void, size = 110) {
    this.value = value
    this.onDrop = onDrop
    this.picture.width = this.picture.height = size
    this.picture.src = picture
    this.root.addChild(this.picture)

    // Places the picture before the first movement; `onMove` hears of this too.
    this.move(event)
    this.root.on('globalpointermove', this.move, this)
    this.root.on('pointerup', this.end, this)
    this.root.on('pointerupoutside', this.end, this)
  }

  private move(event: FederatedPointerEvent) {
    const point = event.getLocalPosition(this.root)
    // The picture's middle follows the finger: at size 110 and x 300 its left edge is at 245.
    this.picture.x = point.x - this.picture.width / 2
    this.picture.y = point.y - this.picture.height / 2
    this.onMove?.(point)
  }

  private end(event: FederatedPointerEvent) {
    const { value, onDrop } = this
    this.root
      .off('globalpointermove', this.move, this)
      .off('pointerup', this.end, this)
      .off('pointerupoutside', this.end, this)
    this.root.removeChild(this.picture)
    // Cleared before `onDrop` runs, so the callback finds `dragging` false and may begin a new
    // drag.
    this.value = undefined

    const isOver = (view: View) => {
      // Measured in the view's own coordinates, so its place and scale are accounted for; the
      // edges count as inside.
      const { x, y } = event.getLocalPosition(view)
      return x >= 0 && y >= 0 && x <= view.width && y <= view.height
    }
    if (value !== undefined) onDrop?.({ value, point: event.getLocalPosition(this.root), isOver })
  }
}
