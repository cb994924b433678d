/** Asks the server about the trucks, follows its pushes, and tells windows, main screen and village. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { AdType } from '../../../rules/AdType.ts'
import { CardState } from '../../../rules/card.ts'
import { UseType } from '../../../rules/speedUp.ts'
import { FuncEnum } from '../../../rules/unlocking.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { once } from '../../core/singleTap.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_TRUCK } from '../../map/build/buildDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { CardData } from '../card/CardData.ts'
import { toast } from '../common/toast.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { isBack, TruckData } from './TruckData.ts'

class TruckController {
  init() {
    EventManager.regEvent(EventType.UpdateMainTruckIcon, this.showOutFlow, this)
    EventManager.regEvent(EventType.AccessGame, this.requestTruckData, this)
    EventManager.regEvent(EventType.UpdateLevel, this.getAllTruckData, this)
    EventManager.regEvent(EventType.ShowMainHouseLvTips, this.getAllTruckData, this)
    NetManger.addMsgListener(SCProtos.TruckUnlockNotify, this.recvTruck, this)
    NetManger.addMsgListener(SCProtos.TruckMapData, this.recvDestination, this)
    NetManger.addMsgListener(SCProtos.TruckOrderData, this.recvOrder, this)
    NetManger.addMsgListener(SCProtos.TruckOrderEnd, this.recvOrderEnd, this)
    NetManger.addMsgListener(SCProtos.TruckOrderEvent, this.recvOrderEvent, this)
    NetManger.addMsgListener(SCProtos.TruckAccelerate, this.recvAccelerate, this)
  }

  /** A truck may have come back while the connection was lost. */
  reload() {
    NetManger.send(CSProtos.TruckData, {}, reply => {
      this.recvAll(reply)
      EventManager.sendEvent(EventType.UpdateWaitingTruck)
    })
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
    NetManger.send(CSProtos.TruckData, {}, this.recvAll, this)
  }

  getAllTruckData() {
    if (mainCtrl.checkFuncMatchCondition(FuncEnum.Truck)) this.requestTruckData()
  }

  /** The truck itself comes by its push. */
  requestTruckUnlock(id: number) {
    NetManger.send(CSProtos.TruckUnlock, { id }, reply => {
      if (reply.errCode) return toast(CommonText.truck.unLockFail)
      EventManager.sendEvent(EventType.UpdateTruckUnlock, reply.id)
      toast(CommonText.truck.unLockSucc)
      announceIcon()
    })
  }

  requestTruckUpgrade(id: number) {
    NetManger.send(CSProtos.TruckUpgrade, { id }, reply => {
      if (reply.errCode) return toast(CommonText.truck.upgradeFail)
      TruckData.updateTruckUpgradeData(reply.id, reply.lv, reply.exp)
      EventManager.sendEvent(EventType.UpdateTruckUnlock, reply.id)
    })
  }

  /** `index` counts from 1. Missing goods are bought for at most `diamonds`: without them, only stock is loaded. */
  requestTruckPutIn(mapId: number, orderId: number, index: number, diamonds = 0) {
    NetManger.send(CSProtos.TruckPutIn, { mapId, orderId, index, diamonds }, reply => {
      if (reply.errCode) return
      TruckData.updateOrderState(reply.mapId, reply.orderId, reply.index - 1)
      EventManager.sendEvent(EventType.TruckPutIn, reply)
      announceIcon()
    })
  }

  requestTruckAssign(mapId: number, orderId: number, truckId: number) {
    NetManger.send(CSProtos.TruckAssign, { mapId, orderId, truckId }, ({ errCode }) => {
      if (errCode) return
      TruckData.updateOrderAssignTruck(mapId, orderId, truckId)
      EventManager.sendEvent(EventType.UpdateAppoint, { mapId, orderId, truckId, isCancel: false })
      announceIcon()
    })
  }

  requestTruckCancel(mapId: number, orderId: number) {
    NetManger.send(CSProtos.TruckCancel, { mapId, orderId }, ({ errCode }) => {
      if (errCode) return
      TruckData.cancelOrderAssignTruck(mapId, orderId)
      EventManager.sendEvent(EventType.UpdateAppoint, { mapId, orderId, isCancel: true })
      announceIcon()
    })
  }

  requestTruckAssignCard(mapId: number, orderId: number, cardId: number) {
    NetManger.send(CSProtos.TruckAssignCard, { mapId, orderId, cardId }, ({ errCode }) => {
      if (errCode) return
      const card = CardData.getCardData(cardId)
      if (card) card.state = CardState.onTruck
      TruckData.updateOrderCard(mapId, orderId, cardId)
      EventManager.sendEvent(EventType.UpdateAppointCard, { mapId, orderId, cardId, isCancel: false })
    })
  }

  requestTruckCancelCard(mapId: number, orderId: number) {
    NetManger.send(CSProtos.TruckCancelCard, { mapId, orderId }, ({ errCode }) => {
      if (errCode) return
      TruckData.updateOrderCard(mapId, orderId, 0)
      EventManager.sendEvent(EventType.UpdateAppointCard, { mapId, orderId, isCancel: true })
    })
  }

  requestTruckGiveUp(mapId: number, orderId: number) {
    NetManger.send(CSProtos.TruckGiveUp, { mapId, orderId }, ({ errCode, cd }) => {
      if (errCode) return
      const stored = TruckData.getSmallestCd(mapId)
      if (stored === 0 || stored < TimeManager.serverTime || stored > cd) TruckData.setSmallestCd(mapId, cd)
      TruckData.delOrderData(mapId, orderId)
      announceOrders()
    })
  }

  requestTruckStart(mapId: number, orderId: number) {
    NetManger.send(CSProtos.TruckStart, { mapId, orderId }, ({ errCode, finishTime }) => {
      if (errCode) return
      TruckData.updateOrderTime(mapId, orderId, finishTime)
      announceOrders()
      const order = TruckData.getOrderData(mapId, orderId)
      if (order) EventManager.sendEvent(EventType.TruckSendGood, { truckID: order.truckId })
    })
  }

  requestTructAccelerate(mapId: number, orderId: number, type: UseType, itemList: Proto.Common.Item[] = []) {
    const request = { mapId, orderId, type, itemList }
    if (type === UseType.AD) SdkManager.playRewardAd(CSProtos.TruckAccelerate, request, AdType.TruckTransportAcc)
    else NetManger.send(CSProtos.TruckAccelerate, request, this.recvAccelerate, this)
  }

  /** `opt` 1 takes the event on, 0 skips it; `answer` is a riddle's, `cardId` the card that takes on a challenge. */
  requestTruckSubmit(mapId: number, orderId: number, index: number, opt: number, { answer = 0, cardId = 0 } = {}) {
    NetManger.send(CSProtos.TruckSubmit, { mapId, orderId, index, opt, answer, cardId }, reply => {
      if (reply.errCode) return
      TruckData.updateOrderEventState(reply.mapId, reply.orderId, reply.index)
      EventManager.sendEvent(EventType.UpdataEventView)
      if (reply.itemList.length === 0) return
      const isRight = TruckData.getEventAnswerRight(reply.mapId, reply.orderId, reply.index, reply.answer)
      UIManager.openWin(WinType.RewardTips, { itemDatas: reply.itemList, answer: isRight })
    })
  }

  /** The prize itself comes by the item push. The list, the button and the last event of the road all lead here. */
  requestTruckGetPrize(mapId: number, orderId: number) {
    const onReply = ({ errCode }: Proto.Truck.G2C_TruckGetPrize) => {
      if (errCode) return
      const map = TruckData.getMapData(mapId)
      if (map) map.finishCount++
      TruckData.delOrderData(mapId, orderId)
      announceOrders()
      EventManager.sendEvent(EventType.UpdateWaitingTruck)
      mainData.playerInfo.truck.value++
    }
    once(`truck prize ${mapId} ${orderId}`, () => NetManger.send(CSProtos.TruckGetPrize, { mapId, orderId }, onReply))
  }

  private recvAll(reply: Proto.Truck.G2C_TruckData) {
    TruckData.initAllTruckData(reply)
    EventManager.sendEvent(EventType.UpdateTruck)
    announceOrders()
  }

  private recvTruck({ truck }: Proto.Truck.G2C_TruckUnlockNotify) {
    if (!truck) return
    TruckData.updateTruckData(truck)
    EventManager.sendEvent(EventType.UpdateTruckUnlock, truck.id)
    announceIcon()
  }

  private recvDestination({ map }: Proto.Truck.G2C_TruckMapData) {
    if (!map) return
    TruckData.updateMapData(map)
    EventManager.sendEvent(EventType.UpdateTruck)
    announceIcon()
  }

  private recvOrder({ order }: Proto.Truck.G2C_TruckOrderData) {
    if (!order) return
    TruckData.updateOrderData(order)
    TruckData.setSmallestCd(order.mapId, 0)
    announceOrders()
  }

  private recvAccelerate({ errCode, mapId, orderId, finishTime }: Proto.Truck.G2C_TruckAccelerate) {
    if (errCode) return toast(CommonText.Tips.accelerationFail)
    TruckData.updateOrderTime(mapId, orderId, finishTime)
    toast(CommonText.Tips.accelerationSucces)
    EventManager.sendEvent(EventType.UpdateOrderTime)
  }

  private recvOrderEvent(push: Proto.Truck.G2C_TruckOrderEvent) {
    TruckData.updateOrderEvent(push)
    announceOrders()
  }

  private recvOrderEnd({ mapId, orderId, state }: Proto.Truck.G2C_TruckOrderEnd) {
    TruckData.updateOrderEndState(mapId, orderId, state)
    announceOrders()
    const truckID = TruckData.getOrderData(mapId, orderId)?.truckId
    if (truckID && isBack({ state })) EventManager.sendEvent(EventType.TruckFinishSend, { truckID })
    EventManager.sendEvent(EventType.UpdateWaitingTruck)
  }
}

function announceIcon() {
  EventManager.sendEvent(EventType.UpdateMainTruckIcon)
}

function announceOrders() {
  EventManager.sendEvent(EventType.UpdateLogisticsInfo)
  announceIcon()
}

export const TruckCtrl = new TruckController()
