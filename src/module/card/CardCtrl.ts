/**
 * Asks the server about the cards, follows its pushes, and tells the windows. A card whose loan ends before an answer comes
 * is no longer there.
 */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { AD_POOL, IN_BUILDING, isBorrowed } from '../../../rules/card.ts'
import { ask, hear } from '../../core/ask.ts'
import { setting } from '../../core/ConfigManager.ts'
import { EventType, RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import { StampData } from '../stampalbum/StampData.ts'
import { CardData } from './CardData.ts'
import { CardState, type Draw } from './cardDefine.ts'
import { DrawShows } from './DrawShows.ts'

class CardController {
  private readonly shows = new DrawShows()
  /** The pool of a draw that is not answered yet, or 0. */
  private awaitedPool = 0
  /** Also of a draw for an advertisement. */
  private readonly drawAnswers = {
    accepted: (reply: Draw) => {
      this.awaitedPool = 0
      this.shows.add(reply)
      if (reply.raffleType === AD_POOL) this.countAdDraw()
    },
    refused: () => {
      this.awaitedPool = 0
    },
  }

  init() {
    this.awaitedPool = 0
    this.shows.init()
    NetManger.addMsgListener(SCProtos.CardAdd, this.recvCardAdd, this)
    NetManger.addMsgListener(SCProtos.CardDel, this.recvCardDel, this)
    NetManger.addMsgListener(SCProtos.CardExpire, this.recvCardExpire, this)
    NetManger.addMsgListener(SCProtos.CardUpdateExp, this.recvCardUpdateExp, this)
    NetManger.addMsgListener(SCProtos.CardRecordUpdate, () => RedPointManager.update(RedPointType.Card, true), this)
    hear(SCProtos.CardRaffle, this.drawAnswers)
    EventManager.regEvent(EventType.UpdataBagItem, () => CardData.updateCardDrawRedPoint(), this)
    Utils.openCardInfo = preview => UIManager.openWin(WinType.CardInfoWin, preview)
  }

  reload() {
    this.reqCardData({ isLogin: false })
    this.CardUp()
  }

  reqCardData({ isLogin = true } = {}) {
    const accepted = (reply: Proto.Card.G2C_CardData) => {
      const missed = this.missedDraw(reply)
      if (missed) this.shows.add(missed)
      // What the player has seen before the connection was lost is no news after it, unless a day has begun.
      this.setAdDrawsUsed(reply.freeCount, { areNews: isLogin || reply.freeCount < CardData.getFreeCount() })
      CardData.updataCardData(reply.card)
      StampData.initCollectId(reply.collectId)
      StampData.initCollection(reply.collection)
      if (reply.tmpList.length > 0) this.CardRaffleDraw(1)
      StampData.updateRedPoint()
      RedPointManager.update(RedPointType.Card, reply.isRecordRed === 1)
    }
    ask(CSProtos.CardData, {}, { accepted })
  }

  /** Asks for the day's featured pool, on which the draw window shows it. */
  CardUp() {
    const accepted = ({ up }: Proto.Card.G2C_CardUp) => {
      CardData.todayCardUp = up
      EventManager.sendEvent(EventType.updateFreeCount)
    }
    ask(CSProtos.CardUp, {}, { accepted })
  }

  CardRaffle(raffleType: number, num: number) {
    const request = { raffleType, num }
    this.awaitedPool = raffleType
    if (raffleType === AD_POOL) SdkManager.playRewardAd(CSProtos.CardRaffle, request)
    else ask(CSProtos.CardRaffle, request, this.drawAnswers)
  }

  /** Takes the cards of a draw of ten, which the server holds back until they were shown. */
  CardRaffleDraw(index: number) {
    ask(CSProtos.CardRaffleDraw, { index })
  }

  CardRecordList(onDone?: () => void) {
    const accepted = ({ recordList }: Proto.Card.G2C_CardRecordList) => {
      CardData.setExpRecordList(recordList)
      onDone?.()
    }
    ask(CSProtos.CardRecordList, {}, { accepted })
  }

  CardUpgrade(onlyId: number, itemList: Proto.Common.Item[]) {
    const request = { onlyId, itemList }
    ask(CSProtos.CardUpgrade, request, {
      accepted(reply) {
        const card = CardData.getCardData(reply.onlyId)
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
      },
    })
  }

  /** `id` lists the cards that are used up; they leave by a push. */
  CardUpgradeStar(onlyId: number, id: number[]) {
    const request = { onlyId, id }
    ask(CSProtos.CardUpgradeStar, request, {
      accepted(reply) {
        const card = CardData.getCardData(reply.onlyId)
        if (!card) return
        card.cardStar = reply.cardStar
        StampData.updateCollection(card)
        EventManager.sendEvent(EventType.cardUpStar, reply)
        UIManager.openWin(WinType.UpStarResultWin, { onlyId: card.onlyId })
        StampData.updateRedPoint()
      },
    })
  }

  CardUse(onlyId: number, buildId: number) {
    const request = { onlyId, buildId }
    ask(CSProtos.CardUse, request, {
      accepted(reply) {
        const card = CardData.getCardData(reply.onlyId)
        if (!card) return
        Object.assign(card, { buildId: reply.buildId, state: IN_BUILDING })
        UIManager.closeWin(WinType.SelectCardList)
        EventManager.sendEvent(EventType.CardUse, reply)
      },
    })
  }

  CardTakeoff(onlyId: number, buildId: number) {
    const request = { onlyId, buildId }
    ask(CSProtos.CardTakeoff, request, {
      accepted(reply) {
        const card = CardData.getCardData(reply.onlyId)
        if (!card) return
        if (card.buildId === reply.buildId) Object.assign(card, { buildId: 0, state: CardState.Free })
        EventManager.sendEvent(EventType.CardTakeoff, reply)
      },
    })
  }

  newDay() {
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

  /** The connection was lost after a draw was paid for and before its answer came: these are its cards. */
  private missedDraw({ card, tmpList }: Proto.Card.G2C_CardData): Draw | undefined {
    const raffleType = this.awaitedPool
    this.awaitedPool = 0
    if (!raffleType) return
    const arrived = card.filter(each => !isBorrowed(each) && !CardData.getCardData(each.onlyId))
    const cardId = tmpList[0]?.cardId ?? arrived.map(each => each.cardId)
    return [1, 10].includes(cardId.length) ? { raffleType, cardId } : undefined
  }

  private countAdDraw() {
    const endPause = () => {
      CardData.advDrawRefresh = false
    }
    CardData.advDrawRefresh = true
    TimerManager.scheduleOnce(endPause, this, setting('limitedAdPause'))
    CardData.setFreeCount(CardData.getFreeCount() + 1)
    EventManager.sendEvent(EventType.updateFreeCount)
  }

  private setAdDrawsUsed(count: number, { areNews = true } = {}) {
    CardData.setFreeCount(count)
    if (areNews) CardData.freeCountRedPoint = CardData.hasAdDrawsLeft()
    else CardData.updateAdvPedPoint()
  }
}

export const CardCtrl = new CardController()
