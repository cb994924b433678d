/** Asks the server to put up, finish, speed up and move buildings, and follows its answers. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { UseType } from '../../../rules/speedUp.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { tellSpeedUp } from '../tellSpeedUp.ts'
import { buildData } from './buildData.ts'
import { BUILD_NO_MAINHOUSE, type BuildDirection, STATION_ROW, TRUCK_YARD_ROW } from './buildDefine.ts'
import { BuildRegistry } from './ctrl/BuildRegistry.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** These three carry the building's id. */
    [EventType.BuildCreate]: number
    [EventType.BuildAccelerate]: number
    [EventType.BuildLayoutChange]: number
    [EventType.BuildUpgradeFinish]: { buildID: number }
    /** The main house's new row of `Building`. */
    [EventType.ShowMainHouseLvTips]: number
  }
}

type Items = readonly Proto.Common.Item[]

class BuildController extends BuildRegistry {
  override init() {
    super.init()
    NetManger.addMsgListener(SCProtos.BuildUpdateBuildings, this.recvUpdateBuildings, this)
    NetManger.addMsgListener(SCProtos.BuildUpdateTimes, this.recvUpdateTimes, this)
    // The answers to speed-ups that an advertisement has paid for.
    NetManger.addMsgListener(SCProtos.BuildAccelerate, this.recvAccelerate, this)
    NetManger.addMsgListener(SCProtos.BuildAccelerateProduct, this.recvAccelerateProduct, this)
  }

  /** `buildNo` is the kind's first row; the position is the front tile. */
  reqBuildCreate(buildNo: number, posX: number, posY: number, direction: BuildDirection) {
    NetManger.send(CSProtos.BuildCreate, { buildNo, posX, posY, direction }, this.recvCreate, this)
  }

  /** Confirms work whose time is up. */
  reqFinishBuild(buildId: number) {
    NetManger.send(CSProtos.BuildFinish, { buildId }, this.recvFinish, this)
  }

  reqBuildAccelerate(buildId: number, type: UseType, itemList: Items = []) {
    NetManger.send(CSProtos.BuildAccelerate, { buildId, type, itemList }, this.recvAccelerate, this)
  }

  /** The changed queue comes as a push. */
  reqBuildAccelerateProduct(buildId: number, type: UseType, itemList: Items = []) {
    NetManger.send(CSProtos.BuildAccelerateProduct, { buildId, type, itemList }, this.recvAccelerateProduct, this)
  }

  /** Leaves the object alone: it takes its new place when `onMoved` puts it down. */
  reqChangeBuildLayout(buildId: number, posX: number, posY: number, direction: BuildDirection, onMoved?: () => void) {
    NetManger.send(
      CSProtos.BuildChangeLayout,
      { buildId, posX, posY, direction },
      ({ errorCode, buildData: build }) => {
        if (errorCode || !build) return
        buildData.updateBuildData([build])
        EventManager.sendEvent(EventType.BuildLayoutChange, build.buildId)
        SoundManager.play('All', 'btn', 'click')
        onMoved?.()
      },
    )
  }

  private recvCreate({ errorCode, buildData: build, buildQueueData }: Proto.Building.G2C_BuildCreate) {
    if (errorCode || !build) return
    storeWork(build, buildQueueData)
    this.createBuildObject(build.buildId)
    EventManager.sendEvent(EventType.BuildCreate, build.buildId)
    SoundManager.play('All', 'btn', 'click')
  }

  private recvFinish({ errorCode, buildData: build }: Proto.Building.G2C_BuildCreateOrLevelUpFinish) {
    if (errorCode || !build) return
    buildData.updateBuildData([build])
    buildData.removeBuildQueue(build.buildId)
    this.updateBuildObject(build.buildId)
    EventManager.sendEvent(EventType.BuildUpgradeFinish, { buildID: build.buildId })
    announceNewRow(build.buildNo)
  }

  private recvAccelerate({ errorCode, buildData: build, buildQueueData }: Proto.Building.G2C_BuildAccelerate) {
    if (errorCode || !build) return tellSpeedUp(false)
    storeWork(build, buildQueueData)
    this.updateBuildObject(build.buildId)
    EventManager.sendEvent(EventType.BuildAccelerate, build.buildId)
    tellSpeedUp(true)
  }

  private recvAccelerateProduct({ errorCode }: { errorCode: number }) {
    if (!errorCode) EventManager.sendEvent(EventType.BuildAccelerateProduct)
    tellSpeedUp(!errorCode)
  }

  private recvUpdateBuildings({ buildDataList }: Proto.Building.G2C_BuildUpdateBuildings) {
    buildData.updateBuildData(buildDataList)
    for (const { buildId } of buildDataList) this.createBuildObject(buildId)
  }

  private recvUpdateTimes({ buildTimes }: Proto.Building.G2C_BuildUpdateTimes) {
    if (buildTimes) buildData.updateBuildTimes(buildTimes)
  }
}

function storeWork(build: Proto.Building.BuildData, work: Proto.Building.BuildQueueData | null) {
  buildData.updateBuildData([build])
  if (work) buildData.updateBuildQueue([work])
}

function announceNewRow(buildNo: number) {
  if (buildNo === TRUCK_YARD_ROW) EventManager.sendEvent(EventType.UpdateMainTruckIcon)
  if (buildNo === STATION_ROW) EventManager.sendEvent(EventType.UpdateMainTrainIcon)
  if (buildData.getBuildingConf(buildNo)?.building !== BUILD_NO_MAINHOUSE) return
  EventManager.sendEvent(EventType.MainHouseUpdate)
  EventManager.sendEvent(EventType.ShowMainHouseLvTips, buildNo)
}

export const buildCtrl = new BuildController()
