/** The two monthly cards: vouchers on every day that the player asks for them, and room in the storehouse with the large one. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { tables } from '../../../tables/tables.ts'
import { itemsOf } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { rolePart } from '../../game/rolePart.ts'
import { Refusal } from '../../Refusal.ts'
import { sell } from './offers.ts'

interface MonthlyCard {
  /** The number of the first day without it. */
  endsOn: number
  /** The day of the last draw. */
  drawnOn?: number
}

/** Rows of `Recharge`. The client must hear of both, owned or not. */
const MONTHLY_CARDS = [10, 12]

const cardsOf = rolePart<Record<number, MonthlyCard>>('monthlyCards', () => ({}))

sell({
  sells: row => MONTHLY_CARDS.includes(row.id),
  credit(player, { id, reward, validity }) {
    player.give(itemsOf(reward))
    const cards = cardsOf(player)
    const from = Math.max(player.today.number, cards[id]?.endsOn ?? 0)
    cards[id] = { ...cards[id], endsOn: from + validity }
    player.push(SCProtos.RechargeMcardUpdate, stateOf(player, id))
  },
  data: player => ({ mcardInfo: MONTHLY_CARDS.map(id => stateOf(player, id)) }),
})

function stateOf(player: Player, mcardType: number): Proto.Recharge.McardInfo {
  const { endsOn = 0, drawnOn } = cardsOf(player)[mcardType] ?? {}
  const today = player.today.number
  return { mcardType, mcardDay: Math.max(0, endsOn - today), drawState: Number(drawnOn === today) }
}

export function drawMonthlyCard(player: Player, mcardType: number) {
  const { mcardDay, drawState } = stateOf(player, mcardType)
  if (mcardDay === 0) throw new Refusal('notOwned')
  if (drawState) throw new Refusal('claimed')
  player.give(itemsOf(tables.Recharge[mcardType].reward_ex))
  cardsOf(player)[mcardType].drawnOn = player.today.number
  return { mcardType, drawState: 1 }
}

export function renewMonthlyCards(player: Player) {
  const cards = cardsOf(player)
  for (const id of Object.keys(cards).map(Number)) {
    const state = stateOf(player, id)
    player.push(SCProtos.RechargeMcardUpdate, state)
    if (state.mcardDay === 0) delete cards[id]
  }
}

/** The storehouse's room that the player's cards bring today. */
export const roomFromMonthlyCards = (player: Player) =>
  Object.values(tables.MonthCardWarehouse)
    .filter(({ id }) => stateOf(player, id).mcardDay > 0)
    .reduce((sum, { warehouse }) => sum + warehouse, 0)
