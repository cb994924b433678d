/** Trucks through the protocol: from the repaired yard to the prize. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { AdType } from '../../rules/AdType.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { buildingsOf } from '../../server/features/building/village.ts'
import { addBorrowedCard } from '../../server/features/card/borrowedCards.ts'
import { makeableGoods } from '../../server/features/production/askableGoods.ts'
import { destinationsOf } from '../../server/features/truck/destinations.ts'
import { drawOrder } from '../../server/features/truck/orders.ts'
import { tables } from '../../tables/tables.ts'
import { raiseMainHouse, stage, staging } from '../../tools/client/staging.ts'
import type { TestClient } from '../../tools/client/TestClient.ts'
import { playWithTrucks } from './playWithTrucks.ts'
import { startServer } from './startServer.ts'

const [RICE, NAILS, BOOK] = [10030001, 10020005, 10010002]
/**
 * A building type, compared with `row.type`, not an id like the goods above.
 */
const FIELD = 6
const WEEK = 7 * 86400
const at = (orderId: number) => ({ mapId: 1, orderId })

/** The item changes of one cause since the last look. */
function changes(client: TestClient, changeType = 0) {
  const pushes = client.messages(SCProtos.ItemChange).filter(push => push.changeType === changeType)
  client.received.length = 0
  return Object.fromEntries(pushes.flatMap(push => push.itemsChange).map(each => [each.itemNo, each.changeNum]))
}
/**
 * Keeps the ids 2601 to 2699, so the order of truck messages can be compared without the item
 * pushes between them.
 */
const truckIds = (client: TestClient) => client.received.map(({ id }) => id).filter(id => id > 2600 && id < 2700)

test('the repair of the yard brings the first truck and the guided order', async () => {
  const server = await startServer({ features: [staging] })
  const { client, info } = await server.play('anna')
  const { buildId } = info.buildData.find(each => each.buildNo === 20110011)!
  // Until the yard is repaired there are neither trucks nor destinations, and a truck cannot be
  // unlocked.
  expect(await client.request(CSProtos.TruckData, {})).toMatchObject({ truckList: [], mapList: [] })
  expect((await client.request(CSProtos.TruckUnlock, { id: 1 })).errCode).toBe(5)
  await stage(client, player => {
    raiseMainHouse(player, 3)
    player.role.record.level = 3
    player.give([{ itemNo: GOLD_ITEM_ID, itemNum: 1000 }])
  })
  await client.request(CSProtos.BuildLvlUp, { buildId })
  // The repair has to run its time before `BuildFinish`; the truck and the orders arrive with the
  // finish, not with the start.
  server.clock.time += 3600
  await client.request(CSProtos.BuildFinish, { buildId })
  expect(client.messages(SCProtos.TruckUnlockNotify)).toMatchObject([{ truck: { id: 1, lv: 0 } }])
  const guided = { id: 1, time: 300, itemList: [{ itemNo: 10023001, itemNum: 30 }] }
  expect(client.messages(SCProtos.TruckMapData)).toMatchObject([{ map: { orderList: [guided, { id: 2 }, { id: 3 }] } }])
})

test('a delivery pays once, also a week later, and brings a new order and the next destination', async () => {
  const { client, server, send, data } = await playWithTrucks()
  expect((await send(1)).finishTime).toBe(server.clock.time + 300)
  // The guided order is loaded for nothing. The call also empties the list, so the messages
  // compared below begin with the claims.
  expect(changes(client)).toEqual({})
  server.clock.time += WEEK
  const claims = await Promise.all([1, 2].map(() => client.request(CSProtos.TruckGetPrize, at(1))))
  expect(claims.map(reply => reply.errCode)).toEqual([0, 1])
  const { TruckOrderEnd, TruckGetPrize, TruckOrderData, TruckMapData } = SCProtos
  // The truck's return is noticed with the first claim, so its end is pushed before that reply.
  // The new order and the map follow the reply, and the last `TruckGetPrize` is the refusal of the
  // second claim.
  expect(truckIds(client)).toEqual([TruckOrderEnd, TruckGetPrize, TruckOrderData, TruckMapData, TruckGetPrize])
  expect(changes(client, 26)).toMatchObject({ [GOLD_ITEM_ID]: 30, [NAILS]: 1 })
  expect(await data()).toMatchObject({
    truckList: [{ state: 0, mapId: 0, orderId: 0 }],
    mapList: [{ finishCount: 1, orderList: [{ id: 2 }, { id: 3 }, { id: 4 }] }, { id: 2 }],
  })
})

