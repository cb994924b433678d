/** What happens on the way: a wish for goods, a challenge for a card, or a riddle. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CardState, levelRow } from '../../../rules/card.ts'
import { ItemsSource } from '../../../rules/items.ts'
import type { CardBonus } from '../../../rules/truck.ts'
import { TruckEventState, TruckEventType } from '../../../rules/truck.ts'
import type { MapRow, RandomEventRow, TruckRow } from '../../../tables/generated/Tables.ts'
import type { Amount } from '../../../tables/table.ts'
import { tables } from '../../../tables/tables.ts'
import type { Handlers } from '../../game/Handlers.ts'
import { itemsOf, sumUp } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { cardsOf } from '../card/cards.ts'
import { makeableGoods } from '../production/askableGoods.ts'
import { findOrder } from './destinations.ts'

const CODE = { noEvent: 1, noCard: 2, done: 3, goods: 4, noChoice: 5 }
const SKIP = 0
const ACT = 1

export const roadEvents: Handlers = {
  TruckSubmit(player, { mapId, orderId, index, opt, answer }) {
    const { trip } = findOrder(player, { mapId, orderId }).order
    const event = trip?.isBack && trip.events[index - 1]
    if (!event) throw new Refusal(CODE.noEvent)
    if (event.state === TruckEventState.Done) throw new Refusal(CODE.done)
    if (opt !== SKIP && opt !== ACT) throw new Refusal(CODE.noChoice)
    event.state = TruckEventState.Done
    if (opt === SKIP) return { mapId, orderId, index }

    const { reward, isWon } = settle(player, tables.RandomEvent[event.cid], answer)
    const itemList = sumUp(itemsOf(isWon ? [...reward, drawFind(player, tables.Map[mapId])] : reward))
    player.give(itemList, { changeType: ItemsSource.TruckEvent })
    return { mapId, orderId, index, answer, itemList }
  },
}

function settle(player: Player, { type, params, reward, right }: RandomEventRow, answer: number) {
  if (type === TruckEventType.Goods) {
    player.take([{ itemNo: params[0], itemNum: params[1] }], { orRefuse: CODE.goods })
    return { reward, isWon: true }
  }
  if (type === TruckEventType.Card) {
    const isWon = bestAttribute(player, params[0]) >= params[1]
    return { reward: [reward[isWon ? 0 : 1]], isWon }
  }
  if (!reward[answer - 1]) throw new Refusal(CODE.noChoice)
  return { reward: [reward[answer - 1]], isWon: answer === right }
}

/** The request names no card, so the best of those that the player could have chosen stands in. */
function bestAttribute(player: Player, attribute: number): number {
  const cards = cardsOf(player)
  const busy = new Set(cards.filter(card => card.state !== CardState.Free).map(card => card.cardId))
  const idle = cards.filter(card => !busy.has(card.cardId))
  if (idle.length === 0) throw new Refusal(CODE.noCard)
  return Math.max(...idle.map(card => levelRow(tables, card.cardId, card.cardLv).attrs[attribute - 1]))
}

function drawFind({ dice }: Player, { random_reward, random_reward_num: [least, most] }: MapRow): Amount {
  return { id: dice.pick(random_reward, each => each.weight).id, num: dice.between(least, most) }
}

interface Journey {
  place: MapRow
  truck: TruckRow
  card?: CardBonus
}

/** Draws what happens on a journey: mostly nothing, and nobody asks for goods that the village cannot make. */
export function drawEvents(player: Player, { place, truck, card }: Journey): Proto.Truck.EventData[] {
  const { dice } = player
  if (dice.between(1, 10000) > truck.event_ratio + (card?.events ?? 0)) return []
  const makeable = makeableGoods(player)
  const left = place.random_event.filter(id => {
    const { type, params } = tables.RandomEvent[id]
    return type !== TruckEventType.Goods || makeable.has(params[0])
  })
  const { num } = dice.pick(truck.event_num, each => each.weight)
  return Array.from({ length: Math.min(num, left.length) }, (_, i) => {
    const [cid] = left.splice(dice.between(0, left.length - 1), 1)
    return { id: i + 1, cid, state: TruckEventState.Open }
  })
}
