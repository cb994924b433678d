/** Asks the server for the coins that wait on the fruit trees, and keeps their number. */
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'

class FruitTreeController {
  private totalRewardNum = 0

  init() {
    this.totalRewardNum = 0
  }

  /** Of all trees together. */
  getTotalRewardNum() {
    return this.totalRewardNum
  }

  reqGoldTreeData(done?: () => void) {
    NetManger.send(CSProtos.GoldTreeData, {}, ({ errorCode, totalNum }) => {
      if (!errorCode) this.setTotal(totalNum)
      done?.()
    })
  }

  private setTotal(total: number) {
    if (total === this.totalRewardNum) return
    this.totalRewardNum = total
    EventManager.sendEvent(EventType.FruitTreeRewardChange)
  }
}

export const fruitTreeCtrl = new FruitTreeController()
