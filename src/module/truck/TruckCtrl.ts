/** The trucks' link to the server. What its answers do lies in `ctrl/`. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { AdType } from '../../../rules/AdType.ts'
import { UseType } from '../../../rules/speedUp.ts'
import { FuncEnum } from '../../../rules/unlocking.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_TRUCK } from '../../map/build/buildDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { fleetAnswers } from './ctrl/fleetAnswers.ts'
import { journeyAnswers } from './ctrl/journeyAnswers.ts'
import { loadingAnswers } from './ctrl/loadingAnswers.ts'

class TruckController {
  init() {
    EventManager.regEvent(EventType.UpdateMainTruckIcon, this.showOutFlow, this)
    EventManager.regEvent(EventType.AccessGame, this.requestTruckData, this)
    EventManager.regEvent(EventType.ReconnectLogin, this.askAgain, this)
    EventManager.regEvent(EventType.UpdateLevel, this.getAllTruckData, this)
    EventManager.regEvent(EventType.ShowMainHouseLvTips, this.getAllTruckData, this)
    NetManger.addMsgListener(SCProtos.TruckUnlockNotify, fleetAnswers.truckPush, this)
    NetManger.addMsgListener(SCProtos.TruckMapData, fleetAnswers.destinationPush, this)
    NetManger.addMsgListener(SCProtos.TruckOrderData, loadingAnswers.orderPush, this)
    NetManger.addMsgListener(SCProtos.TruckOrderEnd, journeyAnswers.endPush, this)
    NetManger.addMsgListener(SCProtos.TruckOrderEvent, journeyAnswers.eventPush, this)
    NetManger.addMsgListener(SCProtos.TruckAccelerate, journeyAnswers.accelerate, this)
  }

  turnToTruckBuilding() {
    mapMgr.camera.moveMapToTile(65, 79)
  }

  /** The yard glows while there is something to do. */
  showOutFlow() {
    const yard = buildData.getBuildDataByCfgBuilding(BUILD_NO_TRUCK)
    if (yard) buildCtrl.getBuildObject(yard.buildId)?.updateOutFlowEffect()
  }

  requestTruckData() {
    NetManger.send(CSProtos.TruckData, {}, fleetAnswers.data)
  }

  getAllTruckData() {
    if (mainCtrl.checkFuncMatchCondition(FuncEnum.Truck)) this.requestTruckData()
  }

  requestTruckUnlock(id: number) {
    NetManger.send(CSProtos.TruckUnlock, { id }, fleetAnswers.unlock)
  }

  requestTruckUpgrade(id: number) {
    NetManger.send(CSProtos.TruckUpgrade, { id }, fleetAnswers.upgrade)
  }

  /** `index` counts from 1. What is missing is paid for with diamonds. */
  requestTruckPutIn(mapId: number, orderId: number, index: number) {
    NetManger.send(CSProtos.TruckPutIn, { mapId, orderId, index }, loadingAnswers.putIn)
  }

  requestTruckAssign(mapId: number, orderId: number, truckId: number) {
    NetManger.send(CSProtos.TruckAssign, { mapId, orderId, truckId }, loadingAnswers.assign)
  }

  requestTruckCancel(mapId: number, orderId: number) {
    NetManger.send(CSProtos.TruckCancel, { mapId, orderId }, loadingAnswers.cancel)
  }

  requestTruckAssignCard(mapId: number, orderId: number, cardId: number) {
    NetManger.send(CSProtos.TruckAssignCard, { mapId, orderId, cardId }, loadingAnswers.assignCard)
  }

  requestTruckCancelCard(mapId: number, orderId: number) {
    NetManger.send(CSProtos.TruckCancelCard, { mapId, orderId }, loadingAnswers.cancelCard)
  }

  requestTruckStart(mapId: number, orderId: number) {
    NetManger.send(CSProtos.TruckStart, { mapId, orderId }, journeyAnswers.start)
  }

  requestTruckGiveUp(mapId: number, orderId: number) {
    NetManger.send(CSProtos.TruckGiveUp, { mapId, orderId }, loadingAnswers.giveUp)
  }

  requestTructAccelerate(mapId: number, orderId: number, type: UseType, itemList: Proto.Common.Item[] = []) {
    const request = { mapId, orderId, type, itemList }
    if (type === UseType.AD) SdkManager.playRewardAd(CSProtos.TruckAccelerate, request, AdType.TruckTransportAcc)
    else NetManger.send(CSProtos.TruckAccelerate, request, journeyAnswers.accelerate)
  }

  /** `opt` 1 takes the event on, 0 skips it; `answer` is a riddle's. */
  requestTruckSubmit(mapId: number, orderId: number, index: number, opt: number, answer = 0) {
    NetManger.send(CSProtos.TruckSubmit, { mapId, orderId, index, opt, answer }, journeyAnswers.submit)
  }

  requestTruckGetPrize(mapId: number, orderId: number) {
    NetManger.send(CSProtos.TruckGetPrize, { mapId, orderId }, journeyAnswers.prize)
  }

  /** A truck may have come back while the connection was lost. */
  private askAgain() {
    NetManger.send(CSProtos.TruckData, {}, reply => {
      fleetAnswers.data(reply)
      EventManager.sendEvent(EventType.UpdateWaitingTruck)
    })
  }
}

export const TruckCtrl = new TruckController()
