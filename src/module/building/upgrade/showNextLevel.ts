/** Fills the upper part of the upgrade page: the building now and next, and what the next level brings. */

import { BuildType } from '../../../../rules/building.ts'
import type { BuildingRow } from '../../../../tables/generated/Tables.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { Utils } from '../../../core/Utils.ts'
import { BUILD_ICON_PATH, BUILD_NO_MAINHOUSE } from '../../../map/build/buildDefine.ts'
import type { UI_BuildingUpComp } from '../../../ui/Building/UI_BuildingUpComp.ts'
import type { CommonItemDesc } from '../../common/CommonItemDesc.ts'
import type { ItemGrid } from '../../common/ItemGrid.ts'
import { BuildingData } from '../BuildingData.ts'
import type { BuildingUpMainItem } from '../BuildingUpMainItem.ts'

const UNLOCKS_IN_VIEW = 3

export function showNextLevel(view: UI_BuildingUpComp, row: BuildingRow, next: BuildingRow) {
  const isMain = row.building === BUILD_NO_MAINHOUSE
  const produces = row.type === BuildType.Productive || row.type === BuildType.Material
  view.m_ctrlNext.selectedPage = isMain || produces ? 'info1' : 'info2'
  view.m_ctrlMain.selectedPage = isMain ? 'main' : 'other'
  view.m_ctrlUnlock.selectedPage = produces ? 'produce' : 'other'
  view.m_loaderIcon1.url = view.m_loaderIcon2.url = BUILD_ICON_PATH + row.icon
  view.m_loaderIconUp1.url = view.m_loaderIconUp2.url = BUILD_ICON_PATH + next.icon
  view.m_txtNextLv1.text = view.m_txtNextLv2.text = next.level
  // A row's text tells of the step that starts there; that of `next` would be one level ahead.
  view.m_txtDesc1.text = view.m_txtDesc2.text = row.profit_desc
  view.m_moreUnlocks.visible = false
  if (isMain) showUnlocks(view, row.id)
  if (produces) showProduct(view, row.product[next.level - 1])
}

function showUnlocks(view: UI_BuildingUpComp, buildNo: number) {
  const entries = BuildingData.getMainHouseUpUnlock(buildNo)
  view.m_moreUnlocks.visible = entries.length > UNLOCKS_IN_VIEW
  view.m_moreUnlocks.text = CommonText.Building.moreUnlocks.format(entries.length)
  for (const list of [view.m_listUnlock1, view.m_listUnlock2]) {
    list.renderItem = (index, item) => (item as BuildingUpMainItem).setData(entries[index])
    list.numItems = entries.length
  }
}

function showProduct(view: UI_BuildingUpComp, productNo: number | undefined) {
  const itemNo = productNo && BuildingData.getProduceConf(productNo)?.products[0].id
  view.m_produce.visible = Boolean(itemNo)
  if (!itemNo) return
  for (const cell of [view.m_itemGrid1, view.m_itemGrid2] as ItemGrid[]) {
    cell.setItemByItemNo(itemNo)
    cell.itemName = ''
    Utils.showItemInfo(cell, view.m_desc as CommonItemDesc, itemNo)
  }
}
