/** Moves and scales the map's node, which is the camera, and keeps the view in the scenery. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { type Point, Screen } from '../../engine/index.ts'
import type { MapGrids } from './MapGrids.ts'
import type { MapLayers } from './MapLayers.ts'
import type { MapOverlays } from './MapOverlays.ts'
import { viewLimits } from './viewLimits.ts'

const START = { tileX: 55, tileY: 65, scale: 1.1 }
const ZOOM = { in: 1.1, out: 0.9 }

export class MapCamera {
  private isPlacing = false

  constructor(
    private readonly layers: MapLayers,
    private readonly grids: MapGrids,
    private readonly overlays: MapOverlays,
  ) {}

  get scale() {
    return this.layers.mapNode?.scale ?? 1
  }

  get viewCenter(): Point {
    return { x: Screen.width / 2, y: Screen.height / 2 }
  }

  /** The limits hold also for whoever moves the node itself. */
  start() {
    const { mapNode } = this.layers
    mapNode?.on('position', this.onPositionChange, this)
    mapNode?.on('scale', this.keepInside, this)
    Screen.events.on('resize', this.thisOnResized, this)
    this.pin(this.grids.convertTileToPixelPos(START.tileX, START.tileY), this.viewCenter, START.scale)
  }

  thisOnResized() {
    this.scaleMap(this.scale)
  }

  zoomMap(zoomIn: boolean) {
    this.scaleMap(this.scale * (zoomIn ? ZOOM.in : ZOOM.out))
  }

  /** What lies under `pivot`, a point of the screen, stays there. */
  scaleMap(scale: number, pivot = this.viewCenter) {
    if (this.layers.mapNode) this.pin(this.convertViewToPixelPos(pivot), pivot, scale)
  }

  moveMap(vector: Point) {
    const { mapNode } = this.layers
    if (mapNode) this.moveMapTo(mapNode.x + vector.x, mapNode.y + vector.y)
  }

  moveMapTo(x: number, y: number) {
    this.pin({ x: 0, y: 0 }, { x, y })
  }

  moveMapToTile(tileX: number, tileY: number) {
    if (this.layers.mapNode) this.pin(this.grids.convertTileToPixelPos(tileX, tileY), this.viewCenter)
  }

  calViewCenterPixelPos() {
    return this.convertViewToPixelPos(this.viewCenter)
  }

  calViewCenterTilePos() {
    const { x, y } = this.calViewCenterPixelPos()
    return this.grids.convertPixelToTilePos(x, y)
  }

  calViewVectorPixelSize({ x, y }: Point): Point {
    return { x: x / this.scale, y: y / this.scale }
  }

  convertViewToPixelPos(point: Point): Point {
    return this.layers.mapNode?.toLocal(point) ?? point
  }

  convertPixelToViewPos(point: Point): Point {
    return this.layers.mapNode?.toWorld(point) ?? point
  }

  /** Puts a map pixel under a point of the screen, as nearly as the limits allow. */
  pin(onMap: Point, onScreen: Point, wantedScale = this.scale) {
    const node = this.layers.mapNode
    if (!node || !Number.isFinite(onMap.x + onMap.y + onScreen.x + onScreen.y + wantedScale)) return
    const scale = viewLimits.scale(wantedScale, Screen)
    const { x, y } = this.limited({ x: onScreen.x - onMap.x * scale, y: onScreen.y - onMap.y * scale }, scale)
    const hasMoved = x !== node.x || y !== node.y
    this.isPlacing = true
    node.setScale(scale)
    node.setPosition(x, y)
    this.isPlacing = false
    this.overlays.adjustMapMask()
    if (hasMoved) EventManager.sendEvent(EventType.MapPositionChange)
  }

  private limited(position: Point, scale: number): Point {
    const { x, y } = this.viewCenter
    const region = viewLimits.polygon({ width: Screen.width / scale, height: Screen.height / scale })
    const centre = viewLimits.springBack({ x: (x - position.x) / scale, y: (y - position.y) / scale }, region)
    return centre ? { x: x - centre.x * scale, y: y - centre.y * scale } : position
  }

  private keepInside() {
    if (!this.isPlacing) this.moveMap({ x: 0, y: 0 })
  }

  private onPositionChange() {
    if (this.isPlacing) return
    this.keepInside()
    EventManager.sendEvent(EventType.MapPositionChange)
  }
}
