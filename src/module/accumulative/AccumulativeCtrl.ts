/** Asks what was spent while the activity runs, and claims the rewards for it. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ActivityType } from '../../../rules/ActivityType.ts'
import { ask } from '../../core/ask.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { activityData } from '../activity/activityData.ts'
import { mallData } from '../mall/mallData.ts'
import { accumulativeData } from './accumulativeData.ts'

/**
 * Keeps `accumulativeData` in step with the server. When activities open it asks for the total and
 * the claimed rewards, stores the answer and then sends `ActivityData`, so listeners read fresh
 * values. Between answers, purchases are added locally. Claims are sent for the activity id held
 * by the data, so an answer must have come before a claim can name the right activity.
 */
class AccumulativeController {
  init() {
    EventManager.regEvent(EventType.ActivityOpen, this.queryData, this)
    EventManager.regEvent(
      EventType.RechargeResult,
      ({ id }) => accumulativeData.addRecharge(mallData.getRechargeCfg(id)?.money ?? 0),
      this,
    )
  }

  reqGiftReward(id: number, onSuccess: () => void) {
    const accepted = () => {
      accumulativeData.updateReward(id)
      onSuccess()
    }
    // Nothing is marked here: success is reported only if the data already hold this reward as
    // claimed.
    const renewed = () => accumulativeData.isRewarded(id) && onSuccess()
    ask(CSProtos.ActivityDraw, { eid: accumulativeData.getActivityId(), id }, { accepted, renewed })
  }

  private queryData() {
    // If several activities of this type run, just the first is asked about.
    const [activity] = activityData.getActivityWithType(ActivityType.totalRecharge)
    if (!activity) return
    const accepted = (reply: Proto.Exercise.G2C_ExerciseTotalRecharge) => {
      accumulativeData.setData(reply)
      EventManager.sendEvent(EventType.ActivityData)
    }
    ask(CSProtos.TotalRechargeData, { eid: activity.eid }, { accepted })
  }
}

export const AccumulativeCtrl = new AccumulativeController()
