/** Where in an area somebody can stand now, as a list of the caller's own. */
import { mapMgr } from '../../mapMgr.ts'
import type { TilePos } from '../peopleDefine.ts'

export function walkableTilesOf(areaId: number): TilePos[] {
  return mapMgr.grids.getAreaPoints(areaId).filter(tile => mapMgr.grids.isTileWalkable(tile))
}
