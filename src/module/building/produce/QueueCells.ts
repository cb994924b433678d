/** Draws the places of the queue: the jobs, the free ones, and the one that can be bought. */
import { buildData } from '../../../map/build/buildData.ts'
import { ProductQueueType } from '../../../map/build/buildDefine.ts'
import type { UI_BuildingQueueItem } from '../../../ui/Building/UI_BuildingQueueItem.ts'
import { mainData } from '../../main/mainData.ts'
import { ITEM_ICON_PATH } from '../../main/mainDefine.ts'
import { BuildingData } from '../BuildingData.ts'
import type { BuildingProduceComp } from '../BuildingProduceComp.ts'
import { slotPriceOf } from './slotPriceOf.ts'

/**
 * Turns the panel's jobs into places, stores them in `panel.queueData` and renders one cell for
 * each. `nextFree`, `pageOf` and `drawCell` read that array, so `draw` sets it before it fills the
 * list. Whether a product is held is remembered across redraws, so the target cell keeps its look
 * when an answer arrives in the middle of a drag.
 */
export class QueueCells {
  private isProductHeld = false

  constructor(private readonly panel: BuildingProduceComp) {}

  /** The only cell that takes a product. */
  get nextFree() {
    // Jobs fill the places from the front, so the job count is the index of the first free one.
    // With 2 jobs and 3 unlocked places it is 2; with 3 jobs, index 3 is locked or past the end,
    // and there is no target.
    const { jobs, queueData, m_queue_list } = this.panel
    return queueData[jobs.length]?.unlock ? m_queue_list.itemAt(jobs.length) : undefined
  }

  get isOutdated() {
    const { buildId, queueData } = this.panel
    return queueData.filter(place => place.unlock).length < (buildData.getBuildData(buildId)?.queueLimit ?? 0)
  }

  draw(jobs = this.panel.jobs) {
    const { buildId, queueData: before, m_queue_list: list } = this.panel
    const length = buildData.getBuildData(buildId)?.queueLimit ?? 0
    // A `productNo` of 0 marks a place without a job, and jobs beyond the limit get no place.
    const places = Array.from({ length }, (_, index) => ({ productNo: jobs[index]?.productNo ?? 0, unlock: true }))
    if (slotPriceOf(buildId)) places.push({ productNo: 0, unlock: false })
    this.panel.queueData = places
    list.renderItem = (index, cell) => this.drawCell(cell, index)
    list.onItemTap = (_cell, index) => this.panel.clickQueueBox(index)
    list.numItems = places.length
    // Compares with the places of the previous draw: only a job in a place that stood there
    // without one plays its landing. A place that did not exist before gives undefined and stays
    // still.
    for (const index of jobs.keys()) if (before[index]?.productNo === 0) list.itemAt(index)?.m_land.play()
    // Comes last, because `drawCell` has just set each cell back to 'no' and stopped its
    // beckoning.
    this.markTarget(this.isProductHeld)
  }

  markTarget(isProductHeld: boolean) {
    this.isProductHeld = isProductHeld
    const cell = this.nextFree
    if (!cell) return
    cell.m_drop.selectedPage = isProductHeld ? 'now' : 'next'
    if (isProductHeld) cell.m_beckon.play({ times: -1 })
    else cell.m_beckon.stop(true)
  }

  private drawCell(cell: UI_BuildingQueueItem, index: number) {
    const { buildId, queueData, curState } = this.panel
    const product = queueData[index].productNo ? BuildingData.getProduceConf(queueData[index].productNo) : undefined
    const price = slotPriceOf(buildId)
    cell.m_box.selectedPage = this.pageOf(index)
    cell.m_drop.selectedPage = 'no'
    cell.m_beckon.stop(true)
    cell.m_produceImg.url = product ? ITEM_ICON_PATH + product.icon : ''
    // `QueueHead.draw` sets this state, so a cell drawn before it still shows the former one.
    cell.m_speedUp.visible = curState === ProductQueueType.producing
    if (!price || queueData[index].unlock) return
    cell.m_lockimg.url = mainData.getItemIcon(price.id) ?? ''
    cell.m_lockCost.text = String(price.num)
  }

  private pageOf(index: number) {
    const { productNo, unlock } = this.panel.queueData[index]
    if (!productNo) return unlock ? 'empty' : 'locked'
    if (index > 0) return 'waiting'
    return this.panel.curState === ProductQueueType.lineup ? 'headWaiting' : 'headWorking'
  }
}
