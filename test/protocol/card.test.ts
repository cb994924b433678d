/** Cards that a player holds: levels, stars, work, loans and the album. */
import { expect, test } from 'vitest'
import type { RequestOf } from '../../proto/generated/ProtoDefine.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { buildingsOf, mainHouseOf } from '../../server/features/building/village.ts'
import { addBorrowedCard } from '../../server/features/card/borrowedCards.ts'
import { findCard } from '../../server/features/card/cards.ts'
import { gainCardExp } from '../../server/features/card/experience.ts'
import type { Player } from '../../server/game/Player.ts'
import { setting } from '../../tables/setting.ts'
import { tables } from '../../tables/tables.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import { playWithCards } from './playWithCards.ts'

/**
 * The setting lists the training books in order. The second one isn't needed here.
 */
const [BOOK, , BEST_BOOK] = setting('trainingBooks')
/**
 * Ids of the added buildings, far above the low ids of the start village so that they don't meet.
 */
const [FIELD, OTHER_FIELD] = [901, 902]
const FARMLAND_1 = 20130001
const books = (itemNum: number, itemNo = BOOK) => [{ itemNo, itemNum }]

/**
 * Writes the fields straight into the village. Both have the same position, which placing them by
 * request would refuse, but cards only look at the building id.
 */
function addFields(player: Player) {
  for (const buildId of [FIELD, OTHER_FIELD])
    buildingsOf(player).push({ buildId, buildNo: FARMLAND_1, posX: 57, posY: 65, direction: 0, queueLimit: 2 })
}

/**
 * The loan ends 100 seconds from now. The borrowed card has 3 stars, more than the player's own
 * copies, so a mix-up of the two would show.
 */
const borrow = (player: Player, cardId: number) =>
  addBorrowedCard(player, { cardId, cardLv: 5, cardStar: 3 }, { lenderId: 7, endsAt: player.now + 100 })

test('books cost coins and raise a card up to the limit of its star', async () => {
  const anna = await playWithCards([301], { [BOOK]: 1, [BEST_BOOK]: 9, [GOLD_ITEM_ID]: 300_000 })
  const read = (itemList: ReturnType<typeof books>) =>
    anna.client.request(CSProtos.CardUpgrade, { onlyId: 1, itemList })
  // Levels 1 to 4 need 100, 100, 100 and 150.
  expect(await read(books(1))).toMatchObject({ cardLv: 5, cardExp: 50 })
  // The card stops at level 20, the limit for one star, and keeps the points left over.
  expect(await read(books(8, BEST_BOOK))).toMatchObject({ cardLv: 20, cardExp: 7600 })
  expect(errorText(SCProtos.CardUpgrade, await read(books(1, BEST_BOOK)))).toBe('已达到当前星级的等级上限')
  const state = await stateOf(anna)
  // The refused book is still there: 8 of the 9 best books were used, and the coins paid only for
  // the two readings that succeeded.
  expect([BOOK, BEST_BOOK, GOLD_ITEM_ID].map(item => countOf(state, item))).toEqual([0, 1, 59_500])
})

test('work teaches: a full bar is no level yet, and only the latest records are kept', async () => {
  const { client, arrange, cardData } = await playWithCards([301, 309])
  // Gives the card points as a finished job would, without running one. The result is a step for
  // arrange.
  const work = (onlyId: number, exp: number) => (player: Player) =>
    gainCardExp(player, findCard(player, onlyId), { exp, at: 'building', buildNo: FARMLAND_1 })
  for (const step of [work(1, 100), work(1, 1), work(2, 500)]) await arrange(step)
  // 100 points fill the bar of level 1 but don't raise the card. The next point does, and 101 -
  // 100 = 1 remains. Card 309 can't be upgraded, so its 500 points cause no push.
  expect(client.messages(SCProtos.CardUpdateExp)).toEqual([
    { onlyId: 1, cardLv: 1, cardExp: 100 },
    { onlyId: 1, cardLv: 2, cardExp: 1 },
  ])
  // The red dot is announced once. Further records while it is still on cause no second push.
  expect([client.messages(SCProtos.CardRecordUpdate).length, (await cardData()).isRecordRed]).toEqual([1, 1])

  await arrange(player => Array.from({ length: 40 }, (_, i) => work(1, i + 1)(player)))
  const { recordList } = await client.request(CSProtos.CardRecordList, {})
  // Of all the records 30 are kept, the newest first, so the one with 40 points leads the list.
  expect(recordList).toHaveLength(30)
  expect(recordList[0]).toMatchObject({ cardId: 301, addExp: 40, addType: 1, buildId: FARMLAND_1 })
  // Asking for the list is what puts the red dot out.
  expect((await cardData()).isRecordRed).toBe(0)
})

