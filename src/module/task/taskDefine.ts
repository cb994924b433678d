/** The enumerations and the picture folder of the tasks, and what their window is opened with. */
import type { WinType } from '../../core/Define.ts'

export { TaskState, TaskTimeLimitType, TaskType } from '../../../rules/task.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.Task]: { tab?: TaskTab } | undefined
  }
}

/** A reward as the tables give it. */
export type Amounts = readonly { id: number; num: number }[]

export enum TaskTab {
  main = 0,
  daily = 1,
}

export const TaskIconPath = 'texture/taskicon/'
