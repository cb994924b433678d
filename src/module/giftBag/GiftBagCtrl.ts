/** Asks the server for the timed gift packs. */
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { NetManger } from '../../core/NetManger.ts'
import { GiftBagData } from './GiftBagData.ts'

export const GiftBagCtrl = {
  reqTimegiftList() {
    NetManger.send(CSProtos.TimegiftList, {}, ({ timegift }) => GiftBagData.updataGiftBagData(timegift))
  },
}
