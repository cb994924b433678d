/** Who is on the map, which of the pedlars' stands are taken, and where a villager can stroll to. */
import { Log } from '../../core/Log.ts'
import { Utils } from '../../core/Utils.ts'
import { mapMgr } from '../mapMgr.ts'
import { PeopleTables } from './model/PeopleTables.ts'
import { type PeopleInfo, PeopleType, type TilePos } from './peopleDefine.ts'

class PeopleModel extends PeopleTables {
  private readonly infos = new Map<number, PeopleInfo>()
  /** By row and column, counted back from the corner with the greatest x and y. */
  private standsTaken: boolean[][] = []

  init() {
    this.infos.clear()
    this.standsTaken = []
  }

  addPeopleInfo(id: number, info: PeopleInfo) {
    this.infos.set(id, info)
  }

  removePeopleInfo(id: number) {
    this.infos.delete(id)
  }

  clearPeopleInfo() {
    this.infos.clear()
  }

  getPeopleInfo(id: number) {
    return this.infos.get(id)
  }

  getPeopleList() {
    return [...this.infos.keys()]
  }

  getNpcPeopleIDs() {
    return this.getPeopleList().filter(id => this.infos.get(id)?.type === PeopleType.Npc)
  }

  initPedlarDealPoint() {
    const [, , columns = 0, rows = 0] = this.pedlarArea
    this.standsTaken = Array.from({ length: rows }, () => Array<boolean>(columns).fill(false))
  }

  setPedlarDealPoint(tile: TilePos, taken: boolean) {
    const corner = this.pedlarAreaMaxTilePos
    const row = this.standsTaken[corner.y - tile.y]
    const column = corner.x - tile.x
    if (row?.[column] === undefined) Log.w('访问pedlarAreaPoint越界', tile)
    else row[column] = taken
  }

  /** A free stand, or the corner when all are taken. The pedlar takes it himself when he sets off. */
  randomTilePos4Pedlar(): TilePos {
    const [x = 0, y = 0, columns = 0, rows = 0] = this.pedlarArea
    const cells = [[Utils.randomFromTo(0, columns - 1, true), Utils.randomFromTo(0, rows - 1, true)]]
    for (let column = 0; column < columns; column++) for (let row = 0; row < rows; row++) cells.push([column, row])
    const [column, row] = cells.find(([column, row]) => !this.standsTaken[row]?.[column]) ?? [0, 0]
    return { x: x - column, y: y - row }
  }

  /** The walkable tiles of a square ring, row by row. */
  searchWalkPos(centre: TilePos, inner: number, outer: number) {
    const { width, height } = mapMgr.grids.MapTileSize
    const tiles: TilePos[] = []
    for (let y = Math.max(1, centre.y - outer); y < Math.min(height, centre.y + outer); y++) {
      for (let x = Math.max(1, centre.x - outer); x < Math.min(width, centre.x + outer); x++) {
        if (Math.abs(x - centre.x) < inner && Math.abs(y - centre.y) < inner) continue
        const tile = { x, y }
        if (mapMgr.grids.isTileWalkable(tile)) tiles.push(tile)
      }
    }
    return tiles
  }
}

export const peopleData = new PeopleModel()