test('orders ask whole tens of different goods that the village can make, and never nothing', async () => {
  const { arrange, luck } = await playWithTrucks()
  luck.roll = undefined
  const drawn: number[][][] = []
  let makeable = new Set<number>()
  await arrange(player => {
    // One order is drawn before the fields are added, so the village as it was set up is covered
    // too.
    drawn.push(drawOrder(player, tables.Map[1]).goods)
    const fields = Object.values(tables.Building).filter(row => row.level === 3 && row.type === FIELD)
    // The copies take their place and other fields from the first building; the row's id serves as
    // both building id and number, which keeps them distinct.
    for (const { id } of fields) buildingsOf(player).push({ ...buildingsOf(player)[0], buildId: id, buildNo: id })
    makeable = makeableGoods(player)
    for (const row of Object.values(tables.Map)) drawn.push(drawOrder(player, row).goods)
  })
  // Equality of the sets demands that each size from one to four really turns up, not merely that
  // no other does.
  expect(new Set(drawn.map(goods => goods.length))).toEqual(new Set([1, 2, 3, 4]))
  // Offending goods are collected, so a failure shows them. The check for less than ten is needed
  // for zero, which divides by ten without a remainder.
  expect(drawn.flat().filter(([itemNo, num]) => !makeable.has(itemNo) || num < 10 || num % 10 > 0)).toEqual([])
  expect(drawn.filter(goods => goods.length === 0 || new Set(goods.map(([no]) => no)).size < goods.length)).toEqual([])
})

test('a shortfall costs diamonds; giving up returns the load, and each order is replaced after its own wait', async () => {
  const { client, server, arrange, data, orders } = await playWithTrucks()
  await arrange(player => {
    destinationsOf(player)[0].orders[1].goods = [[RICE, 40]]
    Object.assign(player.role.items, { [RICE]: 15 })
  })
  // The 5000 is what the player would accept, not the price: 15 of the 40 rice are held and the
  // missing 25 cost 3 diamonds.
  await client.request(CSProtos.TruckPutIn, { ...at(2), index: 1, diamonds: 5000 })
  expect(changes(client)).toEqual({ [RICE]: -15, [DIAMOND_ITEM_ID]: -3 })
  const first = server.clock.time + 900
  expect((await client.request(CSProtos.TruckGiveUp, at(2))).cd).toBe(first)
  // The 25 bought pieces come back along with the 15 held ones, but the diamonds do not.
  expect(changes(client)).toEqual({ [RICE]: 40 })

  server.clock.time += 100
  await client.request(CSProtos.TruckPutIn, { ...at(1), index: 1, diamonds: 5000 })
  await client.request(CSProtos.TruckGiveUp, at(1))
  // Neither loading the guided order nor giving it up moves an item, so there is no free rice to
  // be had from it.
  expect(changes(client)).toEqual({})
  // One second before the first wait ends, the third order is still alone. At `first` the second
  // one is replaced, and the map then shows the next wait, which ends 100 seconds later because
  // that order was given up 100 seconds later.
  server.clock.time = first - 1
  expect(await orders()).toHaveLength(1)
  server.clock.time = first
  await data()
  expect(client.messages(SCProtos.TruckMapData)).toMatchObject([{ map: { cd: first + 100 } }])
  server.clock.time += WEEK
  expect((await orders()).map(order => order.id)).toEqual([3, 4, 5])
})

test('trucks are bought and levelled', async () => {
  const { client, data } = await playWithTrucks()
  await client.request(CSProtos.TruckUnlock, { id: 2 })
  expect(changes(client)).toEqual({ [GOLD_ITEM_ID]: -50_000 })
  const tap = () => client.request(CSProtos.TruckUpgrade, { id: 1 })
  // Each entry reads level.experience: the first tap adds a point, the second completes level 0
  // and starts level 1 with no points.
  expect([await tap(), await tap(), await tap()].map(({ lv, exp }) => `${lv}.${exp}`)).toEqual(['0.1', '1.0', '1.1'])
  const paid = client.messages(SCProtos.ItemChange).flatMap(push => push.itemsChange.map(each => each.changeNum))
  // This asks just that both prices occur among the changes, in whatever order.
  expect(paid).toEqual(expect.arrayContaining([-100, -150]))
  // A bought truck starts at level 1, unlike the first one from the yard, which came with level 0.
  expect((await data()).truckList[1]).toMatchObject({ id: 2, lv: 1 })
})

test.each([
  ['stays', WEEK * 2],
  ['leaves on the way', 10],
])('a borrowed card that %s shortens the journey and raises the pay', async (_, loan) => {
  const { client, server, arrange, send, order } = await playWithTrucks()
  const card = { cardId: 404, cardLv: 1, cardStar: 1 }
  // The loan is a number of seconds from now: ten end during the journey, two weeks outlast the
  // claim a week later.
  await arrange(player => void addBorrowedCard(player, card, { lenderId: 9, endsAt: player.now + loan }))
  // The card takes 15 seconds off the usual 300, and this stays so even if the loan ends on the
  // way.
  expect((await send(1, 4)).finishTime).toBe(server.clock.time + 285)
  server.clock.time += WEEK
  // A card whose loan has ended is gone from the order and earns no experience, but the expected
  // pay below is the same in both cases.
  expect((await order(1)).cardId).toBe(loan > WEEK ? 4 : 0)
  await client.request(CSProtos.TruckGetPrize, at(1))
  expect(client.messages(SCProtos.CardUpdateExp)).toHaveLength(loan > WEEK ? 1 : 0)
  const trade = tables.CardUpgrade[404001].attrs[0]
  expect(changes(client, 26)[GOLD_ITEM_ID]).toBe(Math.ceil(30 * (1 + trade / 2000) * 1.06))
})

