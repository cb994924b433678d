/**
 * Asks the server about the trucks, follows its pushes, and tells windows, main screen and village. An answer that is late
 * comes to the next question of its kind, so what has changed is read from the answer.
 */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { AdType } from '../../../rules/AdType.ts'
import { CardState } from '../../../rules/card.ts'
import { UseType } from '../../../rules/speedUp.ts'
import { FuncEnum } from '../../../rules/unlocking.ts'
import { ask, hear } from '../../core/ask.ts'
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
import { mainData } from '../main/mainData.ts'
import { isBack, TruckData } from './TruckData.ts'

class TruckController {
  init() {
    EventManager.regEvent(EventType.UpdateMainTruckIcon, this.showOutFlow, this)
    EventManager.regEvent(EventType.AccessGame, () => this.requestTruckData(), this)
    EventManager.regEvent(EventType.UpdateLevel, this.getAllTruckData, this)
    EventManager.regEvent(EventType.ShowMainHouseLvTips, this.getAllTruckData, this)
    NetManger.addMsgListener(SCProtos.TruckUnlockNotify, this.recvTruck, this)
    NetManger.addMsgListener(SCProtos.TruckMapData, this.recvDestination, this)
    NetManger.addMsgListener(SCProtos.TruckOrderData, this.recvOrder, this)
    NetManger.addMsgListener(SCProtos.TruckOrderEnd, this.recvOrderEnd, this)
    NetManger.addMsgListener(SCProtos.TruckOrderEvent, this.recvOrderEvent, this)
    hear(SCProtos.TruckAccelerate, SPEED_UP)
  }

  /** A truck may have come back while the connection was lost. */
  reload() {
    this.requestTruckData(() => EventManager.sendEvent(EventType.UpdateWaitingTruck))
  }

  turnToTruckBuilding() {
    mapMgr.camera.moveMapToTile(65, 79)
  }

  /** The yard glows while there is something to do. */
  showOutFlow() {
    const yard = buildData.getBuildDataByCfgBuilding(BUILD_NO_TRUCK)
    if (yard) buildCtrl.getBuildObject(yard.buildId)?.updateOutFlowEffect()
  }

  requestTruckData(done?: () => void) {
    const accepted = (reply: Proto.Truck.G2C_TruckData) => {
      TruckData.initAllTruckData(reply)
      EventManager.sendEvent(EventType.UpdateTruck)
      announceOrders()
      done?.()
    }
    ask(CSProtos.TruckData, {}, { accepted })
  }

  getAllTruckData() {
    if (mainData.isFuncUnlock(FuncEnum.Truck)) this.requestTruckData()
  }

  /** The truck itself comes by its push. */
  requestTruckUnlock(id: number) {
    const request = { id }
    ask(CSProtos.TruckUnlock, request, {
      accepted(reply) {
        EventManager.sendEvent(EventType.UpdateTruckUnlock, reply.id)
        toast(CommonText.truck.unLockSucc)
        announceIcon()
      },
      refused: () => toast(CommonText.truck.unLockFail),
    })
  }

  requestTruckUpgrade(id: number) {
    const request = { id }
    ask(CSProtos.TruckUpgrade, request, {
      accepted(reply) {
        TruckData.updateTruckUpgradeData(reply.id, reply.lv, reply.exp)
        EventManager.sendEvent(EventType.UpdateTruckUnlock, reply.id)
      },
      refused: () => toast(CommonText.truck.upgradeFail),
    })
  }

  /** `index` counts from 1. Missing goods are bought for at most `diamonds`: without them, only stock is loaded. */
  requestTruckPutIn(mapId: number, orderId: number, index: number, diamonds = 0) {
    const request = { mapId, orderId, index, diamonds }
    ask(CSProtos.TruckPutIn, request, {
      accepted(reply) {
        TruckData.updateOrderState(reply.mapId, reply.orderId, reply.index - 1)
        EventManager.sendEvent(EventType.TruckPutIn, reply)
        announceIcon()
      },
    })
  }

  requestTruckAssign(mapId: number, orderId: number, truckId: number) {
    const request = { mapId, orderId, truckId }
    ask(CSProtos.TruckAssign, request, {
      accepted({ mapId, orderId, truckId }) {
        TruckData.updateOrderAssignTruck(mapId, orderId, truckId)
        EventManager.sendEvent(EventType.UpdateAppoint, { mapId, orderId, truckId, isCancel: false })
        announceIcon()
      },
    })
  }

  requestTruckCancel(mapId: number, orderId: number) {
    const request = { mapId, orderId }
    ask(CSProtos.TruckCancel, request, {
      accepted({ mapId, orderId }) {
        TruckData.cancelOrderAssignTruck(mapId, orderId)
        EventManager.sendEvent(EventType.UpdateAppoint, { mapId, orderId, isCancel: true })
        announceIcon()
      },
    })
  }

