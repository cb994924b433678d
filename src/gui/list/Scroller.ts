/** Moves content under a finger along one axis: drag, run out, spring back, stop at pages, mouse wheel. */
import type { FederatedPointerEvent, FederatedWheelEvent } from 'pixi.js'
import { Frames } from '../motion/Frames.ts'
import type { Axis } from '../shared/layout.ts'
import { Press } from '../view/Press.ts'
import type { View } from '../view/View.ts'

/** What is left after one second: of the speed, and of the way to a target. */
const FRICTION = 0.025
const SPRING = 1e-6
/** Pixels a second. A finger that stops a list running faster than `FAST` taps nothing. */
const FAST = 180
const STILL = 12
/** A finger that has rested this many seconds throws nothing. */
const REST = 0.1
/** A throw chooses the page that it would reach in this many seconds. */
const THROW = 0.15

export interface Scrolled {
  axis(): Axis
  /** The greatest position. */
  end(): number
  /** The size of a page if the content stops only at pages, else 0. */
  page(): number
  moved(): void
}

export class Scroller {
  /** Distance from the start; between 0 and `end` at rest. */
  position = 0
  enabled = true

  private speed = 0
  private target?: number
  private last = { place: 0, seconds: 0 }
  private swallowsTap = false
  private readonly frames = new Frames(seconds => this.step(seconds))
  private readonly press: Press

  constructor(
    private readonly view: View,
    private readonly content: Scrolled,
  ) {
    this.press = new Press(view, { down: e => this.grab(e), move: e => this.drag(e), up: () => this.letGo() })
    view.on('wheel', this.wheel, this)
    view.on('pointertapcapture', event => this.swallowsTap && event.stopPropagation())
    view.on('destroyed', () => this.frames.stop())
  }

  /** Where it will come to rest, as far as that is known. */
  get destination() {
    return this.target ?? this.position
  }

  scrollTo(position: number, animated = false) {
    this.halt()
    if (animated) {
      this.target = this.within(position)
      this.frames.start()
    } else {
      this.position = this.within(position)
      this.content.moved()
    }
  }

  /** After the content has become shorter. */
  keepWithin() {
    if (!this.press.isDragging && !this.frames.isRunning) this.position = this.within(this.position)
  }

  private within(position: number) {
    return Math.min(Math.max(0, position), this.content.end())
  }

  private get canMove() {
    return this.enabled && this.content.end() > 0
  }

  private halt() {
    this.speed = 0
    this.target = undefined
    this.frames.stop()
  }

  private grab(event: FederatedPointerEvent) {
    this.swallowsTap = Math.abs(this.speed) > FAST
    this.last = this.placeOf(event)
    if (this.canMove) this.halt()
  }

  private drag(event: FederatedPointerEvent) {
    if (!this.press.isDragging && !(this.canMove && this.press.claimDrag(event, this.content.axis()))) return
    const now = this.placeOf(event)
    const step = this.last.place - now.place
    this.position += this.position === this.within(this.position) ? step : step / 3
    this.speed = 0.4 * this.speed + (0.6 * step) / Math.max(now.seconds - this.last.seconds, 1 / 120)
    this.last = now
    this.swallowsTap = true
    this.content.moved()
  }

  private letGo() {
    if (!this.canMove) return this.keepWithin()
    const page = this.content.page()
    if (performance.now() / 1000 - this.last.seconds > REST) this.speed = 0
    if (page) this.scrollTo(Math.round((this.position + this.speed * THROW) / page) * page, true)
    else if (this.speed || this.position !== this.within(this.position)) this.frames.start()
  }

  private wheel(event: FederatedWheelEvent) {
    if (!this.canMove) return
    const page = this.content.page()
    const way = event.deltaY || event.deltaX
    event.stopPropagation()
    if (!page) this.scrollTo(this.position + way)
    else if (!this.frames.isRunning) this.scrollTo((Math.round(this.position / page) + Math.sign(way)) * page, true)
  }

  private step(seconds: number) {
    const target = this.within(this.destination)
    const runsFree = this.target === undefined && target === this.position
    if (runsFree) {
      this.position += this.speed * seconds
      this.speed *= FRICTION ** seconds
    } else {
      this.speed = 0
      this.position = target + (this.position - target) * SPRING ** seconds
    }

    if (runsFree ? Math.abs(this.speed) < STILL : Math.abs(target - this.position) < 0.5) {
      this.scrollTo(runsFree ? this.position : target)
    } else this.content.moved()
  }

  private placeOf(event: FederatedPointerEvent) {
    const { x, y } = this.view.toLocal(event.global)
    return { place: this.content.axis() === 0 ? x : y, seconds: performance.now() / 1000 }
  }
}
