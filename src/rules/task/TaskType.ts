/** The list to which a task belongs: the `task` field of its row. */
export enum TaskType {
  main = 1,
  daily = 2,
}
