/** The enumerations and the picture folder of the tasks. */
export { TaskState } from '../../rules/task/TaskState.ts'
export { TaskTimeLimitType } from '../../rules/task/TaskTimeLimitType.ts'
export { TaskType } from '../../rules/task/TaskType.ts'

export enum TaskTab {
  main = 0,
  daily = 1,
}

export const TaskIconPath = 'texture/taskicon/'
