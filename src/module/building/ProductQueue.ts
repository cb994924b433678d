/** The queue of the production tab: the running job with its countdown, the places, and what a tap on one does. */
import { UNLOCK_SLOT_ITEM_ID } from '../../../rules/items.ts'
import { jobLength } from '../../../rules/speedUp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { once } from '../../core/singleTap.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { ProductQueueType } from '../../map/build/buildDefine.ts'
import type { UI_BuildingProduceComp } from '../../ui/Building/UI_BuildingProduceComp.ts'
import type { UI_BuildingQueueItem } from '../../ui/Building/UI_BuildingQueueItem.ts'
import { AccelerateType } from '../accelerate/AccelerateDefine.ts'
import { GiftBagCtrl } from '../giftBag/GiftBagCtrl.ts'
import { GuideData } from '../guide/GuideData.ts'
import { mainData } from '../main/mainData.ts'
import { ITEM_ICON_PATH } from '../main/mainDefine.ts'
import { BuildingCtrl } from './BuildingCtrl.ts'
import { BuildingData } from './BuildingData.ts'
import { secondsIn } from './jobs.ts'
import { wordOfWork } from './wordOfWork.ts'

/** The kind of timed offer that a lacking item may start. */
const ITEM_OFFER = 13

export class ProductQueue {
  /** The places, where 0 is no product. */
  queueData: { productNo: number; unlock: boolean }[] = []
  /** The `ProductQueueType` of the first job, 0 without one; and its seconds left. */
  curState = 0
  _time = 0
  private buildId = 0
  private isProductHeld = false

  constructor(private readonly view: UI_BuildingProduceComp) {
    view.m_queue_list.renderItem = (index, cell) => this.drawPlace(cell, index)
    view.m_queue_list.onItemTap = (_cell, index) => this.clickQueueBox(index)
  }

  get jobs() {
    return buildData.getProductQueue(this.buildId) ?? []
  }

  get hasRoom() {
    return this.queueData.some(place => place.unlock && !place.productNo)
  }

  /** The only place that takes a product. */
  get nextFree() {
    const { length } = this.jobs
    return this.queueData[length]?.unlock ? this.view.m_queue_list.itemAt(length) : undefined
  }

  show(buildId: number) {
    this.buildId = buildId
    this.updateProductQueue()
  }

  clear() {
    this.queueData = []
  }

  updateProductQueue() {
    this.drawHead()
    this.initQueueList()
  }

  /** Draws every place anew; one may have been bought. */
  initQueueList() {
    const { jobs, buildId, queueData: before } = this
    const list = this.view.m_queue_list
    const length = buildData.getBuildData(buildId)?.queueLimit ?? 0
    this.queueData = Array.from({ length }, (_, index) => ({ productNo: jobs[index]?.productNo ?? 0, unlock: true }))
    if (BuildingData.getSlotPrice(buildId)) this.queueData.push({ productNo: 0, unlock: false })
    list.numItems = this.queueData.length
    for (const index of jobs.keys()) if (before[index]?.productNo === 0) list.itemAt(index)?.m_land.play()
    this.markTarget(this.isProductHeld)
  }

  /** Shows where the product in the player's hand would go. */
  markTarget(isProductHeld: boolean) {
    this.isProductHeld = isProductHeld
    const cell = this.nextFree
    if (!cell) return
    cell.m_drop.selectedPage = isProductHeld ? 'now' : 'next'
    if (isProductHeld) cell.m_beckon.play({ times: -1 })
    else cell.m_beckon.stop(true)
  }

  clickQueueBox(index: number) {
    const { buildId, curState } = this
    const place = this.queueData[index]
    if (!place || !GuideData.guideFinish) return
    if (index === 0 && curState === ProductQueueType.producing) {
      UIManager.openWin(WinType.AccelerateNWin, { type: AccelerateType.Produce, buildID: buildId })
    } else if (!place.unlock) offerPlace(buildId)
    // The jobs behind a cancelled one move up, so a second tap would cancel one that the player did not mean.
    else if (place.productNo && index > 0) once(this, () => BuildingCtrl.CancelProductQueue(buildId, index + 1))
  }

  private drawHead() {
    const { view, buildId } = this
    const job = this.jobs.at(0)
    const product = job && BuildingData.getProduceConf(job.productNo)
    const isRunning = job?.status === ProductQueueType.producing
    const { dragHint, making } = CommonText.Product
    view.m_produce.selectedIndex = this.curState = job?.status ?? 0
    view.m_idleHint.text = wordOfWork(buildId, CommonText.Product) ?? dragHint
    view.m_making.text = making.format(product?.name ?? '')
    view.m_humanNum.text = TextManager.formatNumber(isRunning && product ? product.human : 0)
    TimerManager.unscheduleForTarget(view, this.tick)
    if (isRunning) {
      this.tick()
      TimerManager.scheduleForver(this.tick, view)
    } else if (job?.status === ProductQueueType.lineup) this.showTime(product ? secondsIn(buildId, product) : 0, 0)
    else this.showTime(0, 1)
  }

  private readonly tick = () => {
    const job = this.jobs.at(0)
    if (!job) return
    const left = Math.max(job.endTime - TimeManager.serverTime, 0)
    this.showTime(left, 1 - left / (jobLength(job) || 1))
  }

  private showTime(seconds: number, done: number) {
    const { m_time, m_progress } = this.view
    this._time = seconds
    m_time.text = seconds > 0 ? TextManager.getTimeStr(seconds) : CommonText.Building.second.format(0)
    m_progress.value = done * m_progress.max
    m_progress.title = ''
  }

  private drawPlace(cell: UI_BuildingQueueItem, index: number) {
    const { productNo, unlock } = this.queueData[index]
    const product = productNo ? BuildingData.getProduceConf(productNo) : undefined
    const price = BuildingData.getSlotPrice(this.buildId)
    cell.m_box.selectedPage = this.pageOf(index)
    cell.m_drop.selectedPage = 'no'
    cell.m_beckon.stop(true)
    cell.m_produceImg.url = product ? ITEM_ICON_PATH + product.icon : ''
    cell.m_speedUp.visible = this.curState === ProductQueueType.producing && GuideData.guideFinish
    if (!price || unlock) return
    cell.m_lockimg.url = mainData.getItemIcon(price.id) ?? ''
    cell.m_lockCost.text = String(price.num)
  }

  private pageOf(index: number) {
    const { productNo, unlock } = this.queueData[index]
    if (!productNo) return unlock ? 'empty' : 'locked'
    if (index > 0) return 'waiting'
    return this.curState === ProductQueueType.lineup ? 'headWaiting' : 'headWorking'
  }
}

function offerPlace(buildId: number) {
  const price = BuildingData.getSlotPrice(buildId)
  if (!price) return
  if (mainData.getMyItemCount(price.id) >= price.num) {
    UIManager.openWin(WinType.UnlockProductSlotWin, { costNums: price.num, buildId })
  } else {
    UIManager.openWin(WinType.LackTipsWin, { type: price.id })
    GiftBagCtrl.reqTimegiftTrigger(ITEM_OFFER, UNLOCK_SLOT_ITEM_ID)
  }
}
