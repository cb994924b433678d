/** Follows what the server does to the cards by itself: they come, learn at work, and go. */
import { SCProtos } from '../../../../proto/generated/ProtoDefine.ts'
import { isBorrowed } from '../../../../rules/card.ts'
import { EventType, RedPointType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { NetManger } from '../../../core/NetManger.ts'
import { RedPointManager } from '../../../core/RedPointManager.ts'
import { StampData } from '../../stampalbum/StampData.ts'
import { CardData } from '../CardData.ts'
import type { Card } from '../cardDefine.ts'

/**
 * Registers listeners for the server's card messages and keeps `CardData`, the collection and the
 * red points in step with them. Cards of one's own and borrowed cards take separate paths, both
 * when they come and when they go.
 */
declare module '../../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.AddCard]: { onlyId: number }
  }
}

export function followCardPushes(owner: object) {
  NetManger.addMsgListener(SCProtos.CardDel, ({ onlyId }) => remove(onlyId), owner)
  // A message without a card is passed over.
  NetManger.addMsgListener(SCProtos.CardAdd, ({ card }) => card && add(card), owner)
  NetManger.addMsgListener(SCProtos.CardUpdateExp, copyExp, owner)
  NetManger.addMsgListener(SCProtos.CardExpire, ({ onlyId }) => CardData.delectBorrowCard(onlyId), owner)
  NetManger.addMsgListener(SCProtos.CardRecordUpdate, () => RedPointManager.update(RedPointType.Card, true), owner)
}

function add(card: Card) {
  // A borrowed card leaves here early, so it neither enters the collection nor causes `AddCard`.
  if (isBorrowed(card)) {
    CardData.setBorrowCard(card)
    return EventManager.sendEvent(EventType.UpdateBorrowCard)
  }
  CardData.addCard(card)
  StampData.updateCollection(card)
  // Sent after the card is stored, so that a listener can find it by its `onlyId`.
  EventManager.sendEvent(EventType.AddCard, { onlyId: card.onlyId })
  StampData.updateRedPoint()
}

function remove(onlyIds: readonly number[]) {
  for (const onlyId of onlyIds) CardData.deleteCardById(onlyId)
  // Once after the loop is enough, however many cards have gone.
  StampData.updateRedPoint()
}

/**
 * Writes level and experience into the held card without sending an event; an unknown `onlyId` is
 * ignored.
 */
function copyExp({ onlyId, cardExp, cardLv }: Pick<Card, 'onlyId' | 'cardExp' | 'cardLv'>) {
  const card = CardData.getCardData(onlyId)
  if (card) Object.assign(card, { cardExp, cardLv })
}
