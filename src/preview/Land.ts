/** Which tiles are open, and where there is still room to build and to walk. */
import { indexOf, type Tile } from '../../map/geometry.ts'
import type { TileLayer, TileMap } from '../engine/index.ts'

/** The footprint lies behind the front tile. */
export interface Footprint {
  /**
   * The tile with the greatest x and y; `width` runs from it towards smaller x and `length`
   * towards smaller y.
   */
  front: Tile
  width: number
  length: number
}

export class Land {
  /**
   * Tile numbers from indexOf, since arrays would be compared by identity in a Set.
   */
  private readonly built = new Set<number>()
  private readonly areas: TileLayer
  private readonly sites: TileLayer
  private readonly ways: TileLayer

  constructor(
    map: TileMap,
    private readonly isReclaimed: (area: number) => boolean,
  ) {
    this.areas = map.getLayer('areapoint')!
    this.sites = map.getLayer('buildpoint')!
    this.ways = map.getLayer('waypoint')!
  }

  isLocked([x, y]: Tile) {
    const area = this.areas.getTile(x, y)
    // Area 0 belongs to no area and so is never locked.
    return area > 0 && !this.isReclaimed(area)
  }

  canWalk(tile: Tile) {
    return this.ways.getTile(...tile) > 0 && this.isFree(tile)
  }

  canBuild(footprint: Footprint) {
    return tilesOf(footprint).every(tile => this.sites.getTile(...tile) > 0 && this.isFree(tile))
  }

  buildOn(footprint: Footprint) {
    // Does not ask canBuild; that is up to the caller.
    for (const tile of tilesOf(footprint)) this.built.add(indexOf(...tile))
  }

  private isFree(tile: Tile) {
    return !this.built.has(indexOf(...tile)) && !this.isLocked(tile)
  }
}

/**
 * Row by row from the front: front [10, 8] with width 2 and length 2 gives [10, 8], [9, 8], [10,
 * 7] and [9, 7].
 */
const tilesOf = ({ front: [x, y], width, length }: Footprint) =>
  Array.from({ length: width * length }, (_, i): Tile => [x - (i % width), y - Math.floor(i / width)])
