/** The land of one village as the server last sent it. An area without a record is locked. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { AreaStatus } from '../../../rules/area.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'

type AreaData = Proto.Game.AreaData

export class AreaRecords {
  private readonly areas = new Map<number, AreaData>()

  init() {
    this.areas.clear()
  }

  resetAreaDataList(list: readonly AreaData[]) {
    this.areas.clear()
    this.updateAreaDataList(list)
  }

  updateAreaDataList(list: readonly AreaData[]) {
    for (const area of list) this.areas.set(area.areaId, area)
  }

  /** Those that are free or being reclaimed. */
  getAreaDataIDs() {
    return [...this.areas.keys()]
  }

  getAreaDataByID(areaId: number) {
    return this.areas.get(areaId)
  }

  areaCanUse(areaId: number) {
    return this.areas.get(areaId)?.status === AreaStatus.finish
  }

  getFreeAreaIdList() {
    return this.allIds().filter(id => this.areaCanUse(id))
  }

  /** Also those that are being reclaimed. */
  getLockAreaIdList() {
    return this.allIds().filter(id => !this.areaCanUse(id))
  }

  private allIds() {
    return Object.keys(ConfigManager.getConfig('InitArea') ?? {}).map(Number)
  }
}
