/** Selling and buying, and items that become something else. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, EXP_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import type { Feature } from '../../server/game/Feature.ts'
import { tables } from '../../tables/tables.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import { staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'
import { stockUp } from './stockUp.ts'

const GOOD = Object.values(tables.Item).find(item => item.pack_type === 2 && item.diamond.join() === '10,1')!
const TIMETABLE = 10023001
const BOX = 10021001

async function playWith(counts: Record<number, number>, ...features: Feature[]) {
  const anna = await (await startServer({ features: [staging, ...features] })).play('anna')
  await stockUp(anna.client, counts)
  return anna
}

test('goods are bought at a price that is rounded up, and a sale that is sent twice happens once', async () => {
  const anna = await playWith({})
  await anna.client.request(CSProtos.PackBuyItem, { itemNo: GOOD.id, itemNum: 21 })
  const sale = { packType: 2, itemId: GOOD.id, itemNum: 20 }
  const replies = await Promise.all([1, 2].map(() => anna.client.request(CSProtos.PackSellItem, sale)))
  const after = await stateOf(anna)
  const gains = [DIAMOND_ITEM_ID, GOOD.id, GOLD_ITEM_ID].map(id => countOf(after, id) - countOf(anna.info, id))
  expect(replies.map(reply => reply.errorCode)).toEqual([0, 1])
  expect(gains).toEqual([-3, 1, 20 * GOOD.price])
})

test.each([
  ['PackSellItem', { packType: 2, itemId: GOOD.id, itemNum: 6 }, '库存已经没有这么多了'],
  ['PackSellItem', { packType: 2, itemId: GOOD.id, itemNum: -1 }, '数量不对'],
  ['PackSellItem', { packType: 1, itemId: GOOD.id, itemNum: 1 }, '物品不在这里'],
  ['PackSellItem', { packType: 1, itemId: DIAMOND_ITEM_ID, itemNum: 1 }, '该物品不能出售'],
  ['PackSellItem', { packType: 1, itemId: 5, itemNum: 1 }, '没有这件物品'],
  ['PackBuyItem', { itemNo: 5, itemNum: 1 }, '没有这件物品'],
  ['PackBuyItem', { itemNo: GOLD_ITEM_ID, itemNum: 1 }, '该物品不出售'],
  ['PackBuyItem', { itemNo: TIMETABLE, itemNum: 1000 }, '该物品不出售'],
  ['PackBuyItem', { itemNo: GOOD.id, itemNum: -10 }, '数量不对'],
  ['PackBuyItem', { itemNo: GOOD.id, itemNum: 2 ** 31 - 1 }, '信用券不足'],
  ['PackBuyItemList', { item: [{ itemNo: GOOD.id, itemNum: 1 }] }, '看完广告才能补齐'],
] as const)('%s %j is refused: %s', async (name, request, text) => {
  const anna = await playWith({ [GOOD.id]: 5 })
  const before = await stateOf(anna)
  expect(errorText(SCProtos[name], await anna.client.request(CSProtos[name], request))).toBe(text)
  expect(await stateOf(anna)).toEqual(before)
})

test('experience becomes levels, one after the other and up to the last, and never lies in the bag', async () => {
  const heard: number[] = []
  const anna = await playWith({ [EXP_ITEM_ID]: 64 }, { on: { levelReached: (_, { level }) => heard.push(level) } })
  expect(heard).toEqual([2, 3, 4])
  expect(anna.client.received[0].message).toMatchObject({ roleData: { level: { value: 4 }, exp: { value: 4 } } })
  expect((await anna.client.request(CSProtos.ChangeRoleData, { icon: { value: 1004 } })).errorCode).toBe(0)

  await stockUp(anna.client, { [EXP_ITEM_ID]: 1e12 })
  const roleData = { icon: { value: 1004 }, level: { value: 100 }, exp: { value: 0 } }
  expect(await stateOf(anna)).toMatchObject({ roleData, itemData: anna.info.itemData })
})

test('boxes open by their weights, and alike for the same seed', async () => {
  const [anna, twin] = [await playWith({ [BOX]: 2000 }), await playWith({ [BOX]: 2000 })]
  expect(anna.client.received).toEqual(twin.client.received)
  const [{ itemList }] = anna.client.messages(SCProtos.PackBoxItem)
  const after = await stateOf(anna)
  for (const { id, num, weight } of tables.RandomBox[BOX].list) {
    const gain = countOf(after, id) - countOf(anna.info, id)
    expect(itemList).toContainEqual({ itemNo: id, itemNum: gain })
    expect(gain / num / 2000).toBeCloseTo(weight / 100, 1)
  }
  expect(countOf(after, BOX)).toBe(0)
})
