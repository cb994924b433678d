/** What the fruit trees bear by themselves. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { BuildType } from '../../rules/building.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { rowOf, villageOf } from '../../server/features/building/village.ts'
import { tables } from '../../tables/tables.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import { raiseMainHouse, stage, staging, standing } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

const TREE = Object.values(tables.Building).find(row => row.type === BuildType.FruitTree)!.id

/** A village with the one tree that everybody starts with. */
async function enter(house = 3) {
  const server = await startServer({ features: [staging] })
  const anna = await server.play('anna')
  await stage(anna.client, player => raiseMainHouse(player, house))
  const total = async () => (await anna.client.request(CSProtos.GoldTreeData, {})).totalNum
  return { ...anna, server, total }
}

test('coins grow by the hour, keep their fractions, and count by the trees that stood meanwhile', async () => {
  const { client, server, total } = await enter()
  // One tree bears a coin a minute, so 90 seconds make 1.5, of which 1 is shown.
  server.clock.time += 90
  expect(await total()).toBe(1)
  await stage(client, standing(TREE))
  server.clock.time += 1800
  // 1.5 of one tree and 33 of two.
  expect(await total()).toBe(34)
  expect(await client.request(CSProtos.GoldTreeDraw, { type: 1 })).toEqual({ errorCode: 0, total: 34 })
  // Drawing 34 of 34.5 leaves half a coin. Two trees bear 1.1 a minute, so 30 seconds add 0.55 and
  // the total passes 1.
  server.clock.time += 30
  expect(await total()).toBe(1)
})

test('a month away fills the trees and no more; what hangs there outlives the tree', async () => {
  const { client, server, total } = await enter()
  server.clock.time += 30 * 86400
  // 7200 coins are five days of one tree; without a bound, thirty days would have made 43200.
  expect(await total()).toBe(7200)
  await stage(client, player => {
    const village = villageOf(player)
    // Removes every fruit tree. The coins must stay, and another day must add none.
    village.buildings = village.buildings.filter(each => rowOf(each).type !== BuildType.FruitTree)
  })
  server.clock.time += 86400
  expect(await total()).toBe(7200)
})

test('a player who is online hears each minute what has grown', async () => {
  const { client, server } = await enter()
  // Drops what came on entering, so that just the updates of the next 180 seconds are counted.
  client.received.length = 0
  for (let i = 0; i < 36; i++) {
    server.clock.time += 5
    await client.request(CSProtos.SystemTime, {})
  }
  expect(client.messages(SCProtos.GoldTreeUpdate).map(each => each.totalNum)).toEqual([1, 2, 3])
})

test('nothing grows before the house has its level', async () => {
  const { server, total } = await enter(2)
  server.clock.time += 86400
  expect(await total()).toBe(0)
})

test('doubling costs its price once, and an empty tree costs nothing', async () => {
  const anna = await enter()
  // Type 2 is the doubled draw, which costs credit; type 1 above is the plain one.
  const draw = async () =>
    errorText(SCProtos.GoldTreeDraw, await anna.client.request(CSProtos.GoldTreeDraw, { type: 2 }))
  const held = async (id: number) => countOf(await stateOf(anna), id)
  expect(await draw()).toBe('现在没有可以收的')
  anna.server.clock.time += 3600
  // Giving 100 first makes sure there is something to take, and taking all but 59 then leaves one
  // less than the price.
  await stage(anna.client, player => {
    player.give([{ itemNo: DIAMOND_ITEM_ID, itemNum: 100 }])
    player.take([{ itemNo: DIAMOND_ITEM_ID, itemNum: player.count(DIAMOND_ITEM_ID) - 59 }])
  })
  expect(await draw()).toBe('信用券不足')
  // Brings the stock to 120, enough to pay twice. A second charge would therefore go through and
  // show.
  await stage(anna.client, player => player.give([{ itemNo: DIAMOND_ITEM_ID, itemNum: 61 }]))
  const coins = await held(GOLD_ITEM_ID)
  // An hour has grown 60 coins. One draw gets them doubled to 120 for 60, and the other finds the
  // tree empty and costs nothing.
  await Promise.all([draw(), draw()])
  expect([(await held(GOLD_ITEM_ID)) - coins, await held(DIAMOND_ITEM_ID)]).toEqual([120, 60])
})
