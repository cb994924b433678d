/** Claims the rewards of the album. */
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { StampData } from './StampData.ts'

export const StampCtrl = {
  /** `id` is 100 × set + level. */
  CardDrawCollection(id: number) {
    NetManger.send(CSProtos.CardDrawCollection, { id }, reply => {
      if (reply.errorCode) return
      StampData.updateCollectId(reply.id)
      EventManager.sendEvent(EventType.UpdateCollectId)
      StampData.updateRedPoint()
    })
  },
}
