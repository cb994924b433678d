/** At the end of a visit: the rewards of tasks and chapters, and a card for every ticket. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { FuncEnum, unmetLimit } from '../../rules/unlocking.ts'
import { tables } from '../../tables/tables.ts'
import type { Sight } from './Sight.ts'

/**
 * Draws a card for each ticket, then claims the rewards of tasks, each only if its feature is open
 * at the player's level and house level. claimTasks takes daily rewards, then main ones, then that
 * of the whole part, and calls itself again for the tasks that follow.
 */
const STATUS = { finished: 2, rewarded: 3 }
const DRAW_TICKET = 10020001
const NORMAL_POOL = 2

export async function takeRewards(sight: Sight) {
  const { level, houseLevel } = sight.standing
  const isOpen = (feature: FuncEnum) => !unmetLimit(tables.FuncUnlock[feature], level, houseLevel)
  for (let tickets = isOpen(FuncEnum.CardDraw) ? sight.count(DRAW_TICKET) : 0; tickets > 0; tickets--) {
    await sight.ask(CSProtos.CardRaffle, { raffleType: NORMAL_POOL, num: 1 })
  }
  if (isOpen(FuncEnum.Task)) await claimTasks(sight)
}

async function claimTasks(sight: Sight): Promise<void> {
  const { dailyTaskList, mainTaskList } = await sight.ask(CSProtos.TaskList, {})
  for (const { taskNo, status } of dailyTaskList) {
    if (status === STATUS.finished) await sight.ask(CSProtos.TaskDailyReward, { taskNo })
  }
  for (const { taskNo, status } of mainTaskList) {
    if (status === STATUS.finished) await sight.ask(CSProtos.TaskMainReward, { taskNo })
  }
  // These statuses date from before the claims above, so a task just rewarded still reads 2 and
  // passes. An unfinished task or an empty list ends the claiming.
  if (mainTaskList.length === 0 || mainTaskList.some(task => task.status < STATUS.finished)) return
  const { errorCode } = await sight.ask(CSProtos.TaskPartReward, {})
  // Only a success fetches a new list; any error code ends the recursion.
  if (errorCode === 0) await claimTasks(sight)
}
