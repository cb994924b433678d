/** Asks the server to produce, collect and upgrade. What comes of a job is never worked out here: the server says. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { priceOf, type UpgradeObstacle, upgradeObstacle } from '../../../rules/building.ts'
import type { Need } from '../../../rules/items.ts'
import { MaterialSource } from '../../../rules/production.ts'
import { type Answers, ask, hear } from '../../core/ask.ts'
import { CommonText } from '../../core/CommonText.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { ProductQueueType } from '../../map/build/buildDefine.ts'
import { toast } from '../common/toast.ts'
import { askFirstLoad } from '../main/firstLoads.ts'
import { AdType, GOLD_ITEM_ID } from '../main/mainDefine.ts'
import { ownStanding } from './ownStanding.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The ids of the buildings that have changed; there may be none. */
    [EventType.UpdateProductQueue]: number[]
    [EventType.UpdateFinishProduct]: number[]
  }
}

type QueueList = Proto.Building.G2C_BuildGetProductQueueList

class ProductionController {
  private readonly poll = new QueuePoll(() => this.GetProductQueueList())

  init() {
    this.poll.stop()
    hear(SCProtos.BuildGetProductQueue, { accepted: reply => this.updateProductQueue(reply) })
    hear(SCProtos.AddProductToQueue, { accepted: () => this.recvAddProductToQueue() })
    hear(SCProtos.BuildUnlockProductSlot, { accepted: reply => this.recvBuildUnlockProductSlot(reply) })
  }

  reload() {
    this.GetProductQueueList()
  }

  preGetProductQueueList() {
    askFirstLoad('production', CSProtos.BuildGetProductQueue, reply => this.updateProductQueue(reply))
  }

  GetProductQueueList() {
    const accepted = (reply: QueueList) => this.updateProductQueue(reply)
    ask(CSProtos.BuildGetProductQueue, {}, { accepted, failed: () => this.poll.retry() })
  }

  /** Replaces the village's queues and boxes, and names the buildings that have to be drawn anew. */
  updateProductQueue({
    productQueueList,
    finishProductList,
  }: Pick<QueueList, 'productQueueList' | 'finishProductList'>) {
    // First, so that a listener that throws doesn't end the polling.
    this.poll.watch(productQueueList)
    const oldBoxes = buildData.copyFinishProductMap()
    buildData.setOldBuildQueueMap(buildData.getProductingList())
    buildData.resetProductQueue(productQueueList)
    buildData.resetFinishProduct(finishProductList)
    const boxes = changedBoxes(oldBoxes, buildData.copyFinishProductMap())
    EventManager.sendEvent(EventType.UpdateProductQueue, changedQueues())
    EventManager.sendEvent(EventType.UpdateFinishProduct, boxes)
  }

  AddProductToQueue(buildId: number, productNo: number, type = MaterialSource.Stock) {
    const request = { buildId, productNo, type }
    if (type === MaterialSource.Ad)
      SdkManager.playRewardAd(CSProtos.AddProductToQueue, request, AdType.ProduceMaterials)
    else ask(CSProtos.AddProductToQueue, request, { accepted: () => this.recvAddProductToQueue() })
  }

  recvAddProductToQueue() {
    EventManager.sendEvent(EventType.AddProductFinish)
  }

  /** `slot` counts from 1, here and in the box. */
  CancelProductQueue(buildId: number, slot: number) {
    ask(CSProtos.CancelProductQueue, { buildId, slot })
  }

  CollectProduct(buildId: number, slot: number, answers: Answers<Proto.Building.G2C_BuildCollectProduct>) {
    ask(CSProtos.BuildCollectProduct, { buildId, slot }, answers)
  }

  UnlockProductSlot(buildId: number) {
    ask(CSProtos.BuildUnlockProductSlot, { buildId }, { accepted: reply => this.recvBuildUnlockProductSlot(reply) })
  }

  recvBuildUnlockProductSlot(reply: Proto.Building.G2C_BuildUnlockProductSlot) {
    if (!reply.buildData) return
    buildData.updateBuildData([reply.buildData])
    EventManager.sendEvent(EventType.UnlockProductQueue)
  }

  /** Has the gaps in a building's box closed. `onAnswered` also runs after a refusal, or when no answer will come. */
  BuildUpdateFinishProduct(buildId: number, onAnswered?: () => void) {
    const accepted = ({ finishProduct }: Proto.Building.G2C_BuildUpdateFinishProduct) => {
      onAnswered?.()
      if (finishProduct.length === 0) return
      buildData.sortFinishProduct(finishProduct)
      EventManager.sendEvent(EventType.UpdateFinishProduct, [finishProduct[0].buildId])
    }
    ask(CSProtos.BuildUpdateFinishProduct, { buildId }, { accepted, failed: onAnswered })
  }

