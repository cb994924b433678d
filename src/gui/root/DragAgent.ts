/** One shared picture that follows the finger from where a drag began to where it ends. */
import type { FederatedPointerEvent, PointData } from 'pixi.js'
import { Loader } from '../picture/Loader.ts'
import type { View } from '../view/View.ts'
import { Root } from './Root.ts'

interface Drag<Value> {
  value: Value
  /** Address or path. */
  picture: string
  size?: number
  /** The picture's `label`. */
  name?: string
  onMove?(finger: Finger<Value>): void
  onEnd?(finger: Finger<Value>): void
}

interface Finger<Value> {
  value: Value
  /** On the screen. */
  point: PointData
  isOver(view: View): boolean
}

class SharedDrag {
  private running?: { drag: Drag<unknown>; pointer: number; view: Loader }

  get isDragging() {
    return !!this.running
  }

  /** Call it in `onDragStart` or `onPress`; the drag ends when that finger is lifted. */
  begin<Value>(event: FederatedPointerEvent, drag: Drag<Value>) {
    this.cancel()
    const { picture: url, size = 110, name: label = '' } = drag
    const view = Object.assign(new Loader(), { url, label, width: size, height: size, touchable: false })
    view.zIndex = Number.MAX_SAFE_INTEGER
    view.setPivot(0.5, 0.5, true)
    this.running = { drag, pointer: event.pointerId, view: Root.instance.addChild(view) }
    this.listen('on')
    this.move(event)
  }

  /** Takes the picture away, without `onEnd`. */
  cancel() {
    this.running?.view.destroy()
    this.running = undefined
    this.listen('off')
  }

  private listen(verb: 'on' | 'off') {
    Root.instance[verb]('globalpointermove', this.move, this)
    Root.instance[verb]('pointerupcapture', this.end, this)
    Root.instance[verb]('pointerupoutside', this.end, this)
  }

  private move(event: FederatedPointerEvent) {
    if (event.pointerId !== this.running?.pointer) return
    const { view, drag } = this.running
    view.x = event.global.x
    view.y = event.global.y
    drag.onMove?.(fingerOf(event, drag.value))
  }

  private end(event: FederatedPointerEvent) {
    if (event.pointerId !== this.running?.pointer) return
    const { drag } = this.running
    this.cancel()
    drag.onEnd?.(fingerOf(event, drag.value))
  }
}

function fingerOf<Value>({ global: { x, y } }: FederatedPointerEvent, value: Value): Finger<Value> {
  return { value, point: { x, y }, isOver: view => view.shown && view.covers(view.toLocal({ x, y })) }
}

export const DragAgent = new SharedDrag()
