/** A player for the tests of buildings and land, whose village a test can arrange on the server. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { MAIN_HOUSE } from '../../rules/ids.ts'
import { GOLD_ITEM_ID } from '../../rules/items.ts'
import { mainHouseOf, refreshCapacities } from '../../server/features/building/village.ts'
import type { Feature } from '../../server/game/Feature.ts'
import type { Player } from '../../server/game/Player.ts'
import { rowId } from '../../tables/data/buildings.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

export type Arrangement = (player: Player) => void
export type Builder = Awaited<ReturnType<typeof playBuilder>>

/** Player level and main house at one level, and that many coins. */
export const grownTo =
  (level: number, coins = 1_000_000): Arrangement =>
  player => {
    // The capacities are refreshed only after the main house has its new row; otherwise those of
    // the old level would stay.
    player.role.record.level = level
    mainHouseOf(player).buildNo = rowId(MAIN_HOUSE, level)
    refreshCapacities(player)
    // Emptying the purse first leaves exactly `coins`, not that many on top.
    player.take([{ itemNo: GOLD_ITEM_ID, itemNum: player.count(GOLD_ITEM_ID) }])
    player.give([{ itemNo: GOLD_ITEM_ID, itemNum: coins }])
  }

export async function playBuilder(...arrangements: Arrangement[]) {
  // Payloads of both events in the order they happen. Unlike the client's messages, `arrange` does
  // not clear them.
  const heard: object[] = []
  const listening: Feature = {
    on: { buildingFinished: (_, each) => heard.push(each), areaReclaimed: (_, each) => heard.push(each) },
  }
  const server = await startServer({ features: [staging, listening] })
  const anna = await server.play('anna')
  const { client } = anna

  async function arrange(...more: Arrangement[]) {
    // All arrangements run in one visit to the server, in the order given, so a later one can
    // build on an earlier one.
    await stage(client, player => {
      for (const arrangement of more) arrangement(player)
    })
    // Drops the pushes caused by arranging, so that a test sees only the answers to its own
    // requests.
    client.received.length = 0
  }
  // Role, store and areas in one object, so that comparing two of them shows whether a request
  // changed anything.
  async function state() {
    const { storeList } = await client.request(CSProtos.BuildStoreData, {})
    const { areaDataList } = await client.request(CSProtos.AreaList, {})
    return { ...(await stateOf(anna)), storeList, areaDataList }
  }
  // Runs even without arrangements, which also clears the messages from logging in.
  await arrange(...arrangements)
  return { ...anna, clock: server.clock, heard, arrange, state }
}
