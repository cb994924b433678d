/** A player whose main house allows drawing, with the given cards; their ids count from 1. */
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { mainHouseOf } from '../../server/features/building/village.ts'
import { giveCards } from '../../server/features/card/giveCards.ts'
import type { Player } from '../../server/game/Player.ts'
import { startServer } from './startServer.ts'

const MAIN_HOUSE_4 = 20101004

export async function playWithCards(cardIds: number[] = [], items: Record<number, number> = {}) {
  let change: (player: Player) => unknown
  const GameUserCode = (player: Player) => {
    change(player)
    return {}
  }
  const server = await startServer({ features: [{ handlers: { GameUserCode } }] })
  const anna = await server.play('anna')

  /** Changes the role directly. */
  async function arrange(next: typeof change) {
    change = next
    const { errorCode } = await anna.client.request(CSProtos.GameUserCode, {})
    if (errorCode !== 0) throw new Error('The role could not be arranged')
  }
  await arrange(player => {
    mainHouseOf(player).buildNo = MAIN_HOUSE_4
    giveCards(player, cardIds)
    Object.assign(player.role.items, items)
  })
  anna.client.received.length = 0
  return { ...anna, server, arrange, cardData: () => anna.client.request(CSProtos.CardData, {}) }
}
