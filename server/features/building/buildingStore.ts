/** The store: a building taken off the map keeps its id, level and slots, and grants nothing until it stands again. */
import type { Handlers } from '../../game/Handlers.ts'
import { Refusal } from '../../Refusal.ts'
import { cardInBuilding } from '../card/cards.ts'
import { isProducing } from '../production/isProducing.ts'
import { fits } from './fits.ts'
import { refreshCapacities } from './refreshCapacities.ts'
import { findBuilding, isUnderWork, rowOf, villageOf } from './village.ts'

/**
 * Moves a building between the village's standing and stored lists, so that it is in one of them
 * at a time. Both directions recalculate the capacities after the lists change. Refusals are
 * numbers with a meaning per request: 2 is a busy building when putting in, but an unsuitable
 * place when taking out.
 */
const PUT_IN = { noBuilding: 1, busy: 2, notStorable: 3, hasCard: 4, workersBusy: 5 }
const TAKE_OUT = { noBuilding: 1, place: 2 }

export const buildingStore: Handlers = {
  BuildStoreData: player => ({ storeList: villageOf(player).stored }),

  BuildStorePutIn(player, { buildId }) {
    const building = findBuilding(player, buildId)
    if (!building) throw new Refusal(PUT_IN.noBuilding)
    if (isUnderWork(player, buildId) || isProducing(player, buildId)) throw new Refusal(PUT_IN.busy)
    if (!rowOf(building).is_destroy) throw new Refusal(PUT_IN.notStorable)
    if (cardInBuilding(player, buildId)) throw new Refusal(PUT_IN.hasCard)

    const village = villageOf(player)
    const storeData = { buildId, buildNo: building.buildNo, queueLimit: building.queueLimit }
    village.buildings = village.buildings.filter(each => each !== building)
    village.stored.push(storeData)
    refreshCapacities(player)
    const { curHuman, humanLimit } = player.role.record
    // The limit without this building is known only after the recalculation, so the check comes
    // last. If 8 workers are busy and the limit drops from 10 to 7, the building is refused.
    if (curHuman > humanLimit) throw new Refusal(PUT_IN.workersBusy)
    return { storeData }
  },

  BuildStoreTakeOut(player, { buildId, posX, posY, direction }) {
    const village = villageOf(player)
    const stored = village.stored.find(each => each.buildId === buildId)
    if (!stored) throw new Refusal(TAKE_OUT.noBuilding)
    // A stored entry has no position, so the requested one is added to a copy and tested before
    // either list changes.
    const buildData = { ...stored, posX, posY, direction }
    if (!fits(player, buildData)) throw new Refusal(TAKE_OUT.place)

    village.stored = village.stored.filter(each => each !== stored)
    village.buildings.push(buildData)
    refreshCapacities(player)
    return { buildData }
  },
}
