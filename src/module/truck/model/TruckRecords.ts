/** The trucks and destinations as the server has sent them. Windows hold these very records. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { CommonText } from '../../../core/CommonText.ts'
import { EventType, RedPointType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { Log } from '../../../core/Log.ts'
import { RedPointManager } from '../../../core/RedPointManager.ts'
import { toast } from '../../common/toast.ts'
import { TruckState } from '../TruckDefine.ts'
import { TruckLookups } from './TruckLookups.ts'

/**
 * Merges into the interface of the event module, so that the type of this event's payload is known
 * there. It exists for the type checker and does nothing at run time.
 */
declare module '../../../core/EventManager.ts' {
  interface EventPayloads {
    /** The new level. */
    [EventType.ShowTruckLevelTipsWin]: number
  }
}

/**
 * Three maps hold the state: trucks by id, destinations by id with their orders inside, and the
 * time of each destination's next order. A full list from the server refills them all, and later
 * replies change single records.
 */
export class TruckRecords extends TruckLookups {
  protected readonly trucks = new Map<number, Proto.Truck.TruckData>()
  protected readonly destinations = new Map<number, Proto.Truck.MapData>()
  /**
   * Held apart from the destination's record, so setSmallestCd can move the time without touching
   * that record's `cd`.
   */
  private readonly nextOrderTimes = new Map<number, number>()

  init() {
    this.trucks.clear()
    this.destinations.clear()
    this.nextOrderTimes.clear()
  }

  initAllTruckData({ truckList, mapList }: Pick<Proto.Truck.G2C_TruckData, 'truckList' | 'mapList'>) {
    // Clearing first drops trucks and destinations that the new lists no longer contain.
    this.init()
    for (const truck of truckList) this.updateTruckData(truck)
    for (const map of mapList) this.updateMapData(map)
    RedPointManager.update(RedPointType.Truck, false)
  }

  updateTruckData(truck: Proto.Truck.TruckData) {
    // Puts a new object in place of the old one; whoever still holds the old record sees no later
    // changes.
    this.trucks.set(truck.id, truck)
  }

  updateMapData(map: Proto.Truck.MapData) {
    this.destinations.set(map.id, map)
    this.setSmallestCd(map.id, map.cd)
  }

  resetTruckStatus(truckId: number) {
    const truck = this.getTruckData(truckId)
    // An unknown id is ignored, so callers can pass an order's `truckId` without checking it.
    if (truck) Object.assign(truck, { state: TruckState.Free, mapId: 0, orderId: 0 })
  }

  updateTruckUpgradeData(truckId: number, lv: number, exp: number) {
    const truck = this.getTruckData(truckId)
    if (!truck) return Log.e(`不存在该ID列车或为解锁, id: ${truckId}`)
    // Must be read before the record is overwritten below. Within a level the difference in `exp`
    // is the number of taps: from 3 to 5 is 2, and with 20 in the level's row the toast says 40. A
    // new level counts as one tap at the old level's rate.
    const taps = lv === truck.lv ? exp - truck.exp : 1
    const gained = taps * (this.getTruckCfg(truck.lv)?.exp ?? 0)
    if (lv !== truck.lv) EventManager.sendEvent(EventType.ShowTruckLevelTipsWin, lv)
    toast(CommonText.truck.upgradeSucc.format(gained))
    Object.assign(truck, { lv, exp })
  }

  setSmallestCd(mapId: number, time: number) {
    this.nextOrderTimes.set(mapId, time)
  }

  /** When the destination's next order comes after one was given up, or 0. */
  getSmallestCd(mapId: number) {
    return this.nextOrderTimes.get(mapId) ?? 0
  }

  getTruckData(id: number) {
    return this.trucks.get(id)
  }

  getMapData(id: number) {
    return this.destinations.get(id)
  }

  getMapDataKeys() {
    return [...this.destinations.keys()]
  }

  getOrderData(mapId: number, orderId: number) {
    return this.ordersAt(mapId).find(order => order.id === orderId) ?? null
  }

  protected ordersAt(mapId: number) {
    // The live list of a known destination, which delOrderData splices; for an unknown one a fresh
    // empty array, so additions to that would be lost.
    return this.getMapData(mapId)?.orderList ?? []
  }

  protected allOrders() {
    return [...this.destinations.values()].flatMap(map => map.orderList)
  }
}
