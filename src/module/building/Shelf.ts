/**
 * The products of a building, with the recipe of the chosen one above them. A press tells what one needs, or why it is
 * locked; moving off picks it up, and it is ordered each time that it passes over the queue's next free place.
 */

import type { FederatedPointerEvent } from 'pixi.js'
import type { Need } from '../../../rules/items.ts'
import type { ProductRow } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { getTimeStr } from '../../core/text/durations.ts'
import { formatNumber } from '../../core/text/formatNumber.ts'
import { UIManager } from '../../core/UIManager.ts'
import { linePolygon } from '../../core/utils/geometry.ts'
import type { Point, Rect } from '../../engine/index.ts'
import { arrangeNow, DragAgent } from '../../gui/index.ts'
import { buildData } from '../../map/build/buildData.ts'
import type { UI_BuildingMaterialItem } from '../../ui/Building/UI_BuildingMaterialItem.ts'
import type { UI_BuildingProduceComp } from '../../ui/Building/UI_BuildingProduceComp.ts'
import type { UI_BuildingProduceItem } from '../../ui/Building/UI_BuildingProduceItem.ts'
import { GuideData } from '../guide/GuideData.ts'
import { mainData } from '../main/mainData.ts'
import { GOLD_ITEM_ID, ITEM_ICON_PATH } from '../main/mainDefine.ts'
import { BuildingData } from './BuildingData.ts'
import { costIn, missingFor, outputIn, secondsIn } from './jobs.ts'
import type { ProductQueue } from './ProductQueue.ts'

/** Large enough to be seen around a thumb. */
const PICTURE_SIZE = 140
/** Of the bubble, which its tail keeps clear of. */
const CORNER = 28
const RECIPE_WIDTH = 582
/** Fewer things than this don't spread out. */
const LEAST_COLUMNS = 3
/** Of the shelf. More products than these stand closer together. */
const WIDTH = 606
const COLUMNS = 5
const GAP = 4

export class Shelf {
  productNoList: { id: number; unlock: boolean }[] = []
  /** The product that is being dragged, 0 for none, and the last place that this touch has filled. */
  dropItemId = 0
  preAddIndex = -1
  private buildId = 0
  /** The product whose recipe stands above the shelf. */
  private chosen = 0
  /** Where the finger on a product was seen last. */
  private finger?: Point

  /** `order` says whether the request was sent. */
  constructor(
    private readonly view: UI_BuildingProduceComp,
    private readonly queue: Pick<ProductQueue, 'jobs' | 'nextFree' | 'markTarget'>,
    private readonly order: (productNo: number) => boolean,
  ) {}

  show(buildId: number) {
    this.buildId = buildId
    this.intiProduceList()
  }

  clear() {
    this.drop()
    this.letGo()
    this.productNoList = []
    this.view.m_material_list.numItems = 0
  }

  intiProduceList() {
    const row = buildData.rowOfBuilding(this.buildId)
    if (!row) return
    const list = this.view.m_produce_list
    const products = row.product.flatMap(productNo => BuildingData.getProduceConf(productNo) ?? [])
    this.productNoList = shelfOf(products, row.level, mainData.playerInfo.level.value)
    const columns = Math.max(COLUMNS, this.productNoList.length)
    list.renderItem = (index, cell) => {
      cell.width = Math.floor((WIDTH + GAP) / columns) - GAP
      this.drawCell(cell, products[index], this.productNoList[index].unlock)
    }
    list.numItems = this.productNoList.length
    const open = products.filter((_, index) => this.productNoList[index]?.unlock)
    const payable = () => open.find(each => missingFor(this.buildId, each).length === 0)
    this.choose(open.find(({ id }) => id === this.chosen) ?? payable() ?? open[0])
  }

  /** Leaves the choice as it is if the building can't make the good yet. */
  chooseGood(itemNo: number) {
    const open = this.productNoList.filter(({ unlock }) => unlock)
    const products = open.flatMap(({ id }) => BuildingData.getProduceConf(id) ?? [])
    const maker = products.find(({ products: [good] }) => good.id === itemNo)
    if (maker) this.choose(maker)
  }

