/** The part of `buildmakeData` that knows the catalogue's tabs, and how many of a kind the player has and may have. */

import { BuildType, countLimit, openingLevel } from '../../../../rules/building.ts'
import type { RowOf, Tables } from '../../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../../core/ConfigManager.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { BuildingStore } from './BuildingStore.ts'

const TABS = [BuildType.Resident, BuildType.Material, BuildType.Productive, BuildType.Decorative, BuildType.Wonder]

export class Catalogue extends BuildingStore {
  getBuildmakeTypeByIndex(index: number): BuildType[] {
    return index in TABS ? [TABS[index]] : []
  }

  getBuildmakeIndexByType(type: BuildType) {
    return TABS.indexOf(type)
  }

  /** The row of `Building` that describes putting up a new one of the kind. */
  getFirstRow(kind: number) {
    return buildData.getBuildingConf(buildData.getBuildingDescConf(kind)?.building ?? 0)
  }

  getBuildingCostConf(id?: undefined): Tables['BuildingCost'] | null
  getBuildingCostConf(id: number): RowOf<'BuildingCost'> | null | undefined
  getBuildingCostConf(id?: number) {
    return id === undefined ? ConfigManager.getConfig('BuildingCost') : ConfigManager.getConfigByKey('BuildingCost', id)
  }

  /** The row of `BuildingCost` for the next work that starts from a row of `Building`. */
  getCostOf(buildNo: number) {
    return this.getBuildingCostConf(buildData.getBuildCostID(buildNo))
  }

  /** On the map and in the store. */
  haveBuildNum(kind: number) {
    const stored = this.getBuildStoreIDs().filter(id => this.getStoredRow(id)?.building === kind)
    return buildData.getBuildIDsByBuildingNo(kind).length + stored.length
  }

  getStoredRow(buildId: number) {
    return buildData.getBuildingConf(this.getBuildStoreData(buildId)?.buildNo ?? 0)
  }

  /** 0 where the table names no limit. */
  getBuildingMax(kind: number, houseLevel = buildData.getBuildMainHouseLv()) {
    const row = this.getFirstRow(kind)
    return row ? countLimit(row, houseLevel) : 0
  }

  isAtLimit(kind: number) {
    const most = this.getBuildingMax(kind)
    return most > 0 && this.haveBuildNum(kind) >= most
  }

  isInLock(kind: number) {
    const row = this.getFirstRow(kind)
    return !!row && buildData.getBuildMainHouseLv() < openingLevel(row)
  }

  checkRedPoint(kind: number) {
    return !this.isInLock(kind) && !this.isAtLimit(kind)
  }
}