test('items, an advertisement and diamonds shorten a journey; its end follows the reply', async () => {
  const { client, server, arrange, send } = await playWithTrucks()
  const itemList = [{ itemNo: 10014016, itemNum: 2 }]
  await arrange(player => {
    // A long journey is needed for three steps: two items take off 600 seconds, the advertisement
    // 900, and diamonds the remaining 1500.
    destinationsOf(player)[0].orders[0].time = 3000
    player.give(itemList)
  })
  await send(1)
  await client.request(CSProtos.TruckAccelerate, { ...at(1), type: 1, itemList })
  // The advertisement request carries the real request as an encoded frame, and the acceleration
  // is answered as a message of its own.
  const buff = encodeFrame(CSProtos.TruckAccelerate, { ...at(1), type: 2 })
  await client.request(CSProtos.GameWatchAds, { type: AdType.TruckTransportAcc, buff })
  await client.request(CSProtos.TruckAccelerate, { ...at(1), type: 3 })
  // One more request, so that what follows the last reply has arrived before the order of messages
  // is checked.
  await client.request(CSProtos.SystemTime, {})
  const left = client.messages(SCProtos.TruckAccelerate).map(reply => reply.finishTime - server.clock.time)
  expect(left).toEqual([2400, 1500, 0])
  expect(truckIds(client).slice(-2)).toEqual([SCProtos.TruckAccelerate, SCProtos.TruckOrderEnd])
})

test('with luck an event is told on the return, before the end, and the prize is doubled', async () => {
  const { client, server, luck, send, order } = await playWithTrucks()
  luck.roll = 0
  const { finishTime } = await send(2)
  // On the way the event is not revealed, and submitting it is refused.
  expect((await order(2)).eventList).toEqual([])
  expect((await client.request(CSProtos.TruckSubmit, { ...at(2), index: 1 })).errCode).toBe(1)
  // The arrival second itself counts as back.
  server.clock.time = finishTime
  client.received.length = 0
  expect(await order(2)).toMatchObject({ state: 2, finishTime: 0, eventList: [{ id: 1, state: 0 }] })
  expect(truckIds(client).slice(0, 2)).toEqual([SCProtos.TruckOrderEvent, SCProtos.TruckOrderEnd])
  await client.request(CSProtos.TruckGetPrize, at(2))
  // The same prize without luck held a single one, as in the delivery test above.
  expect(changes(client, 26)[NAILS]).toBe(2)
})

// The columns after the name are the event's `cid`, the choice sent, the reward expected and the
// rice left of ten. Handing goods over uses up the ten; challenges, answers and skipping leave
// them. A wrong answer or a failed challenge still pays something, skipping pays nothing.
test.each([
  ['goods handed over', 1, { opt: 1 }, { [BOOK]: 5, [NAILS]: 1 }, 0],
  ['a challenge met', 1001, { opt: 1, cardId: 3 }, { [BOOK]: 5, [NAILS]: 1 }, 10],
  ['a challenge failed', 1246, { opt: 1, cardId: 3 }, { [BOOK]: 3 }, 10],
  ['a right answer', 2000, { opt: 1, answer: 2 }, { [BOOK]: 5, [NAILS]: 1 }, 10],
  ['a wrong answer', 2000, { opt: 1, answer: 1 }, { [BOOK]: 3 }, 10],
  ['skipping', 1, { opt: 0 }, {}, 10],
])('an event pays once for %s', async (_, cid, choice, reward, riceLeft) => {
  const { client, arrange, luck, send, order } = await playWithTrucks()
  await send(1)
  await arrange(player => {
    // The trip is replaced by one that is already back, with one open event of the wanted kind, so
    // no journey has to bring it about by chance.
    destinationsOf(player)[0].orders[0].trip = { endsAt: 0, isBack: true, events: [{ id: 1, cid, state: 0 }] }
    Object.assign(player.role.items, { [RICE]: 10 })
  })
  luck.roll = 0
  const submit = () => client.request(CSProtos.TruckSubmit, { ...at(1), index: 1, ...choice })
  // The second submit is refused with 3, so the reward and the rice below stem from the first
  // alone.
  expect([(await submit()).errCode, (await submit()).errCode]).toEqual([0, 3])
  expect(changes(client, 29)).toEqual(reward)
  // No count can be -1, so the check would fail if the callback had not run.
  let rice = -1
  await arrange(player => {
    rice = player.count(RICE)
  })
  // With its event settled, by whatever choice, the order moves on to state 3.
  expect([rice, (await order(1)).state]).toEqual([riceLeft, 3])
})
