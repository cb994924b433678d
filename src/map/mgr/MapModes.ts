/** What the map is used for (living, laying out, visiting), with the windows and layers that belong to it. */
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Node, Point } from '../../engine/index.ts'
import type { BuildDirection } from '../build/buildDefine.ts'
import { MapMode, MapViewMode } from '../mapDefine.ts'
import type { MapLand } from './MapLand.ts'
import type { MapLayers } from './MapLayers.ts'

/** Where a building's preview first stands. */
export interface BuildInitInfo {
  tileX: number
  tileY: number
  tileSize: { width: number; height: number }
  dir: BuildDirection
}

export interface LayoutParams {
  /** 0 for a new building. */
  buildId: number
  buildConfId: number
  buildInitInfo?: BuildInitInfo
}

/**
 * Merges these payloads into the interface of `EventManager`, so the types of the events stand
 * beside the code that sends them.
 */
declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.MoveTempBuild]: Point
    [EventType.ChangeDesignBuild]: { buildID: number; buildInitInfo?: BuildInitInfo }
  }
}

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.LayoutWin]: { page: 'build' | 'layout'; buildConfId?: number; buildInitInfo?: BuildInitInfo }
  }
}

/**
 * Both modes use the layout layer and the markers of free tiles, and both hide clouds and widgets.
 */
const isLayout = (mode: MapMode) => mode === MapMode.buildLayout || mode === MapMode.changeLayout

/**
 * Keeps the mode and makes windows, layers and markers follow it. Switches run through `change`;
 * only `start` and `forget` reset the mode directly, without touching windows.
 */
export class MapModes {
  /** Set by `initUI`, as the preview imports the map: makes the preview of a building that is being placed. */
  makeLayoutUI?: (params: LayoutParams) => Node
  private _mapMode = MapMode.normal
  private _mapViewMode = MapViewMode.normal

  constructor(
    private readonly layers: MapLayers,
    private readonly land: MapLand,
  ) {}

  /** Setting it closes all windows and opens that of the new mode; the layout modes get theirs from whoever enters them. */
  get MapMode() {
    return this._mapMode
  }
  set MapMode(mode) {
    this.change(mode, () => UIManager.closeAllWinBut())
  }

  get MapViewMode() {
    return this._mapViewMode
  }
  set MapViewMode(mode) {
    // Setting the present value sends no event.
    if (mode === this._mapViewMode) return
    this._mapViewMode = mode
    EventManager.sendEvent(EventType.MapViewModeChange)
  }

  get isLayingOut() {
    return isLayout(this._mapMode)
  }

  /** The node of the building that is being placed. */
  get layoutPreview(): Node | undefined {
    // Passes over a preview that is destroyed but still listed among the children.
    return this.layers._layoutLayer?.children.find(preview => preview.isValid)
  }

  switchViewMode() {
    this.MapViewMode = this.MapViewMode === MapViewMode.normal ? MapViewMode.base : MapViewMode.normal
  }

  /**
   * Also works from `changeLayout`, whose preview is then removed by the switch.
   */
  enterBuildLayout(buildConfId: number, buildInitInfo?: BuildInitInfo) {
    if (this.MapMode === MapMode.buildLayout) return Log.w('当前正在建造布置中!')
    // The mode has to change first: the setter closes all windows and, on leaving a layout mode,
    // empties the layout layer, so a window opened earlier would be lost.
    this.MapMode = MapMode.buildLayout
    UIManager.openWin(WinType.LayoutWin, { page: 'build', buildConfId, buildInitInfo })
    this.addLayoutUI(0, buildConfId, buildInitInfo)
  }

  /**
   * Starts without a preview; `changeLayoutBuild` brings one once a building is chosen.
   */
  enterChangeLayout() {
    if (this.MapMode === MapMode.changeLayout) return Log.w('当前正在修改布局中!')
    this.MapMode = MapMode.changeLayout
    UIManager.openWin(WinType.LayoutWin, { page: 'layout' })
  }

  /**
   * Swaps the preview for that of another building. In any other mode `destroyLayoutBuild` logs
   * the warning and nothing else happens.
   */
  changeLayoutBuild(buildID: number, buildConfId: number, buildInitInfo?: BuildInitInfo) {
    this.destroyLayoutBuild()
    if (this.MapMode !== MapMode.changeLayout) return
    this.addLayoutUI(buildID, buildConfId, buildInitInfo)
    // Sent after the new preview is in its layer, so that listeners find it through
    // `layoutPreview`.
    EventManager.sendEvent(EventType.ChangeDesignBuild, { buildID, buildInitInfo })
  }

  /**
   * In `buildLayout` this only warns; that mode's preview goes when the mode is left.
   */
  destroyLayoutBuild() {
    if (this.MapMode === MapMode.changeLayout) this.emptyLayoutLayer()
    else Log.w('当前地图模式不可修改布局!')
  }

  /** Back to the village, under whatever dialogues are open. */
  abandonLayout() {
    // Closes just the layout window where the setter would close all; previews, markers and layers
    // are handled by `change` as usual.
    if (this.isLayingOut) this.change(MapMode.normal, () => UIManager.closeWin(WinType.LayoutWin))
  }

  /**
   * Does nothing until `makeLayoutUI` is set. Without a layout layer the maker is not even called,
   * as `?.` skips the arguments too.
   */
  addLayoutUI(buildId: number, buildConfId: number, buildInitInfo?: BuildInitInfo) {
    if (this.makeLayoutUI)
      this.layers._layoutLayer?.addChild(this.makeLayoutUI({ buildId, buildConfId, buildInitInfo }))
  }

  /**
   * Sends both events even if neither mode differs from before, so that listeners take up the
   * state of a new map.
   */
  start() {
    this.forget()
    this.showLayers()
    EventManager.sendEvent(EventType.MapModeChange)
    EventManager.sendEvent(EventType.MapViewModeChange)
  }

  forget() {
    this._mapMode = MapMode.normal
    this._mapViewMode = MapViewMode.normal
  }

  /**
   * The order matters. The new mode is stored before windows close, so a window that calls
   * `abandonLayout` while closing on the way to `normal` finds no layout to leave. The event comes
   * last, when windows, layers and markers already fit the new mode.
   */
  private change(mode: MapMode, closeWindows: () => void) {
    const former = this._mapMode
    if (mode === former) return
    this._mapMode = mode
    // Tests the former mode, so going from one layout mode to the other also clears the preview.
    if (isLayout(former)) this.emptyLayoutLayer()
    closeWindows()
    if (mode === MapMode.normal) UIManager.openWin(WinType.MainWin)
    if (mode === MapMode.friendManor) UIManager.openWin(WinType.ManorMainWin)
    this.showLayers()
    // True marks the free tiles, false wipes the markers; false with none showing returns without
    // a pass over the grid.
    this.land.refreshBuildPoint(this.isLayingOut)
    EventManager.sendEvent(EventType.MapModeChange)
  }

  private showLayers() {
    const { _cloudLayer, _uiLayer, _layoutLayer } = this.layers
    for (const layer of [_cloudLayer, _uiLayer]) if (layer) layer.active = !this.isLayingOut
    if (_layoutLayer) _layoutLayer.active = this.isLayingOut
  }

  private emptyLayoutLayer() {
    // Iterates over a copy, because destroying a child can change the list during the loop.
    for (const preview of [...(this.layers._layoutLayer?.children ?? [])]) preview.destroy()
  }
}
