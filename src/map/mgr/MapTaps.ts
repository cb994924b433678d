/** What a tap or a long press on the map means: for a building, a person or a sign, else for the land. */
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Node, Point } from '../../engine/index.ts'
import { GuideData } from '../../module/guide/GuideData.ts'
import { tappableSigns } from '../area/AreaSignUI.ts'
import { areaCtrl } from '../area/areaCtrl.ts'
import { buildCtrl } from '../build/buildCtrl.ts'
import { buildData } from '../build/buildData.ts'
import { MapMode, MapViewMode } from '../mapDefine.ts'
import type { MapManager } from '../mapMgr.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'

export class MapTaps {
  /** The bar that fills while a finger rests on a building. */
  private _touchCDUI?: Node

  constructor(private readonly map: Pick<MapManager, 'grids' | 'nodes' | 'camera' | 'modes' | 'overlays'>) {}

  get isLongPress() {
    return !!this._touchCDUI
  }

  /** `point` is one of the screen. */
  tap(point: Point) {
    const { grids, camera, modes } = this.map
    const { x, y } = camera.convertViewToPixelPos(point)
    const tile = grids.convertPixelToTilePos(x, y)
    if (!tile || modes.MapMode === MapMode.friendManor) return
    const hit = this.tappedAt(point)
    if (hit) hit.onHit()
    else if (modes.MapMode === MapMode.normal) this.onAreaHit(grids.getAreaId(tile))
    // The tutorial has chosen the place.
    else if (GuideData.guideFinish) EventManager.sendEvent(EventType.MoveTempBuild, tile)
  }

  onAreaHit(areaID: number) {
    if (!areaCtrl.getAreaObjectByID(areaID)?.canUnlock()) return
    this.map.overlays.hideArrowNode()
    SoundManager.play('All', 'btn', 'click')
    UIManager.openWin(WinType.AreaUnlockWin, { areaID })
  }

  longPress(point: Point) {
    if (this.map.modes.MapMode !== MapMode.normal || !GuideData.guideFinish) return
    const building = this.buildingAt(point)
    const record = building && buildData.getBuildData(building.buildId)
    if (!record || !buildData.canMove(building.buildId)) return
    const widget = uiCtrl.createUI(UIType.LayoutProgressUI, building.buildId)
    if (!widget) return
    const { x, y } = this.map.grids.convertTileToPixelPos(record.posX, record.posY)
    widget.setPosition(x, y)
    this.map.nodes.addUINode(widget)
    this._touchCDUI = widget
  }

  endLongPress() {
    if (!this._touchCDUI) return
    this.map.nodes.removeUINode(this._touchCDUI)
    this._touchCDUI.destroy()
    this._touchCDUI = undefined
  }

  private tappedAt(point: Point) {
    const { MapMode: mode, MapViewMode: view } = this.map.modes
    if (mode === MapMode.changeLayout) return this.buildingAt(point)
    if (mode !== MapMode.normal) return undefined
    const buildings = buildCtrl.getAllBuildObjects()
    const others = [...this.map.nodes.people, ...tappableSigns(this.map.nodes.AreaUIMap, id => this.onAreaHit(id))]
    const all =
      view === MapViewMode.base ? [...frontFirst(others), ...buildings] : frontFirst([...buildings, ...others])
    return all.find(one => one.hitTest(point))
  }

  /** Base plates lie side by side, so their order does not matter. */
  private buildingAt(point: Point) {
    const buildings = buildCtrl.getAllBuildObjects()
    const isBase = this.map.modes.MapViewMode === MapViewMode.base
    return (isBase ? buildings : frontFirst(buildings)).find(one => one.hitTest(point))
  }
}

/** The eye sees the front one. */
const frontFirst = <Thing extends { node?: Node | null }>(things: readonly Thing[]) =>
  things.toSorted((a, b) => (b.node?.zIndex ?? 0) - (a.node?.zIndex ?? 0))
