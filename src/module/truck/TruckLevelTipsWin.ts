/** Says that a truck has reached a new level, and what that brings. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { endSeries } from '../../core/singleTap.ts'
import { UI_TruckLevelTips } from '../../ui/Truck/UI_TruckLevelTips.ts'
import { SMALL_TRUCK_ICON } from './TruckDefine.ts'
import { getTruckCfg, truckBonuses } from './truckTables.ts'

/**
 * Shows the icon, level and bonuses of the truck level given in the params, and plays a sound. The
 * values come from one table row by way of truckBonuses; the window registers for no events and
 * sends no requests.
 */
export class TruckLevelTipsWin extends BaseWindow<WinType.TruckLevelTipsWin, UI_TruckLevelTips> {
  protected override doInitRes() {
    this.initRes(UI_TruckLevelTips.URL)
  }

  protected override doInit() {
    this.contentPane = UI_TruckLevelTips.create()
    this.addBlackBg()
    this.contentPane.m_btnSure.onTap = () => this.hide()
  }

  protected override doShown() {
    endSeries()
    const view = this.contentPane
    const row = getTruckCfg(this.params.lv)
    // Without a row the window stays open, but nothing is filled in and no sound is played.
    if (!row) return Log.e('cfg truck is not exist')
    view.m_loaderIcon.url = SMALL_TRUCK_ICON + row.icon
    view.m_txtLv.setValues({ lv: row.level })
    // The fields must stand in the order of truckBonuses, as they are paired by index; a bonus
    // after the fourth would not be shown.
    const values = [view.m_txtMoneyBf, view.m_txtTimeBf, view.m_txtPerBf, view.m_txtTimesBf]
    for (const [i, value] of values.entries()) {
      value.text = truckBonuses(row)[i]
      // What the truck doesn't have yet is no news.
      value.parent!.visible = value.text !== '0%'
    }
    SoundManager.play('Tips', 'level', 'up')
  }
}
