/** A player whose truck yard is repaired, with dice that a test can load. */
import { random } from '../../map/random.ts'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { buildingsOfKind } from '../../server/features/building/village.ts'
import { giveCards } from '../../server/features/card/giveCards.ts'
import type { Player } from '../../server/game/Player.ts'
import { raiseMainHouse, stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

/** Cards 1 and 2 are copies of one that shortens journeys by 5 % and adds 6 % of coins; card 3 is a farmer. */
export function setUpYard(player: Player) {
  raiseMainHouse(player, 4)
  buildingsOfKind(player, 10110011)[0].buildNo = 20110012
  giveCards(player, [404, 404, 301])
  player.give([
    { itemNo: GOLD_ITEM_ID, itemNum: 60_000 },
    { itemNo: DIAMOND_ITEM_ID, itemNum: 5000 },
  ])
}

export async function playWithTrucks() {
  const { next } = random(1)
  /** With 0 every chance comes true, with 0.99 none. */
  const luck: { roll?: number } = {}
  const server = await startServer({ features: [staging], random: () => luck.roll ?? next() })
  const anna = await server.play('anna')
  const { client } = anna
  const arrange = (act: (player: Player) => void) => stage(client, act)
  await arrange(setUpYard)

  const data = () => client.request(CSProtos.TruckData, {})
  const orders = async (mapId = 1) => (await data()).mapList[mapId - 1].orderList
  const order = async (id: number) => (await orders()).find(each => each.id === id)!

  /** Buys what is missing, and sends the first truck to the first destination. */
  async function send(orderId: number, cardId = 0) {
    const at = { mapId: 1, orderId }
    const { itemList } = await order(orderId)
    for (const i of itemList.keys()) await client.request(CSProtos.TruckPutIn, { ...at, index: i + 1, diamonds: 5000 })
    await client.request(CSProtos.TruckAssign, { ...at, truckId: 1 })
    if (cardId) await client.request(CSProtos.TruckAssignCard, { ...at, cardId })
    return client.request(CSProtos.TruckStart, at)
  }

  await data()
  client.received.length = 0
  luck.roll = 0.99
  return { ...anna, server, luck, arrange, data, orders, order, send }
}
