/** Pays for finished tasks and chapters. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { TaskState } from '../../../rules/task.ts'
import { tables } from '../../../tables/tables.ts'
import { itemsOf } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { measure, measureAndTell } from './progress.ts'
import { newTasks, type Task, tasksOf } from './tasksOf.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** The player has taken the reward of a daily task. */
    dailyTaskPaid: Record<string, never>
  }
}

const TASK = { unknown: 1, unfinished: 2, rewarded: 3 }
const CHAPTER = { noneLeft: 1, unfinished: 2 }

export function rewardTask(player: Player, task: Task | undefined, times = 1) {
  if (!task) throw new Refusal(TASK.unknown)
  measureAndTell(player)
  if (task.status === TaskState.unfinished) throw new Refusal(TASK.unfinished)
  if (task.status === TaskState.rewarded) throw new Refusal(TASK.rewarded)
  task.status = TaskState.rewarded
  player.push(SCProtos.TaskChange, { taskList: [task] })
  const reward = tables.Task[task.taskNo].reward.map(({ id, num }) => ({ itemNo: id, itemNum: num * times }))
  player.give(reward, { isTaskReward: true })
}

export function rewardChapter(player: Player) {
  const tasks = tasksOf(player)
  const chapter = tables.TaskPart[tasks.taskPart]
  if (!chapter) throw new Refusal(CHAPTER.noneLeft)
  if (tasks.mainTaskList.some(task => task.status !== TaskState.rewarded)) throw new Refusal(CHAPTER.unfinished)
  player.give(itemsOf(chapter.reward), { isTaskReward: true })

  const taskPart = chapter.next_part
  tasks.taskPart = taskPart
  tasks.mainTaskList = taskPart === 0 ? [] : newTasks(row => row.part === taskPart)
  measure(player)
  player.push(SCProtos.TaskUpdateMain, { taskPart, mainTaskList: tasks.mainTaskList })
}
