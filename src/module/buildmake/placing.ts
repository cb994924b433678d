/** The way from a chosen building to its preview on the map: what forbids it, and where it first stands. */
import { footprintSize, openingLevel } from '../../../rules/building.ts'
import type { BuildingRow } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Point } from '../../engine/index.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BUILD_NO_MAINHOUSE, BuildDirection } from '../../map/build/buildDefine.ts'
import { MapMode } from '../../map/mapDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import type { BuildInitInfo } from '../../map/mgr/MapModes.ts'
import { toast } from '../common/toast.ts'
import { jumptoCtrl } from '../jumpto/jumptoCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { JumpType } from '../main/mainDefine.ts'
import { buildmakeCtrl } from './buildmakeCtrl.ts'
import { buildmakeData } from './buildmakeData.ts'

/** Whether main house, workers and the kind's limit allow one more building. If not, the player is told why. */
export function mayBuild(firstRow: BuildingRow) {
  const msg = objectionTo(firstRow)
  if (msg) toast(msg)
  if (buildmakeData.isInLock(firstRow.building)) jumptoCtrl.jumpToByType(JumpType.BuildUpgrade, BUILD_NO_MAINHOUSE)
  return !msg
}

function objectionTo(row: BuildingRow) {
  if (buildmakeData.isInLock(row.building)) return CommonText.Building.lvLimit.format(openingLevel(row))
  if (row.human > 0 && mainData.getCanUseHuman() < row.human) return CommonText.Tips.humanNum.format(row.human)
  return buildmakeData.isAtLimit(row.building) ? CommonText.Tips.numMax : undefined
}

interface Options {
  /** In place of the search, if it is free. */
  tile?: Point
  /** The player has agreed to look at new land. */
  onLeave?: () => void
}

/** Where the preview of a kind first stands; the view is centred there. Without room, new land is offered instead. */
export function findPlacement(kind: number, { tile, onLeave }: Options = {}): BuildInitInfo | undefined {
  const row = buildData.getBuildingDescConf(kind)
  if (!row) return undefined
  const { normal, flip } = BuildDirection
  const fits = (front: Point, dir: BuildDirection) => mapMgr.grids.isTileBuildable(front, footprintSize(row, dir))
  const front = tile && fits(tile, normal) ? tile : buildmakeCtrl.searchCanBuildPoint(footprintSize(row, normal))
  if (!front) return void offerLand(kind, onLeave)
  mapMgr.camera.moveMapToTile(front.x, front.y)
  // The search is content with a place where only the turned building fits.
  const dir = fits(front, normal) ? normal : flip
  return { tileX: front.x, tileY: front.y, tileSize: footprintSize(row, dir), dir }
}

function offerLand(kind: number, onLeave?: () => void) {
  const { titleNotCanUseArea: title, notCanUseArea: content } = CommonText.Building
  const sure = () => {
    onLeave?.()
    jumptoCtrl.jumpToByType(JumpType.UnlockArea, kind)
  }
  UIManager.openWin(WinType.NotifyWin, { title, content, sure, cancle: () => {} })
}

/** Puts a stored building under the preview. It leaves the store only when the player confirms. */
export function previewStored(buildId: number, onLeave?: () => void) {
  const row = buildmakeData.getStoredRow(buildId)
  if (!row) return
  const isEditing = mapMgr.modes.MapMode === MapMode.changeLayout
  // The tiles of a building in hand would count as free.
  if (isEditing) mapMgr.modes.destroyLayoutBuild()
  const placement = findPlacement(row.building, { onLeave })
  if (!placement) return
  if (!isEditing) mapMgr.modes.enterChangeLayout()
  mapMgr.modes.changeLayoutBuild(buildId, row.id, placement)
}
