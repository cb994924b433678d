/** The production tab: products are dragged from the shelf into the queue, and their goods collected from the box. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { harvest } from '../../map/ui/production/harvest.ts'
import { rowOfBuilding } from '../../map/ui/rowOfBuilding.ts'
import { UI_BuildingProduceComp } from '../../ui/Building/UI_BuildingProduceComp.ts'
import { GuideCtrl } from '../guide/GuideCtrl.ts'
import { GuideData } from '../guide/GuideData.ts'
import { CardSlot } from './card/CardSlot.ts'
import { DragHint } from './produce/DragHint.ts'
import { FinishedBox } from './produce/FinishedBox.ts'
import { orderProduct } from './produce/orderProduct.ts'
import { ProductDrag } from './produce/ProductDrag.ts'
import { produceGuide } from './produce/produceGuide.ts'
import { QueueCells } from './produce/QueueCells.ts'
import { QueueHead } from './produce/QueueHead.ts'
import { QueueTaps } from './produce/QueueTaps.ts'
import { Shelf } from './produce/Shelf.ts'

const SHELF_CHANGES = [
  EventType.UpdateLevel,
  EventType.updateStorehouseData,
  EventType.MoneyChange,
  EventType.UpdateHuman,
  EventType.CardUse,
  EventType.CardTakeoff,
]
const ADDS_TO_LEARN = 2

export class BuildingProduceComp extends BaseComp(UI_BuildingProduceComp) {
  /** 0 while it is hidden. */
  buildId = 0
  /** The products on the shelf, and the places of the queue, where 0 is no product. */
  productNoList: { id: number; unlock: boolean }[] = []
  queueData: { productNo: number; unlock: boolean }[] = []
  /** The `ProductQueueType` of the first job, 0 without one; and its seconds left. */
  curState = 0
  _time = 0
  /** The product that is being dragged, and the last place that this touch has filled. */
  dropItemId = 0
  preAddIndex = -1
  guideAddCount = 0

  readonly shelf = new Shelf(this)
  readonly drag = new ProductDrag(this)
  readonly hint = new DragHint(this)
  readonly queue = new QueueCells(this)
  private readonly head = new QueueHead(this)
  private readonly taps = new QueueTaps(this)
  private readonly box = new FinishedBox(this)
  private readonly cardSlot = new CardSlot(this)

  get cardOnlyId() {
    return this.cardSlot.cardOnlyId
  }

  get curDragList() {
    return this.dropItemId ? 1 : 0
  }

  get jobs() {
    return buildData.getProductQueue(this.buildId) ?? []
  }

  setView(buildId: number) {
    const row = rowOfBuilding(buildId)
    if (!row) return
    if (buildId !== this.buildId) this.leaveBuilding()
    this.buildId = buildId
    this.guideAddCount = 0
    this.m_button.selectedPage = row.next_level > 0 ? 'hasNext' : 'top'
    this.intiProduceList()
    this.updateFinishProduct()
    this.updateProductQueue()
    this.cardSlot.show(buildId)
    SoundManager.playCfg(SoundManager.getCfg(buildData.getBuildingDescConf(row.building)?.sound ?? ''))
    produceGuide.onOpen(this)
  }

  intiProduceList() {
    this.shelf.draw()
  }

  /** The places of the queue, all empty. */
  initQueueList() {
    this.queue.draw([])
  }

  /** Shows the place that has just been bought. */
  addProductQueue() {
    this.queue.draw()
    this.hint.showIfIdle()
  }

  initFinishList() {
    this.box.draw()
  }

  updateProductQueue(buildIds?: number[]) {
    if (!this.isAmong(buildIds)) return
    this.head.draw()
    if (this.jobs.length > 0) this.queue.draw()
    else this.initQueueList()
    this.hint.showIfIdle()
  }

  updateFinishProduct(buildIds?: number[]) {
    if (!this.isAmong(buildIds)) return
    this.initFinishList()
    produceGuide.onBoxChange(this)
  }

  /** Whether the request was sent. */
  addQueue(productNo: number) {
    if (!GuideData.guideFinish && ++this.guideAddCount === ADDS_TO_LEARN) GuideCtrl.nextStep()
    return this.queueData.some(place => place.unlock && !place.productNo) && orderProduct(this.buildId, productNo)
  }

  clickQueueBox(index: number) {
    this.taps.tap(index)
  }

  protected override doInit() {
    this.cardSlot.wire()
  }

  protected override doShown() {
    this.cardSlot.listen()
    EventManager.regEvent(EventType.UpdateProductQueue, this.onQueueChange, this)
    EventManager.regEvent(EventType.UpdateFinishProduct, this.updateFinishProduct, this)
    EventManager.regEvent(EventType.UnlockProductQueue, this.addProductQueue, this)
    // A place may have been bought as the connection broke.
    EventManager.regEvent(EventType.NetworkReceive, () => this.queue.isOutdated && this.addProductQueue(), this)
    EventManager.regEvent(EventType.ShowGuide, step => produceGuide.point(this, step), this)
    for (const event of SHELF_CHANGES) EventManager.regEvent(event, this.intiProduceList, this)
  }

  protected override doHide() {
    this.leaveBuilding()
  }

  /** A job that waited for room takes the cell that was collected: the box keeps its count, and no event names it. */
  private onQueueChange(buildIds?: number[]) {
    this.updateProductQueue(buildIds)
    if (this.isAmong(buildIds)) this.box.draw()
  }

  private leaveBuilding() {
    if (!this.buildId) return
    this.drag.end()
    this.hint.stop()
    this.shelf.letGo()
    this.cardSlot.showMenu(false)
    this.m_finish_list.numItems = this.m_material_list.numItems = 0
    this.productNoList = []
    this.queueData = []
    if (buildData.getBuildData(this.buildId)) harvest.closeGaps(this.buildId)
    this.buildId = 0
  }

  private isAmong(buildIds?: number[]) {
    return this.buildId !== 0 && (buildIds?.includes(this.buildId) ?? true)
  }
}
