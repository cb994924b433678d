/** The preview of a building that is being placed. It follows finger and taps, and reports every place it is tried on. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { SpriteNode } from '../../core/SpriteNode.ts'
import { Camera, Node, type Point, ProgressBar, type Touch } from '../../engine/index.ts'
import type { BuildObject } from '../build/BuildObject.ts'
import { buildCtrl } from '../build/buildCtrl.ts'
import { buildData } from '../build/buildData.ts'
import { Base_Disable_Res, Base_Normal_Res, BuildDirection, BuildState } from '../build/buildDefine.ts'
import type { Size } from '../mapDefine.ts'
import { mapMgr } from '../mapMgr.ts'
import { footprintTiles } from '../mgr/MapGrids.ts'
import type { BuildInitInfo, LayoutParams } from '../mgr/MapModes.ts'
import { BaseUI } from './BaseUI.ts'
import { PreviewDrag } from './PreviewDrag.ts'
import { PreviewModel } from './PreviewModel.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.UpdateLayoutBuildGrids]: BuildInitInfo
  }
}

/** When the bar of a long press appears, and when it is full. */
const SHOWN_AFTER = 0.2
const FULL_AFTER = 0.75

export class LayoutUI extends BaseUI<LayoutParams | undefined> {
  /** Replaced, never changed: listeners may keep it. None if there is nothing to show. */
  placement?: BuildInitInfo
  /** The building that is off the map for as long as the preview stands for it. */
  private lifted?: BuildObject
  private model?: PreviewModel
  private readonly floor = new Node('floornode')
  private lastFit?: boolean
  private drag?: PreviewDrag
  private layer?: Node | null

  static createNode(params: LayoutParams) {
    const node = new Node('layoutui')
    node.addComponent(LayoutUI).params = params
    return node
  }

  static get current() {
    return mapMgr.modes.layoutPreview?.getComponent(LayoutUI)
  }

  /** The server has replaced, stored or placed the building meanwhile. */
  get isOutdated() {
    return buildCtrl.getBuildObject(this.params?.buildId ?? 0) !== this.lifted
  }

  follow(touch: Touch) {
    this.drag?.end()
    this.drag = new PreviewDrag(touch, tile => {
      if (tile.x !== this.placement?.tileX || tile.y !== this.placement.tileY) this.moveTo(tile)
    })
  }

  protected override _onLoad() {
    if (!mapMgr.modes.isLayingOut || !this.params) return Log.e('The preview needs a layout mode and a building')
    const { buildId, buildConfId, buildInitInfo } = this.params
    const row = buildData.getBuildingConf(buildConfId)
    const kind = row && buildData.getBuildingDescConf(row.building)
    const object = buildCtrl.getBuildObject(buildId)
    const start = object ?? buildInitInfo
    if (!row || !kind || !start) return Log.e('The preview has no row or no place', buildConfId)
    this.lifted = object
    if (object) object.BuildState = BuildState.layouting
    this.node.addChild(this.floor, 1)
    // The first row's own model is the building site.
    const shown = buildId ? row : buildData.getBuildingConf(row.next_level)
    this.model = new PreviewModel(this.node, shown ?? row, kind)
    this.model.face(start.dir === BuildDirection.flip)
    this.listen(this.model)
    this.place({ tileX: start.tileX, tileY: start.tileY, tileSize: { ...start.tileSize }, dir: start.dir })
  }

  /** A reply or a push can free or take the land under a preview at rest. */
  protected override _update() {
    if (this.placement && placementFits(this.placement) !== this.lastFit) this.place(this.placement)
  }

  /** Not at the end of the frame: the next preview must find the tiles taken, or may lift the same building. */
  protected override _onDisable() {
    this.drag?.end()
    if (this.isValid) return
    this.layer?.off('touchStart', this.onTouchStart, this)
    if (this.lifted?._getBuildData() && !this.isOutdated) this.lifted.BuildState = BuildState.normal
  }

