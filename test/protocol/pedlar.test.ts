/** Pedlars through the real protocol: who comes, deals, the booth's card, energy and refusals. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { AdType } from '../../rules/AdType.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { buildingsOfKind } from '../../server/features/building/village.ts'
import { handOf, newCard } from '../../server/features/card/cards.ts'
import { boothOf } from '../../server/features/pedlar/boothOf.ts'
import { makeableGoods } from '../../server/features/production/askableGoods.ts'
import { tables } from '../../tables/tables.ts'
import { standing } from '../../tools/client/staging.ts'
import { type Arrangement, grownTo, playBuilder } from './playBuilder.ts'

const [FIELD, FARM, WOOD, GRAIN_SHOP, LANTERN_TOWER] = [20130001, 20130011, 20130021, 20131001, 20121041]
const [RICE, HUSKED_RICE, BUN] = [10030001, 10031001, 10000013]
const DAY = 86400

/**
 * Merges the fields into the booth that the player already has, so fields left out keep their
 * values and two of these can follow each other.
 */
const booth =
  (fields: object): Arrangement =>
  player =>
    void Object.assign(boothOf(player), fields)
/**
 * Replaces the whole list with one pedlar in slot 1, who wants 10 rice for 120 coins and 6
 * experience. A `goldUp` of 1 marks his price as already raised.
 */
const waiting = (goldUp = 0) =>
  booth({
    pedlarList: [{ id: 1, talkId: 1, itemList: [{ itemNo: RICE, itemNum: 10 }], gold: 120, exp: 6, goldUp, expire: 0 }],
  })
const holding =
  (itemNo: number, itemNum: number): Arrangement =>
  ({ give, take, count }) => {
    // Taking the entire stock first makes the result exact, whatever the player starts with or
    // earlier arrangements gave; 0 leaves none.
    take([{ itemNo, itemNum: count(itemNo) }])
    give([{ itemNo, itemNum }])
  }
const working =
  (cardId: number): Arrangement =>
  player => {
    // The card needs a building of this kind to work in; without one the destructuring throws.
    const [{ buildId }] = buildingsOfKind(player, 10110032)
    handOf(player).own.push({ ...newCard(player, { cardId, cardLv: 1, cardStar: 5 }), buildId, state: 1 })
  }

async function play(...arrangements: Arrangement[]) {
  const anna = await playBuilder(...arrangements)
  // Asks the server anew on each call, so the answer fits the clock at that moment.
  const data = async () => (await anna.state()).pedlarData!
  // `arrange` empties the received messages, so this lists only changes since the last
  // arrangement, one number for each change pushed.
  const change = (itemNo: number) =>
    anna.client
      .messages(SCProtos.ItemChange)
      .flatMap(push => push.itemsChange)
      .filter(each => each.itemNo === itemNo)
      .map(each => each.changeNum)
  return { ...anna, data, change }
}

test('nobody comes before something can be made; then the teaching pedlars do, one to a slot', async () => {
  const { arrange, data } = await play()
  expect(await data()).toEqual({ energy: 200, recoverTimes: 0, freeRecoverTimes: 0, pedlarList: [], cdList: [] })
  await arrange(standing(FIELD))
  // One field is enough for the first pedlar to ask for rice. The grain shop and level 9 then
  // bring the others, the second of whom wants husked rice.
  expect((await data()).pedlarList).toMatchObject([{ id: 1, itemList: [{ itemNo: RICE, itemNum: 10 }], gold: 10 }])
  await arrange(grownTo(9), standing(GRAIN_SHOP))
  const { pedlarList } = await data()
  expect(pedlarList.map(({ id }) => id)).toEqual([1, 2, 3, 4, 5])
  expect(pedlarList[1].itemList).toEqual([{ itemNo: HUSKED_RICE, itemNum: 10 }])
})

