/** The player as the shared rules for building see one. */

import type { Standing } from '../../../rules/building.ts'
import { buildData } from '../../map/build/buildData.ts'
import { buildmakeData } from '../buildmake/buildmakeData.ts'
import { mainData } from '../main/mainData.ts'

/**
 * Builds the player's standing for the building rules from the village, store and main data.
 * Building ids from village and store become config rows, and an id without data or row adds
 * nothing, since `rowOf` then gives an empty array that `flatMap` drops.
 */
const rowOf = (build?: { buildNo: number }) => (build && buildData.getBuildingConf(build.buildNo)) ?? []

export function ownStanding(): Standing {
  return {
    level: mainData.playerInfo.level.value,
    houseLevel: buildData.getBuildMainHouseLv(),
    freeWorkers: mainData.getCanUseHuman(),
    rows: buildData.getBuildList().flatMap(id => rowOf(buildData.getBuildData(id))),
    storedRows: buildmakeData.getBuildStoreIDs().flatMap(id => rowOf(buildmakeData.getBuildStoreData(id))),
    // These two look up their value when called, while the other fields are read once.
    times: buildNo => buildData.getBuildTimes(buildNo),
    count: itemNo => mainData.getMyItemCount(itemNo),
  }
}
