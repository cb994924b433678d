/** Fills the box above the shelf: what one job of a product brings, with the card's share, and what it takes. */

import { jobOutput, jobSeconds } from '../../../../rules/production.ts'
import type { BuildingRow, ProductRow } from '../../../../tables/generated/Tables.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { getTimeStr } from '../../../core/text/durations.ts'
import { rowOfBuilding } from '../../../map/ui/rowOfBuilding.ts'
import type { BuildingProduceComp } from '../BuildingProduceComp.ts'
import { cardBonusIn } from '../card/cardAtWork.ts'
import { ownNewcomerCut } from './ownNewcomerCut.ts'
import { showMaterial } from './showMaterial.ts'

const LIST_WIDTH = 582
/** Fewer things than this don't spread out. */
const LEAST_COLUMNS = 3

/** A building site has no product yet. */
export function showRecipe(panel: BuildingProduceComp, product?: ProductRow) {
  const { m_recipe_list: list, buildId } = panel
  const row = rowOfBuilding(buildId)
  panel.m_recipe.selectedPage = product ? 'product' : 'site'
  if (!product || !row) return
  const seconds = jobSeconds(product, [ownNewcomerCut()])
  const { recipe, workers } = CommonText.Product
  panel.m_recipeName.text = product.name
  panel.m_recipeTerms.text = recipe.format(outputOf(product, row, buildId), getTimeStr(seconds))
  panel.m_recipeWorkers.text = workers.format(product.human)
  panel.m_noMaterials.visible = product.cost.length === 1
  list.renderItem = (index, cell) => {
    cell.width = Math.floor(LIST_WIDTH / Math.max(product.cost.length, LEAST_COLUMNS))
    showMaterial(cell, product.cost[index])
  }
  list.numItems = product.cost.length
}

function outputOf(product: ProductRow, row: BuildingRow, buildId: number) {
  const [{ itemNum: plain }] = jobOutput(product, row)
  const [{ itemNum: helped }] = jobOutput(product, row, cardBonusIn(buildId, product.id))
  return plain + (helped > plain ? CommonText.Product.cardShare.format(helped - plain) : '')
}
