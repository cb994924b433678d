/** Draws what a destination asks next, how far it is, and what it gives. */
import type { MapRow } from '../../../tables/generated/Tables.ts'
import type { Dice } from '../../game/Dice.ts'
import type { Player } from '../../game/Player.ts'
import { makeableGoods } from '../production/makeableGoods.ts'
import type { Lot, Order } from './destinationsOf.ts'

const LATEST_GOODS = 10
/** A job makes ten pieces. */
const BATCH = 10
const SIZES = [
  { slots: 2, weight: 3 },
  { slots: 3, weight: 4 },
  { slots: 4, weight: 2 },
]

export function drawOrder(player: Player, row: MapRow): Omit<Order, 'id'> {
  const { dice } = player
  const makeable = makeableGoods(player)
  const wishes = row.item.filter(wish => makeable.has(wish.id)).slice(-LATEST_GOODS)
  return {
    // A village that has put all its fields away must not get prizes for empty trucks.
    goods: drawGoods(dice, wishes.length > 0 ? wishes : [row.item[0]]),
    prize: [dice.pick(row.reward, byWeight).id, dice.between(row.reward_num[0], row.reward_num[1])],
    time: dice.between(row.time[0], row.time[1]),
  }
}

function drawGoods(dice: Dice, wishes: MapRow['item']): Lot[] {
  const left = [...wishes]
  return Array.from({ length: Math.min(dice.pick(SIZES, byWeight).slots, left.length) }, () => {
    const [{ id, min, max }] = left.splice(left.indexOf(dice.pick(left, byWeight)), 1)
    return [id, Math.max(1, Math.round(dice.between(min, max) / BATCH)) * BATCH]
  })
}

const byWeight = ({ weight }: { weight: number }) => weight
