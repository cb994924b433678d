/** Sends a speed-up, but only for the job that the player has seen, and only once for a double tap. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { CommonText } from '../../core/CommonText.ts'
import { NetManger } from '../../core/NetManger.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { toast } from '../common/toast.ts'
import { type AccelerateChoice, UseType } from './AccelerateDefine.ts'
import { targetOf } from './targetOf.ts'

const REQUESTS = [
  CSProtos.BuildAccelerate,
  CSProtos.BuildAccelerateProduct,
  CSProtos.UnlockAreaAccelerate,
  CSProtos.TrainAccelerate,
  CSProtos.TruckAccelerate,
  CSProtos.GameWatchAds,
] as const
/** A request names only the building. So close to the end, the server may have begun the next job and charge for that. */
const LAST_SECONDS = 2

export function speedUp({ itemData, ids }: AccelerateChoice, type: UseType, items: Proto.Common.Item[] = []) {
  const target = targetOf(itemData.type, ids)
  const secondsLeft = target.endTime - TimeManager.serverTime
  if (secondsLeft <= 0 || target.endTime > itemData.endTime || REQUESTS.some(id => NetManger.isAwaiting(id))) return
  if (secondsLeft <= LAST_SECONDS && (target.jobs ?? 1) > 1) toast(CommonText.Accelerate.almostDone)
  else if (type === UseType.AD) target.watchAd()
  else target.pay(type, items)
}
