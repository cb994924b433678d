/** Asks the server to put up, finish, speed up and move buildings, and keeps an object on the map for each. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import type { UseType } from '../../../rules/speedUp.ts'
import { ask, hear } from '../../core/ask.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { NetManger } from '../../core/NetManger.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { toast } from '../../module/common/toast.ts'
import { ObjectRegistry } from '../ObjectRegistry.ts'
import type { BuildObject } from './BuildObject.ts'
import { buildData } from './buildData.ts'
import { BUILD_NO_MAINHOUSE, type BuildDirection, BuildState, STATION_ROW, TRUCK_YARD_ROW } from './buildDefine.ts'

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

interface BuildObjectSource {
  make(buildId: number, isSelf: boolean): BuildObject | undefined
  visitedIds(): number[]
}

class BuildController {
  /** Set by `initBuild`: the objects import this controller, so it doesn't import them. */
  objectSource?: BuildObjectSource
  private readonly objects = new ObjectRegistry<BuildObject>()
  private readonly speedUp = {
    accepted: ({ buildData: build, buildQueueData }: Proto.Building.G2C_BuildAccelerate) => {
      if (!build) return
      storeWork(build, buildQueueData)
      this.updateBuildObject(build.buildId)
      EventManager.sendEvent(EventType.BuildAccelerate, build.buildId)
      toast(CommonText.Tips.accelerationSucces)
    },
    refused: tellRefusedSpeedUp,
  }

  /** The map has destroyed the objects before. */
  init() {
    this.objects.reset()
    NetManger.addMsgListener(SCProtos.BuildUpdateBuildings, this.recvUpdateBuildings, this)
    NetManger.addMsgListener(SCProtos.BuildUpdateTimes, this.recvUpdateTimes, this)
    // The answers to speed-ups that an advertisement has paid for.
    hear(SCProtos.BuildAccelerate, this.speedUp)
    hear(SCProtos.BuildAccelerateProduct, PRODUCT_SPEED_UP)
  }

  /** `buildNo` is the kind's first row; the position is the front tile. */
  reqBuildCreate(buildNo: number, posX: number, posY: number, direction: BuildDirection) {
    const accepted = ({ buildData: build, buildQueueData }: Proto.Building.G2C_BuildCreate) => {
      if (!build) return
      storeWork(build, buildQueueData)
      this.createBuildObject(build.buildId)
      EventManager.sendEvent(EventType.BuildCreate, build.buildId)
      SoundManager.play('All', 'btn', 'click')
    }
    ask(CSProtos.BuildCreate, { buildNo, posX, posY, direction }, { accepted })
  }

  /** Confirms work whose time is up. */
  reqFinishBuild(buildId: number) {
    const accepted = ({ buildData: build }: Proto.Building.G2C_BuildCreateOrLevelUpFinish) => {
      if (!build) return
      buildData.updateBuildData([build])
      buildData.removeBuildQueue(build.buildId)
      this.updateBuildObject(build.buildId)
      announceFinished(build)
    }
    ask(CSProtos.BuildFinish, { buildId }, { accepted })
  }

  reqBuildAccelerate(buildId: number, type: UseType, itemList: Items = []) {
    ask(CSProtos.BuildAccelerate, { buildId, type, itemList }, this.speedUp)
  }

  /** The changed queue comes as a push. */
  reqBuildAccelerateProduct(buildId: number, type: UseType, itemList: Items = []) {
    ask(CSProtos.BuildAccelerateProduct, { buildId, type, itemList }, PRODUCT_SPEED_UP)
  }

  /** Leaves the object alone: it takes its new place when `onMoved` puts it down. */
  reqChangeBuildLayout(buildId: number, posX: number, posY: number, direction: BuildDirection, onMoved?: () => void) {
    const accepted = ({ buildData: build }: Proto.Building.G2C_BuildChangeLayout) => {
      if (!build) return
      buildData.updateBuildData([build])
      EventManager.sendEvent(EventType.BuildLayoutChange, build.buildId)
      SoundManager.play('All', 'btn', 'click')
      onMoved?.()
    }
    ask(CSProtos.BuildChangeLayout, { buildId, posX, posY, direction }, { accepted })
  }

  initBuilds(isSelf: boolean) {
    this.objects.reset(isSelf ? 'own' : 'visited')
    const ids = isSelf ? buildData.getBuildList() : (this.objectSource?.visitedIds() ?? [])
    for (const buildId of ids) this.objects.add(buildId, this.objectSource?.make(buildId, isSelf))
  }

  /** In place of the one that it has. Only at home: coming home makes all objects anew. */
  createBuildObject(buildId: number) {
    if (this.objects.village !== 'own') return
    this.objects.destroy(buildId)
    this.objects.add(buildId, this.objectSource?.make(buildId, true))
  }

  destroyBuildObject(buildId: number) {
    if (this.objects.village === 'own') this.objects.destroy(buildId)
  }

  destroyAllBuildObjects() {
    this.objects.destroyAll()
  }

  getBuildObject(buildId: number) {
    return this.objects.get(buildId)
  }

  getAllBuildObjects() {
    return this.objects.all()
  }

  updateBuildObject(buildId: number) {
    this.objects.get(buildId)?.updateState()
  }

  updateBuildObjectsState() {
    for (const object of this.objects.all()) object.updateState()
  }

  /** To be called before the records are replaced: gives what then announces the work that was confirmed unheard. */
  noteWork() {
    const sites = buildData
      .getBuildList()
      .flatMap(id => (buildData.getBuildQueue(id) && buildData.getBuildData(id)) || [])
    return () => {
      for (const { buildId, buildNo } of sites) {
        const build = buildData.getBuildData(buildId)
        if (build && build.buildNo !== buildNo && !buildData.getBuildQueue(buildId)) announceFinished(build)
      }
    }
  }

  /** A request may have been carried out while its reply was lost with the connection. */
  matchObjectsToRecords() {
    for (const buildId of this.objects.ids()) if (!buildData.getBuildData(buildId)) this.destroyBuildObject(buildId)
    for (const buildId of buildData.getBuildList()) if (!this.standsInPlace(buildId)) this.createBuildObject(buildId)
  }

  /** For the guide: "12" is the object of building 12, and "12:ui" its widget. */
  searchBuildObject(text: string) {
    const [id, part, ...rest] = text.split(':')
    const buildId = Number.parseInt(id, 10)
    const object = buildId ? this.objects.get(buildId) : undefined
    if (part === undefined) return object
    return part.toLowerCase() === 'ui' && rest.length === 0 ? object?.widgets.uiNode?.getChildByName('ui') : undefined
  }

  private recvUpdateBuildings({ buildDataList }: Proto.Building.G2C_BuildUpdateBuildings) {
    buildData.updateBuildData(buildDataList)
    for (const { buildId } of buildDataList) this.createBuildObject(buildId)
  }

  private recvUpdateTimes({ buildTimes }: Proto.Building.G2C_BuildUpdateTimes) {
    if (buildTimes) buildData.updateBuildTimes(buildTimes)
  }

  private standsInPlace(buildId: number) {
    const object = this.objects.get(buildId)
    const { posX, posY, direction } = buildData.getBuildData(buildId)!
    // One that the player has picked up takes its place from the record when it is put down.
    if (object?.BuildState === BuildState.layouting) return true
    return object?.tileX === posX && object.tileY === posY && object.dir === direction
  }
}

function tellRefusedSpeedUp() {
  toast(CommonText.Tips.accelerationFail)
}

const PRODUCT_SPEED_UP = {
  accepted() {
    EventManager.sendEvent(EventType.BuildAccelerateProduct)
    toast(CommonText.Tips.accelerationSucces)
  },
  refused: tellRefusedSpeedUp,
}

function storeWork(build: Proto.Building.BuildData, work: Proto.Building.BuildQueueData | null) {
  buildData.updateBuildData([build])
  if (work) buildData.updateBuildQueue([work])
}

function announceFinished({ buildId, buildNo }: Proto.Building.BuildData) {
  EventManager.sendEvent(EventType.BuildUpgradeFinish, { buildID: buildId })
  if (buildNo === TRUCK_YARD_ROW) EventManager.sendEvent(EventType.UpdateMainTruckIcon)
  if (buildNo === STATION_ROW) EventManager.sendEvent(EventType.UpdateMainTrainIcon)
  if (buildData.getBuildingConf(buildNo)?.building !== BUILD_NO_MAINHOUSE) return
  EventManager.sendEvent(EventType.MainHouseUpdate)
  EventManager.sendEvent(EventType.ShowMainHouseLvTips, buildNo)
}

export const buildCtrl = new BuildController()
