/** The map of the village: it makes the map, holds its parts, and fills it with the village of a player. */
import { EventType } from '../core/Define.ts'
import { EventManager } from '../core/EventManager.ts'
import { Log } from '../core/Log.ts'
import { ResManager } from '../core/ResManager.ts'
import { ResNode } from '../core/ResNode.ts'
import { TimerManager } from '../core/TimerManager.ts'
import { guarded, type Node } from '../engine/index.ts'
import { loginData } from '../module/login/loginData.ts'
import { MapMode, TILEMAP_PATH } from './mapDefine.ts'
import { MapCamera } from './mgr/MapCamera.ts'
import { MapDepthSortComp } from './mgr/MapDepthSortComp.ts'
import { MapForeground } from './mgr/MapForeground.ts'
import { MapGrids } from './mgr/MapGrids.ts'
import { MapLand } from './mgr/MapLand.ts'
import { MapLayers } from './mgr/MapLayers.ts'
import { MapModes } from './mgr/MapModes.ts'
import { MapNodes } from './mgr/MapNodes.ts'
import { MapOverlays } from './mgr/MapOverlays.ts'
import { MapSlides } from './mgr/MapSlides.ts'
import { MapTaps } from './mgr/MapTaps.ts'
import { MapTouch } from './mgr/MapTouch.ts'

/** On a slow line the player rather watches the rest arrive. Counted in frame time, so a device's stalls don't use it up. */
const PATIENCE_SECONDS = 5

/** One sort of things that fill the map, such as buildings or people. */
interface Population {
  enter(isOwn: boolean): void
  leave(): void
}

export class MapManager {
  readonly layers = new MapLayers()
  readonly grids = new MapGrids()
  readonly land = new MapLand(this.layers, this.grids)
  readonly nodes = new MapNodes(this.layers, this.grids, this.land)
  readonly overlays = new MapOverlays(this.layers, this.grids)
  readonly camera = new MapCamera(this.layers, this.grids, this.overlays)
  readonly modes = new MapModes(this.layers, this.land)
  readonly taps = new MapTaps(this)
  readonly touch = new MapTouch(this)
  readonly foreground = new MapForeground(this.layers)
  readonly slides = new MapSlides(this.layers, this.camera, this.touch, this.modes, this.foreground)
  /** Set by `initMap`, as all of them stand on the map: in the order in which they come. */
  village: Population[] = []

  init() {
    this.removeMap()
  }

  /** From the preloaded asset. Without that there is no map afterwards, and `mapNode` tells so. */
  createMap() {
    const asset = ResManager.getRes(TILEMAP_PATH)
    if (!asset) return Log.e('创建地图失败!')
    if (this.layers.mapNode) this.destroyMap()
    const map = this.layers.create(asset)
    map.node.addComponent(MapDepthSortComp).map = this
    this.grids.create(map)
    this.land.create(map)
    this.overlays.addMapMask()
    this.camera.start()
    this.touch.enableMapTouch()
    this.modes.start()
    EventManager.regEvent(EventType.OpenWin, () => this.touch.stopMapSlip(), this)
  }

  destroyMap() {
    this.touch.disableMapTouch()
    this.layers.QuadTree.clear()
    this.clearVillage()
    this.removeMap()
  }

  /** Shows that player's village, on the same land. */
  enterManor(roleId: number) {
    if (!this.layers.mapNode) return
    const isOwn = roleId === loginData.roleId
    this.touch.stopMapSlip()
    this.taps.endLongPress()
    this.overlays.hideArrowNode()
    this.clearVillage()
    // Each by itself: a village without its animals is better than none.
    for (const { enter } of this.village) guarded(enter, undefined, isOwn)
    this.modes.MapMode = isOwn ? MapMode.normal : MapMode.friendManor
  }

  /** For the cover over a village: calls back when the ground and all in view have loaded, but never after a logout. */
  whenVillageIsDrawn(callback: () => void) {
    const map = this.layers.TiledMap
    if (!map) return callback()
    const wait = { hasLand: false, seconds: 0 }
    void map.allLoaded.then(() => Object.assign(wait, { hasLand: true }))
    TimerManager.scheduleForverByFrame(seconds => {
      wait.seconds += seconds
      if (wait.seconds < PATIENCE_SECONDS && (!wait.hasLand || isLoading(map.node))) return
      TimerManager.unscheduleForTarget(wait)
      callback()
    }, wait)
  }

  private clearVillage() {
    for (const { leave } of this.village) guarded(leave)
  }

  private removeMap() {
    EventManager.unregAllEvent(this)
    this.touch.disableMapTouch()
    for (const part of [
      this.layers,
      this.grids,
      this.land,
      this.nodes,
      this.overlays,
      this.modes,
      this.slides,
      this.foreground,
    ]) {
      part.forget()
    }
  }
}

const isLoading = (node: Node): boolean =>
  node.activeInHierarchy && ((node instanceof ResNode && node.isLoading) || node.children.some(isLoading))

export const mapMgr = new MapManager()
