/** The controllers of cards and album against the real server. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { addBorrowedCard } from '../../server/features/card/borrowedCards.ts'
import type { BaseWindow } from '../../src/core/BaseWindow.ts'
import { EventType, RedPointType, WinType } from '../../src/core/Define.ts'
import { EventManager } from '../../src/core/EventManager.ts'
import { NetManger } from '../../src/core/NetManger.ts'
import { RedPointManager } from '../../src/core/RedPointManager.ts'
import { TimerManager } from '../../src/core/TimerManager.ts'
import { CardCtrl } from '../../src/module/card/CardCtrl.ts'
import { CardData } from '../../src/module/card/CardData.ts'
import { DRAW_CARD_ITEM_ID, DrawType } from '../../src/module/card/cardDefine.ts'
import { initCard } from '../../src/module/card/initCard.ts'
import { mainCtrl } from '../../src/module/main/mainCtrl.ts'
import { StampCtrl } from '../../src/module/stampalbum/StampCtrl.ts'
import { StampData } from '../../src/module/stampalbum/StampData.ts'
import { playWithCards } from '../protocol/playWithCards.ts'
import { connectTo } from './connectTo.ts'
import { freshClient } from './freshClient.ts'

const BOOK = 10010001
const roundTrip = () => new Promise(resolve => NetManger.send(CSProtos.SystemTime, {}, resolve))
/** The second trip is for the requests that replies have set off. */
const settled = () => roundTrip().then(roundTrip)

async function logIn({ login }: Awaited<ReturnType<typeof playWithCards>>) {
  const client = freshClient()
  RedPointManager.init()
  initCard.init()
  await connectTo(login.url)
  mainCtrl.requestPlayerInfo(login.roleId, login.roleToken, () => {})
  CardCtrl.reqCardData()
  await settled()
  return client
}

test('a drawn card is welcomed after the animation, completes a set, and learns from a book', async () => {
  const { opened, events } = await logIn(await playWithCards([501], { [BOOK]: 1, [GOLD_ITEM_ID]: 500 }))
  const windows = () => opened.splice(0).map(([type]) => WinType[type])
  windows()
  CardCtrl.CardRaffle(2, 1)
  await settled()
  expect([windows(), RedPointManager.getRedPoint(RedPointType.StampAlbum)]).toEqual([['DrawCardAni'], 1])
  for (const seconds of [3.5, 0]) TimerManager.doUpdate(seconds)
  expect([windows(), CardData.firstGetIds]).toEqual([['DrawOneResult', 'newCardAniWin'], [306]])

  StampCtrl.CardDrawCollection(101)
  CardCtrl.CardUpgrade(2, [{ itemNo: BOOK, itemNum: 1 }])
  await settled()
  expect([StampData.getCollectId(), RedPointManager.getRedPoint(RedPointType.StampAlbum)]).toEqual([[101], 0])
  expect([windows(), CardData.getCardData(2)?.cardLv]).toEqual([['LvUpInfo'], 5])
  expect(events).toContainEqual(['cardLvUp', { onlyId: 2, lv: 5 }])
})

test('a second draw waits until the result of the first has closed', async () => {
  const { opened } = await logIn(await playWithCards([], { [DRAW_CARD_ITEM_ID]: 11 }))
  const results = () => opened.filter(([type]) => type === WinType.DrawOneResult || type === WinType.DrawTenResult)
  CardCtrl.CardRaffle(2, 1)
  CardCtrl.CardRaffle(2, 10)
  await settled()
  TimerManager.doUpdate(3.5)
  TimerManager.doUpdate(3.5)
  expect(results()).toHaveLength(1)
  EventManager.sendEvent(EventType.CloseWin, { winType: WinType.DrawOneResult } as BaseWindow)
  for (const seconds of [0, 0, 3.5, 3.5]) TimerManager.doUpdate(seconds)
  expect(results().map(([type]) => WinType[type])).toEqual(['DrawOneResult', 'DrawTenResult'])
  expect(CardData.firstGetIds).not.toContain(306)
})

test('ten cards that were never confirmed arrive at the next login', async () => {
  const anna = await playWithCards([], { [DRAW_CARD_ITEM_ID]: 10 })
  const { cardId } = await anna.client.request(CSProtos.CardRaffle, { raffleType: 2, num: 10 })
  await logIn(anna)
  expect(CardData.getCardList().map(card => card.cardId)).toEqual(cardId)
})

test('a star reaches the album, and cards used up unheard are gone after a reconnection', async () => {
  await logIn(await playWithCards([501, 501], { [GOLD_ITEM_ID]: 1000 }))
  const spare = CardData.getCardData(2)!
  CardCtrl.CardUpgradeStar(1, [2])
  await settled()
  expect([CardData.getCardIDs(), StampData.getCollectMaxStar(501)]).toEqual([[1], 2])

  CardData.addCard(spare)
  EventManager.sendEvent(EventType.ReconnectLogin)
  await settled()
  expect(CardData.getCardIDs()).toEqual([1])
})

test('a look at the draws takes their badge away until a day begins, also across a reconnection', async () => {
  const anna = await playWithCards([], { [DRAW_CARD_ITEM_ID]: 0 })
  await logIn(anna)
  const points = [RedPointManager.getRedPoint(RedPointType.CardDraw, DrawType.Normal)]
  const note = () => points.push(RedPointManager.getRedPoint(RedPointType.CardDraw, DrawType.Normal))
  CardData.freeCountRedPoint = false
  EventManager.sendEvent(EventType.ReconnectLogin)
  await settled()
  note()
  anna.server.clock.time += 86400
  await settled()
  note()
  expect(points).toEqual([1, 0, 1])
})

test('a draw for an advertisement is counted, and midnight brings new ones and another pool', async () => {
  const anna = await playWithCards()
  await logIn(anna)
  CardCtrl.CardUp()
  CardCtrl.CardRaffle(1, 1)
  await settled()
  const yesterday = CardData.todayCardUp
  expect([CardData.getFreeCount(), CardData.getCardNums()]).toEqual([1, 1])

  anna.server.clock.time += 86400
  await settled()
  expect(CardData.getFreeCount()).toBe(0)
  expect(CardData.todayCardUp).not.toBe(yesterday)
})

test('the windows hear of a borrowed card that goes home', async () => {
  const anna = await playWithCards()
  const loan = { lenderId: 7, endsAt: anna.server.clock.time + 100 }
  await anna.arrange(player => addBorrowedCard(player, { cardId: 301, cardLv: 5, cardStar: 3 }, loan))
  const { events } = await logIn(anna)
  expect(CardData.getBorrowCardList()).toMatchObject([{ cardId: 301 }])
  events.length = 0
  anna.server.clock.time += 100
  await settled()
  expect(events).toContainEqual(['UpdateBorrowCard'])
  expect(CardData.getBorrowCardList()).toEqual([])
})
