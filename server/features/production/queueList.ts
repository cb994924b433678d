/** The village's production as the client gets it. */
import type { Player } from '../../game/Player.ts'
import { type Line, linesOf } from './linesOf.ts'

/**
 * Flattens the lines into two lists, one of jobs and one of filled cells. Each entry repeats its
 * `buildId`, since the nesting by building is lost. Tickets and paid costs are left out.
 */
export function queueList(player: Player) {
  const lines = linesOf(player)
  return { productQueueList: lines.flatMap(jobsOf), finishProductList: lines.flatMap(finishedGoodsOf) }
}

function jobsOf({ buildId, queue }: Line) {
  return queue.map(({ productNo, status, startTime, endTime, accelerateTime }) => ({
    buildId,
    productNo,
    status,
    startTime,
    endTime,
    accelerateTime,
  }))
}

/**
 * Shows just the first item of a lot, the product itself. `productNo` is an item number here,
 * unlike in the list of jobs.
 */
export function finishedGoodsOf({ buildId, box }: Line) {
  return box.map(({ slot, goods: [made] }) => ({ buildId, slot, productNo: made.itemNo, productNum: made.itemNum }))
}
