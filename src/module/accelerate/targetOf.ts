/** The five things that can be sped up, all in one shape: what is running, what changes it, and whom to pay. */

import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { AdType } from '../../../rules/AdType.ts'
import { adTypeOfWork } from '../../../rules/speedUp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { areaCtrl } from '../../map/area/areaCtrl.ts'
import { areaData } from '../../map/area/areaData.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import { rowOfBuilding } from '../../map/ui/rowOfBuilding.ts'
import { BuildingData } from '../building/BuildingData.ts'
import { IMAGE_AREA_UNLOCK_PATH, ITEM_ICON_PATH } from '../main/mainDefine.ts'
import { TrainCrtl } from '../train/TrainCrtl.ts'
import { TrainData } from '../train/TrainData.ts'
import { TruckCtrl } from '../truck/TruckCtrl.ts'
import { TruckData } from '../truck/TruckData.ts'
import { AccelerateType, type TargetIds, UseType } from './AccelerateDefine.ts'

/** As it is at one moment. */
export interface Target {
  /** As the guide names it, which tells land from buildings. */
  kind: AccelerateType
  /**
   * Undefined where no configuration row is found, as for production with no running job. Train
   * and truck have fixed names.
   */
  name?: string
  icon?: string
  /** 0 where nothing is running. */
  endTime: number
  /** Of production: the running job and those that wait. */
  jobs?: number
  /**
   * The fields beside this one are read once and do not follow the data. After one of these events
   * a holder has to call `targetOf` again to see the new end time.
   */
  changesOn: EventType[]
  adType: AdType
  /**
   * Keeps the ids and not the work itself, so an old target still asks for the same building,
   * area, train or order, whatever has changed there since.
   */
  pay(type: UseType, items: Proto.Common.Item[]): void
  watchAd(): void
}

/**
 * Production, train and truck are told by the type alone. Whatever else comes in is split by the
 * ids: `buildID` 7 gives a building, while a `buildID` of 0 or none gives an area, even if the
 * type says `Building`. So the `kind` of the result can differ from the type passed in, and
 * readers should trust `kind`.
 */
export function targetOf(type: AccelerateType, ids: TargetIds): Target {
  if (type === AccelerateType.Produce) return production(ids)
  if (type === AccelerateType.Train) return train(ids)
  if (type === AccelerateType.Truck) return truck(ids)
  return ids.buildID ? building(ids) : area(ids)
}

function building({ buildID: buildId = 0 }: TargetIds): Target {
  const row = rowOfBuilding(buildId)
  const work = buildData.getBuildQueue(buildId)
  // The ad type depends on what the building's queue is doing, unlike the other four targets,
  // where it is fixed. With no work it is looked up for undefined.
  const adType = adTypeOfWork(work?.queueType)
  return {
    kind: AccelerateType.Building,
    name: row?.name,
    icon: row ? BUILD_ICON_PATH + row.icon : undefined,
    endTime: work?.endTime ?? 0,
    changesOn: [EventType.BuildAccelerate, EventType.BuildStateChange],
    adType,
    pay: (type, items) => buildCtrl.reqBuildAccelerate(buildId, type, items),
    // An ad sends the same message fields as a payment would name, but with the type `AD` and no
    // items.
    watchAd: () => SdkManager.playRewardAd(CSProtos.BuildAccelerate, { buildId, type: UseType.AD }, adType),
  }
}

function area({ areaID: areaId = 0 }: TargetIds): Target {
  // An id of 0 stands for no area here, so the configuration is not asked and name and icon stay
  // undefined.
  const row = areaId ? areaData.getInitAreaConf(areaId) : undefined
  const adType = AdType.UnlockAreaAcc
  return {
    kind: AccelerateType.Area,
    name: row?.name,
    icon: row ? IMAGE_AREA_UNLOCK_PATH + row.icon : undefined,
    endTime: areaData.getAreaDataByID(areaId)?.unlockEnd ?? 0,
    changesOn: [EventType.AreaAccelerate],
    adType,
    pay: (type, items) => areaCtrl.requestUnlockAreaAccelerate(areaId, type, items),
    watchAd: () => SdkManager.playRewardAd(CSProtos.UnlockAreaAccelerate, { areaId, type: UseType.AD }, adType),
  }
}

function production({ buildID: buildId = 0 }: TargetIds): Target {
  // Name and icon are those of the product being made, not of the building. With no job both are
  // undefined and the end is 0, yet the queue is still counted.
  const job = buildData.getInProductionData(buildId)
  const row = job && BuildingData.getProduceConf(job.productNo)
  const adType = AdType.ProduceAcc
  return {
    kind: AccelerateType.Produce,
    name: row?.name,
    icon: row ? ITEM_ICON_PATH + row.icon : undefined,
    endTime: job?.endTime ?? 0,
    jobs: buildData.getProductQueueCount(buildId),
    changesOn: [EventType.BuildAccelerateProduct, EventType.UpdateProductQueue],
    adType,
    pay: (type, items) => buildCtrl.reqBuildAccelerateProduct(buildId, type, items),
    watchAd: () => SdkManager.playRewardAd(CSProtos.BuildAccelerateProduct, { buildId, type: UseType.AD }, adType),
  }
}

/**
 * Name and icon do not depend on the train's data, so they are there even when the train is
 * unknown and the end time falls back to 0.
 */
function train({ trainId: id = 0 }: TargetIds): Target {
  const adType = AdType.TrainTransportAcc
  return {
    kind: AccelerateType.Train,
    name: CommonText.train.name,
    icon: 'ui://Common/icon-train',
    endTime: TrainData.getTrainData(id)?.finishTime ?? 0,
    changesOn: [EventType.UpdateTrainState],
    adType,
    pay: (type, items) => TrainCrtl.requestTrainAccelerate(id, type, items),
    watchAd: () => SdkManager.playRewardAd(CSProtos.TrainAccelerate, { id, type: UseType.AD }, adType),
  }
}

/**
 * An order is found by map and order id together, so both go into the time lookup and into each
 * request.
 */
function truck({ mapId = 0, orderId = 0 }: TargetIds): Target {
  return {
    kind: AccelerateType.Truck,
    name: CommonText.truck.name,
    icon: 'ui://Common/icon-truck',
    endTime: TruckData.getOrderTime(mapId, orderId),
    changesOn: [EventType.UpdateOrderTime],
    adType: AdType.TruckTransportAcc,
    pay: (type, items) => TruckCtrl.requestTructAccelerate(mapId, orderId, type, items),
    // Goes through the same controller call as `pay`, with the ad type and without items, where
    // the other targets hand their message to `SdkManager`.
    watchAd: () => TruckCtrl.requestTructAccelerate(mapId, orderId, UseType.AD),
  }
}
