/** Hears of ladders that begin anew, and lights the badge of the limited packs. What was bought comes with the shop's data. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { mallCtrl } from '../mall/mallCtrl.ts'
import { mallData } from '../mall/mallData.ts'
import { showPurchase } from '../mall/showPurchase.ts'
import { PurchaseLimitsData } from './PurchaseLimitsData.ts'

class PurchaseLimitsController {
  init() {
    // No badge calls for what can't be bought here.
    EventManager.regEvent(EventType.EnterMain, () => mallCtrl.canRecharge() && PurchaseLimitsData.initData(), this)
    EventManager.regEvent(EventType.RechargeResult, ({ id }) => isPack(id) && showPurchase(id), this)
    NetManger.addMsgListener(SCProtos.RechargeUpdateLimitGift, this.onRenewal, this)
  }

  private onRenewal({ limitBuyGift }: Proto.Recharge.G2C_RechargeUpdateLimitGift) {
    if (!limitBuyGift) return
    PurchaseLimitsData.renew(limitBuyGift.id, limitBuyGift.time)
    EventManager.sendEvent(EventType.updatePurchaseLimitView)
    EventManager.sendEvent(EventType.UpdateMainViewLtShow)
  }
}

const isPack = (rechargeId: number) => !!mallData.getRechargeCfg(rechargeId)?.limit_type

export const PurchaseLimitsCtrl = new PurchaseLimitsController()
