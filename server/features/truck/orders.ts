/** How destinations open, and how their orders come, are loaded and go. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { DIAMOND_ITEM_ID, missingGoodsPrice } from '../../../rules/items.ts'
import { usefulPrizes } from '../../../tables/economy.ts'
import type { MapRow } from '../../../tables/generated/Tables.ts'
import { setting } from '../../../tables/setting.ts'
import { tables } from '../../../tables/tables.ts'
import type { Dice } from '../../game/Dice.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { mainHouseLevel } from '../building/village.ts'
import { makeableGoods, wholeTens } from '../production/askableGoods.ts'
import { releaseCard, releaseTruck } from './crew.ts'
import {
  type Destination,
  destinationsOf,
  findUnsentOrder,
  isGuided,
  itemOf,
  type Lot,
  type Order,
  type PlacedOrder,
  shownDestination,
  shownOrder,
} from './destinations.ts'

/**
 * Governs the life of an order up to its departure and its removal afterwards. Opening a
 * destination fills it with drawn orders, TruckPutIn loads them, and TruckGiveUp trades one for a
 * wait. A draw starts from the goods that the village can make, then picks a prize and a time from
 * the destination's row.
 */
const ORDERS_A_DESTINATION = 3
const LATEST_GOODS = 10
/**
 * The weights add up to nine, so two goods come in three draws of nine, three in four, and four in
 * two.
 */
const SIZES = [
  { slots: 2, weight: 3 },
  { slots: 3, weight: 4 },
  { slots: 4, weight: 2 },
]

export const loading: Handlers = {
  // The diamonds are what the player agreed to pay at most. They are split off here and so stay
  // out of the reply.
  TruckPutIn(player, { diamonds, ...request }) {
    const { order } = findUnsentOrder(player, request)
    const slot = request.index - 1
    if (!order.goods[slot]) throw new Refusal('noSlot')
    if (order.loaded?.includes(slot)) throw new Refusal('loaded')
    const [itemNo, asked] = order.goods[slot]
    // Of 20 pieces asked with 13 in store, 13 are taken and the price has to cover the rest.
    const held = Math.min(asked, player.count(itemNo))
    if (held < asked && tables.Item[itemNo].diamond.length === 0) throw new Refusal('goods')
    const price = missingGoodsPrice(tables.Item, [{ id: itemNo, num: asked }], player.count)
    // Goods that were there when the player looked may have gone into another order meanwhile.
    if (price > diamonds) throw new Refusal('notAgreed')
    player.take([itemOf([itemNo, held]), itemOf([DIAMOND_ITEM_ID, price])], { orRefuse: 'diamonds' })
    // Marked after the payment, so a refused one leaves the slot empty.
    order.loaded = [...(order.loaded ?? []), slot]
    return request
  },

  TruckGiveUp(player, request) {
    const { place, order } = findUnsentOrder(player, request)
    // A refund gives back each loaded lot in full as goods, including pieces that were paid for in
    // diamonds.
    if (order.loaded && !isGuided(order))
      player.give(
        order.loaded.map(slot => itemOf(order.goods[slot])),
        { isRefund: true },
      )
    removeOrder(player, { place, order })
    place.waits.push(player.now + setting('truckOrderPause'))
    return { ...request, cd: place.waits[0] }
  },
}

/** Before or behind the reply. */
export type Push = Player['push']

/**
 * The default array is new for every call, so destinations do not share their orders.
 */
export function openDestination(player: Player, id: number, orders: Order[] = []): Destination {
  const place = { id, finishCount: 0, lastOrderId: orders.length, orders, waits: [] }
  while (orders.length < ORDERS_A_DESTINATION) addOrder(player, place)
  // The destination is stored once it is full, so it is not seen with fewer orders.
  destinationsOf(player).push(place)
  return place
}

export function offerOrder(player: Player, place: Destination, push: Push) {
  // The order is drawn and stored before the push, so the map sent below already contains it.
  push(SCProtos.TruckOrderData, { order: shownOrder(place.id, addOrder(player, place)) })
  // A new order ends the client's countdown, also when another is still awaited.
  if (place.waits.length > 0) push(SCProtos.TruckMapData, { map: shownDestination(place) })
}

/**
 * Also used after a delivery, where the truck and card become free for the next order.
 */
export function removeOrder(player: Player, { place, order }: PlacedOrder) {
  releaseTruck(player, order)
  releaseCard(player, order)
  place.orders.splice(place.orders.indexOf(order), 1)
}

function addOrder(player: Player, place: Destination): Order {
  // The counter goes up and is not lowered when orders leave: after 1, 2 and 3 the next is 4, even
  // if 2 is gone. An old request thus cannot hit a newer order.
  const order = { id: ++place.lastOrderId, ...drawOrder(player, tables.Map[place.id]) }
  place.orders.push(order)
  return order
}

/** Draws what a destination asks next, how far it is, and what it gives. */
export function drawOrder(player: Player, row: MapRow): Omit<Order, 'id'> {
  const { dice } = player
  const makeable = makeableGoods(player)
  // Takes the last ten makeable goods in table order: of twelve, the first two drop out.
  const wishes = row.item.filter(wish => makeable.has(wish.id)).slice(-LATEST_GOODS)
  const prizes = usefulPrizes(row.reward, mainHouseLevel(player), player.count)
  return {
    // A village that has put all its fields away must not get prizes for empty trucks.
    goods: drawGoods(dice, wishes.length > 0 ? wishes : [row.item[0]]),
    prize: [dice.pick(prizes, byWeight).id, dice.between(row.reward_num[0], row.reward_num[1])],
    time: dice.between(row.time[0], row.time[1]),
  }
}

function drawGoods(dice: Dice, wishes: MapRow['item']): Lot[] {
  const left = [...wishes]
  // With two goods left to choose from, a draw of four slots still gives two.
  return Array.from({ length: Math.min(dice.pick(SIZES, byWeight).slots, left.length) }, () => {
    // Picked goods are taken out of the copy, so each entry fills at most one slot, and later
    // picks weigh just those that remain.
    const [{ id, min, max }] = left.splice(left.indexOf(dice.pick(left, byWeight)), 1)
    return [id, wholeTens(dice.between(min, max))]
  })
}

const byWeight = ({ weight }: { weight: number }) => weight
