/** The help task: a neighbour's request with a deadline, one at a time. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { TaskTimeLimitType } from '../../../rules/task.ts'
import { tables } from '../../../tables/tables.ts'
import type { Feature } from '../../game/Feature.ts'
import { itemsOf } from '../../game/itemsOf.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { HELP_STATUS, helpOf } from './helpOf.ts'
import { offerHelp } from './offerHelp.ts'

/**
 * Runs the stored help task through its life: heartbeats drop an expired one and ask for the next,
 * events from other features raise its count, and the claim pays it out. The parts share the
 * role's `helpOf` record and judge expiry through `currentTask`.
 */
const CODE = { none: 1, unfinished: 2 }

export const timetask: Feature = {
  newDay(player) {
    // The task itself is left in place, so one still open or unclaimed outlives the change of day.
    Object.assign(helpOf(player), { offered: 0, online: 0 })
  },

  on: {
    // Not in `catchUp`: pushed at login, the end would wipe the client's note of the task before it can show the failure.
    heartbeat(player) {
      // Closing comes first: `offerHelp` makes no offer while a task is stored, and an empty
      // update sent after a new offer would wipe that offer on the client.
      if (helpOf(player).task && !currentTask(player)) close(player)
      offerHelp(player)
    },
    productionCollected: (player, { productNo }) => count(player, TaskTimeLimitType.product, productNo),
    truckOrderDone: (player, { mapId }) => count(player, TaskTimeLimitType.truck, mapId),
    trainOrderDone: player => count(player, TaskTimeLimitType.train),
    pedlarDealDone: player => count(player, TaskTimeLimitType.pedlar),
  },

  handlers: {
    TimeLimitTaskData(player) {
      const task = currentTask(player)
      // An expired task is dropped here without a push, since the reply itself already shows that
      // there is none.
      helpOf(player).task = task
      return { timetask: task ?? {} }
    },

    TimeLimitTaskDraw(player) {
      const task = currentTask(player)
      if (!task) throw new Refusal(CODE.none)
      if (task.taskStatus !== HELP_STATUS.finished) throw new Refusal(CODE.unfinished)
      close(player)
      player.give(itemsOf(tables.Dropgroup[task.taskAward].reward))
      return {}
    },
  },
}

/** A finished task waits for its claim, however long. */
function currentTask(player: Player) {
  const { task } = helpOf(player)
  // The deadline itself is too late: with `taskTime` 500, a deed at 499 counts and one at 500 does
  // not.
  return task && (task.taskStatus === HELP_STATUS.finished || player.now < task.taskTime) ? task : undefined
}

function close(player: Player) {
  helpOf(player).task = undefined
  player.push(SCProtos.TimeLimitTaskUpdate, { timetask: {} })
}

function count(player: Player, deed: TaskTimeLimitType, subject?: number) {
  const task = currentTask(player)
  if (task?.taskStatus !== HELP_STATUS.unfinished) return
  const { type, params } = tables.Helptaskcontent[task.taskId]
  // Train and pedlar deeds name no subject, so for them the type alone decides.
  if (type !== deed || (subject !== undefined && subject !== params[0])) return
  // With `params[1]` at 3, the third matching deed finishes the task. Later ones stop at the
  // status check above, so the value does not run past the goal.
  if (++task.taskValue >= params[1]) task.taskStatus = HELP_STATUS.finished
  player.push(SCProtos.TimeLimitTaskUpdate, { timetask: task })
}
