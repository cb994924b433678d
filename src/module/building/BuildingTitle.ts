/** The name of a building, character by character, and its level. */
import { BaseComp } from '../../core/BaseComp.ts'
import { UI_BuildingTitle } from '../../ui/Building/UI_BuildingTitle.ts'
import type { UI_BuildingTitleItem } from '../../ui/Building/UI_BuildingTitleItem.ts'

/** By the length of the name. */
const GAPS = [0, 0, 30, 10]
const TIGHT = -12

export class BuildingTitle extends BaseComp(UI_BuildingTitle) {
  setData(name: string, level: number) {
    const letters = [...name]
    this.m_listTitle.renderItem = (index, cell: UI_BuildingTitleItem) => {
      cell.m_txtContent.text = letters[index]
    }
    this.m_listTitle.columnGap = GAPS[letters.length] ?? TIGHT
    this.m_listTitle.numItems = letters.length
    this.m_txtLv.text = String(level)
    this.m_gpLv.visible = level !== 0
  }
}
