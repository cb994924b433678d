/** The products of a building. A press tells what one needs, or why it is locked; moving off picks it up. */
import type { ProductRow } from '../../../../tables/generated/Tables.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { WinType } from '../../../core/Define.ts'
import { formatNumber } from '../../../core/text/formatNumber.ts'
import { UIManager } from '../../../core/UIManager.ts'
import type { Point } from '../../../engine/index.ts'
import { rowOfBuilding } from '../../../map/ui/rowOfBuilding.ts'
import type { UI_BuildingProduceItem } from '../../../ui/Building/UI_BuildingProduceItem.ts'
import { GuideData } from '../../guide/GuideData.ts'
import { mainData } from '../../main/mainData.ts'
import { ITEM_ICON_PATH } from '../../main/mainDefine.ts'
import { BuildingData } from '../BuildingData.ts'
import type { BuildingProduceComp } from '../BuildingProduceComp.ts'
import { lacking } from './lacking.ts'
import { shelfOf } from './shelfOf.ts'
import { showBubble } from './showBubble.ts'
import { showRecipe } from './showRecipe.ts'

/**
 * Draws a building's products and turns touches on them into calls on the panel's other helpers. A
 * press records where it began, marks the queue's target and chooses the product; a drag hands
 * over to `panel.drag`, which starts its stroke at that recorded point; a release undoes the marks
 * through `letGo`. `draw` sets `panel.productNoList` before it renders, since the cells and
 * `choose` look up locks and ids there by index.
 */
const waitsForPlayer = ({ condition }: ProductRow) => condition > mainData.playerInfo.level.value

export class Shelf {
  /** Where the last touch on a product began. */
  pressedAt?: Point
  /** The product whose recipe stands above the shelf. */
  chosen = 0

  constructor(private readonly panel: BuildingProduceComp) {}

  draw() {
    const { panel } = this
    const row = rowOfBuilding(panel.buildId)
    if (!row) return
    // Product numbers without a config row drop out here, so `drawCell` can count on a row for
    // each index.
    const products = row.product.flatMap(productNo => BuildingData.getProduceConf(productNo) ?? [])
    // The result may be shorter than `products`, but it is cut only at the end, so an index means
    // the same product in both.
    panel.productNoList = shelfOf(products, row.level, mainData.playerInfo.level.value)
    panel.m_produce_list.renderItem = (index, cell) => this.drawCell(cell, products[index], index)
    panel.m_produce_list.numItems = panel.productNoList.length
    const open = products.filter((_, index) => panel.productNoList[index]?.unlock)
    // Keeps the earlier choice while it is still open, then prefers the first product that can be
    // paid for, then the first open one. If none is open, `chosen` becomes 0 and no recipe product
    // is passed on.
    this.choose(open.find(({ id }) => id === this.chosen) ?? open.find(each => lacking(each).length === 0) ?? open[0])
  }

  letGo() {
    this.panel.m_material.selectedPage = 'hidden'
    // `ProductDrag` orders only when the job count is above this index, so -1 lets the next stroke
    // fill even place 0.
    this.panel.preAddIndex = -1
    this.panel.queue.markTarget(false)
  }

  private drawCell(cell: UI_BuildingProduceItem, product: ProductRow, index: number) {
    const { panel } = this
    const { unlock } = panel.productNoList[index]
    cell.m_click.url = ITEM_ICON_PATH + product.icon
    cell.m_name.text = product.name
    cell.m_state.selectedPage = unlock ? (lacking(product).length > 0 ? 'short' : 'open') : 'locked'
    cell.m_opensAt.text = waitsForPlayer(product)
      ? product.name
      : CommonText.Product.opensAt.format(product.building_limit)
    cell.m_stock.text = formatNumber(mainData.getMyItemCount(product.products[0].id), true)
    cell.grayed = !unlock
    cell.onPress = event => (unlock ? this.press(product, event.global) : this.explainLock(product))
    // Undefined also clears a handler that the cell may hold from an earlier draw.
    cell.onDragStart = unlock ? event => panel.drag.begin(event, product) : undefined
    cell.onRelease = () => {
      // Whoever only tapped it, or dropped it beside its place, is shown the way.
      if (unlock && panel.preAddIndex < 0) panel.hint.show()
      // Must follow the check above, which reads `preAddIndex` before this sets it back to -1.
      this.letGo()
    }
  }

  private press(product: ProductRow, { x, y }: Point) {
    // Copied, because Pixi reuses its event objects and the points in them.
    this.pressedAt = { x, y }
    this.panel.hint.stop()
    this.panel.queue.markTarget(true)
    this.choose(product)
    showBubble(this.panel, product, x)
  }

  private choose(product?: ProductRow) {
    const { productNoList, m_produce_list: list } = this.panel
    this.chosen = product?.id ?? 0
    // The cells must exist by now: `draw` sets `numItems` to the length of this same list before
    // it calls `choose`.
    for (const [index, { id }] of productNoList.entries()) list.itemAt(index)!.selected = id === this.chosen
    showRecipe(this.panel, product)
  }

  private explainLock(product: ProductRow) {
    // While the tutorial is unfinished, or a guide function is set, a locked product opens no
    // window.
    if (!GuideData.guideFinish || GuideData.gfunctionId) return
    const { buildId } = this.panel
    const byBuilding = CommonText.Product.buildLvUnlock.format(
      rowOfBuilding(buildId)?.name ?? '',
      product.building_limit,
    )
    const tips = waitsForPlayer(product) ? '' : byBuilding
    UIManager.openWin(WinType.BuildingUnlockProductTipsWin, { productName: product.name, tips, buildId })
  }
}
