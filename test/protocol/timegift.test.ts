/** Gift bags that come from what the player does. */
import { expect, test } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { UNLOCK_SLOT_ITEM_ID } from '../../rules/items.ts'
import type { GameServerOptions } from '../../server/createGameServer.ts'
import { errorText } from '../../tools/client/readReply.ts'
import { raiseMainHouse, stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

const [FIRST_BAG, SECOND_BAG] = [10101, 10102]
const [HOUR, DAY] = [3600, 86400]

async function play(options: Partial<GameServerOptions> = { purchases: 'free' }) {
  const server = await startServer({ features: [staging], ...options })
  const { client } = await server.play('anna')
  await stage(client, player => {
    player.role.record.level = 8
    raiseMainHouse(player, 8)
  })
  const lack = async () => {
    await client.request(CSProtos.TimegiftTrigger, { type: 13, param: UNLOCK_SLOT_ITEM_ID })
    return (await client.request(CSProtos.TimegiftList, {})).timegift.map(({ id }) => id)
  }
  const buy = async (id: number) =>
    errorText(SCProtos.GmCommand, await client.request(CSProtos.GmCommand, { text: `recharge ${id}` }))
  return { client, lack, buy, clock: server.clock }
}

test('a lack brings a bag for six hours, then the next better one', async () => {
  const { client, lack, buy, clock } = await play()
  expect(await buy(FIRST_BAG)).toBe('这份礼包现在买不到')
  expect([await lack(), await lack()]).toEqual([[FIRST_BAG], [FIRST_BAG]])
  expect(client.messages(SCProtos.TimegiftUpdate)).toEqual([
    { timegift: { id: FIRST_BAG, time: clock.time + 6 * HOUR } },
  ])
  clock.time += 6 * HOUR
  expect([await buy(FIRST_BAG), (await client.request(CSProtos.TimegiftList, {})).timegift]).toEqual([
    '这份礼包现在买不到',
    [],
  ])

  clock.time += 30 * DAY
  expect(await lack()).toEqual([FIRST_BAG])
  client.received.length = 0
  expect([await buy(FIRST_BAG), await buy(FIRST_BAG)]).toEqual([undefined, '购买次数超过上限'])
  expect(client.received.map(({ id }) => id).slice(0, 3)).toEqual([
    SCProtos.ItemChange,
    SCProtos.RechargeSuc,
    SCProtos.TimegiftBuySuc,
  ])
  expect(await lack()).toEqual([])
  clock.time += 60
  expect(await lack()).toEqual([SECOND_BAG])
})

test('where nothing can be bought, no bag is offered', async () => {
  const { lack } = await play({})
  expect(await lack()).toEqual([])
})
