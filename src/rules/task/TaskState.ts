/** How far a task is. */
export enum TaskState {
  unfinished = 1,
  finished = 2,
  rewarded = 3,
  /** Never sent: the client shows it for an unfinished task whose work is under way. */
  doing = 4,
}
