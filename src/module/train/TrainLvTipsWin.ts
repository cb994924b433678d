/** Tells that the trains have a new level, and how good the orders can be now. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { UI_TrainLvTipsWin } from '../../ui/Train/UI_TrainLvTipsWin.ts'
import { getCurLvCanGetHighestQuality, getTrainCfg } from './trainTables.ts'

export class TrainLvTipsWin extends BaseWindow<WinType.TrainLvTipsWin, UI_TrainLvTipsWin> {
  protected override doInitRes() {
    this.initRes(UI_TrainLvTipsWin.URL)
  }

  protected override doInit() {
    this.contentPane = UI_TrainLvTipsWin.create()
    this.addBlackBg()
    this.contentPane.m_btnSure.onTap = () => this.hide()
  }

  protected override doShown() {
    const { lv } = this.params
    this.contentPane.m_ctrlLv.selectedIndex = lv - 1
    if (!getTrainCfg(lv)) return Log.log('cfg train is not exist!')
    this.contentPane.m_ctrlQuality.selectedIndex = getCurLvCanGetHighestQuality(lv)
    SoundManager.play('Tips', 'level', 'up')
  }
}
