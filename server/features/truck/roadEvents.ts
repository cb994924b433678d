/** What happens on the way: a wish for goods, a challenge for a card, or a riddle. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CardState } from '../../../rules/card.ts'
import { ItemsSource } from '../../../rules/items.ts'
import type { CardBonus } from '../../../rules/truck.ts'
import { meetChallenge, TruckEventState, TruckEventType } from '../../../rules/truck.ts'
import { usefulPrizes } from '../../../tables/economy.ts'
import type { MapRow, RandomEventRow, TruckRow } from '../../../tables/generated/Tables.ts'
import type { Amount } from '../../../tables/table.ts'
import { tables } from '../../../tables/tables.ts'
import type { Handlers } from '../../game/Handlers.ts'
import { itemsOf, sumUp } from '../../game/items.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { mainHouseLevel } from '../building/village.ts'
import { cardsOf } from '../card/cards.ts'
import { makeableGoods } from '../production/askableGoods.ts'
import { findOrder } from './destinations.ts'

/**
 * Draws the events of a journey and later settles the player's answer to one of them. Events are
 * drawn as open, from those that the destination's row allows, and can be answered once the trip
 * is back. An answer closes the event, and unless it was skipped, the event's type decides what is
 * taken, which reward is given and whether it counts as won. Winning adds a find drawn from the
 * destination's own prizes.
 */
declare module '../../game/Happenings.ts' {
  interface Happenings {
    /** Somebody on the way was not passed by, whether or not it went well. */
    roadHelped: Record<string, never>
  }
}

const SKIP = 0
const ACT = 1

export const roadEvents: Handlers = {
  TruckSubmit(player, { mapId, orderId, index, opt, answer, cardId }) {
    const { trip } = findOrder(player, { mapId, orderId }).order
    // The index counts from 1, like the ids given in drawEvents. A trip still under way, or an
    // index without an event, ends in the same refusal.
    const event = trip?.isBack && trip.events[index - 1]
    if (!event) throw new Refusal('noOrder')
    if (event.state === TruckEventState.Done) throw new Refusal('done')
    if (opt !== SKIP && opt !== ACT) throw new Refusal('noChoice')
    // Closed before it is settled, for skipping too, so no event pays twice. A refusal from settle
    // is thrown before the commit, so the event stays open for another try.
    event.state = TruckEventState.Done
    if (opt === SKIP) return { mapId, orderId, index }

    const { reward, isWon } = settle(player, tables.RandomEvent[event.cid], { answer, cardId })
    const itemList = sumUp(itemsOf(isWon ? [...reward, drawFind(player, tables.Map[mapId])] : reward))
    player.give(itemList, { changeType: ItemsSource.TruckEvent })
    player.emit('roadHelped', {})
    return { mapId, orderId, index, answer, itemList }
  },
}

interface Choice {
  answer: number
  cardId: number
}

/**
 * Goods are handed over for the whole reward list. A card gets the first reward when it meets the
 * challenge and the second when it doesn't. For a riddle each answer has its own reward, so a
 * wrong one pays too, but without the extra find.
 */
function settle(player: Player, { type, params, reward, right }: RandomEventRow, { answer, cardId }: Choice) {
  if (type === TruckEventType.Goods) {
    player.take([{ itemNo: params[0], itemNum: params[1] }], { orRefuse: 'goods' })
    return { reward, isWon: true }
  }
  if (type === TruckEventType.Card) {
    const { isMet } = meetChallenge(tables, idleCard(player, cardId), params)
    return { reward: [reward[isMet ? 0 : 1]], isWon: isMet }
  }
  if (!reward[answer - 1]) throw new Refusal('noChoice')
  return { reward: [reward[answer - 1]], isWon: answer === right }
}

/** No copy of it may be at work or on its way. */
function idleCard(player: Player, onlyId: number) {
  const cards = cardsOf(player)
  const card = cards.find(each => each.onlyId === onlyId)
  // The player names one copy by its onlyId, but every copy with the same cardId must be free.
  const isIdle = cards.every(copy => copy.cardId !== card?.cardId || copy.state === CardState.Free)
  if (!card || !isIdle) throw new Refusal('noCard')
  return card
}

function drawFind(player: Player, { random_reward, random_reward_num: [least, most] }: MapRow): Amount {
  const { dice } = player
  const finds = usefulPrizes(random_reward, mainHouseLevel(player), player.count)
  return { id: dice.pick(finds, each => each.weight).id, num: dice.between(least, most) }
}

interface Journey {
  place: MapRow
  truck: TruckRow
  card?: CardBonus
}

/** Draws what happens on a journey: mostly nothing, and nobody asks for goods that the village cannot make. */
export function drawEvents(player: Player, { place, truck, card }: Journey): Proto.Truck.EventData[] {
  const { dice } = player
  // The card's bonus adds to the truck's ratio, both out of 10000: 2000 and 500 give events on a
  // quarter of the journeys.
  if (dice.between(1, 10000) > truck.event_ratio + (card?.events ?? 0)) return []
  const makeable = makeableGoods(player)
  // The filter also makes a new array, so the splice below doesn't remove ids from the shared
  // table row.
  const left = place.random_event.filter(id => {
    const { type, params } = tables.RandomEvent[id]
    return type !== TruckEventType.Goods || makeable.has(params[0])
  })
  const { num } = dice.pick(truck.event_num, each => each.weight)
  // Each drawn id leaves the list, so it isn't drawn again. If 3 events are wanted and 2 ids are
  // left, the length is 2 and the last draw is between 0 and 0.
  return Array.from({ length: Math.min(num, left.length) }, (_, i) => {
    const [cid] = left.splice(dice.between(0, left.length - 1), 1)
    return { id: i + 1, cid, state: TruckEventState.Open }
  })
}
