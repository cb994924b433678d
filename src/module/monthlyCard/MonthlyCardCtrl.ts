/** Draws the monthly cards' daily shares, and hears of their days. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { MonthlyCardData } from './MonthlyCardData.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.MCardDrawResult]: { isSuccess: boolean; rechargeId: number }
  }
}

class MonthlyCardController {
  init() {
    NetManger.addMsgListener(SCProtos.RechargeMcardUpdate, card => this.recvMcardData([card]), this)
  }

  /** Both cards come with the shop's data; later each by itself. */
  recvMcardData(list: readonly Proto.Recharge.McardInfo[]) {
    MonthlyCardData.setMCardInfo(list)
    MonthlyCardData.updateRedPoint()
    EventManager.sendEvent(EventType.MCardDrawUpdate)
  }

  reqMcardDraw(cardType: number) {
    const tell = (isSuccess: boolean) =>
      EventManager.sendEvent(EventType.MCardDrawResult, { isSuccess, rechargeId: cardType })
    const request = { mcardType: cardType }
    ask(CSProtos.RechargeMcardDraw, request, {
      accepted({ drawState }) {
        const card = MonthlyCardData.getMCardInfo(cardType)
        if (card) MonthlyCardData.setMCardInfo([{ ...card, drawState }])
        MonthlyCardData.updateRedPoint()
        tell(true)
      },
      refused: () => tell(false),
      renewed: () => MonthlyCardData.getMCardInfo(cardType)?.drawState && tell(true),
    })
  }
}

export const MonthlyCardCtrl = new MonthlyCardController()
