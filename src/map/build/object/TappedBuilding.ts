/** The part of a `BuildObject` that knows whether a tap has hit it, and what the tap opens. */
import { CommonText } from '../../../core/CommonText.ts'
import { WinType } from '../../../core/Define.ts'
import { Log } from '../../../core/Log.ts'
import { SoundManager } from '../../../core/SoundManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { Camera, type Point, rectContains } from '../../../engine/index.ts'
import { AccelerateType } from '../../../module/accelerate/AccelerateDefine.ts'
import { BuildingType } from '../../../module/building/BuildingDefine.ts'
import { toast } from '../../../module/common/toast.ts'
import { fruitTreeCtrl } from '../../../module/fruittree/fruitTreeCtrl.ts'
import { fruitTreeData } from '../../../module/fruittree/fruitTreeData.ts'
import { jumptoCtrl } from '../../../module/jumpto/jumptoCtrl.ts'
import { mainData } from '../../../module/main/mainData.ts'
import { MapMode } from '../../mapDefine.ts'
import { mapMgr } from '../../mapMgr.ts'
import { buildCtrl } from '../buildCtrl.ts'
import { buildData } from '../buildData.ts'
import { BUILD_NO_MAINHOUSE, BuildState, BuildType } from '../buildDefine.ts'
import { MarkedBuilding } from './MarkedBuilding.ts'
import { shakeTree } from './shakeTree.ts'
import { tutorial } from './tutorial.ts'

/**
 * Decides in two steps what a tap does. `hitTest` tells whether the point lies on a painted pixel
 * of the node now shown, and `onHit` then acts on it: first by map mode, then by the building's
 * state, and for a building at rest by the type in its row. Nothing here changes the state; the
 * outcome is a window, a toast, an effect or a call to a controller. The declaration below gives
 * `openWin` the parameter type of the info window.
 */
declare module '../../../core/UIManager.ts' {
  interface WinParams {
    [WinType.BuildInfoWin]: { buildID: number }
  }
}

export class TappedBuilding extends MarkedBuilding {
  /** Whether it paints this point of the screen. */
  hitTest(point: Point) {
    // In other map modes the building lets the tap through, whatever is painted there.
    if (mapMgr.modes.MapMode !== MapMode.normal && mapMgr.modes.MapMode !== MapMode.changeLayout) return false
    // Either the model or the plate can be on the map, depending on the view mode, so the one that
    // is active gets tested.
    const shown = this.node.activeInHierarchy ? this.node : this.baseNode
    if (!shown?.activeInHierarchy || !rectContains(shown.getWorldBounds(), point)) return false
    // The rectangle also covers clear corners around the drawing. A pixel with alpha 0 there is a
    // miss, so that a tap beside the roof does not count as one on the house.
    return Camera.pixelAt(shown, point).alpha > 0
  }

  onHit() {
    // This comes before the switch: while the layout is being changed, a tap opens no window,
    // whatever the state.
    if (mapMgr.modes.MapMode === MapMode.changeLayout) return this.pickUp()
    if (mapMgr.modes.MapMode === MapMode.normal) mapMgr.overlays.hideArrowNode()
    // A state without a case, such as `layouting`, makes the tap do nothing more.
    switch (this.BuildState) {
      case BuildState.normal:
        return this.openDiffrentTypeUI()
      case BuildState.repairReady:
        return this.openPage(BuildingType.Upgrade)
      case BuildState.building:
      case BuildState.repairing:
      case BuildState.upgrading:
        return UIManager.openWin(WinType.AccelerateNWin, { type: AccelerateType.Building, buildID: this.buildId })
      case BuildState.produceWaiting:
      case BuildState.producing:
      case BuildState.produceFinish:
        return this.openPage(BuildingType.Produce)
      case BuildState.buildFinish:
      case BuildState.repairFinish:
      case BuildState.upgradeFinish:
        return buildCtrl.reqFinishBuild(this.buildId)
    }
  }

  /** The tap on a building at rest. */
  openDiffrentTypeUI() {
    const { type, building } = this.row
    switch (type) {
      case BuildType.Decorative:
        return this.addInfoNode()
      case BuildType.Wonder:
        return UIManager.openWin(WinType.BuildInfoWin, { buildID: this.buildId })
      case BuildType.Resident:
        // The main house goes straight to its upgrade page; other residences show their info
        // first.
        return this.openPage(building === BUILD_NO_MAINHOUSE ? BuildingType.Upgrade : BuildingType.Info)
      case BuildType.Productive:
        return this.openPage(BuildingType.Produce)
      case BuildType.Repairable:
        return this.offerRepair()
      case BuildType.Functional:
        return void jumptoCtrl.jumpToFuncByBuildNo(building)
      case BuildType.Material:
        tutorial.onFieldTap()
        return this.openPage(BuildingType.Produce)
      case BuildType.FruitTree:
        tutorial.onTreeTap()
        return this.onFruitTreeClick()
    }
  }

  /**
   * The result of the click is not looked at, so the tree shakes and sounds at every tap that gets
   * here.
   */
  onFruitTreeClick() {
    fruitTreeCtrl.clickFruitTreeBuild()
    shakeTree(this)
    SoundManager.play('Build', 'getfruit')
  }

  /**
   * Hands over the present tile, size and direction along with the ids. A building that can't move
   * leaves just a log entry, and the player sees no message.
   */
  private pickUp() {
    const { buildId, tileX, tileY, tileSize, dir } = this
    if (buildData.canMove(buildId))
      mapMgr.modes.changeLayoutBuild(buildId, this.row.id, { tileX, tileY, tileSize, dir })
    else Log.log('不可移动此建筑!')
  }

  private offerRepair() {
    const { id, level_limit } = this.row
    // A young tree shows a bubble when it can grow up.
    if (fruitTreeData.isYoungFruitTree(id)) return
    // The limit itself is enough: with a limit of 5, level 5 opens the page and level 4 gets the
    // toast naming 5.
    if (level_limit <= mainData.playerInfo.level.value) return this.openPage(BuildingType.Upgrade)
    toast(CommonText.Tips.repaireLvLimit.format(level_limit))
  }

  /**
   * This window takes `buildId`, while the accelerate and info windows take `buildID`.
   */
  private openPage(type: BuildingType) {
    UIManager.openWin(WinType.BuildingWin, { buildId: this.buildId, type })
  }
}
