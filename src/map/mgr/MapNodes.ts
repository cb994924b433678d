/** The link of `mapMgr` that makes the map and takes it away again. The links after it add camera, touch and modes. */
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { ResManager } from '../../core/ResManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { areaCtrl } from '../area/areaCtrl.ts'
import { buildCtrl } from '../build/buildCtrl.ts'
import { MapDepthSortComp } from '../MapDepthSortComp.ts'
import { mapCtrl } from '../mapCtrl.ts'
import { TILEMAP_PATH } from '../mapDefine.ts'
import { peopleCtrl } from '../people/peopleCtrl.ts'
import { MapOverlays } from './MapOverlays.ts'

export abstract class MapNodes extends MapOverlays {
  init() {
    this.removeMap()
  }

  /** From the preloaded asset. Without that there is no map afterwards, and `mapNode` tells so. */
  createMap() {
    const asset = ResManager.getRes(TILEMAP_PATH)
    if (!asset) return Log.e('创建地图失败!')
    if (this.mapNode) this.destroyMap()
    const map = this.createLayers(asset)
    map.node.addComponent(MapDepthSortComp)
    this.createLand(map)
    this.addMapMask()
    this.onMapCreated()
  }

  /** Clouds, kites and animals go with the map's node. */
  destroyMap() {
    EventManager.unregAllEvent(this)
    TimerManager.unscheduleForTarget(this)
    this.QuadTree.clear()
    areaCtrl.destroyAllAreaObjects()
    buildCtrl.destroyAllBuildObjects()
    peopleCtrl.destroyAllPeopleObjects()
    mapCtrl.destroyAllTruckObjects()
    mapCtrl.destroyAllTrainObjects()
    this.removeMap()
  }

  /** For the later links: the map stands, with all its layers. */
  protected onMapCreated() {}

  private removeMap() {
    this.mapNode?.destroy()
    this._areaUIMap.clear()
    this.forgetOverlays()
    this.forgetLand()
  }
}
