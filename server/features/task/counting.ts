/** Which happening moves which tasks on. */

import { MAIN_HOUSE } from '../../../rules/ids.ts'
import { TaskGoal } from '../../../rules/task.ts'
import type { Feature } from '../../game/Feature.ts'
import { addDailyTasks } from './dailyTasks.ts'
import { countDeed, measureAndTell } from './progress.ts'
import { tasksOf } from './tasksOf.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** The world channel has accepted a message of the player. */
    worldChatSent: Record<string, never>
    /** The player has collected the coins of a fruit tree. */
    treePicked: Record<string, never>
  }
}

export const counting: Feature['on'] = {
  // Counted when it is collected, since a job that has only been queued can be taken back.
  productionCollected(player, { kind, productNo }) {
    countDeed(player, TaskGoal.productions, { subject: productNo })
    countDeed(player, TaskGoal.productionsInKind, { subject: kind })
  },
  itemGained(player, { itemNo, itemNum, isTaskReward }) {
    if (!isTaskReward) countDeed(player, TaskGoal.itemsGained, { subject: itemNo, amount: itemNum })
  },
  goodsSold: (player, { coins }) => countDeed(player, TaskGoal.coinsFromSales, { amount: coins }),
  cardsDrawn: (player, { count }) => countDeed(player, TaskGoal.cardsDrawn, { amount: count }),
  booksUsed: (player, { count }) => countDeed(player, TaskGoal.booksUsed, { amount: count }),
  pedlarDealDone: player => countDeed(player, TaskGoal.pedlarDeals),
  trainOrderDone: player => countDeed(player, TaskGoal.trainOrders),
  truckOrderDone: player => countDeed(player, TaskGoal.truckOrders),
  worldChatSent: player => countDeed(player, TaskGoal.worldChat),
  treePicked: player => countDeed(player, TaskGoal.treePickings),

  levelReached: player => addDailyTasks(player),
  buildingFinished(player, { kind }) {
    if (kind === MAIN_HOUSE) addDailyTasks(player)
    measureAndTell(player)
  },
  slotUnlocked(player, { kind }) {
    const { slots } = tasksOf(player)
    slots[kind] = (slots[kind] ?? 0) + 1
    measureAndTell(player)
  },
  areaReclaimed: player => measureAndTell(player),
  cardGained: player => measureAndTell(player),
  cardLevelled: player => measureAndTell(player),
  cardAssigned: player => measureAndTell(player),
  truckLevelled: player => measureAndTell(player),
}
