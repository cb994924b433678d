/** Every row that is sold for money, bought as often as it may be and once more; and a month in which all of them run out. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { UNLOCK_SLOT_ITEM_ID } from '../../rules/items.ts'
import { sumUp } from '../../server/game/items.ts'
import type { RechargeRow } from '../../tables/generated/Tables.ts'
import { tables } from '../../tables/tables.ts'
import { stateOf, type TestPlayer } from '../../tools/client/Door.ts'
import { errorText } from '../../tools/client/readReply.ts'
import { raiseMainHouse, stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

const DAY = 86400
const OFFERS = Object.values(tables.Recharge)
const [SOLD_OUT, NOT_ON_OFFER, STILL_RUNNING] = ['购买次数超过上限', '这份礼包现在买不到', '上次购买的还没有用完']
const NO_PAYMENTS = '这个服务器不接受付款'

/** It becomes a card as it arrives. */
const LETTER = 10011001
/**
 * The first effect of the letter item names a card. owned() counts copies of that card, because
 * the letter itself never shows up as a stack.
 */
const WRITER = tables.Item[LETTER].effect[0].param1

/**
 * Gives undefined when the purchase went through and the text of the refusal otherwise, so the
 * answers compare directly with the texts above.
 */
const buy = async ({ client }: TestPlayer, id: number) =>
  errorText(SCProtos.GmCommand, await client.request(CSProtos.GmCommand, { text: `recharge ${id}` }))

/** Does what brings gift bags until this one is offered. */
async function waitForBag({ client }: TestPlayer, bagId: number, clock: { time: number }) {
  // Only the first trigger of a bag is read. If it has an id, the client reports it by request; if
  // not, its num is taken as a count of drawn cards and raised on the server through staging.
  const [cause] = tables.LimitTimeGift[bagId].trigger
  for (let tries = 0; tries < 20; tries++) {
    const { timegift } = await client.request(CSProtos.TimegiftList, {})
    // The list is read before anything is triggered, so a bag already on offer costs neither a day
    // nor an event. After twenty vain tries the loop just ends, and the missing bag shows as a
    // refused purchase in the final comparison.
    if (timegift.some(bag => bag.id === bagId)) return
    clock.time += DAY
    if (cause.id) await client.request(CSProtos.TimegiftTrigger, { type: cause.type, param: cause.id })
    else await stage(client, player => player.emit('cardsDrawn', { count: cause.num }))
  }
}

/** What two attempts bring, by the table. */
function goodsOf({ id, limit, first_reward, reward, reward_ex }: RechargeRow) {
  // The order of the cases matters. A week gift takes its goods from its own table whatever its
  // limit says. A row with a limit pays once, as its second attempt is refused. Any other row pays
  // twice: the reward both times, first_reward once, and reward_ex once if there is a
  // first_reward.
  if (id in tables.Specialgiftbag) return tables.Specialgiftbag[id].reward
  if (limit > 0) return reward
  return [...reward, ...reward, ...first_reward, ...(first_reward.length > 0 ? reward_ex : [])]
}

/**
 * goodsOf may list the same item several times, and Object.fromEntries would keep just the last
 * entry of an id, so the amounts are added up first: 2 and 3 of one item become 5.
 */
const countsOf = (entries: readonly { id: number; num: number }[]) =>
  Object.fromEntries(
    sumUp(entries.map(({ id, num }) => ({ itemNo: id, itemNum: num }))).map(each => [each.itemNo, each.itemNum]),
  )

test('every offer brings its goods, and is refused once it is sold out', { timeout: 60_000 }, async () => {
  const server = await startServer({ purchases: 'free', features: [staging] })
  const anna = await server.play('anna')
  await stage(anna.client, player => {
    player.role.record.level = 20
    raiseMainHouse(player, 20)
  })
  // The letter's entry comes last in the Map, so the number of its cards stands for it whatever
  // the stacks hold.
  const owned = async () => {
    const { itemData, bankItemData } = await stateOf(anna)
    const { card } = await anna.client.request(CSProtos.CardData, {})
    const stacks = [...itemData, ...bankItemData].map(({ itemNo, itemNum }) => [itemNo, itemNum] as const)
    return new Map([...stacks, [LETTER, card.filter(each => each.cardId === WRITER).length]])
  }
  // Results are gathered under the name of each offer and compared once at the end, so one failing
  // run shows every offer that differs.
  const [seen, wanted]: Record<string, unknown>[] = [{}, {}]
  for (const row of OFFERS) {
    // This has to come before the stock is counted: what the triggers and the passing days bring
    // must not count as goods of the offer.
    if (row.timegift) await waitForBag(anna, row.timegift, server.clock)
    const before = await owned()
    // The second purchase starts after the first is answered, so the first answer belongs to the
    // fresh offer and the second to the used one.
    const answers = [await buy(anna, row.id), await buy(anna, row.id)]
    const isWeekGift = row.id in tables.Specialgiftbag
    // A week gift hands out its goods on drawing, not on buying, so it is drawn before the stock
    // is counted again.
    if (isWeekGift) await anna.client.request(CSProtos.RechargeWeekDraw, { id: row.id })
    const gained = [...(await owned())].map(([id, num]) => ({ id, num: num - (before.get(id) ?? 0) }))
    const name = `${row.id} ${row.name}`
    seen[name] = [...answers, countsOf(gained.filter(each => each.num !== 0))]

    const isWithdrawn = tables.CardGift[row.id]?.open === 0
    // The week gift is tested first because its second purchase fails for a different reason than
    // a spent limit. Rows without a limit can be bought again, so no text is expected.
    const again = isWeekGift ? STILL_RUNNING : row.limit > 0 ? SOLD_OUT : undefined
    wanted[name] = isWithdrawn ? [NOT_ON_OFFER, NOT_ON_OFFER, {}] : [undefined, again, countsOf(goodsOf(row))]
  }
  expect(seen).toEqual(wanted)
})

