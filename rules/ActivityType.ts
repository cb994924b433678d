/** What an activity rewards, by `type` of its row of `Exercise`. */
export enum ActivityType {
  /** The total of the purchases while it runs. */
  totalRecharge = 1,
}
