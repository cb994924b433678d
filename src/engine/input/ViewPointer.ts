/** Turns the engine's touches into Pixi's pointer events for the views in one container. */
import 'pixi.js/events'
import { type Container, type FederatedMouseEvent, FederatedPointerEvent, FederatedWheelEvent } from 'pixi.js'
import { Screen } from '../device/Screen.ts'
import type { Point } from '../geometry.ts'
import { guarded } from '../scene/guarded.ts'
import type { Touch } from './Touch.ts'
import { ViewBoundary } from './ViewBoundary.ts'

/**
 * A hovering mouse has neither `delta` nor `all`, as it has no touch.
 */
type Pointer = Pick<Touch, 'id' | 'point' | 'isMouse'> & Partial<Pick<Touch, 'delta' | 'all'>>

/**
 * Each touch method builds Pixi events and hands them to one boundary, which remembers by pointer
 * id what was pressed and hovered. One finger's events must therefore all pass through the same
 * instance, in order.
 */
export class ViewPointer {
  private readonly boundary: ViewBoundary

  constructor(container: Container) {
    this.boundary = new ViewBoundary(container)
  }

  viewAt(point: Point): Container | undefined {
    // World points have y up and Pixi's have y down, so y is flipped at the screen height: 50
    // becomes 1150 on a screen 1200 high.
    return this.boundary.hitTest(point.x, Screen.height - point.y) ?? undefined
  }

  /** A finger is over nothing before it lands and after it is lifted; a mouse stays where it is. */
  touchStart(touch: Touch) {
    if (!touch.isMouse) this.send('pointerover', touch)
    this.send('pointerdown', touch, 1)
  }

  touchMove(touch: Touch) {
    this.send('pointermove', touch, 1)
  }

  touchEnd(touch: Touch) {
    this.send('pointerup', touch)
    if (!touch.isMouse) this.leave(touch)
  }

  touchCancel(touch: Touch) {
    this.send('pointerupoutside', touch)
    this.leave(touch)
  }

  hover(id: number, point: Point) {
    this.send('pointermove', { id, point, isMouse: true })
  }

  wheel(point: Point, delta: number) {
    const event = new FederatedWheelEvent(this.boundary)
    Object.assign(event, { type: 'wheel', deltaMode: 0, deltaX: 0, deltaY: delta, deltaZ: 0 })
    this.dispatch(event, point)
  }

  /**
   * The `pointerout` has to come first: the boundary finds the views to leave in the tracking data
   * that `forget` deletes.
   */
  private leave(touch: Touch) {
    this.send('pointerout', touch)
    this.boundary.forget(touch.id)
  }

  private send(type: string, { id, point, isMouse, delta, all }: Pointer, buttons = 0) {
    const event = new FederatedPointerEvent(this.boundary)
    // The oldest finger on the target is the primary one; a hovering mouse always is.
    const isPrimary = !all || all[0]?.id === id
    Object.assign(event, {
      type,
      pointerId: id,
      pointerType: isMouse ? 'mouse' : 'touch',
      isPrimary,
      button: 0,
      buttons,
    })
    // Subtracting from 0 flips the direction without turning a delta of 0 into -0.
    if (delta) event.movement.set(delta.x, 0 - delta.y)
    this.dispatch(event, point)
  }

  private dispatch(event: FederatedMouseEvent, point: Point) {
    // The position must be set before `mapEvent`, which does its hit test there.
    event.global.set(point.x, Screen.height - point.y)
    event.screen.copyFrom(event.global)
    guarded(() => this.boundary.mapEvent(event))
  }
}
