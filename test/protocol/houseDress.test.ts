/** The room inside the main house. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { circleOf } from '../../server/features/friend/circle.ts'
import { houseOf } from '../../server/features/houseDress.ts'
import { tables } from '../../tables/tables.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import { raiseMainHouse, stage, staging } from '../../tools/client/staging.ts'
import { propose } from './lovers.ts'
import { startServer } from './startServer.ts'

type Server = Awaited<ReturnType<typeof startServer>>

/**
 * Passing the server of an earlier player puts both into the same world, which the tests with
 * visitors and couples need. Level 10 is high enough for the house to be open, as the test with
 * level 9 shows, and the gold and diamonds keep money from being the reason for a refusal.
 */
async function moveIn(level = 10, name = 'anna', server?: Server) {
  server ??= await startServer({ features: [staging] })
  const player = await server.play(name)
  await stage(player.client, each => {
    raiseMainHouse(each, level)
    each.give([GOLD_ITEM_ID, DIAMOND_ITEM_ID].map(itemNo => ({ itemNo, itemNum: 5_000_000 })))
  })
  const data = () => player.client.request(CSProtos.DectData, {})
  // Buys one piece after another and insists on success each time, since a piece may need what the
  // earlier ones have brought: 701, for instance, is refused in a fresh room for want of comfort.
  const buy = async (...ids: number[]) => {
    for (const id of ids) expect((await player.client.request(CSProtos.DectBuy, { id })).errorCode).toBe(0)
  }
  return { ...player, server, data, buy }
}

test('a new piece of a new kind stands at once, a better one waits until it is used', async () => {
  const { client, data, buy } = await moveIn()
  expect(await data()).toMatchObject({ cozy: 20, dectList: [101, 201], useList: [101, 201], dectValue: 0 })
  // Twelve of these are the first of their kind. The last, 102, is of the same kind as 101, which
  // already stands.
  await buy(301, 401, 601, 801, 901, 1201, 1001, 1401, 501, 701, 1101, 1301, 102)
  const { cozy, useList } = await data()
  expect(cozy).toBe(180)
  // Two pieces from the start and twelve new kinds make 14. The thirteenth purchase, 102, is owned
  // but not in use.
  expect(useList).toHaveLength(14)
  expect(useList).toContain(101)
  // Swaps the piece in its place, so that the comparison after the save also checks that the order
  // of the list is kept.
  const ids = useList.map(id => (id === 101 ? 102 : id))
  await client.request(CSProtos.DectUse, { ids })
  expect((await data()).useList).toEqual(ids)
})

test('points grow by the hour, by the comfort that there was meanwhile, and keep their fractions', async () => {
  const { server, data, buy } = await moveIn()
  server.clock.time += 5400
  // Buying raises the comfort, and with it the hourly rate. The 5400 seconds before it must still
  // count at the old rate: 1.5 hours at ten give 15, where twelve would give 18.
  await buy(301, 401)
  server.clock.time += 6000
  // 15 at ten an hour, then 20 at twelve.
  expect((await data()).dectValue).toBe(35)
  // At twelve an hour, 150 seconds are half a point, which is kept but not shown. The next 150
  // seconds complete it, and 35 becomes 36.
  server.clock.time += 150
  expect((await data()).dectValue).toBe(35)
  server.clock.time += 150
  expect((await data()).dectValue).toBe(36)
})

// Each row runs in a fresh room that owns just 101 and 201 and has no saved plan. That is why 301
// counts as not bought, and why plan 1 can be neither renamed nor used.
test.each([
  ['DectBuy', { id: 801 }, '该家具未解锁'],
  ['DectBuy', { id: 302 }, '该家具未解锁'],
  ['DectBuy', { id: 701 }, '当前温馨值不足'],
  ['DectBuy', { id: 101 }, '已经拥有这件家具'],
  ['DectBuy', { id: 999 }, '没有这件家具'],
  ['DectUse', { ids: [101, 201, 301] }, '当前家具未购买'],
  ['DectUse', { ids: [101, 201, 101] }, '同类型不能重复使用'],
  ['DectUse', { ids: [101] }, '屋里总得有墙和地板'],
  ['DectSavePlan', { index: 4, planName: '' }, '方案id错误'],
  ['DectSavePlan', { index: 1, planName: '[b]' }, '请输入中文、英文、数字'],
  ['DectPlanName', { index: 1, planName: '小屋' }, '方案id错误'],
  ['DectUsePlan', { index: 1 }, '方案id错误'],
  ['DectShopBuy', { id: 9999 }, '商品ID错误'],
  ['DectOtherData', { roleId: 5 }, '玩家ID错误'],
] as const)('%s %j is refused: %s', async (name, request, text) => {
  const anna = await moveIn()
  // Takes the player's state as well as the room, so a refusal that had already charged the price
  // would be noticed.
  const before = [await stateOf(anna), await anna.data()]
  expect(errorText(SCProtos[name], await anna.client.request(CSProtos[name], request as never))).toBe(text)
  expect([await stateOf(anna), await anna.data()]).toEqual(before)
})

