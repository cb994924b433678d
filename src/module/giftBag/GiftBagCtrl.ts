/** Asks the server for the timed gift packs. */
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { NetManger } from '../../core/NetManger.ts'
import { GiftBagData } from './GiftBagData.ts'

export const GiftBagCtrl = {
  reqTimegiftList() {
    NetManger.send(CSProtos.TimegiftList, {}, ({ timegift }) => GiftBagData.updataGiftBagData(timegift))
  },

  /** Tells of a lack. An offer that the server makes of it comes by its own push. */
  reqTimegiftTrigger(type: number, param: number) {
    NetManger.send(CSProtos.TimegiftTrigger, { type, param }, () => {})
  },
}
