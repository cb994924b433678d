/** The `status` of a job in a production queue. */
export enum ProductQueueType {
  unknown = 0,
  producing = 1,
  /** It waits for the job before it, or for workers. */
  lineup = 2,
  /** Done, but the box has no free cell. */
  finish = 3,
}
