/** Knows which components run, and calls their hooks frame by frame. */
import type { Component } from './Component.ts'
import { guarded } from './guarded.ts'

class ComponentScheduler {
  /** They join at the beginning of the next frame, so `start` always comes before the first `update`. */
  private readonly joining = new Set<Component>()
  private readonly started = new WeakSet<Component>()
  private readonly updating = new Set<Component>()
  private readonly lateUpdating = new Set<Component>()

  add(component: Component) {
    this.joining.add(component)
  }

  remove(component: Component) {
    this.joining.delete(component)
    this.updating.delete(component)
    this.lateUpdating.delete(component)
  }

  start() {
    for (const component of this.joining) {
      this.joining.delete(component)
      if (component.update || component.repeats) this.updating.add(component)
      if (component.lateUpdate) this.lateUpdating.add(component)
      if (this.started.has(component)) continue
      this.started.add(component)
      guarded(component.start, component)
    }
  }

  update(seconds: number) {
    for (const component of this.updating) {
      guarded(component.update, component, seconds)
      if (component.repeats) for (const repeat of component.repeats) repeat(seconds)
    }
  }

  lateUpdate(seconds: number) {
    for (const component of this.lateUpdating) guarded(component.lateUpdate, component, seconds)
  }
}

export const Scheduler = new ComponentScheduler()
