/** Trains through the real protocol: trips, orders, unlocks, daily counts and refusals. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { AdType } from '../../rules/AdType.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { buildingsOfKind } from '../../server/features/building/village.ts'
import { makeableGoods } from '../../server/features/production/askableGoods.ts'
import { railwayOf } from '../../server/features/train/railway.ts'
import { tables } from '../../tables/tables.ts'
import { standing } from '../../tools/client/staging.ts'
import { type Arrangement, grownTo, playBuilder } from './playBuilder.ts'

const [FIELD, GRAIN_SHOP] = [20130001, 20131001]
const [RICE, TRAIN_5_MINUTES, TRUCK_5_MINUTES] = [10030001, 10014021, 10014016]
const DAY = 86400

const repaired: Arrangement = player => {
  buildingsOfKind(player, 10110021)[0].buildNo = 20110022
}
const diamonds =
  (itemNum: number): Arrangement =>
  ({ give, take, count }) => {
    take([{ itemNo: DIAMOND_ITEM_ID, itemNum: count(DIAMOND_ITEM_ID) }])
    give([{ itemNo: DIAMOND_ITEM_ID, itemNum }])
  }
const firstTrain =
  (fields: object): Arrangement =>
  player =>
    void Object.assign(railwayOf(player).trains[0], fields)
const riceOrder = () =>
  firstTrain({ template: 1, destination: 101, orderList: [0, 0].map(state => ({ itemNo: RICE, itemNum: 30, state })) })
const travelling: Arrangement = player => firstTrain({ state: 2, finishTime: player.now + 1000 })(player)
const back = firstTrain({ state: 3 })

async function play(...arrangements: Arrangement[]) {
  const anna = await playBuilder(grownTo(7), standing(FIELD, GRAIN_SHOP), ...arrangements)
  const { client } = anna
  const data = () => client.request(CSProtos.TrainGetData, {})
  /** What has been gained and spent since the last look. */
  function changes() {
    const sums: Record<number, number> = {}
    for (const { itemNo, changeNum } of client.messages(SCProtos.ItemChange).flatMap(push => push.itemsChange)) {
      sums[itemNo] = (sums[itemNo] ?? 0) + changeNum
    }
    client.received.length = 0
    return sums
  }
  return { ...anna, data, changes }
}

test('the guided order is loaded for nothing, travels five minutes and pays its prizes once', async () => {
  const { client, clock, data, changes, state } = await play(repaired)
  for (const index of [1, 2, 3]) await client.request(CSProtos.TrainPutIn, { id: 1, index })
  await data()
  expect(client.received.slice(-3, -1)).toEqual([
    { id: SCProtos.TrainPutIn, message: { errCode: 0, id: 1, index: 3 } },
    { id: SCProtos.TrainUpdateState, message: { id: 1, state: 2, finishTime: clock.time + 300 } },
  ])
  expect(changes()).toEqual({})

  clock.time += 299
  expect((await data()).trainList[0].state).toBe(2)
  clock.time += 1
  const twice = [1, 2].map(() => client.request(CSProtos.TrainGetPrize, { id: 1 }))
  expect((await Promise.all(twice)).map(reply => reply.errCode)).toEqual([0, 1])
  expect(client.messages(SCProtos.TrainUpdateState)).toMatchObject([{ id: 1, state: 3 }])
  expect(client.messages(SCProtos.ItemChange)).toMatchObject([{ changeType: 25 }])
  expect(changes()).toEqual({ [GOLD_ITEM_ID]: 110, 10020002: 1, 10020003: 1, 10020004: 1 })
  expect((await state()).roleData).toMatchObject({ exp: { value: 5 }, train: { value: 1 } })
  expect((await data()).trainList).toMatchObject([{ state: 1, lv: 1, exp: 1, finishTime: 0 }])
})