test.each([
  [CSProtos.PedlarDeal, 5, [-10], 1],
  [CSProtos.PedlarRefuse, 60, [], 0],
] as const)('after request %i the slot pauses for %i seconds', async (id, pause, rice, deals) => {
  const { client, clock, state, change } = await play(standing(FIELD), waiting(), holding(RICE, 20))
  // Both requests go out before either is answered. The first empties the slot, so the second is
  // refused and the rice is paid only once.
  const replies = await Promise.all([1, 2].map(() => client.request(id, { id: 1 })))
  expect(replies).toMatchObject([{ errCode: 0, id: 1, time: clock.time + pause }, { errCode: 1 }])
  expect(change(RICE)).toEqual(rice)

  // One second before the end the slot is still empty. The end is a fixed moment: after a deal 4
  // of the 5 seconds are gone, and it lies 1 second ahead.
  clock.time += pause - 1
  expect(await state()).toMatchObject({
    pedlarData: { pedlarList: [], cdList: [{ id: 1, time: clock.time + 1 }] },
    roleData: { pedlar: { value: deals }, exp: { value: 6 * deals } },
  })
  // On the very second of the end the slot fills again, and an unrelated request is enough to have
  // the new pedlar pushed. His price is not raised yet.
  clock.time += 1
  await client.request(CSProtos.SystemTime, {})
  expect(client.messages(SCProtos.PedlarRefresh)).toMatchObject([{ pedlar: { id: 1, goldUp: 0 } }])
})

test('pedlars want whole tens of what can be made, and mostly what is in stock', async () => {
  let makeable = new Set<number>()
  const village = [grownTo(6), standing(FIELD, FARM, WOOD, GRAIN_SHOP), booth({ specials: 4 }), holding(RICE, 50)]
  // Arrangements run in order, so this one, coming last, sees the finished village.
  const { client, clock } = await play(...village, player => {
    makeable = makeableGoods(player)
  })
  // The 60 seconds are exactly the pause after a refusal, so each further round finds a new pedlar
  // in slot 1 to refuse.
  for (let i = 0; i < 200; i++, clock.time += 60) await client.request(CSProtos.PedlarRefuse, { id: 1 })
  const wishes = client.messages(SCProtos.PedlarRefresh).map(push => push.pedlar!.itemList)
  // Filtering for the wrong wishes makes a failure print them. `!itemNum` is needed because 0 is
  // also a multiple of ten.
  expect(wishes.flat().filter(({ itemNo, itemNum }) => !makeable.has(itemNo) || itemNum % 10 || !itemNum)).toEqual([])
  // Rice is the stocked good, so a wish counts only if it asks for nothing else. The bounds are
  // wide because the wishes are drawn by chance.
  const inStock = wishes.filter(wish => wish.every(({ itemNo }) => itemNo === RICE)).length / wishes.length
  expect(inStock).toBeGreaterThan(0.55)
  expect(inStock).toBeLessThan(0.8)
})

// Each card has the trade value 1216 + 512 here, which adds 86.4 %.
test.each([
  ['nobody', [], 600, 150],
  ['the lantern tower', [standing(LANTERN_TOWER)], 720, 150],
  ['a card that brings energy', [working(405)], 1119, 155],
  ['a card that adds 20 % and 30 % to a rise', [working(408)], 1419, 150],
  ['a card that makes rises cheaper', [working(410)], 1119, 170],
] as const)('a raised deal of 120 coins with %s', async (_, help, coins, energy) => {
  // The raise lifts 120 coins to 600 and costs 50 of 200 energy. The tower makes that 720.
  // Percentages of a card add up before they apply, and the result is rounded up: 600 * 1.864 =
  // 1118.4 gives 1119, and with 20 % and 30 % more, 600 * 2.364 = 1418.4 gives 1419.
  const { client, data, change } = await play(waiting(), holding(RICE, 10), ...help)
  await client.request(CSProtos.PedlarGoldUp, { id: 1 })
  await client.request(CSProtos.PedlarDeal, { id: 1 })
  expect([change(GOLD_ITEM_ID), (await data()).energy]).toEqual([[coins], energy])
  // In the table only the rows with a card pay more than 720, and only there does a card learn
  // from the deal.
  expect(client.messages(SCProtos.CardUpdateExp)).toHaveLength(coins > 720 ? 1 : 0)
})

