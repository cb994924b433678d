/** Covers a footprint with plain blue tiles, or with red crossed ones. The node stands on the front corner. */
import { SpriteNode } from '../../../core/SpriteNode.ts'
import type { Node } from '../../../engine/index.ts'
import { Base_Disable_Res, Base_Normal_Res } from '../../build/buildDefine.ts'
import type { Size } from '../../mapDefine.ts'
import { mapMgr } from '../../mapMgr.ts'
import { footprintTiles } from '../../mgr/MapGrids.ts'

export function layFloor(floor: Node, size: Size, fits: boolean) {
  for (const tile of [...floor.children]) tile.destroy()
  const front = mapMgr.grids.convertTileToPixelPos(0, 0)
  for (const tile of footprintTiles(0, 0, size).reverse()) {
    const { x, y } = mapMgr.grids.convertTileToPixelPos(tile.x, tile.y)
    const picture = floor.addChild(new SpriteNode(fits ? Base_Normal_Res : Base_Disable_Res))
    picture.setAnchor(0.5, 0)
    picture.setPosition(x - front.x, y - front.y)
  }
}
