/** One scheduled callback. Its waiting times count frames or seconds, as the queue that holds it does. */
export interface TimerTask {
  callback(seconds: number): void
  readonly target: object
  /** Calls still to make. */
  repeat: number
  readonly interval: number
  /** What is left to wait before the next call. */
  delay: number
  /** False once cancelled. */
  isValid: boolean
  /** Seconds since the previous call. */
  callInterval: number
}
