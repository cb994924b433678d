/** Runs a number evenly from one value to another. It belongs to a view: one at a time, and it ends with the view. */
import type { View } from '../view/View.ts'
import { Frames } from './Frames.ts'

export interface ValueChange {
  from: number
  to: number
  seconds: number
  /** In every frame; the last time with `to`. */
  onStep(value: number): void
  onEnd?(): void
}

const running = new WeakMap<View, ValueTween>()

export class ValueTween {
  private readonly frames = new Frames(seconds => this.advance(seconds))
  private time = 0

  /** A tween that still runs on the view is finished first. */
  static start(view: View, change: ValueChange) {
    ValueTween.finish(view)
    ValueTween.stop(view)
    const tween = new ValueTween(view, change)
    running.set(view, tween)
    tween.frames.start()
    change.onStep(change.from)
  }

  /** Jumps to the final value and reports the end. */
  static finish(view: View) {
    running.get(view)?.advance(Number.POSITIVE_INFINITY)
  }

  /** Leaves the value as it is, without a report. */
  static stop(view: View) {
    running.get(view)?.frames.stop()
    running.delete(view)
  }

  private constructor(
    private readonly view: View,
    private readonly change: ValueChange,
  ) {}

  private advance(passed: number) {
    const { from, to, seconds, onStep, onEnd } = this.change
    this.time += passed
    const hasEnded = this.time >= seconds - 1e-9
    if (hasEnded || this.view.destroyed) ValueTween.stop(this.view)
    if (this.view.destroyed) return

    onStep(hasEnded ? to : from + ((to - from) * this.time) / seconds)
    if (hasEnded) onEnd?.()
  }
}
