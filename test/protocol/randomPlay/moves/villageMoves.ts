/** Moves with buildings, land and production. */

import { INIT_AREA } from '../../../../map/areas/table.ts'
import { AreaStatus, canReclaim } from '../../../../rules/area.ts'
import { buildObstacle, upgradeObstacle } from '../../../../rules/building.ts'
import { areasOf } from '../../../../server/features/area.ts'
import {
  type Building,
  buildingsOf,
  isUnderWork,
  rowOf,
  standingOf,
  villageOf,
} from '../../../../server/features/building/village.ts'
import { isProducing, linesOf } from '../../../../server/features/production/lines.ts'
import { tables } from '../../../../tables/tables.ts'
import type { Choice, Moves } from '../Move.ts'
import { placeFor } from './placeFor.ts'
import { speedUp } from './speedUp.ts'

/**
 * Computed once on loading, from the rows that are marked to be shown; BuildCreate picks its
 * candidates here.
 */
const CATALOGUE = Object.values(tables.BuildingDesc).filter(kind => kind.is_show)

/**
 * Without a condition, as for BuildDestroy, the choice is left open among the player's buildings.
 */
const building = ({ player, one }: Choice, isPromising?: (each: Building) => unknown) => ({
  buildId: one(buildingsOf(player), isPromising).buildId,
})
const reclaiming = ({ player, one }: Choice) => ({
  areaId: one(areasOf(player), area => area.status === AreaStatus.unlocking).areaId,
})
/**
 * A building counts as a workshop if its table row lists at least one product.
 */
const isWorkshop = (each: Building) => rowOf(each).product.length > 0

export const villageMoves: Moves = {
  BuildCreate({ player, one, dice }) {
    const standing = standingOf(player)
    // The obstacle is looked up in the Building row that the catalogue entry points to, and a kind
    // is promising if none is found.
    const buildNo = one(CATALOGUE, kind => !buildObstacle(tables, tables.Building[kind.building], standing)).building
    // The building does not exist yet, so placeFor gets 0 as its id, where a move of an existing
    // building passes the real one.
    return { buildNo, ...placeFor(player, { buildId: 0, buildNo }, dice) }
  },
  BuildLvlUp(choice) {
    const standing = standingOf(choice.player)
    return building(choice, each => !upgradeObstacle(tables, rowOf(each), standing))
  },
  BuildFinish: choice => building(choice, each => isUnderWork(choice.player, each.buildId)),
  BuildAccelerate: choice => ({
    ...building(choice, each => isUnderWork(choice.player, each.buildId)),
    ...speedUp(choice),
  }),
  // The building is chosen first and its own record goes to placeFor, so the place found belongs
  // to the same building whose id is sent.
  BuildChangeLayout({ player, one, dice }) {
    const moved = one(buildingsOf(player))
    return { buildId: moved.buildId, ...placeFor(player, moved, dice) }
  },
  BuildStorePutIn: choice => building(choice, each => rowOf(each).is_destroy),
  BuildStoreTakeOut({ player, one, dice }) {
    const stored = one(villageOf(player).stored)
    return { buildId: stored.buildId, ...placeFor(player, stored, dice) }
  },
  BuildDestroy: choice => building(choice),

  // Goes through the initial table rather than the player's areas, because land not yet reclaimed
  // has to be found. The callback lets canReclaim look up the player's state of an area by id.
  UnlockArea: ({ player, one }) => ({
    areaId: one(Object.values(INIT_AREA), row =>
      canReclaim(row, id => areasOf(player).find(area => area.areaId === id)),
    ).id,
  }),
  UnlockAreaFinish: reclaiming,
  UnlockAreaAccelerate: choice => ({ ...reclaiming(choice), ...speedUp(choice) }),

  AddProductToQueue({ player, one, dice }) {
    // The coin is tossed once, before the search. Half the time a building that already produces
    // is wanted, so that queues grow longer than one job.
    const isWanted = dice.next() < 0.5 ? isWorkshop : (each: Building) => isProducing(player, each.buildId)
    const workshop = one(buildingsOf(player), isWanted)
    const row = rowOf(workshop)
    // The roll is made anew for each product tested. In a workshop of level 10, a product with
    // limit 5 passes on 5 to 10, six rolls of ten, while limit 1 passes on each roll. A limit
    // above the level cannot pass.
    const productNo = one(row.product, id => tables.Product[id].building_limit <= dice.int(1, row.level))
    return { buildId: workshop.buildId, productNo, type: dice.pick([0, 0, 1, 1, 2]) }
  },
  CancelProductQueue({ player, one, dice }) {
    // Looks for a queue with more than one job, so that there are waiting jobs to cancel besides
    // the first.
    const { buildId, queue } = one(linesOf(player), line => line.queue.length > 1)
    // Slots are counted from 1 here, so a queue of three gives 1, 2 or 3.
    return { buildId, slot: dice.int(1, queue.length) }
  },
  BuildCollectProduct({ player, one }) {
    // The slot is read from the box entry itself and not derived from its position, as entries
    // carry their own slot number.
    const { buildId, box } = one(linesOf(player), line => line.box.length > 0)
    return { buildId, slot: one(box).slot }
  },
  BuildAccelerateProduct: choice => ({
    buildId: choice.one(linesOf(choice.player), line => line.queue.length > 0).buildId,
    ...speedUp(choice),
  }),
  BuildUnlockProductSlot: choice => building(choice, isWorkshop),
  BuildUpdateFinishProduct: choice => building(choice, each => isProducing(choice.player, each.buildId)),
}
