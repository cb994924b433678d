/** Asks for the achievements, claims their rewards and applies the server's pushes. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { achievementData } from './achievementData.ts'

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
    NetManger.send(CSProtos.AchievementList, {}, ({ errorCode, recordList }) => {
      if (errorCode) return
      achievementData.init()
      this.take(recordList)
      done?.()
    })
  }

  replyUpdate({ recordList }: Proto.Record.G2C_RecordListChange) {
    this.take(recordList)
    EventManager.sendEvent(EventType.AchievementUpdate, recordList)
  }

  /** The next goal comes as a push. */
  onReward(recordNo: number, done: (recordNo: number) => void) {
    NetManger.send(CSProtos.AchievementReward, { recordNo }, ({ errorCode }) => {
      if (!errorCode) done(recordNo)
    })
  }

  private take(records: readonly Proto.Record.RecordData[]) {
    achievementData.setData(records)
    RedPointManager.update(RedPointType.Achievement, achievementData.getRedPoint())
  }
}

export const achievementCtrl = new AchievementCtrl()
