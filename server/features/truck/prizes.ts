/** Paying for a delivery, and what follows from it: a new order, and in time a new destination. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EXP_ITEM_ID, GOLD_ITEM_ID, ItemsSource } from '../../../rules/items.ts'
import { orderIncome, truckRow } from '../../../rules/truck.ts'
import type { TruckRow } from '../../../tables/generated/Tables.ts'
import { tables } from '../../../tables/tables.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { gainCardExp } from '../card/gainCardExp.ts'
import { bonusOf, cardOf, findTruck } from './crew.ts'
import { type Destination, destinationsOf, type Lot } from './destinationsOf.ts'
import { findOrder, type PlacedOrder } from './findOrder.ts'
import { offerOrder, openDestination, removeOrder } from './orderBook.ts'
import { itemOf, shownDestination } from './shown.ts'

/**
 * Settles an order whose truck has come back. The request finds the order and pays gold,
 * experience and the order's prize, then removes the order, counts the delivery and offers a new
 * order. Payment comes first because it still reads the truck and the card from the order. The
 * count is raised before the check for a next destination, which compares that count with what the
 * next one needs.
 */
const NOT_BACK = 3

export const prizes: Handlers = {
  TruckGetPrize(player, request) {
    const { place, order } = findOrder(player, request)
    if (!order.trip?.isBack) throw new Refusal(NOT_BACK)
    pay(player, { place, order })
    removeOrder(player, { place, order })
    place.finishCount++
    player.role.record.truck++
    // Behind the reply, on which the client counts the delivery and removes the order itself.
    offerOrder(player, place, player.pushAfterReply)
    openNext(player, place)
    player.emit('truckOrderDone', { mapId: place.id })
    return request
  },
}

function pay(player: Player, { place, order }: PlacedOrder) {
  const row = tables.Map[place.id]
  const truck = truckRow(tables.Truck, findTruck(player, order.truckId)!.lv)
  const goods = order.goods.map(itemOf)
  const { gold, exp } = orderIncome(tables.Item, { goods, place: row, truck, card: bonusOf(player, order) })
  const lots: Lot[] = [[GOLD_ITEM_ID, gold], [EXP_ITEM_ID, exp], withLuck(player, order.prize, truck)]
  player.give(lots.map(itemOf), { changeType: ItemsSource.Truck })
  gainCardExp(player, cardOf(player, order), { exp: row.card_exp, at: 'truck' })
}

/** Prizes are a few pieces, so a fraction of one becomes the chance of a whole one. */
function withLuck({ dice }: Player, [itemNo, itemNum]: Lot, truck: TruckRow): Lot {
  if (dice.between(1, 10000) > truck.income_ratio) return [itemNo, itemNum]
  // The draw rounds up or down by chance, so the average gain is exact. With 3 pieces and 2500 the
  // product is 7500: a draw of 2500 or more reaches 10000 and adds one piece, which happens in 75
  // of 100 cases.
  return [itemNo, itemNum + Math.floor((itemNum * truck.income_percentage + dice.between(0, 9999)) / 10000)]
}

function openNext(player: Player, place: Destination) {
  const next = tables.Map[tables.Map[place.id].next]
  // Stops where the table names no next destination, and where another already stands behind this
  // one in the player's list.
  if (!next || place !== destinationsOf(player).at(-1) || place.finishCount < next.unlock) return
  player.pushAfterReply(SCProtos.TruckMapData, { map: shownDestination(openDestination(player, next.id)) })
}
