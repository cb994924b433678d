/** The part of `BuildingData` that knows the next level of a building: its price, its conditions, what is in the way. */

import { CONDITION, upgradeObstacle } from '../../../../rules/building.ts'
import { ConfigManager } from '../../../core/ConfigManager.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { rowOfBuilding } from '../../../map/ui/rowOfBuilding.ts'
import { FULL_PRICE } from '../../main/mainDefine.ts'
import { MainBuildingData } from '../../mainBuilding/MainBuildingData.ts'
import { ownStanding } from '../ctrl/ownStanding.ts'
import { levelUpResult } from './levelUpResult.ts'
import { Level_Up_Error, type LevelUpResult, type UpCondition } from './UpCondition.ts'

export class UpgradeLookups {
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
    const row = rowOfBuilding(buildId)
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
    const row = rowOfBuilding(buildId)
    if (!row) return undefined
    if (buildData.getProductQueueCount(buildId) > 0) return { code: Level_Up_Error.Producing }
    const tables = { BuildingCost: ConfigManager.getConfig('BuildingCost') ?? {} }
    return levelUpResult(upgradeObstacle(tables, row, ownStanding()))
  }

  /** What the step from this row of the main house to the next brings. */
  getMainHouseUpUnlock(buildNo: number) {
    return MainBuildingData.getMainHouseCfg(buildNo)?.unlock ?? []
  }
}
