/** What the player can do with the things in the bag. */
import { mainData } from '../main/mainData.ts'
import { AD_TICKET_ITEM_ID } from '../main/mainDefine.ts'

export const BagCtrl = {
  hasAdTicket() {
    return mainData.getMyItemCount(AD_TICKET_ITEM_ID) > 0
  },
}
