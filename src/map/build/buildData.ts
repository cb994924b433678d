/** The player's own buildings and the work on them, as the server last sent them. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { BUILD_NO_MAINHOUSE } from './buildDefine.ts'

type BuildData = Proto.Building.BuildData
type BuildQueueData = Proto.Building.BuildQueueData
type BuildTimes = Proto.Building.BuildTimes

/** Rows of the `Building` table. */
const BROKEN_TRUCK_YARD = 20110011
const BROKEN_STATION = 20110021

class BuildingModel {
  private builds = new Map<number, BuildData>()
  private buildQueues = new Map<number, BuildQueueData>()
  private buildTimes = new Map<number, BuildTimes>()

  init() {
    this.builds.clear()
    this.buildQueues.clear()
    this.buildTimes.clear()
  }

  resetBuildData(list: readonly BuildData[]) {
    this.builds = new Map(list.map(build => [build.buildId, build]))
  }

  resetBuildQueue(list: readonly BuildQueueData[]) {
    this.buildQueues = new Map(list.map(queue => [queue.buildId, queue]))
  }

  resetBuildTimes(list: readonly BuildTimes[]) {
    this.buildTimes = new Map(list.map(times => [times.buildNo, times]))
  }

  getBuildingConf(buildNo: number) {
    return ConfigManager.getConfigByKey('Building', buildNo)
  }

  /** The first building of a kind. */
  getBuildDataByCfgBuilding(kind: number) {
    const isOfKind = (build: BuildData) => build.buildId > 0 && this.getBuildingConf(build.buildNo)?.building === kind
    return [...this.builds.values()].find(isOfKind) ?? null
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
    return !this.hasBuildOnRow(BROKEN_TRUCK_YARD)
  }

  isTrainRepaired() {
    return !this.hasBuildOnRow(BROKEN_STATION)
  }

  private hasBuildOnRow(buildNo: number) {
    return [...this.builds.values()].some(build => build.buildNo === buildNo)
  }
}

export const buildData = new BuildingModel()
