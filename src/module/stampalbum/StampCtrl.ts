/** Claims the rewards of the album. */
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { StampData } from './StampData.ts'

/**
 * Asks the server for a level's reward and changes nothing until it accepts. The id from the reply
 * is recorded first, because both the windows that refresh on `UpdateCollectId` and the red point
 * read that record.
 */
export const StampCtrl = {
  /** `id` is 100 × set + level. */
  CardDrawCollection(id: number) {
    const request = { id }
    ask(CSProtos.CardDrawCollection, request, {
      accepted(reply) {
        StampData.updateCollectId(reply.id)
        EventManager.sendEvent(EventType.UpdateCollectId)
        StampData.updateRedPoint()
      },
    })
  },
}
