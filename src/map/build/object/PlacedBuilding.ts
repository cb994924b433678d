/** The part of a `BuildObject` that knows its records, its state and its place. */
import type { BuildingDescRow, BuildingRow } from '../../../../tables/generated/Tables.ts'
import { StateMachine } from '../../../core/StateMachine.ts'
import { mapMgr } from '../../mapMgr.ts'
import { buildData } from '../buildData.ts'
import { BuildDirection, type BuildState } from '../buildDefine.ts'
import { footprintSize } from './footprintSize.ts'

export class PlacedBuilding {
  /** The front tile. */
  tileX = 0
  tileY = 0
  /** As it stands: a turned building has width and length swapped. */
  tileSize = { width: 1, height: 1 }
  dir = BuildDirection.normal
  protected readonly states = new StateMachine<BuildState>()
  private lastRow?: BuildingRow

  constructor(readonly buildId: number) {}

  get BuildState() {
    return this.states.curState
  }
  set BuildState(state) {
    this.states.curState = state
  }

  /** Of its level. After a reconnection the record can be gone a moment before the object. */
  get row() {
    this.lastRow = buildData.getBuildingConf(this._getBuildData()?.buildNo ?? 0) ?? this.lastRow
    return this.lastRow as BuildingRow
  }

  get kind() {
    return buildData.getBuildingDescConf(this.row.building) as BuildingDescRow
  }

  get isTurned() {
    return this.dir === BuildDirection.flip
  }

  /** The bottom corner of the front tile, in map pixels. */
  get anchorPoint() {
    return mapMgr.grids.convertTileToPixelPos(this.tileX, this.tileY)
  }

  /** From the anchor point to the middle of the footprint. */
  get toMiddle() {
    const { width, height } = this.tileSize
    const tile = mapMgr.grids.TilePixelSize
    return { x: ((height - width) * tile.width) / 4, y: ((width + height) * tile.height) / 4 }
  }

  _getBuildData() {
    return buildData.getBuildData(this.buildId)
  }

  _getProductQueue() {
    return buildData.getProductQueue(this.buildId)
  }

  _getFinishProduct() {
    return buildData.getFinishProduct(this.buildId)
  }

  _getBuildQueue() {
    return buildData.getBuildQueue(this.buildId)
  }

  /** Only while it is off the map: the map frees the tiles that the object names. */
  updateLayout() {
    const build = this._getBuildData()
    if (!build) return
    this.tileX = build.posX
    this.tileY = build.posY
    this.dir = build.direction
    this.tileSize = footprintSize(this.kind, build.direction)
  }
}