test.each([{}, { development: true }])('where nothing can be bought, no request brings an offer: %j', async options => {
  const anna = await (await startServer(options)).play('anna')
  const { client } = anna
  // A set, because every offer must get the same answer by either way of buying. A single success
  // would add undefined to it and fail the check below.
  const answers = new Set<string | undefined>()
  for (const { id } of OFFERS) {
    answers.add(await buy(anna, id))
    answers.add(errorText(SCProtos.RechargeOrder, await client.request(CSProtos.RechargeOrder, { id })))
    // The ad request carries another request as an encoded frame. Each way to buy or draw is
    // wrapped in it here, and must come back with an error code.
    for (const buff of [
      encodeFrame(CSProtos.GmCommand, { text: `recharge ${id}` }),
      encodeFrame(CSProtos.RechargeOrder, { id }),
      encodeFrame(CSProtos.RechargeWeekDraw, { id }),
      encodeFrame(CSProtos.RechargeMcardDraw, { mcardType: id }),
    ]) {
      const { errorCode } = await client.request(CSProtos.GameWatchAds, { type: 0, buff })
      expect(errorCode).not.toBe(0)
    }
    // From here on the answers are not looked at. Had one of these requests brought anything, the
    // player's state would differ from the one at entry, which the last line compares.
    await client.request(CSProtos.RechargeWeekDraw, { id })
    await client.request(CSProtos.RechargeMcardDraw, { mcardType: id })
  }
  for (const { id } of Object.values(tables.Mall).filter(good => good.recharge))
    await client.request(CSProtos.MallBuy, { id, num: 1 })
  for (const id of Object.keys(tables.Pass).map(Number)) await client.request(CSProtos.PassReward, { ids: [id] })
  for (const id of Object.keys(tables.TotalRecharge).map(Number))
    await client.request(CSProtos.ActivityDraw, { eid: 1, id })
  expect([...answers]).toEqual([NO_PAYMENTS])
  expect(await stateOf(anna)).toEqual(anna.info)
})

const [SMALL_CARD, LARGE_CARD, PASS, WEEK_GIFT] = [10, 12, 200001, 100]
const [WEEKLY_PACK, LASTING_PACK] = [1001, 2001]

// Both buyers live through 31 days, one in 31 steps and one in a single leap. The one who never
// drew still finds the week gift waiting with its seven days.
test.each([
  { player: 'draws every day', daysAway: 1, weekList: [] },
  { player: 'is away', daysAway: 31, weekList: [{ weekId: WEEK_GIFT, day: 7, state: 0 }] },
])('a month later all that was bought has run out, if its buyer $player', async ({ daysAway, weekList }) => {
  const server = await startServer({ purchases: 'free', features: [staging] })
  // Entering again replaces the player, and letters and room read this variable at each call, so
  // they follow the new connection.
  let anna = await server.play('anna')
  const letters = async () => (await anna.client.request(CSProtos.MailData, {})).mailList.map(each => each.mailId)
  const room = async () => (await stateOf(anna)).roleData!.bank!.value
  await stage(anna.client, player => {
    player.role.record.level = 8
    raiseMainHouse(player, 8)
    for (let task = 0; task < 4; task++) player.emit('dailyTaskPaid', {})
  })
  const [WELCOME] = await letters()
  const roomBefore = await room()
  for (const id of [WEEK_GIFT, SMALL_CARD, LARGE_CARD, PASS, WEEKLY_PACK, LASTING_PACK]) await buy(anna, id)
  await anna.client.request(CSProtos.TimegiftTrigger, { type: 13, param: UNLOCK_SLOT_ITEM_ID })
  // The purchases add 200 places at once. Below, the room must be back at roomBefore.
  expect([await room(), WELCOME]).toEqual([roomBefore + 200, 1])

  for (let day = 0; day < 31; day += daysAway) {
    // The absent buyer has to leave before the clock moves, so that the whole month passes without
    // a connection and is caught up on entering.
    if (daysAway > 1) await anna.client.close()
    server.clock.time += daysAway * DAY
    if (daysAway > 1) anna = await server.play('anna')
    else await anna.client.request(CSProtos.RechargeWeekDraw, { id: WEEK_GIFT })
  }
  const { mcardInfo, limitGiftList, ...offers } = await anna.client.request(CSProtos.RechargeData, {})
  expect({
    cards: mcardInfo.map(each => each.mcardDay),
    room: await room(),
    soldOut: limitGiftList.map(each => each.id),
    weekList: offers.weekList,
    pass: await anna.client.request(CSProtos.PassData, {}),
    spent: await anna.client.request(CSProtos.TotalRechargeData, { eid: 1 }),
    bags: (await anna.client.request(CSProtos.TimegiftList, {})).timegift,
    letters: await letters(),
  }).toMatchObject({
    cards: [0, 0],
    room: roomBefore,
    soldOut: [LASTING_PACK],
    weekList,
    pass: { buyFlag: 0, score: 0, prizeList: [] },
    spent: { rechargeNum: 0, awardList: [] },
    bags: [],
    // What the season and the steps of the activity still owed. The welcome has lapsed.
    letters: [10011, 10001, 10002],
  })
  // The weekly pack can be bought again while the lasting one stays sold out. The week gift is
  // left out, as it stands differently for the two buyers.
  const again = [SMALL_CARD, LARGE_CARD, PASS, WEEKLY_PACK, LASTING_PACK].map(id => buy(anna, id))
  expect(await Promise.all(again)).toEqual([undefined, undefined, undefined, undefined, SOLD_OUT])
})
