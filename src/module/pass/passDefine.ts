/** The states of the season pass. */

/** One reward. */
export enum PassState {
  /** The score is too low, or the reward belongs to the pass and that is not bought. */
  todo = 0,
  finished = 1,
  rewarded = 2,
}

/** A step, with its free reward and that of the pass. */
export enum PassItemState {
  todo = 0,
  /** The free reward waits. */
  finished = 1,
  /** The free one is taken, the other not. */
  again = 2,
  rewarded = 3,
}

/** The rows of `Pass` at one score. */
export interface PassStep {
  normalId: number
  passId: number
}