  requestTruckAssignCard(mapId: number, orderId: number, cardId: number) {
    const request = { mapId, orderId, cardId }
    ask(CSProtos.TruckAssignCard, request, {
      accepted({ mapId, orderId, cardId }) {
        const card = CardData.getCardData(cardId)
        if (card) card.state = CardState.onTruck
        TruckData.updateOrderCard(mapId, orderId, cardId)
        EventManager.sendEvent(EventType.UpdateAppointCard, { mapId, orderId, cardId, isCancel: false })
      },
    })
  }

  requestTruckCancelCard(mapId: number, orderId: number) {
    const request = { mapId, orderId }
    ask(CSProtos.TruckCancelCard, request, {
      accepted({ mapId, orderId }) {
        TruckData.updateOrderCard(mapId, orderId, 0)
        EventManager.sendEvent(EventType.UpdateAppointCard, { mapId, orderId, isCancel: true })
      },
    })
  }

  requestTruckGiveUp(mapId: number, orderId: number) {
    const request = { mapId, orderId }
    ask(CSProtos.TruckGiveUp, request, {
      accepted({ mapId, orderId, cd }) {
        const stored = TruckData.getSmallestCd(mapId)
        if (stored === 0 || stored < TimeManager.serverTime || stored > cd) TruckData.setSmallestCd(mapId, cd)
        TruckData.delOrderData(mapId, orderId)
        announceOrders()
      },
    })
  }

  requestTruckStart(mapId: number, orderId: number) {
    const request = { mapId, orderId }
    ask(CSProtos.TruckStart, request, {
      accepted({ mapId, orderId, finishTime }) {
        TruckData.updateOrderTime(mapId, orderId, finishTime)
        announceOrders()
        const order = TruckData.getOrderData(mapId, orderId)
        if (order) EventManager.sendEvent(EventType.TruckSendGood, { truckID: order.truckId })
      },
    })
  }

  requestTructAccelerate(mapId: number, orderId: number, type: UseType, itemList: Proto.Common.Item[] = []) {
    const request = { mapId, orderId, type, itemList }
    if (type === UseType.AD) SdkManager.playRewardAd(CSProtos.TruckAccelerate, request, AdType.TruckTransportAcc)
    else ask(CSProtos.TruckAccelerate, request, SPEED_UP)
  }

  /** `opt` 1 takes the event on, 0 skips it; `answer` is a riddle's, `cardId` the card that takes on a challenge. */
  requestTruckSubmit(mapId: number, orderId: number, index: number, opt: number, { answer = 0, cardId = 0 } = {}) {
    const request = { mapId, orderId, index, opt, answer, cardId }
    ask(CSProtos.TruckSubmit, request, {
      accepted(reply) {
        TruckData.updateOrderEventState(reply.mapId, reply.orderId, reply.index)
        EventManager.sendEvent(EventType.UpdataEventView)
        if (reply.itemList.length === 0) return
        const isRight = TruckData.getEventAnswerRight(reply.mapId, reply.orderId, reply.index, reply.answer)
        UIManager.openWin(WinType.RewardTips, { itemDatas: reply.itemList, answer: isRight })
      },
    })
  }

  /** The prize itself comes by the item push. The list, the button and the last event of the road all lead here. */
  requestTruckGetPrize(mapId: number, orderId: number) {
    const request = { mapId, orderId }
    const accepted = ({ mapId, orderId }: Proto.Truck.G2C_TruckGetPrize) => {
      const map = TruckData.getMapData(mapId)
      if (map) map.finishCount++
      TruckData.delOrderData(mapId, orderId)
      announceOrders()
      EventManager.sendEvent(EventType.UpdateWaitingTruck)
      mainData.playerInfo.truck.value++
    }
    const prize = () => ask(CSProtos.TruckGetPrize, request, { accepted })
    once(`truck prize ${mapId} ${orderId}`, prize)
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

/** Also after an advertisement. */
const SPEED_UP = {
  accepted({ mapId, orderId, finishTime }: Proto.Truck.G2C_TruckAccelerate) {
    TruckData.updateOrderTime(mapId, orderId, finishTime)
    toast(CommonText.Tips.accelerationSucces)
    EventManager.sendEvent(EventType.UpdateOrderTime)
  },
  refused: () => toast(CommonText.Tips.accelerationFail),
}

function announceIcon() {
  EventManager.sendEvent(EventType.UpdateMainTruckIcon)
}

function announceOrders() {
  EventManager.sendEvent(EventType.UpdateLogisticsInfo)
  announceIcon()
}

export const TruckCtrl = new TruckController()
