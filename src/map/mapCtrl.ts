/** Owns the trucks, trains, clouds, birds and gift kites of the village. */
import { TimerManager } from '../core/TimerManager.ts'
import { Utils } from '../core/Utils.ts'
import { SKYSpineList } from './mapDefine.ts'
import { mapMgr } from './mapMgr.ts'
import { ObjectRegistry } from './ObjectRegistry.ts'
import { GiftObject } from './other/GiftObject.ts'
import { giftPlaces } from './other/giftPlaces.ts'
import { SkyObject } from './other/SkyObject.ts'
import { Vehicles } from './other/Vehicles.ts'

const SKY = { most: 5, firstAfter: 1, every: 20 }

class MapController extends Vehicles {
  private readonly _skyObjMap = new ObjectRegistry<SkyObject>()
  private readonly _giftObjMap = new ObjectRegistry<GiftObject>()

  override init() {
    super.init()
    this._skyObjMap.reset()
    this._giftObjMap.reset()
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

  /** Somewhere on the scenery's diagonal. */
  private addSkyObject() {
    if (!mapMgr.layers.mapNode || this._skyObjMap.ids().length >= SKY.most) return
    const { x, y, width, height } = mapMgr.grids.SceneryRect
    const share = Utils.randomFromTo(0, 5) / 5
    const kind = Utils.randomFromTo(0, SKYSpineList.length - 1, true)
    const object = new SkyObject(kind, { x: x + share * width, y: y + share * height })
    this._skyObjMap.add(object.objectID, object)
  }
}

export const mapCtrl = new MapController()
