/** The states of a reward for what was spent. */
export enum AccumulativeGiftState {
  todo = 0,
  finished = 1,
  rewarded = 2,
}
