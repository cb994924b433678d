/** Loads the cards and draws new ones, and tells the windows. Its parts lie in `ctrl/`. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { AD_DRAW_PAUSE_SETTING, AD_POOL } from '../../../rules/card.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mainData } from '../main/mainData.ts'
import { StampData } from '../stampalbum/StampData.ts'
import { CardData } from './CardData.ts'
import { CardRequests } from './ctrl/CardRequests.ts'
import { followCardPushes } from './ctrl/followCardPushes.ts'
import { showDraw } from './ctrl/showDraw.ts'

class CardController extends CardRequests {
  init() {
    followCardPushes(this)
    NetManger.addMsgListener(SCProtos.CardRaffle, this.recvCardRaffle, this)
    EventManager.regEvent(EventType.UpdataBagItem, () => CardData.updateCardDrawRedPoint(), this)
    EventManager.regEvent(EventType.ReconnectLogin, this.reload, this)
  }

  reqCardData() {
    NetManger.send(CSProtos.CardData, {}, this.recvCardData, this)
  }

  /** Asks for the day's featured pool. */
  CardUp() {
    NetManger.send(CSProtos.CardUp, {}, ({ errorCode, up }) => {
      if (!errorCode) CardData.todayCardUp = up
    })
  }

  CardRaffle(raffleType: number, num: number) {
    if (raffleType === AD_POOL) SdkManager.playRewardAd(CSProtos.CardRaffle, { raffleType, num })
    else NetManger.send(CSProtos.CardRaffle, { raffleType, num }, this.recvCardRaffle, this)
  }

  /** Takes the cards of a draw of ten, which the server holds back until they were shown. */
  CardRaffleDraw(index: number) {
    NetManger.send(CSProtos.CardRaffleDraw, { index })
  }

  CardRecordList() {
    NetManger.send(CSProtos.CardRecordList, {}, ({ errorCode, recordList }) => {
      if (!errorCode) CardData.setExpRecordList(recordList)
    })
  }

  /** For a player who stays over midnight. */
  startNewDay() {
    this.setAdDrawsUsed(0)
    EventManager.sendEvent(EventType.updateFreeCount)
    this.CardUp()
  }

  /** A card may have been used up while the pushes did not arrive. */
  private reload() {
    NetManger.send(CSProtos.CardData, {}, reply => {
      if (reply.errorCode) return
      const held = new Set(reply.card.map(card => card.onlyId))
      for (const onlyId of CardData.getCardIDs()) if (!held.has(onlyId)) CardData.deleteCardById(onlyId)
      this.recvCardData(reply)
    })
    this.CardUp()
  }

  private recvCardData(reply: Proto.Card.G2C_CardData) {
    if (reply.errorCode) return
    this.setAdDrawsUsed(reply.freeCount)
    CardData.updataCardData(reply.card)
    StampData.initCollectId(reply.collectId)
    StampData.initCollection(reply.collection)
    if (reply.tmpList.length > 0) this.CardRaffleDraw(1)
    StampData.updateRedPoint()
    RedPointManager.update(RedPointType.Card, reply.isRecordRed === 1)
  }

  private setAdDrawsUsed(count: number) {
    CardData.setFreeCount(count)
    CardData.freeCountRedPoint = CardData.hasAdDrawsLeft()
  }

  private recvCardRaffle(reply: Proto.Card.G2C_CardRaffle) {
    if (reply.errorCode) return
    UIManager.closeWin(WinType.DrawOneResult)
    UIManager.closeWin(WinType.DrawTenResult)
    EventManager.sendEvent(EventType.updateDrawItem)
    CardData.checkNewCard(reply.cardId)
    showDraw(reply, this)
    if (reply.raffleType === AD_POOL && reply.cardId.length === 1) this.countAdDraw()
  }

  private countAdDraw() {
    const endPause = () => {
      CardData.advDrawRefresh = false
    }
    CardData.advDrawRefresh = true
    TimerManager.scheduleOnce(endPause, this, mainData.getGlobalConf(AD_DRAW_PAUSE_SETTING)?.param2[0] ?? 0)
    CardData.setFreeCount(CardData.getFreeCount() + 1)
    EventManager.sendEvent(EventType.updateFreeCount)
  }
}

export const CardCtrl = new CardController()
