/** Draws a help task that the village can do, and its reward; nothing if there is none. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { TaskTimeLimitType } from '../../../rules/task.ts'
import type { HelptaskcontentRow } from '../../../tables/generated/Tables.ts'
import { itemOf } from '../../../tables/ids.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { mainHouseLevel } from '../building/village.ts'
import { makeableGoods } from '../production/makeableGoods.ts'
import { destinationsOf } from '../truck/destinationsOf.ts'
import { HELP_STATUS } from './helpOf.ts'

/**
 * Narrows the help tasks pooled for the main house's level to those the village can serve and
 * picks one of them. It then draws the reward by weight from a column that depends on how many
 * tasks came earlier that day. The task is only returned; storing, counting and pushing it are
 * left to the caller.
 */
const REWARDS = ['firstrandomreward', 'secondrandomreward', 'thirdrandomreward'] as const

/** `earlier` is the number of today's help tasks before this one. */
export function drawHelp(player: Player, earlier: number): Proto.Timetask.Timetask | undefined {
  const { dice, now } = player
  const pools = tables.Helptask[mainHouseLevel(player)]
  const choices = pools.randomtask.map(id => tables.Helptaskcontent[id]).filter(isPossibleFor(player))
  if (choices.length === 0) return
  const { id, duration } = dice.pick(choices)
  // The column follows `earlier` and stays at the last one: 0 reads the first, 1 the second, 2 or
  // more the third.
  const [taskAward] = dice.pick(pools[REWARDS[Math.min(earlier, REWARDS.length - 1)]], ([, weight]) => weight)
  return { taskId: id, taskAward, taskStatus: HELP_STATUS.unfinished, taskValue: 0, taskTime: now + duration }
}

function isPossibleFor(player: Player) {
  const goods = makeableGoods(player)
  return ({ type, params: [subject] }: HelptaskcontentRow) => {
    if (type === TaskTimeLimitType.product) return goods.has(itemOf(subject))
    // Only product and truck tasks are tested against the village. Tasks of other types pass for
    // everyone.
    return type !== TaskTimeLimitType.truck || destinationsOf(player).some(place => place.id === subject)
  }
}
