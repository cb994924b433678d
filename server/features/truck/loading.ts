/** Putting goods aboard, and giving an order up. */
import { DIAMOND_ITEM_ID, missingGoodsPrice } from '../../../rules/items.ts'
import { tables } from '../../../tables/tables.ts'
import type { Handlers } from '../../game/Handlers.ts'
import { Refusal } from '../../Refusal.ts'
import { findUnsentOrder } from './findOrder.ts'
import { isGuided } from './guidedOrder.ts'
import { removeOrder } from './orderBook.ts'
import { itemOf } from './shown.ts'

/**
 * Loads an unsent order slot by slot and gives orders up again. Goods the player lacks are paid
 * for in diamonds; giving up refunds what was loaded, removes the order and starts a wait for its
 * replacement.
 */
const PUT_IN = { loaded: 2, diamonds: 3, sent: 4, noSlot: 5, notForSale: 6 }
const GIVE_UP = { sent: 2 }

export const loading: Handlers = {
  TruckPutIn(player, request) {
    const { order } = findUnsentOrder(player, request, PUT_IN.sent)
    // Requests count slots from 1, while goods and loaded count from 0.
    const slot = request.index - 1
    if (!order.goods[slot]) throw new Refusal(PUT_IN.noSlot)
    if (order.loaded?.includes(slot)) throw new Refusal(PUT_IN.loaded)
    const [itemNo, asked] = order.goods[slot]
    const held = Math.min(asked, player.count(itemNo))
    // Goods without a diamond price in the table cannot be made up for, so the player must hold
    // them all.
    if (held < asked && tables.Item[itemNo].diamond.length === 0) throw new Refusal(PUT_IN.notForSale)
    const price = missingGoodsPrice(tables.Item, [{ id: itemNo, num: asked }], player.count)
    player.take([itemOf([itemNo, held]), itemOf([DIAMOND_ITEM_ID, price])], { orRefuse: PUT_IN.diamonds })
    order.loaded = [...(order.loaded ?? []), slot]
    return request
  },

  TruckGiveUp(player, request) {
    const { place, order } = findUnsentOrder(player, request, GIVE_UP.sent)
    // The guided goods did not come from the storehouse, so they are not given back.
    if (order.loaded && !isGuided(order))
      player.give(
        order.loaded.map(slot => itemOf(order.goods[slot])),
        { isRefund: true },
      )
    removeOrder(player, { place, order })
    place.waits.push(player.now + tables.Global[40].param2[0])
    // Waits are added in order of time, so the first is the nearest.
    return { ...request, cd: place.waits[0] }
  },
}
