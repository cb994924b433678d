/** The part of `mapMgr` that moves and scales the map's node, which is the camera, and keeps the view in the scenery. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { type Point, Screen } from '../../engine/index.ts'
import { viewLimits } from './camera/viewLimits.ts'
import { MapNodes } from './MapNodes.ts'

const START = { tileX: 55, tileY: 65, scale: 1.1 }
const ZOOM = { in: 1.1, out: 0.9 }

export abstract class MapCamera extends MapNodes {
  _curViewPolygon: Point[] = []
  private isPlacing = false

  override init() {
    super.init()
    this._curViewPolygon = []
    Screen.events.on('resize', this.thisOnResized, this)
  }

  get _curViewSize() {
    return { width: Screen.width, height: Screen.height }
  }

  thisOnResized() {
    this.scaleMap(this.scale)
  }

  zoomMap(zoomIn: boolean) {
    this.scaleMap(this.scale * (zoomIn ? ZOOM.in : ZOOM.out))
  }

  /** What lies under `pivot`, a point of the screen, stays there. */
  scaleMap(scale: number, pivot = this.viewCenter) {
    if (this.mapNode) this.pin(this.convertViewToPixelPos(pivot), pivot, scale)
  }

  moveMap(vector: Point) {
    if (this.mapNode) this.moveMapTo(this.mapNode.x + vector.x, this.mapNode.y + vector.y)
  }

  moveMapTo(x: number, y: number) {
    this.pin({ x: 0, y: 0 }, { x, y })
  }

  moveMapToTile(tileX: number, tileY: number) {
    if (this.mapNode) this.pin(this.convertTileToPixelPos(tileX, tileY), this.viewCenter)
  }

  calViewCenterPixelPos() {
    return this.convertViewToPixelPos(this.viewCenter)
  }

  calViewCenterTilePos() {
    const { x, y } = this.calViewCenterPixelPos()
    return this.convertPixelToTilePos(x, y)
  }

  calViewVectorPixelSize({ x, y }: Point): Point {
    return { x: x / this.scale, y: y / this.scale }
  }

  convertViewToPixelPos(point: Point): Point {
    return this.mapNode?.toLocal(point) ?? point
  }

  convertPixelToViewPos(point: Point): Point {
    return this.mapNode?.toWorld(point) ?? point
  }

  protected get scale() {
    return this.mapNode?.scale ?? 1
  }

  protected get viewCenter(): Point {
    return { x: Screen.width / 2, y: Screen.height / 2 }
  }

  /** The limits hold also for whoever moves the node itself. */
  protected startCamera() {
    this.mapNode?.on('position', this.onPositionChange, this)
    this.mapNode?.on('scale', this.keepInside, this)
    this.pin(this.convertTileToPixelPos(START.tileX, START.tileY), this.viewCenter, START.scale)
  }

  /** Puts a map pixel under a point of the screen, as nearly as the limits allow. */
  protected pin(onMap: Point, onScreen: Point, wantedScale = this.scale) {
    const node = this.mapNode
    if (!node || !Number.isFinite(onMap.x + onMap.y + onScreen.x + onScreen.y + wantedScale)) return
    const scale = viewLimits.scale(wantedScale, Screen)
    const { x, y } = this.limited({ x: onScreen.x - onMap.x * scale, y: onScreen.y - onMap.y * scale }, scale)
    const hasMoved = x !== node.x || y !== node.y
    this.isPlacing = true
    node.setScale(scale)
    node.setPosition(x, y)
    this.isPlacing = false
    this.adjustMapMask()
    if (hasMoved) EventManager.sendEvent(EventType.MapPositionChange)
  }

  private limited(position: Point, scale: number): Point {
    const { x, y } = this.viewCenter
    this._curViewPolygon = viewLimits.polygon({ width: Screen.width / scale, height: Screen.height / scale })
    const wanted = { x: (x - position.x) / scale, y: (y - position.y) / scale }
    const centre = viewLimits.springBack(wanted, this._curViewPolygon)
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
