/** Asks the server about visits to other villages. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { WinType } from '../../core/Define.ts'
import { NetManger } from '../../core/NetManger.ts'
import { UIManager } from '../../core/UIManager.ts'
import { friendManorData } from './friendManorData.ts'

class VisitController {
  init() {
    NetManger.addMsgListener(SCProtos.GameVisitCount, this.recvGameVisitCount, this)
  }

  reload() {
    this.reqGameVisitCount()
  }

  /** Picks up one gift. */
  reqGameVisitDraw(roleId: number, awardId: number, onSuccess?: () => void) {
    NetManger.send(CSProtos.GameVisitDraw, { roleId, awardId }, reply => {
      if (reply.errorCode) return
      friendManorData.resetAwardList(friendManorData.getAwardList().filter(id => id !== reply.awardId))
      const rewards = reply.itemData.map(({ itemNo, itemNum }) => ({ id: itemNo, num: itemNum }))
      if (rewards.length > 0) UIManager.openWin(WinType.RewardTips, rewards)
      onSuccess?.()
    })
  }

  reqGameVisitCount() {
    NetManger.send(CSProtos.GameVisitCount, {}, this.recvGameVisitCount, this)
  }

  recvGameVisitCount({ awardCount }: Proto.Game.G2C_GameVisitCount) {
    friendManorData.setAwardCount(awardCount)
  }
}

export const friendManorCtrl = new VisitController()
