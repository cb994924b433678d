/** Pays for finished tasks and chapters. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { TaskState } from '../../../rules/task.ts'
import { tables } from '../../../tables/tables.ts'
import { itemsOf } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { measure, measureAndTell } from './progress.ts'
import { newTasks, type Task, tasksOf } from './tasksOf.ts'

/**
 * Both payments follow one path: check, pay, and tell the client of the new state. A chapter pays
 * only after each of its tasks has been paid, then puts the next chapter's tasks in place. Items
 * are given with isTaskReward, which keeps them from counting towards tasks that ask for items
 * gained.
 */
declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** The player has taken the reward of a daily task. */
    dailyTaskPaid: Record<string, never>
  }
}

export function rewardTask(player: Player, task: Task | undefined, times = 1) {
  if (!task) throw new Refusal('noTask')
  // Brings the stored state up to date first, so a goal already met in the village isn't refused
  // as unfinished.
  measureAndTell(player)
  if (task.status === TaskState.unfinished) throw new Refusal('unfinished')
  if (task.status === TaskState.rewarded) throw new Refusal('claimed')
  // Set before giving, so the task already counts as claimed when the items arrive.
  task.status = TaskState.rewarded
  player.push(SCProtos.TaskChange, { taskList: [task] })
  const reward = tables.Task[task.taskNo].reward.map(({ id, num }) => ({ itemNo: id, itemNum: num * times }))
  player.give(reward, { isTaskReward: true })
}

export function rewardChapter(player: Player) {
  const tasks = tasksOf(player)
  const chapter = tables.TaskPart[tasks.taskPart]
  if (!chapter) throw new Refusal('noneLeft')
  if (tasks.mainTaskList.some(task => task.status !== TaskState.rewarded)) throw new Refusal('unfinished')
  player.give(itemsOf(chapter.reward), { isTaskReward: true })

  const taskPart = chapter.next_part
  tasks.taskPart = taskPart
  tasks.mainTaskList = taskPart === 0 ? [] : newTasks(row => row.part === taskPart)
  // Run before the push, so the new list goes out with the progress the village already has.
  measure(player)
  player.push(SCProtos.TaskUpdateMain, { taskPart, mainTaskList: tasks.mainTaskList })
}
