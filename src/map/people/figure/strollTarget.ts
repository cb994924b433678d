/** One time in five a villager has had enough of standing: the tile to which he then strolls. */
import { Utils } from '../../../core/Utils.ts'
import type { Point } from '../../../engine/index.ts'
import { mapMgr } from '../../mapMgr.ts'
import { peopleData } from '../peopleData.ts'

/** In tiles. */
const NEAREST = 10
const FARTHEST = 20

export function strollTarget(from: Point): Point | undefined {
  if (Utils.randomFromTo(0, 1000) <= 800) return undefined
  const reachable = peopleData.searchWalkPos(from, NEAREST, FARTHEST)
  // The common roads lead far into the wild: whoever kept choosing them would leave the village empty in minutes.
  const atHome = reachable.filter(tile => mapMgr.grids.getAreaId(tile) > 0)
  const tiles = atHome.length > 0 ? atHome : reachable
  return tiles[Utils.randomFromTo(0, tiles.length - 1, true)]
}
