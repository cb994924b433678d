/** A rare building or wonder in the row below the stage. */
import type { OrnamentRow } from '../../../tables/generated/Tables.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { buildData } from '../../map/build/buildData.ts'
import { UI_DecorationItem } from '../../ui/Decoration/UI_DecorationItem.ts'
import { DECORATION_PATH } from './DecorationData.ts'

/**
 * Draws one cell and keeps no state of its own. OrnamentStage calls setData and then showLight
 * whenever it renders a cell, so a cell that changes its row gets the matching highlight too.
 */
export class DecorationItem extends BaseComp(UI_DecorationItem) {
  setData(row: OrnamentRow) {
    this.m_txtName.text = buildData.getBuildingConf(row.building)?.name ?? ''
    this.m_loaderTouch.url = DECORATION_PATH + row.icon
  }

  showLight(on = true) {
    this.m_ctrlSelect.selectedPage = on ? 'show' : 'hide'
  }
}
