/** Shortens a construction, an upgrade or a repair, for items, diamonds or an advertisement. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { AccelerateType, adTypeOfWork } from '../../../rules/speedUp.ts'
import type { Turn } from '../../game/Handlers.ts'
import { paySpeedUp } from '../../game/paySpeedUp.ts'
import { Refusal } from '../../Refusal.ts'
import { findWork } from './findWork.ts'

/**
 * Brings the end of running work forward in exchange for a payment. `findWork` supplies the
 * record, `paySpeedUp` charges the player and returns the seconds gained, and those seconds move
 * the end time. The last two codes are used only through `paySpeedUp`.
 */
const CODE = { ended: 3, wrongItem: 4, items: 5, diamonds: 6 }

export function speedUpWork(player: Turn, request: Proto.Building.C2G_BuildAccelerate) {
  const { buildData, work } = findWork(player, request.buildId)
  const secondsLeft = work.endTime - player.now
  // Work whose time is up has nothing left to shorten, so this refuses before anything is paid.
  if (secondsLeft <= 0) throw new Refusal(CODE.ended)
  if (player.ad && player.ad.type !== adTypeOfWork(work.queueType)) throw new Refusal(CODE.wrongItem)
  const gained = paySpeedUp(player, request, { secondsLeft, subtype: AccelerateType.Building, codes: CODE })
  // With 600 seconds left and 200 gained, the end moves 200 earlier and `accelerateTime` grows by
  // 200, so the sum of both fields stays the same.
  work.endTime -= gained
  work.accelerateTime += gained
  return { buildData, buildQueueData: work }
}
