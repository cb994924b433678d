/** Getting trucks and levelling them. */
import { SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { EXP_ITEM_ID, GOLD_ITEM_ID } from '../../../rules/items.ts'
import { TRUCK_YARD, TruckState, truckPrices, truckRow } from '../../../rules/truck.ts'
import { tables } from '../../../tables/tables.ts'
import type { Handlers } from '../../game/Handlers.ts'
import type { Player } from '../../game/Player.ts'
import { Refusal } from '../../Refusal.ts'
import { buildingsOfKind } from '../building/village.ts'
import { findTruck, trucksOf } from './crew.ts'
import { guidedOrder, shownDestination } from './destinations.ts'
import { openDestination } from './orders.ts'

/** The repaired yard brings the first truck and the first destination. */
export function openYard(player: Player) {
  // A player who has a truck gets nothing more, so calling this again does no harm.
  if (trucksOf(player).length > 0 || buildingsOfKind(player, TRUCK_YARD).length === 0) return
  addTruck(player, 0)
  // The guided order has id 1, and openDestination fills up with drawn orders 2 and 3.
  player.push(SCProtos.TruckMapData, { map: shownDestination(openDestination(player, 1, [guidedOrder()])) })
}

/**
 * Ids follow the length of the list, so they run from 1 without gaps as long as no truck is taken
 * out.
 */
function addTruck(player: Player, lv: number) {
  const trucks = trucksOf(player)
  const truck = { id: trucks.length + 1, lv, exp: 0, state: TruckState.Free, mapId: 0, orderId: 0 }
  trucks.push(truck)
  player.push(SCProtos.TruckUnlockNotify, { truck })
}

export const fleet: Handlers = {
  TruckUnlock(player, { id }) {
    // Prices are listed from the first truck on, so truck 3 is at index 2.
    const price = truckPrices(tables.Global)[id - 1]
    const owned = trucksOf(player).length
    if (price === undefined) throw new Refusal('noTruck')
    if (owned === 0) throw new Refusal('station')
    if (id <= owned) throw new Refusal('owned')
    // Together with the check above this leaves one id to buy: an owner of two trucks can get just
    // number 3.
    if (id > owned + 1) throw new Refusal('outOfOrder')
    player.take([{ itemNo: GOLD_ITEM_ID, itemNum: price }], { orRefuse: 'coins' })
    addTruck(player, 1)
    return { id }
  },

  TruckUpgrade(player, { id }) {
    const truck = findTruck(player, id)
    if (!truck) throw new Refusal('noTruck')
    const { next, click, cost, exp } = truckRow(tables.Truck, truck.lv)
    if (next === 0) throw new Refusal('topLevel')
    player.take([{ itemNo: GOLD_ITEM_ID, itemNum: cost }], { orRefuse: 'coins' })
    player.give([{ itemNo: EXP_ITEM_ID, itemNum: exp }])
    // The truck's exp counts paid upgrades, not points. With click at 3, the third payment raises
    // the level and the count starts again at 0.
    if (++truck.exp >= click) {
      Object.assign(truck, { lv: next, exp: 0 })
      player.emit('truckLevelled', { level: next })
    }
    return { id, lv: truck.lv, exp: truck.exp }
  },
}
