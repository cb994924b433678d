/** Jobs, workers, boxes and cards, through the real protocol. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { AdType } from '../../rules/AdType.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID, UNLOCK_SLOT_ITEM_ID } from '../../rules/items.ts'
import { buildingsOf, mainHouseOf, releaseWorkers } from '../../server/features/building/village.ts'
import { addBorrowedCard } from '../../server/features/card/borrowedCards.ts'
import { giveCards } from '../../server/features/card/giveCards.ts'
import { makeableGoods } from '../../server/features/production/askableGoods.ts'
import { isProducing } from '../../server/features/production/lines.ts'
import type { Player } from '../../server/game/Player.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { countOf } from '../../tools/client/readReply.ts'
import { stage } from '../../tools/client/staging.ts'
import {
  FELL_WOOD,
  FIELD,
  GRAIN_SHOP,
  GROW_RICE,
  HUSK_RICE,
  type Producer,
  playProducer,
  RICE,
  TREE_FARM,
} from './playProducer.ts'

const rice = (itemNum: number) => (player: Player) => player.give([{ itemNo: RICE, itemNum }])

/** Building, status, and the end in seconds after the start of the test. */
async function jobsOf({ queues, start }: Producer) {
  const { productQueueList } = await queues()
  // The `&&` keeps the 0 of a job that has not started, which would otherwise turn into a large
  // negative number. In these tests status 1 is running, 2 waiting to start, and 3 finished but
  // held up by a full box.
  return productQueueList.map(({ buildId, status, endTime }) => [buildId, status, endTime && endTime - start])
}
const boxOf = async (anna: Producer) => (await anna.queues()).finishProductList.map(lot => [lot.slot, lot.productNum])

/**
 * Measured against the state right after the arrangement, so the numbers add up over the whole
 * test, not since the last call.
 */
async function gainsOf(anna: Producer, ...itemNos: number[]) {
  const after = await stateOf(anna)
  return itemNos.map(itemNo => countOf(after, itemNo) - countOf(anna.info, itemNo))
}

test('jobs follow each other into the box; a full box holds the queue up until a cell is collected', async () => {
  const anna = await playProducer([FIELD])
  await anna.add(101, GROW_RICE, GROW_RICE, GROW_RICE, GROW_RICE)
  anna.clock.time += 49
  expect(await boxOf(anna)).toEqual([])
  // At 1000 seconds the jobs have ended at 50, 100 and 150. The first two fill both cells, the
  // third is held up, and the fourth has not begun.
  anna.clock.time += 951
  expect(await jobsOf(anna)).toEqual([
    [101, 3, 150],
    [101, 2, 0],
  ])
  // A finished job gives its worker back even when its goods find no cell.
  expect((await stateOf(anna)).roleData?.curHuman).toEqual({ value: 0 })

  // The freed cell takes the third lot at once, and the fourth job starts at this moment, not at
  // 150: 1000 + 50 = 1050.
  expect(await anna.collect(101, 1)).toEqual({ errorCode: 0, exp: 1, itemList: [{ itemNo: RICE, itemNum: 10 }] })
  // The list pushed by collecting must equal what a later query returns.
  expect(anna.client.messages(SCProtos.BuildGetProductQueue).at(-1)).toEqual(await anna.queues())
  expect([await jobsOf(anna), await boxOf(anna)]).toEqual([
    [[101, 1, 1050]],
    [
      [1, 10],
      [2, 10],
    ],
  ])
  expect((await stateOf(anna)).roleData).toMatchObject({ curHuman: { value: 1 }, exp: { value: 1 } })

  // The second request finds the cell already empty and gets code 2. The other lot stays in cell 2
  // and does not move up.
  const twice = await Promise.all([anna.collect(101, 1), anna.collect(101, 1)])
  expect([twice.map(reply => reply.errorCode), await boxOf(anna)]).toEqual([[0, 2], [[2, 10]]])
  const { finishProduct } = await anna.client.request(CSProtos.BuildUpdateFinishProduct, { buildId: 101 })
  expect(finishProduct).toEqual([{ buildId: 101, slot: 1, productNo: RICE, productNum: 10 }])

  // The fourth job ends now. Four jobs of 10 rice and 3 coins make the 40 and the -12.
  anna.clock.time += 50
  for (const slot of [1, 2]) await anna.collect(101, slot)
  expect(await gainsOf(anna, RICE, GOLD_ITEM_ID)).toEqual([40, -12])
  await stage(anna.client, player => expect(isProducing(player, 101)).toBe(false))
})

