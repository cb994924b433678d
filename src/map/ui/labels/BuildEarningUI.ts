/** The bubble over a fruit tree while coins wait on the trees. */

import { EventType, WinType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { openOrExcuse } from '../../../module/common/openOrExcuse.ts'
import { fruitTreeCtrl } from '../../../module/fruittree/fruitTreeCtrl.ts'
import { fruitTreeData } from '../../../module/fruittree/fruitTreeData.ts'
import { BaseUI } from '../BaseUI.ts'
import { rowOfBuilding } from '../rowOfBuilding.ts'
import { showPicture } from '../showPicture.ts'

/**
 * Chooses between two pictures by comparing the waiting reward with a limit that depends on how
 * many fruit trees there are. The choice is made at the start and again after a reward change or a
 * finished upgrade.
 */
const FRUIT_PATH = 'texture/fruit/'
const FILLING = 1
const FULL = 2

export class BuildEarningUI extends BaseUI<number> {
  protected override _onLoad() {
    this.uiNode.on('click', () => openOrExcuse(WinType.FruitTreeWin, { buildID: this.params }))
    EventManager.regEvent(EventType.FruitTreeRewardChange, this.showFruit, this)
    EventManager.regEvent(EventType.BuildUpgradeFinish, this.showFruit, this)
  }

  protected override _start() {
    this.showFruit()
  }

  private showFruit() {
    const trees = fruitTreeData.getFruitTreeBuildIDs().length
    // The number of trees picks the row. Without trees, a row or a limit above zero it falls back
    // to Infinity, which keeps the bubble at filling. With a limit of 50, a reward of 49 shows
    // filling and 50 shows full.
    const most = (trees > 0 && fruitTreeData.getGoldTreeConf(trees)?.automax) || Infinity
    const type = fruitTreeCtrl.getTotalRewardNum() >= most ? FULL : FILLING
    const icon = rowOfBuilding(this.params)?.bubble_icon.find(entry => entry.type === type)?.icon
    showPicture(this.child('icon'), icon && FRUIT_PATH + icon)
  }
}
