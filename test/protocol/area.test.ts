/** Reclaiming land. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { areasOf } from '../../server/features/area.ts'
import { tables } from '../../tables/tables.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import { type Arrangement, grownTo, playBuilder } from './playBuilder.ts'

const FIVE_MINUTES = 10014006
/**
 * Puts a record that is still being reclaimed straight into the player's list, ending the given
 * seconds from now. With 0 it has just run out, with 1 it is one second short.
 */
const reclaiming =
  (areaId: number, seconds: number): Arrangement =>
  player =>
    areasOf(player).push({ areaId, status: 1, unlockEnd: player.now + seconds, areaNo: 4 })

test('land is priced by the number of records, and can be built on once it is confirmed', async () => {
  const { client, clock, state, heard } = await playBuilder(grownTo(3, 10_000))
  const build = async () =>
    (await client.request(CSProtos.BuildCreate, { buildNo: 20130000, posX: 41, posY: 71 })).errorCode
  await client.request(CSProtos.UnlockArea, { areaId: 5 })
  // The push with the new record goes out before the reply. Only the last two messages are
  // compared, so earlier pushes don't matter.
  expect(client.received.slice(-2)).toEqual([
    {
      id: SCProtos.UpdateAreaList,
      message: { areaDataList: [{ areaId: 5, status: 1, unlockEnd: clock.time + 3, areaNo: 4 }] },
    },
    { id: SCProtos.UnlockArea, message: { errorCode: 0 } },
  ])
  await client.request(CSProtos.UnlockArea, { areaId: 6 })
  // The first piece costs 500. The second is priced by the row for five records, so area 5 already
  // counts although nobody has confirmed it.
  expect(countOf(await state(), GOLD_ITEM_ID)).toBe(10_000 - 500 - tables.AreaCost[5].cost)

  clock.time += 7 * 86400
  // The time is long over, but the land stays closed until UnlockAreaFinish is sent.
  expect(await build()).toBe(6)
  await client.request(CSProtos.UnlockAreaFinish, { areaId: 5 })
  expect(client.messages(SCProtos.UpdateAreaList).at(-1)?.areaDataList).toMatchObject([{ areaId: 5, status: 2 }])
  expect(await build()).toBe(0)
  // Area 6 has run out as well and still has status 1, because confirming one area leaves the
  // others alone.
  expect((await state()).areaDataList.map(each => each.status)).toEqual([2, 2, 2, 2, 2, 1])
  expect(heard).toEqual([{ areaId: 5 }])
})

test('speed-ups bring the end nearer, but not before now', async () => {
  const { client, clock } = await playBuilder(reclaiming(5, 400))
  const request = { areaId: 5, type: 1, itemList: [{ itemNo: FIVE_MINUTES, itemNum: 1 }] }
  const replies = await Promise.all([1, 2, 3].map(() => client.request(CSProtos.UnlockAreaAccelerate, request)))
  expect(replies.map(reply => reply.errorCode)).toEqual([0, 0, 2])
  // Each item takes off 300 seconds: 400 becomes 100, and the next one stops at 0 instead of -200.
  // The third is refused, as no time is left to shorten.
  const ends = client.messages(SCProtos.UpdateAreaList).map(push => push.areaDataList[0].unlockEnd - clock.time)
  expect(ends).toEqual([100, 0])
  // An end equal to the present moment counts as over.
  expect((await client.request(CSProtos.UnlockAreaFinish, { areaId: 5 })).errorCode).toBe(0)
})

// The name picks both the request id and the reply id, so each row must use a name that exists on
// both sides. 499 coins are one short of the first price.
test.for<['UnlockArea' | 'UnlockAreaFinish' | 'UnlockAreaAccelerate', object, string, Arrangement]>([
  ['UnlockArea', { areaId: 5 }, '主屋等级不足', grownTo(1)],
  ['UnlockArea', { areaId: 5 }, '硬币不足', grownTo(2, 499)],
  ['UnlockArea', { areaId: 100 }, '先开垦旁边的土地吧', grownTo(9)],
  ['UnlockArea', { areaId: -1 }, '先开垦旁边的土地吧', grownTo(9)],
  ['UnlockArea', { areaId: 2 }, '这块地不用再开垦了', grownTo(9)],
  ['UnlockArea', { areaId: 5 }, '这块地不用再开垦了', reclaiming(5, 1)],
  ['UnlockAreaFinish', { areaId: 6 }, '没有在开垦', reclaiming(5, 0)],
  ['UnlockAreaFinish', { areaId: 5 }, '还没有开垦完', reclaiming(5, 1)],
  ['UnlockAreaFinish', { areaId: 1 }, '已经开垦好了', grownTo(9)],
  ['UnlockAreaAccelerate', { areaId: 6, type: 3 }, '没有在开垦', reclaiming(5, 1)],
  ['UnlockAreaAccelerate', { areaId: 5, type: 2 }, '该道具不能用在这里', reclaiming(5, 1)],
  ['UnlockAreaAccelerate', { areaId: 5, type: 3 }, '信用券不足', reclaiming(5, 86400)],
])('%s %j is refused: %s', async ([name, request, text, arrangement]) => {
  const anna = await playBuilder(arrangement)
  // Read after the arrangement, which changes the player itself, so that the comparison covers the
  // request alone.
  const before = await anna.state()
  expect(errorText(SCProtos[name], await anna.client.request(CSProtos[name], request))).toBe(text)
  expect(await anna.state()).toEqual(before)
})
