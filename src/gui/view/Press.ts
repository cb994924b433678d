/** Follows one finger from its press on a view to its release, wherever that happens. */
import type { Container, FederatedPointerEvent } from 'pixi.js'
import type { Pair } from '../shared/layout.ts'

/** A finger may tremble this far before a tap becomes a drag. */
const DRAG_START = 12

export interface PressHandlers {
  down?(event: FederatedPointerEvent): void
  move?(event: FederatedPointerEvent): void
  /** Without an event when the view was hidden under the finger. */
  up?(event?: FederatedPointerEvent): void
}

export class Press {
  /** Of all views under a finger, only one drags. */
  private static dragging?: Press
  private pointer?: number
  private start: Pair = [0, 0]

  constructor(
    private readonly view: Container,
    private readonly handlers: PressHandlers,
  ) {
    view.on('pointerdown', this.down, this)
    view.on('globalpointermove', this.move, this)
    view.on('pointerupcapture', this.up, this)
    view.on('pointerupoutside', this.up, this)
    view.on('hidden', () => this.end())
  }

  get isDragging() {
    return Press.dragging === this
  }

  /** Takes the drag if the finger has gone far enough, mostly along `axis` if given, and nobody else has it. */
  claimDrag({ global }: FederatedPointerEvent, axis?: number) {
    const way = [Math.abs(global.x - this.start[0]), Math.abs(global.y - this.start[1])]
    const furthest = Math.max(...way)
    if (Press.dragging || furthest < DRAG_START || (axis !== undefined && way[axis] < furthest)) return false
    Press.dragging = this
    return true
  }

  private down(event: FederatedPointerEvent) {
    // A handler before this one may have closed the window.
    if (this.view.destroyed) return
    this.end()
    this.pointer = event.pointerId
    this.start = [event.global.x, event.global.y]
    this.handlers.down?.(event)
  }

  private move(event: FederatedPointerEvent) {
    if (event.pointerId === this.pointer) this.handlers.move?.(event)
  }

  private up(event: FederatedPointerEvent) {
    if (event.pointerId === this.pointer) this.end(event)
  }

  private end(event?: FederatedPointerEvent) {
    if (this.pointer === undefined) return
    this.pointer = undefined
    if (this.isDragging) Press.dragging = undefined
    this.handlers.up?.(event)
  }
}
