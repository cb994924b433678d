/** A cell of the layout editor's store: a kind with its finest picture, or a stored building with its level. */
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import { UI_WarehouseLayoutItem } from '../../ui/Layout/UI_WarehouseLayoutItem.ts'
import { buildmakeData } from '../buildmake/buildmakeData.ts'
import type { StoreCell } from './storeRow.ts'

const WIDTH = { big: 144, small: 113 }

export class WarehouseLayoutItem extends BaseComp(UI_WarehouseLayoutItem) {
  init({ buildingNo, buildIDs, isRoot }: StoreCell, isOpened: boolean) {
    const page = isRoot ? 'big' : 'small'
    this.m_show_group.selectedPage = page
    this.width = WIDTH[page]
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
