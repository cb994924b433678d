/** The part of `mapMgr` that knows what the map is used for (living, laying out, visiting) and shows what belongs to that. */
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { StateMachine } from '../../core/StateMachine.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Node, Point } from '../../engine/index.ts'
import type { BuildDirection } from '../build/buildDefine.ts'
import { MapMode, MapViewMode } from '../mapDefine.ts'
import { MapCamera } from './MapCamera.ts'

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

const isLayout = (mode?: MapMode) => mode === MapMode.buildLayout || mode === MapMode.changeLayout

export class MapModes extends MapCamera {
  /** Set by `initUI`, as the preview imports the map: makes the preview of a building that is being placed. */
  makeLayoutUI?: (params: LayoutParams) => Node
  private keepsWindows = false
  private _mapMode = new StateMachine<MapMode>()
  private _mapViewMode = new StateMachine<MapViewMode>()

  get MapMode() {
    return this._mapMode.curState ?? MapMode.normal
  }
  set MapMode(mode) {
    this._mapMode.curState = mode
  }

  get MapViewMode() {
    return this._mapViewMode.curState ?? MapViewMode.normal
  }
  set MapViewMode(mode) {
    this._mapViewMode.curState = mode
  }

  get isLayingOut() {
    return isLayout(this.MapMode)
  }

  /** The node of the building that is being placed. */
  get layoutPreview(): Node | undefined {
    return this._layoutLayer?.children.find(preview => preview.isValid)
  }

  switchViewMode() {
    this.MapViewMode = this.MapViewMode === MapViewMode.normal ? MapViewMode.base : MapViewMode.normal
  }

  enterBuildLayout(buildConfId: number, buildInitInfo?: BuildInitInfo) {
    if (this.MapMode === MapMode.buildLayout) return Log.w('当前正在建造布置中!')
    this.MapMode = MapMode.buildLayout
    UIManager.openWin(WinType.LayoutWin, { page: 'build', buildConfId, buildInitInfo })
    this.addLayoutUI(0, buildConfId, buildInitInfo)
  }

  enterChangeLayout() {
    if (this.MapMode === MapMode.changeLayout) return Log.w('当前正在修改布局中!')
    this.MapMode = MapMode.changeLayout
    UIManager.openWin(WinType.LayoutWin, { page: 'layout' })
  }

  changeLayoutBuild(buildID: number, buildConfId: number, buildInitInfo?: BuildInitInfo) {
    this.destroyLayoutBuild()
    if (this.MapMode !== MapMode.changeLayout) return
    this.addLayoutUI(buildID, buildConfId, buildInitInfo)
    EventManager.sendEvent(EventType.ChangeDesignBuild, { buildID, buildInitInfo })
  }

  destroyLayoutBuild() {
    if (this.MapMode === MapMode.changeLayout) this.emptyLayoutLayer()
    else Log.w('当前地图模式不可修改布局!')
  }

  /** Back to the village, under whatever dialogues are open: setting the mode would close them. */
  abandonLayout() {
    if (!this.isLayingOut) return
    this.keepsWindows = true
    this.MapMode = MapMode.normal
  }

  addLayoutUI(buildId: number, buildConfId: number, buildInitInfo?: BuildInitInfo) {
    if (this.makeLayoutUI) this._layoutLayer?.addChild(this.makeLayoutUI({ buildId, buildConfId, buildInitInfo }))
  }

  protected forgetModes() {
    this._mapMode = new StateMachine()
    this._mapViewMode = new StateMachine()
  }

  protected startModes() {
    this.forgetModes()
    this._mapMode.init(MapMode.normal, (from, to) => this.onModeChange(from, to))
    this._mapViewMode.init(MapViewMode.normal, () => EventManager.sendEvent(EventType.MapViewModeChange))
  }

  private onModeChange(from: MapMode | undefined, to: MapMode) {
    if (isLayout(from)) this.emptyLayoutLayer()
    if (from !== undefined) this.changeWindows(to)
    this.showLayers(isLayout(to))
    if (isLayout(from) || isLayout(to)) this.refreshBuildPoint()
    EventManager.sendEvent(EventType.MapModeChange)
  }

  /** The layout modes get their window from whoever enters them. */
  private changeWindows(mode: MapMode) {
    if (this.keepsWindows) UIManager.closeWin(WinType.LayoutWin)
    else UIManager.closeAllWinBut()
    this.keepsWindows = false
    if (mode === MapMode.normal) UIManager.openWin(WinType.MainWin)
    if (mode === MapMode.friendManor) UIManager.openWin(WinType.ManorMainWin)
  }

  private showLayers(forLayout: boolean) {
    for (const layer of [this._cloudLayer, this._uiLayer]) if (layer) layer.active = !forLayout
    if (this._layoutLayer) this._layoutLayer.active = forLayout
  }

  private emptyLayoutLayer() {
    for (const preview of [...(this._layoutLayer?.children ?? [])]) preview.destroy()
  }
}
