/** Trucks carry orders to their destinations, and come back with coins, prizes and stories. */
import type { Feature } from '../../game/Feature.ts'
import { assigning, dropCard, trucksOf } from './crew.ts'
import { destinationsOf, shownDestination } from './destinations.ts'
import { fleet, openYard } from './fleet.ts'
import { journeys, prizes, returnIfDue } from './journeys.ts'
import { loading, offerOrder } from './orders.ts'
import { roadEvents } from './roadEvents.ts'

/**
 * Joins the parts of the truck feature: their request handlers, their answers to happenings, and
 * the work that time has done since the role was last open. Catching up opens the yard, then for
 * each destination brings back trucks that are due and offers the orders whose waiting time has
 * passed.
 */
declare module '../../game/Happenings.ts' {
  interface Happenings {
    truckOrderDone: { mapId: number }
    truckLevelled: { level: number }
  }
}

export const truck: Feature = {
  catchUp(player, until) {
    openYard(player)
    for (const place of destinationsOf(player)) {
      for (const order of place.orders) returnIfDue({ place, order }, until, player.push)
      // Waits must be in ascending order, as only the first is compared. With 100, 200 and 900, a
      // time of 300 offers two orders. An empty list ends the loop, because undefined compares as
      // false.
      while (place.waits[0] <= until) {
        place.waits.shift()
        offerOrder(player, place, player.push)
      }
    }
  },

  on: { buildingFinished: openYard, cardLeaves: dropCard },

  handlers: {
    TruckData: player => ({ truckList: trucksOf(player), mapList: destinationsOf(player).map(shownDestination) }),
    ...fleet,
    ...loading,
    ...assigning,
    ...journeys,
    ...roadEvents,
    ...prizes,
  },
}
