/** What the main house grants at its level. */
import { ConfigManager } from '../../core/ConfigManager.ts'
import { buildData } from '../../map/build/buildData.ts'

export const MainBuildingData = {
  getCurLvMainHouseCfg() {
    const house = buildData.getBuildMainHouseData()
    return house && ConfigManager.getConfigByKey('MainHouse', house.buildNo)
  },
}
