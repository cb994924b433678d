/** One thing that the main house's next level brings, on the upgrade page. */
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_BuildingUpMainItem } from '../../ui/Building/UI_BuildingUpMainItem.ts'
import type { MainUnlock } from '../mainBuilding/MainBuildingDefine.ts'
import { showUnlock } from '../mainBuilding/MainBuildingLvItem.ts'

export class BuildingUpMainItem extends BaseComp(UI_BuildingUpMainItem) {
  setData(entry: MainUnlock) {
    showUnlock(this, entry)
  }
}