  private drawCell(cell: UI_BuildingProduceItem, product: ProductRow, isOpen: boolean) {
    const { opensAt } = CommonText.Product
    const isShort = isOpen && missingFor(this.buildId, product).length > 0
    cell.m_click.url = ITEM_ICON_PATH + product.icon
    cell.m_name.text = product.name
    cell.m_state.selectedPage = isShort ? 'short' : isOpen ? 'open' : 'locked'
    cell.m_opensAt.text = waitsForPlayer(product) ? product.name : opensAt.format(product.building_limit)
    cell.m_stock.text = formatNumber(mainData.getMyItemCount(product.products[0].id), true)
    cell.grayed = !isOpen
    cell.onPress = event => (isOpen ? this.press(product, event.global) : this.explainLock(product))
    cell.onDragStart = isOpen ? event => this.pickUp(event, product) : undefined
    cell.onRelease = () => this.letGo()
  }

  private press(product: ProductRow, { x, y }: Point) {
    this.finger = { x, y }
    this.queue.markTarget(true)
    this.choose(product)
    showBubble(this.view, this.buildId, product)
    placeBubble(this.view, x)
  }

  private letGo() {
    this.view.m_material.selectedPage = 'hidden'
    this.preAddIndex = -1
    this.queue.markTarget(false)
  }

  private choose(product?: ProductRow) {
    this.chosen = product?.id ?? 0
    for (const [index, { id }] of this.productNoList.entries()) {
      this.view.m_produce_list.itemAt(index)!.selected = id === this.chosen
    }
    // A building site has no product yet.
    this.view.m_recipe.selectedPage = product ? 'product' : 'site'
    if (product) showRecipe(this.view, this.buildId, product)
  }

  private explainLock(product: ProductRow) {
    if (!GuideData.guideFinish || GuideData.gfunctionId) return
    const { buildId } = this
    const byBuilding = CommonText.Product.buildLvUnlock.format(
      buildData.rowOfBuilding(buildId)?.name ?? '',
      product.building_limit,
    )
    const tips = waitsForPlayer(product) ? '' : byBuilding
    UIManager.openWin(WinType.BuildingUnlockProductTipsWin, { productName: product.name, tips, buildId })
  }

  private pickUp(event: FederatedPointerEvent, { id, icon }: ProductRow) {
    if (DragAgent.isDragging) return
    this.dropItemId = id
    DragAgent.begin(event, {
      value: id,
      picture: ITEM_ICON_PATH + icon,
      size: PICTURE_SIZE,
      name: 'SpriteNode',
      onMove: ({ point }) => this.carry(point),
      onEnd: () => this.drop(),
    })
  }

  private carry(point: Point) {
    const { queue, view } = this
    const from = this.finger ?? point
    this.finger = point
    if (UIManager.isWinShowing(WinType.ReconnectMask)) return this.drop()
    if (!touchesRect(point, point, view.m_produce_list.rectIn())) view.m_material.selectedPage = 'hidden'

    // The queue grows only with the server's answer, so one stroke fills each place once.
    const next = queue.jobs.length
    const place = queue.nextFree?.m_produceImg
    if (!place || next <= this.preAddIndex || !touchesRect(from, point, place.rectIn())) return
    if (this.order(this.dropItemId)) this.preAddIndex = next
    // A dialogue tells why not, and every further move would open another.
    else this.drop()
  }

  private drop() {
    if (this.dropItemId) DragAgent.cancel()
    this.dropItemId = 0
  }
}

const waitsForPlayer = ({ condition }: ProductRow) => condition > mainData.playerInfo.level.value