test('free workers go to the oldest job that they suffice for, at the moment when they come free', async () => {
  const anna = await playProducer([GRAIN_SHOP, TREE_FARM, GRAIN_SHOP, FIELD], rice(60))
  // With 4 workers, this job takes 3 until second 60, and the next two wait for 3 each. The rice
  // needs only the one left over, so it starts at once although it is the youngest.
  await anna.add(101, HUSK_RICE)
  await anna.add(103, HUSK_RICE)
  await anna.add(102, FELL_WOOD)
  await anna.add(101, HUSK_RICE)
  await anna.add(104, GROW_RICE)
  expect(await jobsOf(anna)).toContainEqual([104, 1, 50])
  // At 60 the second shop starts, being the oldest job waiting, and ends at 120. Only then can the
  // wood start, and it ends at 120 + 600 = 720, not counted from the look at 130. The last husking
  // still waits.
  anna.clock.time += 130
  expect(await jobsOf(anna)).toEqual([
    [101, 2, 0],
    [102, 1, 720],
  ])
})

test('a job starts when builders come back', async () => {
  const anna = await playProducer([TREE_FARM], player => {
    // Two of the 4 workers are away, and felling needs 3.
    player.role.record.curHuman = 2
  })
  await anna.add(101, FELL_WOOD)
  anna.clock.time += 1000
  // Releasing the workers starts the job by itself and pushes the new list, so the end is 1000 +
  // 600, without another request.
  await stage(anna.client, player => releaseWorkers(player, 2))
  expect(anna.client.messages(SCProtos.BuildGetProductQueue).at(-1)?.productQueueList[0].endTime).toBe(
    anna.start + 1600,
  )
})

test('a week away gives exactly what staying online does, with cards that learn and a loan that ends', async () => {
  const WEEK = 7 * 86400
  async function play(steps: number[]) {
    const anna = await playProducer([TREE_FARM + 3, TREE_FARM + 3, GRAIN_SHOP + 3, FIELD + 3], player => {
      const [own] = giveCards(player, [502])
      // So close to the next level that the card rises during the run, which changes the later
      // jobs.
      Object.assign(own, { buildId: 103, cardExp: 85 })
      // The loan ends between jobs of the queue, so catching up has to split the time there too.
      const loan = { lenderId: 9, endsAt: player.now + 1500 }
      addBorrowedCard(player, { cardId: 505, cardLv: 1, cardStar: 1 }, loan).buildId = 101
      rice(80)(player)
      player.give([{ itemNo: GOLD_ITEM_ID, itemNum: 1000 }])
      player.role.record.humanLimit = 6
    })
    // Adding one job to each building per round mixes their ages, which decides who gets free
    // workers. Four rounds fill the four places of each queue.
    for (let round = 0; round < 4; round++) {
      for (const [i, product] of [FELL_WOOD, FELL_WOOD, HUSK_RICE, GROW_RICE].entries())
        await anna.add(101 + i, product)
    }
    for (const seconds of steps) {
      anna.clock.time += seconds
      // Any request makes the server catch up, so each step stands for a player who looks in.
      await anna.client.request(CSProtos.SystemTime, {})
    }
    const { card } = await anna.client.request(CSProtos.CardData, {})
    return { ...(await anna.queues()), card, busy: (await stateOf(anna)).roleData?.curHuman }
  }
  // For example, 2000 seconds become 20 steps of 100.
  const online = (seconds: number) => Array<number>(seconds / 100).fill(100)
  const [away, midway] = [await play([WEEK]), await play([2000])]
  expect(midway).toEqual(await play(online(2000)))
  expect(away).toEqual(await play([...online(4000), WEEK - 4000]))

  // Guards the comparison: at 2000 seconds work must still be going on, or the halfway check would
  // prove little.
  expect(midway.productQueueList).not.toEqual([])
  const wood = away.finishProductList.filter(lot => lot.buildId === 101).map(lot => lot.productNum)
  // The first two lots of wood profit from the borrowed card, and the last two, after the loan, do
  // not.
  expect([wood, away.card]).toMatchObject([[22, 22, 13, 13], [{ cardLv: 2, cardExp: 25 }]])
})

