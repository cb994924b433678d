/** The way that the map goes on after a flick: a hundred steps, each a little shorter than the last. */
import type { Point } from '../../../engine/index.ts'

/** A finger that rested longer before it lifted has put the map down. */
const FLICK_MILLISECONDS = 100
const STEPS = 100

export class Glide {
  private stepsLeft = STEPS

  private constructor(private readonly firstStep: Point) {}

  /** From the finger's last move and the time from then until it lifted. */
  static after(delta: Point, milliseconds: number) {
    if (milliseconds > FLICK_MILLISECONDS) return undefined
    const share = 0.5 / Math.max(milliseconds, 1)
    return new Glide({ x: delta.x * share, y: delta.y * share })
  }

  /** Nothing once it has come to rest. */
  nextStep(): Point | undefined {
    if (this.stepsLeft === 0) return undefined
    const share = this.stepsLeft-- / STEPS
    return { x: this.firstStep.x * share, y: this.firstStep.y * share }
  }
}
