/** Gives the free workers to waiting jobs, the oldest first. One that needs too many doesn't hold up the others. */
import { newcomerCut } from '../../../rules/building.ts'
import { effectSum, SkillEffect } from '../../../rules/card.ts'
import { jobSeconds, ProductQueueType } from '../../../rules/production.ts'
import { tables } from '../../../tables/tables.ts'
import type { Player } from '../../game/Player.ts'
import { buildingsOf, mainHouseOf, rowOf } from '../building/village.ts'
import { freeWorkers, occupyWorkers } from '../building/workers.ts'
import { type Line, linesOf } from './linesOf.ts'
import { workshopOf } from './workshopOf.ts'

declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** When workers begin, not when the job is queued: until then it can be cancelled at no cost. */
    productionStarted: { buildId: number; kind: number; productNo: number }
  }
}

/** Whether any has started. */
export function startJobs(player: Player, at: number): boolean {
  const waiting = linesOf(player).filter(({ queue }) => queue[0]?.status === ProductQueueType.lineup)
  let hasStarted = false
  for (const line of waiting.sort((a, b) => a.queue[0].ticket - b.queue[0].ticket)) {
    if (tables.Product[line.queue[0].productNo].human > freeWorkers(player)) continue
    start(player, line, at)
    hasStarted = true
  }
  return hasStarted
}

function start(player: Player, { buildId, queue: [job] }: Line, at: number) {
  const { productNo } = job
  const product = tables.Product[productNo]
  const { row, bonus } = workshopOf(player, { buildId, productNo }, at)
  const seconds = jobSeconds(product, {
    row,
    villageRows: buildingsOf(player).map(rowOf),
    newcomerCut: newcomerCut(tables, mainHouseOf(player).buildNo),
    cardEffects: bonus.effects,
  })
  const luck = effectSum(bonus.effects, SkillEffect.FinishAtOnce)
  const isLucky = luck > 0 && player.dice.between(1, 10000) <= luck

  occupyWorkers(player, product.human)
  job.status = ProductQueueType.producing
  job.startTime = at
  job.endTime = isLucky ? at : at + seconds
  player.emit('productionStarted', { buildId, kind: row.building, productNo })
}