test('a slot takes what is held and buys the rest; a change of order returns it, and is free once a day', async () => {
  const rice: Arrangement = ({ give }) => give([{ itemNo: RICE, itemNum: 15 }])
  const { client, clock, changes } = await play(repaired, riceOrder(), rice)
  const refresh = async () => {
    await client.request(CSProtos.TrainRefresh, { id: 1 })
    return changes()
  }
  await client.request(CSProtos.TrainPutIn, { id: 1, index: 2, diamonds: 2 })
  expect(changes()).toEqual({ [RICE]: -15, [DIAMOND_ITEM_ID]: -2 })
  expect([await refresh(), await refresh()]).toEqual([{ [RICE]: 30 }, { [DIAMOND_ITEM_ID]: -10 }])
  clock.time += 7 * DAY
  expect([await refresh(), await refresh()]).toEqual([{}, { [DIAMOND_ITEM_ID]: -10 }])
})

test.each([7, 20, 45])('at main house %i, orders ask for whole tens of what the village makes', async level => {
  let makeable = new Set<number>()
  const { client } = await play(grownTo(level), repaired, riceOrder(), diamonds(1000), player => {
    makeable = makeableGoods(player)
  })
  for (let i = 0; i < 40; i++) await client.request(CSProtos.TrainRefresh, { id: 1 })
  const orders = client.messages(SCProtos.TrainUpdateNotify).map(push => push.train!)
  const slots = orders.flatMap(order => order.orderList)
  expect(slots.filter(({ itemNo, itemNum }) => !makeable.has(itemNo) || itemNum % 10 || !itemNum)).toEqual([])
  expect(new Set(orders.map(order => order.quality))).toEqual(new Set([1, 2, 3]))
  expect(orders.filter(order => tables.TrainTemplate[order.template].level > level)).toEqual([])
})

test('doubling pays everything twice, gets dearer, and is cheap again the next day', async () => {
  const { client, clock, arrange, changes, data } = await play(repaired, diamonds(100))
  async function double() {
    await arrange(riceOrder(), back, firstTrain({ prizeList: [{ itemNo: 10020002, itemNum: 2 }] }))
    await client.request(CSProtos.TrainGetPrize, { id: 1, isDouble: 1 })
    await data()
    return changes()
  }
  expect(await double()).toMatchObject({ [DIAMOND_ITEM_ID]: -5, [GOLD_ITEM_ID]: 120, 10020002: 4 })
  for (const price of [5, 10, 20, 50]) expect(await double()).toMatchObject({ [DIAMOND_ITEM_ID]: -price })
  clock.time += DAY
  expect((await data()).doubleTimes).toBe(0)
  expect(client.messages(SCProtos.TrainDoubleTimes)).toEqual([{ doubleTimes: 0 }])
})

test('items, an advertisement and diamonds shorten a trip, and the arrival follows the reply', async () => {
  const stock: Arrangement = ({ give }) => give([{ itemNo: TRAIN_5_MINUTES, itemNum: 2 }])
  const long: Arrangement = player => firstTrain({ state: 2, finishTime: player.now + 2000 })(player)
  const { client, clock, data } = await play(repaired, long, stock)
  await client.request(CSProtos.TrainAccelerate, {
    id: 1,
    type: 1,
    itemList: [{ itemNo: TRAIN_5_MINUTES, itemNum: 2 }],
  })
  const buff = encodeFrame(CSProtos.TrainAccelerate, { id: 1, type: 2 })
  await client.request(CSProtos.GameWatchAds, { type: AdType.TrainTransportAcc, buff })
  await client.request(CSProtos.TrainAccelerate, { id: 1, type: 3 })
  await data()
  expect(client.messages(SCProtos.TrainAccelerate).map(reply => reply.finishTime - clock.time)).toEqual([1400, 500, 0])
  expect(client.received.at(-2)).toMatchObject({ id: SCProtos.TrainUpdateState, message: { state: 3 } })
})

