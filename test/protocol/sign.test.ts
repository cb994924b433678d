/** The seven days of signing in through the protocol. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { dayAt } from '../../rules/days.ts'
import { AD_TICKET_ITEM_ID, DIAMOND_ITEM_ID } from '../../rules/items.ts'
import { ownCardsOf } from '../../server/features/card/cards.ts'
import { tables } from '../../tables/tables.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

async function play(level = 4) {
  const server = await startServer({ features: [staging] })
  const anna = await server.play('anna')
  const { client } = anna
  await stage(client, player => {
    player.role.record.level = level
  })
  return {
    client,
    clock: server.clock,
    state: () => stateOf(anna),
    held: async (itemNo: number) => (await stateOf(anna)).itemData.find(item => item.itemNo === itemNo)?.itemNum ?? 0,
    sign: async () => (await client.request(CSProtos.SignDay, {})).errorCode,
    async extra(id: number) {
      client.received.length = 0
      await client.request(CSProtos.GameWatchAds, { type: 0, buff: encodeFrame(CSProtos.SignDrawAd, { id }) })
      return client.messages(SCProtos.SignDrawAd).map(reply => reply.errorCode)
    },
    nextMorning() {
      server.clock.time = dayAt(server.clock.time, 'Asia/Shanghai').end
    },
  }
}

test('a day pays once, and the next one from midnight on, also after days away', async () => {
  const { client, clock, held, sign, nextMorning } = await play()
  const [first, second] = [tables.SevenGift[1].gift[0], tables.SevenGift[2].gift[0]]
  const before = [await held(first.id), await held(second.id)]
  expect(await Promise.all([sign(), sign()])).toEqual([0, 1])
  expect(await held(first.id)).toBe(before[0] + first.num)

  nextMorning()
  clock.time--
  expect(await sign()).toBe(1)
  clock.time++
  expect(await sign()).toBe(0)
  expect(client.messages(SCProtos.SignResetNotify)).toEqual([{ sign: 1 }])
  expect(await held(second.id)).toBe(before[1] + second.num)

  clock.time += 10 * 86400
  expect([await sign(), await sign()]).toEqual([0, 1])
})

test('the seventh day brings a villager and ends the cycle; its extra can still be drawn', async () => {
  const { client, state, sign, extra, nextMorning } = await play()
  const cards: number[] = []
  const note = () => stage(client, player => cards.push(ownCardsOf(player).length))
  await note()
  for (let day = 1; day <= 7; day++) {
    expect(await sign()).toBe(0)
    if (day < 7) nextMorning()
  }
  await note()
  expect(cards[1] - cards[0]).toBe(1)
  expect(await extra(7)).toEqual([0])
  nextMorning()
  expect(await sign()).toBe(2)
  expect((await state()).signData).toEqual({ sign: 7, signState: 1, adsId: [7] })
})

test('an extra is for signed days, for an advertisement, and once', async () => {
  const { client, held, sign, extra } = await play()
  expect(await extra(1)).toEqual([1])
  await sign()
  expect((await client.request(CSProtos.SignDrawAd, { id: 1 })).errorCode).toBe(3)
  const [diamonds, tickets] = [await held(DIAMOND_ITEM_ID), await held(AD_TICKET_ITEM_ID)]
  expect([await extra(1), await extra(1), await extra(2), await extra(0)]).toEqual([[0], [2], [1], [1]])
  expect(await held(DIAMOND_ITEM_ID)).toBe(diamonds + tables.SevenGift[1].added[0].num)
  expect(await held(AD_TICKET_ITEM_ID)).toBe(tickets - 1)
})

test('who has not reached the level cannot sign', async () => {
  const { sign } = await play(3)
  expect(await sign()).toBe(3)
})
