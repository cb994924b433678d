/** The start village, and building, upgrading, repairing, moving and storing in it. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { MAIN_HOUSE } from '../../rules/ids.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { speedUpPrice } from '../../rules/speedUp.ts'
import { tables } from '../../tables/tables.ts'
import { countOf } from '../../tools/client/readReply.ts'
import { type Builder, grownTo, playBuilder } from './playBuilder.ts'

/**
 * These are the numbers of the building sites. Confirming the work adds one, so a finished hut is
 * HUT + 1, and each upgrade adds one more.
 */
const [FIELD, HUT] = [20130000, 20100050]
/**
 * Ids of single buildings in the start village, not building numbers. They stay the same through
 * upgrades, repairs and moves.
 */
const START = { mainHouse: 1, storehouse: 2, truckYard: 5, station: 6 }
const FIVE_MINUTES = 10014006

const create = async ({ client }: Builder, buildNo: number, posX: number, posY: number) =>
  client.request(CSProtos.BuildCreate, { buildNo, posX, posY })

/**
 * Lets a week pass, which is longer than the works started here take, and then confirms. The clock
 * is shared, so other works of the same player run out too.
 */
async function finish({ client, clock }: Builder, buildId: number) {
  clock.time += 7 * 86400
  return (await client.request(CSProtos.BuildFinish, { buildId })).buildData
}

/**
 * Only starts the work and has finish confirm it. A refused start isn't noticed here but shows in
 * what finish returns.
 */
async function upgrade(anna: Builder, buildId: number) {
  await anna.client.request(CSProtos.BuildLvlUp, { buildId })
  return finish(anna, buildId)
}

test('a new role has the start village, and so has one that was stored without it', async () => {
  const anna = await playBuilder(({ role }) => {
    // Takes away everything kept in the parts, and the two values derived from buildings, so that
    // entering has to put both back.
    role.parts = {}
    Object.assign(role.record, { bank: 0, humanLimit: 0 })
  })
  const room = tables.Building[20111001].effect[0].param1
  // The village must be there in the data sent on entering and also in what is read later.
  for (const { buildData, roleData } of [anna.info, await anna.state()]) {
    expect(buildData.map(each => each.buildNo)).toEqual(Object.values(tables.InitBuilding).map(row => row.building))
    expect(roleData).toMatchObject({ humanLimit: { value: 4 }, curHuman: { value: 0 }, bank: { value: room } })
  }
})

test('a building is paid at once, the next one dearer, and brings its gifts once when it is confirmed', async () => {
  const anna = await playBuilder()
  const { buildData, buildQueueData } = await create(anna, HUT, 57, 65)
  await create(anna, HUT, 57, 67)
  const { buildId } = buildData!
  const now = anna.clock.time
  expect(buildData).toMatchObject({ buildNo: HUT, queueLimit: 2 })
  // Newcomers need a tenth of the 30 seconds.
  expect(buildQueueData).toEqual({ buildId, queueType: 1, startTime: now, endTime: now + 3, accelerateTime: 0 })
  // The number of times goes up when a building is started, not when it is confirmed. That is why
  // the second hut is already dearer.
  expect(anna.client.messages(SCProtos.BuildUpdateTimes).map(push => push.buildTimes?.times)).toEqual([1, 2])

  anna.clock.time += 3
  const replies = await Promise.all([1, 2].map(() => anna.client.request(CSProtos.BuildFinish, { buildId })))
  // Both confirmations are sent together. The second finds no work any more, so the gifts can't be
  // had twice.
  expect(replies.map(reply => reply.errorCode)).toEqual([0, 2])
  expect(anna.heard).toEqual([{ buildId, kind: 10100051, level: 1 }])

  const after = await anna.state()
  const [first, second] = [10005001, 10005002].map(id => tables.BuildingCost[id].cost[0].num)
  // Two rows of the price table are added up, one for the first hut and one for the second.
  expect(countOf(after, GOLD_ITEM_ID)).toBe(countOf(anna.info, GOLD_ITEM_ID) - first - second)
  // The start village gives room for 4 people and the confirmed hut for 1 more. The second hut
  // adds nothing yet.
  expect(after.roleData).toMatchObject({ humanLimit: { value: 5 }, exp: { value: tables.Building[HUT].exp } })
  // The second hut has run out as well but stays in the queue, since nobody confirmed it.
  expect(after.buildQueueData.map(work => work.buildId)).toEqual([buildId + 1])
  expect(after.buildTimes).toEqual([{ buildNo: HUT + 1, times: 2 }])
})

test('the main house waits for finished buildings, and holds its workers until it is confirmed', async () => {
  // The arrangements run in order. The main house also asks for a player level, which is set after
  // the village has grown.
  const anna = await playBuilder(grownTo(2), ({ role }) => {
    role.record.level = 3
  })
  const request = () => anna.client.request(CSProtos.BuildLvlUp, { buildId: START.mainHouse })
  const sites = [await create(anna, HUT, 57, 65), await create(anna, 20131000, 57, 67)]
  // Code 6 means that buildings are missing. The two sites don't count until they are confirmed,
  // and then the same request succeeds.
  expect((await request()).errorCode).toBe(6)
  for (const site of sites) await finish(anna, site.buildData!.buildId)

  expect(await request()).toMatchObject({ buildData: { buildNo: 20101002 }, buildQueueData: { queueType: 2 } })
  anna.clock.time += 86400
  // The work ended long ago, yet its worker is still taken and the limit is still 7. Confirming
  // frees the worker and raises the limit to 9.
  expect((await anna.state()).roleData).toMatchObject({ curHuman: { value: 1 }, humanLimit: { value: 7 } })
  await finish(anna, START.mainHouse)
  expect((await anna.state()).roleData).toMatchObject({ curHuman: { value: 0 }, humanLimit: { value: 9 } })
  expect(anna.heard.at(-1)).toEqual({ buildId: START.mainHouse, kind: MAIN_HOUSE, level: 3 })
})