test('further trains are bought, or come free with the main house once the station stands', async () => {
  const { client, arrange, changes, data } = await play(grownTo(11), diamonds(2000))
  const owned = async () => (await data()).trainList.map(train => train.id)
  expect(await owned()).toEqual([1])
  await arrange(repaired)
  await client.request(CSProtos.TrainUnlock, { id: 3 })
  expect(client.messages(SCProtos.TrainUpdateNotify).map(push => push.train?.id)).toEqual([2, 3])
  expect(changes()).toEqual({ [DIAMOND_ITEM_ID]: -2000 })
  await arrange(grownTo(21))
  expect(await owned()).toEqual([1, 2, 3])
  await arrange(grownTo(25))
  expect(await owned()).toEqual([1, 2, 3, 4])
})

const { TrainPutIn, TrainUnlock, TrainAccelerate, TrainGetPrize, TrainRefresh } = CSProtos
const broke = [repaired, riceOrder(), diamonds(0)]
const usedFree: Arrangement = player => void railwayOf(player).freeTimes--
const loaded = firstTrain({ orderList: [1, 0].map(state => ({ itemNo: RICE, itemNum: 30, state })) })
const using = (itemNo: number, itemNum: number) => ({ id: 1, type: 1, itemList: [{ itemNo, itemNum }] })

test.each([
  [TrainPutIn, { id: 1, index: 1 }, [], '请先修复火车站'],
  [TrainPutIn, { id: 2, index: 1 }, broke, '没有这列火车'],
  [TrainPutIn, { id: 1, index: 0 }, broke, '没有这节车厢'],
  [TrainPutIn, { id: 1, index: 1, diamonds: 3 }, broke, '信用券不足'],
  [TrainPutIn, { id: 1, index: 1 }, broke, '仓库里的货变了，请再看一眼'],
  [TrainPutIn, { id: 1, index: 1 }, [repaired, loaded], '这一格已经装好了'],
  [TrainUnlock, { id: 2 }, [diamonds(500)], '请先修复火车站'],
  [TrainUnlock, { id: 1 }, broke, '已经拥有这列火车'],
  [TrainUnlock, { id: 2 }, [repaired, diamonds(499)], '信用券不足'],
  [TrainUnlock, { id: 3 }, [repaired, diamonds(9999)], '请先解锁前一列火车'],
  [TrainUnlock, { id: -5 }, broke, '没有这列火车'],
  [TrainAccelerate, { id: 1, type: 3 }, [repaired], '火车不在路上'],
  [TrainAccelerate, { id: 1, type: 3 }, [...broke, travelling], '信用券不足'],
  [TrainAccelerate, { id: 1, type: 2 }, [travelling], '该道具不能用在这里'],
  [TrainAccelerate, using(TRAIN_5_MINUTES, 1), [travelling], '道具不足'],
  [TrainAccelerate, using(TRAIN_5_MINUTES, -1), [travelling], '该道具不能用在这里'],
  [TrainAccelerate, using(TRUCK_5_MINUTES, 1), [travelling], '该道具不能用在这里'],
  [TrainGetPrize, { id: 1 }, [travelling], '火车还没有回来'],
  [TrainGetPrize, { id: 1, isDouble: 1 }, [...broke, back], '信用券不足'],
  [TrainGetPrize, { id: 2 ** 31 - 1 }, [back], '没有这列火车'],
  [TrainRefresh, { id: 1 }, [repaired], '第一张订单不能更换'],
  [TrainRefresh, { id: 1 }, [...broke, usedFree], '信用券不足'],
  [TrainRefresh, { id: 1 }, [...broke, back], '火车已经出发，不能更换订单'],
] as const)('request %i with %j is refused and changes nothing (%#)', async (id, request, arrangements, text) => {
  const { client, data, state } = await play(...arrangements)
  const before = [await data(), await state()]
  const { errCode } = await client.request(id, request)
  expect(tables.ErrorCode[100 * (id + 1) + errCode]?.text).toBe(text)
  expect([await data(), await state()]).toEqual(before)
})
