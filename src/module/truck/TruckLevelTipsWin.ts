/** Says that a truck has reached a new level, and what that brings. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { UI_TruckLevelTips } from '../../ui/Truck/UI_TruckLevelTips.ts'
import { SMALL_TRUCK_ICON } from './TruckDefine.ts'
import { getTruckCfg, truckBonuses } from './truckTables.ts'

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
    const view = this.contentPane
    const row = getTruckCfg(this.params.lv)
    if (!row) return Log.e('cfg truck is not exist')
    view.m_loaderIcon.url = SMALL_TRUCK_ICON + row.icon
    view.m_txtLv.setValues({ lv: row.level })
    const [coins, time, chance, size] = truckBonuses(row)
    view.m_txtMoneyBf.text = coins
    view.m_txtTimeBf.text = time
    view.m_txtPerBf.text = chance
    view.m_txtTimesBf.text = size
    SoundManager.play('Tips', 'level', 'up')
  }
}
