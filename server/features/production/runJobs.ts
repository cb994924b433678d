/** Lets the whole village work up to a moment, end by end: the workers of one building go on in another. */
import { jobOutput, ProductQueueType } from '../../../rules/production.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { gainCardExp } from '../card/gainCardExp.ts'
import { type Line, linesOf } from './linesOf.ts'
import { startJobs } from './startJobs.ts'
import { unload } from './unload.ts'
import { workshopOf } from './workshopOf.ts'

const endOf = ({ queue: [job] }: Line) => (job?.status === ProductQueueType.producing ? job.endTime : Infinity)
const nextEnd = (lines: Line[]) => lines.reduce((first, line) => Math.min(first, endOf(line)), Infinity)

/** Whether any job has ended. */
export function runJobs(player: Player, until: number): boolean {
  const lines = linesOf(player)
  let hasEnded = false
  for (let at = nextEnd(lines); at <= until; at = nextEnd(lines)) {
    for (const line of lines) if (endOf(line) === at) end(player, line, at)
    startJobs(player, at)
    hasEnded = true
  }
  return hasEnded
}

function end(player: Player, line: Line, at: number) {
  const [job] = line.queue
  const product = tables.Product[job.productNo]
  const { row, card, bonus } = workshopOf(player, { buildId: line.buildId, productNo: job.productNo }, at)
  job.status = ProductQueueType.finish
  job.goods = jobOutput(product, row, bonus)
  unload(line, row)
  // Not by `releaseWorkers`: its happening would start the waiting jobs now, and not at the moment of this end.
  player.role.record.curHuman -= product.human
  gainCardExp(player, card, { exp: product.card_exp, at: 'building', buildNo: row.id })
}
