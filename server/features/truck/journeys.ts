/** Departures, speed-ups, returns, and the prizes for them. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EXP_ITEM_ID, GOLD_ITEM_ID, ItemsSource } from '../../../rules/items.ts'
import { AccelerateType } from '../../../rules/speedUp.ts'
import { orderIncome, TruckState, tripSeconds, truckRow } from '../../../rules/truck.ts'
import type { TruckRow } from '../../../tables/generated/Tables.ts'
import { tables } from '../../../tables/tables.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { paySpeedUp } from '../../game/paySpeedUp.ts'
import { Refusal } from '../../Refusal.ts'
import { gainCardExp } from '../card/experience.ts'
import { bonusOf, cardOf, findTruck } from './crew.ts'
import {
  type Destination,
  destinationsOf,
  findOrder,
  findUnsentOrder,
  isGuided,
  itemOf,
  type Lot,
  type PlacedOrder,
  shownDestination,
  shownOrder,
} from './destinations.ts'
import type { Push } from './orders.ts'
import { offerOrder, openDestination, removeOrder } from './orders.ts'
import { drawEvents } from './roadEvents.ts'

/**
 * Carries an order from its departure to its prize. TruckStart gives it a trip, returnIfDue marks
 * the trip as back once its time is up, and TruckGetPrize pays for it, removes it and offers a new
 * one. The trip is thus the whole state of a journey: absent, under way, or back.
 */
export const journeys: Handlers = {
  TruckStart(player, request) {
    const { place, order } = findUnsentOrder(player, request)
    const truck = findTruck(player, order.truckId)
    if (!truck) throw new Refusal('noTruck')
    // Loading refuses a slot that is already aboard, so comparing the counts is enough. Without
    // any loaded goods the left side is undefined and the start is refused as well.
    if (order.loaded?.length !== order.goods.length) throw new Refusal('notLoaded')
    const row = truckRow(tables.Truck, truck.lv)
    const card = bonusOf(player, order)
    const events = isGuided(order) ? [] : drawEvents(player, { place: tables.Map[place.id], truck: row, card })
    // From here on findUnsentOrder refuses the order, which fixes its truck, card and goods.
    order.trip = { endsAt: player.now + tripSeconds(order.time, row, card), isBack: false, events }
    truck.state = TruckState.Transpoting
    return { ...request, finishTime: order.trip.endsAt }
  },

  TruckAccelerate(turn, request) {
    const found = findOrder(turn, request)
    const { trip } = found.order
    if (!trip || trip.isBack) throw new Refusal('notTravelling')
    const secondsLeft = trip.endsAt - turn.now
    // What was paid for shortens the trip. With 600 seconds left and 600 bought, endsAt equals the
    // present and the truck returns at once.
    trip.endsAt -= paySpeedUp(turn, request, { secondsLeft, subtype: AccelerateType.Truck })
    returnIfDue(found, turn.now, turn.pushAfterReply)
    return { mapId: request.mapId, orderId: request.orderId, finishTime: trip.endsAt }
  },
}

/**
 * Does nothing for an order that is unsent, already back or still due later, so it can be called
 * repeatedly. A trip that ends exactly at the given moment counts as back.
 */
export function returnIfDue({ place, order }: PlacedOrder, until: number, push: Push) {
  const { trip } = order
  if (!trip || trip.isBack || trip.endsAt > until) return
  // Must come before shownOrder, which gives out the events and the state of a returned order just
  // when this is set.
  trip.isBack = true
  const { mapId, id: orderId, state, eventList } = shownOrder(place.id, order)
  // The events go first: a window that finds none takes the prize at once.
  if (eventList.length > 0) push(SCProtos.TruckOrderEvent, { mapId, orderId, state, eventList })
  push(SCProtos.TruckOrderEnd, { mapId, orderId, state })
}

/** Paying for a delivery, and what follows from it: a new order, and in time a new destination. */
export const prizes: Handlers = {
  TruckGetPrize(player, request) {
    const { place, order } = findOrder(player, request)
    if (!order.trip?.isBack) throw new Refusal('notBack')
    // Payment reads the truck and the card from the order, and removeOrder clears both.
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
  // A sent order still has its truck, because assigning and cancelling refuse it and a truck under
  // way is busy.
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
  // Three pieces at 2000 add 6000 ten-thousandths, or 0.6 of a piece. Rolls from 4000 on lift the
  // sum to 10000 and yield one more, so it happens in six cases of ten.
  return [itemNo, itemNum + Math.floor((itemNum * truck.income_percentage + dice.between(0, 9999)) / 10000)]
}

function openNext(player: Player, place: Destination) {
  const next = tables.Map[tables.Map[place.id].next]
  // Just the destination opened last can open another, so each step happens once. If the next one
  // has unlock 5, the fifth delivery opens it, which is why finishCount is raised before this
  // call.
  if (!next || place !== destinationsOf(player).at(-1) || place.finishCount < next.unlock) return
  player.pushAfterReply(SCProtos.TruckMapData, { map: shownDestination(openDestination(player, next.id)) })
}
