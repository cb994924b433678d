/** The two rewards at each step of the season pass. */
export enum PassType {
  /** For everybody. */
  normal = 1,
  /** For who has bought the pass. */
  pass = 2,
}
