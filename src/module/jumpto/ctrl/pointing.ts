/** The jumps that end on the map, with the arrow over what is to be tapped. */
import { CommonText } from '../../../core/CommonText.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { areaCtrl } from '../../../map/area/areaCtrl.ts'
import { areaData } from '../../../map/area/areaData.ts'
import { buildCtrl } from '../../../map/build/buildCtrl.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import { constructingCtrl } from '../../constructing/constructingCtrl.ts'
import { fail, refuse } from './refusals.ts'

/** A building that was being placed is let go: it would stay behind, out of sight. */
export function centreOn({ tileX, tileY }: { tileX: number; tileY: number }) {
  mapMgr.modes.abandonLayout()
  mapMgr.touch.stopMapSlip()
  mapMgr.camera.moveMapToTile(tileX, tileY)
}

export function pointAtBuilding(buildId: number) {
  const building = buildCtrl.getBuildObject(buildId)
  if (!building) return fail('没有找到建筑 ID:', buildId)
  mapMgr.slides.recoverMapScale()
  mapMgr.overlays.showArrowNode(building)
  centreOn(building)
  UIManager.closeAllDialogBut()
  return true
}

export function pointAtArea(areaId: number) {
  const row = areaData.getInitAreaConf(areaId)
  if (!row) return false
  const [tileX, tileY] = row.ui_tile_pos
  mapMgr.slides.recoverMapScale()
  mapMgr.overlays.showArrowNode(areaId)
  centreOn({ tileX, tileY })
  UIManager.closeAllDialogBut()
  return true
}

/** The one that is ready first. */
export function pointAtReclaiming() {
  const end = (areaId: number) => areaData.getAreaDataByID(areaId)?.unlockEnd ?? 0
  const [first] = constructingCtrl.getConstructingAreaIDs().sort((a, b) => end(a) - end(b) || a - b)
  return first === undefined ? refuse(CommonText.Tips.noConstructArea) : pointAtArea(first)
}

export function offerNextArea() {
  const sort = (areaId: number) => areaData.getInitAreaConf(areaId)?.sort ?? 0
  const offered = [...areaCtrl.getAllAreaObjects()].filter(area => area.canUnlock()).map(area => area.areaID)
  const [first] = offered.sort((a, b) => sort(a) - sort(b) || a - b)
  if (first === undefined) return refuse(CommonText.Tips.noCanUnlockArea)
  UIManager.closeAllDialogBut()
  mapMgr.taps.onAreaHit(first)
  return true
}
