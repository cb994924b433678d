/** Hears which activities begin and end. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { activityData } from './activityData.ts'

/**
 * Keeps `activityData` current and tells the rest of the client. The full list is fetched on
 * entering the game, and single openings and closings come as pushes. The data are always changed
 * before the event goes out, so listeners already see the new set.
 */
declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The activity's row of `Exercise`. */
    [EventType.ActivityClose]: number
  }
}

class ActivityController {
  init() {
    EventManager.regEvent(EventType.AccessGame, this.reload, this)
    // A new level may open an activity that runs already.
    for (const rise of [EventType.UpdateLevel, EventType.ShowMainHouseLvTips]) {
      // Levels count in `isActivityOpen`, so the main view is told to look again although no
      // activity has changed.
      EventManager.regEvent(rise, () => EventManager.sendEvent(EventType.UpdateMainViewLtShow), this)
    }
    NetManger.addMsgListener(SCProtos.ActivityOpen, this.replyActivityOpen, this)
    NetManger.addMsgListener(SCProtos.ActivityClose, this.replyActivityClose, this)
  }

  reload() {
    const accepted = ({ list }: Proto.Exercise.G2C_ExerciseList) => {
      activityData.setActivityData(list)
      // Sent once for the whole list, and without a payload, so listeners have to look up what
      // runs.
      EventManager.sendEvent(EventType.ActivityOpen)
    }
    ask(CSProtos.ActivityData, {}, { accepted })
  }

  private replyActivityOpen(activity: Proto.Exercise.G2C_ExerciseOpen) {
    activityData.addActivity(activity)
    EventManager.sendEvent(EventType.ActivityOpen)
  }

  private replyActivityClose({ eid }: Proto.Exercise.G2C_ExerciseClose) {
    activityData.delActivity(eid)
    // The activity is already gone from the data, so the id is passed along for listeners to
    // compare.
    EventManager.sendEvent(EventType.ActivityClose, eid)
  }
}

export const activityCtrl = new ActivityController()
