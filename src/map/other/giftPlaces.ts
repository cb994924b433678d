/** Where the gifts of the visited village stand: a robot's all on one tile, a player's each in a free area of its own. */
import { Log } from '../../core/Log.ts'
import { Utils } from '../../core/Utils.ts'
import type { Point } from '../../engine/index.ts'
import { friendData } from '../../module/friend/friendData.ts'
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { mainData } from '../../module/main/mainData.ts'
import { mapMgr } from '../mapMgr.ts'

/** The row of `Global`. */
const ROBOT_GIFT_TILE = 116

type Places = [giftID: number, tile: Point][]

export function giftPlaces(): Places {
  const awards = friendManorData.getAwardList()
  if (awards.length > 0) return friendData.isRobot(friendManorData.getRoleID()) ? stacked(awards) : scattered(awards)
  Log.log('没有礼包')
  return []
}

function stacked(awards: readonly number[]): Places {
  const tile = mainData.getGlobalConf(ROBOT_GIFT_TILE)?.param2
  return tile ? awards.map(giftID => [giftID, { x: tile[0], y: tile[1] }]) : []
}

function scattered(awards: readonly number[]) {
  const areas = friendManorData.areas.getAreaDataIDs().filter(id => friendManorData.areas.areaCanUse(id))
  const places: Places = []
  for (const giftID of awards) {
    if (areas.length === 0) {
      Log.log('没有区域了')
      break
    }
    const [areaID] = areas.splice(randomIndex(areas), 1)
    const tiles = mapMgr.grids.getAreaPoints(areaID)
    if (tiles.length > 0) places.push([giftID, tiles[randomIndex(tiles)]])
  }
  return places
}

const randomIndex = (list: readonly unknown[]) => Utils.randomFromTo(0, list.length - 1, true)
