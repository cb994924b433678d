/** The building store at the foot of the layout editor: a tap opens a kind, and a tap on a building takes it in hand. */
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import { UI_WarehouseLayoutItem } from '../../ui/Layout/UI_WarehouseLayoutItem.ts'
import { UI_WarehouseLayoutList } from '../../ui/Layout/UI_WarehouseLayoutList.ts'
import { buildmakeData, type StoreShelf } from '../buildmake/buildmakeData.ts'
import { previewStored } from '../buildmake/placing.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The kind that has just been placed. */
    [EventType.TakeOutNextStoreBuild]: number
  }
}

const CELL_WIDTH = { big: 144, small: 113 }

interface StoreCell {
  /** The kind. */
  buildingNo: number
  buildIDs: number[]
  isRoot: boolean
}

export class WarehouseLayoutList extends BaseComp(UI_WarehouseLayoutList) {
  private cells: StoreCell[] = []
  /** A kind, or 0. */
  private opened = 0

  protected override doInit() {
    this.m_tab_content.onChange = () => this.fill(0)
    this.m_list.renderItem = (index, item) => {
      item.init(this.cells[index], this.cells[index].buildingNo === this.opened)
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

/** The cells: a heading for each kind, and after the opened one its buildings. */
function storeRow(shelf: StoreShelf, opened: number): StoreCell[] {
  const kinds = [...buildmakeData.getStoredKinds(shelf)].sort(([a], [b]) => a - b)
  return kinds.flatMap(([buildingNo, ids]) => {
    // Decorations of a kind are all alike; other buildings differ in level and slots.
    const groups = shelf === 'decorations' ? [ids] : ids.map(id => [id])
    const details = buildingNo === opened ? groups.map(buildIDs => ({ buildingNo, buildIDs, isRoot: false })) : []
    return [{ buildingNo, buildIDs: ids, isRoot: true }, ...details]
  })
}

/** A kind with its finest picture, or a stored building with its level. */
export class WarehouseLayoutItem extends BaseComp(UI_WarehouseLayoutItem) {
  init({ buildingNo, buildIDs, isRoot }: StoreCell, isOpened: boolean) {
    const page = isRoot ? 'big' : 'small'
    this.m_show_group.selectedPage = page
    this.width = CELL_WIDTH[page]
    this.m_isSelect.selectedPage = isOpened ? 'true' : 'false'
    this.m_num.text = this.m_num2.text = String(buildIDs.length)
    const row = isRoot ? highestRow(buildingNo) : buildmakeData.getStoredRow(buildIDs[0])
    if (!row) return
    ;(isRoot ? this.m_icon : this.m_icon2).url = BUILD_ICON_PATH + row.icon
    this.m_name.text = row.name
    this.m_lv.text = CommonText.Tips.level.format(CommonText.ChineseNumeral[row.level] ?? row.level)
  }
}

function highestRow(kind: number) {
  let row = buildmakeData.getFirstRow(kind)
  for (let next = row; next; next = buildData.getBuildingConf(next.next_level)) row = next
  return row
}
