/** The link of `mapMgr` that knows whose land a tile is, and whether one can build or walk on it. */
import { Log } from '../../core/Log.ts'
import { PathFinding } from '../../core/PathFinding.ts'
import type { Point, TileMap } from '../../engine/index.ts'
import { BuildPointType, MapLayerOrder, type Size, WayPointType } from '../mapDefine.ts'
import { footprintTiles } from './land/footprintTiles.ts'
import { MapCoordinates } from './MapCoordinates.ts'

/** Every grid is read [y][x]. */
export class MapGrids extends MapCoordinates {
  protected _areaPoints: number[][] = []
  protected _buildPoints: BuildPointType[][] = []
  protected _wayPoints: WayPointType[][] = []
  protected _initBuildPoints: BuildPointType[][] = []
  protected _initWayPoints: WayPointType[][] = []
  protected readonly _areaMap = new Map<number, Point[]>()

  /** The footprint's values by [y][x] of the map; tiles outside it count as disabled. */
  getTilesPointType(frontX: number, frontY: number, size: Size, selector: MapLayerOrder) {
    const grid = selector === MapLayerOrder.buildpoint ? this._buildPoints : this._wayPoints
    const types: Record<number, Record<number, number>> = {}
    for (const { x, y } of footprintTiles(frontX, frontY, size)) {
      types[y] ??= {}
      types[y][x] = grid[y]?.[x] ?? 0
    }
    return types
  }

  setTilesPointType(frontX: number, frontY: number, size: Size, buildType: BuildPointType, wayType: WayPointType) {
    for (const tile of footprintTiles(frontX, frontY, size)) {
      if (this._areaPoints[tile.y]?.[tile.x] === undefined) Log.e('建筑超出地图范围!')
      else this.setTile(tile, buildType, wayType)
    }
  }

  isTileWalkable({ x, y }: Point) {
    const type = this._wayPoints[y]?.[x]
    return type === WayPointType.normal || type === WayPointType.road
  }

  isTileBuildable(front: Point, size: Size) {
    return footprintTiles(front.x, front.y, size).every(({ x, y }) => !!this._buildPoints[y]?.[x])
  }

  /** 0 on common ground and outside the map. */
  getAreaId({ x, y }: Point) {
    return this._areaPoints[y]?.[x] ?? 0
  }

  areaHitTest(tile: Point) {
    return this.getAreaId(tile)
  }

  /** Row by row. The list is the map's own: copy it before changing it. */
  getAreaPoints(areaID: number): readonly Point[] {
    return this._areaMap.get(areaID) ?? []
  }

  protected setTile({ x, y }: Point, buildType: BuildPointType, wayType: WayPointType) {
    this._buildPoints[y][x] = buildType
    this._wayPoints[y][x] = wayType
    PathFinding.setGridType(x, y, wayType)
  }

  protected initPoints(map: TileMap) {
    this._areaPoints = this.takeGrid(map, 'areapoint', id => id)
    this._initBuildPoints = this.takeGrid(map, 'buildpoint', id =>
      id ? BuildPointType.normal : BuildPointType.disabled,
    )
    this._initWayPoints = this.takeGrid(map, 'waypoint', id => (id ? WayPointType.normal : WayPointType.disabled))
    this._buildPoints = this._initBuildPoints.map(row => [...row])
    this._wayPoints = this._initWayPoints.map(row => [...row])
    this.listAreaTiles()
    this.setUpPathFinding()
  }

  protected forgetPoints() {
    this._areaPoints = []
    this._buildPoints = []
    this._wayPoints = []
    this._initBuildPoints = []
    this._initWayPoints = []
    this._areaMap.clear()
  }

  private takeGrid(map: TileMap, name: string, typeOf: (id: number) => number) {
    const layer = map.getLayer(name)
    const { width, height } = this.MapTileSize
    const row = (y: number) => Array.from({ length: width }, (_, x) => typeOf(layer?.getTile(x, y) ?? 0))
    const grid = Array.from({ length: height }, (_, y) => row(y))
    layer?.node.destroy()
    return grid
  }

  private listAreaTiles() {
    for (const [y, row] of this._areaPoints.entries()) {
      for (const [x, areaID] of row.entries()) {
        const tiles = this._areaMap.get(areaID)
        if (tiles) tiles.push({ x, y })
        else this._areaMap.set(areaID, [{ x, y }])
      }
    }
  }

  private setUpPathFinding() {
    const walkable = [WayPointType.road, WayPointType.normal]
    PathFinding.setGridSize(this.MapTileSize.width, this.MapTileSize.height)
    PathFinding.setWalkableGridType(walkable)
    for (const type of walkable) PathFinding.setGridTypeCost(type, type)
    for (const [y, row] of this._wayPoints.entries()) {
      for (const [x, type] of row.entries()) PathFinding.setGridType(x, y, type)
    }
  }
}
