/** The building store as a window of its own. Players reach the store through the layout editor. */
import { FREE_SLOTS } from '../../../rules/production.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { BUILD_ICON_PATH, BuildType } from '../../map/build/buildDefine.ts'
import { UI_WarehouseItem } from '../../ui/Buildmake/UI_WarehouseItem.ts'
import { UI_WarehouseWin } from '../../ui/Buildmake/UI_WarehouseWin.ts'
import { ITEM_ICON_PATH, UNLOCK_SLOT_ITEM_ID } from '../main/mainDefine.ts'
import { buildmakeData } from './buildmakeData.ts'
import { Pager } from './Pager.ts'
import { previewStored } from './placing.ts'

/**
 * Shows one shelf of the store at a time, as chosen by the tab. `fillList` rebuilds `entries` from
 * `buildmakeData` and hands their number to the pager, which sets the length of the list; the list
 * then asks `renderItem` for cells, and these read `entries` by index. The same refill runs on
 * showing, on a change of tab and on `StoreBuildsUpdate`, so the window keeps no other copy of the
 * store.
 */
export class WarehouseWin extends BaseWindow<WinType.WarehouseWin, UI_WarehouseWin> {
  /** The stored ids of each cell. */
  private entries: number[][] = []
  /**
   * Set in `doInit`, so `fillList` must not run earlier. The pager takes over the list's
   * `onScroll` and the button's `onTap`.
   */
  private pager!: Pager

  protected override doInitRes() {
    this.initRes(UI_WarehouseWin.URL)
  }

  protected override doInit() {
    const view = UI_WarehouseWin.create()
    this.contentPane = view
    this.addBlackBg()
    this.pager = new Pager(view.m_list, view.m_next)
    view.m_btnClose.onTap = () => this.hide()
    view.m_tab_content.onChange = () => this.fillList()
    view.m_list.renderItem = (index, cell) => {
      // The first id stands for the whole group, and the length of the group is the count shown.
      cell.init(this.entries[index][0], this.entries[index].length)
    }
  }

  protected override doShown() {
    EventManager.regEvent(EventType.StoreBuildsUpdate, this.fillList, this)
    // A window that comes back keeps its tab; otherwise it opens on the first one.
    if (!this.comesBack) this.contentPane.m_tab_content.selectedIndex = 0
    this.fillList()
  }

  private fillList() {
    const view = this.contentPane
    const shelf = view.m_tab_content.selectedPage
    const kinds = [...buildmakeData.getStoredKinds(shelf).values()]
    // Flattening the groups would put buildings of one kind side by side; filtering all ids keeps
    // the store's order. With 3 and 9 of one kind and 5 of another, the groups are [3, 9] and [5],
    // but the single cells are 3, 5, 9.
    const singles = buildmakeData.getBuildStoreIDs().filter(id => kinds.some(ids => ids.includes(id)))
    this.entries = shelf === 'others' ? singles.map(id => [id]) : kinds
    // This counts cells, not buildings: two stored decorations of one kind add 1.
    view.m_num.text = String(this.entries.length)
    view.m_empty.visible = this.entries.length === 0
    // Must follow the assignment of `entries`, which `renderItem` indexes. It also scrolls back to
    // the top, even after a mere update of the store.
    this.pager.fill(this.entries.length)
  }
}

/** A stored building, or all stored decorations or wonders of one kind. */
export class WarehouseItem extends BaseComp(UI_WarehouseItem) {
  /**
   * `count` reaches only the number fields for decorations and wonders; an ordinary building has a
   * cell to itself.
   */
  init(buildId: number, count: number) {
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
    this.m_put.onTap = () => previewStored(buildId, () => UIManager.closeWin(WinType.WarehouseWin))
  }
}
