/** What a speed-up costs when the clocks differ, and speeding up for an advertisement. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { findWork } from '../../server/features/building/findWork.ts'
import { AdType } from '../../src/rules/AdType.ts'
import { AD_TICKET_ITEM_ID, DIAMOND_ITEM_ID } from '../../src/rules/itemIds.ts'
import { UseType } from '../../src/rules/speedUp/UseType.ts'
import { grownTo, playBuilder } from './playBuilder.ts'
import { countOf } from './readReply.ts'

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
