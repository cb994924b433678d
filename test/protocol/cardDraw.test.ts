/** Drawing cards: pools, guarantees, advertisements, and the draw of ten that waits. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { mainHouseOf } from '../../server/features/building/village.ts'
import { tables } from '../../tables/tables.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { countOf, errorText } from '../../tools/client/readReply.ts'
import type { TestClient } from '../../tools/client/TestClient.ts'
import { playWithCards } from './playWithCards.ts'

const HORN = 10020001
const DAY = 86400
const draw = (client: TestClient, raffleType: number, num: number) =>
  client.request(CSProtos.CardRaffle, { raffleType, num })

/**
 * The advertisement request carries the wished draw as an encoded CardRaffle frame, so the outcome
 * is not read from its own reply. It comes as a separate CardRaffle message, and the newest one
 * received is taken, whether the draw succeeded or was refused.
 */
async function drawByAd(client: TestClient, raffleType = 1, num = 1) {
  await client.request(CSProtos.GameWatchAds, { type: 0, buff: encodeFrame(CSProtos.CardRaffle, { raffleType, num }) })
  return client.messages(SCProtos.CardRaffle).at(-1)!
}

test('the first draw is always the same card, and it arrives behind the reply', async () => {
  const { client, cardData } = await playWithCards()
  expect((await draw(client, 2, 1)).cardId).toEqual([306])
  expect((await cardData()).collection).toEqual([{ cardId: 306, maxStar: 1 }])
  // Other messages may arrive around these two, so just their ids are kept before the order is
  // compared.
  const order = client.received.map(({ id }) => id).filter(id => id === SCProtos.CardRaffle || id === SCProtos.CardAdd)
  expect(order).toEqual([SCProtos.CardRaffle, SCProtos.CardAdd])
})

test('ten cards wait, outlast an unconfirmed second draw, and arrive once', async () => {
  // 25 horns pay for two draws of ten and leave 5, which makes the third draw fail for want of
  // horns.
  const anna = await playWithCards([], { [HORN]: 25 })
  const first = await draw(anna.client, 2, 10)
  expect(await anna.cardData()).toMatchObject({ card: [], tmpList: [{ index: 1, cardId: first.cardId }] })

  const second = await draw(anna.client, 2, 10)
  expect(errorText(SCProtos.CardRaffle, await draw(anna.client, 2, 10))).toBe('大喇叭不足')
  // Both requests name index 1 and go out together. Both must succeed, yet the twenty cards may be
  // added just once each.
  const confirmations = await Promise.all([1, 1].map(index => anna.client.request(CSProtos.CardRaffleDraw, { index })))
  expect(confirmations.map(reply => reply.errorCode)).toEqual([0, 0])

  const { card, tmpList } = await anna.cardData()
  expect(card.map(each => each.cardId)).toEqual([...first.cardId, ...second.cardId])
  expect(anna.client.messages(SCProtos.CardAdd).map(push => push.card)).toEqual(card)
  expect([tmpList, countOf(await stateOf(anna), HORN)]).toEqual([[], 5])
})

test('every tenth paid draw is purple or better and every fiftieth orange, across pools', async () => {
  // 303 horns are exactly three single draws plus thirty draws of ten.
  const { client } = await playWithCards([], { [HORN]: 303 })
  const { up } = await client.request(CSProtos.CardUp, {})
  const drawn: number[] = []
  // Three single draws shift the count, so the tenth paid card is the seventh of the first batch
  // of ten and the guarantee has to work inside a batch.
  for (let i = 0; i < 3; i++) drawn.push(...(await draw(client, 2, 1)).cardId)
  // This draw is left out of the drawn cards on purpose: if it counted towards the guarantee, the
  // good cards would come one place too early.
  await drawByAd(client)
  for (let i = 0; i < 30; i++) drawn.push(...(await draw(client, i % 2 ? up : 2, 10)).cardId)

  // For 10 this looks at the 10th, 20th and so on up to the 300th card and returns the lowest
  // quality among them; for 1 it looks at all 303.
  const worstOf = (every: number) =>
    Math.min(...drawn.filter((_, i) => (i + 1) % every === 0).map(id => tables.Card[id].quality))
  expect([1, 10, 50].map(worstOf)).toEqual([3, 4, 5])
})

test('three draws a day are paid by advertisements, and each day features another pool', async () => {
  const { client, server, cardData } = await playWithCards([], { [HORN]: 10 })
  const featured = new Set<number>()
  for (let day = 0; day < 3; day++) {
    const codes = []
    // The fourth advertisement of a day is refused with code 6, and freeCount stays at the 3 draws
    // used.
    for (let i = 0; i < 4; i++) codes.push((await drawByAd(client)).errorCode)
    expect([codes, (await cardData()).freeCount]).toEqual([[0, 0, 0, 6], 3])
    const { up } = await client.request(CSProtos.CardUp, {})
    featured.add(up)
    server.clock.time += DAY
    expect(errorText(SCProtos.CardRaffle, await draw(client, up, 1))).toContain('今天的推荐已经换了')
  }
  expect([...featured].sort()).toEqual([3, 4, 5])
  // Three days with three paid advertisements each make nine cards, so the refused draws added
  // none.
  expect((await cardData()).card).toHaveLength(9)
})

test('refused draws change nothing', async () => {
  const anna = await playWithCards(Array(980).fill(302), { [HORN]: 100 })
  const { client } = anna
  // This draw comes before the snapshot, so its effects belong to the state that the refusals must
  // leave alone.
  await draw(client, 2, 10)
  const before = [await anna.cardData(), await stateOf(anna)]
  // The requests are sent while the array is built; the loop below merely awaits their replies.
  const cases: [Promise<object>, string][] = [
    [draw(client, 2, 10), '人才已满，先给人才升星吧'],
    [draw(client, 1, 1), '这种招募需要观看广告'],
    [draw(client, 6, 1), '没有这种招募'],
    ...[0, -1, 2, 2 ** 31 - 1].map((num): [Promise<object>, string] => [draw(client, 2, num), '没有这种招募']),
  ]
  for (const [reply, text] of cases) expect(errorText(SCProtos.CardRaffle, await reply)).toBe(text)
  expect(errorText(SCProtos.CardRaffle, await drawByAd(client, 1, 10))).toBe('没有这种招募')
  expect(errorText(SCProtos.CardRaffle, await drawByAd(client, 2, 1))).toBe('没有这种招募')
  expect([await anna.cardData(), await stateOf(anna)]).toEqual(before)

  // Lowering the main house changes the state itself, so it has to follow the comparison.
  await anna.arrange(player => mainHouseOf(player).buildNo--)
  expect(errorText(SCProtos.CardRaffle, await draw(client, 2, 1))).toBe('主屋等级不足，还不能招募')
})
