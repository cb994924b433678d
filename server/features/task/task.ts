/** The tasks of the chapters and of the day. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { Feature } from '../../game/Feature.ts'
import type { Player } from '../../game/Player.ts'
import { counting } from './counting.ts'
import { refreshDailyTasks } from './dailyTasks.ts'
import { measure } from './progress.ts'
import { rewardChapter, rewardTask } from './rewards.ts'
import { type Task, tasksOf } from './tasksOf.ts'

const TIMES_FOR_AN_AD = 2

export const task: Feature = {
  catchUp: refreshDailyTasks,
  on: counting,

  /** After a lost connection the client doesn't ask for the lists again, though it may have missed changes. */
  playerInfo(player) {
    player.push(SCProtos.TaskList, listsOf(player))
    return {}
  },

  handlers: {
    TaskList: listsOf,

    TaskMainReward(player, { taskNo }) {
      rewardTask(player, find(tasksOf(player).mainTaskList, taskNo))
      return {}
    },

    TaskDailyReward(turn, { taskNo }) {
      rewardTask(turn, find(tasksOf(turn).dailyTaskList, taskNo), turn.ad ? TIMES_FOR_AN_AD : 1)
      turn.emit('dailyTaskPaid', {})
      return {}
    },

    TaskPartReward(player) {
      rewardChapter(player)
      return {}
    },
  },
}

function listsOf(player: Player) {
  measure(player)
  const { taskPart, mainTaskList, dailyTaskList } = tasksOf(player)
  return { taskPart, mainTaskList, dailyTaskList }
}

const find = (tasks: Task[], taskNo: number) => tasks.find(each => each.taskNo === taskNo)
