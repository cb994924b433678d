/** The tiles of the map: where each lies in map pixels, whose land it is, and whether one can build or walk on it. */
import { MAP_H, MAP_W, SCENERY, SIZE, TILE_H, TILE_W, toPixel } from '../../../map/geometry.ts'
import { Log } from '../../core/Log.ts'
import { PathFinding } from '../../core/PathFinding.ts'
import type { Point, Rect, TileMap } from '../../engine/index.ts'
import { BuildPointType, MapLayerOrder, type Size, WayPointType } from '../mapDefine.ts'

const TILES: Size = { width: SIZE, height: SIZE }
const TILE: Size = { width: TILE_W, height: TILE_H }
const PIXELS: Size = { width: MAP_W, height: MAP_H }
/** In tiles. A corner that has been to the screen and back is off by far less, and still belongs to its tile. */
const TOLERANCE = 1e-8

/** Every grid is read [y][x]. Map pixels count from the lower left, y upwards. */
export class MapGrids {
  private _areaPoints: number[][] = []
  private _buildPoints: BuildPointType[][] = []
  private _wayPoints: WayPointType[][] = []
  private _initBuildPoints: BuildPointType[][] = []
  private _initWayPoints: WayPointType[][] = []
  private readonly _areaMap = new Map<number, Point[]>()

  get MapTileSize(): Readonly<Size> {
    return TILES
  }

  get TilePixelSize(): Readonly<Size> {
    return TILE
  }

  get MapPixelSize(): Readonly<Size> {
    return PIXELS
  }

  /** All that can ever be seen, in map pixels. */
  get SceneryRect(): Rect {
    const { left, right, bottom, top } = SCENERY
    return { x: left, y: bottom, width: right - left, height: top - bottom }
  }

  /** From the asset, whose data layers go. */
  create(map: TileMap) {
    this._areaPoints = takeGrid(map, 'areapoint', id => id)
    this._initBuildPoints = takeGrid(map, 'buildpoint', id => (id ? BuildPointType.normal : BuildPointType.disabled))
    this._initWayPoints = takeGrid(map, 'waypoint', id => (id ? WayPointType.normal : WayPointType.disabled))
    this._buildPoints = this._initBuildPoints.map(row => [...row])
    this._wayPoints = this._initWayPoints.map(row => [...row])
    this.listAreaTiles()
    this.setUpPathFinding()
  }

  forget() {
    this._areaPoints = []
    this._buildPoints = []
    this._wayPoints = []
    this._initBuildPoints = []
    this._initWayPoints = []
    this._areaMap.clear()
  }

  /** The tile's bottom corner. */
  convertTileToPixelPos(x: number, y: number): Point {
    return toPixel(x + 1, y + 1)
  }

  convertTileCenterToPixelPos(x: number, y: number): Point {
    return toPixel(x + 0.5, y + 0.5)
  }

  /** A tile's two front edges belong to it. None outside the map's diamond. */
  convertPixelToTilePos(x: number, y: number): Point | undefined {
    const ground = toGround(x, y)
    return ground && { x: Math.ceil(ground.x - TOLERANCE) - 1, y: Math.ceil(ground.y - TOLERANCE) - 1 }
  }

  /** How many pixels the point lies from the top corner along each axis of the diamond. None outside it. */
  calTilePixelPos({ x, y }: Point): Point | undefined {
    const ground = toGround(x, y)
    const side = (TILE_H * Math.sqrt(5)) / 2
    return ground && { x: ground.x * side, y: ground.y * side }
  }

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

  /** For a building that comes or goes. */
  setFootprint({ x, y }: Point, size: Size, isBuiltOn: boolean) {
    if (isBuiltOn) this.setTilesPointType(x, y, size, BuildPointType.disabled, WayPointType.disabled)
    else this.setTilesPointType(x, y, size, BuildPointType.normal, WayPointType.normal)
  }

  closeArea(areaID: number) {
    for (const tile of this.getAreaPoints(areaID)) this.setTile(tile, BuildPointType.disabled, WayPointType.disabled)
  }

  openArea(areaID: number) {
    for (const tile of this.getAreaPoints(areaID)) {
      this.setTile(tile, this._initBuildPoints[tile.y][tile.x], this._initWayPoints[tile.y][tile.x])
    }
  }

