/** Asks the server about visits to other villages. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { NetManger } from '../../core/NetManger.ts'
import { friendManorData } from './friendManorData.ts'

class VisitController {
  init() {
    NetManger.addMsgListener(SCProtos.GameVisitCount, this.recvGameVisitCount, this)
  }

  reqGameVisitCount() {
    NetManger.send(CSProtos.GameVisitCount, {}, this.recvGameVisitCount, this)
  }

  recvGameVisitCount({ awardCount }: Proto.Game.G2C_GameVisitCount) {
    friendManorData.setAwardCount(awardCount)
  }
}

export const friendManorCtrl = new VisitController()
