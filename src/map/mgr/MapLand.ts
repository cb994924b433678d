/** The link of `mapMgr` for the land itself: its scenery, the covers of locked areas, and the markers of free tiles. */
import type { MapObject, Node, Point, Rect, TileMap } from '../../engine/index.ts'
import { BUILD_POINT_GID, BuildPointType, MapMode, type Size, WayPointType } from '../mapDefine.ts'
import { Cover } from './land/Cover.ts'
import { footprintTiles } from './land/footprintTiles.ts'
import { placeDecorations } from './land/placeDecorations.ts'
import { Sway } from './land/Sway.ts'
import { startSites } from './land/startSites.ts'
import { MapLayers } from './MapLayers.ts'
import { CullingTree } from './nodes/CullingTree.ts'
import type { MapNode } from './nodes/MapThings.ts'

export abstract class MapLand extends MapLayers {
  abstract get MapMode(): MapMode

  protected _staticNodes: MapNode[] = []
  protected readonly _lockNodeMap = new Map<number, Node[]>()
  readonly #covers = new Map<Node, Cover>()
  /** By the number of each tile under a start building: whether a building stands on it now. */
  readonly #startSites = new Map<number, boolean>()
  #tree = new CullingTree({ x: 0, y: 0, width: 0, height: 0 })
  #showsMarkers = false

  get QuadTree() {
    return this.#tree
  }

  /** The scenery that stands, and is sorted with buildings and people. */
  get StaticNodes(): readonly MapNode[] {
    return this._staticNodes
  }

  get LockNodeMap(): ReadonlyMap<number, readonly Node[]> {
    return this._lockNodeMap
  }

  lockArea(areaID: number) {
    for (const node of this._lockNodeMap.get(areaID) ?? []) this.#covers.get(node)?.lay()
    for (const tile of this.getAreaPoints(areaID)) this.setTile(tile, BuildPointType.disabled, WayPointType.disabled)
  }

  /** The tiles are free at once, also while the covers are still lifting `gently`. */
  freeArea(areaID: number, gently = false) {
    for (const node of this._lockNodeMap.get(areaID) ?? []) this.#covers.get(node)?.lift(gently)
    for (const tile of this.getAreaPoints(areaID)) {
      const isVacated = this.#startSites.get(this.numberOf(tile)) === false
      if (isVacated) this.setTile(tile, BuildPointType.normal, WayPointType.normal)
      else this.setTile(tile, this._initBuildPoints[tile.y][tile.x], this._initWayPoints[tile.y][tile.x])
    }
  }

  /** Marks every buildable tile in the layout modes, and none in the others. */
  refreshBuildPoint() {
    const shows = this.MapMode === MapMode.buildLayout || this.MapMode === MapMode.changeLayout
    if (!shows && !this.#showsMarkers) return
    this.#showsMarkers = shows
    for (const [y, row] of this._buildPoints.entries()) {
      for (let x = 0; x < row.length; x++) this._groundLayer?.setTile(x, y, shows && row[x] ? BUILD_POINT_GID : 0)
    }
  }

  /** For a building that comes or goes. */
  protected setFootprint(front: Point, size: Size, isBuiltOn: boolean) {
    if (isBuiltOn) this.setTilesPointType(front.x, front.y, size, BuildPointType.disabled, WayPointType.disabled)
    else this.setTilesPointType(front.x, front.y, size, BuildPointType.normal, WayPointType.normal)
    for (const tile of footprintTiles(front.x, front.y, size)) {
      if (this.#startSites.has(this.numberOf(tile))) this.#startSites.set(this.numberOf(tile), isBuiltOn)
    }
    this.refreshBuildPoint()
  }

  protected createLand(map: TileMap) {
    this.#tree = new CullingTree({ x: 0, y: 0, ...this.MapPixelSize })
    this.initPoints(map)
    for (const tile of startSites()) {
      this.#startSites.set(this.numberOf(tile), false)
      this.setTilesPointType(tile.x, tile.y, { width: 1, height: 1 }, BuildPointType.normal, WayPointType.normal)
    }
    this.initStaticObjects(map)
    placeDecorations([this._waterLayer, this._earthLayer, this._bankLayer])
  }

  protected forgetLand() {
    this.#tree.clear()
    this._staticNodes = []
    this._lockNodeMap.clear()
    this.#covers.clear()
    this.#startSites.clear()
    this.#showsMarkers = false
    this.forgetPoints()
    this.takeLayers(undefined)
  }

  private initStaticObjects(map: TileMap) {
    const standing = map.getGroup('static')
    for (const object of standing?.objects ?? []) this.addStanding(object)
    standing?.node.destroy()
    for (const object of this._basestaticGroup?.objects ?? []) this.trackScenery(object)
    for (const object of this._lockGroup?.objects ?? []) this.addCover(object)
  }

  private addStanding(object: MapObject) {
    const node: MapNode = object.node
    this._objectLayer?.node.addChild(node)
    node.setPosition(object.x, object.y)
    node.tilepixelpos = this.calTilePixelPos(object)
    if (object.image.startsWith('willow')) node.addComponent(Sway)
    this._staticNodes.push(node)
    this.trackScenery(object)
  }

  private trackScenery(object: MapObject) {
    this.#tree.insert({ ...boxOf(object), userdata: { object: object.node, type: 'static' } })
  }

  private addCover(object: MapObject) {
    const tile = this.convertPixelToTilePos(object.x, object.y)
    const areaID = tile ? this.getAreaId(tile) : 0
    this._lockNodeMap.set(areaID, [...(this._lockNodeMap.get(areaID) ?? []), object.node])
    this.#covers.set(object.node, new Cover(object.node, boxOf(object), this.#tree))
    this.trackScenery(object)
  }

  private numberOf({ x, y }: Point) {
    return y * this.MapTileSize.width + x
  }
}

function boxOf({ x, y, width, height, node }: MapObject): Rect {
  return { x: x - node.anchorX * width, y: y - node.anchorY * height, width, height }
}
