/** A stored building in the store's window, or all stored decorations or wonders of one kind. */
import { BaseComp } from '../../core/BaseComp.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { BUILD_ICON_PATH, BuildType } from '../../map/build/buildDefine.ts'
import { UI_WarehouseItem } from '../../ui/Buildmake/UI_WarehouseItem.ts'
import { ITEM_ICON_PATH, UNLOCK_SLOT_ITEM_ID } from '../main/mainDefine.ts'
import { buildmakeData } from './buildmakeData.ts'
import { previewStored } from './previewStored.ts'

/**
 * Fills one cell from a building's record in the store, found by id, and from the row of
 * `Building` that the record leads to. The record's queue limit less these two slots is the number
 * of extra ones: a limit of 3 gives page index 1 and the text x1, a limit of 2 gives index 0.
 */
const FREE_SLOTS = 2

export class WarehouseItem extends BaseComp(UI_WarehouseItem) {
  init(buildId: number, count: number) {
    // The row is found through the stored record, or as row 0 when there is none, so the `!` below
    // relies on the table having no row 0.
    const row = buildmakeData.getStoredRow(buildId)
    if (!row) return
    const extraSlots = buildmakeData.getBuildStoreData(buildId)!.queueLimit - FREE_SLOTS
    const isWonder = row.type === BuildType.Wonder
    this.m_build_type.selectedPage = isWonder ? 'wonder' : row.type === BuildType.Decorative ? 'decorative' : 'ordinary'
    this.m_is_use.selectedIndex = Number(extraSlots > 0)
    this.m_build.url = BUILD_ICON_PATH + row.icon
    this.m_item.url = ITEM_ICON_PATH + ConfigManager.getConfigByKey('Item', UNLOCK_SLOT_ITEM_ID)?.icon
    this.m_name.text = this.m_decorative_name.text = this.m_wonder_name.text = row.name
    this.m_decorative_num.text = this.m_wonder_num.text = String(count)
    this.m_num.text = `x${extraSlots}`
    this.m_describe.text = isWonder ? row.profit_desc : row.desc
    // For a group this is the id of its first building, so one tap concerns one building, not the
    // whole group.
    this.m_put.onTap = () => previewStored(buildId, () => UIManager.closeWin(WinType.WarehouseWin))
  }
}