/**
 * Id 200 keeps clear of the buildings counted from 101.
 */
const wonder = (buildNo: number) => (player: Player) =>
  void buildingsOf(player).push({ buildId: 200, buildNo, posX: 0, posY: 0, direction: 0, queueLimit: 0 })
/**
 * Puts the card to work in the first building of the test.
 */
const card = (cardId: number) => (player: Player) => {
  giveCards(player, [cardId])[0].buildId = 101
}
/**
 * Undoes the high main house that `playProducer` sets, which rules the bonus out.
 */
const newcomer = (player: Player) => {
  mainHouseOf(player).buildNo = 20101005
}
const PRIMER = 10010001

test.each([
  ['the third level', FIELD + 2, GROW_RICE, undefined, 50, [12], 0],
  ['a newcomer', FIELD, GROW_RICE, newcomer, 15, [10], 0],
  ['the wonder of fields', FIELD, GROW_RICE, wonder(20121021), 45, [10], 0],
  ['that wonder, in a workshop', GRAIN_SHOP, HUSK_RICE, wonder(20121021), 60, [10], 20],
  ['the wonder of workshops', GRAIN_SHOP, HUSK_RICE, wonder(20121081), 54, [10], 20],
  // 76 % for its attribute, and 8 % each for output, time and materials.
  ['a card for all workshops', GRAIN_SHOP, HUSK_RICE, card(502), 56, [19], 19],
  ['that card on a field', FIELD, GROW_RICE, card(502), 50, [13], 0],
  ['a card that picks one more', TREE_FARM, FELL_WOOD, card(401), 600, [18], 0],
  ['a card that finds a primer', FIELD, GROW_RICE, card(505), 50, [18, 1], 0],
])('time, goods and materials with %s', async (_, row, product, arrange, seconds, goods, used) => {
  // Every row gets 20 rice, enough for one husking; a row without an arrangement is skipped by
  // `?.`. Fractions round up. With the card for workshops, 10 * 1.84 = 18.4 gives 19 goods, 60 *
  // 0.92 = 55.2 gives 56 seconds, and 20 * 0.92 = 18.4 gives 19 rice used.
  const anna = await playProducer([row], player => [rice(20), arrange].map(each => each?.(player)))
  await anna.add(101, product)
  // `0 - used` rather than `-used`, because `toEqual` tells -0 from 0.
  expect([await jobsOf(anna), await gainsOf(anna, RICE)]).toEqual([[[101, 1, seconds]], [0 - used]])
  anna.clock.time += seconds
  expect((await anna.collect(101, 1)).itemList.map(item => item.itemNum)).toEqual(goods)
  // The second item collected, if there is one, is the primer.
  expect(await gainsOf(anna, PRIMER)).toEqual([goods[1] ?? 0])
})

test('a lucky card ends about one job in ten at once', async () => {
  const anna = await playProducer([FIELD], player => {
    Object.assign(giveCards(player, [504])[0], { buildId: 101, cardStar: 5 })
    // A hundred harvests would overflow the 400 places of the first day, and collecting would then
    // be refused.
    player.role.record.bank = 10000
  })
  let lucky = 0
  for (let job = 0; job < 100; job++) {
    await anna.add(101, GROW_RICE)
    // The box is emptied in each round, so a lot in the list right after adding means that this
    // job ended at once.
    lucky += anna.client.messages(SCProtos.BuildGetProductQueue).at(-1)!.finishProductList.length
    anna.clock.time += 50
    await anna.collect(101, 1)
  }
  // Wide bounds around the expected ten, since chance decides.
  expect(lucky).toBeGreaterThan(3)
  expect(lucky).toBeLessThan(20)
})

