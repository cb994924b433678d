/** The player's land as the server last sent it, and the way into its tables. An area without a record is locked. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import type { RowOf, Tables } from '../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { AreaStatus } from './areaDefine.ts'

type AreaData = Proto.Game.AreaData

class AreaModel {
  readonly getInitAreaConf = rowOrTable('InitArea')
  /** Row n is the price for a player who holds n records. */
  readonly getAreaCostConf = rowOrTable('AreaCost')
  readonly getInitMapObjectsConf = rowOrTable('InitMapObjects')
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
    return Object.keys(this.getInitAreaConf() ?? {}).map(Number)
  }
}

function rowOrTable<Name extends keyof Tables>(name: Name) {
  function lookUp(): Tables[Name] | null
  function lookUp(id: number): RowOf<Name> | null | undefined
  function lookUp(id?: number): unknown {
    return id === undefined || id === null ? ConfigManager.getConfig(name) : ConfigManager.getConfigByKey(name, id)
  }
  return lookUp
}

export const areaData = new AreaModel()
