/** The shop's own goods. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { AD_TICKET_ITEM_ID, DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import { startServer } from './startServer.ts'

const [COINS_FOR_AD, CAKE, WEEK_GIFT, LOUDSPEAKER] = [1, 3, 5, 6]

const byAd = (id: number, num = 1) => ({ type: 0, buff: encodeFrame(CSProtos.MallBuy, { id, num }) })

test('the first coins of a day are free, two more cost a ticket each, and midnight begins anew', async () => {
  const server = await startServer({ development: true })
  const { client, ...anna } = await server.play('anna')
  await client.request(CSProtos.GmCommand, { text: `add ${AD_TICKET_ITEM_ID} 5` })
  const start = await stateOf({ client, ...anna })
  const spent = []
  for (let i = 0; i < 4; i++) {
    const { errorCode } = await client.request(CSProtos.GameWatchAds, byAd(COINS_FOR_AD))
    const state = await stateOf({ client, ...anna })
    const [coins, tickets] = [GOLD_ITEM_ID, AD_TICKET_ITEM_ID].map(id => countOf(state, id) - countOf(start, id))
    spent.push([errorCode, coins, tickets])
  }
  expect(spent).toEqual([
    [0, 1800, 0],
    [0, 3600, -1],
    [0, 5400, -2],
    [3, 5400, -2],
  ])
  expect((await client.request(CSProtos.MallData, {})).buyList).toEqual([{ id: COINS_FOR_AD, num: 3 }])
  server.clock.time += 86400
  expect((await client.request(CSProtos.MallData, {})).buyList).toEqual([])
})

test.each([
  ['a good for advertisements', { id: COINS_FOR_AD, num: 1 }, '该物品只能看广告获得'],
  ['a gift that costs money', { id: WEEK_GIFT, num: 1 }, '商城配置错误'],
  ['less than nothing', { id: CAKE, num: -1 }, '商城配置错误'],
  ['more than there are today', { id: CAKE, num: 51 }, '商城购买上限'],
  ['what the diamonds do not reach', { id: LOUDSPEAKER, num: 9 }, '信用券不足'],
])('diamonds do not buy %s', async (_, request, reason) => {
  const anna = await (await startServer()).play('anna')
  expect(errorText(SCProtos.MallBuy, await anna.client.request(CSProtos.MallBuy, request))).toBe(reason)
  expect(await stateOf(anna)).toEqual(anna.info)
})

test.each([
  ['two at once', byAd(COINS_FOR_AD, 2)],
  ['what costs diamonds', byAd(LOUDSPEAKER)],
])('one advertisement does not buy %s', async (_, request) => {
  const anna = await (await startServer()).play('anna')
  expect((await anna.client.request(CSProtos.GameWatchAds, request)).errorCode).toBe(3)
  expect(countOf(await stateOf(anna), DIAMOND_ITEM_ID)).toBe(countOf(anna.info, DIAMOND_ITEM_ID))
})
