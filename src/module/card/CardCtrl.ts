/** Asks the server about the cards, follows its pushes, and tells the windows. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { AD_DRAW_PAUSE_SETTING, AD_POOL, IN_BUILDING, isBorrowed } from '../../../rules/card.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import { mainData } from '../main/mainData.ts'
import { StampData } from '../stampalbum/StampData.ts'
import { CardData } from './CardData.ts'
import { CardState } from './cardDefine.ts'
import { DrawShows } from './DrawShows.ts'

class CardController {
  private readonly shows = new DrawShows()
  /** The pool of a draw that is not answered yet, or 0. */
  private awaitedPool = 0

  init() {
    this.awaitedPool = 0
    this.shows.init()
    NetManger.addMsgListener(SCProtos.CardAdd, this.recvCardAdd, this)
    NetManger.addMsgListener(SCProtos.CardDel, this.recvCardDel, this)
    NetManger.addMsgListener(SCProtos.CardExpire, this.recvCardExpire, this)
    NetManger.addMsgListener(SCProtos.CardUpdateExp, this.recvCardUpdateExp, this)
    NetManger.addMsgListener(SCProtos.CardRecordUpdate, () => RedPointManager.update(RedPointType.Card, true), this)
    NetManger.addMsgListener(SCProtos.CardRaffle, this.recvCardRaffle, this)
    EventManager.regEvent(EventType.UpdataBagItem, () => CardData.updateCardDrawRedPoint(), this)
    Utils.openCardInfo = preview => UIManager.openWin(WinType.CardInfoWin, preview)
  }

  reload() {
    this.reqCardData()
    this.CardUp()
  }

  reqCardData() {
    NetManger.send(CSProtos.CardData, {}, reply => {
      if (reply.errorCode) return
      const missed = this.missedDraw(reply)
      if (missed) this.shows.add(missed)
      this.setAdDrawsUsed(reply.freeCount)
      CardData.updataCardData(reply.card)
      StampData.initCollectId(reply.collectId)
      StampData.initCollection(reply.collection)
      if (reply.tmpList.length > 0) this.CardRaffleDraw(1)
      StampData.updateRedPoint()
      RedPointManager.update(RedPointType.Card, reply.isRecordRed === 1)
    })
  }

  /** Asks for the day's featured pool, on which the draw window shows it. */
  CardUp() {
    NetManger.send(CSProtos.CardUp, {}, ({ errorCode, up }) => {
      if (errorCode) return
      CardData.todayCardUp = up
      EventManager.sendEvent(EventType.updateFreeCount)
    })
  }

  CardRaffle(raffleType: number, num: number) {
    this.awaitedPool = raffleType
    if (raffleType === AD_POOL) SdkManager.playRewardAd(CSProtos.CardRaffle, { raffleType, num })
    else NetManger.send(CSProtos.CardRaffle, { raffleType, num }, this.recvCardRaffle, this)
  }

  /** Takes the cards of a draw of ten, which the server holds back until they were shown. */
  CardRaffleDraw(index: number) {
    NetManger.send(CSProtos.CardRaffleDraw, { index })
  }

  CardRecordList(onDone?: () => void) {
    NetManger.send(CSProtos.CardRecordList, {}, ({ errorCode, recordList }) => {
      if (errorCode) return
      CardData.setExpRecordList(recordList)
      onDone?.()
    })
  }

  CardUpgrade(onlyId: number, itemList: Proto.Common.Item[]) {
    NetManger.send(CSProtos.CardUpgrade, { onlyId, itemList }, reply => {
      const card = changedCard(reply)
      if (!card) return
      const { cardLv, cardExp } = reply
      const hasRisen = cardLv > card.cardLv
      Object.assign(card, { cardExp, cardLv })
      if (hasRisen) {
        const news = { onlyId: card.onlyId, lv: cardLv }
        if (!UIManager.isWinShowing(WinType.LvUpInfo)) UIManager.openWin(WinType.LvUpInfo, news)
        EventManager.sendEvent(EventType.cardLvUp, news)
      }
      EventManager.sendEvent(EventType.cardUpGrade, reply)
    })
  }

  /** `id` lists the cards that are used up; they leave by a push. */
  CardUpgradeStar(onlyId: number, id: number[]) {
    NetManger.send(CSProtos.CardUpgradeStar, { onlyId, id }, reply => {
      const card = changedCard(reply)
      if (!card) return
      card.cardStar = reply.cardStar
      StampData.updateCollection(card)
      EventManager.sendEvent(EventType.cardUpStar, reply)
      UIManager.openWin(WinType.UpStarResultWin, { onlyId: card.onlyId })
      StampData.updateRedPoint()
    })
  }

  CardUse(onlyId: number, buildId: number) {
    NetManger.send(CSProtos.CardUse, { onlyId, buildId }, reply => {
      const card = changedCard(reply)
      if (!card) return
      Object.assign(card, { buildId: reply.buildId, state: IN_BUILDING })
      UIManager.closeWin(WinType.SelectCardList)
      EventManager.sendEvent(EventType.CardUse, reply)
    })
  }

  CardTakeoff(onlyId: number, buildId: number) {
    NetManger.send(CSProtos.CardTakeoff, { onlyId, buildId }, reply => {
      const card = changedCard(reply)
      if (!card) return
      if (card.buildId === reply.buildId) Object.assign(card, { buildId: 0, state: CardState.Free })
      EventManager.sendEvent(EventType.CardTakeoff, reply)
    })
  }

  /** For a player who stays over midnight. */
  startNewDay() {
    this.setAdDrawsUsed(0)
    EventManager.sendEvent(EventType.updateFreeCount)
    this.CardUp()
  }

  private recvCardAdd({ card }: Proto.Card.G2C_CardAdd) {
    if (!card) return
    if (isBorrowed(card)) {
      CardData.setBorrowCard(card)
      return EventManager.sendEvent(EventType.UpdateBorrowCard)
    }
    CardData.addCard(card)
    StampData.updateCollection(card)
    EventManager.sendEvent(EventType.AddCard, { onlyId: card.onlyId })
    StampData.updateRedPoint()
  }

  private recvCardDel({ onlyId: gone }: Proto.Card.G2C_CardDel) {
    for (const onlyId of gone) CardData.deleteCardById(onlyId)
    StampData.updateRedPoint()
  }

  /** The windows that show what is borrowed, and who works where, must not keep a card that has gone home. */
  private recvCardExpire({ onlyId }: Proto.Card.G2C_CardExpire) {
    CardData.delectBorrowCard(onlyId)
    EventManager.sendEvent(EventType.UpdateBorrowCard)
  }

  private recvCardUpdateExp({ onlyId, cardExp, cardLv }: Proto.Card.G2C_CardUpdateExp) {
    const card = CardData.getCardData(onlyId)
    if (card) Object.assign(card, { cardExp, cardLv })
  }

  private recvCardRaffle(reply: Proto.Card.G2C_CardRaffle) {
    this.awaitedPool = 0
    if (reply.errorCode) return
    EventManager.sendEvent(EventType.updateDrawItem)
    this.shows.add(reply)
    if (reply.raffleType === AD_POOL) this.countAdDraw()
  }

  /** The connection was lost after a draw was paid for and before its answer came: these are its cards. */
  private missedDraw({ card, tmpList }: Proto.Card.G2C_CardData): Proto.Card.G2C_CardRaffle | undefined {
    const raffleType = this.awaitedPool
    this.awaitedPool = 0
    if (!raffleType) return
    const arrived = card.filter(each => !isBorrowed(each) && !CardData.getCardData(each.onlyId))
    const cardId = tmpList[0]?.cardId ?? arrived.map(each => each.cardId)
    return [1, 10].includes(cardId.length) ? { errorCode: 0, raffleType, cardId } : undefined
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

  private setAdDrawsUsed(count: number) {
    CardData.setFreeCount(count)
    CardData.freeCountRedPoint = CardData.hasAdDrawsLeft()
  }
}

/** Nothing after a refusal, or if the card's loan has ended meanwhile. */
function changedCard({ errorCode, onlyId }: { errorCode: number; onlyId: number }) {
  return errorCode ? undefined : CardData.getCardData(onlyId)
}

export const CardCtrl = new CardController()
