/** What the window of a building looks up. Its products are here, its next level in `upgrade/`. */
import { ConfigManager } from '../../core/ConfigManager.ts'
import { SMALL_ITEM_ICON_PATH } from '../main/mainDefine.ts'
import { BuildingType } from './BuildingDefine.ts'
import { UpgradeLookups } from './upgrade/UpgradeLookups.ts'

class BuildingWindowModel extends UpgradeLookups {
  /** For the guide: the building that the window showed last, and the tab that it shows now. */
  showingBuildingUID = -1
  buildingUIType = BuildingType.none

  init() {}

  getProduceConf(productNo: number) {
    return ConfigManager.getConfigByKey('Product', productNo)
  }

  getProductIcon(productNo: number) {
    const product = this.getProduceConf(productNo)
    return product ? SMALL_ITEM_ICON_PATH + product.icon : undefined
  }
}

export const BuildingData = new BuildingWindowModel()
