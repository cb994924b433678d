/** What is sold for money: free of charge, or through an app's payment service. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID } from '../../rules/items.ts'
import type { GameServerOptions } from '../../server/createGameServer.ts'
import { stateOf, type TestPlayer } from '../../tools/client/Door.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import { startServer } from './startServer.ts'

const FIRST_GIFT = 11
const [SMALL_PACK, WEEK_GIFT] = [2, 100]

/**
 * A purchase is made through a text command. The result is undefined on success and the server's
 * message on refusal.
 */
const buy = async ({ client }: TestPlayer, id: number) =>
  errorText(SCProtos.GmCommand, await client.request(CSProtos.GmCommand, { text: `recharge ${id}` }))
const diamondsOf = async (player: TestPlayer) => countOf(await stateOf(player), DIAMOND_ITEM_ID)

test('free of charge: the first pack of a size is doubled, and what is sold once is sold once', async () => {
  const anna = await (await startServer({ purchases: 'free' })).play('anna')
  const before = countOf(anna.info, DIAMOND_ITEM_ID)
  expect(await buy(anna, SMALL_PACK)).toBeUndefined()
  // Pins the order of the messages too: the changed items and the notice of success arrive before
  // the reply to the command.
  expect(anna.client.received.map(({ id }) => id)).toEqual([
    SCProtos.ItemChange,
    SCProtos.RechargeSuc,
    SCProtos.GmCommand,
  ])
  await buy(anna, SMALL_PACK)
  // The first purchase brings 120 diamonds and the second 66, so the doubling applies once.
  expect(await diamondsOf(anna)).toBe(before + 120 + 66)

  // The two purchases are awaited one after the other, so the second one meets a gift already
  // bought.
  expect([await buy(anna, FIRST_GIFT), await buy(anna, FIRST_GIFT)]).toEqual([undefined, '购买次数超过上限'])
  const { firstRecharge, list } = await anna.client.request(CSProtos.RechargeData, {})
  expect([firstRecharge, list]).toEqual([
    1,
    [
      { id: SMALL_PACK, count: 2 },
      { id: FIRST_GIFT, count: 1 },
    ],
  ])
  // Free purchases open the recharge command alone; other debugging commands stay refused on this
  // server.
  expect(errorText(SCProtos.GmCommand, await anna.client.request(CSProtos.GmCommand, { text: 'level 9' }))).toBe(
    '只有开发服务器接受调试命令',
  )
})

test('a gift of seven days can be drawn seven times, a month later too, and then bought again', async () => {
  const server = await startServer({ purchases: 'free' })
  const anna = await server.play('anna')
  const draw = async () =>
    errorText(SCProtos.RechargeWeekDraw, await anna.client.request(CSProtos.RechargeWeekDraw, { id: WEEK_GIFT }))
  // Drawing before any purchase must fail, and buying again while days are left must fail as well.
  expect(await draw()).toBe('这份礼包还没有购买')
  await buy(anna, WEEK_GIFT)
  expect(await buy(anna, WEEK_GIFT)).toBe('上次购买的还没有用完')
  for (let day = 1; day <= 7; day++) {
    // Both draws of a day are made in turn: the first succeeds and the second is refused until the
    // clock moves on.
    expect([await draw(), await draw()], `day ${day}`).toEqual([undefined, '今天的奖励已经领取'])
    // After the third day 30 days pass at once. The fourth draw still works, so days are counted
    // by draws and not by the calendar.
    server.clock.time += day === 3 ? 30 * 86400 : 86400
  }
  // A plain request after the last jump in time gives the server occasion to send the update that
  // is checked next.
  await anna.client.request(CSProtos.SystemTime, {})
  expect(anna.client.messages(SCProtos.RechargeWeekUpdate).at(-1)).toEqual({
    weekInfo: { weekId: WEEK_GIFT, day: -1, state: 1 },
  })
  expect(await buy(anna, WEEK_GIFT)).toBeUndefined()
})

test('a paid order is credited once, and only at the server’s price', async () => {
  // The server hands its confirm function to the payments option while starting, so settle can be
  // called once startServer has resolved.
  let settle!: Parameters<NonNullable<GameServerOptions['payments']>>[0]
  const server = await startServer({
    payments: confirm => {
      settle = confirm
    },
  })
  const anna = await server.play('anna')
  const order = (id: number) => anna.client.request(CSProtos.RechargeOrder, { id })
  // All three orders are placed before anything is paid, which is what allows two open orders for
  // a gift sold once.
  const [{ orderNo }, gift, sameGift] = [await order(SMALL_PACK), await order(FIRST_GIFT), await order(FIRST_GIFT)]
  const before = await diamondsOf(anna)
  // A wrong amount and an unknown order number are both turned down, and the order stays open for
  // the right payment below.
  expect(await settle({ orderNo, money: 1 })).toBe(false)
  expect(await settle({ orderNo: '7-1', money: 6 })).toBe(false)
  // The payment service may report the same payment twice. Both reports are confirmed, but the
  // balance below rises by 120 a single time.
  expect([await settle({ orderNo, money: 6 }), await settle({ orderNo, money: 6 })]).toEqual([true, true])
  expect(await diamondsOf(anna)).toBe(before + 120)
  // Ordered twice before either was paid: the second payment buys nothing, and is told so.
  expect(await settle({ orderNo: gift.orderNo, money: 6 })).toBe(true)
  expect(await settle({ orderNo: sameGift.orderNo, money: 6 })).toBe(false)
  // Once the gift is paid for, even a new order for it is refused, so nobody is asked to pay in
  // vain.
  expect(errorText(SCProtos.RechargeOrder, await order(FIRST_GIFT))).toBe('购买次数超过上限')
  expect(errorText(SCProtos.RechargeOrder, await order(7))).toBeUndefined()
  expect(errorText(SCProtos.RechargeOrder, await order(77))).toBe('充值ID错误')
  // With a payment service in place, the free way through the text command is closed.
  expect(await buy(anna, SMALL_PACK)).toBe('这个服务器不接受付款')
})
