/** A kite with a gift, which a visitor finds in another player's village. */
import type { Node, Point } from '../../engine/index.ts'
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
