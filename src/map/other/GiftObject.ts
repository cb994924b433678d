/** The kites with gifts that a visitor finds in another player's village: their places and their objects. */
import { setting } from '../../core/ConfigManager.ts'
import { Log } from '../../core/Log.ts'
import { Utils } from '../../core/Utils.ts'
import type { Node, Point } from '../../engine/index.ts'
import { friendData } from '../../module/friend/friendData.ts'
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { mapMgr } from '../mapMgr.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'

export class GiftObject {
  readonly _giftNo: number
  readonly tileX: number
  readonly tileY: number
  readonly node: Node | null

  /** `giftID` is the id of its award. */
  constructor(
    readonly giftID: number,
    tile: Point,
  ) {
    this._giftNo = giftID
    this.tileX = tile.x
    this.tileY = tile.y
    const { x, y } = mapMgr.grids.convertTileToPixelPos(tile.x, tile.y)
    this.node = uiCtrl.createUI(UIType.GiftUI, { objectID: giftID, giftID })
    this.node?.setPosition(x, y)
    mapMgr.nodes.addUINode(this.node)
  }

  destroy() {
    mapMgr.nodes.removeUINode(this.node)
    this.node?.destroy()
  }
}

type Places = [giftID: number, tile: Point][]

/** A robot's gifts stand all on one tile, a player's each in a free area of its own. */
export function giftPlaces(): Places {
  const awards = friendManorData.getAwardList()
  if (awards.length > 0) return friendData.isRobot(friendManorData.getRoleID()) ? stacked(awards) : scattered(awards)
  Log.log('没有礼包')
  return []
}

function stacked(awards: readonly number[]): Places {
  const tile = setting('robotGiftTile')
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