test('energy returns by the minute however often one looks, and a full bar saves nothing up', async () => {
  const { client, clock, arrange, data } = await play(waiting())
  async function after(seconds: number) {
    clock.time += seconds
    return (await data()).energy
  }
  // A day with a full bar comes first; had it been saved up, the energy would jump right after the
  // raise.
  await after(DAY)
  await client.request(CSProtos.PedlarGoldUp, { id: 1 })
  // The looks fall 59, 90 and 120 seconds after the raise. The one at 90 grants a single point and
  // must keep the 30 seconds left over, or the next would still show 151.
  expect([await after(59), await after(31), await after(30), await after(7 * DAY)]).toEqual([150, 151, 152, 200])
  // Level 2 lifts the limit to 210. The week spent mostly at 200 does not count towards it, so the
  // first new point takes a full minute.
  await arrange(grownTo(2))
  expect([await after(0), await after(60), await after(DAY)]).toEqual([200, 201, 210])
})

test('refills are free, watched, eaten or bought at rising prices, and start anew each day', async () => {
  const { client, clock, arrange, data, change } = await play(holding(DIAMOND_ITEM_ID, 1000), holding(BUN, 1))
  async function refill(send: () => Promise<unknown> = () => client.request(CSProtos.PedlarRecover, {})) {
    // Besides setting the energy, this clears the messages, so the changes returned belong to this
    // refill alone.
    await arrange(booth({ energy: 150 }))
    await send()
    return [(await data()).energy, ...change(BUN), ...change(DIAMOND_ITEM_ID)]
  }
  const free = () => client.request(CSProtos.PedlarFreeRecover, {})
  // The advertisement request carries the refill as an encoded frame.
  const buff = encodeFrame(CSProtos.PedlarRecover, {})
  const watched = () => client.request(CSProtos.GameWatchAds, { type: AdType.PedelarEnergy, buff })
  // Each of the two ways works once a day: 150 + 200 = 350 at first, then the energy stays at 150.
  for (const send of [free, watched]) expect([await refill(send), await refill(send)]).toEqual([[350], [150]])
  expect(await refill()).toEqual([350, -1])
  // The single bun is used up before diamonds are touched. All six purchases succeed, so neither
  // the bun nor the advertisement counts towards the daily limit of 6.
  for (const price of [10, 20, 30, 50, 100, 100]) expect(await refill()).toEqual([350, -price])
  clock.time += DAY
  expect([await refill(free), await refill()]).toEqual([[350], [350, -10]])
})

const { PedlarDeal, PedlarRefuse, PedlarGoldUp, PedlarRecover, PedlarFreeRecover } = CSProtos
/**
 * One point less than a raise costs, and no bun, so that a refill has to be paid with diamonds.
 */
const tired = [booth({ energy: 49 }), holding(BUN, 0)]

test.each([
  [PedlarDeal, { id: 1 }, [holding(RICE, 9)], '货物不足'],
  [PedlarDeal, { id: 2 }, [holding(RICE, 10)], '货郎已经走了'],
  [PedlarRefuse, { id: -1 }, [], '货郎已经走了'],
  [PedlarGoldUp, { id: 1001 }, [], '货郎已经走了'],
  [PedlarGoldUp, { id: 1 }, [waiting(1)], '已经提过价了'],
  [PedlarGoldUp, { id: 1 }, tired, '体力不足'],
  [PedlarRecover, {}, [], '体力已满，无需恢复'],
  [PedlarRecover, {}, [...tired, holding(DIAMOND_ITEM_ID, 9)], '信用券不足'],
  [PedlarRecover, {}, [...tired, booth({ recoverTimes: 6 })], '今天恢复次数已用完'],
  [PedlarFreeRecover, {}, [], '体力已满，无需恢复'],
  [PedlarFreeRecover, {}, [...tired, booth({ freeRecoverTimes: 1 })], '今天已经领过了'],
] as const)('request %i with %j is refused and changes nothing (%#)', async (id, request, arrangements, text) => {
  // The default pedlar comes first, so that a row can replace him with its own.
  const { client, state } = await play(waiting(), ...arrangements)
  const before = await state()
  const { errCode } = await client.request(id, request)
  // Error texts are keyed by the id of the reply, which is one above that of the request: code 2
  // for request n is row 100 * (n + 1) + 2.
  expect(tables.ErrorCode[100 * (id + 1) + errCode]?.text).toBe(text)
  expect(await state()).toEqual(before)
})
