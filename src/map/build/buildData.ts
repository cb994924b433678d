/**
 * The player's own buildings on the map as the server last sent them, and the way into their tables. `buildmakeData` has
 * the catalogue and the store, `BuildingData` what a building's window shows. A `buildId` is one building, a `buildNo` its
 * level's row of `Building`, and a kind its row of `BuildingDesc`.
 */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { costIdOf } from '../../../rules/building.ts'
import type { RowOf, Tables } from '../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { BuildRecords } from './BuildRecords.ts'
import {
  BROKEN_STATION_ROW,
  BROKEN_TRUCK_YARD_ROW,
  BUILD_NO_MAINHOUSE,
  BUILD_NO_TEABOOTH,
  BUILD_NO_TEABOOTH2,
  type BuildType,
  STATION_ROW,
  TRUCK_YARD_ROW,
} from './buildDefine.ts'

type BuildData = Proto.Building.BuildData
type BuildStoreData = Proto.Building.BuildStoreData

class BuildingModel extends BuildRecords {
  /** The buildings that the player has taken off the map, with level and slots. `buildmakeData` keeps them. */
  readonly stored = new Map<number, BuildStoreData>()
  private readonly kindsByType = new Map<BuildType, number[]>()

  override init() {
    super.init()
    this.kindsByType.clear()
  }

  getBuildingConf(buildNo: number) {
    return ConfigManager.getConfigByKey('Building', buildNo)
  }

  /** The row that one of the player's buildings stands on. */
  rowOfBuilding(buildId: number) {
    const build = this.getBuildData(buildId)
    return build && this.getBuildingConf(build.buildNo)
  }

  getBuildingDescConf(kind?: 0): Tables['BuildingDesc'] | null
  getBuildingDescConf(kind: number): RowOf<'BuildingDesc'> | null | undefined
  getBuildingDescConf(kind?: number) {
    return kind ? ConfigManager.getConfigByKey('BuildingDesc', kind) : ConfigManager.getConfig('BuildingDesc')
  }

  getSpineInfoConf(id: number) {
    return ConfigManager.getConfigByKey('SpineInfo', id)
  }

  /** The kinds that the catalogue shows for a type. */
  getBuildIDsByType(type: BuildType) {
    const known = this.kindsByType.get(type)
    if (known) return known
    const kinds = Object.values(this.getBuildingDescConf() ?? {})
    const ids = kinds.filter(kind => kind.type === type && kind.is_show).map(kind => kind.id)
    if (ids.length > 0) this.kindsByType.set(type, ids)
    return ids
  }

  /** The row of `BuildingCost` for the next work that starts from this row; 0 for none. */
  getBuildCostID(buildNo: number) {
    const row = this.getBuildingConf(buildNo)
    return row ? costIdOf(row, this.getBuildTimes(row.next_level)) : 0
  }

  /** The first building of a kind. */
  getBuildDataByCfgBuilding(kind: number) {
    return this.findBuild(build => build.buildId > 0 && this.kindOf(build) === kind)
  }

  /** Takes a kind, despite its name. */
  getBuildIDsByBuildingNo(kind: number) {
    return this.findIds(build => this.kindOf(build) === kind)
  }

  getHasBuildIDsByType(type: BuildType) {
    return this.findIds(build => build.buildId > 0 && this.getBuildingConf(build.buildNo)?.type === type)
  }

  getBuildMainHouseData() {
    return this.getBuildDataByCfgBuilding(BUILD_NO_MAINHOUSE)
  }

  /** 0 without a main house. */
  getBuildMainHouseLv() {
    const house = this.getBuildMainHouseData()
    return (house && this.getBuildingConf(house.buildNo)?.level) ?? 0
  }

  isTrunkRepaired() {
    return !this.findOnRows(BROKEN_TRUCK_YARD_ROW)
  }

  isTrainRepaired() {
    return !this.findOnRows(BROKEN_STATION_ROW)
  }

  getTrunkBuild() {
    return this.findOnRows(BROKEN_TRUCK_YARD_ROW, TRUCK_YARD_ROW)
  }

  getTrainBuild() {
    return this.findOnRows(BROKEN_STATION_ROW, STATION_ROW)
  }

  /** The old booth is only a decoration, but leads there too. */
  getTeaBooth() {
    return this.getBuildDataByCfgBuilding(BUILD_NO_TEABOOTH2) ?? this.getBuildDataByCfgBuilding(BUILD_NO_TEABOOTH)
  }

  /** `id` is that of a building on the map, else of one in the store, else a row of `Building`. */
  canMove(id: number) {
    const build = this.getBuildData(id) ?? this.stored.get(id)
    const row = this.getBuildingConf(build?.buildNo ?? id)
    return !!row && !!this.getBuildingDescConf(row.building)?.is_move
  }

  /** `productNo` is an item here, as in all finished goods. */
  buildHaveFinishProduct(kind: number, productNo: number) {
    const holdsIt = (id: number) => id > 0 && this.getFinishProduct(id)?.some(goods => goods.productNo === productNo)
    return this.getBuildIDsByBuildingNo(kind).some(holdsIt)
  }

  private kindOf(build: BuildData) {
    return this.getBuildingConf(build.buildNo)?.building
  }

  private findOnRows(...rows: number[]) {
    return this.findBuild(build => rows.includes(build.buildNo))
  }

  private findBuild(matches: (build: BuildData) => boolean) {
    for (const build of this.builds.values()) if (matches(build)) return build
    return null
  }

  private findIds(matches: (build: BuildData) => boolean) {
    return [...this.builds.values()].filter(matches).map(build => build.buildId)
  }
}

export const buildData = new BuildingModel()
