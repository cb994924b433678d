/** Talks with villagers and the finds of the cabinet, through the protocol. */
import { expect, test } from 'vitest'
import { encodeFrame } from '../../proto/encodeFrame.ts'
import type { Proto } from '../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { EventTriggerType, linesFrom } from '../../rules/story.ts'
import { giveCards } from '../../server/features/card/giveCards.ts'
import { tables } from '../../tables/tables.ts'
import { raiseMainHouse, stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

const { random, single, multi } = EventTriggerType
const HOUR = 3600
const [SET] = Object.values(tables.CardPartner)

async function play(level = 1, cards: readonly number[] = []) {
  const server = await startServer({ features: [staging] })
  const { client } = await server.play('anna')
  await stage(client, player => {
    player.role.record.level = level
    giveCards(player, cards)
  })
  const talks = async () => (await client.request(CSProtos.StorylineData, {})).eventList
  const count = async (itemNo: number) => {
    let held = 0
    await stage(client, player => {
      held = player.count(itemNo)
    })
    return held
  }
  return { server, client, talks, count }
}

test.each([
  [2, SET.card, []],
  [3, SET.card, [random]],
  [4, [], [random]],
  [4, SET.card, [random, single]],
  [6, SET.card.slice(1), [random, single]],
  [6, SET.card, [random, single, multi]],
])('at level %i with the cards %j the visitors are %j', async (level, cards, visitors) => {
  const { client, talks } = await play(level, cards)
  expect((await talks()).map(talk => talk.type)).toEqual(visitors)
  expect(client.messages(SCProtos.StorylineTrigger).map(({ event }) => event!.type)).toEqual(visitors)
})

test('those who are not listened to wait, and never crowd the village', async () => {
  const { server, talks } = await play(
    6,
    Object.values(tables.Card).map(card => card.id),
  )
  const visits = []
  for (let hours = 0; hours < 96; hours += 4, server.clock.time += 4 * HOUR) visits.push((await talks()).length)
  expect([visits[0], Math.max(...visits)]).toEqual([3, 5])
})

const ending = ({ eid }: Proto.Event.EventData) =>
  linesFrom(tables.EventTalking, eid).findLast(line => !line.next[0])!.id

test('a talk pays what was shown, once, and only at its end', async () => {
  const { client, talks, count } = await play(6, SET.card)
  const talk = (await talks()).find(each => each.type === multi)!
  const [{ itemNo, itemNum }] = talk.itemList
  const before = await count(itemNo)
  const commit = (body: object) => client.request(CSProtos.StorylineCommit, { id: talk.id, eid: ending(talk), ...body })

  expect((await commit({ eid: talk.eid })).errCode).toBe(2)
  expect((await commit({ id: 99 })).errCode).toBe(1)
  const replies = await Promise.all([commit({}), commit({})])
  expect(replies).toMatchObject([
    { errCode: 0, itemList: talk.itemList },
    { errCode: 1, itemList: [] },
  ])
  expect(await count(itemNo)).toBe(before + itemNum)
  expect(await talks()).not.toContainEqual(talk)
})

test('an advertisement triples the gift of the day, and no other', async () => {
  const { client, talks } = await play(6, SET.card)
  const watch = (talk: Proto.Event.EventData) =>
    client.request(CSProtos.GameWatchAds, {
      buff: encodeFrame(CSProtos.StorylineCommit, { id: talk.id, eid: ending(talk) }),
    })
  const [gift, other] = await talks()
  await watch(gift)
  await watch(other)
  expect(client.messages(SCProtos.StorylineCommit)).toMatchObject([
    { errCode: 0, itemList: [{ itemNum: 3 * gift.itemList[0].itemNum }] },
    { errCode: 3 },
  ])
})

const things = Object.values(tables.ShowcaseItem)
const [KEY, FROG] = things

test('a find is told with its story, pays once, and counts for the milestones', async () => {
  const { client, count } = await play()
  const draw = async (id: number) => (await client.request(CSProtos.StorylineCabinetItemDraw, { id })).errorCode
  const collect = async (id: number) => (await client.request(CSProtos.StorylineCabinetCollectDraw, { id })).errorCode
  const read = async (id: number, index: number) =>
    (await client.request(CSProtos.StorylineCabinetRead, { id, index })).errorCode
  expect([await draw(KEY.id), await collect(1), await read(KEY.story, 1)]).toEqual([1, 2, 1])

  client.received.length = 0
  await stage(client, player => raiseMainHouse(player, 2))
  const told = client.received.filter(({ id }) => String(id).startsWith('29'))
  expect(told).toMatchObject([
    { id: SCProtos.StorylineCabinetUpdate, message: { id: KEY.id } },
    { id: SCProtos.StorylineCabinetTrigger, message: { id: KEY.story, cabinetId: KEY.id } },
  ])

  const before = await count(DIAMOND_ITEM_ID)
  expect(await Promise.all([draw(KEY.id), draw(KEY.id), draw(FROG.id)])).toEqual([0, 2, 1])
  expect(await Promise.all([collect(1), collect(1), collect(2), collect(99)])).toEqual([0, 3, 2, 1])
  expect(await count(DIAMOND_ITEM_ID)).toBe(before + KEY.reward[0].num + tables.CollectReward[1].reward[0].num)
  expect(await Promise.all([read(KEY.story, 1), read(KEY.story, 9), read(FROG.story, 1)])).toEqual([0, 1, 1])
  expect(await client.request(CSProtos.StorylineCabinetData, {})).toMatchObject({
    storyData: [{ storyNo: KEY.story, index: [1] }],
    cabinetData: [{ id: KEY.id, awardState: 1 }],
    awardList: [1],
  })
})

test('a village that is older than its cabinet finds its old things there, without a word', async () => {
  const { client } = await play()
  await stage(client, player => {
    raiseMainHouse(player, 12)
    player.give([{ itemNo: GOLD_ITEM_ID, itemNum: 60_000 }])
    player.role.parts!.cabinet = undefined as never
  })
  client.received.length = 0
  const { cabinetData } = await client.request(CSProtos.StorylineCabinetData, {})
  const { buildingLevel, coins } = { buildingLevel: 4, coins: 11 }
  const earned = things.filter(
    ({ get_type, get_param: [, count] }) =>
      (get_type === buildingLevel && count <= 12) || (get_type === coins && count <= 60_000),
  )
  expect(cabinetData.map(each => each.id)).toEqual(earned.map(each => each.id))
  expect(client.messages(SCProtos.StorylineCabinetTrigger)).toEqual([])
})
