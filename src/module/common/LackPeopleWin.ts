/** No worker is free: it leads to building a house or to upgrading the cheapest one. */

import { BuildType } from '../../../rules/building.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_LackPeopleWin } from '../../ui/Common/UI_LackPeopleWin.ts'
import { BuildingType } from '../building/BuildingDefine.ts'
import { housing } from './housing.ts'
import { toast } from './toast.ts'

/**
 * Offers two ways to more workers, and `housing` decides whether each is open. If no house can be
 * built, or no building is idle, a notice appears and the window stays.
 */
export class LackPeopleWin extends BaseWindow<WinType.LackPeopleWin, UI_LackPeopleWin> {
  protected override doInitRes() {
    this.initRes(UI_LackPeopleWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_LackPeopleWin.create()
    this.addBlackBg()
    this.contentPane.m_build.onTap = () => this.buildHouse()
    this.contentPane.m_upgrade.onTap = () => this.upgradeHouse()
  }

  private buildHouse() {
    if (!housing.canBuildHouse()) return toast(CommonText.Tips.toUpgradeMainHouse)
    UIManager.openWin(WinType.Buildmake, { buildTy: BuildType.Resident })
    this.hide()
  }

  private upgradeHouse() {
    const idle = housing.idleBuildings()
    if (idle.length === 0) return toast(CommonText.Tips.buildingTips)
    // Chooses among the idle buildings only. Undefined means that none of them can be upgraded
    // now, and the window then closes after its notice.
    const buildId = housing.cheapestToUpgrade(idle)
    if (buildId === undefined) {
      toast(CommonText.Tips.toUpgradeMainHouse)
      return this.hide()
    }
    // The open dialogs are closed before the building window opens, so that this step cannot close
    // the new one.
    UIManager.closeAllDialogBut()
    UIManager.openWin(WinType.BuildingWin, { buildId, type: BuildingType.Upgrade })
  }
}
