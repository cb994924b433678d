/** The player's fruit trees, and the way into their table. */
import { setting } from '../../core/ConfigManager.ts'
import type { WinType } from '../../core/Define.ts'
import { rowOrTable } from '../../core/rowOrTable.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_FRUITTREE_YOUNG, BUILD_NO_FRUITTREE_YOUNG1, BuildType } from '../../map/build/buildDefine.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.FruitTreeWin]: { buildID: number }
  }
}

export const fruitTreeData = {
  /** By the number of grown trees. */
  getGoldTreeConf: rowOrTable('GoldTree', 0),

  /** The diamonds for collecting twice as much. */
  get doubleCostNum() {
    return setting('fruitTreeDoublingPrice')
  },

  /** The grown ones. */
  getFruitTreeBuildIDs: () => buildData.getHasBuildIDsByType(BuildType.FruitTree),

  isYoungFruitTree(buildNo: number) {
    const kind = buildData.getBuildingConf(buildNo)?.building
    return kind === BUILD_NO_FRUITTREE_YOUNG || kind === BUILD_NO_FRUITTREE_YOUNG1
  },
}