test('before its level the house earns, sells and shows nothing', async () => {
  const anna = await moveIn(9)
  // Bert's house is at the level that anna's lacks, so the empty answer to his visit further down
  // is due to her level and not to his.
  const bert = await moveIn(10, 'bert', anna.server)
  // A whole day would bring points to a house that earns, so the zero below is not just a matter
  // of too little time.
  anna.server.clock.time += 86400
  expect(await anna.data()).toMatchObject({ dectValue: 0, shopList: [] })
  for (const [name, request] of [
    ['DectBuy', { id: 301 }],
    ['DectUse', { ids: [101, 201] }],
    ['DectSavePlan', { index: 1 }],
    ['DectUsePlan', { index: 1 }],
    ['DectRefresh', {}],
    ['DectShopBuy', { id: 1 }],
  ] as const) {
    const reply = await anna.client.request(CSProtos[name], request as never)
    expect(errorText(SCProtos[name], reply)).toBe('主屋等级不足')
  }
  const roleId = anna.login.roleId
  // The visit itself is not an error; it gets an empty room, and the next line shows that it is
  // not noted in the list of visitors either.
  expect((await bert.client.request(CSProtos.DectOtherData, { roleId })).useList).toEqual([])
  expect((await anna.data()).visitList).toEqual([])
})

test('the store deals nine offers a day; the first change is free, and after the sixth there is none', async () => {
  const { client, data, server, ...anna } = await moveIn()
  const { shopList } = await data()
  // Counts distinct ids, so an offer dealt twice would make the number fall short of nine.
  expect(new Set(shopList.map(each => each.id)).size).toBe(9)
  const spent = []
  for (let i = 0; i < 7; i++) {
    const before = countOf(await stateOf({ client, ...anna }), DIAMOND_ITEM_ID)
    const { errorCode } = await client.request(CSProtos.DectRefresh, {})
    // Records the error code of a refusal, or else the diamonds that the change cost. The final 1
    // in the expected list is therefore a code and not a price, and the first 0 means a success
    // that cost nothing.
    spent.push(errorCode || before - countOf(await stateOf({ client, ...anna }), DIAMOND_ITEM_ID))
  }
  expect(spent).toEqual([0, 10, 20, 30, 50, 80, 1])
  // The count of changes belongs to the day, so a day later it is back at zero without any request
  // to reset it.
  server.clock.time += 86400
  expect((await data()).refreshCount).toBe(0)
})

test('points buy an offer up to its limit, and what is bought is shown as a reward', async () => {
  const { client, data } = await moveIn()
  const [offer] = (await data()).shopList
  // Limit and price are read from the table because the offer is whichever one the store dealt
  // first; the test must hold for each of them.
  const { item, limit, price } = tables.DecorationShop[offer.id]
  const buy = async () => errorText(SCProtos.DectShopBuy, await client.request(CSProtos.DectShopBuy, { id: offer.id }))
  expect(await buy()).toBe('装扮点不足')
  // Points are stored in parts, 3600 to a point. With a price of 5 and a limit of 2, this would
  // set 61200 parts, or 17 points: ten to spend and seven to be left over.
  await stage(client, player => Object.assign(houseOf(player).points, { parts: 3600 * (price * limit + 7) }))
  // Clears earlier messages, so that the first item change found below belongs to the first
  // purchase.
  client.received.length = 0
  for (let i = 0; i < limit; i++) await client.request(CSProtos.DectShopBuy, { id: offer.id })
  // Seven points may still be too few for another purchase, yet the answer names the limit, so the
  // limit is checked before the points.
  expect(await buy()).toBe('商品购买已达最大次数')
  expect((await data()).dectValue).toBe(7)
  const [change] = client.messages(SCProtos.ItemChange)
  expect(change).toMatchObject({ changeType: 78, itemsChange: [{ itemNo: item, changeNum: offer.num }] })
})

