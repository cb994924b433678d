/** The object for a building's record. A record that doesn't fit the map is logged and gets none. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { Log } from '../../core/Log.ts'
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { mapMgr } from '../mapMgr.ts'
import { BuildObject } from './BuildObject.ts'
import { buildCtrl } from './buildCtrl.ts'
import { buildData } from './buildData.ts'
import { FriendBuildObject } from './FriendBuildObject.ts'
import { footprintSize } from './object/footprintSize.ts'

type BuildData = Proto.Building.BuildData
/**
 * The first and last tile on both axes, both ends included.
 */
type Tiles = NonNullable<ReturnType<typeof tilesOf>>

export function makeBuildObject(buildId: number, isSelf: boolean) {
  const build = (isSelf ? buildData : friendManorData).getBuildData(buildId)
  const misfit = misfitOf(build)
  if (!misfit) return isSelf ? new BuildObject(buildId) : new FriendBuildObject(buildId)
  Log.w(`Building ${buildId} is left out: ${misfit}`)
  return undefined
}

/**
 * Gives the reason as text for the log, or undefined for a record that fits.
 */
function misfitOf(build?: BuildData) {
  const tiles = tilesOf(build)
  // Also the way out for a missing record, which is logged with row undefined. The checks below
  // need the tiles.
  if (!tiles) return `its row ${build?.buildNo} is unknown`
  const { width, height } = mapMgr.grids.MapTileSize
  // Tiles count from 0, so on a map 40 wide the last valid `toX` is 39.
  if (tiles.fromX < 0 || tiles.fromY < 0 || tiles.toX >= width || tiles.toY >= height) return 'it lies outside the map'
  // By their records: after a reconnection an object may still stand where its building no longer does.
  const other = buildCtrl.getAllBuildObjects().find(object => overlap(tiles, tilesOf(object._getBuildData())))
  // The building's own old object must be gone by now, or the record would collide with itself;
  // `createBuildObject` destroys it before making the new one.
  return other && `it overlaps building ${other.buildId}`
}

function tilesOf(build?: BuildData) {
  const row = build && buildData.getBuildingConf(build.buildNo)
  const kind = row && buildData.getBuildingDescConf(row.building)
  if (!kind) return undefined
  const { width, height } = footprintSize(kind, build.direction)
  // The position is the front tile, the highest on both axes, and the rest lies behind it: `posX`
  // 10 with width 3 covers 8 to 10.
  return { fromX: build.posX - width + 1, toX: build.posX, fromY: build.posY - height + 1, toY: build.posY }
}

/**
 * Sharing one tile is enough: 8 to 10 meets 10 to 12, but not 11 to 13. An object whose tiles
 * can't be worked out blocks nothing.
 */
const overlap = (a: Tiles, b?: Tiles) =>
  !!b && a.fromX <= b.toX && b.fromX <= a.toX && a.fromY <= b.toY && b.fromY <= a.toY
