/** What the main house grants at its levels. */
import type { MainHouseRow, Tables } from '../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { buildData } from '../../map/build/buildData.ts'

/**
 * Serves rows of the MainHouse table by building number, or the whole table when no number is
 * given. For the present level it takes the number from the house on the map, and returns the
 * empty result if there is no house.
 */
class MainHouseLevels {
  init() {}

  getMainHouseCfg(): Tables['MainHouse'] | null
  getMainHouseCfg(buildNo: number): MainHouseRow | null | undefined
  getMainHouseCfg(buildNo?: number) {
    if (buildNo === undefined) return ConfigManager.getConfig('MainHouse')
    return ConfigManager.getConfigByKey('MainHouse', buildNo)
  }

  getCurLvMainHouseCfg() {
    const house = buildData.getBuildMainHouseData()
    return house && this.getMainHouseCfg(house.buildNo)
  }
}

export const MainBuildingData = new MainHouseLevels()
