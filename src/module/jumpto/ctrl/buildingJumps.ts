/** The jumps to a building of some kind, or to the catalogue where the village has none. */

import { CommonText } from '../../../core/CommonText.ts'
import { WinStack, WinType } from '../../../core/Define.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { buildCtrl } from '../../../map/build/buildCtrl.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { BuildQueueType } from '../../../map/build/buildDefine.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import { BuildingType } from '../../building/BuildingDefine.ts'
import { FuncEnum } from '../../main/mainDefine.ts'
import { open, switchTo } from './opening.ts'
import { centreOn, pointAtBuilding } from './pointing.ts'
import { fail, hasLevelFor, refuse } from './refusals.ts'

export function toCatalogue(kind: number) {
  const buildTy = buildData.getBuildingDescConf(kind)?.type
  return hasLevelFor(FuncEnum.MakeBuild) && switchTo(WinType.Buildmake, { buildTy, buildNo: kind })
}

export function toProduction(kind: number) {
  const [first] = buildData.getBuildIDsByBuildingNo(kind)
  if (first === undefined) return offerToBuild(kind)
  const buildId = freeByLevel(kind).at(-1)
  if (buildId !== undefined) return switchTo(WinType.BuildingWin, { buildId, type: BuildingType.Produce })
  refuse(CommonText.Tips.buildInBuilding)
  return pointAtBuilding(first)
}

/** The window that asks stays open below. */
export function toUpgrade(kind: number, tells: boolean) {
  const buildId = freeByLevel(kind).at(-1)
  if (buildId === undefined) return explainNoneFree(kind, tells)
  // One that is open would keep its building, while the map goes to this one.
  if (UIManager.getWin(WinType.BuildingWin)) UIManager.closeWin(WinType.BuildingWin)
  const building = buildCtrl.getBuildObject(buildId)
  if (building) centreOn(building)
  return open(WinType.BuildingWin, { buildId, type: BuildingType.Upgrade })
}

export function toInfo(kind: number) {
  const [buildId] = freeByLevel(kind)
  if (buildId === undefined) return explainNoneFree(kind, true)
  return switchTo(WinType.BuildingWin, { buildId, type: BuildingType.Info })
}

/** Keeps the zoom, and leaves nothing open but the main screen. */
export function toOldest(kind: number) {
  const [buildId] = buildData.getBuildIDsByBuildingNo(kind).sort((a, b) => a - b)
  if (buildId === undefined) return refuseForLackOf(kind)
  const building = buildCtrl.getBuildObject(buildId)
  if (!building) return fail('没有找到建筑 ID:', buildId)
  mapMgr.overlays.showArrowNode(building)
  centreOn(building)
  UIManager.closeAllWinBut([WinStack.Main])
  return true
}

/** Finished work first, then new buildings before upgrades, then what ends soonest. */
export function toSite(kind: number, tells: boolean) {
  const sites = buildData.getBuildIDsByBuildingNo(kind).flatMap(buildId => {
    const queue = buildData.getBuildQueue(buildId)
    if (!queue) return []
    return { buildId, rank: queue.queueType === BuildQueueType.Finish ? -1 : queue.queueType, end: queue.endTime }
  })
  const [first] = sites.sort((a, b) => a.rank - b.rank || a.end - b.end || a.buildId - b.buildId)
  return first ? pointAtBuilding(first.buildId) : tells && refuseForLackOf(kind)
}

/** Those on which nobody is building, the lowest level first. */
function freeByLevel(kind: number) {
  const level = (id: number) => buildData.rowOfBuilding(id)?.level ?? 0
  const free = buildData.getBuildIDsByBuildingNo(kind).filter(id => !buildData.getBuildQueue(id))
  return free.sort((a, b) => level(a) - level(b))
}

function explainNoneFree(kind: number, tells: boolean) {
  if (buildData.getBuildIDsByBuildingNo(kind).length > 0) return tells && refuse(CommonText.Tips.buildInBuilding)
  if (tells) refuseForLackOf(kind)
  toCatalogue(kind)
  return false
}

function offerToBuild(kind: number) {
  refuseForLackOf(kind)
  return toCatalogue(kind)
}

function refuseForLackOf(kind: number) {
  return refuse(CommonText.Tips.noBuildTip.format(buildData.getBuildingDescConf(kind)?.name ?? ''))
}
