/** What the window of a building looks up. So far that is its products. */
import { ConfigManager } from '../../core/ConfigManager.ts'
import { SMALL_ITEM_ICON_PATH } from '../main/mainDefine.ts'

class BuildingWindowModel {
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
