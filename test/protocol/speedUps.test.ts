/** What a speed-up costs when the clocks differ, and speeding up for an advertisement. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { AdType } from '../../rules/AdType.ts'
import { AD_TICKET_ITEM_ID, DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { UseType } from '../../rules/speedUp.ts'
import { areasOf } from '../../server/features/area.ts'
import { findWork } from '../../server/features/building/construction.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { countOf } from '../../tools/client/readReply.ts'
import { grownTo, playBuilder } from './playBuilder.ts'
import { FELL_WOOD, playProducer, TREE_FARM } from './playProducer.ts'

const buildId = 6

async function repairing(seconds: number) {
  const anna = await playBuilder(grownTo(12))
  await anna.client.request(CSProtos.BuildLvlUp, { buildId })
  await anna.arrange(player => {
    findWork(player, buildId).work.endTime = player.now + seconds
  })
  return anna
}

test.each([
  ['a price that has just risen', 21597, 41],
  ['a price that the player saw fall a second early', 301, 1],
  ['a price that rose longer ago than a line is slow', 21590, 48],
  ['the last second', 1, 1],
  ['any other time', 21000, 47],
])('diamonds for %s', async (_, seconds, price) => {
  const anna = await repairing(seconds)
  await anna.client.request(CSProtos.BuildAccelerate, { buildId, type: UseType.Diamond })
  expect(countOf(anna.info, DIAMOND_ITEM_ID) - countOf(await anna.state(), DIAMOND_ITEM_ID)).toBe(price)
})

test('advertisements shorten work within the limit of their own kind, and nothing else passes for one', async () => {
  const anna = await repairing(5000)
  const request = { buildId, type: UseType.AD }
  const buff = encodeFrame(CSProtos.BuildAccelerate, request)
  expect((await anna.client.request(CSProtos.BuildAccelerate, request)).errorCode).not.toBe(0)
  const codes = []
  for (const type of [AdType.ProduceAcc, AdType.BuildAcc, ...Array(4).fill(AdType.BuildUpAcc)])
    codes.push((await anna.client.request(CSProtos.GameWatchAds, { type, buff })).errorCode)
  expect(codes).toEqual([2, 3, 0, 0, 0, 1])

  const after = await anna.state()
  expect(after.buildQueueData).toMatchObject([{ endTime: anna.clock.time + 5000 - 3 * 900 }])
  expect(countOf(after, AD_TICKET_ITEM_ID)).toBe(0)
})

test('an advertisement ends the running job only, whatever payment the request inside it names', async () => {
  const anna = await playProducer([TREE_FARM])
  await anna.add(101, FELL_WOOD, FELL_WOOD)
  const buff = encodeFrame(CSProtos.BuildAccelerateProduct, { buildId: 101, type: UseType.Diamond })
  await anna.client.request(CSProtos.GameWatchAds, { type: AdType.ProduceAcc, buff })
  expect((await anna.queues()).productQueueList).toMatchObject([{ endTime: anna.start + 600 }])
  expect(countOf(await stateOf(anna), DIAMOND_ITEM_ID)).toBe(countOf(anna.info, DIAMOND_ITEM_ID))
})

test('land that an advertisement has finished takes no second one, and no diamonds', async () => {
  const anna = await playBuilder(player => {
    areasOf(player).push({ areaId: 5, status: 1, unlockEnd: player.now + 400, areaNo: 4 })
  })
  const request = { areaId: 5, type: UseType.Diamond }
  const watch = { type: AdType.UnlockAreaAcc, buff: encodeFrame(CSProtos.UnlockAreaAccelerate, request) }
  await anna.client.request(CSProtos.GameWatchAds, watch)
  const paid = await anna.state()
  expect(paid.areaDataList.at(-1)?.unlockEnd).toBe(anna.clock.time)
  await anna.client.request(CSProtos.GameWatchAds, watch)
  await anna.client.request(CSProtos.UnlockAreaAccelerate, request)
  expect(await anna.state()).toEqual(paid)
})
