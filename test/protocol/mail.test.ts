/** The mailbox pays each letter once, and keeps what nobody has taken. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { sendMail } from '../../server/features/mail.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { countOf } from '../../tools/client/readReply.ts'
import { stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

const COINS = [{ itemNo: GOLD_ITEM_ID, itemNum: 5 }]
const DAY = 86400

async function receive(...letters: (typeof COINS)[]) {
  const server = await startServer({ features: [staging] })
  const anna = await server.play('anna')
  await stage(anna.client, player => {
    for (const items of letters) sendMail(player, 2, items)
  })
  return {
    ...anna,
    clock: server.clock,
    letters: async () => (await anna.client.request(CSProtos.MailData, {})).mailList,
    draw: async (...list: number[]) => (await anna.client.request(CSProtos.MailDraw, { list })).list,
  }
}

test('a newcomer finds a welcome letter, and each letter pays once', async () => {
  const anna = await receive(COINS)
  expect(anna.client.messages(SCProtos.MailUpdateAdd)).toMatchObject([
    { mid: 2, mailTitle: '劳动光荣', itemList: COINS },
  ])
  const [welcome] = await anna.letters()
  const twice = await Promise.all([anna.draw(1, 2, 2, 9), anna.draw(2)])

  expect(twice).toEqual([[1, 2], []])
  const after = await stateOf(anna)
  const gained = [GOLD_ITEM_ID, DIAMOND_ITEM_ID].map(id => countOf(after, id) - countOf(anna.info, id))
  expect(gained).toEqual([5, welcome.itemList[0].itemNum])
  // Opened again, a letter whose items are taken must not look as if they were still there.
  expect((await anna.client.request(CSProtos.MailRead, { list: [2] })).list).toEqual([])
  expect((await anna.letters()).map(each => each.mailState)).toEqual([2, 2])
})

test('a letter is deleted once nothing is left in it, and lapses after 15 days', async () => {
  const anna = await receive(COINS, [])
  const remove = async () => (await anna.client.request(CSProtos.MailDel, { list: [1, 2, 3] })).list
  expect(await remove()).toEqual([3])
  await anna.draw(2)
  expect(await remove()).toEqual([2])
  anna.clock.time += 15 * DAY - 1
  expect(await anna.letters()).toHaveLength(1)
  anna.clock.time++
  expect([await anna.letters(), await anna.draw(1)]).toEqual([[], []])
})

test('a full mailbox drops its oldest empty letter, and no other', async () => {
  const anna = await receive(...Array(60).fill(COINS), ...Array(45).fill([]), ...Array(60).fill(COINS))
  const letters = await anna.letters()
  expect(letters.filter(each => each.itemList.length > 0)).toHaveLength(121)
  expect(anna.client.messages(SCProtos.MailUpdateDel).map(each => each.mid)).toEqual(
    Array.from({ length: 45 }, (_, i) => 62 + i),
  )
})
