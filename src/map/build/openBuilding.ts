/** What a tap on a building opens or does. */
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { once } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { AccelerateType } from '../../module/accelerate/AccelerateDefine.ts'
import { BuildingType } from '../../module/building/BuildingDefine.ts'
import { toast } from '../../module/common/toast.ts'
import { fruitTreeCtrl } from '../../module/fruittree/fruitTreeCtrl.ts'
import { fruitTreeData } from '../../module/fruittree/fruitTreeData.ts'
import { GuideCtrl } from '../../module/guide/GuideCtrl.ts'
import { jumptoCtrl } from '../../module/jumpto/jumptoCtrl.ts'
import { mainData } from '../../module/main/mainData.ts'
import type { BuildObject } from './BuildObject.ts'
import { buildCtrl } from './buildCtrl.ts'
import { BUILD_NO_MAINHOUSE, BuildState, BuildType } from './buildDefine.ts'
import { shakeTree } from './shakeTree.ts'

/**
 * Sends a tap on by the building's state, and for a building at rest by the type in its row. Work
 * in progress leads to the accelerate window, production in any stage to the produce page, and
 * finished work to a request to complete it. That request goes through `once` under a key with the
 * building's id, so that two buildings don't share a key. A state without a case does nothing. The
 * building's own state is not changed here.
 */
export function openBuilding(building: BuildObject) {
  const { buildId } = building
  switch (building.BuildState) {
    case BuildState.normal:
      return openAtRest(building)
    case BuildState.repairReady:
      return openPage(buildId, BuildingType.Upgrade)
    case BuildState.building:
    case BuildState.repairing:
    case BuildState.upgrading:
      return UIManager.openWin(WinType.AccelerateNWin, { type: AccelerateType.Building, buildID: buildId })
    case BuildState.produceWaiting:
    case BuildState.producing:
    case BuildState.produceFinish:
      return openPage(buildId, BuildingType.Produce)
    case BuildState.buildFinish:
    case BuildState.repairFinish:
    case BuildState.upgradeFinish:
      once(`build ${buildId}`, () => buildCtrl.reqFinishBuild(buildId))
  }
}

/**
 * Reached in the `normal` state alone, so these cases need not think of running work or waiting
 * goods. Most types open a window; a decoration shows its info widget over itself, and a fruit
 * tree pays out on the spot.
 */
function openAtRest(building: BuildObject) {
  const { buildId, row } = building
  switch (row.type) {
    case BuildType.Decorative:
      return building.widgets.addInfoNode()
    case BuildType.Wonder:
      return UIManager.openWin(WinType.BuildInfoWin, { buildID: buildId })
    case BuildType.Resident:
      // The main house skips the info page and goes straight to its upgrade.
      return openPage(buildId, row.building === BUILD_NO_MAINHOUSE ? BuildingType.Upgrade : BuildingType.Info)
    case BuildType.Productive:
    case BuildType.Material:
      return openPage(buildId, BuildingType.Produce)
    case BuildType.Repairable:
      return offerRepair(building)
    case BuildType.Functional:
      jumptoCtrl.jumpToFuncByBuildNo(row.building)
      return
    case BuildType.FruitTree:
      // The guide hears of the tap before the click is handled. The shaking and the sound follow
      // without looking at the result of the click.
      GuideCtrl.onTreeTap()
      fruitTreeCtrl.clickFruitTreeBuild()
      shakeTree(building)
      SoundManager.play('Build', 'getfruit')
  }
}

/**
 * Opens the upgrade page, which serves repairs too, or tells which level is needed.
 */
function offerRepair({ buildId, row: { id, level_limit } }: BuildObject) {
  // A young tree shows a bubble when it can grow up.
  if (fruitTreeData.isYoungFruitTree(id)) return
  // Reaching the limit is enough: with a limit of 8, level 8 opens the page and level 7 gets the
  // toast naming 8.
  if (level_limit <= mainData.playerInfo.level.value) return openPage(buildId, BuildingType.Upgrade)
  toast(CommonText.Tips.repaireLvLimit.format(level_limit))
}

/**
 * The window gets the id and not the object. Its key is `buildId`, unlike the `buildID` of the
 * other two windows.
 */
function openPage(buildId: number, type: BuildingType) {
  UIManager.openWin(WinType.BuildingWin, { buildId, type })
}
