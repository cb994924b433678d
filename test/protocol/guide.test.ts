/** Which stages of the guide a player has behind him. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { tables } from '../../tables/tables.ts'
import { raiseMainHouse, stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

const stages = Object.values(tables.GuideEx)
/**
 * Takes the ids of the first two rows, so the test below can finish them in the reverse order.
 */
const [{ id: first }, { id: second }] = stages

test('a finished stage is kept once, and only if there is one of that number', async () => {
  const server = await startServer()
  const { client } = await server.play('anna')
  const finish = async (id: number) => (await client.request(CSProtos.GameGuideFinish, { guide: id })).errorCode
  const finished = async () => (await client.request(CSProtos.GameGuideList, {})).guideList
  expect(await finished()).toEqual([])
  // Finishing the second stage again still answers 0 but adds no entry, while 7, which no row
  // carries, answers 1.
  expect([await finish(second), await finish(first), await finish(second), await finish(7)]).toEqual([0, 0, 0, 1])
  // The list keeps the order in which stages were finished, not the order of the table.
  expect(await finished()).toEqual([second, first])
})

test('a village that was stored before there was a guide has outgrown its early stages', async () => {
  const server = await startServer({ features: [staging] })
  const { client } = await server.play('anna')
  await stage(client, player => {
    raiseMainHouse(player, 5)
    // Without this part the record looks like one stored before the guide existed, so the list has
    // to be worked out from the main house.
    delete player.role.parts?.guide
  })
  const { guideList } = await client.request(CSProtos.GameGuideList, {})
  expect(guideList).toEqual(stages.filter(row => row.house_lv < 5).map(row => row.id))
  // Guards the comparison above: at least one stage must still be open at level 5, or a server
  // that simply listed everything would pass.
  expect(guideList.length).toBeLessThan(stages.length)
})
