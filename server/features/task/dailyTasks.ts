/** Hands out the daily tasks: all anew at five in the morning, and further ones as the village grows. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { isForHouse, nextTaskRefresh, TaskType } from '../../../rules/task.ts'
import type { Player } from '../../game/Player.ts'
import { mainHouseLevel } from '../building/village.ts'
import { measureAndTell } from './progress.ts'
import { newTasks, tasksOf } from './tasksOf.ts'

export function refreshDailyTasks(player: Player, until: number) {
  const tasks = tasksOf(player)
  if (until < tasks.refreshAt) return
  tasks.refreshAt = nextTaskRefresh(until, player.timeZone)
  tasks.dailyTaskList = []
  addDailyTasks(player)
}

/** Those that are meant for the player's and the main house's level and that today's list lacks. */
export function addDailyTasks(player: Player) {
  const { dailyTaskList } = tasksOf(player)
  const house = mainHouseLevel(player)
  const added = newTasks(
    row => row.task === TaskType.daily && isForHouse(row, house) && row.level <= player.role.record.level,
  ).filter(({ taskNo }) => !dailyTaskList.some(held => held.taskNo === taskNo))
  if (added.length === 0) return
  dailyTaskList.push(...added)
  player.push(SCProtos.TaskUpdateDaily, { dailyTaskList })
  measureAndTell(player)
}
