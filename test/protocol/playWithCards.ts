/** A player whose main house allows drawing, with the given cards; their ids count from 1. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { mainHouseOf } from '../../server/features/building/village.ts'
import { giveCards } from '../../server/features/card/giveCards.ts'
import { type Act, stage, staging } from '../../tools/client/staging.ts'
import { startServer } from './startServer.ts'

const MAIN_HOUSE_4 = 20101004

export async function playWithCards(cardIds: number[] = [], items: Record<number, number> = {}) {
  const server = await startServer({ features: [staging] })
  const anna = await server.play('anna')

  /** Changes the role directly. */
  const arrange = (act: Act) => stage(anna.client, act)
  await arrange(player => {
    mainHouseOf(player).buildNo = MAIN_HOUSE_4
    giveCards(player, cardIds)
    Object.assign(player.role.items, items)
  })
  anna.client.received.length = 0
  return { ...anna, server, arrange, cardData: () => anna.client.request(CSProtos.CardData, {}) }
}
