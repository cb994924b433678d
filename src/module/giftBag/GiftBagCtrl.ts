/** Hears of the gift bags that the server offers, and tells it what the player lacks. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { UIManager } from '../../core/UIManager.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { mallData } from '../mall/mallData.ts'
import { GiftBagData, type Timegift } from './GiftBagData.ts'

class GiftBagController {
  init() {
    NetManger.addMsgListener(SCProtos.TimegiftBuySuc, this.recvTimegiftBuySuc, this)
    NetManger.addMsgListener(SCProtos.TimegiftUpdate, this.recvTimegiftUpdate, this)
  }

  reload() {
    this.reqTimegiftList(() => EventManager.sendEvent(EventType.UpDateGiftBag))
  }

  reqTimegiftList(done?: () => void) {
    const accepted = ({ timegift }: Proto.Timegift.G2C_TimegiftList) => {
      const bought = GiftBagData.getGiftBagList().filter(wasBought)
      GiftBagData.updataGiftBagData(timegift)
      for (const bag of bought) this.recvTimegiftBuySuc(bag)
      done?.()
    }
    ask(CSProtos.TimegiftList, {}, { accepted })
  }

  /** Tells of a lack. An offer that the server makes of it comes by its own push. */
  reqTimegiftTrigger(type: number, param: number) {
    ask(CSProtos.TimegiftTrigger, { type, param })
  }

  private recvTimegiftBuySuc({ id }: Proto.Timegift.G2C_TimegiftBuySuc) {
    GiftBagData.deleteGiftBag(id)
    UIManager.openWin(WinType.RewardTips, GiftBagData.getLimitTimeGiftConf(id)?.items ?? [])
    EventManager.sendEvent(EventType.TimegiftBuySuc)
    EventManager.sendEvent(EventType.UpDateGiftBag)
  }

  private recvTimegiftUpdate({ timegift }: Proto.Timegift.G2C_TimegiftUpdate) {
    if (!timegift) return
    GiftBagData.addGiftBag(timegift)
    EventManager.sendEvent(EventType.UpDateGiftBag)
    toast(CommonText.GiftBag.newGiftBag)
    if (GiftBagData.getLimitTimeGiftConf(timegift.id)?.if_popup !== 1) return
    mainData.addAutoOpenWin(WinType.GiftBagWin, { type: 'single', bagId: timegift.id })
  }
}

/** While the line was down: the push that tells of it takes the bag away. The shop, which is asked first, knows. */
const wasBought = ({ id }: Timegift) => mallData.getChargeTimes(GiftBagData.getLimitTimeGiftConf(id)?.recharge ?? 0) > 0

export const GiftBagCtrl = new GiftBagController()
