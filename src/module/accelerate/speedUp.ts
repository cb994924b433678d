/** What can be sped up, and how it is paid: only for the job that the player has seen. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType } from '../../core/Define.ts'
import { once } from '../../core/singleTap.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { areaCtrl } from '../../map/area/areaCtrl.ts'
import { areaData } from '../../map/area/areaData.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_ICON_PATH } from '../../map/build/buildDefine.ts'
import { BuildingData } from '../building/BuildingData.ts'
import { toast } from '../common/toast.ts'
import { IMAGE_AREA_UNLOCK_PATH, ITEM_ICON_PATH } from '../main/mainDefine.ts'
import { TrainCrtl } from '../train/TrainCrtl.ts'
import { TrainData } from '../train/TrainData.ts'
import { TruckCtrl } from '../truck/TruckCtrl.ts'
import { TruckData } from '../truck/TruckData.ts'
import { type AccelerateChoice, AccelerateType, type TargetIds, type UseType } from './AccelerateDefine.ts'

/** A request names only the building. So close to the end, the server may have begun the next job and charge for that. */
const LAST_SECONDS = 2

/** One at a time, whichever row or window it comes from. */
export function speedUp({ itemData, ids }: AccelerateChoice, type: UseType, items: Proto.Common.Item[] = []) {
  const target = targetOf(itemData.type, ids)
  const secondsLeft = target.endTime - TimeManager.serverTime
  if (secondsLeft <= 0 || target.endTime > itemData.endTime) return
  if (secondsLeft <= LAST_SECONDS && (target.jobs ?? 1) > 1) toast(CommonText.Accelerate.almostDone)
  else once('speed-up', () => target.pay(type, items))
}

/** One of the five things that can be sped up, as it is at one moment. */
export interface Target {
  /** As the guide names it, which tells land from buildings. */
  kind: AccelerateType
  name?: string
  icon?: string
  /** 0 where nothing is running. */
  endTime: number
  /** Of production: the running job and those that wait. */
  jobs?: number
  changesOn: EventType[]
  pay(type: UseType, items: Proto.Common.Item[]): void
}

export function targetOf(type: AccelerateType, ids: TargetIds): Target {
  if (type === AccelerateType.Produce) return production(ids)
  if (type === AccelerateType.Train) return train(ids)
  if (type === AccelerateType.Truck) return truck(ids)
  return ids.buildID ? building(ids) : area(ids)
}

function building({ buildID: buildId = 0 }: TargetIds): Target {
  const row = buildData.rowOfBuilding(buildId)
  const work = buildData.getBuildQueue(buildId)
  return {
    kind: AccelerateType.Building,
    name: row?.name,
    icon: row ? BUILD_ICON_PATH + row.icon : undefined,
    endTime: work?.endTime ?? 0,
    changesOn: [EventType.BuildAccelerate, EventType.BuildStateChange],
    pay: (type, items) => buildCtrl.reqBuildAccelerate(buildId, type, items),
  }
}

function area({ areaID: areaId = 0 }: TargetIds): Target {
  const row = areaId ? areaData.getInitAreaConf(areaId) : undefined
  return {
    kind: AccelerateType.Area,
    name: row?.name,
    icon: row ? IMAGE_AREA_UNLOCK_PATH + row.icon : undefined,
    endTime: areaData.getAreaDataByID(areaId)?.unlockEnd ?? 0,
    changesOn: [EventType.AreaAccelerate],
    pay: (type, items) => areaCtrl.requestUnlockAreaAccelerate(areaId, type, items),
  }
}

function production({ buildID: buildId = 0 }: TargetIds): Target {
  const job = buildData.getInProductionData(buildId)
  const row = job && BuildingData.getProduceConf(job.productNo)
  return {
    kind: AccelerateType.Produce,
    name: row?.name,
    icon: row ? ITEM_ICON_PATH + row.icon : undefined,
    endTime: job?.endTime ?? 0,
    jobs: buildData.getProductQueueCount(buildId),
    changesOn: [EventType.BuildAccelerateProduct, EventType.UpdateProductQueue],
    pay: (type, items) => buildCtrl.reqBuildAccelerateProduct(buildId, type, items),
  }
}

function train({ trainId: id = 0 }: TargetIds): Target {
  return {
    kind: AccelerateType.Train,
    name: CommonText.train.name,
    icon: 'ui://Common/icon-train',
    endTime: TrainData.getTrainData(id)?.finishTime ?? 0,
    changesOn: [EventType.UpdateTrainState],
    pay: (type, items) => TrainCrtl.requestTrainAccelerate(id, type, items),
  }
}

function truck({ mapId = 0, orderId = 0 }: TargetIds): Target {
  return {
    kind: AccelerateType.Truck,
    name: CommonText.truck.name,
    icon: 'ui://Common/icon-truck',
    endTime: TruckData.getOrderTime(mapId, orderId),
    changesOn: [EventType.UpdateOrderTime],
    pay: (type, items) => TruckCtrl.requestTructAccelerate(mapId, orderId, type, items),
  }
}
