/** A clock that stands until the test moves it. */
import { randomUUID } from 'node:crypto'
import type { Clock } from '../../server/Clock.ts'

export class TestClock implements Clock {
  /** What it shows. Ahead, so much time passes; back, it is put back, and none passes. */
  time = 1_800_000_000
  private seen = this.time
  private passed = 0
  private from = randomUUID()

  /** Somebody sets the clock, and no time passes. */
  adjust(seconds: number) {
    this.count()
    this.time += seconds
    this.seen = this.time
  }

  /** The machine begins another count. */
  restartMachine() {
    this.from = randomUUID()
  }

  now() {
    return this.time
  }

  count() {
    this.passed += Math.max(0, this.time - this.seen)
    this.seen = this.time
    return { from: this.from, passed: this.passed * 1000 }
  }
}
