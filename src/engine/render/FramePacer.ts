/** Chooses the screen's refreshes on which a frame runs, so that frames are evenly spaced at 60, 90 or 120 Hz. */

/** After a stall the game goes on where it was and does not leap. */
const LONGEST_FRAME = 0.2
/** Milliseconds. Refreshes are reported a little early or late; this is less than half of one at 144 Hz. */
const TOLERANCE = 3

export class FramePacer {
  private lastFrame?: number

  /** The seconds that the frame at `now` (milliseconds) covers, or 0 if this refresh is left out. */
  secondsAt(now: number, frameRate: number) {
    const interval = 1000 / frameRate
    const passed = this.lastFrame === undefined ? interval : now - this.lastFrame
    if (passed < interval - TOLERANCE) return 0
    this.lastFrame = now
    return Math.min(passed / 1000, LONGEST_FRAME)
  }

  /** The time of a pause is not played. */
  reset() {
    this.lastFrame = undefined
  }
}
