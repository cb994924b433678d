/** A player with the given buildings, whose ids count from 101. The main house is too high for the newcomers' bonus. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { buildingsOf, mainHouseOf } from '../../server/features/building/village.ts'
import type { Feature } from '../../server/game/Feature.ts'
import type { Player } from '../../server/game/Player.ts'
import { stateOf } from '../../tools/client/Door.ts'
import { stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

/** Rows of level 1; the next levels follow them. */
export const FIELD = 20130001
export const TREE_FARM = 20130021
export const GRAIN_SHOP = 20131001
/** 50 seconds, 1 worker, 3 coins. */
export const GROW_RICE = 10200001
/** 600 seconds, 3 workers. */
export const FELL_WOOD = 10200021
/** 60 seconds, 3 workers, 4 coins and 20 rice. */
export const HUSK_RICE = 10201001
export const RICE = 10030001

const MAIN_HOUSE_12 = 20101012

export type Producer = Awaited<ReturnType<typeof playProducer>>

/** Until something refreshes the capacities, the village has the 4 workers and the 400 places of its first day. */
export async function playProducer(rows: number[], arrange?: (player: Player) => void) {
  /** What the features have heard of as gained. */
  const gained: number[] = []
  const listening: Feature = { on: { itemGained: (_, { itemNum }) => gained.push(itemNum) } }
  const server = await startServer({ features: [staging, listening] })
  const anna = await server.play('anna')
  const { client } = anna
  await stage(client, player => {
    mainHouseOf(player).buildNo = MAIN_HOUSE_12
    const place = { posX: 0, posY: 0, direction: 0, queueLimit: 4 }
    buildingsOf(player).push(...rows.map((buildNo, i) => ({ buildId: 101 + i, buildNo, ...place })))
    arrange?.(player)
  })
  const info = await stateOf(anna)
  client.received.length = 0
  gained.length = 0

  async function add(buildId: number, ...products: number[]) {
    for (const productNo of products) {
      const { errorCode } = await client.request(CSProtos.AddProductToQueue, { buildId, productNo })
      if (errorCode !== 0) throw new Error(`The job was refused with code ${errorCode}`)
    }
  }
  async function queues() {
    // Catching up pushes a list too, which would pass for the reply.
    await client.request(CSProtos.SystemTime, {})
    return client.request(CSProtos.BuildGetProductQueue, {})
  }
  const collect = (buildId: number, slot: number) => client.request(CSProtos.BuildCollectProduct, { buildId, slot })
  return { ...anna, info, gained, clock: server.clock, start: server.clock.time, add, queues, collect }
}
