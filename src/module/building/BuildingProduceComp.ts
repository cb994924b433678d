/** The production tab: products are dragged from the shelf into the queue, and their goods collected from the box. */
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { arrangeNow, centreOf, type View } from '../../gui/index.ts'
import { buildData } from '../../map/build/buildData.ts'
import { ProductQueueType } from '../../map/build/buildDefine.ts'
import { harvest } from '../../map/ui/harvest.ts'
import { UI_BuildingProduceComp } from '../../ui/Building/UI_BuildingProduceComp.ts'
import { GuideCtrl } from '../guide/GuideCtrl.ts'
import { GuideData } from '../guide/GuideData.ts'
import { CardSlot } from './CardSlot.ts'
import { FinishedBox } from './FinishedBox.ts'
import { orderProduct } from './jobs.ts'
import { ProductQueue } from './ProductQueue.ts'
import { Shelf } from './Shelf.ts'

const SHELF_CHANGES = [
  EventType.UpdateLevel,
  EventType.updateStorehouseData,
  EventType.MoneyChange,
  EventType.UpdateHuman,
  EventType.CardUse,
  EventType.CardTakeoff,
]

/** The steps of the tutorial that take place here. */
const STEP = { speedUp: 10031, sow: 10032, sowAgain: 10034, ripen: 10035, collect: 10041 }
const ADDS_TO_LEARN = 2

export class BuildingProduceComp extends BaseComp(UI_BuildingProduceComp) {
  /** 0 while it is hidden. */
  buildId = 0
  guideAddCount = 0
  private queue!: ProductQueue
  private shelf!: Shelf
  private box!: FinishedBox
  private cardSlot!: CardSlot

  protected override doInit() {
    this.queue = new ProductQueue(this)
    this.shelf = new Shelf(this, this.queue, productNo => this.addQueue(productNo))
    this.box = new FinishedBox(this)
    this.cardSlot = new CardSlot(this)
  }

  protected override doShown() {
    this.cardSlot.listen()
    EventManager.regEvent(EventType.UpdateProductQueue, this.updateProductQueue, this)
    EventManager.regEvent(EventType.UpdateFinishProduct, this.updateFinishProduct, this)
    EventManager.regEvent(EventType.UnlockProductQueue, () => this.queue.initQueueList(), this)
    EventManager.regEvent(EventType.ShowGuide, this.showGuide, this)
    for (const event of SHELF_CHANGES) EventManager.regEvent(event, () => this.shelf.intiProduceList(), this)
  }

  protected override doRefresh() {
    this.draw()
  }

  protected override doHide() {
    this.leaveBuilding()
  }

  setView(buildId: number) {
    const row = buildData.rowOfBuilding(buildId)
    if (!row) return
    if (buildId !== this.buildId) this.leaveBuilding()
    this.buildId = buildId
    this.guideAddCount = 0
    this.m_button.selectedPage = row.next_level > 0 ? 'hasNext' : 'top'
    this.draw()
    SoundManager.playCfg(SoundManager.getCfg(buildData.getBuildingDescConf(row.building)?.sound ?? ''))
    if (GuideData.guideId === STEP.sow) this.showGuide(STEP.sow)
  }

  /** Whether the request was sent. */
  addQueue(productNo: number) {
    if (!GuideData.guideFinish && ++this.guideAddCount === ADDS_TO_LEARN) GuideCtrl.nextStep()
    return this.queue.hasRoom && orderProduct(this.buildId, productNo)
  }

  private draw() {
    const { buildId } = this
    if (!buildId) return
    this.shelf.show(buildId)
    this.box.show(buildId)
    this.queue.show(buildId)
    this.cardSlot.show(buildId)
    this.followLesson()
  }

  private updateProductQueue(buildIds?: number[]) {
    if (!this.isAmong(buildIds)) return
    this.queue.updateProductQueue()
    // A job that waited for room takes the cell that was collected: the box keeps its count, and no event names it.
    this.box.initFinishList()
  }

  private updateFinishProduct(buildIds?: number[]) {
    if (!this.isAmong(buildIds)) return
    this.box.initFinishList()
    this.followLesson()
  }

  private isAmong(buildIds?: number[]) {
    return this.buildId !== 0 && (buildIds?.includes(this.buildId) ?? true)
  }

  private leaveBuilding() {
    if (!this.buildId) return
    this.shelf.clear()
    this.queue.clear()
    this.box.clear()
    this.cardSlot.showMenu(false)
    if (buildData.getBuildData(this.buildId)) harvest.closeGaps(this.buildId)
    this.buildId = 0
  }

  /** Two lessons of the tutorial end when the box holds a certain number of goods. */
  private followLesson() {
    if (GuideData.guideFinish) return
    const awaited = { [STEP.ripen]: 2, [STEP.collect]: 0 }[GuideData.guideId]
    if (awaited === (buildData.getFinishProduct(this.buildId)?.length ?? 0)) GuideCtrl.nextStep()
  }

  /** Shows the tutorial where to point. */
  private showGuide(given?: number) {
    const step = given || GuideData.guideId
    arrangeNow()
    if (step === STEP.sow || step === STEP.sowAgain) TimerManager.scheduleOnceByFrame(() => this.pointAtQueue(), this)
    else if (step === STEP.collect && this.buildId === GuideData.getFarmlandOnlyId(2)) this.pointAtBox()
    else if (step === STEP.speedUp) this.pointAtHead()
  }

  private pointAtQueue() {
    const { m_produce_list: shelf, m_queue_list: queue } = this
    const { x, y, width, height } = queue.rectIn()
    const posList = [...centres(shelf.itemAt(0), queue.itemAt(0)), { x: x + width / 2, y }]
    UIManager.openWin(WinType.GuideTalk, { posList, width, height: 2.5 * height })
  }

  private pointAtBox() {
    const box = this.m_finish_list
    const posList = centres(box.itemAt(0), box.itemAt(1), box)
    UIManager.openWin(WinType.GuideTalk, { posList, width: box.width, height: box.height })
  }

  private pointAtHead() {
    const head = this.m_queue_list.itemAt(0)?.m_produceImg
    this.queue.curState = ProductQueueType.producing
    if (head) UIManager.openWin(WinType.GuideTalk, { posList: centres(head), width: head.width, height: head.height })
  }
}

const centres = (...views: (View | undefined)[]) => views.flatMap(view => (view ? [centreOf(view)] : []))
