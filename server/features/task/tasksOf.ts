/** A role's tasks as they are stored. Records are changed in place. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { TaskState } from '../../../rules/task.ts'
import type { TaskRow } from '../../../tables/generated/Tables.ts'
import { tables } from '../../../tables/tables.ts'
import { rolePart } from '../../game/rolePart.ts'

export type Task = Proto.Task.TaskData

interface Tasks {
  /** The chapter; 0 after the last. */
  taskPart: number
  mainTaskList: Task[]
  dailyTaskList: Task[]
  /** When the daily tasks begin anew. */
  refreshAt: number
  /** Queue slots ever unlocked, by building kind. */
  slots: Record<number, number>
}

const FIRST_CHAPTER = 100100

export const tasksOf = rolePart<Tasks>('tasks', () => ({
  taskPart: FIRST_CHAPTER,
  mainTaskList: newTasks(row => row.part === FIRST_CHAPTER),
  dailyTaskList: [],
  refreshAt: 0,
  slots: {},
}))

export function newTasks(isWanted: (row: TaskRow) => boolean): Task[] {
  return Object.values(tables.Task)
    .filter(isWanted)
    .map(row => ({ taskNo: row.id, taskValue: 0, status: TaskState.unfinished }))
}
