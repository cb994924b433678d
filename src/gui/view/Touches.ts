/**
 * The replaceable touch handlers of a view. Pixi's own `onpointertap` and its kin cannot serve: they are called on
 * the way down to the touched child and once more on the way up.
 */
import type { Container, FederatedPointerEvent } from 'pixi.js'
import { Press } from './Press.ts'

export type TouchHandler = (event: FederatedPointerEvent) => void

export class Touches {
  readonly handlers: Partial<Record<'tap' | 'press' | 'release' | 'rollOver' | 'rollOut' | 'dragStart', TouchHandler>> =
    {}
  private isOver = false

  constructor(view: Container) {
    const { handlers } = this
    const press: Press = new Press(view, {
      down: event => {
        this.roll(true, event)
        handlers.press?.(event)
      },
      move: event => {
        if (handlers.dragStart && press.claimDrag(event)) handlers.dragStart(event)
      },
      up: event => event && handlers.release?.(event),
    })
    view.on('pointertap', event => handlers.tap?.(event))
    view.on('pointerover', event => this.roll(true, event))
    view.on('pointerleave', event => this.roll(false, event))
    view.on('hidden', () => {
      this.isOver = false
    })
  }

  get isListening() {
    return Object.values(this.handlers).some(Boolean)
  }

  /** Going from one child of the view to another is no news. */
  private roll(isOver: boolean, event: FederatedPointerEvent) {
    if (isOver === this.isOver) return
    this.isOver = isOver
    this.handlers[isOver ? 'rollOver' : 'rollOut']?.(event)
  }
}
