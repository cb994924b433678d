/** Draws the monthly cards' daily shares, and hears of their days. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { UIManager } from '../../core/UIManager.ts'
import { toast } from '../common/toast.ts'
import { mallData } from '../mall/mallData.ts'
import { MONTHLY_CARDS } from '../mall/mallDefine.ts'
import { showPurchase } from '../mall/showPurchase.ts'
import { MonthlyCardData } from './MonthlyCardData.ts'

class MonthlyCardController {
  init() {
    NetManger.addMsgListener(SCProtos.RechargeMcardUpdate, card => this.recvMcardData([card]), this)
    EventManager.regEvent(EventType.RechargeResult, ({ id }) => MONTHLY_CARDS.includes(id) && showPurchase(id), this)
  }

  /** Both cards come with the shop's data; later each by itself. */
  recvMcardData(list: readonly Proto.Recharge.McardInfo[]) {
    MonthlyCardData.setMCardInfo(list)
    MonthlyCardData.updateRedPoint()
    EventManager.sendEvent(EventType.MCardDrawUpdate)
  }

  reqMcardDraw(cardType: number) {
    const share = mallData.getRechargeCfg(cardType)?.reward_ex ?? []
    const accepted = ({ drawState }: Proto.Recharge.G2C_RechargeDraw) => {
      const card = MonthlyCardData.getMCardInfo(cardType)
      if (card) this.recvMcardData([{ ...card, drawState }])
      UIManager.openWin(WinType.RewardTips, share)
    }
    const refused = () => toast(CommonText.MCard.fail)
    const renewed = () => {
      if (MonthlyCardData.getMCardInfo(cardType)?.drawState) UIManager.openWin(WinType.RewardTips, share)
    }
    ask(CSProtos.RechargeMcardDraw, { mcardType: cardType }, { accepted, refused, renewed })
  }
}

export const MonthlyCardCtrl = new MonthlyCardController()
