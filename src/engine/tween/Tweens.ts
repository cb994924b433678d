/** The tweens that are running. The engine moves them on once a frame. */
interface Running {
  readonly target: object
  advance(seconds: number): void
  stop(): void
  finish(): void
}

class RunningTweens {
  private readonly running = new Set<Running>()
  /** Started by another tween's callback: their time begins with the next frame. */
  private readonly justStarted = new Set<Running>()

  add(tween: Running) {
    this.running.add(tween)
    this.justStarted.add(tween)
  }

  remove(tween: Running) {
    this.running.delete(tween)
  }

  update(seconds: number) {
    if (this.justStarted.size > 0) this.justStarted.clear()
    for (const tween of this.running) if (!this.justStarted.has(tween)) tween.advance(seconds)
  }

  /** Leaves the target as it is now. */
  stopAll(target: object) {
    for (const tween of this.of(target)) tween.stop()
  }

  /** Gives the target its final values and runs the callbacks that are still to come. */
  finishAll(target: object) {
    for (const tween of this.of(target)) tween.finish()
  }

  private of(target: object) {
    return [...this.running].filter(tween => tween.target === target)
  }
}

export const Tweens = new RunningTweens()
