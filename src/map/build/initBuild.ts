/** The registration of the buildings on the map, and the making of their objects. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { footprint, overlap } from '../../../rules/building.ts'
import { Log } from '../../core/Log.ts'
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { mapMgr } from '../mapMgr.ts'
import { BuildObject } from './BuildObject.ts'
import { buildCtrl } from './buildCtrl.ts'
import { buildData } from './buildData.ts'
import { FriendBuildObject } from './FriendBuildObject.ts'

export const initBuild = {
  init() {
    buildData.init()
    buildCtrl.init()
    buildCtrl.objectSource = { make: makeBuildObject, visitedIds: () => friendManorData.builds.getBuildList() }
  },
}

/** A record that doesn't fit the map is logged and gets no object. */
function makeBuildObject(buildId: number, isSelf: boolean) {
  const build = (isSelf ? buildData : friendManorData.builds).getBuildData(buildId)
  const misfit = misfitOf(build)
  if (!misfit) return isSelf ? new BuildObject(buildId) : new FriendBuildObject(buildId)
  Log.w(`Building ${buildId} is left out: ${misfit}`)
  return undefined
}

function misfitOf(build?: Proto.Building.BuildData) {
  const tiles = tilesOf(build)
  if (!tiles) return `its row ${build?.buildNo} is unknown`
  const { width, height } = mapMgr.grids.MapTileSize
  if (tiles.minX < 0 || tiles.minY < 0 || tiles.maxX >= width || tiles.maxY >= height) return 'it lies outside the map'
  // By their records: after a reconnection an object may still stand where its building no longer does.
  const other = buildCtrl.getAllBuildObjects().find(object => {
    const taken = tilesOf(object._getBuildData())
    return taken && overlap(tiles, taken)
  })
  return other && `it overlaps building ${other.buildId}`
}

function tilesOf(build?: Proto.Building.BuildData) {
  const row = build && buildData.getBuildingConf(build.buildNo)
  const kind = row && buildData.getBuildingDescConf(row.building)
  return kind && footprint(kind, build)
}
