/** The building store at the foot of the layout editor: a tap opens a kind, and a tap on a building takes it in hand. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UI_WarehouseLayoutList } from '../../ui/Layout/UI_WarehouseLayoutList.ts'
import { previewStored } from '../buildmake/previewStored.ts'
import { type StoreCell, storeRow } from './storeRow.ts'
import type { WarehouseLayoutItem } from './WarehouseLayoutItem.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The kind that has just been placed. */
    [EventType.TakeOutNextStoreBuild]: number
  }
}

export class WarehouseLayoutList extends BaseComp(UI_WarehouseLayoutList) {
  private cells: StoreCell[] = []
  /** A kind, or 0. */
  private opened = 0

  protected override doInit() {
    this.m_tab_content.onChange = () => this.fill(0)
    this.m_list.renderItem = (index, item) => {
      ;(item as WarehouseLayoutItem).init(this.cells[index], this.cells[index].buildingNo === this.opened)
    }
    this.m_list.onItemTap = (_item, index) => this.choose(index)
  }

  protected override doShown() {
    this.m_tab_content.selectedIndex = 0
    this.fill(0)
    EventManager.regEvent(EventType.StoreBuildsUpdate, () => this.fill(this.opened), this)
    EventManager.regEvent(EventType.TakeOutNextStoreBuild, this.takeNext, this)
  }

  private fill(opened: number) {
    this.opened = opened
    this.cells = storeRow(this.m_tab_content.selectedPage, opened)
    this.m_list.numItems = this.cells.length
    this.m_empty_tips.visible = this.cells.length === 0
  }

  private choose(index: number) {
    const { isRoot, buildingNo, buildIDs } = this.cells[index]
    if (!isRoot) return previewStored(buildIDs[0])
    this.fill(buildingNo)
    const heading = this.cells.findIndex(cell => cell.buildingNo === buildingNo)
    if (!this.m_list.isInView(heading) || !this.m_list.isInView(heading + 2)) this.m_list.scrollToItem(heading, true)
  }

  private takeNext() {
    const next = this.cells.find(cell => !cell.isRoot)
    if (next) previewStored(next.buildIDs[0])
  }
}
