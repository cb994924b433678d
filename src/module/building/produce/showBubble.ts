/** Fills the bubble that tells what a product gives and needs, and stands it on the shelf. */

import { jobOutput } from '../../../../rules/production.ts'
import type { ProductRow } from '../../../../tables/generated/Tables.ts'
import { TextManager } from '../../../core/TextManager.ts'
import { arrangeNow } from '../../../gui/index.ts'
import { rowOfBuilding } from '../../../map/ui/rowOfBuilding.ts'
import { mainData } from '../../main/mainData.ts'
import { GOLD_ITEM_ID } from '../../main/mainDefine.ts'
import type { BuildingProduceComp } from '../BuildingProduceComp.ts'
import { showMaterial } from './showMaterial.ts'

/** Of the bubble, which its tail keeps clear of. */
const CORNER = 28

/**
 * Without a row for the building, the bubble stays as it was. Gold has its own field, so it is
 * taken out of the material list, and a product that costs only gold hides that list.
 */
export function showBubble(panel: BuildingProduceComp, product: ProductRow, fingerX: number) {
  const row = rowOfBuilding(panel.buildId)
  if (!row) return
  const [{ itemNo, itemNum }] = jobOutput(product, row)
  const materials = product.cost.filter(({ id }) => id !== GOLD_ITEM_ID)
  panel.m_pTipsName.text = `${product.name}*${itemNum}`
  panel.m_pTipsNums.text = String(mainData.getMyItemCount(itemNo))
  panel.m_mtime.text = TextManager.getTimeStr(product.time)
  panel.m_moneyIcon.url = mainData.getItemIcon(GOLD_ITEM_ID) ?? ''
  panel.m_moneyNums.text = String(product.cost.find(({ id }) => id === GOLD_ITEM_ID)?.num ?? 0)
  panel.m_humansNums.text = String(product.human)
  // Needing exactly as many workers as are free still counts as enough.
  panel.m_humancost.selectedPage = product.human > mainData.getCanUseHuman() ? 'short' : 'enough'
  panel.m_material_list.renderItem = (index, cell) => showMaterial(cell, materials[index])
  panel.m_material_list.numItems = materials.length
  panel.m_material_list.visible = materials.length > 0
  panel.m_material.selectedPage = 'shown'
  // Comes after the texts and the list are filled, because the position depends on the bubble's
  // size.
  place(panel, fingerX)
}

function place({ m_produce_list: shelf, m_bubble: bubble, m_arrowImg: tail }: BuildingProduceComp, fingerX: number) {
  arrangeNow()
  // Read after `arrangeNow`, so the height fits the new content; the bubble ends 4 above the
  // shelf.
  bubble.y = shelf.y - bubble.height - 4
  const left = fingerX - bubble.rectIn().x - tail.width / 2
  // Keeps the tail off both corners. With a bubble 300 wide and a tail of 20, x stays between 28
  // and 252, so a finger near the left edge that gives 5 puts it at 28.
  tail.x = Math.min(Math.max(left, CORNER), bubble.width - tail.width - CORNER)
}
