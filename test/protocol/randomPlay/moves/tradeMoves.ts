/** Moves with trucks, trains and pedlars. */

import { OrderState, TrainState } from '../../../../rules/train.ts'
import { TruckState } from '../../../../rules/truck.ts'
import { cardsOf } from '../../../../server/features/card/cards.ts'
import { boothOf } from '../../../../server/features/pedlar/boothOf.ts'
import { railwayOf } from '../../../../server/features/train/railway.ts'
import { trucksOf } from '../../../../server/features/truck/crew.ts'
import { type Destination, destinationsOf } from '../../../../server/features/truck/destinations.ts'
import type { Choice, Moves } from '../Move.ts'
import { speedUp } from './speedUp.ts'

/**
 * Flattens the orders of every destination into one list and keeps the map id beside each, because
 * an order's own id is sent together with its map. The full order is returned as well as the
 * address, since TruckPutIn still has to look at its goods.
 */
function anOrder({ player, one }: Choice, isPromising: (each: Destination['orders'][0]) => unknown) {
  const all = destinationsOf(player).flatMap(place => place.orders.map(order => ({ mapId: place.id, order })))
  const { mapId, order } = one(all, each => isPromising(each.order))
  return { order, at: { mapId, orderId: order.id } }
}

/**
 * An order without a trip has not left yet, which is what assigning a truck or card and giving up
 * are tried on.
 */
const waitingOrder = (choice: Choice) => anOrder(choice, order => !order.trip).at
const aTrain = ({ player, one }: Choice, state: TrainState) =>
  one(railwayOf(player).trains, each => each.state === state)
const aPedlar = ({ player, one }: Choice) => ({ id: one(boothOf(player).pedlarList).id })

export const tradeMoves: Moves = {
  // Asks for the number after the trucks already owned: with two trucks the id is 3.
  TruckUnlock: ({ player }) => ({ id: trucksOf(player).length + 1 }),
  TruckUpgrade: ({ player, one }) => ({ id: one(trucksOf(player)).id }),
  TruckPutIn(choice) {
    // An order that has no loaded list yet also passes, because undefined differs from the number
    // of goods.
    const { order, at } = anOrder(choice, each => each.loaded?.length !== each.goods.length)
    // Loaded slots are noted from 0 but requested from 1. With three goods and slots 0 and 2
    // loaded, slot 1 is looked for and index 2 is sent. Two of the three diamond entries are a
    // million, so that paying for goods is tried more often than going without.
    return {
      ...at,
      index: 1 + choice.one([...order.goods.keys()], slot => !order.loaded?.includes(slot)),
      diamonds: choice.dice.pick([0, 1e6, 1e6]),
    }
  },
  TruckGiveUp: waitingOrder,
  TruckAssign: choice => ({
    ...waitingOrder(choice),
    truckId: choice.one(trucksOf(choice.player), truck => truck.state === TruckState.Free).id,
  }),
  TruckCancel: choice => anOrder(choice, order => order.truckId).at,
  // Cards that are borrowed or have a state are accepted at once. Another card passes on one roll
  // in ten, so an assignment is mostly tried with cards that are special in some way.
  TruckAssignCard: choice => ({
    ...waitingOrder(choice),
    cardId: choice.one(cardsOf(choice.player), card => card.borrowId || card.state || choice.dice.next() < 0.1).onlyId,
  }),
  TruckCancelCard: choice => anOrder(choice, order => order.cardId).at,
  // Looks for an order with a truck and with as many loaded slots as goods, the two things that
  // TruckAssign and TruckPutIn bring about.
  TruckStart: choice => anOrder(choice, order => order.truckId && order.loaded?.length === order.goods.length).at,
  // The comparison with false matters: an order without a trip yields undefined and must not count
  // as one under way.
  TruckAccelerate: choice => ({ ...anOrder(choice, order => order.trip?.isBack === false).at, ...speedUp(choice) }),
  TruckSubmit: choice => ({
    ...anOrder(choice, order => order.trip?.events.length).at,
    index: choice.dice.pick([1, 1, 2]),
    opt: choice.dice.pick([0, 1, 1]),
    answer: choice.dice.int(1, 2),
    cardId: choice.one(cardsOf(choice.player)).onlyId,
  }),
  // Looks for a trip on its way back or home by its isBack mark, the opposite of what
  // TruckAccelerate looks for.
  TruckGetPrize: choice => anOrder(choice, order => order.trip?.isBack).at,

  TrainUnlock: ({ player }) => ({ id: railwayOf(player).trains.length + 1 }),
  TrainPutIn(choice) {
    const { id, orderList } = aTrain(choice, TrainState.Waitting)
    // Train slots are counted from 1 in the request too, so the empty slot at position 0 is sent
    // as index 1.
    return {
      id,
      index: 1 + choice.one([...orderList.keys()], slot => orderList[slot].state === OrderState.Empty),
      diamonds: 5000,
    }
  },
  TrainRefresh: choice => ({ id: aTrain(choice, TrainState.Waitting).id }),
  TrainAccelerate: choice => ({ id: aTrain(choice, TrainState.Transporting).id, ...speedUp(choice) }),
  TrainGetPrize: choice => ({ id: aTrain(choice, TrainState.Transported).id, isDouble: choice.dice.int(0, 1) }),

  PedlarDeal: aPedlar,
  PedlarRefuse: aPedlar,
  PedlarGoldUp: aPedlar,
  PedlarRecover: () => ({}),
  PedlarFreeRecover: () => ({}),
}
