/**
 * What the window of a building looks up: its products, the price and the conditions of its next level. `buildData` has the
 * buildings themselves, `buildmakeData` the catalogue and the store.
 */
import { CONDITION, timeCut, type UpgradeObstacle, upgradeObstacle } from '../../../rules/building.ts'
import { nextSlotCost } from '../../../rules/production.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { EventType } from '../../core/Define.ts'
import { buildData } from '../../map/build/buildData.ts'
import { LoveData } from '../love/LoveData.ts'
import { FULL_PRICE, GOLD_ITEM_ID, SMALL_ITEM_ICON_PATH } from '../main/mainDefine.ts'
import { MainBuildingData } from '../mainBuilding/MainBuildingData.ts'
import { BuildingType, Level_Up_Error as Code, type LevelUpResult, type UpCondition } from './BuildingDefine.ts'
import { ownStanding } from './ownStanding.ts'

/** What `BuildingData.timeCut` hangs on. */
export const TIME_CUT_CHANGES = [EventType.MainHouseUpdate, EventType.LoveAgree, EventType.LoveDivorce]

class BuildingWindowModel {
  /** For the guide: the building that the window showed last, and the tab that it shows now. */
  showingBuildingUID = -1
  buildingUIType = BuildingType.none

  init() {}

  /** The share of building and production time, in 1/10000, that the player saves as a newcomer or a lover. */
  get timeCut() {
    const tables = {
      MainHouse: ConfigManager.getConfig('MainHouse') ?? {},
      Buff: ConfigManager.getConfig('Buff') ?? {},
      Global: ConfigManager.getConfig('Global')!,
    }
    const mainHouseNo = buildData.getBuildMainHouseData()?.buildNo ?? 0
    return timeCut(tables, { mainHouseNo, hasLover: LoveData.hasLover })
  }

  getProduceConf(productNo: number) {
    return ConfigManager.getConfigByKey('Product', productNo)
  }

  getProductIcon(productNo: number) {
    const product = this.getProduceConf(productNo)
    return product ? SMALL_ITEM_ICON_PATH + product.icon : undefined
  }

  /** Of the next place in a building's queue; nothing when it has them all. */
  getSlotPrice(buildId: number) {
    const row = buildData.rowOfBuilding(buildId)
    return row ? nextSlotCost(row, buildData.getBuildData(buildId)?.queueLimit ?? 0) : undefined
  }

  /** 0 at the top level. */
  getBuildingCostNo(buildNo: number) {
    return (buildData.getBuildingConf(buildNo)?.next_level ?? 0) > 0 ? buildData.getBuildCostID(buildNo) : 0
  }

  getCostCfgByBuildId(buildId: number) {
    const build = buildData.getBuildData(buildId)
    const costNo = build && this.getBuildingCostNo(build.buildNo)
    return (costNo && ConfigManager.getConfigByKey('BuildingCost', costNo)) || null
  }

  getBuildingDiscount(buildId: number) {
    return this.getCostCfgByBuildId(buildId)?.discount ?? FULL_PRICE
  }

  /** Other buildings first, then workers, then the price. The player's own level is not among them. */
  getUpOrRepaireCondition(buildId: number): UpCondition[] {
    const row = buildData.rowOfBuilding(buildId)
    if (!row || row.next_level <= 0) return []
    const buildings = [...row.build_limit]
      .sort((a, b) => a.param1 - b.param1)
      .flatMap(({ type, param1: building, param2 }): UpCondition[] => {
        if (type === CONDITION.level) return [{ building, level: param2 }]
        return type === CONDITION.count ? [{ building, count: param2 }] : []
      })
    const workers = row.human > 0 ? [{ human: row.human }] : []
    const price = this.getCostCfgByBuildId(buildId)?.cost ?? []
    return [...buildings, ...workers, ...price.map(({ id, num }) => ({ itemNo: id, itemCount: num }))]
  }

  checkLevelUp(buildId: number): LevelUpResult | undefined {
    const row = buildData.rowOfBuilding(buildId)
    if (!row) return undefined
    if (buildData.getProductQueueCount(buildId) > 0) return { code: Code.Producing }
    const tables = { BuildingCost: ConfigManager.getConfig('BuildingCost') ?? {} }
    return levelUpResult(upgradeObstacle(tables, row, ownStanding()))
  }

  /** What the step from this row of the main house to the next brings. */
  getMainHouseUpUnlock(buildNo: number) {
    return MainBuildingData.getMainHouseCfg(buildNo)?.unlock ?? []
  }
}

/** Puts what the shared rule finds in the way of a level into the codes that the windows go by. */
function levelUpResult(obstacle: UpgradeObstacle | undefined): LevelUpResult {
  if (!obstacle || obstacle.reason === 'top') return { code: Code.Success }
  switch (obstacle.reason) {
    case 'workers':
      return { code: Code.Human, data: obstacle.missing }
    case 'level':
      return { code: Code.Level, data: obstacle.need }
    case 'money':
      return { code: obstacle.itemNo === GOLD_ITEM_ID ? Code.Gold : Code.Diamond, data: obstacle.itemNo }
    case 'materials':
      return { code: Code.Material, data: obstacle.short.map(({ id, num }) => ({ itemNo: id, itemCount: num })) }
    default:
      return missingBuilding(obstacle)
  }
}

function missingBuilding({ reason, kind, have, need }: Extract<UpgradeObstacle, { kind: number }>): LevelUpResult {
  const which = { name: buildData.getBuildingDescConf(kind)?.name ?? '', building: kind }
  if (reason === 'noBuilding') return { code: Code.BuildingMake, data: which }
  if (reason === 'buildingLevel') return { code: Code.BuildingLv, data: { ...which, curLv: have, needLv: need } }
  return { code: Code.BuildingCount, data: { ...which, curCount: have, needCount: need } }
}

export const BuildingData = new BuildingWindowModel()
