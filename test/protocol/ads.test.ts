/** Requests that an advertisement pays for. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { AdType } from '../../rules/AdType.ts'
import { AD_TICKET_ITEM_ID, DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { freeRoom } from '../../server/game/items.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import { GRAIN_SHOP, playProducer, RICE } from './playProducer.ts'
import { startServer } from './startServer.ts'

/**
 * Twenty is the most that is accepted at once: 20 and 1 more of the same item are refused below,
 * so the entries of a list are added up first.
 */
const NEED = { itemNo: RICE, itemNum: 20 }
const WHEAT = RICE + 1
/**
 * Packs a whole frame, id included, into the buff. Called without items, it only supplies the
 * type, and the caller replaces the buff.
 */
const fillUp = (...item: (typeof NEED)[]) => ({
  type: AdType.BuildMaterials,
  buff: encodeFrame(CSProtos.PackBuyItemList, { item }),
})

test('tickets pay first, the limit holds without them, and midnight lifts it', async () => {
  const anna = await playProducer([GRAIN_SHOP])
  const watch = () => anna.client.request(CSProtos.GameWatchAds, fillUp(NEED))
  await watch()
  // The change of items is pushed first, then comes the reply to the wrapped request, and the
  // reply to the advertisement closes the exchange.
  const order = anna.client.received.map(({ id }) => id)
  expect(order).toEqual([SCProtos.ItemChange, SCProtos.PackBuyItemList, SCProtos.GameWatchAds])

  const paid = { errorCode: 0, type: AdType.BuildMaterials }
  // With the view above these make four. They are sent together but counted one by one, so exactly
  // two more get through.
  expect(await Promise.all([watch(), watch(), watch()])).toEqual([paid, paid, { errorCode: 1, type: 0 }])
  const after = await stateOf(anna)
  const counts = [NEED.itemNo, AD_TICKET_ITEM_ID, DIAMOND_ITEM_ID].map(id => countOf(after, id))
  expect(counts).toEqual([3 * NEED.itemNum, 0, countOf(anna.info, DIAMOND_ITEM_ID)])
  expect(after.adsList).toContainEqual({ type: AdType.BuildMaterials, count: 3 })

  // A whole day crosses midnight whatever time the clock started at. No ticket is left by now, so
  // this view depends on the count starting anew.
  anna.clock.time += 86400
  expect(await watch()).toEqual(paid)
})

const NOT_PAYABLE = ['这件事不能用广告完成']
/**
 * Here the wrapped request did run and failed, so its own reply comes first and the
 * advertisement's refusal second. NOT_PAYABLE has one text because nothing was run.
 */
const inner = (text: string) => [text, '没有办成，观影券和广告次数都没有扣']

test.each([
  ['another type', { ...fillUp(NEED), type: AdType.Coin }, NOT_PAYABLE],
  ['the type without a limit', { ...fillUp(NEED), type: 0 }, NOT_PAYABLE],
  ['an unlisted request', { buff: encodeFrame(CSProtos.SystemTime, {}) }, NOT_PAYABLE],
  ['itself', { buff: encodeFrame(CSProtos.GameWatchAds, fillUp(NEED)) }, NOT_PAYABLE],
  ['half an id', { buff: Uint8Array.of(6) }, NOT_PAYABLE],
  ['half a body', { ...fillUp(NEED), buff: fillUp(NEED).buff.subarray(0, -1) }, inner('失败')],
  ['money', fillUp({ itemNo: GOLD_ITEM_ID, itemNum: 1 }), inner('没有这件物品')],
  ['what only a higher level uses', fillUp({ itemNo: WHEAT, itemNum: 1 }), inner('村里还用不上这些材料')],
  [
    'a purchase of that',
    { ...fillUp(), buff: encodeFrame(CSProtos.PackBuyItem, { itemNo: WHEAT, itemNum: 1 }) },
    inner('该物品不出售'),
  ],
  ['more than a job needs', fillUp(NEED, { ...NEED, itemNum: 1 }), inner('不需要这么多')],
  [
    'a purchase of more than that',
    { ...fillUp(), buff: encodeFrame(CSProtos.PackBuyItem, { ...NEED, itemNum: 9999 }) },
    inner('该物品不出售'),
  ],
])('an advertisement with %s is refused and costs nothing', async (_, request, texts) => {
  const anna = await playProducer([GRAIN_SHOP])
  await anna.client.request(CSProtos.GameWatchAds, request)
  expect(anna.client.received.map(({ id, message }) => errorText(id, message))).toEqual(texts)
  expect(await stateOf(anna)).toEqual(anna.info)
})

test('the storehouse grows once for good, and for an hour at a time', async () => {
  // The handler is replaced by a probe that reports the free room, so that the test can read it at
  // any moment.
  const server = await startServer({ handlers: { GameLikeValue: turn => ({ likeValue: freeRoom(turn) }) } })
  const { client } = await server.play('anna')
  const room = async () => (await client.request(CSProtos.GameLikeValue, {})).likeValue
  const before = await room()
  const codes = []
  for (const id of [CSProtos.GameStoreEverCap, CSProtos.GameStoreEverCap, CSProtos.GameStroeTmpCap]) {
    // Sent without an advertisement, the same request is refused, and that must not use up the
    // growth.
    expect((await client.request(id, {})).errorCode).toBe(1)
    codes.push((await client.request(CSProtos.GameWatchAds, { buff: encodeFrame(id, {}) })).errorCode)
  }
  expect(codes).toEqual([0, 3, 0])
  await client.request(CSProtos.PackBuyItem, { ...NEED, itemNum: 7 })
  server.clock.time += 3599
  // Both growths add 100 and the 7 bought items take up 7: 100 + 100 - 7 = 193. At 3600 seconds
  // the temporary part is gone, which leaves 93.
  expect(await room()).toBe(before + 193)
  server.clock.time++
  expect(await room()).toBe(before + 93)
})
