/** The production tab: products are dragged from the shelf into the queue, and their goods collected from the box. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { UI_BuildingProduceComp } from '../../ui/Building/UI_BuildingProduceComp.ts'
import { TIME_CUT_CHANGES } from './BuildingData.ts'
import { CardSlot } from './CardSlot.ts'
import { FinishedBox } from './FinishedBox.ts'
import { harvest } from './harvest.ts'
import { orderProduct } from './jobs.ts'
import { ProductQueue } from './ProductQueue.ts'
import { Shelf } from './Shelf.ts'

const SHELF_CHANGES = [
  ...TIME_CUT_CHANGES,
  EventType.UpdateLevel,
  EventType.updateStorehouseData,
  EventType.MoneyChange,
  EventType.UpdateHuman,
]

export class BuildingProduceComp extends BaseComp(UI_BuildingProduceComp) {
  /** 0 while it is hidden. */
  buildId = 0
  private queue!: ProductQueue
  private shelf!: Shelf
  private box!: FinishedBox
  private cardSlot!: CardSlot

  protected override doInit() {
    this.queue = new ProductQueue(this)
    this.shelf = new Shelf(this, this.queue, productNo => this.addQueue(productNo))
    this.box = new FinishedBox(this)
    this.cardSlot = new CardSlot(this, () => this.shelf.intiProduceList())
  }

  protected override doShown() {
    this.cardSlot.listen()
    EventManager.regEvent(EventType.UpdateProductQueue, this.updateProductQueue, this)
    EventManager.regEvent(EventType.BuildStateChange, buildId => this.updateProductQueue([buildId]), this)
    EventManager.regEvent(EventType.UpdateFinishProduct, this.updateFinishProduct, this)
    EventManager.regEvent(EventType.UnlockProductQueue, () => this.queue.initQueueList(), this)
    for (const event of SHELF_CHANGES) EventManager.regEvent(event, () => this.shelf.intiProduceList(), this)
  }

  protected override doRefresh() {
    const { buildId } = this
    if (!buildId) return
    this.shelf.show(buildId)
    this.box.show(buildId)
    this.queue.show(buildId)
    this.cardSlot.show(buildId)
  }

  protected override doHide() {
    this.leaveBuilding()
  }

  setView(buildId: number) {
    const row = buildData.rowOfBuilding(buildId)
    if (!row) return
    if (buildId !== this.buildId) this.leaveBuilding()
    this.buildId = buildId
    this.m_button.selectedPage = row.next_level > 0 ? 'hasNext' : 'top'
    this.doRefresh()
    SoundManager.playCfg(SoundManager.getCfg(buildData.getBuildingDescConf(row.building)?.sound ?? ''))
  }

  chooseGood(itemNo: number) {
    this.shelf.chooseGood(itemNo)
  }

  /** Whether the request was sent. */
  addQueue(productNo: number) {
    return this.queue.hasRoom && orderProduct(this.buildId, productNo)
  }

  private updateProductQueue(buildIds?: number[]) {
    if (!this.isAmong(buildIds)) return
    this.queue.updateProductQueue()
    // A job that waited for room takes the cell that was collected: the box keeps its count, and no event names it.
    this.box.initFinishList()
  }

  private updateFinishProduct(buildIds?: number[]) {
    if (this.isAmong(buildIds)) this.box.initFinishList()
  }

  private isAmong(buildIds?: number[]) {
    return this.buildId !== 0 && (buildIds?.includes(this.buildId) ?? true)
  }

  private leaveBuilding() {
    if (!this.buildId) return
    this.shelf.clear()
    this.queue.clear()
    this.box.clear()
    this.cardSlot.menu.show(false)
    if (buildData.getBuildData(this.buildId)) harvest.closeGaps(this.buildId)
    this.buildId = 0
  }
}
