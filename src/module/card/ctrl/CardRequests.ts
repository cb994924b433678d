/** The part of `CardCtrl` that asks something for one card: a level, a star, work or rest. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { CSProtos } from '../../../../proto/generated/ProtoDefine.ts'
import { IN_BUILDING } from '../../../../rules/card.ts'
import { EventType, WinType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { NetManger } from '../../../core/NetManger.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { StampData } from '../../stampalbum/StampData.ts'
import { CardData } from '../CardData.ts'
import { type Card, CardState } from '../cardDefine.ts'

/**
 * Sends requests about single cards and applies the answers to the client's own records. Nothing
 * changes when a request is sent; `withCard` waits for the reply, finds the card and hands both to
 * the function for that request. Those functions write the card first and then send the event with
 * the reply, so listeners find the new state.
 */
declare module '../../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.cardLvUp]: { onlyId: number; lv: number }
    [EventType.cardUpGrade]: Proto.Card.G2C_CardUpgrade
    [EventType.cardUpStar]: Proto.Card.G2C_CardUpgradeStar
    [EventType.CardUse]: Proto.Card.G2C_CardUse
    [EventType.CardTakeoff]: Proto.Card.G2C_CardTakeoff
  }
}

declare module '../../../core/UIManager.ts' {
  interface WinParams {
    [WinType.UpStarResultWin]: Card
  }
}

export class CardRequests {
  CardUpgrade(onlyId: number, itemList: Proto.Common.Item[]) {
    NetManger.send(CSProtos.CardUpgrade, { onlyId, itemList }, withCard(levelled))
  }

  /** `id` lists the cards that are used up; they leave by a push. */
  CardUpgradeStar(onlyId: number, id: number[]) {
    NetManger.send(CSProtos.CardUpgradeStar, { onlyId, id }, withCard(starred))
  }

  CardUse(onlyId: number, buildId: number) {
    NetManger.send(CSProtos.CardUse, { onlyId, buildId }, withCard(assigned))
  }

  CardTakeoff(onlyId: number, buildId: number) {
    NetManger.send(CSProtos.CardTakeoff, { onlyId, buildId }, withCard(takenOff))
  }
}

/** Passes over a refusal, and a reply about a card whose loan has ended meanwhile. */
function withCard<Reply extends { errorCode: number; onlyId: number }>(apply: (card: Card, reply: Reply) => void) {
  return (reply: Reply) => {
    // The card is looked up when the reply arrives, not when the request leaves, since it may have
    // gone in between.
    const card = CardData.getCardData(reply.onlyId)
    if (!reply.errorCode && card) apply(card, reply)
  }
}

function levelled(card: Card, reply: Proto.Card.G2C_CardUpgrade) {
  const { onlyId, cardLv, cardExp } = reply
  // This must compare before the card is overwritten below, or no rise in level would be noticed.
  // A reply that brings only experience skips the window and `cardLvUp`, but still reaches
  // `cardUpGrade`.
  if (cardLv > card.cardLv) {
    if (!UIManager.isWinShowing(WinType.LvUpInfo)) UIManager.openWin(WinType.LvUpInfo)
    EventManager.sendEvent(EventType.cardLvUp, { onlyId, lv: cardLv })
  }
  Object.assign(card, { cardExp, cardLv })
  EventManager.sendEvent(EventType.cardUpGrade, reply)
}

function starred(card: Card, reply: Proto.Card.G2C_CardUpgradeStar) {
  // The star is written first because the collection is updated from this card and the result
  // window looks it up again by `onlyId`.
  card.cardStar = reply.cardStar
  StampData.updateCollection(card)
  EventManager.sendEvent(EventType.cardUpStar, reply)
  UIManager.openWin(WinType.UpStarResultWin, card)
  StampData.updateRedPoint()
}

function assigned(card: Card, reply: Proto.Card.G2C_CardUse) {
  Object.assign(card, { buildId: reply.buildId, state: IN_BUILDING })
  UIManager.closeWin(WinType.SelectCardList)
  EventManager.sendEvent(EventType.CardUse, reply)
}

function takenOff(card: Card, reply: Proto.Card.G2C_CardTakeoff) {
  // A late reply must not free a card that works elsewhere by now: if it names building 7 and the
  // card is in 9, the card stays as it is. The event is sent in either case.
  if (card.buildId === reply.buildId) Object.assign(card, { buildId: 0, state: CardState.Free })
  EventManager.sendEvent(EventType.CardTakeoff, reply)
}
