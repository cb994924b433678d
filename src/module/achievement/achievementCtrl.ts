/** Asks for the achievements, claims their rewards and applies the server's pushes. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { achievementData } from './achievementData.ts'
import { AchievementState } from './achievementDefine.ts'

/**
 * Feeds `achievementData` from two sources: the full list, asked for at login or on demand, and
 * the server's pushes of changed records. Both pass through `take`, so the red points follow every
 * change. Only a push sends `AchievementUpdate`; whoever asks for the full list learns of it
 * through `done`.
 */
class AchievementCtrl {
  init() {
    NetManger.addMsgListener(SCProtos.AchievementChange, this.replyUpdate, this)
    EventManager.regEvent(EventType.AccessGame, this.onLogin, this)
  }

  onLogin() {
    this.queryData()
  }

  reload() {
    this.queryData()
  }

  queryData(done?: () => void) {
    const accepted = ({ recordList }: Proto.Record.G2C_RecordList) => {
      // Cleared only once the answer is here, so the old achievements stay readable while waiting
      // and remain if none comes.
      achievementData.init()
      this.take(recordList)
      done?.()
    }
    ask(CSProtos.AchievementList, {}, { accepted })
  }

  replyUpdate({ recordList }: Proto.Record.G2C_RecordListChange) {
    this.take(recordList)
    EventManager.sendEvent(EventType.AchievementUpdate, recordList)
  }

  /** The next goal comes as a push. */
  onReward(recordNo: number, done: (recordNo: number) => void) {
    const request = { recordNo }
    const accepted = () => done(recordNo)
    const renewed = () => {
      // The claim counts as done if this goal no longer waits for its reward. That includes a goal
      // not found at all, because the chain has moved on to a later one.
      if (achievementData.getAchievementWithId(recordNo)?.status !== AchievementState.finished) accepted()
    }
    ask(CSProtos.AchievementReward, request, { accepted, renewed })
  }

  private take(records: readonly Proto.Record.RecordData[]) {
    achievementData.setData(records)
    RedPointManager.update(RedPointType.Achievement, achievementData.getRedPoint())
  }
}

export const achievementCtrl = new AchievementCtrl()