test('a plan keeps the room as it is, under a name of its own', async () => {
  const { client, data, buy } = await moveIn()
  await buy(301)
  await client.request(CSProtos.DectSavePlan, { index: 2, planName: '' })
  await client.request(CSProtos.DectPlanName, { index: 2, planName: '冬天的家' })
  // Puts the piece straight into the list of owned ones, past the shop and its conditions. It is
  // then in store and not in use.
  await stage(client, player => houseOf(player).owned.push(302))
  // Bought after the plan was saved, so the plan knows nothing of this kind of piece.
  await buy(401)
  await client.request(CSProtos.DectUse, { ids: [101, 201, 302] })
  // The plan puts 301 back in place of 302. It has no piece of the kind of 401, so that one is
  // left standing, and the plan itself is not changed by what happened since.
  await client.request(CSProtos.DectUsePlan, { index: 2 })
  const { planList, useList } = await data()
  expect(planList).toEqual([{ index: 2, planName: '冬天的家', useList: [101, 201, 301] }])
  expect(useList).toEqual([101, 201, 301, 401])
})

test('a visitor is noted once, with the latest time; a blocked one sees nothing', async () => {
  const anna = await moveIn()
  // A visitor needs no open house of his own: level 1 is enough to look at somebody else's room.
  const bert = await moveIn(1, 'bert', anna.server)
  const visit = () => bert.client.request(CSProtos.DectOtherData, { roleId: anna.login.roleId })
  await visit()
  anna.server.clock.time += 60
  expect(await visit()).toMatchObject({ cozy: 20, useList: [101, 201] })
  const { visitList } = await anna.data()
  // Two visits a minute apart leave a single entry, and its time is that of the second one.
  expect(visitList).toEqual([expect.objectContaining({ roleId: bert.login.roleId, time: anna.server.clock.time })])
  // Writes the block into anna's own circle, since it is the owner's list that decides whether a
  // visitor is let in.
  await stage(anna.client, player => circleOf(player, player.role.id).blocked.push(bert.login.roleId))
  expect(errorText(SCProtos.DectOtherData, await visit())).toBe('对方暂时不接待您')
})

/**
 * The proposal alone does not make a couple; the rooms are shared once bert has accepted it. Both
 * players come with level 10 and with money enough to buy for themselves.
 */
async function couple() {
  const anna = await moveIn()
  const bert = await moveIn(10, 'bert', anna.server)
  await propose(anna, bert)
  await bert.client.request(CSProtos.LoveAgreeInvite, { roleId: anna.login.roleId })
  return { anna, bert }
}

test('a couple shares pieces and comfort, pays once, and keeps its own after parting', async () => {
  const { anna, bert } = await couple()
  await anna.buy(301)
  await bert.buy(401)
  const reply = await bert.client.request(CSProtos.DectBuy, { id: 301 })
  // What one of the two owns counts for both, so a second purchase of the same piece is turned
  // away instead of being charged.
  expect(errorText(SCProtos.DectBuy, reply)).toBe('您的恋人已购买，请稍后再来看看')
  for (const { data } of [anna, bert]) {
    const { cozy, useList } = await data()
    // Sorts a copy, because the two may hold the shared pieces in a different order. The comfort
    // is 20 from the start and ten for each of the two purchases.
    expect([cozy, [...useList].sort()]).toEqual([40, [101, 201, 301, 401]])
  }
  // Saved while bert's 401 still stands in the room, to show that the plan loses the piece too
  // when he leaves.
  await anna.client.request(CSProtos.DectSavePlan, { index: 1 })
  await bert.client.request(CSProtos.LoveDivorce, { type: 1 })
  const { cozy, useList, planList } = await anna.data()
  // Each goes back to 20 and ten for the own purchase, which makes 30 instead of the shared 40.
  expect([cozy, useList, planList[0].useList]).toEqual([30, [101, 201, 301], [101, 201, 301]])
  expect(await bert.data()).toMatchObject({ cozy: 30, useList: [101, 201, 401] })
})

test('who saves the room without the desk that the other has just bought throws nothing out', async () => {
  const { anna, bert } = await couple()
  await anna.buy(301)
  await bert.buy(401)
  // Anna's list is out of date, as she has not read the room since bert's purchase. A kind that is
  // missing from the list is left as it stands, so the reply has 401 added.
  const { ids } = await anna.client.request(CSProtos.DectUse, { ids: [101, 201, 301] })
  expect(ids).toEqual([101, 201, 301, 401])
  for (const { data } of [anna, bert]) expect((await data()).useList).toEqual(ids)
})

