/** The part of a view that takes touches. A touch goes to the topmost view that takes it, then to its parents. */
import type { PointData } from 'pixi.js'
import { LayoutContainer } from './LayoutContainer.ts'
import { Touches, type TouchHandler } from './Touches.ts'

export class TouchContainer extends LayoutContainer {
  /** Takes touches on its whole area, also where nothing is drawn. */
  opaque = false
  /** Takes touches on the whole screen, wherever nothing lies over it: for what closes an open panel. */
  coversScreen = false
  #touches?: Touches

  constructor() {
    super()
    this.eventMode = 'static'
  }

  /** When off, neither it nor its children receive anything, and what lies below gets the touch. */
  get touchable() {
    return this.eventMode !== 'none'
  }
  set touchable(touchable) {
    this.eventMode = touchable ? 'static' : 'none'
  }

  /** `event.stopPropagation()` keeps the tap from the views around it. */
  set onTap(handler: TouchHandler | undefined) {
    this.#handlers.tap = handler
  }
  set onPress(handler: TouchHandler | undefined) {
    this.#handlers.press = handler
  }
  /** The finger that pressed it is lifted, wherever it is by now. */
  set onRelease(handler: TouchHandler | undefined) {
    this.#handlers.release = handler
  }
  /** Also when a finger slides in from elsewhere. */
  set onRollOver(handler: TouchHandler | undefined) {
    this.#handlers.rollOver = handler
  }
  set onRollOut(handler: TouchHandler | undefined) {
    this.#handlers.rollOut = handler
  }
  /** The finger that pressed it moves off in a direction in which no list around it scrolls. The view stays. */
  set onDragStart(handler: TouchHandler | undefined) {
    this.#handlers.dragStart = handler
  }

  /** For Pixi's hit test, which asks the children first: they may stand out over the edge. */
  containsPoint(point: PointData) {
    return this.takesTouches && (this.coversScreen || this.covers(point))
  }

  /** Whether a point, counted from its upper left corner, lies in it. */
  covers({ x, y }: PointData) {
    return x >= 0 && y >= 0 && x < this.width && y < this.height
  }

  protected get takesTouches() {
    return this.opaque || !!this.#touches?.isListening
  }

  get #handlers() {
    this.#touches ??= new Touches(this)
    return this.#touches.handlers
  }
}
