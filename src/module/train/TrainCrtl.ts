/** Sends the player's requests about trains, follows the server's pushes, and tells the windows and the map. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { UseType } from '../../../rules/speedUp.ts'
import { ask, hear } from '../../core/ask.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { NetManger } from '../../core/NetManger.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_TRAIN } from '../../map/build/buildDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { toast } from '../common/toast.ts'
import { askFirstLoad } from '../main/firstLoads.ts'
import { mainData } from '../main/mainData.ts'
import { BY_FINISH_TIME, TrainData } from './TrainData.ts'
import { OrderState } from './TrainDefine.ts'

class TrainController {
  init() {
    EventManager.regEvent(EventType.UpdateMainTrainIcon, this.showOutFlow, this)
    NetManger.addMsgListener(SCProtos.TrainUpdateNotify, this.takeTrain, this)
    NetManger.addMsgListener(SCProtos.TrainUpdateState, this.takeState, this)
    NetManger.addMsgListener(SCProtos.TrainFreeTimes, this.takeFreeTimes, this)
    NetManger.addMsgListener(SCProtos.TrainUpdateLv, this.takeLevel, this)
    NetManger.addMsgListener(SCProtos.TrainDoubleTimes, this.takeDoubleTimes, this)
    hear(SCProtos.TrainAccelerate, SPEED_UP)
    hear(SCProtos.TrainGetPrize, { accepted: reply => this.backTrainGetPrize(reply) })
    hear(SCProtos.TrainRefresh, { accepted: () => this.backTrainRefresh() })
  }

  /** The map hears of trains that came, left or returned while the connection was lost. */
  reload() {
    const accepted = (reply: Proto.Train.G2C_TrainGetData) => {
      const before = reply.trainList.map(({ id }) => TrainData.getTrainData(id)?.state)
      TrainData.initTrainDatas(reply)
      announceTrains()
      for (const [i, { id: trianID, state }] of reply.trainList.entries()) {
        if (before[i] === undefined) EventManager.sendEvent(EventType.UpdateTrainByID, { trianID })
        else if (before[i] !== state) EventManager.sendEvent(EventType.UpdateTrainStateByID, { trianID })
      }
    }
    ask(CSProtos.TrainGetData, {}, { accepted })
  }

  turnToTrainBuilding() {
    mapMgr.camera.moveMapToTile(64, 98)
  }

  /** The station glows while there is something to do. */
  showOutFlow() {
    const station = buildData.getBuildDataByCfgBuilding(BUILD_NO_TRAIN)
    if (station) buildCtrl.getBuildObject(station.buildId)?.updateOutFlowEffect()
  }

  requestTrainGetData() {
    askFirstLoad('train', CSProtos.TrainGetData, reply => {
      TrainData.initTrainDatas(reply)
      announceTrains()
    })
  }

  /** `index` counts from 1. Missing goods are bought for at most `diamonds`: without them, only stock is loaded. */
  requestTrainPutIn(id: number, index: number, diamonds = 0) {
    const request = { id, index, diamonds }
    ask(CSProtos.TrainPutIn, request, {
      accepted(reply) {
        TrainData.updateOrderState(reply.id, reply.index - 1, OrderState.Loader)
        EventManager.sendEvent(EventType.TrainPutIn, reply)
        EventManager.sendEvent(EventType.UpdateMainTrainIcon)
      },
      refused: () => Log.log('放入材料失败！'),
    })
  }

  requestTrainUnlock(id: number) {
    const request = { id }
    ask(CSProtos.TrainUnlock, request, {
      accepted(reply) {
        EventManager.sendEvent(EventType.UpdateTrains, reply)
        EventManager.sendEvent(EventType.UpdateMainTrainIcon)
      },
      refused: () => EventManager.sendEvent(EventType.UpdateMainTrainIcon),
    })
  }

  requestTrainAccelerate(id: number, type: UseType, itemList: readonly Proto.Common.Item[] = []) {
    const request = { id, type, itemList }
    ask(CSProtos.TrainAccelerate, request, SPEED_UP)
  }

  requestTrainGetPrize(id: number, isDouble = false) {
    const request = { id, isDouble: isDouble ? 1 : 0 }
    ask(CSProtos.TrainGetPrize, request, {
      accepted: reply => this.backTrainGetPrize(reply),
    })
  }

  requestTrainRefresh(id: number) {
    const request = { id }
    ask(CSProtos.TrainRefresh, request, { accepted: () => this.backTrainRefresh() })
  }

  backTrainAccelerate(reply: Proto.Train.G2C_TrainAccelerate) {
    TrainData.updateTrainState(reply.id, BY_FINISH_TIME, reply.finishTime)
    EventManager.sendEvent(EventType.UpdateTrainState, reply)
    toast(CommonText.Tips.accelerationSucces)
    EventManager.sendEvent(EventType.UpdateMainTrainIcon)
  }

  /** The prizes come with `ItemChange`, the next order with `TrainUpdateNotify`. */
  backTrainGetPrize({ id, isDouble }: Proto.Train.G2C_TrainGetPrize) {
    if (isDouble === 1) TrainData.doubleTimes++
    RedPointManager.update(RedPointType.Train, false, id)
    mainData.playerInfo.train.value++
    EventManager.sendEvent(EventType.UpdateMainTrainIcon)
  }

  backTrainRefresh() {
    TrainData.freeTimes = 0
    announceTrains()
  }

  private takeTrain({ train }: Proto.Train.G2C_TrainUpdateNotify) {
    if (!train) return
    TrainData.updateTrainData(train.id, train)
    announceTrains()
    EventManager.sendEvent(EventType.UpdateTrainByID, { trianID: train.id })
  }

  private takeState({ id, state, finishTime }: Proto.Train.G2C_TrainUpdateState) {
    TrainData.updateTrainState(id, state, finishTime)
    announceTrains()
    EventManager.sendEvent(EventType.UpdateTrainStateByID, { trianID: id })
  }

  private takeLevel({ id, lv, exp }: Proto.Train.G2C_TrainUpdateLv) {
    TrainData.updateTrainLv(id, lv, exp)
    EventManager.sendEvent(EventType.UpdateTrainsExp)
  }

  private takeFreeTimes({ freeTimes }: Proto.Train.G2C_TrainFreeTimes) {
    TrainData.freeTimes = freeTimes
  }

  private takeDoubleTimes({ doubleTimes }: Proto.Train.G2C_TrainDoubleTimes) {
    TrainData.doubleTimes = doubleTimes
  }
}

/** Also after an advertisement. */
const SPEED_UP = {
  accepted: (reply: Proto.Train.G2C_TrainAccelerate) => TrainCrtl.backTrainAccelerate(reply),
  refused: () => toast(CommonText.Tips.accelerationFail),
}

function announceTrains() {
  EventManager.sendEvent(EventType.UpdateTrains)
  EventManager.sendEvent(EventType.UpdateMainTrainIcon)
}

export const TrainCrtl = new TrainController()