test('stars use cards up, widen the storehouse, and take down the photo of a card that has gone', async () => {
  // Ids follow the order of this list from 1: cards 1 to 4 are 501, cards 5 to 9 are 302, and card
  // 10 is 303.
  const anna = await playWithCards([501, 501, 501, 501, 302, 302, 302, 302, 302, 303], { [GOLD_ITEM_ID]: 11_000 })
  const [gone, kept] = [302, 501].map(id => tables.Card[id].people)
  await anna.client.request(CSProtos.ChangeRoleData, { photos: [{ value: gone }, { value: kept }] })
  await anna.client.request(CSProtos.CardUpgradeStar, { onlyId: 1, id: [2] })
  // The third star takes eight cards, two copies of the same card among them. They must not
  // include the card itself.
  await anna.client.request(CSProtos.CardUpgradeStar, { onlyId: 1, id: [5, 6, 7, 3, 4, 8, 9, 10] })

  const { card, collection } = await anna.cardData()
  expect(card).toMatchObject([{ onlyId: 1, cardStar: 3 }])
  // The album remembers the best star of every card ever held, so 302 and 303 stay in it although
  // their cards are used up.
  expect(collection.map(Object.values)).toEqual([
    [501, 3],
    [302, 1],
    [303, 1],
  ])
  // One card for the second star and eight for the third.
  expect(anna.client.messages(SCProtos.CardDel).flatMap(push => push.onlyId)).toHaveLength(9)
  const state = await stateOf(anna)
  expect(countOf(state, GOLD_ITEM_ID)).toBe(0)
  expect(state.roleData?.bank?.value).toBe(anna.info.roleData!.bank!.value + 60)
  // The photo of 302 goes with its last card. The other one moves up, and the list is filled with
  // zeros to five places.
  expect(state.roleData?.photos.map(photo => photo.value)).toEqual([kept, 0, 0, 0, 0])
})

test('a card stays in its building while that has a job', async () => {
  const { client, arrange, server, cardData } = await playWithCards([301])
  await arrange(addFields)
  const place = { onlyId: 1, buildId: FIELD }
  await client.request(CSProtos.CardUse, place)
  await client.request(CSProtos.AddProductToQueue, { buildId: FIELD, productNo: 10200001 })
  expect(errorText(SCProtos.CardTakeoff, await client.request(CSProtos.CardTakeoff, place))).toBe(
    '建筑正在生产，先等等',
  )
  // The hour finishes the job. The goods are still uncollected, and the card may leave all the
  // same.
  server.clock.time += 3600
  await client.request(CSProtos.CardTakeoff, place)
  expect((await cardData()).card).toMatchObject([{ buildId: 0, state: 0 }])
})

test('a borrowed card keeps its own copies from work until the loan ends', async () => {
  const { client, arrange, server, cardData } = await playWithCards([301])
  // The fields must exist before a card is sent there. The player's own card has id 1, and the
  // borrowed one becomes id 2.
  await arrange(player => [addFields(player), borrow(player, 301)])
  await client.request(CSProtos.CardUse, { onlyId: 2, buildId: FIELD })
  // One second before the end the loan still counts, so the player's own copy is kept from the
  // other field too.
  server.clock.time += 99
  const refused = await client.request(CSProtos.CardUse, { onlyId: 1, buildId: OTHER_FIELD })
  expect(errorText(SCProtos.CardUse, refused)).toBe('这位人才已经在别处工作')
  server.clock.time += 1
  // At exactly 100 seconds the loan is over. The borrowed card leaves first, which frees its field
  // for the player's own copy.
  await client.request(CSProtos.CardUse, { onlyId: 1, buildId: FIELD })
  expect(client.messages(SCProtos.CardExpire)).toEqual([{ onlyId: 2 }])
  // The album shows 1 star, so the 3 stars of the borrowed card were never entered.
  expect(await cardData()).toMatchObject({ card: [{ onlyId: 1, buildId: FIELD }], collection: [{ maxStar: 1 }] })
})

test('a level of a set is paid once, also when the card came as an item', async () => {
  const anna = await playWithCards([306], { [DIAMOND_ITEM_ID]: 1 })
  // The item turns into its card at once, so none of it is left in the count below.
  await anna.arrange(({ give }) => give([{ itemNo: 10011006, itemNum: 1 }]))
  const replies = await Promise.all([101, 101].map(id => anna.client.request(CSProtos.CardDrawCollection, { id })))
  expect(replies.map(reply => errorText(SCProtos.CardDrawCollection, reply))).toEqual([undefined, '奖励已经领过了'])
  const state = await stateOf(anna)
  // The reward of 10 diamonds is added once to the 1 from the start.
  expect([countOf(state, DIAMOND_ITEM_ID), countOf(state, 10011006)]).toEqual([11, 0])
  expect((await anna.cardData()).collectId).toEqual([101])
})

