/** The part of `mapMgr` that decides what a tap or a long press on the map means. */
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Node, Point } from '../../engine/index.ts'
import { areaCtrl } from '../area/areaCtrl.ts'
import { buildData } from '../build/buildData.ts'
import { MapMode } from '../mapDefine.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'
import { firstHit } from './camera/firstHit.ts'
import { MapModes } from './MapModes.ts'

export class MapTaps extends MapModes {
  /** The bar that fills while a finger rests on a building. */
  protected _touchCDUI?: Node

  onAreaHit(areaID: number) {
    if (!areaCtrl.getAreaObjectByID(areaID)?.canUnlock()) return
    SoundManager.play('All', 'btn', 'click')
    UIManager.openWin(WinType.AreaUnlockWin, { areaID })
  }

  protected tap(point: Point) {
    const { x, y } = this.convertViewToPixelPos(point)
    const tile = this.convertPixelToTilePos(x, y)
    if (!tile || this.MapMode === MapMode.friendManor) return
    const hit = this.tappedAt(point)
    if (hit) hit.onHit()
    else if (this.MapMode === MapMode.normal) this.onAreaHit(this.getAreaId(tile))
    else EventManager.sendEvent(EventType.MoveTempBuild, tile)
  }

  protected longPress(point: Point) {
    if (this.MapMode !== MapMode.normal) return
    const building = firstHit.building(point, this.MapViewMode)
    const record = building && buildData.getBuildData(building.buildId)
    if (!record || !buildData.canMove(building.buildId)) return
    const widget = uiCtrl.createUI(UIType.LayoutProgressUI, building.buildId)
    if (!widget) return
    const { x, y } = this.convertTileToPixelPos(record.posX, record.posY)
    widget.setPosition(x, y)
    this.addUINode(widget)
    this._touchCDUI = widget
  }

  protected endLongPress() {
    if (!this._touchCDUI) return
    this.removeUINode(this._touchCDUI)
    this._touchCDUI.destroy()
    this._touchCDUI = undefined
  }

  private tappedAt(point: Point) {
    if (this.MapMode === MapMode.normal) return firstHit.buildingOrPerson(point, this.MapViewMode)
    return this.MapMode === MapMode.changeLayout ? firstHit.building(point, this.MapViewMode) : undefined
  }
}
