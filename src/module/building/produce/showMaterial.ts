/** Draws one thing that a job takes. Of coins that suffice it names the price alone. */
import type { Need } from '../../../../rules/items.ts'
import type { UI_BuildingMaterialItem } from '../../../ui/Building/UI_BuildingMaterialItem.ts'
import { mainData } from '../../main/mainData.ts'
import { GOLD_ITEM_ID } from '../../main/mainDefine.ts'

export function showMaterial(cell: UI_BuildingMaterialItem, { id, num }: Need) {
  const held = mainData.getMyItemCount(id)
  cell.m_itemImg.url = mainData.getItemIcon(id) ?? ''
  cell.m_itemName.text = mainData.getItemConf(id)?.name ?? ''
  cell.m_lackNums.text = `${held}/${num}`
  cell.m_itemNums.text = id === GOLD_ITEM_ID ? num : `${held}/${num}`
  cell.m_numController.selectedPage = held < num ? 'short' : 'enough'
}