  private listen(model: PreviewModel) {
    EventManager.regEvent(EventType.FlipTempBuild, this.flip, this)
    EventManager.regEvent(EventType.MoveTempBuild, this.moveTo, this)
    EventManager.regEvent(EventType.MapViewModeChange, () => model.followViewMode(), this)
    this.layer = this.node.parent
    this.layer?.on('touchStart', this.onTouchStart, this)
  }

  /** Only what is painted takes hold of a finger; any other goes on to the map. */
  private onTouchStart(touch: Touch) {
    if (touch.target !== this.layer) return
    const isFree = !this.drag || this.drag.isOver
    touch.swallow = isFree && Camera.isPaintedAt(this.node, touch.point)
    if (touch.swallow) this.follow(touch)
  }

  private moveTo({ x, y }: Point) {
    if (this.placement) this.place({ ...this.placement, tileX: x, tileY: y })
  }

  private flip() {
    if (!this.placement) return
    const { width, height } = this.placement.tileSize
    const isTurned = this.placement.dir !== BuildDirection.flip
    const dir = isTurned ? BuildDirection.flip : BuildDirection.normal
    this.model?.face(isTurned)
    this.lastFit = undefined
    this.place({ ...this.placement, dir, tileSize: { width: height, height: width } })
  }

  private place(placement: BuildInitInfo) {
    this.placement = placement
    const { x, y } = mapMgr.grids.convertTileToPixelPos(placement.tileX, placement.tileY)
    this.node.setPosition(x, y)
    const fits = placementFits(placement)
    if (fits !== this.lastFit) layFloor(this.floor, placement.tileSize, fits)
    this.lastFit = fits
    this.model?.showFit(fits)
    EventManager.sendEvent(EventType.UpdateLayoutBuildGrids, placement)
  }
}

/** The bar that fills while a finger rests on a building. When it is full, that finger has picked the building up. */
export class LayoutProgressUI extends BaseUI<number> {
  private elapsed = 0

  protected override _onLoad() {
    this.uiNode.active = false
  }

  protected override _update(seconds: number) {
    if (this.elapsed >= FULL_AFTER) return
    this.elapsed += seconds
    this.uiNode.active = this.elapsed >= SHOWN_AFTER
    this.child('progress').getComponent(ProgressBar)!.progress = Math.min(1, this.elapsed / FULL_AFTER)
    if (this.elapsed >= FULL_AFTER) this.pickUp()
  }

  private pickUp() {
    const building = buildCtrl.getBuildObject(this.params)
    if (!building) return
    const { buildId, row, tileX, tileY, tileSize, dir } = building
    const finger = mapMgr.touch.handOverFinger()
    mapMgr.modes.enterChangeLayout()
    mapMgr.modes.changeLayoutBuild(buildId, row.id, { tileX, tileY, tileSize, dir })
    if (finger) LayoutUI.current?.follow(finger)
  }
}

/** Whether there is a placement, and all its tiles are free. */
export const placementFits = (placement?: BuildInitInfo) =>
  !!placement && mapMgr.grids.isTileBuildable({ x: placement.tileX, y: placement.tileY }, placement.tileSize)

/** Covers a footprint with plain blue tiles, or with red crossed ones. The node stands on the front corner. */
function layFloor(floor: Node, size: Size, fits: boolean) {
  for (const tile of [...floor.children]) tile.destroy()
  const front = mapMgr.grids.convertTileToPixelPos(0, 0)
  for (const tile of footprintTiles(0, 0, size).reverse()) {
    const { x, y } = mapMgr.grids.convertTileToPixelPos(tile.x, tile.y)
    const picture = floor.addChild(new SpriteNode(fits ? Base_Normal_Res : Base_Disable_Res))
    picture.setAnchor(0.5, 0)
    picture.setPosition(x - front.x, y - front.y)
  }
}
