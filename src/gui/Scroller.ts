/** Moves content under a finger along one axis: drag, run out, spring back, snap to pages, mouse wheel. */
import { type FederatedPointerEvent, type FederatedWheelEvent, Ticker } from 'pixi.js'
import type { Axis } from './shared/layout.ts'
import type { View } from './View.ts'

/** A finger may tremble this far before a tap becomes a drag. */
const DRAG_START = 10
const FRICTION = 0.94
/** A finger that stops a list running faster than this (per picture) taps nothing. */
const FAST = 3
const SPRING = 0.2

export class Scroller {
  /** The list that has taken the current drag; lists around it stay still. */
  private static owner?: Scroller

  /** Distance from the start; between 0 and `end` at rest. */
  position = 0
  /** Size of one page if the content stops only at pages. */
  page = 0
  enabled = true

  private speed = 0
  private target?: number
  private pressed = false
  private dragged = false
  private caught = false
  private last = 0
  private start: [number, number] = [0, 0]

  constructor(
    private readonly view: View,
    private readonly axis: () => Axis,
    private readonly end: () => number,
    private readonly onMove: () => void,
  ) {
    view.on('pointerdown', this.press, this)
    view.on('globalpointermove', this.move, this)
    view.on('pointerup', this.release, this)
    view.on('pointerupoutside', this.release, this)
    view.on('wheel', this.wheel, this)

    // After a drag, or when it stops a running list, nothing below the finger counts as tapped.
    view.addEventListener(
      'pointertap',
      event => {
        if (this.dragged || this.caught) event.stopPropagation()
      },
      { capture: true },
    )
  }

  scrollTo(position: number, animated = false) {
    this.speed = 0
    const target = Math.min(Math.max(0, position), this.end())
    if (animated) this.glide(target)
    else {
      this.target = undefined
      this.position = target
      this.onMove()
    }
  }

  destroy() {
    Ticker.shared.remove(this.step, this)
  }

  private press(event: FederatedPointerEvent) {
    this.dragged = false
    this.caught = Math.abs(this.speed) > FAST
    if (!this.enabled || this.end() <= 0) return
    this.pressed = true
    this.speed = 0
    this.target = undefined
    this.start = this.pointOf(event)
    this.last = this.start[this.axis()]
    Ticker.shared.remove(this.step, this)
  }

  private move(event: FederatedPointerEvent) {
    if (!this.pressed) return
    const axis = this.axis()
    const point = this.pointOf(event)

    if (!this.dragged) {
      const along = Math.abs(point[axis] - this.start[axis])
      const across = Math.abs(point[1 - axis] - this.start[1 - axis])
      if (along < DRAG_START || along < across || Scroller.owner) return
      this.dragged = true
      Scroller.owner = this
    }

    const step = this.last - point[axis]
    const outside = this.position < 0 || this.position > this.end()
    this.position += outside ? step / 3 : step
    this.speed = this.speed * 0.4 + step * 0.6
    this.last = point[axis]
    this.onMove()
  }

  private release() {
    if (!this.pressed) return
    this.pressed = false
    if (Scroller.owner === this) Scroller.owner = undefined
    if (!this.dragged) return

    if (this.page) this.glide(Math.round((this.position + this.speed * 8) / this.page) * this.page)
    else Ticker.shared.add(this.step, this)
  }

  private wheel(event: FederatedWheelEvent) {
    if (this.end() <= 0) return
    event.stopPropagation()
    this.scrollTo(this.position + (event.deltaY || event.deltaX))
  }

  private glide(target: number) {
    this.target = Math.min(Math.max(0, target), this.end())
    Ticker.shared.remove(this.step, this)
    Ticker.shared.add(this.step, this)
  }

  private step(ticker: Ticker) {
    const frames = ticker.deltaTime
    const nearest = Math.min(Math.max(0, this.position), this.end())
    const target = this.target ?? (nearest === this.position ? undefined : nearest)

    if (target === undefined) {
      this.position += this.speed * frames
      this.speed *= FRICTION ** frames
    } else {
      this.speed = 0
      this.position += (target - this.position) * Math.min(1, SPRING * frames)
    }

    const arrived = target === undefined ? Math.abs(this.speed) < 0.2 : Math.abs(target - this.position) < 0.5
    if (arrived) {
      this.position = target ?? this.position
      this.target = undefined
      Ticker.shared.remove(this.step, this)
    }
    this.onMove()
  }

  private pointOf(event: FederatedPointerEvent): [number, number] {
    const { x, y } = event.getLocalPosition(this.view)
    return [x, y]
  }
}