test('diamonds and an advertisement supply only what is missing, and cancelling gives one cost back', async () => {
  const anna = await playProducer([GRAIN_SHOP], rice(25))
  const job = { buildId: 101, productNo: HUSK_RICE }
  const gains = () => gainsOf(anna, RICE, GOLD_ITEM_ID, DIAMOND_ITEM_ID)
  // Type 1 allows diamonds, but the 25 rice suffice here, so none are spent.
  await anna.client.request(CSProtos.AddProductToQueue, { ...job, type: 1 })
  expect(await gains()).toEqual([-20, -4, 0])
  // Only 5 rice are left: they are used up, and 2 diamonds stand in for the missing 15.
  await anna.client.request(CSProtos.AddProductToQueue, { ...job, type: 1 })
  expect(await gains()).toEqual([-25, -8, -2])
  // Type 2 goes inside the advertisement request. It supplies all 20 rice, while the 4 coins are
  // still paid.
  const buff = encodeFrame(CSProtos.AddProductToQueue, { ...job, type: 2 })
  await anna.client.request(CSProtos.GameWatchAds, { type: AdType.ProduceMaterials, buff })
  expect(await gains()).toEqual([-25, -12, -2])

  const cancel = () => anna.client.request(CSProtos.CancelProductQueue, { buildId: 101, slot: 3 })
  expect(await Promise.all([cancel(), cancel()])).toEqual([{ errorCode: 0 }, { errorCode: 2 }])
  // Cancelling returns the full 20 rice and 4 coins, even though the advertisement supplied that
  // rice, but no diamonds. Features do not hear of the refund as a gain.
  expect([await gains(), anna.gained]).toEqual([[-5, -8, -2], []])
})

test('a speed-up shortens the running job alone, by items or to its end by diamonds', async () => {
  const anna = await playProducer([TREE_FARM])
  const speedUp = (type: number, ...itemList: { itemNo: number; itemNum: number }[]) =>
    anna.client.request(CSProtos.BuildAccelerateProduct, { buildId: 101, type, itemList })
  await anna.add(101, FELL_WOOD, FELL_WOOD, FELL_WOOD)
  anna.clock.time += 10
  // Takes 300 seconds off the end, 600 to 300, and leaves the start as it was.
  await speedUp(1, { itemNo: 10014011, itemNum: 1 })
  const [job] = (await anna.queues()).productQueueList
  expect(job).toMatchObject({ startTime: anna.start, endTime: anna.start + 300, accelerateTime: 300 })
  // This item covers the 290 seconds left. Any surplus is lost: the second job starts now and runs
  // its full time, 10 + 600 = 610.
  await speedUp(1, { itemNo: 10014001, itemNum: 1 })
  expect(await jobsOf(anna)).toEqual([
    [101, 1, 610],
    [101, 2, 0],
  ])
  // Ends the second job. The third also starts at second 10, so the list looks the same, and only
  // the second lot in the box shows the difference.
  await speedUp(3)
  expect([await jobsOf(anna), (await boxOf(anna)).length]).toEqual([[[101, 1, 610]], 2])
  expect(await gainsOf(anna, 10014011, 10014001, DIAMOND_ITEM_ID)).toEqual([-1, -1, -2])
})

test('slots are sold one by one at rising prices, up to the last', async () => {
  const anna = await playProducer([FIELD], player => player.give([{ itemNo: UNLOCK_SLOT_ITEM_ID, itemNum: 99 }]))
  const unlock = () => anna.client.request(CSProtos.BuildUnlockProductSlot, { buildId: 101 })
  // Sent together, yet each sees the one before: places 5 and 6 are sold for ten tickets in all,
  // and the third request is refused and costs nothing.
  const replies = await Promise.all([unlock(), unlock(), unlock()])
  expect(replies).toMatchObject([{ buildData: { queueLimit: 5 } }, { buildData: { queueLimit: 6 } }, { errorCode: 2 }])
  expect(await gainsOf(anna, UNLOCK_SLOT_ITEM_ID)).toEqual([-10])
})

test('a village can make only what it also has the materials for', async () => {
  const { client } = await playProducer([GRAIN_SHOP + 1, FIELD, TREE_FARM - 1])
  // The field supplies the rice that husking needs, so both goods count. Sorting makes the
  // comparison independent of the order in the set.
  await stage(client, player => expect([...makeableGoods(player)].sort()).toEqual([RICE, 10031001]))
})
