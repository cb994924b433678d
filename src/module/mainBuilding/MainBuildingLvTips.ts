/** Celebrates a new level of the main house, and shows what it has opened. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { UI_MainBuildingLvTips } from '../../ui/MainBuilding/UI_MainBuildingLvTips.ts'
import { BuildingData } from '../building/BuildingData.ts'
import { MainUnlockType } from './MainBuildingDefine.ts'
import type { MainBuildingLvItem } from './MainBuildingLvItem.ts'

const IN_A_ROW = 3

export class MainBuildingLvTips extends BaseWindow<WinType.MainBuildingLvTipsWin, UI_MainBuildingLvTips> {
  protected override doInitRes() {
    this.initRes(UI_MainBuildingLvTips.URL)
  }

  protected override doInit() {
    const view = UI_MainBuildingLvTips.create()
    // The main screen keeps the window invisible at first, so that the new house is seen on the map.
    view.on('shown', () => TimerManager.scheduleOnce(this.celebrate, this, 0))
    view.m_btnSure.onTap = () => this.hide()
    this.contentPane = view
    this.addBlackBg()
  }

  protected override doShown() {
    const view = this.contentPane
    // The main house's rows follow each other.
    const [before, now] = [this.params - 1, this.params]
    const entries = BuildingData.getMainHouseUpUnlock(before)
    view.m_ctrlUnlock.selectedPage = entries.length === 0 ? 'show' : 'hide'
    view.m_listUnlock.renderItem = (index, item) => item.setData(entries[index])
    view.m_listUnlock.columns = Math.max(1, Math.min(entries.length, IN_A_ROW))
    view.m_listUnlock.numItems = entries.length
    showLevel(view.m_leftItem, before)
    showLevel(view.m_rightItem, now)
  }

  private celebrate() {
    if (!this.isWinVisible()) return
    this.contentPane.m_celebrate.play()
    SoundManager.play('Tips', 'reward')
  }
}

function showLevel(item: MainBuildingLvItem, id: number) {
  const row = buildData.getBuildingConf(id)
  item.setData(row && { id, param: row.level, type: MainUnlockType.Level })
}
