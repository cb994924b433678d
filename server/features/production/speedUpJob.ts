/** Shortens a building's running job. Time that is left over doesn't pass on to the next. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ProductQueueType } from '../../../rules/production.ts'
import { AccelerateType } from '../../../rules/speedUp.ts'
import type { Turn } from '../../game/Handlers.ts'
import { paySpeedUp } from '../../game/paySpeedUp.ts'
import { Refusal } from '../../Refusal.ts'
import { findBuilding } from '../building/village.ts'
import { findLine } from './linesOf.ts'
import { settle } from './settle.ts'

/**
 * Pays for a speed-up of the job at the head of the queue, the only one that can be running, and
 * brings its end nearer by the seconds gained. `settle` then ends it if that moment has come, and
 * the workers it frees can start other jobs.
 */
const CODE = { noBuilding: 1, idle: 2, ended: 3, wrongItem: 4, items: 5, diamonds: 6, waiting: 7 }

export function speedUpJob(player: Turn, request: Proto.Building.C2G_BuildAccelerateProduct) {
  if (!findBuilding(player, request.buildId)) throw new Refusal(CODE.noBuilding)
  const line = findLine(player, request.buildId)
  if (!line) throw new Refusal(CODE.idle)
  const [job] = line.queue
  // A finished job stays at the head while the box is full, so being first doesn't mean that it is
  // running.
  if (!job || job.status === ProductQueueType.finish) throw new Refusal(CODE.ended)
  if (job.status === ProductQueueType.lineup) throw new Refusal(CODE.waiting)

  const secondsLeft = job.endTime - player.now
  const gained = paySpeedUp(player, request, { secondsLeft, subtype: AccelerateType.Produce, codes: CODE })
  job.endTime -= gained
  // Keeps `endTime + accelerateTime` equal to the end first planned: 500 + 0 becomes 440 + 60
  // after a gain of 60.
  job.accelerateTime += gained
  settle(player)
  return {}
}