test('each of the two saves what he has changed, though he still sees what the other had before', async () => {
  const { anna, bert } = await couple()
  await stage(anna.client, player => houseOf(player).owned.push(102, 103, 202))
  // Both read the room first, so both start from 101 and 201. A save is understood as a change
  // against what that player last saw.
  for (const { data } of [anna, bert]) await data()
  const save = async ({ client }: typeof anna, ...ids: number[]) =>
    (await client.request(CSProtos.DectUse, { ids })).ids
  // Anna changes only the first kind and bert only the second. Taking either list as a whole would
  // undo the other's choice, so the second reply has to show both changes.
  expect(await Promise.all([save(anna, 102, 201), save(bert, 101, 202)])).toEqual([
    [102, 201],
    [102, 202],
  ])
  // A late second tap brings nothing back; a new choice of the same kind holds.
  expect(await save(bert, 103, 202)).toEqual([103, 202])
  // Anna repeats her earlier save word for word, so she has chosen nothing new, and bert's 103 and
  // 202 stay.
  expect(await save(anna, 102, 201)).toEqual([103, 202])
  // This time 101 is a real change on her side and replaces 103.
  expect(await save(anna, 101, 202)).toEqual([101, 202])
})

test('who saves a floor as the other one leaves with his desk has the floor', async () => {
  const { anna, bert } = await couple()
  await bert.buy(401)
  await stage(anna.client, player => houseOf(player).owned.push(202))
  await anna.data()
  // Sends both requests together, so the save names 401 while its owner is just leaving. The save
  // must not be refused as a whole because of that one piece.
  const [, { ids }] = await Promise.all([
    bert.client.request(CSProtos.LoveDivorce, { type: 1 }),
    anna.client.request(CSProtos.DectUse, { ids: [101, 202, 401] }),
  ])
  // The desk has gone with bert and the floor has stayed. The reply is checked only for the floor.
  expect((await anna.data()).useList).toEqual([101, 202])
  expect(ids).toContain(202)
})

test('whose bed was in store comes back when the other one leaves with his, and is enough to go on from', async () => {
  const { anna, bert } = await couple()
  await anna.buy(301)
  // Bert owns a bed as well, but anna's 301 is the one that stands, so his is in store.
  await stage(bert.client, player => houseOf(player).owned.push(302))
  await bert.client.request(CSProtos.DectSavePlan, { index: 1 })
  // With anna's connection closed, the parting has to work while one of the two is away.
  await anna.client.close()
  await bert.client.request(CSProtos.LoveDivorce, { type: 1 })
  // Taking 301 away would leave no bed at all, so bert's own 302 steps in. The plan he saved while
  // 301 stood is mended in the same way, as the next request shows.
  expect((await bert.data()).useList).toEqual([101, 201, 302])
  await bert.client.request(CSProtos.DectUsePlan, { index: 1 })
  expect((await bert.data()).useList).toEqual([101, 201, 302])
  // Gives him a stock of pieces, though not 301, so that 303 and 801 can be unlocked. 302 must
  // serve as the step before 303 even though he never owned the first bed.
  await stage(bert.client, player => houseOf(player).owned.push(102, 103, 202, 203, 402, 403, 503, 603, 703, 903, 1003))
  await bert.buy(303, 801)
  // The first of a kind stands at once, whatever stood there.
  await bert.buy(301)
  expect((await bert.data()).useList).toContain(301)
})

test('a room that was stored without its bed has it for its owner, for visitors, and in plans', async () => {
  const anna = await moveIn()
  const bert = await moveIn(1, 'bert', anna.server)
  // Stores a room that owns two beds but uses neither. It is run again before each of the three
  // requests, since any of them might mend the stored room and so hide a fault in the next.
  const spoil = () =>
    stage(anna.client, player => Object.assign(houseOf(player), { owned: [101, 201, 301, 302], use: [101, 201] }))
  await spoil()
  const { useList } = await bert.client.request(CSProtos.DectOtherData, { roleId: anna.login.roleId })
  await spoil()
  const { plan } = await anna.client.request(CSProtos.DectSavePlan, { index: 1 })
  await spoil()
  // All three ways of reading the room must fill the gap with the same bed, 302 and not 301.
  expect([useList, plan?.useList, (await anna.data()).useList]).toEqual(Array(3).fill([101, 201, 302]))
})
