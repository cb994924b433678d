/** A building with its name, in the window of the main house's new level. */
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_MainBuildingLvItem } from '../../ui/MainBuilding/UI_MainBuildingLvItem.ts'
import type { MainUnlock } from './MainBuildingDefine.ts'
import { showUnlock } from './showUnlock.ts'

export class MainBuildingLvItem extends BaseComp(UI_MainBuildingLvItem) {
  setData(entry?: MainUnlock | null) {
    if (entry) showUnlock(this, entry)
  }
}
