/** The building store as a window of its own. Players reach the store through the layout editor. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_WarehouseWin } from '../../ui/Buildmake/UI_WarehouseWin.ts'
import { buildmakeData } from './buildmakeData.ts'
import { Pager } from './Pager.ts'
import { storedKinds } from './storedKinds.ts'
import type { WarehouseItem } from './WarehouseItem.ts'

export class WarehouseWin extends BaseWindow<WinType.WarehouseWin, UI_WarehouseWin> {
  /** The stored ids of each cell. */
  private entries: number[][] = []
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
      ;(cell as WarehouseItem).init(this.entries[index][0], this.entries[index].length)
    }
  }

  protected override doShown() {
    EventManager.regEvent(EventType.StoreBuildsUpdate, this.fillList, this)
    this.contentPane.m_tab_content.selectedIndex = 0
    this.fillList()
  }

  private fillList() {
    const view = this.contentPane
    const shelf = view.m_tab_content.selectedPage
    const kinds = [...storedKinds(shelf).values()]
    const singles = buildmakeData.getBuildStoreIDs().filter(id => kinds.some(ids => ids.includes(id)))
    this.entries = shelf === 'others' ? singles.map(id => [id]) : kinds
    view.m_num.text = String(this.entries.length)
    view.m_empty.visible = this.entries.length === 0
    this.pager.fill(this.entries.length)
  }
}
