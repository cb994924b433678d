/** Asks the server to produce, collect and upgrade. What comes of a job is never worked out here: the server says. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { MaterialSource } from '../../../rules/production.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { AdType } from '../main/mainDefine.ts'
import { applyQueueList } from './ctrl/applyQueueList.ts'
import { checkUpgrade } from './ctrl/checkUpgrade.ts'
import { QueuePoll } from './ctrl/QueuePoll.ts'

type QueueList = Proto.Building.G2C_BuildGetProductQueueList

class ProductionController {
  private poll = new QueuePoll(() => this.GetProductQueueList())

  init() {
    this.poll.stop()
    this.poll = new QueuePoll(() => this.GetProductQueueList())
    NetManger.addMsgListener(SCProtos.BuildGetProductQueue, this.updateProductQueue, this)
    NetManger.addMsgListener(SCProtos.AddProductToQueue, this.recvAddProductToQueue, this)
    NetManger.addMsgListener(SCProtos.BuildUnlockProductSlot, this.recvBuildUnlockProductSlot, this)
  }

  /** One of the first loads. */
  preGetProductQueueList() {
    const onReply = (reply: QueueList) => {
      if (reply.errorCode) mainCtrl.failFirstLoad()
      this.updateProductQueue(reply)
      EventManager.sendEvent(EventType.GameDataLoadFinish)
    }
    NetManger.send(CSProtos.BuildGetProductQueue, {}, onReply, this, () => mainCtrl.failFirstLoad())
  }

  GetProductQueueList() {
    const onReply = (reply: QueueList) => (reply.errorCode ? this.poll.retry() : this.updateProductQueue(reply))
    NetManger.send(CSProtos.BuildGetProductQueue, {}, onReply, this, () => this.poll.retry())
  }

  updateProductQueue(list: QueueList) {
    if (list.errorCode) return
    // First, so that a listener that throws doesn't end the polling.
    this.poll.watch(list.productQueueList)
    applyQueueList(list)
  }

  AddProductToQueue(buildId: number, productNo: number, type = MaterialSource.Stock) {
    const request = { buildId, productNo, type }
    if (type === MaterialSource.Ad)
      SdkManager.playRewardAd(CSProtos.AddProductToQueue, request, AdType.ProduceMaterials)
    else NetManger.send(CSProtos.AddProductToQueue, request, this.recvAddProductToQueue, this)
  }

  recvAddProductToQueue({ errorCode }: Proto.Building.G2C_BuildAddProductToQueue) {
    if (!errorCode) EventManager.sendEvent(EventType.AddProductFinish)
  }

  /** `slot` counts from 1, here and in the box. */
  CancelProductQueue(buildId: number, slot: number) {
    NetManger.send(CSProtos.CancelProductQueue, { buildId, slot }, () => {}, this)
  }

  /** `onReply` also gets a refusal. */
  CollectProduct(buildId: number, slot: number, onReply?: (reply: Proto.Building.G2C_BuildCollectProduct) => void) {
    NetManger.send(CSProtos.BuildCollectProduct, { buildId, slot }, reply => onReply?.(reply), this)
  }

  UnlockProductSlot(buildId: number) {
    NetManger.send(CSProtos.BuildUnlockProductSlot, { buildId }, this.recvBuildUnlockProductSlot, this)
  }

  recvBuildUnlockProductSlot(reply: Proto.Building.G2C_BuildUnlockProductSlot) {
    if (reply.errorCode || !reply.buildData) return
    buildData.updateBuildData([reply.buildData])
    EventManager.sendEvent(EventType.UnlockProductQueue)
  }

  /** Has the gaps in a building's box closed. */
  BuildUpdateFinishProduct(buildId: number, onAnswered?: () => void) {
    const onReply = ({ errorCode, finishProduct }: Proto.Building.G2C_BuildUpdateFinishProduct) => {
      onAnswered?.()
      if (errorCode || finishProduct.length === 0) return
      buildData.sortFinishProduct(finishProduct)
      EventManager.sendEvent(EventType.UpdateFinishProduct, [finishProduct[0].buildId])
    }
    NetManger.send(CSProtos.BuildUpdateFinishProduct, { buildId }, onReply, this)
  }

  /** Begins an upgrade or a repair. */
  sendBuildUpMsg(buildId: number) {
    const onReply = (reply: Proto.Building.G2C_BuildLevelUp) => {
      if (reply.errorCode || !reply.buildData) return
      buildData.updateBuildData([reply.buildData])
      if (reply.buildQueueData) buildData.updateBuildQueue([reply.buildQueueData])
      buildCtrl.updateBuildObject(reply.buildData.buildId)
    }
    NetManger.send(CSProtos.BuildLvlUp, { buildId }, onReply, this)
  }

  checkBuildUpCondition(buildId: number, quiet = true) {
    return checkUpgrade(buildId, quiet)
  }
}

export const BuildingCtrl = new ProductionController()
