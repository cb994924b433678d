/** What the player can do with the things in the bag. */
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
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

  /** For diamonds. `done` runs whatever came of it. */
  reqPackBuyItem(itemNo: number, itemNum: number, done?: () => void) {
    const request = { itemNo, itemNum }
    ask(CSProtos.PackBuyItem, request, {
      accepted() {
        EventManager.sendEvent(EventType.PackBuyItem, itemNo)
        done?.()
      },
      failed: done,
    })
  },

  hasAdTicket() {
    return mainData.getMyItemCount(AD_TICKET_ITEM_ID) > 0
  },

  /** Items are used where they are needed, never from the bag. */
  sendUseItem() {},
}
