/** The help task: a neighbour's request with a deadline, one at a time. */
import type { Proto } from '../../proto/generated/Proto.ts'
import { SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { itemOf, TUTORIAL_DONE } from '../../rules/ids.ts'
import { TaskTimeLimitType } from '../../rules/task.ts'
import { FuncEnum, unmetLimit } from '../../rules/unlocking.ts'
import type { HelptaskcontentRow } from '../../tables/generated/Tables.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import type { Feature } from '../game/Feature.ts'
import { itemsOf } from '../game/items.ts'
import type { Player } from '../game/Player.ts'
import { rolePart } from '../game/rolePart.ts'
import { Refusal } from '../Refusal.ts'
import { mainHouseLevel } from './building/village.ts'
import { makeableGoods } from './production/askableGoods.ts'
import { destinationsOf } from './truck/destinations.ts'

/** Time is added up this seldom so that most heartbeats write nothing. */
const STEP = 60
/** After a longer silence the player was away. */
const LONGEST_STEP = 2 * STEP
const REWARDS = ['firstrandomreward', 'secondrandomreward', 'thirdrandomreward'] as const

/** As it travels. A rewarded task is not kept. */
export const HELP_STATUS = { unfinished: 0, finished: 1 }

interface Help {
  task?: Proto.Timetask.Timetask
  /** The last one, if it was not fulfilled in time: a device that still remembers it tells the player. */
  ranOut?: Proto.Timetask.Timetask
  /** How many were offered today. */
  offered: number
  /** Today's seconds online, up to `countedAt`. */
  online: number
  countedAt: number
}

export const helpOf = rolePart<Help>('help', () => ({ offered: 0, online: 0, countedAt: 0 }))

export const helpTask: Feature = {
  newDay(player) {
    Object.assign(helpOf(player), { offered: 0, online: 0 })
  },

  on: {
    // Not in `catchUp`: pushed at login, the end would wipe the client's note of the task before it can show the failure.
    heartbeat(player) {
      if (endLate(player)) player.push(SCProtos.TimeLimitTaskUpdate, { timetask: {} })
      offerHelp(player)
    },
    productionCollected: (player, { productNo }) => count(player, TaskTimeLimitType.product, productNo),
    truckOrderDone: (player, { mapId }) => count(player, TaskTimeLimitType.truck, mapId),
    trainOrderDone: player => count(player, TaskTimeLimitType.train),
    pedlarDealDone: player => count(player, TaskTimeLimitType.pedlar),
  },

  handlers: {
    TimeLimitTaskData(player) {
      endLate(player)
      const { task, ranOut } = helpOf(player)
      return { timetask: task ?? {}, ranOut: ranOut ?? {} }
    },

    TimeLimitTaskDraw(player) {
      const task = currentTask(player)
      if (!task) throw new Refusal('noTask')
      if (task.taskStatus !== HELP_STATUS.finished) throw new Refusal('unfinished')
      helpOf(player).task = undefined
      player.push(SCProtos.TimeLimitTaskUpdate, { timetask: {} })
      player.give(itemsOf(tables.Dropgroup[task.taskAward].reward))
      return {}
    },
  },
}

/** A finished task waits for its claim, however long. */
function currentTask(player: Player) {
  const { task } = helpOf(player)
  return task && (task.taskStatus === HELP_STATUS.finished || player.now < task.taskTime) ? task : undefined
}

/** Whether the task has just been found to have run out. */
function endLate(player: Player) {
  const help = helpOf(player)
  if (!help.task || currentTask(player)) return false
  help.ranOut = help.task
  help.task = undefined
  return true
}

function count(player: Player, deed: TaskTimeLimitType, subject?: number) {
  const task = currentTask(player)
  if (task?.taskStatus !== HELP_STATUS.unfinished) return
  const { type, params } = tables.Helptaskcontent[task.taskId]
  if (type !== deed || (subject !== undefined && subject !== params[0])) return
  if (++task.taskValue >= params[1]) task.taskStatus = HELP_STATUS.finished
  player.push(SCProtos.TimeLimitTaskUpdate, { timetask: task })
}

/** Counts the time online, and lets a neighbour ask for help at each of the day's marks. */
function offerHelp(player: Player) {
  const help = helpOf(player)
  const minutes = setting('helpTaskMinutes').at(help.offered)
  const passed = player.now - help.countedAt
  if (minutes === undefined || passed < STEP || !mayBeAsked(player)) return
  help.countedAt = player.now
  if (passed <= LONGEST_STEP) help.online += passed
  if (help.task || help.online < minutes * 60) return

  help.task = drawHelp(player, help.offered)
  if (!help.task) return
  help.ranOut = undefined
  help.offered++
  player.push(SCProtos.TimeLimitTaskUpdate, { timetask: help.task })
}

function mayBeAsked(player: Player) {
  const { level, guideStep } = player.role.record
  const limit = unmetLimit(tables.FuncUnlock[FuncEnum.TimeLimitTask], level, mainHouseLevel(player))
  return !limit && guideStep >= TUTORIAL_DONE
}

/** `earlier` is the number of today's help tasks before this one. */
function drawHelp(player: Player, earlier: number): Proto.Timetask.Timetask | undefined {
  const { dice, now } = player
  const pools = tables.Helptask[mainHouseLevel(player)]
  const choices = pools.randomtask.map(id => tables.Helptaskcontent[id]).filter(isPossibleFor(player))
  if (choices.length === 0) return
  const { id, duration } = dice.pick(choices)
  const [taskAward] = dice.pick(pools[REWARDS[Math.min(earlier, REWARDS.length - 1)]], ([, weight]) => weight)
  return { taskId: id, taskAward, taskStatus: HELP_STATUS.unfinished, taskValue: 0, taskTime: now + duration }
}

function isPossibleFor(player: Player) {
  const goods = makeableGoods(player)
  return ({ type, params: [subject] }: HelptaskcontentRow) => {
    if (type === TaskTimeLimitType.product) return goods.has(itemOf(subject))
    return type !== TaskTimeLimitType.truck || destinationsOf(player).some(place => place.id === subject)
  }
}
