/** Where more workers could live: in a new house, or in one that is upgraded. */

import { BuildType } from '../../../rules/building.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_MAINHOUSE } from '../../map/build/buildDefine.ts'
import { BuildingData } from '../building/BuildingData.ts'
import { buildmakeData } from '../buildmake/buildmakeData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../main/mainDefine.ts'

export const housing = {
  canBuildHouse() {
    return Object.values(buildData.getBuildingDescConf() ?? {}).some(
      ({ id, building }) =>
        buildData.getBuildingConf(building)?.type === BuildType.Resident &&
        buildmakeData.haveBuildNum(id) < buildmakeData.getBuildingMax(id),
    )
  },

  /** The ids of all buildings, of any kind, that are not worked on and hold no goods. */
  idleBuildings() {
    return buildData.getBuildList().filter(id => !buildData.isBuildingBusy(id))
  },

  /** Of equally cheap ones the first. Coins and diamonds count alike. */
  cheapestToUpgrade(buildIds: readonly number[]) {
    const houses = buildIds.filter(isUpgradableHouse)
    const prices = houses.map(upgradePrice)
    const least = Math.min(...prices)
    return least < Infinity ? houses[prices.indexOf(least)] : undefined
  },
}

function isUpgradableHouse(buildId: number) {
  const row = buildData.rowOfBuilding(buildId)
  return row?.type === BuildType.Resident && row.building !== BUILD_NO_MAINHOUSE && row.next_level > 0
}

function upgradePrice(buildId: number) {
  const costs = BuildingData.getCostCfgByBuildId(buildId)?.cost ?? []
  return Math.min(...costs.filter(({ id }) => id === GOLD_ITEM_ID || id === DIAMOND_ITEM_ID).map(({ num }) => num))
}
