/** Where the preview of a kind first stands; the view is centred there. Without room, new land is offered instead. */
import { footprintSize } from '../../../rules/building.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Point } from '../../engine/index.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BuildDirection } from '../../map/build/buildDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import type { BuildInitInfo } from '../../map/mgr/MapModes.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { JumpType } from '../main/mainDefine.ts'
import { buildmakeCtrl } from './buildmakeCtrl.ts'

interface Options {
  /** In place of the search. */
  tile?: Point
  /** The player has agreed to look at new land. */
  onLeave?: () => void
}

export function findPlacement(kind: number, { tile, onLeave }: Options = {}): BuildInitInfo | undefined {
  const row = buildData.getBuildingDescConf(kind)
  if (!row) return undefined
  const tileSize = footprintSize(row, BuildDirection.normal)
  const front = tile ?? buildmakeCtrl.searchCanBuildPoint(tileSize)
  if (!front) return void offerLand(onLeave)
  mapMgr.camera.moveMapToTile(front.x, front.y)
  return { tileX: front.x, tileY: front.y, tileSize, dir: BuildDirection.normal }
}

function offerLand(onLeave?: () => void) {
  const { titleNotCanUseArea: title, notCanUseArea: content } = CommonText.Building
  const sure = () => {
    onLeave?.()
    jumptoCtrl.jumpToByType(JumpType.UnlockArea)
  }
  UIManager.openWin(WinType.NotifyWin, { title, content, sure, cancle: () => {} })
}
