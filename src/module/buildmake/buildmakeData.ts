/**
 * The catalogue and the building store: how many of a kind the player has and may have, and which kinds are news. `buildData`
 * has the buildings on the map, `BuildingData` what the window of one of them shows.
 */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { BuildType, countLimit, openingLevel } from '../../../rules/building.ts'
import type { RowOf, Tables } from '../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { DecorationData } from '../decoration/DecorationData.ts'
import { mainData } from '../main/mainData.ts'

type BuildStoreData = Proto.Building.BuildStoreData

const CHANNEL = RedPointType.BuildMake
const TABS = [BuildType.Resident, BuildType.Material, BuildType.Productive, BuildType.Decorative, BuildType.Wonder]

/** Items with these two are building plans. */
const PLAN = { type: 2, subtype: 11 }

export type StoreShelf = 'decorations' | 'wonders' | 'others'

const SHELVES: Record<number, StoreShelf | undefined> = {
  [BuildType.Decorative]: 'decorations',
  [BuildType.Wonder]: 'wonders',
}

class BuildmakeModel {
  init() {
    buildData.stored.clear()
    EventManager.regEvent(EventType.UpdateLevel, this.updateRedPoint, this)
    EventManager.regEvent(EventType.MainHouseUpdate, this.updateRedPoint, this)
  }

  resetBuildStoreData(list: readonly BuildStoreData[]) {
    buildData.stored.clear()
    this.updateBuildStoreData(list)
  }

  updateBuildStoreData(list: readonly BuildStoreData[]) {
    for (const record of list) buildData.stored.set(record.buildId, record)
  }

  removeBuildStoreData(buildId: number) {
    buildData.stored.delete(buildId)
  }

  getBuildStoreIDs() {
    return [...buildData.stored.keys()]
  }

  getBuildStoreData(buildId: number) {
    return buildData.stored.get(buildId)
  }

  isBuildInStore(buildId: number) {
    return buildData.stored.has(buildId)
  }

  getStoredRow(buildId: number) {
    return buildData.getBuildingConf(this.getBuildStoreData(buildId)?.buildNo ?? 0)
  }

  /** The ids of the stored buildings by kind, in the store's order. */
  getStoredKinds(shelf: StoreShelf) {
    const kinds = new Map<number, number[]>()
    for (const id of this.getBuildStoreIDs()) {
      const kind = buildData.getBuildingDescConf(this.getStoredRow(id)?.building ?? -1)
      if (kind && (SHELVES[kind.type] ?? 'others') === shelf) kinds.set(kind.id, [...(kinds.get(kind.id) ?? []), id])
    }
    return kinds
  }

  getBuildmakeTypeByIndex(index: number): BuildType[] {
    return index in TABS ? [TABS[index]] : []
  }

  getBuildmakeIndexByType(type: BuildType) {
    return TABS.indexOf(type)
  }

  /** The kinds of a tab as the catalogue lists them: those that can be built, the locked, the complete, the rest. */
  getKindsOfTab(tab: number) {
    return this.getBuildmakeTypeByIndex(tab)
      .flatMap(type => buildData.getBuildIDsByType(type))
      .map(kind => ({ kind, group: this.groupOf(kind), priority: buildData.getBuildingDescConf(kind)?.priority ?? 0 }))
      .sort((a, b) => a.group - b.group || a.priority - b.priority || a.kind - b.kind)
      .map(({ kind }) => kind)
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

  /** The entries of that row's price that the player cannot pay. `plan` is the item's row if it is a building plan. */
  getMissingCosts(buildNo: number) {
    return (this.getCostOf(buildNo)?.cost ?? [])
      .filter(({ id, num }) => mainData.getMyItemCount(id) < num)
      .map(({ id, num }) => {
        const item = ConfigManager.getConfigByKey('Item', id)
        return { id, num, plan: item?.type === PLAN.type && item.subtype === PLAN.subtype ? item : undefined }
      })
  }

  /** On the map and in the store. */
  haveBuildNum(kind: number) {
    const stored = this.getBuildStoreIDs().filter(id => this.getStoredRow(id)?.building === kind)
    return buildData.getBuildIDsByBuildingNo(kind).length + stored.length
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

  initRedPoint() {
    for (const [tab, type] of TABS.entries()) {
      RedPointManager.setGroup(CHANNEL, tab, buildData.getBuildIDsByType(type))
    }
    const followers = this.getFollowers()
    // On a device without a record, what stands in the village has been seen elsewhere.
    const isUnseen = (kind: number) => this.waits(kind) || (this.haveBuildNum(kind) === 0 && !followers.includes(kind))
    const isNews = (kind: number) => this.checkRedPoint(kind) && (rememberedOf(kind)?.rp ?? isUnseen(kind))
    RedPointManager.update(CHANNEL, new Map(shownKinds().map(kind => [kind, isNews(kind)])))
  }

  /** The player has seen this tab. A blueprint that waits in the bag keeps its red point. */
  cleanRedPoint(tab: number) {
    const kinds = RedPointManager.getGroup(CHANNEL, tab)?.map(Number) ?? []
    const seen = kinds.filter(kind => !this.isInLock(kind) && !this.waits(kind))
    if (seen.length === 0) return
    const data = String(buildData.getBuildMainHouseLv())
    const entries = new Map(seen.map(kind => [kind, { rp: false, data }]))
    if (LocalData.setRedPoint(CHANNEL, entries)) LocalData.saveUser()
    RedPointManager.update(CHANNEL, entries)
  }

  /** A kind that has been seen is news again when more of it are allowed than then. */
  updateRedPoint() {
    const renewed = shownKinds().flatMap(kind => {
      const entry = rememberedOf(kind)
      const hasGrown = entry && !entry.rp && this.getBuildingMax(kind) > this.getBuildingMax(kind, Number(entry.data))
      return hasGrown && this.checkRedPoint(kind) ? [entry] : []
    })
    for (const entry of renewed) entry.rp = true
    if (renewed.length > 0) LocalData.saveUser()
    this.initRedPoint()
  }

  /** Whether a blueprint of it lies in the bag. */
  private waits(kind: number) {
    return DecorationData.isDecoration(kind) && DecorationData.checkDecorationRedTips(kind) && this.checkRedPoint(kind)
  }

  /** Seventy decorations open at once: the first of them leads to their tab, and is mark enough. */
  private getFollowers() {
    const kinds = this.getKindsOfTab(TABS.indexOf(BuildType.Decorative))
    const levels = kinds.map(kind => openingLevel(this.getFirstRow(kind)!))
    return kinds.filter((_, index) => levels.indexOf(levels[index]) < index)
  }

  private groupOf(kind: number) {
    if (!this.getFirstRow(kind)?.build_limit?.length) return 3
    if (this.isInLock(kind)) return 1
    return this.getBuildingMax(kind) > this.haveBuildNum(kind) ? 0 : 2
  }
}

const rememberedOf = (kind: number) => LocalData.getRedPoint(CHANNEL).find(({ id }) => Number(id) === kind)

const shownKinds = () =>
  Object.values(buildData.getBuildingDescConf() ?? {}).flatMap(kind => (kind.is_show ? [kind.id] : []))

export const buildmakeData = new BuildmakeModel()