  /** Begins an upgrade or a repair. */
  sendBuildUpMsg(buildId: number) {
    const accepted = (reply: Proto.Building.G2C_BuildLevelUp) => {
      if (!reply.buildData) return
      buildData.updateBuildData([reply.buildData])
      if (reply.buildQueueData) buildData.updateBuildQueue([reply.buildQueueData])
      buildCtrl.updateBuildObject(reply.buildData.buildId)
    }
    ask(CSProtos.BuildLvlUp, { buildId }, { accepted })
  }

  /** Whether nothing is seen in the way of a building's next level. Unless `quiet`, the player is told what is. */
  checkBuildUpCondition(buildId: number, quiet = true): boolean {
    const row = buildData.rowOfBuilding(buildId)
    if (!row) return false
    if (buildData.getProductQueueCount(buildId) > 0) {
      if (!quiet) toast(CommonText.Tips.openBuildupError)
      return false
    }
    const tables = { BuildingCost: ConfigManager.getConfig('BuildingCost') ?? {} }
    const standing = ownStanding()
    const obstacle = upgradeObstacle(tables, row, standing)
    // The top level has no conditions. Its window offers no button, and the server would name the reason.
    if (!obstacle || obstacle.reason === 'top') return true
    if (!quiet) tell(obstacle, priceOf(tables, row, standing))
    return false
  }
}

const SECONDS_BETWEEN_POLLS = 1
const SECONDS_AFTER_FAILURE = 5

/** Asks for the queues again one second after the earliest running job should have ended. */
class QueuePoll {
  private hasJustAsked = false

  constructor(private readonly ask: () => void) {}

  stop() {
    this.hasJustAsked = false
    TimerManager.unscheduleForTarget(this)
  }

  watch(jobs: readonly Proto.Building.ProductQueueData[]) {
    const ends = jobs.filter(job => job.status === ProductQueueType.producing).map(job => job.endTime)
    const { hasJustAsked } = this
    this.stop()
    if (ends.length === 0) return
    this.hasJustAsked = hasJustAsked
    const due = Math.min(...ends) + 1
    // While the server's clock is behind ours, each reply is overdue as it comes.
    TimerManager.scheduleForver(() => this.tick(due), this, 1, hasJustAsked ? SECONDS_BETWEEN_POLLS : 0)
  }

  /** Without it, one lost reply would leave a job at 0 seconds until the player does something. */
  retry() {
    TimerManager.unscheduleForTarget(this)
    TimerManager.scheduleOnce(this.ask, this, SECONDS_AFTER_FAILURE)
  }

  private tick(due: number) {
    this.hasJustAsked = due <= TimeManager.serverTime
    if (!this.hasJustAsked) return
    TimerManager.unscheduleForTarget(this)
    this.ask()
  }
}

function changedQueues() {
  const emptied = buildData.getOldProductingBuildIDs().filter(buildId => !buildData.getProductQueue(buildId))
  return [...buildData.getProductingBuildIDs().filter(hasQueueChanged), ...emptied]
}

function hasQueueChanged(buildId: number) {
  const before = buildData.getOldProductQueue(buildId) ?? []
  const after = buildData.getProductQueue(buildId) ?? []
  if (before.length !== after.length) return true
  return after.some(({ status, endTime }, i) => status !== before[i].status || endTime !== before[i].endTime)
}

type Boxes = ReturnType<typeof buildData.copyFinishProductMap>

function changedBoxes(before: Boxes, after: Boxes) {
  const buildIds = new Set([...before.keys(), ...after.keys()])
  return [...buildIds].filter(buildId => before.get(buildId)?.length !== after.get(buildId)?.length)
}

function tell(obstacle: Exclude<UpgradeObstacle, { reason: 'top' }>, price: Need[]) {
  switch (obstacle.reason) {
    case 'workers':
      return UIManager.openWin(WinType.LackPeopleWin)
    case 'level':
      return toast(CommonText.Tips.playerLvLimit.format(obstacle.need))
    case 'money':
      return offerMoney(price.find(({ id }) => id === obstacle.itemNo)!)
    case 'materials':
      return UIManager.openWin(WinType.ShortTipsWin, { materials: obstacle.short })
    default:
      return toast(missingBuilding(obstacle))
  }
}

function missingBuilding({ reason, kind, have, need }: Extract<UpgradeObstacle, { kind: number }>) {
  const { buildUpMake, buildCountLv, buildCountLack } = CommonText.Building
  const name = buildData.getBuildingDescConf(kind)?.name ?? ''
  if (reason === 'buildingLevel') return buildCountLv.format(name, need)
  return have === 0 ? buildUpMake.format(name) : buildCountLack.format(name, need)
}

function offerMoney({ id, num }: Need) {
  const jumpcallback = () => UIManager.closeWin(WinType.BuildingWin)
  if (id === GOLD_ITEM_ID) UIManager.openWin(WinType.ShortTipsWin, { materials: [{ id, num }] })
  else UIManager.openWin(WinType.LackTipsWin, { type: id, count: num, jumpcallback })
}

export const BuildingCtrl = new ProductionController()