/** The products that a building shows: those it can make, up to and with the first that it cannot. */
export function shelfOf(
  products: readonly Pick<ProductRow, 'id' | 'condition' | 'building_limit'>[],
  buildingLevel: number,
  playerLevel: number,
) {
  const all = products.map(({ id, condition, building_limit }) => ({
    id,
    unlock: condition <= playerLevel && building_limit <= buildingLevel,
  }))
  const firstLocked = all.findIndex(product => !product.unlock)
  return firstLocked < 0 ? all : all.slice(0, firstLocked + 1)
}

/** Whether a finger that moves straight on ends in a rectangle, edges included, or skips across it. */
export function touchesRect(from: Point, to: Point, { x, y, width, height }: Rect) {
  const [right, bottom] = [x + width, y + height]
  if (to.x >= x && to.x <= right && to.y >= y && to.y <= bottom) return true
  const corners = [
    { x, y },
    { x: right, y },
    { x: right, y: bottom },
    { x, y: bottom },
  ]
  return !!linePolygon(from, to, corners)
}

/** The box above the shelf: what one job brings, with the card's share, and what it takes. */
function showRecipe(view: UI_BuildingProduceComp, buildId: number, product: ProductRow) {
  const { recipe, workers, cardShare } = CommonText.Product
  const cost = costIn(buildId, product)
  const { plain, byCard } = outputIn(buildId, product)
  const output = plain + (byCard > 0 ? cardShare.format(byCard) : '')
  view.m_recipeName.text = product.name
  view.m_recipeTerms.text = recipe.format(output, getTimeStr(secondsIn(buildId, product)))
  view.m_recipeWorkers.text = workers.format(product.human)
  view.m_noMaterials.visible = cost.length === 1
  view.m_recipe_list.renderItem = (index, cell) => {
    cell.width = Math.floor(RECIPE_WIDTH / Math.max(cost.length, LEAST_COLUMNS))
    showMaterial(cell, cost[index])
  }
  view.m_recipe_list.numItems = cost.length
}

/** What a pressed product gives and needs. */
function showBubble(view: UI_BuildingProduceComp, buildId: number, product: ProductRow) {
  const cost = costIn(buildId, product)
  const materials = cost.filter(({ id }) => id !== GOLD_ITEM_ID)
  view.m_pTipsName.text = `${product.name}*${outputIn(buildId, product).plain}`
  view.m_pTipsNums.text = String(mainData.getMyItemCount(product.products[0].id))
  view.m_mtime.text = getTimeStr(secondsIn(buildId, product))
  view.m_moneyIcon.url = mainData.getItemIcon(GOLD_ITEM_ID) ?? ''
  view.m_moneyNums.text = String(cost.find(({ id }) => id === GOLD_ITEM_ID)?.num ?? 0)
  view.m_humansNums.text = String(product.human)
  view.m_humancost.selectedPage = product.human > mainData.getCanUseHuman() ? 'short' : 'enough'
  view.m_material_list.renderItem = (index, cell) => showMaterial(cell, materials[index])
  view.m_material_list.numItems = materials.length
  view.m_material_list.visible = materials.length > 0
  view.m_material.selectedPage = 'shown'
}

/** On the shelf, with its tail at the finger. */
function placeBubble(view: UI_BuildingProduceComp, fingerX: number) {
  const { m_produce_list: shelf, m_bubble: bubble, m_arrowImg: tail } = view
  arrangeNow()
  bubble.y = shelf.y - bubble.height - 4
  const left = fingerX - bubble.rectIn().x - tail.width / 2
  tail.x = Math.min(Math.max(left, CORNER), bubble.width - tail.width - CORNER)
}

/** One thing that a job takes. Of coins that suffice it names the price alone. */
function showMaterial(cell: UI_BuildingMaterialItem, { id, num }: Need) {
  const held = mainData.getMyItemCount(id)
  cell.m_itemImg.url = mainData.getItemIcon(id) ?? ''
  cell.m_itemName.text = mainData.getItemConf(id)?.name ?? ''
  cell.m_lackNums.text = `${held}/${num}`
  cell.m_itemNums.text = id === GOLD_ITEM_ID ? num : `${held}/${num}`
  cell.m_numController.selectedPage = held < num ? 'short' : 'enough'
}
