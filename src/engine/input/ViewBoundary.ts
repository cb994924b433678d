/** Pixi's hit test, made to see views where they are now: its own sees them where they were last drawn, or not at all. */
import { type Container, EventBoundary, type Point } from 'pixi.js'

export class ViewBoundary extends EventBoundary {
  protected override hitPruneFn(container: Container, point: Point) {
    container.sortChildren()
    if (container.hitArea) {
      const { x, y } = container.toLocal(point)
      if (!container.hitArea.contains(x, y)) return true
    }
    return !!container.effects?.some(effect => effect.containsPoint?.(point, this.hitTestFn) === false)
  }

  protected override hitTestFn(container: Container & { containsPoint?(point: Point): boolean }, point: Point) {
    return !!container.hitArea || !!container.containsPoint?.(container.toLocal(point))
  }

  /** Every finger gets a new id, and Pixi would remember the views of each for ever. */
  forget(pointerId: number) {
    delete this.mappingState.trackingData[pointerId]
  }
}