  isTileWalkable({ x, y }: Point) {
    const type = this._wayPoints[y]?.[x]
    return type === WayPointType.normal || type === WayPointType.road
  }

  isTileBuildable(front: Point, size: Size) {
    return footprintTiles(front.x, front.y, size).every(({ x, y }) => this.isTileFree(x, y))
  }

  /** Whether a building would find room on an area once that is open, also across its border. */
  wouldFit(areaID: number, size: Size) {
    const willBeFree = ({ x, y }: Point) =>
      this.getAreaId({ x, y }) === areaID ? !!this._initBuildPoints[y][x] : this.isTileFree(x, y)
    /** The front tiles of all buildings that would cover a tile. */
    const frontsOver = ({ x, y }: Point) => footprintTiles(x + size.width - 1, y + size.height - 1, size)
    return this.getAreaPoints(areaID)
      .filter(willBeFree)
      .some(tile => frontsOver(tile).some(front => footprintTiles(front.x, front.y, size).every(willBeFree)))
  }

  isTileFree(x: number, y: number) {
    return !!this._buildPoints[y]?.[x]
  }

  /** 0 on common ground and outside the map. */
  getAreaId({ x, y }: Point) {
    return this._areaPoints[y]?.[x] ?? 0
  }

  /** Row by row. The list is the map's own: copy it before changing it. */
  getAreaPoints(areaID: number): readonly Point[] {
    return this._areaMap.get(areaID) ?? []
  }

  /** Where in an area somebody can stand now, as a list of the caller's own. */
  walkableTilesOf(areaID: number) {
    return this.getAreaPoints(areaID).filter(tile => this.isTileWalkable(tile))
  }

  /** The walkable tiles of a square ring, row by row. */
  searchWalkPos(centre: Point, inner: number, outer: number) {
    const { width, height } = this.MapTileSize
    const tiles: Point[] = []
    for (let y = Math.max(1, centre.y - outer); y < Math.min(height, centre.y + outer); y++) {
      for (let x = Math.max(1, centre.x - outer); x < Math.min(width, centre.x + outer); x++) {
        if (Math.abs(x - centre.x) < inner && Math.abs(y - centre.y) < inner) continue
        const tile = { x, y }
        if (this.isTileWalkable(tile)) tiles.push(tile)
      }
    }
    return tiles
  }

  private setTile({ x, y }: Point, buildType: BuildPointType, wayType: WayPointType) {
    this._buildPoints[y][x] = buildType
    this._wayPoints[y][x] = wayType
    PathFinding.setGridType(x, y, wayType)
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
    PathFinding.setGridSize(SIZE, SIZE)
    PathFinding.setWalkableGridType(walkable)
    for (const type of walkable) PathFinding.setGridTypeCost(type, type)
    for (const [y, row] of this._wayPoints.entries()) {
      for (const [x, type] of row.entries()) PathFinding.setGridType(x, y, type)
    }
  }
}

/** The tiles under a building: its front tile and those behind it, row by row. */
export function footprintTiles(frontX: number, frontY: number, { width, height }: Size) {
  const tiles: Point[] = []
  for (let y = frontY - height + 1; y <= frontY; y++) {
    for (let x = frontX - width + 1; x <= frontX; x++) tiles.push({ x, y })
  }
  return tiles
}

/** In tiles. One division for each axis: points on the same line get the same number, which the depth sort needs. */
function toGround(pixelX: number, pixelY: number): Point | undefined {
  const across = (pixelX - MAP_W / 2) * TILE_H
  const down = (MAP_H - pixelY) * TILE_W
  const x = (down + across) / (TILE_W * TILE_H)
  const y = (down - across) / (TILE_W * TILE_H)
  const isInside = Math.min(x, y) >= -TOLERANCE && Math.max(x, y) <= SIZE + TOLERANCE
  return isInside ? { x, y } : undefined
}

function takeGrid(map: TileMap, name: string, typeOf: (id: number) => number) {
  const layer = map.getLayer(name)
  const row = (y: number) => Array.from({ length: SIZE }, (_, x) => typeOf(layer?.getTile(x, y) ?? 0))
  const grid = Array.from({ length: SIZE }, (_, y) => row(y))
  layer?.node.destroy()
  return grid
}
