/** What the player can do with the things in the bag. */
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { mainData } from '../main/mainData.ts'
import { AD_TICKET_ITEM_ID } from '../main/mainDefine.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The number of the item that was bought. */
    [EventType.PackBuyItem]: number
  }
}

export const BagCtrl = {
  init() {},

  /** For diamonds. `done` runs after a refusal too. */
  reqPackBuyItem(itemNo: number, itemNum: number, done?: () => void) {
    const onReply = ({ errorCode }: { errorCode: number }) => {
      if (!errorCode) EventManager.sendEvent(EventType.PackBuyItem, itemNo)
      done?.()
    }
    NetManger.send(CSProtos.PackBuyItem, { itemNo, itemNum }, onReply)
  },

  hasAdTicket() {
    return mainData.getMyItemCount(AD_TICKET_ITEM_ID) > 0
  },

  /** Items are used where they are needed, never from the bag. */
  sendUseItem() {},
}