test('refusals name their reason and change nothing', async () => {
  // The ids in the cases below are positions in this list, counted from 1. Inserting a card in the
  // middle shifts every later id.
  const held = [501, 501, 501, 301, 301, 301, 309, 502, 302, 503, 503, 503, 504, 303, 303, 303, 303, 303]
  const anna = await playWithCards(held, { [BOOK]: 2, [GOLD_ITEM_ID]: 999 })
  const borrowed = held.length + 1
  let house = 0
  // Card 8 is at the highest star, and card 10 is a star above its copies. The id of the main
  // house is only known here, so it is kept for the cases.
  await anna.arrange(player => {
    addFields(player)
    borrow(player, 306)
    house = mainHouseOf(player).buildId
    findCard(player, 8)!.cardStar = 5
    findCard(player, 10)!.cardStar = 2
  })
  // Card 3 now works in the first field. The cases about a busy card, an occupied building and
  // work elsewhere depend on it.
  await anna.client.request(CSProtos.CardUse, { onlyId: 3, buildId: FIELD })
  const before = [await anna.cardData(), await stateOf(anna)]

  const { CardUpgrade, CardUpgradeStar, CardUse, CardTakeoff, CardDrawCollection } = CSProtos
  const UNFIT = '所选人才不符合升星条件'
  // Entries are judged singly and in sum: 2 books and -1 are refused although 1 would be left, and
  // 2 and 2 ** 31 - 1 together must not overflow into a small number.
  const cases: [keyof RequestOf, object, string][] = [
    [CardUpgrade, { onlyId: 99, itemList: books(1) }, '人才不存在'],
    [CardUpgrade, { onlyId: borrowed, itemList: books(1) }, '借来的人才不能升级'],
    [CardUpgrade, { onlyId: 7, itemList: books(1) }, '这位人才不能升级'],
    [CardUpgrade, { onlyId: 1, itemList: [] }, '请先选择课本'],
    [CardUpgrade, { onlyId: 1, itemList: [...books(2), ...books(-1)] }, '请先选择课本'],
    [CardUpgrade, { onlyId: 1, itemList: books(1, GOLD_ITEM_ID) }, '请先选择课本'],
    [CardUpgrade, { onlyId: 1, itemList: [...books(2), ...books(2 ** 31 - 1)] }, '课本不足'],
    [CardUpgrade, { onlyId: 1, itemList: books(2) }, '硬币不足'],
    [CardUpgradeStar, { onlyId: borrowed, id: [] }, '借来的人才不能升星'],
    [CardUpgradeStar, { onlyId: 7, id: [] }, '这位人才不能升星'],
    [CardUpgradeStar, { onlyId: 8, id: [] }, '已经是最高星级'],
    [CardUpgradeStar, { onlyId: 1, id: [1] }, UNFIT],
    [CardUpgradeStar, { onlyId: 1, id: [9] }, UNFIT],
    [CardUpgradeStar, { onlyId: 1, id: [2, 9] }, UNFIT],
    [CardUpgradeStar, { onlyId: 4, id: [5, 5] }, UNFIT],
    [CardUpgradeStar, { onlyId: 11, id: [10] }, UNFIT],
    [CardUpgradeStar, { onlyId: 10, id: [11, 12, 13, 14, 15, 16, 17, 18] }, UNFIT],
    [CardUpgradeStar, { onlyId: 1, id: [3] }, '所选人才正在工作'],
    [CardUpgradeStar, { onlyId: 4, id: [5, 6] }, '硬币不足'],
    [CardUse, { onlyId: 99, buildId: OTHER_FIELD }, '人才不存在'],
    [CardUse, { onlyId: 4, buildId: -1 }, '建筑不存在'],
    [CardUse, { onlyId: 4, buildId: house }, '这里不能安排人才'],
    [CardUse, { onlyId: 4, buildId: FIELD }, '这里已经有人才了'],
    [CardUse, { onlyId: 3, buildId: OTHER_FIELD }, '这位人才已经在别处工作'],
    [CardTakeoff, { onlyId: 1, buildId: FIELD }, '这位人才不在这里工作'],
    [CardTakeoff, { onlyId: 1, buildId: 0 }, '这位人才不在这里工作'],
    [CardDrawCollection, { id: 101 }, '还没有达到要求'],
    [CardDrawCollection, { id: 703 }, '还没有达到要求'],
    [CardDrawCollection, { id: 706 }, '没有这项奖励'],
  ]
  // For these requests the id of the reply is one above that of the request. The request is passed
  // as the message, so that a failure tells which case it was.
  for (const [id, request, text] of cases)
    expect(errorText(id + 1, await anna.client.request(id, request)), JSON.stringify(request)).toBe(text)
  // One comparison after all cases is enough, since any change that a refusal left behind would
  // still be there.
  expect([await anna.cardData(), await stateOf(anna)]).toEqual(before)
})