test('a repaired ruin is another kind, and a larger storehouse has more room', async () => {
  const anna = await playBuilder(grownTo(3))
  // The repaired yard keeps its id and place but gets another number. It is announced as a new
  // kind at level 1, not as a second level of the ruin.
  expect(await upgrade(anna, START.truckYard)).toMatchObject({ buildNo: 20110012, posX: 65, posY: 79 })
  expect(anna.heard).toEqual([{ buildId: START.truckYard, kind: 10110012, level: 1 }])
  await upgrade(anna, START.storehouse)
  expect((await anna.state()).roleData?.bank?.value).toBe(tables.Building[20111002].effect[0].param1)
})

test('speed-ups bring the end nearer and keep the full length', async () => {
  const anna = await playBuilder(grownTo(12))
  const buildId = START.station
  const now = anna.clock.time
  await anna.client.request(CSProtos.BuildLvlUp, { buildId })
  const itemList = [{ itemNo: FIVE_MINUTES, itemNum: 2 }]
  const byItems = await anna.client.request(CSProtos.BuildAccelerate, { buildId, type: 1, itemList })
  // Two items of 300 seconds take 600 off. The end moves from 3600 to 3000 seconds after the
  // start, and the start itself stays.
  expect(byItems.buildQueueData).toMatchObject({ startTime: now, endTime: now + 3000, accelerateTime: 600 })

  anna.clock.time += 1000
  const byDiamonds = await anna.client.request(CSProtos.BuildAccelerate, { buildId, type: 3 })
  // After 1000 seconds 2000 are left, and diamonds pay for exactly these. The end becomes the
  // present moment and the saved time 600 + 2000 = 2600. End and saved time still add up to the
  // full 3600.
  expect(byDiamonds.buildQueueData).toMatchObject({ startTime: now, endTime: now + 1000, accelerateTime: 2600 })
  const after = await anna.state()
  const spent = [FIVE_MINUTES, DIAMOND_ITEM_ID].map(id => countOf(anna.info, id) - countOf(after, id))
  expect(spent).toEqual([2, speedUpPrice(tables.Accelerate, 2000)])
  expect((await anna.client.request(CSProtos.BuildFinish, { buildId })).errorCode).toBe(0)
})

test('a building may overlap its old place, and leaves that free, even the one it started on', async () => {
  const anna = await playBuilder()
  const move = async (posX: number, posY: number, direction: number) =>
    (await anna.client.request(CSProtos.BuildChangeLayout, { buildId: START.storehouse, posX, posY, direction }))
      .errorCode
  // The new place shares tiles with the old one, so the building must not stand in its own way.
  expect(await move(48, 75, 0)).toBe(0)
  // Three tiles by two: it fits there only when it is flipped.
  expect([await move(57, 65, 0), await move(57, 65, 1)]).toEqual([1, 0])
  // The storehouse stands here now, so a field is refused. The next line builds on a tile that it
  // left.
  expect((await create(anna, FIELD, 57, 65)).errorCode).toBe(6)
  expect((await create(anna, FIELD, 47, 75)).errorCode).toBe(0)
})

test('a stored house keeps its level and counts for the limit, but its workers are gone meanwhile', async () => {
  const anna = await playBuilder(grownTo(3))
  const TILE_HOUSE = 20100060
  const { buildId } = (await create(anna, TILE_HOUSE, 57, 65)).buildData!
  await finish(anna, buildId)
  // The house is first built at a lower main house level and the village then grown, so that the
  // upgrade is allowed.
  await anna.arrange(grownTo(4))
  await upgrade(anna, buildId)

  const { storeData } = await anna.client.request(CSProtos.BuildStorePutIn, { buildId })
  expect(storeData).toEqual({ buildId, buildNo: TILE_HOUSE + 2, queueLimit: 2 })
  // The limit is 10 without the house and 14 once it is back, so its 4 people are missing only
  // while it is stored.
  expect(await anna.state()).toMatchObject({ storeList: [storeData], roleData: { humanLimit: { value: 10 } } })
  expect((await create(anna, TILE_HOUSE, 57, 65)).errorCode).toBe(0)
  // The stored house and the new site together reach the limit for this building, so putting one
  // away makes no room for another.
  expect((await create(anna, TILE_HOUSE, 57, 67)).errorCode).toBe(3)

  const place = { buildId, posX: 57, posY: 67, direction: 1 }
  const replies = await Promise.all([1, 2].map(() => anna.client.request(CSProtos.BuildStoreTakeOut, place)))
  // Only the first request finds the house in the store. The second must not set up a copy.
  expect(replies).toMatchObject([{ buildData: { ...storeData, ...place } }, { errorCode: 1 }])
  expect(await anna.state()).toMatchObject({ storeList: [], roleData: { humanLimit: { value: 14 } } })
})
