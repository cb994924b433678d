/** Takes a waiting job out of its queue, and gives its cost back. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ProductQueueType } from '../../../rules/production.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { findLine } from './linesOf.ts'
import { settle } from './settle.ts'
import { standingBuilding } from './standingBuilding.ts'

/**
 * Finds the job by its place in the queue, removes it, and refunds what it recorded in `paid`
 * instead of working out the cost anew, as card effects may have changed since. `settle` then
 * drops the line if nothing is left in it.
 */
const CODE = { noBuilding: 1, empty: 2, begun: 3, underWork: 4 }

export function cancelJob(player: Player, { buildId, slot }: Proto.Building.C2G_BuildCancelProductQueue) {
  standingBuilding(player, buildId, CODE)
  const queue = findLine(player, buildId)?.queue ?? []
  // Slots count from 1, so slot 1 is index 0. A slot outside the queue finds no job.
  const job = queue[slot - 1]
  if (!job) throw new Refusal(CODE.empty)
  if (job.status !== ProductQueueType.lineup) throw new Refusal(CODE.begun)
  queue.splice(slot - 1, 1)
  player.give(job.paid, { isRefund: true })
  settle(player)
  return {}
}
