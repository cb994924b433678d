/** The part of `mapCtrl` that keeps the player's trucks and trains, and follows the news of their deliveries. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { TrainData } from '../../module/train/TrainData.ts'
import { TRAIN_COUNT } from '../../module/train/TrainDefine.ts'
import { TruckData } from '../../module/truck/TruckData.ts'
import { getTruckCfg } from '../../module/truck/truckTables.ts'
import { MapMode } from '../mapDefine.ts'
import { mapMgr } from '../mapMgr.ts'
import { ObjectRegistry } from '../ObjectRegistry.ts'
import { TrainObject } from './TrainObject.ts'
import { TruckObject } from './TruckObject.ts'

export class Vehicles {
  private readonly _truckObjMap = new ObjectRegistry<TruckObject>()
  private readonly _trainObjMap = new ObjectRegistry<TrainObject>()
  private _waitingTruckObjID?: number

  init() {
    this._waitingTruckObjID = undefined
    this._truckObjMap.reset()
    this._trainObjMap.reset()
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

  private addTruck(truckID: number) {
    const level = TruckData.getTruckData(truckID)?.lv
    const row = level !== undefined && getTruckCfg(level)
    if (!row) return void Log.w('A truck without a row is left out', truckID, level)
    const truck = new TruckObject(level, row.spine)
    this._truckObjMap.add(truck.objID, truck)
    return truck
  }

  private addTrain(trainID: number) {
    if (this._trainObjMap.get(trainID) || !TrainData.getTrainData(trainID)) return
    const track = this._trainObjMap.ids().length
    if (track < TRAIN_COUNT) this._trainObjMap.add(trainID, new TrainObject(trainID, track))
    else Log.w('A train without a track is left out', trainID)
  }
}

/** Elsewhere only the records change: coming home makes the vehicles anew from them. */
const isAtHome = () => !!mapMgr.layers.mapNode && mapMgr.modes.MapMode !== MapMode.friendManor
