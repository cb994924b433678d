/** Owns the trucks, trains, clouds, birds and gift kites of the village, and follows the news of deliveries. */
import { EventType } from '../core/Define.ts'
import { EventManager } from '../core/EventManager.ts'
import { Log } from '../core/Log.ts'
import { TimerManager } from '../core/TimerManager.ts'
import { Utils } from '../core/Utils.ts'
import { TrainData } from '../module/train/TrainData.ts'
import { TRAIN_COUNT } from '../module/train/TrainDefine.ts'
import { TruckData } from '../module/truck/TruckData.ts'
import { getTruckCfg } from '../module/truck/truckTables.ts'
import { MapMode } from './mapDefine.ts'
import { mapMgr } from './mapMgr.ts'
import { ObjectRegistry } from './ObjectRegistry.ts'
import { GiftObject, giftPlaces } from './other/GiftObject.ts'
import { SKYSpineList, SkyObject } from './other/SkyObject.ts'
import { TrainObject } from './other/TrainObject.ts'
import { TruckObject } from './other/TruckObject.ts'

const SKY = { most: 5, firstAfter: 1, every: 20 }

class MapController {
  private readonly _truckObjMap = new ObjectRegistry<TruckObject>()
  private readonly _trainObjMap = new ObjectRegistry<TrainObject>()
  private readonly _skyObjMap = new ObjectRegistry<SkyObject>()
  private readonly _giftObjMap = new ObjectRegistry<GiftObject>()
  private _waitingTruckObjID?: number

  init() {
    this._waitingTruckObjID = undefined
    this._truckObjMap.reset()
    this._trainObjMap.reset()
    this._skyObjMap.reset()
    this._giftObjMap.reset()
    EventManager.unregAllEvent(this)
    EventManager.regEvent(EventType.UpdateTrainByID, ({ trianID }) => isAtHome() && this.addTrain(trianID), this)
    EventManager.regEvent(
      EventType.TruckFinishSend,
      ({ truckID }) => isAtHome() && this.addTruck(truckID)?.driveIn(),
      this,
    )
    EventManager.regEvent(
      EventType.TruckSendGood,
      ({ truckID }) => isAtHome() && this.addTruck(truckID)?.driveOut(),
      this,
    )
    EventManager.regEvent(EventType.UpdateWaitingTruck, () => isAtHome() && this.initTruck(), this)
  }

  /** Parks the best of the trucks that are back; of equal ones the first. */
  initTruck() {
    if (this._waitingTruckObjID !== undefined) this._truckObjMap.destroy(this._waitingTruckObjID)
    const back = TruckData.getFinishOrderTruckIDs().flatMap(id => TruckData.getTruckData(id) ?? [])
    const best = back.sort((a, b) => b.lv - a.lv).at(0)
    const truck = best && this.addTruck(best.id)
    this._waitingTruckObjID = truck?.objID
    truck?.park()
  }

  getAllTruckObjects() {
    return this._truckObjMap.all()
  }

  destroyTruckObject(objID: number) {
    if (!this._truckObjMap.get(objID)) Log.log('没有货车', objID)
    this._truckObjMap.destroy(objID)
  }

  destroyAllTruckObjects() {
    this._truckObjMap.destroyAll()
  }

  initTrain() {
    for (const trainID of TrainData.getTrainMapKeys()) this.addTrain(trainID)
  }

  getAllTrainObjects() {
    return this._trainObjMap.all()
  }

  destroyTrainObject(trainID: number) {
    if (!this._trainObjMap.get(trainID)) Log.log('没有火车', trainID)
    this._trainObjMap.destroy(trainID)
  }

  destroyAllTrainObjects() {
    this._trainObjMap.destroyAll()
  }

  initSkyObjects() {
    TimerManager.unscheduleForTarget(this)
    TimerManager.scheduleForver(this.addSkyObject, this, SKY.every, SKY.firstAfter)
  }

  destroySkyObject(objectID: number) {
    this._skyObjMap.destroy(objectID)
  }

  destroyAllSkyOjbects() {
    this._skyObjMap.destroyAll()
  }

  /** Only visitors find gifts. */
  initGiftObjects(isOwn: boolean) {
    if (isOwn) return
    for (const [giftID, tile] of giftPlaces()) {
      this.destroyGiftObject(giftID)
      this._giftObjMap.add(giftID, new GiftObject(giftID, tile))
    }
  }

  getGiftObject(giftID: number) {
    return this._giftObjMap.get(giftID)
  }

  destroyGiftObject(giftID: number) {
    this._giftObjMap.destroy(giftID)
  }

  destroyAllGiftObjects() {
    this._giftObjMap.destroyAll()
  }

  private addTruck(truckID: number) {
    const level = TruckData.getTruckData(truckID)?.lv
    const row = level !== undefined && getTruckCfg(level)
    if (!row) return void Log.w('A truck without a row is left out', truckID, level)
    const truck = new TruckObject(level, row.spine, id => this.destroyTruckObject(id))
    this._truckObjMap.add(truck.objID, truck)
    return truck
  }

  private addTrain(trainID: number) {
    if (this._trainObjMap.get(trainID) || !TrainData.getTrainData(trainID)) return
    const track = this._trainObjMap.ids().length
    if (track < TRAIN_COUNT) this._trainObjMap.add(trainID, new TrainObject(trainID, track))
    else Log.w('A train without a track is left out', trainID)
  }

  /** Somewhere on the scenery's diagonal. */
  private addSkyObject() {
    if (!mapMgr.layers.mapNode || this._skyObjMap.ids().length >= SKY.most) return
    const { x, y, width, height } = mapMgr.grids.SceneryRect
    const share = Utils.randomFromTo(0, 5) / 5
    const kind = Utils.randomFromTo(0, SKYSpineList.length - 1, true)
    const object = new SkyObject(kind, { x: x + share * width, y: y + share * height }, id => this.destroySkyObject(id))
    this._skyObjMap.add(object.objectID, object)
  }
}

/** Elsewhere only the records change: coming home makes the vehicles anew from them. */
const isAtHome = () => !!mapMgr.layers.mapNode && mapMgr.modes.MapMode !== MapMode.friendManor

export const mapCtrl = new MapController()
